/** What a fixture's page tells beside the score. */
import type { CompetitionFixture } from '@/core/records/competitionResults';
import { type Score, scoreOf } from './resultRules';

type ToldFixture = Pick<
  CompetitionFixture,
  'home_name' | 'away_name' | 'matchday' | 'home_score' | 'away_score' | 'auto_potm_name'
>;

/**
 * Expects a margin of at least 1, since `outcomeOf` returns earlier for a draw: 3-0 is 'large
 * victoire', 3-1 gives 2, and 1-2 gives 1.
 */
function qualifierOf(margin: number): string {
  if (margin >= 3) return 'large victoire';
  return margin === 2 ? 'victoire maîtrisée' : 'succès serré';
}

/**
 * The score stays in home-away order even when the guests win, so a 1-2 reads "Paris s'impose
 * (succès serré) 1-2 face à Lyon."
 */
function outcomeOf({ home_name, away_name }: ToldFixture, { home_score, away_score }: Score): string {
  const score = `${home_score}-${away_score}`;
  if (home_score === away_score) return `Match nul ${score} entre ${home_name} et ${away_name}.`;
  const [winner, loser] = home_score > away_score ? [home_name, away_name] : [away_name, home_name];
  return `${winner} s'impose (${qualifierOf(Math.abs(home_score - away_score))}) ${score} face à ${loser}.`;
}

export function buildFixtureAiSummary(fixture: ToldFixture): string {
  const score = scoreOf(fixture);
  if (!score) return `${fixture.home_name} reçoit ${fixture.away_name} (J${fixture.matchday}).`;
  const outcome = outcomeOf(fixture, score);
  return fixture.auto_potm_name ? `${outcome} Homme du match : ${fixture.auto_potm_name}.` : outcome;
}

/**
 * Only the new links are trimmed, and empty ones dropped. A `Set` keeps the first of equal links,
 * so stored ones hold their place.
 */
export const attachHighlightLinks = (existing: readonly string[] | undefined, urls: readonly string[]): string[] => [
  ...new Set([...(existing ?? []), ...urls.map(url => url.trim()).filter(Boolean)]),
];
