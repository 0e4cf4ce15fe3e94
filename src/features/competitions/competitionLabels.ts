/** The words for a season and its fixtures. A status that only a newer version knows gets the first one's word. */
import type { CompetitionSeasonStatus } from '@/core/records/competition';
import type { CompetitionFixture, CompetitionFixtureStatus } from '@/core/records/competitionResults';
import { formatNumber } from '@/i18n/format';
import { scoreOf } from '@/services/competitions/resultRules';

/**
 * 'scheduled' has no entry and gets its word from the fallback in competitionFixtureStatusLabel.
 */
const FIXTURE_STATUS: Partial<Record<CompetitionFixtureStatus, string>> = {
  validated: 'Validé',
  awaiting_validation: 'À valider',
  contested: 'Contesté',
  live: 'Direct',
  void: 'Annulé',
};
/**
 * Any status besides these two reads as a draft.
 */
const SEASON_STATUS: Partial<Record<CompetitionSeasonStatus, string>> = { active: 'En cours', closed: 'Clôturée' };

export const competitionFixtureStatusLabel = (status: CompetitionFixtureStatus): string =>
  FIXTURE_STATUS[status] ?? 'Programmé';

export const competitionSeasonStatusLabel = (status: CompetitionSeasonStatus): string =>
  SEASON_STATUS[status] ?? 'Brouillon';

/**
 * Needs both scores: 0 and 0 gives "0 à 0", while 1 and null gives "vs". The test is on the object
 * scoreOf returns, so a score of zero isn't taken for a missing one.
 */
export function competitionFixtureScoreLine(fixture: Pick<CompetitionFixture, 'home_score' | 'away_score'>): string {
  const score = scoreOf(fixture);
  return score ? `${score.home_score} à ${score.away_score}` : 'vs';
}

/**
 * Adds the plus sign a number lacks by itself: 3 becomes "+3". Zero and negative differences go
 * through formatNumber without it.
 */
export const formatDifference = (goals: number): string => (goals > 0 ? `+${goals}` : formatNumber(goals));
