/** Who was the best player of a match: by the votes, or by the match sheet. */
import type { PlayerMatchStatLine } from '@/core/records/eventMatch';
import type { MotmVote } from '@/core/records/motmVote';
import type { TeamEvent } from '@/core/records/teamEvent';

export interface MotmStanding {
  uid: string;
  name: string;
  votes: number;
}

export interface AutoPotmPick {
  uid: string;
  name: string;
  score: number;
}

/** The rating assumed for an unrated player. */
export const NEUTRAL_RATING = 6;

export function rankNominees(votes: readonly Pick<MotmVote, 'nominee_uid' | 'nominee_name'>[]): MotmStanding[] {
  const nominees = new Map<string, MotmStanding>();
  for (const { nominee_uid: uid, nominee_name } of votes) {
    const earlier = nominees.get(uid);
    nominees.set(uid, { uid, name: nominee_name || (earlier?.name ?? ''), votes: (earlier?.votes ?? 0) + 1 });
  }
  return [...nominees.values()].sort((a, b) => b.votes - a.votes || a.name.localeCompare(b.name));
}

export interface Nominee {
  uid: string;
  /** Undefined for an invitee, because the event stores only their id. */
  name?: string;
}

/** The line-up first, then the match sheet, whose spelling wins, then the other invitees. */
export function nomineesOf({ lineup, player_match_stats = {}, invitee_uids }: TeamEvent): Nominee[] {
  const names = new Map<string, string | undefined>();
  for (const { uid, display_name } of lineup?.slots ?? []) if (uid && display_name) names.set(uid, display_name);
  for (const { uid, player_name } of Object.values(player_match_stats)) if (player_name) names.set(uid, player_name);
  for (const uid of invitee_uids) if (!names.has(uid)) names.set(uid, undefined);
  return [...names].map(([uid, name]) => ({ uid, name }));
}

/**
 * Any member may vote and chooses the name in the vote, which children would read. So only the event's nominees can
 * lead, under the name that the event gives them.
 */
export function leaderAmong(nominees: Nominee[], standings: MotmStanding[]): (Nominee & { votes: number }) | undefined {
  for (const { uid, votes } of standings) {
    const nominee = nominees.find(nominee => nominee.uid === uid);
    if (nominee) return { ...nominee, votes };
  }
  return undefined;
}

const meritOf = ({ goals = 0, assists = 0, rating = NEUTRAL_RATING, minutes_played = 0 }: PlayerMatchStatLine) =>
  3 * goals + 2 * assists + rating + minutes_played / 90;

/** Of two equal players, the first on the sheet. */
export function computeAutoPotm(sheet: Readonly<Record<string, PlayerMatchStatLine>>): AutoPotmPick | null {
  let pick: AutoPotmPick | null = null;
  for (const line of Object.values(sheet)) {
    const score = meritOf(line);
    if (score > (pick?.score ?? Number.NEGATIVE_INFINITY)) pick = { uid: line.uid, name: line.player_name, score };
  }
  return pick;
}
