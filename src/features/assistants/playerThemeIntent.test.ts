/*
 * Feeds typed requests to parsePlayerThemeAiIntent and compares the sentence shown to the player
 * and the accents chosen. The rows cover single colours, pairs, raw hex values and a club; a
 * second table holds messages that must end in the fallback.
 */
import { parsePlayerThemeAiIntent, THEME_AI_EXAMPLE_CHIPS, THEME_AI_FALLBACK_MESSAGE } from './playerThemeIntent';

// The wording of the labels counts beyond this test, since usePlayerCoach cuts their first two
// words. "bleu et rouge" expects red as the accent although blue is typed first.
test.each([
  ['Tout en violet', 'J’ai appliqué un espace violet : accent violet.', '#BF5AF2', '#D594F7'],
  ['Mix bleu et or', 'J’ai mélangé bleu + or pour ton espace.', '#1E88E5', '#FFD60A'],
  ['Mélange rouge avec blanc', 'J’ai mélangé rouge + blanc pour ton espace.', '#E53935', '#F5F5F5'],
  ['bleu et rouge', 'J’ai combiné rouge + bleu.', '#E53935', '#1E88E5'],
  ['Mix gris et bleu', 'J’ai mélangé noir + bleu pour ton espace.', '#8B8B9A', '#1E88E5'],
  ['Tout en doré', 'J’ai appliqué un espace dore : accent dore.', '#FFD60A', undefined],
  ['Couleur 1E88E5', 'J’ai appliqué un espace 1e88e5 : accent 1e88e5.', '#1E88E5', undefined],
  ['Ma couleur préférée c’est le vert', 'J’ai appliqué cette couleur à ton espace.', '#00E676', undefined],
  ['#00C896', 'J’ai appliqué cette teinte à ton espace.', '#00C896', undefined],
  [
    'je voudrais des couleurs comme le Barça',
    'J’ai appliqué un style inspiré du Barça : grenat + #004D98.',
    '#A50044',
    '#004D98',
  ],
])('"%s"', (text, label, accent, accentSecondary) => {
  const result = parsePlayerThemeAiIntent(text);
  // A partial match: background and surface are derived colours and are not compared.
  expect(result).toMatchObject({ ok: true, label, prefs: { mode: 'custom', custom: { accent } } });
  // Rows without a second accent leave it unchecked; it is not expected to be missing.
  if (accentSecondary) expect(result).toMatchObject({ prefs: { custom: { accentSecondary } } });
});

test.each(['ok', 'salut', ' ', 'Mes couleurs'])('"%s" is answered with examples', text => {
  expect(parsePlayerThemeAiIntent(text)).toEqual({ ok: false, message: THEME_AI_FALLBACK_MESSAGE });
});

// A suggestion that the parser refused would answer a tap with the fallback.
test('understands its own examples', () => {
  for (const chip of THEME_AI_EXAMPLE_CHIPS) expect(parsePlayerThemeAiIntent(chip).ok).toBe(true);
});
