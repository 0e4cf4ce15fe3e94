/** Links players to open posts, agents and recruiting staff, each link with its score. No screen uses this yet. */
import type { RecruitmentPost } from '../records/recruitment';
import { roleAmong } from '../roles';
import { now } from '../time';
import { isSameText } from './comparedText';
import { computeOpportunityScore, type OpportunityScore } from './opportunityScore';
import type { ScoredPlayer } from './scoredPlayer';
import { buildTalentRadar, type ScoreByUid, type TalentRadarEntry } from './talentRadar';

/**
 * The direction depends on the kind: links to posts and agents start at the player, while links to
 * talent start at the recruiter.
 */
interface Edge {
  fromUid: string;
  toUid: string;
  score: number;
  label: string;
  reasons: string[];
}

/**
 * The kind tells which extra field is present. It holds the full result behind the score, so a
 * reader can explain a link without computing it again.
 */
export type SmartMatchEdge =
  | (Edge & { kind: 'player_to_club_post'; opportunity: OpportunityScore; postId: string })
  | (Edge & { kind: 'player_to_agent'; opportunity: OpportunityScore })
  | (Edge & { kind: 'recruiter_to_talent'; talent: TalentRadarEntry });

export interface SmartMatchGraph {
  edges: SmartMatchEdge[];
  /** In ISO form. */
  generatedAt: string;
}

/**
 * Applies to the whole graph, after the limits of the separate matchings.
 */
const MAX_EDGES = 40;
const LEAST_POST_SCORE = 55;
const LEAST_AGENT_SCORE = 58;
const LEAST_TALENT_SCORE = 55;

const isRecruiting = roleAmong('recruiter', 'coach', 'club');
const playersAmong = (users: readonly ScoredPlayer[]) => users.filter(({ role }) => role === 'player');
/**
 * Sorts a copy, so the caller's list keeps its order. Links with equal scores stay in the order in
 * which they came.
 */
const bestFirst = <Scored extends { score: number }>(edges: readonly Scored[]): Scored[] =>
  [...edges].sort((a, b) => b.score - a.score);

interface PostMatching {
  players: readonly ScoredPlayer[];
  posts: readonly RecruitmentPost[];
  pulseByUid?: ScoreByUid;
  maxPerPost?: number;
}

export function matchPlayersToPosts({
  players,
  posts,
  pulseByUid = {},
  maxPerPost = 5,
}: PostMatching): SmartMatchEdge[] {
  const candidates = playersAmong(players);
  // Each post ranks its own candidates: links under the threshold go first, then the best are
  // kept. A post with few good matches therefore yields fewer links, or none, rather than weak
  // ones.
  const edgesOf = (post: RecruitmentPost) => {
    const edges = candidates.map((player): SmartMatchEdge => {
      const opportunity = computeOpportunityScore({ player, post, pulseScore: pulseByUid[player.uid] });
      const { score, label, reasons } = opportunity;
      // An empty author id also falls back to the club, which `??` would not do.
      const toUid = post.author_uid || post.club_id;
      return {
        kind: 'player_to_club_post',
        fromUid: player.uid,
        toUid,
        score,
        label,
        reasons,
        opportunity,
        postId: post.id,
      };
    });
    return bestFirst(edges.filter(({ score }) => score >= LEAST_POST_SCORE)).slice(0, maxPerPost);
  };
  // The links of all open posts are merged and ranked again, but not cut: ten posts can yield
  // fifty links with the default limit.
  return bestFirst(posts.filter(({ status }) => status === 'OPEN').flatMap(edgesOf));
}

interface AgentMatching {
  players: readonly ScoredPlayer[];
  agents: readonly ScoredPlayer[];
  pulseByUid?: ScoreByUid;
  max?: number;
}

export function matchPlayersToAgents({ players, agents, pulseByUid = {}, max = 20 }: AgentMatching): SmartMatchEdge[] {
  // Only an explicit 'unavailable' excludes a player, so one who hasn't stated anything stays in.
  const free = playersAmong(players).filter(({ profile }) => profile.availability !== 'unavailable');
  const edgeBetween = (player: ScoredPlayer, agent: ScoredPlayer): SmartMatchEdge => {
    // No post is involved here, so the agent takes part in the score as the viewer.
    const opportunity = computeOpportunityScore({ player, viewer: agent, pulseScore: pulseByUid[player.uid] });
    // The same city adds 6 points on top of the opportunity score, up to 99. A player at 53 thus
    // reaches 59 and passes the threshold of 58, while 96 stops at 99. The attached opportunity
    // keeps its own score, so the two numbers can differ.
    const isNear = isSameText(agent.city, player.city);
    return {
      kind: 'player_to_agent',
      fromUid: player.uid,
      toUid: agent.uid,
      score: Math.min(99, opportunity.score + (isNear ? 6 : 0)),
      label: 'Matching agent · joueur',
      reasons: [
        ...opportunity.reasons.slice(0, 3),
        player.profile.availability === 'available' ? 'Libre de mandat' : 'Ouvert à discussion',
      ],
      opportunity,
    };
  };
  const edges = agents
    .filter(({ role }) => role === 'agent')
    .flatMap(agent => free.map(player => edgeBetween(player, agent)));
  // The limit is shared by all agents together, unlike the limits per post and per recruiter, so
  // an agent with strong matches can take the places of another.
  return bestFirst(edges.filter(({ score }) => score >= LEAST_AGENT_SCORE)).slice(0, max);
}

interface TalentMatching {
  recruiters: readonly ScoredPlayer[];
  players: readonly ScoredPlayer[];
  pulseByUid?: ScoreByUid;
  pulseDeltaByUid?: ScoreByUid;
  /** For each recruiter. */
  max?: number;
}

/**
 * The remaining inputs, players and Pulse scores, go to the radar unchanged. The radar runs once
 * per recruiter because nearness depends on that recruiter's city.
 */
export function matchRecruitersToTalent({ recruiters, max = 8, ...radar }: TalentMatching): SmartMatchEdge[] {
  const edgesOf = ({ uid, city }: ScoredPlayer) =>
    buildTalentRadar({ ...radar, viewerCity: city, max, minScore: LEAST_TALENT_SCORE }).map(
      (talent): SmartMatchEdge => ({
        kind: 'recruiter_to_talent',
        fromUid: uid,
        toUid: talent.playerUid,
        score: talent.score,
        label: talent.headline,
        reasons: talent.reasons,
        talent,
      }),
    );
  return bestFirst(recruiters.filter(({ role }) => isRecruiting(role)).flatMap(edgesOf));
}

interface Market extends Omit<TalentMatching, 'recruiters' | 'max'> {
  posts: readonly RecruitmentPost[];
  agents?: readonly ScoredPlayer[];
  staff?: readonly ScoredPlayer[];
}

export function buildSmartMatchGraph({ posts, agents = [], staff = [], ...market }: Market): SmartMatchGraph {
  // The order matters for ties only: with equal scores, links to posts come before links to
  // agents, and those before links to talent.
  const edges = [
    ...matchPlayersToPosts({ ...market, posts }),
    ...matchPlayersToAgents({ ...market, agents }),
    ...matchRecruitersToTalent({ ...market, recruiters: staff }),
  ];
  // The three kinds compete on one scale for the same places, so a kind with low scores may be
  // absent from the result.
  return { edges: bestFirst(edges).slice(0, MAX_EDGES), generatedAt: now().toISOString() };
}
