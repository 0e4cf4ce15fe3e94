/*
 * Reads the organizer's waiting events and offers the commands on them. Sending a reminder marks
 * its event, tells the result, starts a new read and then clears the mark.
 */
import { useState } from 'react';
import { showDone } from '@/core/passingNotice';
import { useAppTheme } from '@/core/session/useProductLine';
import { useCommand } from '@/core/useCommand';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { plural } from '@/i18n/format';
import { useTabNavigationActions } from '@/navigation/useTabNavigationActions';
import { showMessage } from '@/platform/dialog';
import { NOBODY_TO_REMIND } from '@/services/events/pendingConvocations';
import { teamEventsService } from '@/services/events/teamEventsService';
import { readOrganizerReminders } from './organizerReminders';

export type OrganizerReminders = ReturnType<typeof useOrganizerReminders>;

/**
 * Noun and participle both follow the count and the gender: 3 with `isWoman` false gives "3
 * joueurs relancés.".
 */
export function describeReminded(count: number, isWoman: boolean): string {
  if (count === 0) return NOBODY_TO_REMIND;
  const [who, what] = isWoman ? ['joueuse', 'relancée'] : ['joueur', 'relancé'];
  return `${count} ${plural(count, who)} ${plural(count, what)}.`;
}

/** Without a uid, nothing is read. */
export function useOrganizerReminders(uid: string | undefined) {
  const { isWoman } = useAppTheme();
  const { openTeamEvent, openMatchs } = useTabNavigationActions();
  const reminders = useLatest(readOrganizerReminders, uid);
  const [remindingId, setRemindingId] = useState<string>();
  const { run } = useCommand();
  // Empty until a value has loaded, so callers must look at `loading` and `error` before taking it
  // for "nobody is waiting".
  const items = loadedValue(reminders) ?? [];
  const [soonest] = items;
  return {
    items,
    loading: reminders.status === 'loading',
    error: loadError(reminders),
    refresh: reminders.reload,
    remindingId,
    // The list is sorted by start, so its first item is the soonest event. Without one, the
    // matches are opened instead.
    open: () => (soonest ? openTeamEvent(soonest.event.id) : openMatchs()),
    remind: (eventId: string) =>
      run('Relance impossible.', async () => {
        setRemindingId(eventId);
        try {
          const count = await teamEventsService.sendReminders(eventId);
          // A count of 0 is no success, so it is told in a message and not as something done.
          void (count > 0 ? showDone : showMessage)('Relance', describeReminded(count, isWoman));
          // Not awaited, so the button's spinner stops without waiting for the new list.
          void reminders.reload();
        } finally {
          // In `finally`, so a failed reminder does not leave its button loading.
          setRemindingId(undefined);
        }
      }),
  };
}
