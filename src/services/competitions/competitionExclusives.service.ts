/** The extras of a league, all worked out on the device: summaries, highlights, the talent radar and form signals. */
import { getDb } from '@/core/backend/documents';
import { transact } from '@/core/backend/writes';
import type { CompetitionFixture } from '@/core/records/competitionResults';
import { competitionLists } from './competitionLists';
import { requireFixture, updateFixture } from './competitionRecords';
import { attachHighlightLinks, buildFixtureAiSummary } from './fixtureStory';
import {
  buildRecruitmentFormSignals,
  buildTalentRadar,
  type CompetitionTalentRadarEntry,
  type RecruitmentFormSignal,
} from './talentSignals';

/** Stores and returns the result of `derive` on the freshly read fixture. */
async function storeExtra<Value>(
  fixtureId: string,
  field: 'ai_summary' | 'highlight_urls',
  derive: (fixture: CompetitionFixture) => Value,
): Promise<Value> {
  // Without a backend there is no transaction to run, so the call fails with the message that a
  // missing fixture gets.
  if (!getDb()) throw new Error('Match introuvable');
  return transact(async tx => {
    // `derive` gets the fixture as this transaction reads it, not a copy from the caller. If
    // another write comes in between, the callback can run again on the newer fixture, so `derive`
    // should only compute a value.
    const value = derive(await requireFixture(tx, fixtureId));
    updateFixture(tx, fixtureId, { [field]: value });
    return value;
  });
}

export const competitionExclusivesService = {
  generateAndStoreFixtureSummary: (fixtureId: string): Promise<string> =>
    storeExtra(fixtureId, 'ai_summary', buildFixtureAiSummary),

  // The links already on the fixture go in beside the new ones. Two people adding at the same time
  // therefore both keep theirs.
  linkHighlights: (fixtureId: string, urls: readonly string[]): Promise<string[]> =>
    storeExtra(fixtureId, 'highlight_urls', fixture => attachHighlightLinks(fixture.highlight_urls, urls)),

  // No `max` is passed, so players are compared over the season's full set of rows.
  talentRadar: async (seasonId: string): Promise<CompetitionTalentRadarEntry[]> =>
    buildTalentRadar(await competitionLists.listPlayerStats(seasonId)),

  recruitmentSignals: async (seasonId: string): Promise<RecruitmentFormSignal[]> =>
    buildRecruitmentFormSignals(await competitionLists.listPlayerStats(seasonId)),
};
