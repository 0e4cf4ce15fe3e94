/*
 * Turns taps on the match home into writes, then reloads the list that the write changed. A "yes"
 * to a convocation and the acceptance of a friendly first go through the join guard, which may ask
 * for confirmation, and both end in the same experience record. The counts and events come from
 * the lists passed in as state.
 */
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import type { RsvpAnswer } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { korvelHaptics } from '@/motion/haptics';
import { useTabNavigationActions } from '@/navigation/useTabNavigationActions';
import { teamEventsService } from '@/services/events/teamEventsService';
import { useMatchActions } from './friendlies/useMatchActions';
import { recordMatchJoin } from './recordMatchJoin';
import { useMatchJoinGuard } from './useMatchJoinGuard';
import type { MatchListsState } from './useMatchLists';

/** What the match home does without opening a view: answers to convocations, and the commands on friendlies. */
export function useMatchCommands(profile: User | undefined, state: MatchListsState) {
  const { lists, refreshCalendar, refreshFriendlies } = state;
  const { openProfile } = useTabNavigationActions();
  const guard = useMatchJoinGuard(profile);
  const friendly = useMatchActions(profile);
  const { run: runAnswer, isRowBusy: isAnswering } = useCommand();

  const recordJoin = () =>
    recordMatchJoin(profile, {
      upcomingEventsCount: lists.items.length,
      pendingConvocations: lists.pendingConvocations.length,
      recentMatchCount: lists.myUpcomingEvents.length,
    });

  function onRsvp(eventId: string, answer: RsvpAnswer): void {
    if (!profile) return;
    // Kept as a closure because the guard may run it later, once the user has confirmed. Until
    // then nothing is sent and the row isn't busy.
    const send = () =>
      runAnswer({ row: eventId, fallback: 'Réponse impossible.' }, async () => {
        // Awaited first: if the write rejects, the haptic, the record and the reload are all
        // skipped.
        await teamEventsService.updateRsvp(eventId, profile.uid, answer);
        korvelHaptics.rsvpConfirm();
        if (answer === 'yes') recordJoin();
        void refreshCalendar();
      });
    // An event that is no longer pending gives undefined, which the guard judges as a match.
    // Changing an earlier answer to "yes" can therefore warn even for a training.
    const event = lists.pendingConvocations.find(({ id }) => id === eventId);
    if (answer === 'yes') guard.guardRsvpYes(send, event);
    else void send();
  }

  function onAccepted(): void {
    recordJoin();
    void refreshFriendlies();
  }

  function getMatchHealthWarning(matchId: string): string | undefined {
    const match = lists.matches.find(({ id }) => id === matchId);
    // Gives the first reason alone; an unknown match or an empty list of reasons gives undefined.
    return match && guard.checkMatch(match).reasons[0];
  }

  return {
    isAnswering: (eventId: string) => isAnswering(eventId),
    friendlyBusy: friendly.busy,
    canAccept: (match: FriendlyMatch) => friendly.canAccept(match, lists.myClubId),
    getMatchIaScore: guard.getMatchIaScore,
    getMatchHealthWarning,
    onRsvp,
    onAcceptMatch: (match: FriendlyMatch) =>
      guard.guardAcceptMatch(match, () => friendly.acceptMatch(match, onAccepted)),
    onCancelMatch: (match: FriendlyMatch) => void friendly.cancelMatch(match, refreshFriendlies),
    onMarkPlayed: (match: FriendlyMatch) => void friendly.markPlayed(match, refreshFriendlies, () => openProfile()),
  };
}
