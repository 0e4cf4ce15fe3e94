/** Whose actions can be recorded during a match, and the order in which they are listed. */
import { parseCount } from '@/core/parse';
import type { LiveAction } from '@/core/records/eventMatch';
import type { TeamEvent } from '@/core/records/teamEvent';
import { getPresentInviteeUids } from '@/services/events/eventRules';
import type { PlayerNames } from './usePlayerNames';

export interface LivePlayer {
  uid: string;
  name: string;
}

/** Those who said yes and still have an account, then the rest of the line-up. */
export function livePlayersOf(event: TeamEvent, names: PlayerNames): LivePlayer[] {
  const players = getPresentInviteeUids(event).flatMap(uid => {
    const name = names.get(uid);
    return name === undefined ? [] : { uid, name };
  });
  for (const { uid, display_name } of event.lineup?.slots ?? [])
    if (uid && !players.some(player => player.uid === uid)) players.push({ uid, name: display_name });
  return players;
}

export const timelineOf = (actions: readonly LiveAction[] = []): LiveAction[] =>
  [...actions].sort((a, b) => a.minute - b.minute || a.created_at.getTime() - b.created_at.getTime());

/** "45+2" is the 45th minute, and an empty field is 0. Undefined for any other text than a minute. */
export function readMinute(text: string): number | undefined {
  return parseCount(text.replace(/^(.*\d)\s*\+\s*\d+\s*$/, '$1').trim() || '0');
}
