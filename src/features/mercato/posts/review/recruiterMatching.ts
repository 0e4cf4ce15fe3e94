/** Which players fit a post, for those who recruit. */
import type { RecruitmentPost } from '@/core/records/recruitment';
import { computeOpportunityScore, type OpportunityBand } from '@/core/scoring/opportunityScore';
import type { ScoredPlayer } from '@/core/scoring/scoredPlayer';
import { competitionFormMatchingBoost, type RecruitmentFormSignal } from '@/services/competitions/talentSignals';

type FormSignal = Pick<RecruitmentFormSignal, 'form_spike' | 'signal_strength' | 'note'>;

export interface RecruiterMatch<Player extends ScoredPlayer = ScoredPlayer> {
  player: Player;
  /** From 0 to 100. */
  score: number;
  reasons: string[];
  /** Of the score before the player's recent form was added. */
  opportunityBand: OpportunityBand;
  opportunityLabel: string;
}

const LOWEST_SCORE = 40;
const MAX_MATCHES = 8;

export function scorePlayerForRecruitmentPost<Player extends ScoredPlayer>(
  player: Player,
  post: RecruitmentPost,
  pulseScore?: number,
  formSignal?: FormSignal,
): RecruiterMatch<Player> {
  const { score, band, label, reasons } = computeOpportunityScore({ player, post, pulseScore });
  const boost = competitionFormMatchingBoost(formSignal);
  return {
    player,
    score: Math.min(100, score + boost),
    reasons: formSignal && boost > 0 ? [...reasons, formSignal.note] : reasons,
    opportunityBand: band,
    opportunityLabel: label,
  };
}

/** The best first; equal ones stay in the order of the list. */
export function rankPlayersForRecruitmentPost<Player extends ScoredPlayer>(
  players: readonly Player[],
  post: RecruitmentPost,
  excludedUids: readonly string[] = [],
  max = MAX_MATCHES,
  pulseByUid?: ReadonlyMap<string, number>,
  formSignalByUid?: ReadonlyMap<string, FormSignal>,
): RecruiterMatch<Player>[] {
  return players
    .filter(({ role, uid }) => role === 'player' && !excludedUids.includes(uid))
    .map(player =>
      scorePlayerForRecruitmentPost(player, post, pulseByUid?.get(player.uid), formSignalByUid?.get(player.uid)),
    )
    .filter(({ score }) => score >= LOWEST_SCORE)
    .sort((a, b) => b.score - a.score)
    .slice(0, max);
}
