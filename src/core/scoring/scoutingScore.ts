/** How far a profile is worth a look for one recruiter: filled in, close by, at the same level, with matches played. */
import { getProfileCompletion } from '../accounts/profileCompletion';
import { clamp, round } from '../numbers';
import type { ScoredPlayer } from './scoredPlayer';

export interface ScoutingScore {
  playerUid: string;
  /** From 20 to 98. */
  score: number;
  label: string;
}

/**
 * Both bounds are inclusive, and the score is already rounded when it arrives, so 77.6 is labelled
 * as 78.
 */
function labelFor(score: number): string {
  if (score >= 78) return 'Profil prometteur';
  return score >= 58 ? 'À explorer' : 'Profil à compléter';
}

const cityOf = ({ city = '' }: ScoredPlayer) => city.trim().toLowerCase();

/**
 * Goals count double: 4 goals and 3 assists give 11 points, and a fifth goal reaches the cap of
 * 12. Without a match played, goals and assists are ignored.
 */
function seasonPoints({ season_stats }: ScoredPlayer['profile']): number {
  return season_stats && season_stats.matches > 0 ? Math.min(12, 2 * season_stats.goals + season_stats.assists) : 0;
}

export function scorePlayerForScouting(viewer: ScoredPlayer, player: ScoredPlayer): ScoutingScore {
  const { position, level, category, highlight_video_urls: videos = [] } = player.profile;
  // The parts can add up to 128, hence the clamp. A position, level and category that match
  // nothing of the viewer's, with a profile 50 percent complete, give 58 + 8 + 4 + 6 = 76. The
  // viewer's city is tested first because two blank cities would otherwise count as the same
  // place.
  const sum =
    (position ? 58 : 48) +
    (level ? 8 : 0) +
    (category ? 4 : 0) +
    (cityOf(viewer) && cityOf(viewer) === cityOf(player) ? 14 : 0) +
    (level && level === viewer.profile.level ? 10 : 0) +
    seasonPoints(player.profile) +
    0.12 * getProfileCompletion(player).percent +
    (player.avatar_url ? 4 : 0) +
    (videos.length > 0 ? 6 : 0);
  const score = round(clamp(sum, 20, 98));
  return { playerUid: player.uid, score, label: labelFor(score) };
}

export const scoutingScoreMap = (
  viewer: ScoredPlayer,
  players: readonly ScoredPlayer[],
): ReadonlyMap<string, ScoutingScore> =>
  new Map(players.map(player => [player.uid, scorePlayerForScouting(viewer, player)]));

/** The most promising first. */
export function sortPlayersByScouting<Player extends ScoredPlayer>(
  viewer: ScoredPlayer,
  players: readonly Player[],
): Player[] {
  // Scored once per player before sorting, since the comparison runs many times.
  const scores = scoutingScoreMap(viewer, players);
  const scoreOf = ({ uid }: Player) => scores.get(uid)?.score ?? 0;
  return [...players].sort((a, b) => scoreOf(b) - scoreOf(a));
}
