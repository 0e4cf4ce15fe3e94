/*
 * Checks the journal of a child's activity, which is kept in the child's account under the
 * parental settings and can be listed by uid. Entries are logged while others are already stored,
 * and the test waits until the account shows the merged result. An adult's messages must leave no
 * entry.
 */
import { childOf, storedUser, storeSettings } from '@tests/families';
import { startKit } from '@tests/kit';
import { userOf } from '@tests/people';
import { until } from '@tests/until';
import { parentalActivityJournalService as journal, logParentalMessageSent } from './activityJournal';

const kit = startKit();
/**
 * The journal may be absent from the account, which counts as no entries.
 */
const labels = (entries: { label: string }[] = []) => entries.map(({ label }) => label);

test('entries of both devices are kept, the newest first, in the account and on the device', async () => {
  kit.setTime('2026-03-05T17:00');
  const child = await kit.signIn('player', childOf({ email: 'parent@korvel.test' }));
  const stored = () => storedUser(kit, child).parental_settings?.activity_journal;
  const other = { id: 'other', at: '2026-03-05T09:00:00.000Z', type: 'login', label: 'Autre téléphone' };
  storeSettings(kit, child, { activity_journal: [other] });

  // At once: neither may lose the other.
  kit.passTime(1000);
  // Both calls change the same journal. If each wrote back the list it had read, the later write
  // would drop the other's entry.
  await Promise.all([
    journal.log(child.uid, 'login', 'Connexion à Korvel'),
    logParentalMessageSent(storedUser(kit, child)),
  ]);
  await until(() =>
    expect(labels(stored()).sort()).toEqual(['Autre téléphone', 'Connexion à Korvel', 'Message envoyé']),
  );
  expect(labels(stored()).at(-1)).toBe('Autre téléphone');
  // The key itself must be absent: an entry without minutes may not carry it as undefined.
  expect(stored()?.[0]).not.toHaveProperty('minutes');

  // The journal is full at 40 entries. One more would make 41, so an old one has to make room
  // while the new one comes first.
  const many = Array.from({ length: 40 }, (_, minute) => ({ ...other, id: `${minute}`, label: `${minute}` }));
  storeSettings(kit, child, { activity_journal: many });
  kit.passTime(60_000);
  const listed = await journal.log(child.uid, 'section_time', 'Matchs', { section: 'matchs', minutes: 3 }, many);
  expect(listed).toHaveLength(40);
  expect(listed[0]).toMatchObject({ label: 'Matchs', section: 'matchs', minutes: 3 });
  // The account must end up with the same entries in the same order as the list that log returned.
  await until(() => expect(labels(stored())).toEqual(labels(listed)));
});

test('an adult’s messages are not logged', async () => {
  await logParentalMessageSent({ ...userOf('player', { profile: { age: 30 } }), uid: 'adult' });
  expect(await journal.list('adult')).toEqual([]);
});
