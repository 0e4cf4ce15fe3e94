/*
 * Checks which event groups a player's inbox shows, against the test kit's backend with the clock
 * set to a fixed noon. Groups are stored first, then the live inbox is followed and its names
 * compared in order. One silent group then gets a message, which must move it to the top without
 * listing it twice.
 */
import { type Person, startKit } from '@tests/kit';
import { until } from '@tests/until';
import { startOfDay } from '@/core/time';
import type { PlainRecord } from '../../../backend/server/documents/records.ts';
import { followInbox, listThreads } from './inbox';
import { SILENT_GROUP_PREVIEW } from './messageRules';

const kit = startKit();
/**
 * Months count from 0, so this is 14 March.
 */
const NOW = new Date(2026, 2, 14, 12);

/**
 * A silent group unless `over` says otherwise. Without a start date, `event_called_off` is
 * undefined too.
 */
function storeGroup(id: string, { uid }: Person, event_starts_at: Date | undefined, over: PlainRecord = {}): void {
  kit.backend.records.set(`message_threads/team__${id}`, {
    participant_ids: ['coach', uid],
    thread_kind: 'team_group',
    thread_title: 'Équipe · Entraînement U13',
    event_starts_at,
    event_called_off: event_starts_at && false,
    last_message: SILENT_GROUP_PREVIEW,
    unread_by: [],
    updated_at: new Date(2026, 2, 1),
    ...over,
  });
}

test('a group in which nobody writes leaves the inbox after its event, and fills no page before', async () => {
  kit.setTime(NOW);
  const me = await kit.signIn('player');
  // These were updated in March, the groups in use in January: sorted by update alone, the silent
  // ones would come first.
  for (let day = 1; day <= 45; day++) storeGroup(`past-${day}`, me, new Date(2026, 2, 14 - day, 18));
  storeGroup('before-dates', me, undefined);
  storeGroup('called-off', me, new Date(2026, 2, 20, 18), { event_called_off: true });
  // Began before the set noon but after midnight, from which the inbox counts, so it still shows.
  storeGroup('this-morning', me, new Date(2026, 2, 14, 9));
  storeGroup('next', me, new Date(2026, 2, 17, 18));
  const said = { last_message: 'Qui a mon maillot ?', updated_at: new Date(2026, 0, 20) };
  storeGroup('in-use', me, new Date(2026, 0, 17, 18), said);
  storeGroup('old-in-use', me, undefined, { ...said, updated_at: new Date(2026, 0, 10) });

  let names: string[] = [];
  const stop = followInbox(
    { onChange: ({ rows }) => (names = rows.map(({ participant_name }) => participant_name)), onFailure: jest.fn() },
    me.uid,
    startOfDay().getTime(),
  );
  // Silent groups follow those in use, ordered by the start of their event.
  const coming = ['sam. 14 mars · Entraînement U13', 'mar. 17 mars · Entraînement U13'];
  await until(() =>
    expect(names).toEqual(['sam. 17 janv. · Entraînement U13', 'Équipe · Entraînement U13', ...coming]),
  );
  // The one-off list has no silent groups, only the two in use.
  expect(await listThreads(me.uid)).toHaveLength(2);

  kit.backend.records.update('message_threads/team__next', { last_message: 'Bonjour', updated_at: NOW });
  await until(() => expect(names[0]).toBe(coming[1]));
  expect(names).toHaveLength(4);
  stop?.();
});
