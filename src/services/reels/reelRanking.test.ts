/*
 * Pins down the scores that tags earn for different viewers, then the order and threshold of the
 * ranking built on them. The expected numbers follow from the weights in `seedUsefulness`, so a
 * changed weight or word list shows up here.
 */
import { type ReelViewer, rankReelSeeds, seedUsefulness } from './reelRanking';
import type { ReelSeed } from './reelSeeds';

const seedOf = (tags: string, over: Partial<ReelSeed> = {}): ReelSeed => ({
  source: 'korvel',
  externalId: tags,
  authorHandle: 'ana',
  authorName: 'Ana',
  tags: tags.split(' '),
  ...over,
});

const SKILLS = '#skills #korvel #football #highlight';
const FIT = { pole: 'foot', healthState: 'OPTIMAL' } as const;

// The first row: 0.45, twice 0.12 for "skills" and "football", 0.2 for a club and 0.1 for being
// fit make 0.99. The third adds 0.18 for the position and stops at 1.
test.each<[tags: string, viewer: ReelViewer, score: number]>([
  [SKILLS, { ...FIT, clubId: 'as-valserre' }, 0.99],
  [SKILLS, { pole: 'foot', healthState: 'OVERLOADED' }, 0.69],
  [SKILLS, { ...FIT, clubId: 'as-valserre', position: 'Milieu offensif' }, 1],
  ['#matchday', { pole: 'foot', healthState: 'RECOVERY' }, 0.57],
  ['#coaching', { pole: 'sante', healthState: 'RECOVERY', position: 'Défenseur central' }, 0.63],
  ['#valserre #r2', { pole: 'sante', healthState: 'RECOVERY', city: ' Valserre ', level: 'R2', position: ' ' }, 0.85],
  ['#récup', { pole: 'sante', healthState: 'FATIGUED' }, 0.97],
])('%s is worth to %j', (tags, viewer, score) => {
  expect(seedUsefulness(seedOf(tags), viewer)).toBeCloseTo(score);
});

// "#a" and "#b" stay at 0.45, which still reaches a threshold of 0.45; "#skills" has 0.57.
test('the ranking keeps the order of equals, and what reaches the threshold', () => {
  const seeds = [seedOf('#a'), seedOf('#skills'), seedOf('#b')];
  const idsFrom = (least: number) =>
    rankReelSeeds(seeds, { pole: 'foot', healthState: 'RECOVERY' }, least).map(({ externalId }) => externalId);
  expect(idsFrom(0.45)).toEqual(['#skills', '#a', '#b']);
  expect(idsFrom(0.5)).toEqual(['#skills']);
});
