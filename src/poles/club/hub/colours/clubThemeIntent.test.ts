/*
 * Pins down how typed requests, club names and assistant replies become colour proposals. The
 * expected values include exact hex codes and French labels, so a change to the presets, the
 * derived secondary colours or the wording shows up here.
 */
import {
  CLUB_THEME_AI_EXAMPLE_CHIPS,
  CLUB_THEME_AI_FALLBACK_MESSAGE,
  parseClubColorsFromAssistantReply,
  parseClubThemeAiIntent,
  suggestClubColorsFromName,
} from './clubThemeIntent';

// With 'mix' the typed order is kept, so 'mix vert et bleu' starts with green; without it, 'vert
// et bleu' comes back as blue, then green. Two bare codes without 'mix' count as one colour: the
// first is kept and the secondary is derived.
test.each([
  ['mix bleu et or', '#1E88E5', '#FFD60A', 'Proposition : mélange bleu + or.'],
  ['mix vert et bleu', '#00E676', '#1E88E5', 'Proposition : mélange vert + bleu.'],
  ['noir et blanc', '#F5F5F5', '#8B8B9A', 'Proposition : blanc + noir.'],
  ['vert et bleu', '#1E88E5', '#00E676', 'Proposition : bleu + vert.'],
  ['tout en violet', '#BF5AF2', '#1E3AFF', 'Proposition : club en violet.'],
  ['je veux du rouge', '#E53935', '#6366F1', 'Proposition : cette teinte pour le club.'],
  ['mix #ff0000 et #00ff00', '#FF0000', '#00FF00', 'Proposition : mélange #FF0000 + #00FF00.'],
  ['#ff0000 #00ff00', '#FF0000', '#1E3AFF', 'Proposition : cette teinte pour le club.'],
])('"%s"', (text, primary, secondary, label) => {
  expect(parseClubThemeAiIntent(text)).toEqual({ ok: true, colors: { primary, secondary }, label });
});

test('a text without colours is answered with a hint, and the examples are all understood', () => {
  expect(parseClubThemeAiIntent('ab')).toEqual({ ok: false, message: CLUB_THEME_AI_FALLBACK_MESSAGE });
  // The gap in the pattern skips the second example, so these two names depend on the order of the
  // chips.
  const [style, , couleurs] = CLUB_THEME_AI_EXAMPLE_CHIPS.map(parseClubThemeAiIntent);
  expect(style).toMatchObject({ presetId: 'psg', label: 'Proposition inspirée du PSG : #1F5FBF + #DA291C.' });
  expect(couleurs).toMatchObject({ presetId: 'om' });
  expect(CLUB_THEME_AI_EXAMPLE_CHIPS.every(chip => parseClubThemeAiIntent(chip).ok)).toBe(true);
});

test('the club’s name suggests colours only where it resembles a known one', () => {
  expect(suggestClubColorsFromName('Amis de Marseille')).toMatchObject({ presetId: 'om' });
  // A missing name and 'O' are stopped by the two-character minimum; 'FC Rivière' is looked up and
  // matches no preset.
  expect([undefined, 'O', 'FC Rivière'].map(suggestClubColorsFromName)).toEqual([undefined, undefined, undefined]);
});

test('the assistant’s answer counts with two different codes', () => {
  expect(parseClubColorsFromAssistantReply('PRINCIPALE #0a3d91 · SECONDAIRE #f2c14e')).toEqual({
    ok: true,
    colors: { primary: '#0A3D91', secondary: '#F2C14E' },
    label: 'Copilote : #0A3D91 + #F2C14E.',
  });
  expect(
    parseClubColorsFromAssistantReply('PRINCIPALE #0a3d91 · SECONDAIRE #f2c14e — la nuit et\nle soleil')?.label,
  ).toBe('Copilote : la nuit et le soleil');
  // Both spellings normalise to the same code, which leaves one distinct colour and therefore no
  // pair.
  expect(parseClubColorsFromAssistantReply('Du blanc, #FFFFFF, encore #ffffff')).toBeUndefined();
});
