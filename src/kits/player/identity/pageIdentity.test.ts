/*
 * Resolves one identity per row and compares only the fields that the row lists, since
 * toMatchObject ignores the rest.
 */
import { resolveJoueurPageIdentity } from './pageIdentity';

// The tab and the outer spaces around "Léa" must go, and a blank name must give the title without
// a name.
test.each([
  [
    'youth',
    'female',
    '  Léa \t Martin ',
    { title: 'Salut Léa !', hudLabel: 'JEUX FILLE', radius: 28, density: 'playful' },
  ],
  ['youth', 'male', ' ', { title: 'Ton terrain secret', worldTag: 'GARÇON · -13' }],
  [
    'teen',
    'neutral',
    undefined,
    { title: 'Ton QG classé', hudLabel: 'MODE CALME', genderLabel: 'JOUEUR', gender: 'neutral' },
  ],
  ['adult', 'female', 'Inès Caron', { title: 'PRO · JOUEUSE', eyebrow: 'PRO', genderLabel: 'JOUEUSE', radius: 14 }],
] as const)('%s, %s, named %j', (ageGroup, gender, displayName, identity) =>
  expect(resolveJoueurPageIdentity({ ageGroup, gender, displayName })).toMatchObject(identity),
);
