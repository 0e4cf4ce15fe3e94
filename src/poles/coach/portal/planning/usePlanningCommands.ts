/*
 * Provides the planning's reminders, for one event or for many, and its deletions, each wrapped in
 * a command with its own failure text. After a reminder the events are read again before any
 * message is chosen, so the explanation rests on fresh answers where they can be had. A deletion
 * asks first, then deletes, then refreshes the page.
 */
import { orEmpty } from '@/core/backend/recordSet';
import { showDone } from '@/core/passingNotice';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { formatCount } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { confirm, showMessage } from '@/platform/dialog';
import { teamEventsReading } from '@/services/dashboard/teamEventsReading';
import { executeBulkRsvpReminders } from '@/services/events/bulkReminders';
import { getPendingInviteeUids } from '@/services/events/eventRules';
import { isRemindedToday, REMINDED_TODAY } from '@/services/events/pendingConvocations';
import { teamEventsService } from '@/services/events/teamEventsService';
import { PLANNING_KINDS, type PlanningKind } from './planningRules';

const REMINDER_FAILED = 'Relance impossible.';

/** Why a reminder of these events has reached nobody. */
function whyNobody(events: readonly TeamEvent[], allAnswered: string): string {
  // Tested first, because "everyone has answered" is the better explanation even if a reminder
  // also went out today. An empty list counts as all answered, as every() is true for it.
  if (events.every(event => getPendingInviteeUids(event).length === 0)) return allAnswered;
  return events.some(event => isRemindedToday(event)) ? `${REMINDED_TODAY}.` : 'Aucun joueur n’a pu être relancé.';
}

/** Reminders and deletions. */
export function usePlanningCommands(profile: User, onRefresh: () => Promise<void>) {
  const { t } = useTranslation();
  // Kept apart from the single command: the group reminder exposes one busy flag, while the other
  // is asked about a given row and action.
  const bulk = useCommand();
  const single = useCommand();
  const actor = { user: profile };

  /** These events as they are after a reminder, or as shown when they can't be read. The page shows them too. */
  async function readAgain(shown: readonly TeamEvent[]): Promise<readonly TeamEvent[]> {
    // A club id that is missing or made of spaces becomes undefined rather than an empty string.
    const reading = teamEventsReading(profile.uid, profile.profile.club_id?.trim() || undefined);
    const stored = await orEmpty(reading.refresh(), '[planning] after a reminder');
    // Goes through the events shown, not the stored ones, so order and length stay the same and an
    // event absent from the reading keeps its earlier form.
    return shown.map(event => stored.find(({ id }) => id === event.id) ?? event);
  }

  const remindAll = (events: readonly TeamEvent[]) =>
    bulk.run(REMINDER_FAILED, async () => {
      const { remindedCount, eventCount } = await executeBulkRsvpReminders(events, actor);
      // Read whatever the count, since the page needs the new state after a success as well.
      const stored = await readAgain(events);
      if (remindedCount === 0)
        return showMessage('Convocations', whyNobody(stored, 'Toutes les convocations sont à jour.'));
      return showDone(
        'Relance groupée envoyée',
        `${formatCount(remindedCount, 'relance(s) envoyée(s)')} pour ${formatCount(eventCount, 'convocation')} en attente.`,
      );
    });

  const remind = (event: TeamEvent) =>
    single.run({ row: event.id, action: 'remind', fallback: REMINDER_FAILED }, async () => {
      const { remindedCount } = await teamEventsService.sendRsvpReminders(event.id, actor);
      const stored = await readAgain([event]);
      if (remindedCount === 0)
        return showMessage('Convocation', whyNobody(stored, 'Tous les joueurs convoqués ont répondu.'));
      return showDone(
        'Relance envoyée',
        `${formatCount(remindedCount, 'relance(s) envoyée(s)')} pour « ${event.title} ».`,
      );
    });

  // The kind is needed only for the wording of the question; the deletion itself goes by the
  // event's id.
  const remove = (event: TeamEvent, kind: PlanningKind) =>
    single.run({ row: event.id, action: 'delete', fallback: t('common.error') }, async () => {
      const isSure = await confirm({
        title: t('coach.portal.planning.confirmDeleteTitle'),
        message: t(PLANNING_KINDS[kind].confirmKey),
        cancel: t('coach.portal.planning.cancel'),
        confirm: t('coach.portal.planning.delete'),
        destructive: true,
      });
      // Declining ends the command quietly, with nothing deleted and no refresh.
      if (!isSure) return;
      await teamEventsService.deleteEvent(event.id, actor);
      await onRefresh();
    });

  return { remindAll, isRemindingAll: bulk.isBusy, remind, remove, isRowBusy: single.isRowBusy };
}

/**
 * Derived from the hook, so the card's props follow any change to what it returns.
 */
export type PlanningCommands = ReturnType<typeof usePlanningCommands>;
