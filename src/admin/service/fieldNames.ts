/** How the log names what an operator has changed. */
const NAMES = new Map([
  ['display_name', 'nom'],
  ['name', 'nom'],
  ['role', 'rôle'],
  ['is_active', 'accès au compte'],
  ['is_verified', 'vérification'],
  ['verification_status', 'vérification'],
  ['verification_date', 'date de vérification'],
  ['rejection_reason', 'motif de refus'],
  ['sponsor_approved', 'partenariat'],
  ['city', 'ville'],
  ['department', 'département'],
  ['player_level', 'niveau'],
  ['app_space', 'espace'],
  ['product_line', 'univers'],
  ['club_id', 'club'],
  ['owner_uid', 'président'],
  ['parent_of', 'enfants'],
  ['admin_note', 'note'],
  ['admin_tags', 'étiquettes'],
  ['age', 'âge'],
  ['birth_date', 'date de naissance'],
  ['bio', 'présentation'],
  ['position', 'poste'],
  ['category', 'catégorie'],
  ['gender', 'genre'],
  ['verified', 'validation'],
  ['suspended', 'suspension'],
  ['archived', 'archivage'],
]);

/**
 * Undefined values are skipped, just as `writeClub` skips them, while null counts as a change. A
 * field without a French name appears under its own: { name: 'A', city: undefined, extra: null }
 * gives 'nom, extra'.
 */
export const namesOfFields = (patch: object): string =>
  Object.entries(patch)
    .flatMap(([field, value]) => (value === undefined ? [] : [NAMES.get(field) ?? field]))
    .join(', ');
