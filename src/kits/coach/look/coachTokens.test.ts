/*
 * Pins the coach look by exact values and by contrast. The first tests fix which input decides the
 * accent and what shades come from it. The next two run many club colours through both looks and
 * collect what falls below the shared contrast thresholds, so a failure lists the offenders
 * instead of stopping at the first. The last test covers the page identities, whose lookup accepts
 * aliases and unknown ids.
 */
import { COACH_COLOR_FAMILIES, COACH_COLOR_GRID } from '@/design/coachColours';
import {
  COACH_TEAM_ACCENT_PALETTE,
  contrastRatio,
  flatten,
  READABLE_CONTRAST,
  accentInk as sharedAccentInk,
  VISIBLE_CONTRAST,
} from '@/design/colour';
import { colors } from '@/design/tokens';
import { coachChipContainerStyle } from '../components/coachChips';
import { getCoachPageIdentity } from './coachPageIdentity';
import {
  buildCoachThemeTokens,
  type CoachThemeInput,
  coachDestructiveInk,
  coachShellColors,
  coachTokensAsAppColors,
} from './coachTokens';

// The expected values are fills, not raw choices: 0054f0 is too dark for the solid look's controls
// and comes out as #1A6AFF, while ffea00 only gains its standard form. Five digits, as in ffea0,
// make no colour.
test.each<[string, Partial<CoachThemeInput>, string]>([
  ['nothing but blanks', { teamId: '  ' }, '#C5A059'],
  ['the team’s name', { teamId: ' ', teamName: ' Futsal ' }, '#8C4AFF'],
  ['its id before its name', { teamId: 'abc', teamName: 'Futsal' }, '#6366F1'],
  ['the club before the team', { teamId: 'abc', clubAccent: '0054f0' }, '#1A6AFF'],
  ['a choice before the club', { accentMode: 'manual', accentOverride: 'ffea00', clubAccent: '#0054F0' }, '#FFEA00'],
  ['no choice in auto mode', { accentMode: 'auto', accentOverride: '#FFEA00', clubAccent: '#0054F0' }, '#1A6AFF'],
  [
    'nothing that is no colour',
    { accentMode: 'manual', accentOverride: 'ffea0', clubAccent: 'red', teamId: 'abc' },
    '#6366F1',
  ],
])('the accent follows %s', (_case, input, accent) => {
  expect(buildCoachThemeTokens({ variant: 'solid', ...input }).accent).toBe(accent);
});

test('the shades of the accent, in both looks and for shared components', () => {
  // Without a team or club the accent is #C5A059, or 197, 160, 89. The deep shade keeps 55% of
  // each channel, 108, 88 and 49, which is #6c5831.
  const solid = buildCoachThemeTokens({ variant: 'solid' });
  expect(solid).toMatchObject({ deep: '#6c5831', soft: 'rgba(197, 160, 89, 0.22)', bg: '#000000', isLight: false });
  // The light look first darkens the same accent to 154, 125, 69, and the glow adds transparency
  // to that.
  const clear = buildCoachThemeTokens({ variant: 'clear' });
  expect(clear).toMatchObject({ glow: 'rgba(154, 125, 69, 0.18)', bg: '#FFFFFF', isLight: true });
  expect(coachTokensAsAppColors(clear)).toMatchObject({
    background: '#FFFFFF',
    text: '#1C1C1E',
    brandInverse: '#000000',
    error: colors.error,
  });
});

test.each(['solid', 'clear'] as const)('on the %s look, a chosen tab stands out in any club’s colour', variant => {
  // #2C2C2E and #E5E5EA are the elevated surfaces of the two looks, so as accents they have no
  // contrast with their own look's surface until they are adjusted.
  const colours = ['#000000', '#0A1F44', '#7F1D1D', '#2C2C2E', '#808080', '#FFEA00', '#E5E5EA', '#FFFFFF'];
  const unseen = colours.filter(clubAccent => {
    const tokens = buildCoachThemeTokens({ variant, clubAccent });
    const { backgroundColor } = coachChipContainerStyle(true, tokens);
    return contrastRatio(backgroundColor, coachChipContainerStyle(false, tokens).backgroundColor) < VISIBLE_CONTRAST;
  });
  expect(unseen).toEqual([]);
});

test.each(['solid', 'clear'] as const)('on the %s look, words read with every accent on offer', variant => {
  const offered = [
    ...COACH_TEAM_ACCENT_PALETTE,
    ...COACH_COLOR_FAMILIES.flatMap(one => one.colors),
    ...COACH_COLOR_GRID,
  ];
  const faint = [...offered, '#000000', '#FFFFFF'].flatMap(clubAccent => {
    const tokens = buildCoachThemeTokens({ variant, clubAccent });
    const { accent, onAccent, accentInk, foreground, muted, soft } = tokens;
    const shared = coachShellColors(tokens);
    // The soft shade is translucent and has to be flattened onto its ground first, because
    // contrast is defined between opaque colours.
    const pairs = [tokens.bg, tokens.surface, tokens.elevated].flatMap((ground): [string, string][] => [
      [foreground, ground],
      [muted, ground],
      [accentInk, ground],
      [accentInk, flatten(soft, ground)],
      [coachDestructiveInk(tokens), ground],
      [sharedAccentInk(accent, shared), ground],
      [shared.success, ground],
      [shared.warningText, ground],
      [shared.error, ground],
    ]);
    // These inks sit on fills of their own, so they are paired once and not with each ground.
    pairs.push([onAccent, accent], [shared.warningText, shared.warningBg], [shared.error, shared.errorBg]);
    return pairs.filter(([ink, ground]) => contrastRatio(ink, ground) < READABLE_CONTRAST);
  });
  expect(faint).toEqual([]);
});

test('an alias has the identity of its pane, and an unknown id that of the first', () => {
  const titles = ['planning', 'matchs', 'accueil', 'constructor'].map(id => getCoachPageIdentity(id).title);
  expect(titles).toEqual(['Entraînements', 'Matchs', 'Accueil', 'Accueil']);
});
