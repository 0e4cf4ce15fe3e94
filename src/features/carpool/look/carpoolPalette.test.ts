/*
 * Checks that the carpool's text colours keep a readable contrast in the shell, coach and player
 * looks. The palettes are built when the module loads, and the one parametrised test then measures
 * the inks of each against its grounds.
 */
import { contrastRatio, flatten, READABLE_CONTRAST } from '@/design/colour';
import { PLAYER_DARK, PLAYER_THEME_SWATCHES, resolvePlayerThemeColors } from '@/design/playerThemeColors';
import { colors } from '@/design/tokens';
import { buildCoachThemeTokens } from '@/kits/coach/look/coachTokens';
import {
  type CarpoolPalette,
  carpoolInks,
  carpoolPaletteFromCoach,
  carpoolPaletteFromPlayerTheme,
  carpoolPaletteFromShell,
} from './carpoolPalette';

const LOOKS: [string, CarpoolPalette][] = [
  ['general', carpoolPaletteFromShell(colors)],
  ['dark coach', carpoolPaletteFromCoach(buildCoachThemeTokens({ variant: 'solid' }))],
  ['light coach', carpoolPaletteFromCoach(buildCoachThemeTokens({ variant: 'clear' }))],
  ...PLAYER_THEME_SWATCHES.map((accent): [string, CarpoolPalette] => [
    accent,
    carpoolPaletteFromPlayerTheme({
      ...PLAYER_DARK,
      ...resolvePlayerThemeColors({ mode: 'custom', custom: { accent } }),
    }),
  ]),
];

test.each(LOOKS)('every text of the %s look is readable on its cards and fills', (_, palette) => {
  const { onSignal, ...inks } = carpoolInks(palette);
  // The layers are flattened in the order they are drawn: page, surface, then muted fill.
  const card = flatten(palette.surfaceMuted, flatten(palette.surface, palette.bg));
  const grounds = [card, flatten(palette.surface, palette.bg), flatten(palette.signalSoft, card)];
  const ratios = Object.values(inks).flatMap(ink => grounds.map(ground => contrastRatio(ink, ground)));
  // The lowest ratio decides, so one poor pair fails the whole look. onSignal is measured on the
  // signal fill alone.
  expect(Math.min(...ratios, contrastRatio(onSignal, palette.signal))).toBeGreaterThanOrEqual(READABLE_CONTRAST);
});
