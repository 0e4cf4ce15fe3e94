/*
 * Checks which poles a line offers, how a pole filters seeds by the words in their tags, captions
 * and roles, and which of several equal seeds survives.
 */
import { dedupeSeeds, filterSeedsForPole, polesForUniverse, type ReelSeed } from './reelSeeds';

/**
 * The default tags hold no word of "mercato" or "sante", so a match there comes from what a test
 * adds.
 */
const seedOf = (externalId: string, over: Partial<ReelSeed> = {}): ReelSeed => ({
  source: 'korvel',
  externalId,
  authorHandle: 'ana',
  authorName: 'Ana',
  tags: ['#korvel', '#highlight'],
  ...over,
});
/**
 * Captions come first because repeated seeds share their id and would look alike.
 */
const idsOf = (seeds: readonly ReelSeed[]) => seeds.map(({ externalId, caption }) => caption ?? externalId);

test('each line offers its poles', () => {
  expect([polesForUniverse('pro'), polesForUniverse('sante'), polesForUniverse('pro_player')]).toEqual([
    ['foot', 'mercato'],
    ['sante'],
    ['foot', 'mercato', 'sante'],
  ]);
});

test('a pole keeps the reels that mention it, or all of them', () => {
  const plain = seedOf('plain');
  const coach = seedOf('coach', { actorRole: 'coach' });
  const rest = seedOf('rest', { caption: 'RÉCUP après le match' });
  expect(idsOf(filterSeedsForPole([plain, coach, rest], 'mercato'))).toEqual(['coach']);
  expect(idsOf(filterSeedsForPole([plain, coach, rest], 'sante'))).toEqual(['RÉCUP après le match']);
  // "equipe" lacks the accent of "équipe", so nothing matches and both reels come back.
  expect(idsOf(filterSeedsForPole([plain, seedOf('equipe', { caption: 'equipe' })], 'mercato'))).toHaveLength(2);
  expect(filterSeedsForPole([], 'foot')).toEqual([]);
});

test('of repeated reels the first stays, in its place', () => {
  // Both "a" seeds have the key "korvel-a-ana", whatever their captions.
  const seeds = [seedOf('a', { caption: 'first' }), seedOf('b'), seedOf('a', { caption: 'second' }), seedOf('c')];
  expect(idsOf(dedupeSeeds(seeds))).toEqual(['first', 'b', 'c']);
});
