import type { ServerFunction } from '../server/index.ts';
import { Input } from './shared/input.ts';
import { notify } from './shared/notices.ts';
import { list, record, text } from './shared/stored.ts';
import { eventReaches, managedEvent } from './shared/teamEvents.ts';

/** Reminds those who haven't answered yet and whom the event may reach, and tells how many they were. */
export const sendEventRemindersCallable: ServerFunction = (data, context) => {
  const eventId = new Input(data).id('eventId');
  const event = managedEvent(context, eventId);
  const { backend } = context;
  const answers = record(event.rsvps);
  const waiting = list(event.invitee_uids)
    .map(text)
    .filter(uid => uid !== '' && (answers[uid] ?? 'pending') === 'pending' && eventReaches(context, event, uid));
  notify(backend, waiting, {
    title: `Rappel convocation : ${text(event.title)}`,
    body: `Votre coach attend votre confirmation pour « ${text(event.title)} ».`,
    event_id: eventId,
    club_id: text(event.club_id),
    data: { type: 'convocation_j1', eventId, homeTab: 'convocations', hubChapter: 'apercu' },
  });
  backend.records.update(`team_events/${eventId}`, { last_reminder_at: backend.now() });
  return { pending: waiting.length };
};
