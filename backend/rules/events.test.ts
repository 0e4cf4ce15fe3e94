/**
 * The rules of events, season totals and journals, tested with a raw client. The services' tests
 * cover the normal flows.
 */

import { inClub, storeMembership } from '@tests/clubs';
import { inMinutes, storeEvent } from '@tests/events';
import { childOf, storedUser } from '@tests/families';
import { storeAccepted, theirConvocation } from '@tests/friendlies';
import { type Person, startKit } from '@tests/kit';
import { allowed, isAllowed } from '@tests/refusals';
import { AUTOMATIC, at, list, stamped } from '@tests/rules';
import {
  arrayUnion,
  type DocumentData,
  deleteDoc,
  getDoc,
  serverTimestamp,
  setDoc,
  updateDoc,
  where,
  writeBatch,
} from 'firebase/firestore';
import { requireDb } from '@/core/backend/documents';
import { activityPayload } from '@/services/activities/activityPayload';
import { newEventFields } from '@/services/events/eventCreation';
import type { PlainRecord } from '../server/documents/records.ts';

const kit = startKit();
/**
 * Goes through the client, so the rules decide on it.
 */
const change = (fields: DocumentData) => updateDoc(at('team_events/e'), stamped(fields));
/**
 * Writes to the backend's records directly. Tests use it to put the event into a state that their
 * caller couldn't bring about, such as another organizer.
 */
const patchEvent = (fields: PlainRecord) => kit.backend.records.update('team_events/e', fields);

let parent: Person;
let child: Person;
let mate: Person;
afterEach(() => jest.restoreAllMocks());
// The child starts with 3 matches, 1 goal and 0 assists, the figures from which the season totals
// below are reckoned. Both the child and the mate are invited to `e`, but only the child has a
// parent.
beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation(); // the client reports every write that is refused
  parent = await kit.person('parent');
  child = await kit.person('player', {
    ...childOf(parent),
    profile: { season_stats: { matches: 3, goals: 1, assists: 0 } },
  });
  mate = await kit.person('player');
  storeEvent(kit, 'e', { invitee_uids: [child.uid, mate.uid] });
});

/** Parents name the child to the rules, whether it is theirs or not. */
async function asParent(person: Person): Promise<Person> {
  // The view is written for any person given, so it proves nothing by itself: `otherParent` names
  // the child too and is still refused. It also holds an id, `gone`, for which these tests store
  // no account.
  kit.backend.records.set(`guardian_views/${person.uid}`, { child_uids: ['gone', child.uid] });
  return kit.signIn(person);
}

/**
 * One caller for each relation to an event of the club of Lyon, and to the child that it invites.
 */
const CALLERS = {
  // Signs nobody in and therefore relies on the session being closed beforehand. The made-up uid
  // lets attempts that build a path or a field from it run all the same.
  guest: async () => ({ uid: 'nobody', email: '' }),
  child: () => kit.signIn(child),
  mate: () => kit.signIn(mate),
  parent: () => asParent(parent),
  // Changes the account of the shared parent, which `whoMay` confirms again after each caller.
  unconfirmedParent: () => {
    kit.backend.accounts.update(parent.uid, { emailVerified: false });
    return asParent(parent);
  },
  otherParent: async () => asParent(await kit.person('parent')),
  clubPlayer: () => kit.signIn('player', inClub('lyon')),
  supporter: () => kit.signIn('supporter'),
  coach: () => kit.signIn('coach', inClub('lyon')),
  uncheckedCoach: () => kit.signIn('coach', { ...inClub('lyon'), is_verified: false }),
  rival: () => kit.signIn('coach', inClub('paris')),
  operator: () => kit.signIn('admin'),
};
type Caller = keyof typeof CALLERS;
/**
 * `whoMay` gives names in the order of `CALLERS`, and the tests compare arrays in order. This list
 * and the expected ones have to follow that order, or they fail although the right people were
 * allowed.
 */
const STAFF: Caller[] = ['coach', 'uncheckedCoach', 'operator'];

/** The callers who are allowed. The records are restored before each attempt. */
async function whoMay(attempt: (caller: Person) => Promise<unknown>): Promise<string[]> {
  const { records } = kit.backend;
  // Taken once, before the first caller, so changes that a test made with `patchEvent` beforehand
  // belong to the state that is restored. Users are included because an attempt may change season
  // totals.
  const saved = ['team_events', 'player_activities', 'users'].flatMap(name => records.list(name));
  const allowed: string[] = [];
  for (const [name, signIn] of Object.entries(CALLERS)) {
    // Signing in comes first, as the attempt needs the caller's uid and must run in their session.
    if (await isAllowed(attempt(await signIn()))) allowed.push(name);
    // Deleting before restoring also removes events and entries that the attempt created. Without
    // it, the next caller's creation under the same id would be judged as an update. Users are
    // written back but not deleted.
    for (const { path } of [...records.list('team_events'), ...records.list('player_activities')]) records.delete(path);
    for (const { path, data } of saved) records.set(path, data);
    kit.backend.accounts.update(parent.uid, { emailVerified: true });
    // Also needed after the last caller: a test may call `whoMay` again, and its first caller, the
    // guest, would otherwise still be signed in as the operator.
    await kit.signOut();
    await kit.restart();
  }
  return allowed;
}

const calledOff = () => ({ cancelled_at: serverTimestamp(), cancellation_reason: 'Terrain gelé' });
/**
 * For `zoe` this gives `{ 'rsvps.zoe': 'yes', last_answer_uid: 'zoe' }`. In an update, the dotted
 * key changes one entry of the map and leaves the other answers alone.
 */
const answerFor = (uid: string, answer = 'yes') => ({ [`rsvps.${uid}`]: answer, last_answer_uid: uid });

describe('an event', () => {
  // A draft passes through the app's own `newEventFields`, with the caller as organizer. Passing
  // `club_id: undefined` in `over` takes the default club away.
  const draftBy = ({ uid }: Person, over = {}) =>
    newEventFields({
      title: 'Séance',
      event_type: 'training',
      organizer_uid: uid,
      organizer_name: 'Karim',
      club_id: 'lyon',
      starts_at: new Date(),
      city: 'Lyon',
      invitee_uids: [child.uid],
      ...over,
    });
  const create = (fields: DocumentData, id = AUTOMATIC) => setDoc(at(`team_events/${id}`), fields);

  // Each row holds what is attempted, how, and who may do it. Unchecked staff may keep score and
  // marks here but not move the event or call it off; the next test shows how that changes when
  // unchecked staff organize it. Neither the unconfirmed parent nor the parent of somebody else
  // appears in a row.
  it.each<[string, (caller: Person) => Promise<unknown>, Caller[]]>([
    ['read', () => getDoc(at('team_events/e')), ['child', 'mate', 'parent', 'clubPlayer', ...STAFF]],
    ['listed with all others', () => list('team_events'), ['operator']],
    [
      'listed as the child’s',
      () => list('team_events', where('invitee_uids', 'array-contains', child.uid)),
      ['child', 'parent', 'operator'],
    ],
    ['listed as the club’s', () => list('team_events', where('club_id', '==', 'lyon')), ['clubPlayer', ...STAFF]],
    ['answered for the child', () => change(answerFor(child.uid)), ['child', 'parent', ...STAFF]],
    ['given a score', () => change({ 'live_state.home_score': 9 }), STAFF],
    ['given a sheet', ({ uid }) => change({ [`player_match_stats.${uid}.goals`]: 9 }), STAFF],
    ['given a mark', ({ uid }) => change({ [`attendance_marks.${uid}`]: 'present' }), STAFF],
    ['marked as reminded today', () => change({ last_reminder_at: new Date() }), STAFF],
    ['finalised', () => change({ match_report_finalized_at: serverTimestamp() }), STAFF],
    ['taken over', ({ uid }) => change({ organizer_uid: uid }), ['operator']],
    ['given a new time', () => change({ starts_at: inMinutes(90), ends_at: inMinutes(180) }), ['coach', 'operator']],
    ['called off', () => change(calledOff()), ['coach', 'operator']],
    ['deleted', () => deleteDoc(at('team_events/e')), STAFF],
    ['made in the club’s name', caller => create(draftBy(caller)), STAFF],
    [
      'made without a club',
      caller => create(draftBy(caller, { club_id: undefined })),
      ['coach', 'uncheckedCoach', 'rival', 'operator'],
    ],
    [
      'opened as a detection day',
      caller => create(draftBy(caller, { club_id: undefined, event_type: 'detection' })),
      ['coach', 'rival', 'operator'],
    ],
    [
      'filled with others by its organizer',
      ({ uid }) => {
        // Makes the caller the organizer first, so a refusal can't come from that. Players and
        // supporters are still refused: organizing doesn't replace being staff. The new invitee
        // and their pending answer go into one update.
        patchEvent({ organizer_uid: uid });
        return change({ invitee_uids: arrayUnion('zoe'), 'rsvps.zoe': 'pending' });
      },
      STAFF,
    ],
    ['given the answer of somebody not invited', () => change(answerFor('zoe')), ['operator']],
  ])('is %s by these only', async (_, attempt, allowed) => {
    expect(await whoMay(attempt)).toEqual(allowed);
  });

  // The organizer is a further unchecked coach who never signs in, so the unchecked caller acts as
  // a colleague. The same changes are refused to that caller in the table above, where the event
  // isn't given an unchecked organizer.
  it('of unchecked staff is changed and called off by them and their colleagues', async () => {
    const { uid } = await kit.person('coach', { ...inClub('lyon'), is_verified: false });
    patchEvent({ organizer_uid: uid });
    // `whoMay` restores the event after each caller, so neither attempt meets an event that was
    // already renamed or called off.
    for (const attempt of [{ title: 'Séance avancée' }, calledOff()])
      expect(await whoMay(() => change(attempt))).toEqual(STAFF);
  });

  // Runs the same four invitations against three pairings of caller and organizer: unchecked on
  // checked, unchecked on unchecked, and checked on checked. Only the first is limited, to players
  // of the club and to fewer than six in one change.
  it('of checked staff takes in strangers from checked colleagues only', async () => {
    const people = await Promise.all([1, 2, 3, 4, 5, 6].map(() => kit.person('player', inClub('lyon'))));
    const mates = people.map(({ uid }) => uid);
    // Returns a function, so that the change is sent only when `allowed` calls it. Each uid gets a
    // place among the invitees and a pending answer in the same update.
    const invite =
      (...uids: string[]) =>
      () =>
        change({
          invitee_uids: arrayUnion(...uids),
          ...Object.fromEntries(uids.map(uid => [`rsvps.${uid}`, 'pending'])),
        });
    const stranger = (await kit.person('supporter')).uid;
    const attempts = {
      six: invite(...mates),
      five: invite(...mates.slice(1)),
      'one and a stranger': invite(mates[0] ?? '', stranger),
      'a stranger': invite(stranger),
    };
    await CALLERS.uncheckedCoach();
    expect(await allowed(attempts)).toEqual(['five']);
    // `person` creates the account without signing it in. The caller remains the unchecked coach
    // from above, now facing an unchecked colleague's event.
    const { uid } = await kit.person('coach', { ...inClub('lyon'), is_verified: false });
    patchEvent({ organizer_uid: uid });
    expect(await allowed(attempts)).toEqual(Object.keys(attempts));
    // Stores the event afresh, which takes away the unchecked organizer before the checked coach
    // tries.
    storeEvent(kit, 'e');
    await CALLERS.coach();
    expect(await allowed(attempts)).toEqual(Object.keys(attempts));
  });

  it.each<[string, () => DocumentData]>([
    ['a title that fills the record', () => ({ title: 'x'.repeat(201) })],
    ['a description that does', () => ({ description: 'x'.repeat(2001) })],
    ['a date that is past', () => ({ starts_at: inMinutes(-60) })],
    ['answers', () => ({ [`rsvps.${mate.uid}`]: 'yes' })],
    ['another club', () => ({ club_id: 'paris' })],
    ['an opponent that fills the record', () => ({ opponent_name: 'x'.repeat(201) })],
    ['a side that is none', () => ({ match_side: 'neutral' })],
    ['a score', () => ({ 'live_state.home_score': 9 })],
  ])('is not changed with %s', async (_, more) => {
    await CALLERS.coach();
    // The new city would be accepted alone, as the end of the test shows, so it is the added field
    // that gets the whole update refused.
    expect(await isAllowed(change({ city: 'Bron', ...more() }))).toBe(false);
    // Puts an overlong description and a past start into the record itself. A change that leaves
    // them alone still passes: the limits apply to what is being changed, or an old event could no
    // longer be edited at all.
    patchEvent({ description: 'x'.repeat(2001), starts_at: inMinutes(-10) });
    const renamed = { opponent_name: 'Nice', 'live_state.opponent_name': 'Nice' };
    expect(await isAllowed(change({ city: 'Bron', ...renamed }))).toBe(true);
  });

  // The steps build on each other: the event is called off, reopened behind the rules' back to
  // test the car, and called off again for the deletion.
  it('that was called off takes no answer, car, mark or score any more, and can be deleted', async () => {
    await CALLERS.coach();
    // The moment has to be the server's. An hour ago is refused even with a valid reason, and so
    // is writing empty values while nothing is called off.
    expect(await isAllowed(change({ ...calledOff(), cancelled_at: inMinutes(-60) }))).toBe(false);
    expect(await isAllowed(change({ cancelled_at: null, cancellation_reason: null }))).toBe(false);
    expect(await isAllowed(change(calledOff()))).toBe(true);
    // Once called off, the event can't be called off again, revived, renamed or marked, even by
    // the coach who did it.
    const attempts = [calledOff(), { cancelled_at: null }, { title: 'Séance' }, { 'attendance_marks.mate': 'present' }];
    for (const attempt of attempts) expect(await isAllowed(change(attempt))).toBe(false);
    await kit.signIn(mate);
    expect(await isAllowed(change(answerFor(mate.uid)))).toBe(false);
    const offer = {
      driver_uid: mate.uid,
      driver_name: storedUser(kit, mate).display_name,
      volunteered: true,
      passengers: [],
    };
    expect(await isAllowed(change({ carpool_slots: [offer] }))).toBe(false);
    // The same offer passes as soon as the event is open again, which shows that the refusal
    // before came from the cancellation and not from the shape of the offer.
    patchEvent({ cancelled_at: null });
    expect(await isAllowed(change({ carpool_slots: [offer] }))).toBe(true);
    patchEvent({ cancelled_at: new Date() });
    await CALLERS.coach();
    expect(await isAllowed(deleteDoc(at('team_events/e')))).toBe(true);
  });

  it('opens to a supporter who follows its club, and to the organizer of its league', async () => {
    const isRead = () => isAllowed(getDoc(at('team_events/e')));
    const fan = await kit.signIn('supporter');
    // The id of the record carries the relation, with the follower, the kind and the club joined
    // by double underscores; its content is empty here.
    kit.backend.records.set(`follows/${fan.uid}__club__lyon`, {});
    expect(await isRead()).toBe(true);
    await kit.restart();
    const { uid } = await kit.signIn('organizer');
    // The way from event to league organizer has three steps: the event names a fixture, the
    // fixture names its season, and the season lists its organizers. The role and the fixture
    // alone don't open the event; the last link does.
    patchEvent({ competition_fixture_id: 'day-1' });
    kit.backend.records.set('competition_fixtures/day-1', {
      season_id: 'season',
      team_event_id: 'e',
      status: 'validated',
    });
    expect(await isRead()).toBe(false);
    kit.backend.records.set('competition_seasons/season', { organizer_uids: [uid] });
    expect(await isRead()).toBe(true);
  });

  // Each addition is sent together with a valid answer by the mate. The unknown word is different:
  // it has the same keys as that answer and so replaces it.
  it.each<[string, () => DocumentData]>([
    ['a team-mate’s answer', () => ({ [`rsvps.${child.uid}`]: 'no' })],
    ['a team-mate’s note', () => ({ [`rsvp_notes.${child.uid}`]: 'Malade' })],
    ['a friend', () => ({ invitee_uids: arrayUnion('friend') })],
    ['a shorter list of invitees', () => ({ invitee_uids: [mate.uid] })],
    ['a second place among the invitees', () => ({ invitee_uids: [child.uid, mate.uid, mate.uid] })],
    ['a word that is no answer', () => answerFor(mate.uid, 'captain')],
    ['a note that fills the record', () => ({ [`rsvp_notes.${mate.uid}`]: 'x'.repeat(2001) })],
  ])('takes no answer that comes with %s', async (_, more) => {
    await kit.signIn(mate);
    expect(await isAllowed(change({ ...answerFor(mate.uid), ...more() }))).toBe(false);
    // The bare answer passes, so the refusal above was due to what came with it.
    expect(await isAllowed(change(answerFor(mate.uid)))).toBe(true);
  });

  // The one place is held by the child, whose answer is `late_unknown`: being late counts as
  // coming. A further `yes` or `late_under_10` would make two and is refused, while `maybe` takes
  // no place. This binds the coach as well when answering for themselves.
  it.each(['supporter', 'coach'] as const)('that is a full detection day takes nobody more from a %s', async caller => {
    const { uid } = await CALLERS[caller]();
    patchEvent({ event_type: 'detection', max_participants: 1, [`rsvps.${child.uid}`]: 'late_unknown' });
    const outcomes = [];
    // Tried one after another, with the accepted answer last, because it adds the caller to the
    // invitees and would change the situation for the others.
    for (const answer of ['yes', 'late_under_10', 'maybe'])
      outcomes.push(await isAllowed(change({ ...answerFor(uid, answer), invitee_uids: arrayUnion(uid) })));
    expect(outcomes).toEqual([false, false, true]);
  });

  it.each<[string, DocumentData, string]>([
    ['in another’s name', { organizer_uid: 'other' }, AUTOMATIC],
    ['with answers', { rsvps: { other: 'yes' } }, AUTOMATIC],
    ['with an answer expected of somebody not invited', { rsvps: { other: 'pending' } }, AUTOMATIC],
    ['with a finalised report', { match_report_finalized_at: serverTimestamp() }, AUTOMATIC],
    ['under the id of another club’s convocation', { friendly_match_id: 'derby' }, 'friendly_derby_paris'],
  ])('is not made %s', async (_, fields, id) => {
    // The fields are laid over the finished draft, so they reach the rules even where
    // `newEventFields` would have set something else. In the last row the id names Paris while the
    // draft belongs to Lyon.
    const coach = await CALLERS.coach();
    expect(await isAllowed(create({ ...draftBy(coach), ...fields }, id))).toBe(false);
  });

  // A detection day lets people add themselves, but answer and place must arrive in one update,
  // and the list may grow by the caller alone: adding `zoe` along with oneself is refused.
  it('that is a detection day takes a stranger’s answer only with their place among the invitees', async () => {
    const { uid } = await CALLERS.supporter();
    patchEvent({ event_type: 'detection' });
    expect(await isAllowed(change(answerFor(uid)))).toBe(false);
    expect(await isAllowed(change({ ...answerFor(uid), invitee_uids: arrayUnion(uid, 'zoe') }))).toBe(false);
    expect(await isAllowed(change({ ...answerFor(uid), invitee_uids: arrayUnion(uid) }))).toBe(true);
  });

  // Six attempts each break one condition and the last breaks none. The event was planned 60
  // minutes ago and the membership validated 5 minutes ago; an event created now is later than the
  // joining and therefore closed to this way in.
  it('takes a new player in by their own hand only when it is a training that their team had planned', async () => {
    const { uid } = await kit.signIn('player', { ...inClub('lyon'), club_membership_id: 'm' });
    const [planned, joined] = [inMinutes(-60), inMinutes(-5)];
    const join = { ...answerFor(uid, 'pending'), invitee_uids: arrayUnion(uid) };
    // Writes the varied fields of both records anew before each attempt, so what one attempt broke
    // doesn't carry over. The invitees aren't reset, which is why the attempt that succeeds has to
    // come last.
    const attemptWith = (event: PlainRecord, membership: PlainRecord) => () => {
      patchEvent({ club_id: 'lyon', event_type: 'training', team_id: 'u13', created_at: planned, ...event });
      storeMembership(kit, 'm', 'lyon', uid, { status: 'active', team_id: 'u13', validated_at: joined, ...membership });
      return change(join);
    };
    const attempts = {
      match: attemptWith({ event_type: 'friendly' }, {}),
      'another team’s': attemptWith({ team_id: 'u15' }, {}),
      'another club’s': attemptWith({ club_id: 'paris' }, {}),
      'a later one': attemptWith({ created_at: new Date() }, {}),
      'as somebody who waits': attemptWith({}, { status: 'pending' }),
      'as somebody else': attemptWith({}, { player_uid: mate.uid }),
      honest: attemptWith({}, {}),
    };
    expect(await allowed(attempts)).toEqual(['honest']);
  });

  it('is closed to an invitee whose account is deactivated', async () => {
    await kit.signIn(mate);
    // Done after signing in: an open session and a place among the invitees don't help once the
    // account's record says it is inactive.
    kit.backend.records.update(`users/${mate.uid}`, { is_active: false });
    expect(await isAllowed(getDoc(at('team_events/e')))).toBe(false);
  });

  it('of unchecked staff has no group with another club’s child in it', async () => {
    const { uid } = await CALLERS.uncheckedCoach();
    patchEvent({ organizer_uid: uid });
    const group = at('message_threads/team__e');
    const fields = { participant_names: {}, thread_kind: 'team_group', event_id: 'e', unread_by: [] };
    const texts = { thread_title: 'Équipe · Séance U13', last_message: 'Groupe créé pour l’événement' };
    const start =
      (...others: Person[]) =>
      () =>
        setDoc(group, stamped({ ...fields, ...texts, participant_ids: [uid, ...others.map(other => other.uid)] }));
    // `addChild` updates the group that `withAdult` creates, so it has to follow it. Together they
    // show that a child refused at the start can't be brought in afterwards either.
    const attempts = {
      withAll: start(mate, child),
      withChild: start(child),
      withAdult: start(mate),
      addChild: () => updateDoc(group, stamped({ participant_ids: arrayUnion(child.uid) })),
    };
    expect(await allowed(attempts)).toEqual(['withAdult']);
  });

  it('is made for the other club of a friendly by checked staff only', async () => {
    // The accepted friendly is stored inside the attempt because `whoMay` doesn't save or restore
    // friendlies. Each caller thus starts from a newly accepted one.
    const acceptAndConvoke = (caller: Person) => {
      storeAccepted(kit, { opponent_club_id: caller.uid });
      return create(draftBy(caller, theirConvocation), 'friendly_derby_nice');
    };
    expect(await whoMay(acceptAndConvoke)).toEqual(['coach', 'rival', 'operator']);
  });

  // The order matters: score, deletion and count are refused while the report is final, then the
  // coach opens it. Even then `stats_applied_at` can't be cleared, since an event that forgot it
  // was counted could add its figures to the season a second time.
  it('with a finalised report is closed to the staff, and stays counted when they open it', async () => {
    await CALLERS.coach();
    patchEvent({ match_report_finalized_at: new Date(), stats_applied_at: new Date() });
    expect(await isAllowed(change({ 'live_state.home_score': 9 }))).toBe(false);
    expect(await isAllowed(deleteDoc(at('team_events/e')))).toBe(false);
    expect(await isAllowed(change({ stats_applied_at: serverTimestamp() }))).toBe(false);
    expect(await isAllowed(change({ match_report_finalized_at: null }))).toBe(true);
    expect(await isAllowed(change({ stats_applied_at: null }))).toBe(false);
  });
});

describe('season totals', () => {
  // The child's starting figures plus this match: 3 + 1 = 4 matches, 1 + 2 = 3 goals, 0 + 0
  // assists. They have to agree with the stored stats in the first `beforeEach` and with the
  // default credit in `count`.
  const TOTALS = { matches: 4, goals: 3, assists: 0 };
  beforeEach(() => patchEvent({ match_report_finalized_at: new Date() }));

  // Writes the player's new totals and the event's mark in one batch, which succeeds or fails as a
  // whole. By default the event credits 2 goals and the totals grow by 2. `credit` changes what
  // the event says, `account` replaces or adds fields on the player's side, `marks: false` leaves
  // the event out, and `on` chooses between the account and the card.
  function count({ account = {}, credit = { goals: 2, assists: 0 }, marks = true, on = 'users' } = {}) {
    const batch = writeBatch(requireDb());
    const totals = { 'profile.season_stats': TOTALS, season_stats_event_id: 'e' };
    const changes = { ...totals, ...account };
    batch.update(at(`${on}/${child.uid}`), on === 'users' ? stamped(changes) : changes);
    const mark = { stats_applied_at: serverTimestamp(), applied_stats: { [child.uid]: credit } };
    if (marks) batch.update(at('team_events/e'), stamped(mark));
    return batch.commit();
  }

  // Unchecked staff are left out here, although the table of events lets them finalise the report.
  it('grow by the hand of the event’s checked staff', async () => {
    expect(await whoMay(() => count())).toEqual(['coach', 'operator']);
  });

  it('grow on the card in the same commit only, and by the same figures', async () => {
    await CALLERS.coach();
    // In turn: no mark on the event, a credit of 1 goal where the totals grow by 2, and a text
    // slipped in beside the totals. The last call has none of these and passes.
    expect(await isAllowed(count({ on: 'user_cards', marks: false }))).toBe(false);
    expect(await isAllowed(count({ on: 'user_cards', credit: { goals: 1, assists: 0 } }))).toBe(false);
    expect(await isAllowed(count({ on: 'user_cards', account: { 'profile.bio': 'Appelle-moi' } }))).toBe(false);
    expect(await isAllowed(count({ on: 'user_cards' }))).toBe(true);
  });

  // The event has already credited 1 match and 3 goals, and is now corrected to 2 goals. The
  // totals may therefore change by 2 - 3 = -1 goal and by no match. From 3 matches and 1 goal, the
  // accepted result is 3 matches and 0 goals.
  it('follow a corrected match by the difference only', async () => {
    await CALLERS.coach();
    patchEvent({ stats_applied_at: new Date(), applied_stats: { [child.uid]: { matches: 1, goals: 3, assists: 0 } } });
    const corrected = (season_stats: object) => count({ account: { 'profile.season_stats': season_stats } });
    const { season_stats: held } = Object(kit.backend.records.get(`users/${child.uid}`)?.profile);
    // Refused because the match would be counted twice.
    expect(await isAllowed(corrected({ ...held, matches: held.matches + 1, goals: held.goals - 1 }))).toBe(false);
    // Refused because it adds the full 2 goals again instead of the difference.
    expect(await isAllowed(corrected({ ...held, goals: held.goals + 2 }))).toBe(false);
    expect(await isAllowed(corrected({ ...held, goals: held.goals - 1 }))).toBe(true);
  });

  // The player is the organizer and the report is final, yet nobody may raise their own totals
  // this way.
  it('don’t grow by a match that the player organizes', async () => {
    await kit.signIn(child);
    patchEvent({ organizer_uid: child.uid });
    expect(await isAllowed(count())).toBe(false);
  });

  // Each row departs from the valid count in one respect. In the downward one the figures agree, 1
  // goal minus 1 gives 0, so it is the negative credit itself that is refused.
  it.each([
    ['without the event’s mark', { marks: false }],
    ['by more than the event says', { credit: { goals: 1, assists: 0 } }],
    ['by two matches', { account: { 'profile.season_stats': { ...TOTALS, matches: 5 } } }],
    ['downwards', { credit: { goals: -1, assists: 0 }, account: { 'profile.season_stats': { ...TOTALS, goals: 0 } } }],
    ['beside a change of club', { account: { 'profile.club_id': 'lyon' } }],
    ['beside a new name', { account: { display_name: 'Autre' } }],
  ])('are not written %s', async (_, how) => {
    await CALLERS.coach();
    expect(await isAllowed(count(how))).toBe(false);
  });

  // The second row sets `stats_applied_at` without `applied_stats`, unlike the corrected match
  // above, and the full count is refused.
  it.each([
    ['an open report', { match_report_finalized_at: null }],
    ['a match that was counted', { stats_applied_at: new Date() }],
  ])('take nothing from %s', async (_, fields) => {
    await CALLERS.coach();
    patchEvent(fields);
    expect(await isAllowed(count())).toBe(false);
  });
});

describe('a child’s journal', () => {
  const entry = () => at('player_activities/a');
  const payload = (over = {}) =>
    activityPayload({
      player_uid: child.uid,
      type: 'match',
      date: new Date(),
      duration_min: 90,
      source: 'team_event',
      team_event_id: 'e',
      ...over,
    });
  // The id joins the event and the player, so one event has one entry for each player and a second
  // write meets the first instead of adding to the journal.
  const addFromEvent = (over = {}) => setDoc(at(`player_activities/event_e_${child.uid}`), payload(over));
  // A manual entry with somebody's reaction already on it, so that the attempt to wipe reactions
  // has something to remove.
  beforeEach(() => {
    const reactions = { fan: '🔥' };
    kit.backend.records.set('player_activities/a', { player_uid: child.uid, source: 'manual', reactions });
  });

  it('is listed by unchecked staff once the player is in their club, as an adult’s is', async () => {
    await CALLERS.uncheckedCoach();
    const isListed = (uid: string) => isAllowed(list('player_activities', where('player_uid', '==', uid)));
    for (const { uid } of [child, mate]) {
      // Being invited to the club's event isn't enough for unchecked staff to list the journal.
      // The only thing that changes between the two checks is the player's club.
      expect(await isListed(uid)).toBe(false);
      kit.backend.records.update(`users/${uid}`, { 'profile.club_id': 'lyon' });
      expect(await isListed(uid)).toBe(true);
    }
  });

  it('is filled by a coach for the event’s people and the club’s only', async () => {
    // A child of the same parent, but not invited to `e`. Joining the club is what then allows the
    // coach to write the entry.
    const stranger = await kit.person('player', childOf(parent));
    await CALLERS.coach();
    const add = () =>
      isAllowed(setDoc(at(`player_activities/event_e_${stranger.uid}`), payload({ player_uid: stranger.uid })));
    expect(await add()).toBe(false);
    kit.backend.records.update(`users/${stranger.uid}`, { 'profile.club_id': 'lyon' });
    expect(await add()).toBe(true);
  });

  // Checked coaches of any club are among the readers. The unchecked coach is missing because the
  // child has no place in their club here, as the first test of this group shows.
  const READERS: Caller[] = ['child', 'parent', 'coach', 'rival', 'operator'];
  // Asking for an entry that doesn't exist has to work too, or nobody could find out whether a
  // match was already entered. Such a document has no `player_uid`, so its id, which ends with the
  // child's uid, is what ties it to the child. Parents and coaches may add the event's entry, but
  // not with a video and not under a free id.
  it.each<[string, (caller: Person) => Promise<unknown>, Caller[]]>([
    ['fetched by id', () => getDoc(entry()), READERS],
    [
      'asked whether it holds a match',
      () => getDoc(at(`player_activities/event_friendly_m_lyon_${child.uid}`)),
      READERS,
    ],
    ['applauded', ({ uid }) => updateDoc(entry(), { [`reactions.${uid}`]: 'clap' }), READERS],
    ['sent a text as a reaction', ({ uid }) => updateDoc(entry(), { [`reactions.${uid}`]: 'Écris-moi' }), ['operator']],
    ['listed', () => list('player_activities', where('player_uid', '==', child.uid)), READERS],
    ['listed with all others', () => list('player_activities'), ['operator']],
    ['given the event’s entry', () => addFromEvent(), ['child', 'parent', 'coach', 'operator']],
    ['given a video with it', () => addFromEvent({ video_url: 'https://files.test/a.mp4' }), ['child', 'operator']],
    ['given any other entry', () => setDoc(at(`player_activities/${AUTOMATIC}`), payload()), ['child', 'operator']],
    ['rewritten', () => updateDoc(entry(), { notes: 'Nul' }), ['child', 'operator']],
    ['analysed', () => updateDoc(entry(), { analysis_status: 'analyzed' }), ['operator']],
    ['rid of somebody’s reaction', () => updateDoc(entry(), { reactions: {} }), ['operator']],
    ['emptied', () => deleteDoc(entry()), ['child', 'operator']],
  ])('is %s by these only', async (_, attempt, allowed) => {
    expect(await whoMay(attempt)).toEqual(allowed);
  });
});
