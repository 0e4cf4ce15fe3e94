/*
 * Follows people out of a club, into another one and from team to team, and checks what each step
 * leaves behind in the stored records. The tests act through `membershipsService` or `departures`
 * as a signed-in person, then read the backend directly: memberships, accounts, teams, coming
 * events and the notices waiting to be sent. An office, a coach and a child of one club are made
 * anew before each test. Who is signed in matters as much as what is called, since the same step
 * may be allowed, refused or left to somebody else.
 */
import { inClub, storeClub, storeMembership, storeTeam } from '@tests/clubs';
import { inMinutes, storeEvent } from '@tests/events';
import { childOf, storedUser } from '@tests/families';
import { type Person, startKit } from '@tests/kit';
import { setLogLevel } from 'firebase/app';
import { teamFromFirestore } from '@/core/records/team';
import { departures } from './departures';
import { membershipsService } from './membershipsService';

setLogLevel('silent');

const kit = startKit();
/**
 * A deleted record reads as `{}`, so a test can compare it without a check for `undefined`.
 */
const stored = (path: string) => kit.backend.records.get(path) ?? {};
/**
 * Who is told, how guardians are included, and the text, in the order in which the expectations
 * below list them.
 */
const bodies = () =>
  kit.backend.records.list('push_outbox').map(({ data }) => [data.recipient_uid, data.guardians, data.body]);
/**
 * The club is kept both in the account and in its public card. Both are read, so a step that
 * changed one and not the other would fail. `Object` turns an absent profile into an empty one.
 */
const clubOf = ({ uid }: Person) =>
  [`users/${uid}`, `user_cards/${uid}`].map(path => Object(stored(path).profile).club_id);

let office: Person;
let coach: Person;
let child: Person;
beforeEach(async () => {
  office = await kit.person('club', inClub('lyon'));
  coach = await kit.person('coach', { ...inClub('lyon'), display_name: 'Marc' });
  const family = childOf({ email: 'mere@korvel.test' });
  // `profile` is written after the spread, so it replaces any that `childOf` supplies.
  child = await kit.person('player', { ...family, profile: { age: 12, club_id: 'lyon' }, display_name: 'Léa' });
  storeClub(kit, 'lyon', { owner_uid: office.uid });
  storeClub(kit, 'paris');
  storeTeam(kit, 'u13', 'lyon', { coach_uids: [coach.uid] });
  storeMembership(kit, 'm', 'lyon', child.uid, { status: 'active', team_id: 'u13' });
});

/**
 * Gives each person a place in the list, an answer and a note, the three things that an event
 * holds about an invitee.
 */
const invited = (...uids: string[]) => ({
  invitee_uids: uids,
  rsvps: Object.fromEntries(uids.map(uid => [uid, 'yes'])),
  rsvp_notes: Object.fromEntries(uids.map(uid => [uid, 'Genou'])),
});

describe.each(['the child', 'a guardian', 'the office'])('when %s ends the membership', who => {
  it('the club, its team and its coming events let the child go, and all others hear it', async () => {
    const tom = await kit.person('player', { ...inClub('lyon'), display_name: 'Tom' });
    const driver = { driver_uid: tom.uid, driver_name: 'Tom', volunteered: true, seats: 3 };
    const seat = { uid: child.uid, name: 'Léa' };
    // The child is both an invitee and a passenger in a teammate's car, so leaving has to clear
    // two places in one event.
    storeEvent(kit, 'next', { ...invited(child.uid, tom.uid), carpool_slots: [{ ...driver, passengers: [seat] }] });
    // This event began ten hours ago and the next one belongs to another club: both must keep the
    // child.
    storeEvent(kit, 'past', { ...invited(child.uid), starts_at: inMinutes(-600) });
    storeEvent(kit, 'elsewhere', { ...invited(child.uid), club_id: 'paris' });
    const guardian = await kit.person('parent', { email: 'mere@korvel.test' });
    // The guardian is tied to the child by the email address in the child's parental settings, so
    // the account must exist first.
    if (who === 'a guardian')
      kit.changeAccount(child.uid, { parental_settings: { is_minor: true, guardian_email: guardian.email } });
    await kit.signIn({ 'the child': child, 'a guardian': guardian, 'the office': office }[who] ?? child);
    const isByStaff = who === 'the office';
    await membershipsService.leave('lyon', { uid: child.uid, display_name: 'Léa' }, { isByStaff });

    // The ended membership keeps its team, which still tells where the child played.
    expect(stored('memberships/m')).toMatchObject({ status: 'left', team_id: 'u13' });
    expect(clubOf(child)).toEqual([undefined, undefined]);
    // The driver's offer and the teammate's answer stay; the seat is free again.
    expect(stored('team_events/next')).toMatchObject({
      ...invited(tom.uid),
      carpool_slots: [{ ...driver, passengers: [] }],
    });
    for (const kept of ['past', 'elsewhere']) expect(stored(`team_events/${kept}`)).toMatchObject(invited(child.uid));
    const body = 'Léa ne fait plus partie de FC lyon.';
    const told = bodies().filter(([, , text]) => text === body);
    expect(told).toContainEqual([coach.uid, 'too', body]);
    // When the child leaves by their own hand, their notice carries 'only' for the guardians,
    // otherwise 'too'.
    expect(told).toContainEqual([child.uid, who === 'the child' ? 'only' : 'too', body]);
    // The office is told of a departure unless it decided on it itself.
    expect(told.some(([uid]) => uid === office.uid)).toBe(!isByStaff);
  });
});

// The return goes through a new request, whose id is the one approved; the membership that ended
// isn't the one reopened here.
it('lets somebody who left ask again, and be accepted again', async () => {
  const player = await kit.phone('player', inClub('lyon'));
  storeMembership(kit, 'first', 'lyon', player.uid, { status: 'active' });
  const person = { uid: player.uid, display_name: 'Tom' };
  await player.run(() => membershipsService.leave('lyon', person));
  const { id } = await player.run(() =>
    membershipsService.requestJoin({ club_id: 'lyon', player_uid: player.uid, player_name: 'Tom' }),
  );
  await kit.signIn(office);
  await membershipsService.approve(id, office.uid, 'u13');
  expect(stored(`memberships/${id}`)).toMatchObject({ status: 'active', team_id: 'u13' });
  expect(clubOf(player)).toEqual(['lyon', 'lyon']);
});

it('takes a dismissed coach off the teams and the list of staff, and gives their events to the office', async () => {
  kit.backend.records.set('team_staff/entry', { club_id: 'lyon', uid: coach.uid, staff_role: 'coach' });
  storeEvent(kit, 'next', { organizer_uid: coach.uid, ...invited(child.uid) });
  await kit.signIn(office);
  await membershipsService.leave('lyon', { uid: coach.uid, display_name: 'Marc' }, { isByStaff: true });
  expect(clubOf(coach)).toEqual([undefined, undefined]);
  // The coach is gone from the team's list, and the staff entry is deleted altogether, hence the
  // empty object.
  expect([stored('teams/u13').coach_uids, stored('team_staff/entry')]).toEqual([[], {}]);
  // The event stays on with a new organizer and remembers the one before.
  expect(stored('team_events/next')).toMatchObject({ organizer_uid: office.uid, former_organizer_uid: coach.uid });
  expect(bodies()).toContainEqual([coach.uid, 'too', 'Marc ne fait plus partie de FC lyon.']);
});

it('hands a coach’s events to a colleague when the coach leaves', async () => {
  storeEvent(kit, 'next', { organizer_uid: coach.uid, ...invited(child.uid) });
  await kit.signIn(coach);
  await membershipsService.leave('lyon', { uid: coach.uid, display_name: 'Marc' });
  // The players' invitations and answers come through the change of organizer.
  expect(stored('team_events/next')).toMatchObject({ organizer_uid: office.uid, ...invited(child.uid) });
});

describe('whoever runs the club', () => {
  // Called without `isByStaff`, as somebody who leaves of their own accord.
  const leave = () => membershipsService.leave('lyon', { uid: office.uid, display_name: 'Nadia' });

  it('can’t leave it headless', async () => {
    await kit.signIn(office);
    await expect(leave()).rejects.toThrow('Vous êtes la seule personne à diriger FC lyon.');
    // The refusal must come before any write: both records still name the club.
    expect(clubOf(office)).toEqual(['lyon', 'lyon']);
  });

  it('hands it over to a colleague', async () => {
    // One more account that runs the club is all that differs from the refusal above. The
    // ownership passes to it, and the departure goes through.
    const colleague = await kit.person('club', inClub('lyon'));
    await kit.signIn(office);
    await leave();
    expect([stored('clubs/lyon').owner_uid, ...clubOf(office)]).toEqual([colleague.uid, undefined, undefined]);
  });

  // The colleague has the same role, and is refused all the same: whoever owns the club leaves it
  // themselves or not at all.
  it('can’t be put out by a colleague', async () => {
    await kit.signIn('club', inClub('lyon'));
    await expect(
      membershipsService.leave('lyon', { uid: office.uid, display_name: 'Nadia' }, { isByStaff: true }),
    ).rejects.toThrow('cette personne doit le quitter elle-même');
  });
});

describe('a second club', () => {
  it('ends the former membership with its approval, which the former club hears', async () => {
    storeMembership(kit, 'new', 'paris', coach.uid);
    storeMembership(kit, 'old', 'lyon', coach.uid, { status: 'active' });
    const { uid } = await kit.signIn('club', inClub('paris'));
    // Stores the second club again, now owned by the account that approves.
    storeClub(kit, 'paris', { owner_uid: uid });
    await membershipsService.approve('new', uid);
    // One approval changes two memberships: the new one becomes active and the one in the former
    // club ends.
    expect([stored('memberships/old').status, stored('memberships/new').status]).toEqual(['left', 'active']);
    expect([stored('teams/u13').coach_uids, ...clubOf(coach)]).toEqual([[], 'paris', 'paris']);
    expect(bodies()).toContainEqual([office.uid, 'too', 'Marc ne fait plus partie de FC lyon.']);
  });

  // Here the approver isn't verified, so the approval leaves the former membership active. It ends
  // once the player is signed in and `settleMove` runs, the call that `followClubMoves` makes on a
  // device when it sees a new club.
  it('of unchecked staff leaves that, and the former club’s events, to the player’s own phone', async () => {
    const player = await kit.person('player', { profile: { age: 30, club_id: 'lyon' } });
    storeMembership(kit, 'old', 'lyon', player.uid, { status: 'active', team_id: 'u13' });
    storeMembership(kit, 'new', 'paris', player.uid);
    storeEvent(kit, 'next', invited(player.uid, child.uid));
    const { uid } = await kit.signIn('coach', { ...inClub('paris'), is_verified: false });
    await membershipsService.approve('new', uid);
    expect(stored('memberships/old').status).toBe('active');
    await kit.signIn(player);
    await departures.settleMove(player.uid, 'paris');
    expect(stored('memberships/old').status).toBe('left');
    // The player is out of the former club's event, and the child, who hasn't moved, is still
    // invited.
    expect(stored('team_events/next')).toMatchObject(invited(child.uid));
  });
});

test('a founder is still a member of the former club, whose office hears of it, and may return', async () => {
  storeMembership(kit, 'old', 'lyon', coach.uid, { status: 'active' });
  storeClub(kit, 'own', { owner_uid: coach.uid });
  await kit.signIn(coach);
  await departures.moveToOwnClub(storedUser(kit, coach), 'own');
  // The whole outbox is compared, so the office's notice must be the single one. Its text speaks
  // of a new club, not of a membership that ended.
  expect([...clubOf(coach), bodies()]).toEqual([
    'own',
    'own',
    [[office.uid, undefined, 'Marc crée son propre club et ne suit plus les équipes de FC lyon.']],
  ]);
  await departures.settleMove(coach.uid, 'own');
  // `getById` may find nothing, hence the check. Without the resume the account would still name
  // its own club, and the expectation below would fail.
  const membership = await membershipsService.getById('old');
  if (membership) await membershipsService.resume(membership);
  expect([stored('memberships/old').status, ...clubOf(coach)]).toEqual(['active', 'lyon', 'lyon']);
});

describe('the coming events of a team', () => {
  const inviteesOf = (...ids: string[]) => ids.map(id => stored(`team_events/${id}`).invitee_uids);
  let u15: { name: string; coach_uids: string[] };
  beforeEach(() => {
    u15 = { name: 'U15', coach_uids: [coach.uid] };
    storeTeam(kit, 'u15', 'lyon', u15);
    // The members asked to join an hour ago and the events were made half an hour ago, so the
    // members were there when the invitations went out. That is what tells an event for the whole
    // team from one for chosen players: 'training' and 'match' invite both players, 'picked' just
    // one. The coach holds a membership too but isn't invited, and the first two still count as
    // whole.
    const member = { status: 'active', team_id: 'u15', requested_at: inMinutes(-60) };
    for (const uid of ['ana', 'tom', coach.uid]) storeMembership(kit, uid, 'lyon', uid, member);
    const made = { team_id: 'u15', created_at: inMinutes(-30) };
    storeEvent(kit, 'training', { ...made, ...invited('ana', 'tom') });
    storeEvent(kit, 'match', { ...made, event_type: 'friendly', ...invited('ana', 'tom') });
    storeEvent(kit, 'picked', { ...made, ...invited('ana') });
  });

  it('let a player go who changes team, and those of the whole new team take the player in', async () => {
    storeEvent(kit, 'old', { team_id: 'u13', ...invited(child.uid) });
    await kit.signIn(office);
    const membership = await membershipsService.getById('m');
    if (membership) await membershipsService.changeTeam(membership, teamFromFirestore('u15', u15));
    expect(stored('memberships/m').team_id).toBe('u15');
    const whole = ['ana', 'tom', child.uid];
    // The former team's event is left empty, the two for the whole new team gain the child, and
    // the one for a chosen player is unchanged.
    expect(inviteesOf('old', 'training', 'match', 'picked')).toEqual([[], whole, whole, ['ana']]);
    // The two invitations are 'training' and 'match'; 'picked' adds none.
    const body = 'Léa passe de u13 à U15. 2 convocations à venir.';
    // `arrayContaining` asks for the coach's and the child's notices and lets others be there as
    // well.
    expect(bodies()).toEqual(expect.arrayContaining([coach.uid, child.uid].map(uid => [uid, 'too', body])));
  });

  it('take in whom the office approves, and the coach hears it', async () => {
    const { uid } = await kit.person('player', { profile: { age: 14 }, display_name: 'Zoé' });
    storeMembership(kit, 'new', 'lyon', uid);
    await kit.signIn(office);
    // The third argument places the newcomer in u15, as the stored request names no team.
    await membershipsService.approve('new', office.uid, 'u15');
    const whole = ['ana', 'tom', uid];
    expect(inviteesOf('training', 'match', 'picked')).toEqual([whole, whole, ['ana']]);
    const body = 'Zoé joue maintenant avec U15. 2 convocations à venir.';
    expect(bodies()).toEqual(expect.arrayContaining([coach.uid, uid].map(to => [to, 'too', body])));
  });

  // The player approves their own membership, which `invited_by_uid` marks as an invitation from
  // the coach. Unlike an approval by the office, this leaves the match as it was.
  it('take in whoever accepts an invitation: the trainings only', async () => {
    const { uid } = await kit.signIn('player', { profile: { age: 14 } });
    storeMembership(kit, 'new', 'lyon', uid, { team_id: 'u15', invited_by_uid: coach.uid });
    await membershipsService.approve('new', uid);
    expect(inviteesOf('training', 'match', 'picked')).toEqual([['ana', 'tom', uid], ['ana', 'tom'], ['ana']]);
    // The newcomer has yet to answer, and the answers already given stay.
    expect(stored('team_events/training').rsvps).toMatchObject({ ana: 'yes', [uid]: 'pending' });
  });
});
