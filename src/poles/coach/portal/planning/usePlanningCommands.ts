import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { useTranslation } from '@/i18n/LocaleProvider';
import { confirm, showMessage } from '@/platform/dialog';
import { teamEventsReading } from '@/services/dashboard/calendarReadings';
import { executeBulkRsvpReminders } from '@/services/events/bulkReminders';
import { canManageTeamEvent } from '@/services/events/eventAccess';
import { getPendingInviteeUids } from '@/services/events/eventRules';
import { getPendingConvocationsSummary } from '@/services/events/pendingConvocations';
import { teamEventsService } from '@/services/events/teamEventsService';
import { PLANNING_KINDS, type PlanningKind } from './planningRules';

const REMINDER_FAILED = 'Relance impossible.';
const NOBODY_REACHED = 'Aucun joueur n’a pu être relancé.';

/** Reminders and deletions. The events are read again before a reminder, so that nobody who has just answered gets one. */
export function usePlanningCommands(profile: User, onRefresh: () => Promise<void>) {
  const { t } = useTranslation();
  const bulk = useCommand();
  const single = useCommand();
  const actor = { user: profile };
  const readEvents = () => teamEventsReading(profile.uid, profile.profile.club_id?.trim() || undefined).refresh();

  const remindAll = () =>
    bulk.run(REMINDER_FAILED, async () => {
      const events = await readEvents();
      if (getPendingConvocationsSummary(events).totalPendingCount === 0)
        return showMessage('Convocations', 'Toutes les convocations sont à jour.');
      const own = events.filter(event => canManageTeamEvent(event, profile));
      const { remindedCount, eventCount } = await executeBulkRsvpReminders(own, actor);
      if (remindedCount === 0) return showMessage('Convocations', NOBODY_REACHED);
      return showMessage(
        'Relance groupée envoyée',
        `${remindedCount} relance(s) envoyée(s) pour ${eventCount} convocation(s) en attente.`,
      );
    });

  const remind = ({ id, title }: TeamEvent) =>
    single.run({ row: id, action: 'remind', fallback: REMINDER_FAILED }, async () => {
      const event = (await readEvents()).find(one => one.id === id);
      if (event && getPendingInviteeUids(event).length === 0)
        return showMessage('Convocation', 'Tous les joueurs convoqués ont répondu.');
      const { remindedCount } = await teamEventsService.sendRsvpReminders(id, actor);
      if (remindedCount === 0) return showMessage('Convocation', NOBODY_REACHED);
      return showMessage('Relance envoyée', `${remindedCount} relance(s) envoyée(s) pour « ${title} ».`);
    });

  const remove = (event: TeamEvent, kind: PlanningKind) =>
    single.run({ row: event.id, action: 'delete', fallback: t('common.error') }, async () => {
      const isSure = await confirm({
        title: t('coach.portal.planning.confirmDeleteTitle'),
        message: t(PLANNING_KINDS[kind].confirmKey),
        cancel: t('coach.portal.planning.cancel'),
        confirm: t('coach.portal.planning.delete'),
        destructive: true,
      });
      if (!isSure) return;
      await teamEventsService.deleteEvent(event.id, actor);
      await onRefresh();
    });

  return { remindAll, isRemindingAll: bulk.isBusy, remind, remove, isRowBusy: single.isRowBusy };
}

export type PlanningCommands = ReturnType<typeof usePlanningCommands>;
