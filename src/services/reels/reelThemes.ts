/*
 * Narrows a list of reel seeds to a chosen theme. A seed belongs to a theme when it names that
 * theme itself or when its tags contain one of the theme's keywords. When nothing matches, the
 * whole list comes back, so a choice of theme doesn't empty a list that had reels.
 */
import type { ReelSeed } from './reelSeeds';

export type ReelTheme = 'skills' | 'motivation' | 'nutrition';
export type ReelThemeChoice = ReelTheme | 'all';

/** The labels are the same in every language. */
export const REEL_THEME_CHIPS = [
  { id: 'all', label: 'Tout' },
  { id: 'skills', label: 'Skills' },
  { id: 'motivation', label: 'Motivation' },
  { id: 'nutrition', label: 'Nutrition' },
] as const satisfies readonly { id: ReelThemeChoice; label: string }[];

export const REEL_THEME_KEYWORDS: Record<ReelTheme, readonly string[]> = {
  skills: ['skills', 'footwork', 'viral', 'dribble', 'technique', 'tactique', 'tactics', 'fc27'],
  motivation: [
    'motivation',
    'mindset',
    'culture',
    'legends',
    'worldcup',
    'ucl',
    'masterclass',
    'pro',
    'carrière',
    'mercato',
  ],
  nutrition: [
    'nutrition',
    'recovery',
    'récup',
    'fitness',
    'warmup',
    'stretch',
    'prévention',
    'santé',
    'kiné',
    'blessure',
    'mobilité',
  ],
};

export function seedMatchesTheme({ themes, tags }: ReelSeed, theme: ReelThemeChoice): boolean {
  // This comes first because 'all' has no entry in the keyword table, and the lookup below would
  // fail on it.
  if (theme === 'all' || themes?.includes(theme)) return true;
  const text = tags.join(' ').toLowerCase();
  // Part of a word is enough: "#protips" counts as motivation through "pro". Accents must agree,
  // so "#Récup" matches "récup" but "#recup" doesn't.
  return REEL_THEME_KEYWORDS[theme].some(word => text.includes(word));
}

/** Those of the theme, or all of them when there is none. */
export function filterSeedsByTheme(seeds: readonly ReelSeed[], theme: ReelThemeChoice): readonly ReelSeed[] {
  const matching = seeds.filter(seed => seedMatchesTheme(seed, theme));
  return matching.length > 0 ? matching : seeds;
}
