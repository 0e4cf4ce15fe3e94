/*
 * Runs the theme filter over three seeds: one that carries its theme, one that only a hashtag ties
 * to it, and one of another theme.
 */
import type { ReelSeed } from './reelSeeds';
import { filterSeedsByTheme } from './reelThemes';

const seedOf = (externalId: string, tags: string[], themes?: string[]): ReelSeed => ({
  source: 'korvel',
  externalId,
  authorHandle: 'ana',
  authorName: 'Ana',
  tags,
  themes,
});

test('a theme keeps the reels that carry it or mention it, or all of them', () => {
  const seeds = [seedOf('own', ['#korvel'], ['nutrition']), seedOf('told', ['#Récup']), seedOf('other', ['#skills'])];
  const idsFor = (theme: 'all' | 'nutrition' | 'motivation') =>
    filterSeedsByTheme(seeds, theme).map(({ externalId }) => externalId);
  expect(idsFor('nutrition')).toEqual(['own', 'told']);
  // No seed carries or mentions motivation, so the filter falls back to the full list of three.
  expect(idsFor('motivation')).toHaveLength(3);
  expect(idsFor('all')).toHaveLength(3);
});
