/** The collective instructions that a coach can lay over the pitch. */

export type TacticalDirective = 'none' | 'pressing' | 'bloc' | 'projection';
/**
 * Derived by exclusion, so a directive added to the union becomes active by itself, and the table
 * below won't compile until it has an entry.
 */
export type ActiveDirective = Exclude<TacticalDirective, 'none'>;

export interface TacticalDirectiveEntry {
  id: ActiveDirective;
  label: string;
  badge: string;
  color: string;
  summary: string;
  detail: string;
}

/**
 * The key type demands an entry for each active directive and refuses one for 'none'. `id` repeats
 * the key, so that an entry passed on alone still tells which it is; the compiler doesn't check
 * that the two agree.
 */
export const TACTICAL_DIRECTIVES: Readonly<Record<ActiveDirective, TacticalDirectiveEntry>> = {
  pressing: {
    id: 'pressing',
    label: 'Pressing',
    badge: '⚡ Pressing Haut',
    color: '#F59E0B',
    summary: 'Cadrage haut & pièges axiaux',
    detail: 'Déclenchement coordonné à la passe adverse, fermeture des lignes intérieures et cadrage agressif.',
  },
  bloc: {
    id: 'bloc',
    label: 'Bloc',
    badge: '🛡️ Bloc Médian/Bas',
    color: '#38BDF8',
    summary: 'Compacité & coulissement',
    detail: 'Lignes serrées, réduction de la profondeur entre défense et milieu, coulissement latéral en bloc.',
  },
  projection: {
    id: 'projection',
    label: 'Projection',
    badge: '🚀 Projection',
    color: '#10B981',
    summary: 'Transitions rapides & couloirs',
    detail: 'Dédoublement des latéraux, courses tranchantes des ailiers et projection verticale des relayeurs.',
  },
};

/**
 * The test for 'none' also narrows the type, without which the table couldn't be indexed. Returns
 * the shared entry, not a copy.
 */
export const directiveOf = (directive: TacticalDirective): TacticalDirectiveEntry | undefined =>
  directive === 'none' ? undefined : TACTICAL_DIRECTIVES[directive];
