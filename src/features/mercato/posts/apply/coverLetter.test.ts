/*
 * Checks the prepared letter from three sides: the full text for a rich profile, what drops out
 * for a bare one, and the length when the bio or the post is far too long.
 */
import { userOf } from '@tests/people';
import { buildOneClickCoverLetter } from './coverLetter';

const POST = { title: 'Gardien pour nos Seniors', position: 'Gardien', club_name: 'AS Valserre' };
/**
 * The city belongs to the user and not to the profile, hence its own argument; an empty one
 * removes "basé(e) à".
 */
const player = (profile: object, city = 'Lyon') => userOf('player', { display_name: 'Léa Morel', city, profile });

test('introduces the player, in their own words and with their season', () => {
  const lea = player({
    position: 'Gardien',
    level: 'R2',
    bio: ' Dix ans de but. ',
    season_stats: { matches: 12, goals: 1 },
  });
  // The stats hold no assists, yet the line counts them as 0, and the bio loses its outer spaces.
  expect(buildOneClickCoverLetter(lea, POST)).toBe(
    `Bonjour,

Je suis Léa Morel, Gardien (R2) basé(e) à Lyon.
Votre annonce « Gardien pour nos Seniors » pour AS Valserre m'intéresse.

Dix ans de but.

Cette saison : 12 matchs, 1 but, 0 passe décisive.

Cordialement,
Léa Morel`,
  );
});

test('leaves out what the profile lacks, and takes the headline in place of a bio', () => {
  const letter = buildOneClickCoverLetter(player({ cv_headline: 'Gaucher rapide' }, ''), { ...POST, title: '' });
  expect(letter).toContain('Je suis Léa Morel, joueur.\nVotre annonce « Recherche Gardien »');
  // The headline meets the closing directly, which shows that no season line or blank paragraph is
  // left between them.
  expect(letter).toContain('\n\nGaucher rapide\n\nCordialement,');
});

test.each([
  ['a long bio', { bio: 'Je joue au football. '.repeat(40) }, POST],
  ['a long title', { bio: 'Gardienne' }, { ...POST, title: 'Recherche urgente '.repeat(20) }],
  ['a title longer than a letter', {}, { ...POST, title: 'x'.repeat(500), club_name: 'y'.repeat(300) }],
])('%s still gives a letter that can be sent', (_what, profile, post) => {
  const letter = buildOneClickCoverLetter(player(profile), post);
  expect(letter.length).toBeLessThanOrEqual(600);
  // The lower bound catches a cut that would throw away most of the letter.
  expect(letter.length).toBeGreaterThan(400);
});
