/*
 * Checks which roles each line admits, what the line is called, and where a sign-up ends. The
 * labels double as the list of lines over which admission is tested, so a role is checked against
 * the lines that should refuse it as well as those that accept it. The remaining cases cover the
 * defaults for a missing line, the refusal message and supporter access.
 */
import type { UserRole } from '../roles';
import {
  assertRoleAllowedForLine,
  isRoleAllowedForProductLine,
  isSupporterFreeAccess,
  productLineLabel,
  resolveSignupProductLine,
  rolesForProductLine,
} from './lineRoles';
import type { ProductLine } from './productLines';

const LABELS: [ProductLine, string][] = [
  ['amateur', 'Korvel Joueur'],
  ['pro_player', 'Korvel Joueur'],
  ['homme', 'Korvel Man'],
  ['woman', 'Korvel Woman'],
  ['pro_club', 'Korvel Club'],
  ['pro_staff', 'Korvel Coach'],
  ['sponsor', 'Korvel Sponsor'],
  ['supporter', 'Korvel Supporter'],
  ['parent', 'Korvel Parent'],
  ['sante', 'Korvel Santé'],
  ['pro', 'Korvel Pro'],
];
/**
 * The order of `LABELS` carries over to the admission test, whose expected arrays must list their
 * lines in that same order.
 */
const LINES = LABELS.map(([line]) => line);

test.each(LABELS)('%s is called %s', (line, label) => expect(productLineLabel(line)).toBe(label));

// An empty array means that no line admits the role, not even `pro`.
test.each<[UserRole, ProductLine[]]>([
  ['player', ['amateur', 'pro_player', 'homme', 'woman', 'pro']],
  ['club', ['pro_club', 'pro']],
  ['coach', ['pro_staff', 'pro']],
  ['organizer', ['pro_staff', 'pro']],
  ['sponsor', ['sponsor', 'pro']],
  ['supporter', ['supporter']],
  ['parent', ['parent']],
  ['agent', []],
  ['recruiter', []],
  ['physio', []],
])('%s may use %j', (role, lines) =>
  expect(LINES.filter(line => isRoleAllowedForProductLine(role, line))).toEqual(lines),
);

test("no line at all is the men's line, and the single professional line keeps its order", () => {
  expect([productLineLabel(), rolesForProductLine()]).toEqual(['Korvel Man', ['player']]);
  expect(rolesForProductLine('pro')).toEqual(['player', 'club', 'coach', 'organizer', 'sponsor']);
});

test('a role that a line does not admit is refused by name', () => {
  expect(() => assertRoleAllowedForLine('coach', 'amateur')).toThrow(
    new Error('Le rôle « coach » n’est pas disponible sur Korvel Joueur.'),
  );
  expect(() => assertRoleAllowedForLine('coach', 'pro_staff')).not.toThrow();
});

// Landing on a line is not the same as being admitted there: a coach who starts on sponsor stays
// on it. On the single professional line, agent and supporter have no successor line and remain on
// `pro`.
test.each<[ProductLine, UserRole, ProductLine]>([
  ['amateur', 'sponsor', 'sponsor'],
  ['sponsor', 'coach', 'sponsor'],
  ['pro_player', 'coach', 'pro_staff'],
  ['woman', 'coach', 'pro_staff'],
  ['pro_club', 'coach', 'pro_club'],
  ['pro_club', 'player', 'pro_club'],
  ['pro', 'club', 'pro_club'],
  ['pro', 'player', 'pro_player'],
  ['pro', 'organizer', 'pro_staff'],
  ['pro', 'agent', 'pro'],
  ['pro', 'supporter', 'pro'],
  ['supporter', 'player', 'supporter'],
])('signing up on %s as %s lands on %s', (line, role, landed) =>
  expect(resolveSignupProductLine(line, role)).toBe(landed),
);

// Role and line each suffice, so a player counts on the supporter line.
test.each<[UserRole, ProductLine | undefined, boolean]>([
  ['supporter', undefined, true],
  ['player', 'supporter', true],
  ['player', 'amateur', false],
])('%s on %s watches from the stands: %s', (role, line, expected) =>
  expect(isSupporterFreeAccess(role, line)).toBe(expected),
);
