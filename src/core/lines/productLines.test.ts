/*
 * Checks how stored texts, roles and lines are reduced to the lines in use, and which brand and
 * table entries follow from them. The same line and role can resolve differently for a user's
 * record, for the device's active line and for the value written back, so each has a table of its
 * own. The later cases cover the split of the former professional line, the players' pole, retired
 * roles, brands and the completion of tables by line.
 */
import { userOf } from '@tests/people';
import { isRetiredUserRole, type UserRole } from '../roles';
import { brandForProductLine } from './brands';
import {
  canonicalizeActiveProductLine,
  canonicalizeUserProductLine,
  getProCarouselSegment,
  isJoueurPolePlayer,
  normalizeStoredProductLine,
  type ProductLine,
  productLinesEquivalent,
  resolvePersistedProductLine,
  resolveProProductSegmentFromRole,
  splitLegacyProByRole,
  withProFamilyRecord,
} from './productLines';

type Role = UserRole | undefined;
type Line = ProductLine | undefined;

// Old names are translated, and current ones pass unchanged. The match is exact: neither capitals
// nor a leading space are tolerated. "constructor" is a name that plain objects inherit, so the
// lookup must not mistake it for an entry.
test.each([
  ['girl', 'woman'],
  ['standard', 'homme'],
  ['health', 'sante'],
  ['famille', 'parent'],
  ['pro', 'pro'],
  ['pro_staff', 'pro_staff'],
  ['Woman', undefined],
  [' amateur', undefined],
  ['', undefined],
  ['coach', undefined],
  ['constructor', undefined],
  [undefined, undefined],
])('the stored text %j is the line %s', (text, line) => expect(normalizeStoredProductLine(text)).toBe(line));

// For a record the role often outweighs the line: a player stored under pro_club belongs to
// pro_player. The amateur line is uneven, as a coach moves to pro_staff while club and organizer
// stay. With neither line nor role the result is amateur.
test.each<[Line, Role, ProductLine]>([
  ['sponsor', 'physio', 'sante'],
  ['woman', 'supporter', 'supporter'],
  ['pro_club', 'sponsor', 'sponsor'],
  [undefined, 'parent', 'parent'],
  ['parent', 'coach', 'parent'],
  ['sponsor', 'player', 'sponsor'],
  ['pro_club', 'player', 'pro_player'],
  ['pro_player', 'club', 'pro_club'],
  ['pro_club', 'recruiter', 'pro_staff'],
  ['pro_club', undefined, 'pro_club'],
  ['pro', 'club', 'pro_club'],
  ['pro', undefined, 'pro_staff'],
  [undefined, 'club', 'pro_club'],
  [undefined, 'organizer', 'pro_staff'],
  ['amateur', 'coach', 'pro_staff'],
  ['amateur', 'organizer', 'amateur'],
  ['amateur', 'club', 'amateur'],
  ['sante', 'player', 'sante'],
  ['homme', 'player', 'pro_player'],
  ['woman', 'club', 'pro_club'],
  ['woman', 'agent', 'pro_staff'],
  ['woman', undefined, 'amateur'],
  [undefined, 'player', 'pro_player'],
  ['supporter', 'player', 'supporter'],
  [undefined, undefined, 'amateur'],
])('a record with line %s and role %s belongs to %s', (line, role, own) =>
  expect(canonicalizeUserProductLine(line, role)).toBe(own),
);

// The active line yields less to the role than a record does. Pro_club stays for a player, woman
// stays for a club and amateur stays for a coach, where the table above moves all three. Former
// lines such as pro and homme are still replaced for a player.
test.each<[ProductLine, Role, ProductLine]>([
  ['sponsor', 'player', 'sponsor'],
  ['pro', undefined, 'pro_staff'],
  ['pro', 'player', 'pro_player'],
  ['pro_club', 'player', 'pro_club'],
  ['homme', 'player', 'pro_player'],
  ['woman', 'club', 'woman'],
  ['amateur', 'coach', 'amateur'],
])('a device on %s means for %s: %s', (line, role, active) =>
  expect(canonicalizeActiveProductLine(line, role)).toBe(active),
);

// Amateur and pro_player count as one for a player, in either order, but not for a club. A missing
// own line is settled by the role first, so a club without one matches pro.
test.each<[Line, ProductLine, Role, boolean]>([
  ['amateur', 'pro_player', 'player', true],
  ['pro_player', 'amateur', 'player', true],
  ['amateur', 'pro_player', 'club', false],
  ['homme', 'amateur', 'supporter', false],
  [undefined, 'pro', 'club', true],
  ['amateur', 'pro_club', 'player', false],
])('%s and %s count as one for %s: %s', (own, active, role, same) =>
  expect(productLinesEquivalent(own, active, role)).toBe(same),
);

// Writing back follows neither table above entirely: a coach on amateur moves to pro_staff as in a
// record, while a player on pro_club stays as on a device.
test.each<[ProductLine, UserRole, ProductLine]>([
  ['amateur', 'coach', 'pro_staff'],
  ['pro_club', 'player', 'pro_club'],
  ['woman', 'player', 'pro_player'],
  ['homme', 'supporter', 'supporter'],
  ['supporter', 'player', 'supporter'],
  ['amateur', 'sponsor', 'amateur'],
])('%s of a %s is written back as %s', (line, role, written) =>
  expect(resolvePersistedProductLine(line, role)).toBe(written),
);

// The two ways of splitting agree for player, club and organizer. They differ in their default:
// for a sponsor or a missing role the old split gives pro_staff and the segment gives pro_player.
test.each<[Role, ProductLine, ProductLine]>([
  ['player', 'pro_player', 'pro_player'],
  ['club', 'pro_club', 'pro_club'],
  ['organizer', 'pro_staff', 'pro_staff'],
  ['sponsor', 'pro_staff', 'pro_player'],
  [undefined, 'pro_staff', 'pro_player'],
])('the professional line of %s is %s by the old split and %s by segment', (role, split, segment) => {
  expect([splitLegacyProByRole(role), getProCarouselSegment(role)]).toEqual([split, split]);
  expect(resolveProProductSegmentFromRole(role)).toBe(segment);
});

test("the players' pole is for players whose own line is a players' line", () => {
  const players = ['amateur', 'woman', 'pro_club', undefined, 'supporter'].map(product_line =>
    userOf('player', { product_line }),
  );
  // The player stored under pro_club counts because the role turns that line into pro_player
  // first. A supporter line isn't converted, so the same role fails there.
  expect(players.map(isJoueurPolePlayer)).toEqual([true, true, true, true, false]);
  // The role is required as well as the line, and a missing user gives false rather than an error.
  expect([userOf('club', { product_line: 'amateur' }), undefined].map(isJoueurPolePlayer)).toEqual([false, false]);
});

test('three roles are closed', () => {
  const roles: Role[] = ['agent', 'recruiter', 'physio', 'organizer', 'coach', undefined];
  expect(roles.filter(isRetiredUserRole)).toEqual(['agent', 'recruiter', 'physio']);
});

// No line and homme share one brand. Pro and pro_staff share a name but not a tagline, so the two
// entries can't be merged.
test.each<[Line, string, string, string, string]>([
  [undefined, 'Korvel Man', 'Man', 'CONNECTER. PROGRESSER. RÉVÉLER.', 'For men'],
  ['homme', 'Korvel Man', 'Man', 'CONNECTER. PROGRESSER. RÉVÉLER.', 'For men'],
  ['woman', 'Korvel for Women', 'For Women', 'JOUER • BRILLER • GRANDIR', 'For women'],
  ['amateur', 'Korvel Joueur', 'Joueur', 'CLUB • PROGRESSER • JOUER', 'Espace Joueur'],
  ['supporter', 'Korvel Supporter', 'Supporter', 'SUIVRE • VIBRER • PARTAGER', 'Espace Supporter'],
  ['pro', 'Korvel Coach', 'Coach', 'TACTIQUE • EFFECTIF • PERFORMANCE', 'Espace Coach'],
  ['pro_player', 'Korvel Joueur', 'Joueur', 'CLUB • PROGRESSER • JOUER', 'Espace Joueur'],
  ['pro_club', 'Korvel Club', 'Club', 'STRUCTURE • ÉQUIPES • ÉCOSYSTÈME', 'Espace Club'],
  ['pro_staff', 'Korvel Coach', 'Coach', 'TACTIQUE • CONVOCATIONS • IA', 'Espace Coach'],
  ['sponsor', 'Korvel Sponsor', 'Sponsor', 'VISIBILITÉ • ROI • TERRAIN', 'Espace Sponsor'],
  ['sante', 'Korvel Santé', 'Santé', 'SOIGNER • ACCOMPAGNER • PERFORMER', 'Espace Santé'],
  ['parent', 'Korvel Parent', 'Parent', 'SUPERVISER • PROTÉGER • ACCOMPAGNER', 'Espace Parent'],
])('%s presents itself as %s', (line, name, logo, tagline, entryCta) => {
  const brand = brandForProductLine(line);
  expect(brand).toMatchObject({ name, logoLine1: 'Korvel', tagline, entryCta });
  // The second logo line is stored in two parts, joined here without a separator. Any space, as in
  // "For Women", must therefore be part of one of them.
  expect(brand.logoLine2Lead + brand.logoLine2Accent).toBe(logo);
});

test('a table by line is completed, and an empty entry is not a missing one', () => {
  const table = { homme: 'H', woman: 'W', amateur: 'A', supporter: 'S', pro: 'P', sante: 'M' };
  const family = { pro_player: 'P', pro_club: 'P', pro_staff: 'P' };
  // The professional value fills the three split lines and sponsor, while parent takes the amateur
  // value. The six entries supplied stay as they were.
  expect(withProFamilyRecord(table)).toEqual({ ...table, ...family, sponsor: 'P', parent: 'A' });
  expect(withProFamilyRecord({ ...table, sponsor: '', parent: '' })).toMatchObject({ sponsor: '', parent: '' });
});
