/** Announcements and the list of staff: written by a club's staff, read by its members; guardians read announcements. */
import { inClub, storeClub } from '@tests/clubs';
import { childOf } from '@tests/families';
import { startKit } from '@tests/kit';
import { allowed } from '@tests/refusals';
import { AUTOMATIC, at, list } from '@tests/rules';
import { deleteDoc, serverTimestamp, setDoc, updateDoc, where } from 'firebase/firestore';
import { clubAnnouncementsService } from '@/services/clubs/clubAnnouncementsService';
import { teamStaffService } from '@/services/clubs/teamStaffService';
import type { PlainRecord } from '../server/documents/records.ts';

const kit = startKit();

/**
 * Accepted from staff as it stands, provided that author_uid is the person signed in and
 * created_at is the server's time. The attempts that must fail break one of these two.
 */
const announcement = (author_uid: string, over = {}) => ({
  club_id: 'lyon',
  author_uid,
  author_name: 'Zoé',
  title: 'Tournoi',
  body: 'Samedi',
  created_at: serverTimestamp(),
  ...over,
});
const entry = (uid: string) => ({ club_id: 'lyon', team_id: null, uid, display_name: 'Zoé', staff_role: 'coach' });

beforeEach(() => {
  storeClub(kit, 'lyon');
  kit.backend.records.set('club_announcements/a', { club_id: 'lyon', title: 'Reprise' });
  kit.backend.records.set('team_staff/s', entry('typed'));
});

it.each([
  ['player', inClub('lyon'), ['read', 'list staff']],
  ['coach', inClub('lyon'), ['read', 'list staff', 'publish', 'delete', 'add staff', 'remove staff']],
  ['club', inClub('paris'), []],
  ['player', {}, []],
] as const)('a %s (%j) may %j', async (role, over, expected) => {
  const { uid } = await kit.signIn(role, over);
  const ofLyon = where('club_id', '==', 'lyon');
  // Rewriting stands in no expected list: even staff, who may publish and delete, can't alter an
  // announcement once it is out. Publishing under another uid or with a past date is refused to
  // them as well.
  const attempts = {
    read: () => list('club_announcements', ofLyon),
    'list staff': () => list('team_staff', ofLyon),
    publish: () => setDoc(at(`club_announcements/${AUTOMATIC}`), announcement(uid)),
    'publish as somebody else': () => setDoc(at(`club_announcements/b`), announcement('boss')),
    'publish in the past': () => setDoc(at(`club_announcements/b`), announcement(uid, { created_at: new Date(0) })),
    rewrite: () => updateDoc(at('club_announcements/a'), { title: 'Annulé' }),
    delete: () => deleteDoc(at('club_announcements/a')),
    'add staff': () => setDoc(at(`team_staff/${AUTOMATIC}`), entry(uid)),
    'remove staff': () => deleteDoc(at('team_staff/s')),
  };
  expect(await allowed(attempts)).toEqual(expected);
});

// Each row gives the child's club and a function that builds the changes to the child's and the
// parent's account. It is a function because the first and third rows need the address of a
// guardian who is created only inside the test.
it.each<[string, string, (guardian: { uid: string; email: string }) => [PlainRecord, PlainRecord], string[]]>([
  ['the address that a child names', 'lyon', guardian => [childOf(guardian), {}], ['read']],
  ['an operator’s link to a child', 'lyon', () => [childOf({ email: '' }), { parent_of: ['child'] }], ['read']],
  ['a child of another club', 'paris', guardian => [childOf(guardian), {}], []],
  ['no child, though one is named', 'lyon', () => [childOf({ email: 'autre@korvel.test' }), {}], []],
])('a parent with %s (%s) may %j', async (_what, club_id, link, expected) => {
  const guardian = await kit.person('parent');
  const [child, parent] = link(guardian);
  // Role and profile come after the spread and so win over whatever the link brings. In the row
  // with paris the child belongs to that club, while the attempts still ask for lyon.
  kit.storeAccount('child', { ...child, role: 'player', profile: { age: 12, club_id } });
  // Adds parent_of in the second row only, where the child names no address, so that link must be
  // enough by itself. The other rows pass an empty object.
  kit.changeAccount(guardian.uid, parent);
  await kit.signIn(guardian);
  const attempts = {
    // Goes through the service that the application uses, with the child's id beside the club's,
    // as a parent's right hangs on the child and not on a club of their own.
    read: () => clubAnnouncementsService.listForChild('child', 'lyon'),
    'list staff': () => list('team_staff', where('club_id', '==', 'lyon')),
    publish: () => setDoc(at(`club_announcements/${AUTOMATIC}`), announcement(guardian.uid)),
    delete: () => deleteDoc(at('club_announcements/a')),
  };
  expect(await allowed(attempts)).toEqual(expected);
});

it('gives no right to somebody whose id was typed into the list of staff', async () => {
  const { uid } = await kit.signIn('coach');
  // The coach is signed in without a club, so this entry is the only tie to lyon. It mustn't
  // count, or writing a uid into the list would be enough to hand out the rights of staff.
  kit.backend.records.set('team_staff/s', entry(uid));
  await expect(clubAnnouncementsService.create(announcement(uid))).rejects.toThrow('Accès refusé');
  await expect(teamStaffService.add({ ...entry('friend'), team_id: undefined, staff_role: 'coach' })).rejects.toThrow(
    'Accès refusé',
  );
});

it('lists the newest announcements first, and tells the whole club of a new one', async () => {
  const { uid } = await kit.signIn('coach', inClub('lyon'));
  // This announcement has no created_at, so it would have no proper place in a list ordered by
  // date.
  kit.backend.records.delete('club_announcements/a');
  // The ids count down as the days go up: Jour 10 gets id 20 and Jour 19 gets id 11. The oldest is
  // stored first, so the order of storing is the reverse of the one expected.
  for (let day = 10; day < 20; day++)
    kit.backend.records.set(`club_announcements/${30 - day}`, {
      club_id: 'lyon',
      title: `Jour ${day}`,
      created_at: new Date(2026, 0, day),
    });
  const titles = async () => (await clubAnnouncementsService.listByClub('lyon', 2)).map(({ title }) => title);
  expect(await titles()).toEqual(['Jour 19', 'Jour 18']);
  const publish = () => clubAnnouncementsService.create(announcement(uid, { title: ' Tournoi ' }));
  // Makes the announcement's own write fail, to show that the message to the club depends on it:
  // after the failure push_outbox must still be empty. The repair has to come before the second
  // try.
  kit.failWrite('club_announcements');
  await expect(publish()).rejects.toThrow('Accès refusé');
  expect(kit.storedIn('push_outbox')).toEqual([]);
  kit.repair();
  await publish();
  // The new announcement takes the server's time, so it comes first only if that clock is later
  // than the date of Jour 19. Its title was sent with spaces around it and is stored without them.
  expect(await titles()).toEqual(['Tournoi', 'Jour 19']);
  // toMatchObject also compares the length of a list, so exactly one message is waiting, addressed
  // to the whole club and its guardians and not to single members.
  expect(kit.storedIn('push_outbox')).toMatchObject([
    { recipient_club_id: 'lyon', guardians: 'too', title: 'Tournoi', body: 'Samedi' },
  ]);
});
