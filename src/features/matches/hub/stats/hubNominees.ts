import type { TeamEvent } from '@/core/records/teamEvent';
import type { Nominee } from '@/services/competitions/playerOfTheMatch';
import { getPresentInviteeUids } from '@/services/events/eventRules';

/** Whoever came, then the rest of the line-up. The event holds no name for an invitee who isn't on either sheet. */
export function hubNominees(event: TeamEvent): Nominee[] {
  const slots = event.lineup?.slots ?? [];
  const nameOf = (uid: string) =>
    slots.find(slot => slot.uid === uid)?.display_name || event.player_match_stats?.[uid]?.player_name || undefined;
  const uids = new Set([...getPresentInviteeUids(event), ...slots.map(({ uid }) => uid).filter(Boolean)]);
  return [...uids].map(uid => ({ uid, name: nameOf(uid) }));
}
