/*
 * Pins down the verdicts on typed addresses and the choice of sign-in texts, one table for each.
 */
import { loginCopyFor } from './loginCopy';
import { validateEmail } from './loginRules';

// Outer spaces are tolerated but an inner one is not, and undefined means that the address is
// accepted.
test.each([
  ['   ', 'auth.emailRequired'],
  ['lea@korvel', 'auth.emailInvalid'],
  ['l ea@korvel.fr', 'auth.emailInvalid'],
  ['lea@@korvel.fr', 'auth.emailInvalid'],
  [' lea@korvel.fr ', undefined],
])('the address "%s" gives %s', (text, fault) => expect(validateEmail(text)).toBe(fault));

// The second and third rows hold conflicting lines and roles, so reordering the poles can break
// them.
test.each([
  [true, 'pro_staff', 'coach', 'Espace Administrateur'],
  [false, 'pro_club', 'coach', 'Espace Coach'],
  [false, 'pro_club', 'parent', 'Espace Club'],
  [false, 'amateur', 'sponsor', 'Espace Partenaire'],
  [false, 'pro', undefined, 'Espace Joueur'],
] as const)('administrator %s on "%s" as %s reads "%s"', (isAdminMode, line, role, title) => {
  expect(loginCopyFor(isAdminMode, line, role).title).toBe(title);
});
