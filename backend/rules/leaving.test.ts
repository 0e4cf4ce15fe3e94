/** Who may end a membership or change its team, and what a dismissed coach can still do; tested with a raw client. */
import { inClub, storeClub, storeMembership, storeTeam } from '@tests/clubs';
import { storeEvent } from '@tests/events';
import { childOf, storeSettings } from '@tests/families';
import { type Person, startKit } from '@tests/kit';
import { allowed, isAllowed } from '@tests/refusals';
import { AUTOMATIC, at, list, stamped } from '@tests/rules';
import {
  addDoc,
  arrayRemove,
  collection,
  deleteField,
  getDoc,
  serverTimestamp,
  setDoc,
  updateDoc,
  where,
  writeBatch,
} from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';

const kit = startKit();

let child: Person;
let owner: Person;
/**
 * whoMay returns names in the order in which they are added here, so the expected lists below have
 * to follow it: child, guardian, owner, office, coach, teammate, another club.
 */
const people: Record<string, Person> = {};
beforeEach(async () => {
  // The guardian comes before the child because the child's account is built from the guardian's,
  // and the settings then repeat the guardian's address.
  const guardian = await kit.person('parent');
  child = await kit.person('player', { ...childOf(guardian), profile: { age: 12, club_id: 'lyon' } });
  storeSettings(kit, child, { guardian_email: guardian.email });
  owner = await kit.person('club', inClub('lyon'));
  Object.assign(people, {
    child,
    guardian,
    owner,
    office: await kit.person('club', inClub('lyon')),
    coach: await kit.person('coach', inClub('lyon')),
    teammate: await kit.person('player', inClub('lyon')),
    'another club': await kit.person('club', inClub('paris')),
  });
  storeClub(kit, 'lyon', { owner_uid: owner.uid });
  // "paul" is a second coach of the team, for whom no account is made. He is there to be taken off
  // by somebody else.
  storeTeam(kit, 'u13', 'lyon', { coach_uids: [people.coach?.uid ?? '', 'paul'] });
  storeTeam(kit, 'u15', 'lyon');
  storeTeam(kit, 'elsewhere', 'paris');
  storeMembership(kit, 'm', 'lyon', child.uid, { status: 'active', team_id: 'u13' });
});

/** Each attempt starts from the same records. */
async function whoMay(attempt: (caller: Person) => Promise<unknown>): Promise<string[]> {
  const { records } = kit.backend;
  // Copied when whoMay is called, so changes that a test makes beforehand are part of the starting
  // point. A collection that an attempt writes to has to be in this list, or its changes would
  // carry over to the next person.
  const saved = ['users', 'user_cards', 'memberships', 'teams', 'clubs', 'team_events'].flatMap(name =>
    records.list(name),
  );
  const names: string[] = [];
  // One person after the other, since they share the client's session and the records.
  for (const [name, person] of Object.entries(people)) {
    await kit.restart();
    await kit.signIn(person);
    if (await isAllowed(attempt(person))) names.push(name);
    // Puts back the saved documents but deletes none. The attempts passed here update existing
    // documents; one that created a document would leave it behind for the next person.
    for (const { path, data } of saved) records.set(path, data);
  }
  return names;
}

const endOf = (uid: string) => ({
  status: 'left',
  validated_by_uid: uid,
  validated_at: serverTimestamp(),
  updated_at: serverTimestamp(),
});
/**
 * The dotted path removes this one field and leaves the rest of the profile, such as the age, in
 * place.
 */
const withoutClub = () => stamped({ 'profile.club_id': deleteField() });
/**
 * Changes the account alone, with no membership in the same write.
 */
const putOut = (uid: string) => updateDoc(at(`users/${uid}`), withoutClub());
/**
 * Ends the membership and clears the club from the child's account in one batch, so that the rules
 * can require the two together. "over" slips further fields into the membership's half.
 */
const endWith = (by: string, account: object, over = {}) =>
  writeBatch(requireDb())
    .update(at('memberships/m'), { ...endOf(by), ...over })
    .update(at(`users/${child.uid}`), account)
    .commit();

test('a membership ends by the player, a guardian or whoever runs the club, and only with the rights', async () => {
  const ENDING = ['child', 'guardian', 'owner', 'office'];
  expect(await whoMay(({ uid }) => endWith(uid, withoutClub()))).toEqual(ENDING);
  // The same four people fail when they end the membership but leave the club, and the rights that
  // come with it, on the account.
  expect(await whoMay(({ uid }) => updateDoc(at('memberships/m'), endOf(uid)))).toEqual([]);
  // Ending a membership can't be used to change its team as well.
  expect(await whoMay(({ uid }) => endWith(uid, withoutClub(), { team_id: 'u15' }))).toEqual([]);
  // The club has to be removed from the account. Putting another one in its place is refused, even
  // to the child.
  expect(await whoMay(({ uid }) => endWith(uid, stamped({ 'profile.club_id': 'paris' })))).toEqual([]);
  // The office helps to run the club and may end a player's membership, but can't put out the
  // owner. Only the owner clears their own account.
  expect(await whoMay(() => putOut(owner.uid))).toEqual(['owner']);
});

test('only the club’s staff choose the team, among those of the club', async () => {
  const moveTo = (team_id: string) => () => updateDoc(at('memberships/m'), stamped({ team_id }));
  // The player and the guardian can end the membership but can't choose its team. The second call
  // shows that even staff can't use a team of another club.
  expect(await whoMay(moveTo('u15'))).toEqual(['owner', 'office', 'coach']);
  expect(await whoMay(moveTo('elsewhere'))).toEqual([]);
});

test('coaches step down themselves, and take nobody else off', async () => {
  const takeOff = (uid: string) => updateDoc(at('teams/u13'), stamped({ coach_uids: arrayRemove(uid) }));
  // Each caller removes their own uid, which changes nothing for those who aren't on the list of
  // coaches. The match is loose for that reason: it requires these three and says nothing of the
  // others.
  expect(await whoMay(({ uid }) => takeOff(uid))).toEqual(expect.arrayContaining(['owner', 'office', 'coach']));
  // Exact this time: a coach of the same team is refused when the uid belongs to another coach.
  expect(await whoMay(() => takeOff('paul'))).toEqual(['owner', 'office']);
});

test('a club is handed over by its owner, to somebody who already runs it', async () => {
  const handTo = (who: string) => () => updateDoc(at('clubs/lyon'), { owner_uid: people[who]?.uid });
  expect(await whoMay(handTo('office'))).toEqual(['owner']);
  // Being on the staff is not enough, since the club's own coach is refused as a new owner, and so
  // is somebody who runs a different club.
  for (const other of ['coach', 'another club']) expect(await whoMay(handTo(other))).toEqual([]);
});

test('people return to a club that has not ended their membership, and to no other', async () => {
  storeMembership(kit, 'ended', 'paris', child.uid, { status: 'left' });
  storeMembership(kit, 'others', 'paris', people.teammate?.uid ?? '', { status: 'active' });
  storeMembership(kit, 'open', 'nice', child.uid, { status: 'active' });
  await kit.signIn(child);
  // The membership and the club are given separately, so that a case can name an open membership
  // of Nice and still ask for Paris.
  const resume = (club_membership_id: string, club: string) => () =>
    updateDoc(at(`users/${child.uid}`), stamped({ 'profile.club_id': club, club_membership_id }));
  expect(
    await allowed({
      'one that was ended': resume('ended', 'paris'),
      'somebody else’s': resume('others', 'paris'),
      'another club than it names': resume('open', 'paris'),
      'an open one': resume('open', 'nice'),
    }),
  ).toEqual(['an open one']);
});

test('an event goes to a colleague once its organizer has left, and nobody is named for checked staff', async () => {
  const [coach, office] = [people.coach ?? owner, people.office ?? owner];
  const nameOf = ({ uid }: Person) => kit.backend.records.get(`users/${uid}`)?.display_name;
  const event = { organizer_uid: coach.uid, invitee_uids: [child.uid] };
  // The organizer's uid and name and the former organizer change in one write. The name is read
  // from the new organizer's account, and "over" can replace it with a false one.
  const handTo = (next: Person, over = {}) =>
    updateDoc(
      at('team_events/e'),
      stamped({ organizer_uid: next.uid, organizer_name: nameOf(next), former_organizer_uid: coach.uid, ...over }),
    );
  storeEvent(kit, 'e', event);
  // While the coach is still in the club, nobody can move the event, not even the coach or the
  // owner.
  expect(await whoMay(person => handTo(person))).toEqual([]);
  // An empty profile has no club_id, which is what counts as having left.
  kit.changeAccount(coach.uid, { profile: {}, is_verified: false });
  expect(await whoMay(person => handTo(person))).toEqual(['owner', 'office']);
  // The name must be that of the new organizer's account, so an event can't be taken over under an
  // invented one.
  expect(await whoMay(person => handTo(person, { organizer_name: 'Le club' }))).toEqual([]);
  // As long as the office is checked, only the office can put itself down; the owner can't do it
  // on their behalf.
  expect(await whoMay(() => handTo(office))).toEqual(['office']);
  kit.changeAccount(office.uid, { is_verified: false });
  // Once the office is no longer checked, the former organizer may name it too, though the owner
  // still may not.
  expect(await whoMay(() => handTo(office))).toEqual(['office', 'coach']);
});

test('whoever has left the club is dropped from its events by themselves or a guardian, members by the staff', async () => {
  const event = { organizer_uid: owner.uid, invitee_uids: [child.uid, 'tom'], rsvps: { [child.uid]: 'yes' } };
  storeEvent(kit, 'e', event);
  // Removes the person from the invitees and deletes their answer in the same write, so no answer
  // is left from somebody who is no longer invited.
  const drop = (uid: string) =>
    updateDoc(at('team_events/e'), stamped({ invitee_uids: arrayRemove(uid), [`rsvps.${uid}`]: deleteField() }));
  expect(await whoMay(() => drop(child.uid))).toEqual(['owner', 'office', 'coach']);
  // Keeps the age but drops the club. From here on the child and the guardian may remove the
  // child, which was left to the staff while the child was a member.
  kit.changeAccount(child.uid, { profile: { age: 12 } });
  expect(await whoMay(() => drop(child.uid))).toEqual(['child', 'guardian', 'owner', 'office', 'coach']);
  // "tom" is neither the child nor in this guardian's care, so having left the club gives them no
  // right to remove him.
  expect(await whoMay(() => drop('tom'))).toEqual(['owner', 'office', 'coach']);
});

test('a coach who was put out can do nothing more in the club', async () => {
  const coach = people.coach ?? owner;
  const { uid } = coach;
  // Called again before the second round, because the first one changes the event's city and
  // invitees.
  const storeOwnEvent = () => storeEvent(kit, 'own', { organizer_uid: uid, invitee_uids: [child.uid] });
  storeOwnEvent();
  kit.backend.records.set('wellness_checkins/w', { uid: child.uid, club_id: 'lyon' });
  kit.backend.records.set('coach_evaluations/note', { club_id: 'lyon', coach_uid: uid, player_uid: child.uid });
  const group = { participant_ids: [uid, child.uid], thread_kind: 'team_group', event_id: 'own' };
  kit.backend.records.set('message_threads/team__own', { ...group, last_message: '', unread_by: [] });
  const announcement = { club_id: 'lyon', author_uid: uid, author_name: 'Marc', title: 'Stage', body: 'Venez.' };
  const push = { title: 'Stage', body: 'Venez.', data: {}, sender_uid: uid };
  const send = (to: object) =>
    addDoc(collection(requireDb(), 'push_outbox'), { ...push, ...to, created_at: serverTimestamp() });
  const message = { thread_id: 'team__own', sender_id: uid, receiver_id: 'group', body: 'Venez.' };
  // The same attempts run twice. All must pass while the coach is in the club, which proves that
  // the writes are well formed and that the later refusals come from the departure.
  const attempts = {
    announce: () => setDoc(at(`club_announcements/${AUTOMATIC}`), { ...announcement, created_at: serverTimestamp() }),
    'tell the club': () => send({ recipient_club_id: 'lyon' }),
    'tell the child': () => send({ recipient_uid: child.uid }),
    'read how they feel': () => getDoc(at('wellness_checkins/w')),
    'read the notes': () => list('coach_evaluations', where('club_id', '==', 'lyon')),
    'read the club’s events': () => list('team_events', where('club_id', '==', 'lyon')),
    'change their own event': () => updateDoc(at('team_events/own'), stamped({ city: 'Chez moi' })),
    'invite to it': () => updateDoc(at('team_events/own'), stamped({ invitee_uids: [child.uid, 'tom'] })),
    'write to its group': () =>
      writeBatch(requireDb())
        .set(at(`messages/${AUTOMATIC}`), { ...message, created_at: serverTimestamp() })
        .update(at('message_threads/team__own'), stamped({ last_message: 'Venez.', unread_by: [child.uid] }))
        .commit(),
    'take in a player': () => updateDoc(at('memberships/m'), stamped({ team_id: 'u15' })),
  };
  await kit.signIn(coach);
  expect(await allowed(attempts)).toEqual(Object.keys(attempts));
  // Only the profile is emptied. The team still lists this coach and the event still names them as
  // its organizer, so neither may be enough to keep a right.
  kit.changeAccount(uid, { profile: {} });
  storeOwnEvent();
  // The first round created these two documents under fixed ids. If they stayed, the second round
  // would overwrite them instead of creating them, and would test a different rule.
  kit.backend.records.delete(`club_announcements/${AUTOMATIC}`);
  kit.backend.records.delete(`messages/${AUTOMATIC}`);
  await kit.restart();
  await kit.signIn(coach);
  expect(await allowed(attempts)).toEqual([]);
});
