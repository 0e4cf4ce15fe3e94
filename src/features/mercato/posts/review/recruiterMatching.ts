/** Which players fit a post, for those who recruit. */
import type { RecruitmentPost } from '@/core/records/recruitment';
import { computeOpportunityScore, type OpportunityBand } from '@/core/scoring/opportunityScore';
import type { ScoredPlayer } from '@/core/scoring/scoredPlayer';
import { suitsCategory } from '@/core/spaces/footballCategories';
import { foldText } from '@/core/text';
import { competitionFormMatchingBoost, type RecruitmentFormSignal } from '@/services/competitions/talentSignals';

/**
 * Only the three fields that the matching needs, so a caller can pass less than a full signal.
 */
type FormSignal = Pick<RecruitmentFormSignal, 'form_spike' | 'signal_strength' | 'note'>;

/**
 * Generic so that the caller gets its own player type back, with fields such as the display name
 * that scoring doesn't ask for.
 */
export interface RecruiterMatch<Player extends ScoredPlayer = ScoredPlayer> {
  player: Player;
  /** From 0 to 100. */
  score: number;
  reasons: string[];
  /** Of the score before the player's recent form was added. */
  opportunityBand: OpportunityBand;
  opportunityLabel: string;
}

/**
 * Compared with the final score: a player at 36 whose form adds 5 reaches 41 and stays in.
 */
const LOWEST_SCORE = 40;
const MAX_MATCHES = 8;

/**
 * Adds the form boost to the opportunity score and caps the sum: 97 with a boost of 6 gives 100.
 * Band and label are passed on as computed before the boost, so they can lag behind the score. The
 * signal's note joins the reasons only when it raised the score.
 */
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

/** 1 for a player of the position that is looked for. */
const playsThere = ({ player }: RecruiterMatch<ScoredPlayer>, { position }: RecruitmentPost): number =>
  Number(foldText(player.profile.position ?? '') === foldText(position));

/** Other clubs' players of the post's category: those of its position first, then the best. */
export function rankPlayersForRecruitmentPost<Player extends ScoredPlayer>(
  players: readonly Player[],
  post: RecruitmentPost,
  excludedUids: readonly string[] = [],
  max = MAX_MATCHES,
  pulseByUid?: ReadonlyMap<string, number>,
  formSignalByUid?: ReadonlyMap<string, FormSignal>,
): RecruiterMatch<Player>[] {
  // Filtering comes before scoring, so nothing is computed for players who can't be kept. A post
  // without a club leaves out no club. In the sort, position outweighs score: a player of the
  // position with 45 comes before another with 90, and scores decide only between equals. The cut
  // comes last, so it drops the lowest ranked. The sort works on the filtered copy and leaves
  // `players` as it was.
  return players
    .filter(
      ({ role, uid, profile }) =>
        role === 'player' &&
        !excludedUids.includes(uid) &&
        !(post.club_id && profile.club_id === post.club_id) &&
        suitsCategory(profile, post.category),
    )
    .map(player =>
      scorePlayerForRecruitmentPost(player, post, pulseByUid?.get(player.uid), formSignalByUid?.get(player.uid)),
    )
    .filter(({ score }) => score >= LOWEST_SCORE)
    .sort((a, b) => playsThere(b, post) - playsThere(a, post) || b.score - a.score)
    .slice(0, max);
}
