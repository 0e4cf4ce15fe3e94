/** Checks every text colour of every theme against every background that it is used on. */
import type { ProductLine } from '@/core/lines/productLines';
import { accentInk, COACH_TEAM_ACCENT_PALETTE, contrastRatio, flatten, READABLE_CONTRAST, withAlpha } from './colour';
import { gradientsForLine } from './gradients';
import { PLAYER_DARK, PLAYER_THEME_SWATCHES } from './playerThemeColors';
import { SPONSOR_THEME } from './sponsorTheme';
import { FOOTBALL_TEAM_COLOR_PRESETS } from './teamColourPresets';
import { getThemedColorsForLine } from './themes';
import { type AppColors, type BrandVariant, colors, discover, KORVEL_POLE_ACCENTS, poleOnAccent } from './tokens';

/**
 * Every ink of a group is compared with every ground of the same group. A ground must be an opaque
 * hex colour, because `luminance` counts any other text as white; `over` makes one from a
 * translucent fill.
 */
type Pairs = [inks: string[], grounds: string[]][];

/**
 * The type checks the names but not that the list is complete, so a new line has to be added here
 * to be tested.
 */
const LINES: ProductLine[] = [
  'amateur',
  'pro_player',
  'pro_club',
  'pro_staff',
  'supporter',
  'sponsor',
  'parent',
  'sante',
  'pro',
  'homme',
  'woman',
];
const SEGMENTS = [undefined, 'male', 'female', 'minor'] as const;

/** A translucent fill, as it looks on each of these grounds. */
const over = (grounds: string[], fill: string) => grounds.map(ground => flatten(fill, ground));

function pairsOfSet(set: AppColors): Pairs {
  const grounds = [set.background, set.backgroundAlt, set.surface, set.surfaceMuted];
  // The bare grounds, then each fill over each of them: two fills give 4 + 2 × 4 = 12 grounds.
  const andIn = (...fills: string[]) => [...grounds, ...fills.flatMap(fill => over(grounds, fill))];
  // An ink is grouped with the fills that it is checked on, so the error colour meets errorBg but
  // not successBg.
  return [
    [
      [set.text, set.textSecondary, set.ink, set.inkSecondary, set.inkMuted, set.heroMuted],
      andIn(set.accentSoft, set.brandSoft),
    ],
    [[set.textMuted, accentInk(set.accent)], andIn(set.accentSoft)],
    [[set.inkFaint, set.bookmark, set.statusOk, set.statusBusy], grounds],
    [[set.brandInverse], [set.brand, set.accent]],
    [[set.navy, set.navySoft], [set.surfaceInverse]],
    [[set.error], andIn(set.errorBg)],
    [[set.success], andIn(set.successBg)],
    [[set.warning, set.warningText], andIn(set.warningBg)],
    [[set.pending], andIn(set.pendingBg)],
  ];
}

function pairsOfGradients(line: ProductLine): Pairs {
  const { text, textSecondary, background } = getThemedColorsForLine(line);
  const { hero, heroDark, card, ambient } = gradientsForLine(line);
  // Stops may be translucent, so each is laid over the line's background first and then counts as
  // a ground of its own.
  return [[[text, textSecondary], [...hero, ...heroDark, ...card, ...ambient].map(stop => flatten(stop, background))]];
}

function pairsOfSponsors(theme = SPONSOR_THEME): Pairs {
  const grounds = [theme.background, theme.surface, theme.surfaceMuted, theme.surfaceElevated];
  // `goldLight` stands in two groups: once on the bare grounds, and once on the same grounds
  // tinted with goldSurface.
  return [
    [
      [
        theme.text,
        theme.textSecondary,
        theme.textMuted,
        theme.heroText,
        theme.heroSubtext,
        theme.ink,
        theme.sectionLabel,
        theme.goldLight,
      ],
      grounds,
    ],
    [[theme.goldLight], over(grounds, theme.goldSurface)],
    [
      [theme.onPrimary, theme.goldInk],
      [theme.primary, theme.primaryHover, theme.primaryDark],
    ],
    [[theme.success], over(grounds, theme.successSurface)],
  ];
}

function pairsOfPlayers(theme = PLAYER_DARK): Pairs {
  const grounds = [theme.bg, theme.bgElevated, theme.surface, theme.surfaceRaised];
  // The share of 0.14 is the one for which `accentInk` computes its colour. If one changes, the
  // other has to follow.
  const ofAccent = (accent: string, on: string[]): Pairs[number] => [
    [accentInk(accent)],
    [...on, ...over(on, withAlpha(accent, 0.14))],
  ];
  // Black joins the accents as a hard case on dark grounds: unchanged it couldn't be read, so
  // `accentInk` has to lighten it. The presets bring their own background and surface in place of
  // the theme's.
  return [
    [
      [
        theme.text,
        theme.textMuted,
        theme.textDim,
        theme.accent,
        theme.accentAlt,
        theme.statBlue,
        theme.statYellow,
        theme.statGreen,
      ],
      grounds,
    ],
    ...[...PLAYER_THEME_SWATCHES, ...COACH_TEAM_ACCENT_PALETTE, '#000000'].map(accent => ofAccent(accent, grounds)),
    ...FOOTBALL_TEAM_COLOR_PRESETS.flatMap(
      ({ accent, background, surface }): Pairs => [
        [
          [theme.text, theme.textMuted],
          [background, surface],
        ],
        ofAccent(accent, [background, surface]),
      ],
    ),
  ];
}

const POLES: BrandVariant[] = [
  'master',
  'player',
  'coach',
  'club',
  'president',
  'parent',
  'supporter',
  'sponsor',
  'admin',
  'events',
];

// Each row is a test of its own; a line's row joins the pairs of all its segments with those of
// its gradients.
it.each<[string, Pairs]>([
  ['the master palette', pairsOfSet(colors)],
  ...LINES.map((line): [string, Pairs] => [
    `line ${line}, in each segment`,
    [...SEGMENTS.flatMap(segment => pairsOfSet(getThemedColorsForLine(line, segment))), ...pairsOfGradients(line)],
  ]),
  ['the poles', POLES.map(pole => [[poleOnAccent(pole)], [KORVEL_POLE_ACCENTS[pole]]])],
  ['the sponsors’ palette', pairsOfSponsors()],
  ['the players’ palette', pairsOfPlayers()],
  [
    'the discover screens',
    [
      [[discover.heroText, discover.heroMuted], [discover.hero]],
      [[discover.accentText], [discover.accent]],
    ],
  ],
])('text can be read in %s', (_name, pairs) => {
  // Collects all failures before judging, so that one run names each faint pair with its ratio.
  // Exactly 4.5 passes.
  const tooFaint = pairs.flatMap(([inks, grounds]) =>
    inks.flatMap(ink =>
      grounds
        .filter(ground => contrastRatio(ink, ground) < READABLE_CONTRAST)
        .map(ground => `${ink} on ${ground}: ${contrastRatio(ink, ground).toFixed(2)}`),
    ),
  );
  // Segments can share colours, so the same failure may turn up more than once.
  expect([...new Set(tooFaint)]).toEqual([]);
});
