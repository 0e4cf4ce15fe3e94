import type { PlainRecord } from '../server/documents/records.ts';
import type { FunctionContext, ServerFunction } from '../server/index.ts';
import { frenchDay } from './shared/days.ts';
import { Input } from './shared/input.ts';
import { notify } from './shared/notices.ts';
import { date, list, record, text } from './shared/stored.ts';
import { eventReaches, managedEvent } from './shared/teamEvents.ts';

/** Those whom the event may reach and who haven't answered; nobody twice a day, whoever of the staff asks. */
function toRemind(context: FunctionContext, event: PlainRecord): string[] {
  const isRemindedToday = frenchDay(date(event.last_reminder_at)) === frenchDay(context.backend.now());
  if (isRemindedToday || event.cancelled_at) return [];
  const answers = record(event.rsvps);
  return list(event.invitee_uids)
    .map(text)
    .filter(uid => uid !== '' && (answers[uid] ?? 'pending') === 'pending' && eventReaches(context, event, uid));
}

/** Reminds them and the guardians of the minors among them, and tells how many they were. */
export const sendEventRemindersCallable: ServerFunction = (data, context) => {
  const eventId = new Input(data).id('eventId');
  const event = managedEvent(context, eventId);
  const waiting = toRemind(context, event);
  const { backend } = context;
  notify(backend, waiting, {
    title: `Rappel convocation : ${text(event.title)}`,
    body: `Votre coach attend votre confirmation pour « ${text(event.title)} ».`,
    event_id: eventId,
    club_id: text(event.club_id),
    data: { type: 'convocation_j1', eventId, homeTab: 'convocations', hubChapter: 'apercu' },
    guardians: 'too',
  });
  if (waiting.length > 0) backend.records.update(`team_events/${eventId}`, { last_reminder_at: backend.now() });
  return { pending: waiting.length };
};
