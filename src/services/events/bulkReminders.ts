/** Reminds everybody who hasn't answered a convocation, in one action of the staff. */
import { orEmpty } from '@/core/backend/recordSet';
import type { TeamEvent } from '@/core/records/teamEvent';
import { findGuardianEmail } from '../notices/guardianNotices';
import type { NoticeMessage } from '../notices/notificationPayload';
import { notify } from '../notices/notify';
import type { TeamEventActor } from './eventAccess';
import { reachedBy } from './eventReach';
import { getPendingConvocationsSummary } from './pendingConvocations';

export interface BulkRsvpReminderResult {
  /** Events that had pending invitees. */
  eventCount: number;
  /** Reminders that reached an inbox or the push outbox, one for each invitee and event. */
  remindedCount: number;
  /** Who was reached, each once. */
  recipientUids: string[];
}

const reminderOf = ({ id, title }: TeamEvent): NoticeMessage => ({
  title: 'Convocation en attente',
  body: `Rappel : Merci de confirmer votre présence à « ${title} ».`,
  data: { type: 'convocation_j1', eventId: id, homeTab: 'convocations', hubChapter: 'apercu' },
});

async function reach(event: TeamEvent, uid: string): Promise<boolean> {
  const { inbox, push } = await notify({
    inbox: {
      recipient_uids: [uid],
      type: 'generic',
      title: `Rappel convocation : ${event.title}`,
      body: `Votre coach attend votre confirmation pour « ${event.title} ».`,
      event_id: event.id,
      club_id: event.club_id,
      player_uid: uid,
    },
    push: { recipient_uids: [uid], ...reminderOf(event) },
  });
  return inbox + push > 0;
}

async function showOnThisDevice(event: TeamEvent, uid: string): Promise<void> {
  await notify({ local: { identifier: `convocation-reminder-${event.id}-${uid}`, ...reminderOf(event) } });
  const guardianEmail = await findGuardianEmail(uid);
  if (!guardianEmail) return;
  await notify({
    local: {
      identifier: `guardian-reminder-${event.id}-${uid}`,
      title: 'Convocation en attente (mineur)',
      body: `Merci de confirmer la présence de votre enfant à : ${event.title}`,
      data: { type: 'guardian_minor_invite', eventId: event.id, guardianEmail, homeTab: 'convocations' },
    },
  });
}

/** Never fails. The access rules, not the actor, decide whose reminders arrive: those of the event's staff. */
export async function executeBulkRsvpReminders(
  events: TeamEvent[],
  _actor?: TeamEventActor,
): Promise<BulkRsvpReminderResult> {
  const { eventsWithPending } = getPendingConvocationsSummary(events);
  const byEvent = eventsWithPending.map(async ({ event, pendingUids }) =>
    (await orEmpty(reachedBy(event, pendingUids), '[reminders] reachedBy')).map(uid => ({ event, uid })),
  );
  const pending = (await Promise.all(byEvent)).flat();
  const outcomes = await Promise.all(pending.map(({ event, uid }) => reach(event, uid)));
  const reached = pending.filter((_, index) => outcomes[index]);
  for (const { event, uid } of reached) await showOnThisDevice(event, uid);
  return {
    eventCount: eventsWithPending.length,
    remindedCount: reached.length,
    recipientUids: [...new Set(reached.map(({ uid }) => uid))],
  };
}
