/*
 * Runs the event lists against the test kit's backend and compares the ids they return, in order.
 * The tests sign somebody in, store events at distances from now, then call the service. A spy on
 * `console.warn` shows whether a list fell back from its indexed query to the simpler one. Between
 * them they cover crowded calendars, a missing index, guests and operators, parents and lost
 * connections.
 */
import { inClub } from '@tests/clubs';
import { inMinutes, storeEvent } from '@tests/events';
import { childOf } from '@tests/families';
import { startKit } from '@tests/kit';
import type { TeamEvent } from '@/core/records/teamEvent';
import { teamEventsService as service } from './teamEventsService';

const kit = startKit();
/**
 * Takes fractions and negatives: -0.5 gives a start 720 minutes ago.
 */
const inDays = (days: number) => ({ starts_at: inMinutes(days * 24 * 60) });
/**
 * Keeps the order of the list, so each `toEqual` checks the sorting as well as the choice.
 */
const ids = async (list: Promise<TeamEvent[]>) => (await list).map(({ id }) => id);

let warn: jest.SpyInstance;
/**
 * A test that opens a listener puts its ending here, so that it is stopped even when an
 * expectation fails first.
 */
let onEnd = () => {};
afterEach(() => {
  onEnd();
  jest.restoreAllMocks();
});
beforeEach(() => {
  warn = jest.spyOn(console, 'warn').mockImplementation();
});

function storeCalendar(uid: string): void {
  const elsewhere = { club_id: 'paris' };
  const invited = { ...elsewhere, invitee_uids: [uid] };
  // More than any list holds, on both sides of the person's own.
  for (let number = 0; number < 340; number++)
    storeEvent(kit, `other-${number}`, { ...elsewhere, ...inDays(number % 2 ? 0.5 : 50) });
  // One day beyond the 90 that the history reaches back.
  storeEvent(kit, 'last-year', { ...invited, ...inDays(-91) });
  storeEvent(kit, 'last-week', { ...invited, ...inDays(-7) });
  storeEvent(kit, 'club-past', inDays(-3));
  // Began half a day ago, so it still counts among the coming ones, which reach back one day.
  storeEvent(kit, 'last-night', { ...invited, ...inDays(-0.5) });
  storeEvent(kit, 'club', inDays(2));
  // Matches as invitee, as organizer and through the club, yet must be listed once.
  storeEvent(kit, 'all-three', { invitee_uids: [uid], organizer_uid: uid, ...inDays(3) });
  storeEvent(kit, 'organized', { ...elsewhere, organizer_uid: uid, ...inDays(4) });
  storeEvent(kit, 'detection', { ...elsewhere, event_type: 'detection', ...inDays(5) });
}

it('finds a person’s and a club’s events among everybody’s, each by one indexed query', async () => {
  const { uid } = await kit.signIn('player', inClub('lyon'));
  storeCalendar(uid);
  expect(await ids(service.listForUser(uid, 'lyon'))).toEqual(['last-night', 'club', 'all-three', 'organized']);
  // No club has this id, so the club's part stays empty and only the person's own events remain.
  expect(await ids(service.listForUser(uid, uid))).toEqual(['last-night', 'all-three', 'organized']);
  expect(await ids(service.listParticipationHistory(uid))).toEqual([
    'organized',
    'all-three',
    'last-night',
    'last-week',
  ]);
  // The history has no upper bound, so its latest event is one still planned.
  expect(await ids(service.listParticipationHistory(uid, 1))).toEqual(['organized']);
  expect(await ids(service.listForClub('lyon'))).toEqual(['all-three', 'club', 'club-past']);
  expect(await ids(service.listDetections(8))).toEqual(['detection']);
  expect(await ids(service.listUpcoming())).toEqual(['last-night', 'all-three', 'organized', 'detection']);
  expect(warn).not.toHaveBeenCalled();
});

it('shows a person’s own events behind the many that a large club plans before them', async () => {
  const { uid } = await kit.signIn('player', inClub('lyon'));
  // Starts run from one day ahead to just under two, all before `convoked`. The club's part holds
  // 30, so a single shared limit would cut that one off.
  for (let number = 0; number < 80; number++) storeEvent(kit, `training-${number}`, inDays(1 + number / 80));
  storeEvent(kit, 'convoked', { invitee_uids: [uid], ...inDays(9) });
  const listed = await ids(service.listForUser(uid, 'lyon'));
  expect([listed[0], listed.at(-1)]).toEqual(['training-0', 'convoked']);
  // The promise's own resolve and reject serve as the listener's callbacks, so the first complete
  // list settles it.
  const heard = new Promise<TeamEvent[]>((onChange, onFailure) => {
    onEnd = service.followForUser(uid, 'lyon', { onChange, onFailure });
  });
  expect(await ids(heard)).toEqual(listed);
});

it('finds a team’s next events and a club’s last matches behind a season that is planned ahead', async () => {
  await kit.signIn('club', inClub('lyon'));
  const u15 = { club_id: 'lyon', team_id: 'u15' };
  // 128 trainings, from day 2 to day 129.
  for (let day = 2; day < 130; day++) storeEvent(kit, `t${day}`, { ...u15, event_type: 'training', ...inDays(day) });
  storeEvent(kit, 'over', { ...u15, event_type: 'training', ...inDays(-1) });
  storeEvent(kit, 'elsewhere', { club_id: 'lyon', team_id: 'u13', event_type: 'training', ...inDays(1) });
  storeEvent(kit, 'match', { ...u15, event_type: 'friendly', ...inDays(1) });
  expect(await ids(service.listNextOfTeam('lyon', 'u15', ['training', 'other'], 2))).toEqual(['t2', 't3']);
  expect(await ids(service.listNextOfTeam('lyon', 'u15', ['friendly']))).toEqual(['match']);
  expect(await ids(service.listNextOfClub('lyon', 3))).toEqual(['elsewhere', 'match', 't2']);
  expect(await ids(service.listNextOfClub('lyon', 3, ['friendly']))).toEqual(['match']);
  storeEvent(kit, 'played', { ...u15, event_type: 'competition', ...inDays(-20) });
  // Asked before the two friendlies below are stored, since these have begun too and would be
  // listed.
  expect(await ids(service.listBegunMatchesOfClub('lyon', 80))).toEqual(['played']);
  // The one that is over fills the first answer, so the list asks again.
  storeEvent(kit, 'over-by-now', { ...u15, event_type: 'friendly', starts_at: inMinutes(-300) });
  storeEvent(kit, 'being-played', { ...u15, event_type: 'friendly', starts_at: inMinutes(-110) });
  // With a maximum of 1, the first query finds only `over-by-now`, which is filtered out. The next
  // asks for 4 and reaches `being-played`, which starts before `match`.
  expect(await ids(service.listNextOfTeam('lyon', 'u15', ['friendly']))).toEqual(['being-played']);
  expect(warn).not.toHaveBeenCalled();
});

it('gives the same lists while an index is missing', async () => {
  const { uid } = await kit.signIn('player', inClub('lyon'));
  storeCalendar(uid);
  const refuseOnce = () => {
    // Only the next query is refused; later ones get undefined, which is no fault.
    kit.backend.faults.query = jest.fn().mockReturnValueOnce('FAILED_PRECONDITION');
  };
  refuseOnce();
  expect(await ids(service.listForUser(uid, 'lyon'))).toEqual(['last-night', 'club', 'all-three', 'organized']);
  refuseOnce();
  expect(await ids(service.listParticipationHistory(uid, 2))).toEqual(['organized', 'all-three']);
  // One for each refusal: `listForUser` sends two queries here, but only one of them is refused.
  expect(warn).toHaveBeenCalledTimes(2);
});

it('shows an operator all that is coming, and a guest nothing', async () => {
  storeCalendar('somebody');
  // Nobody is signed in yet, so both lists end before any query.
  expect([await service.listUpcoming(), await service.listDetections()]).toEqual([[], []]);
  await kit.signIn('admin');
  expect(await ids(service.listUpcoming(2))).toEqual(['last-night', 'other-1']);
});

it('opens a child’s events to the parents for as long as the link stands', async () => {
  const parent = await kit.signIn('parent');
  const children = [await kit.person('player', childOf(parent)), await kit.person('player')];
  // The second child is linked from the parent's record, the first from the child's own, so both
  // kinds of link are tried.
  kit.backend.records.update(`users/${parent.uid}`, { parent_of: [children[1]?.uid ?? ''] });
  for (const { uid } of children) {
    storeEvent(kit, uid, { invitee_uids: ['team-mate', uid] });
    expect(await ids(service.listForUser(uid))).toEqual([uid]);
    expect(await service.getById(uid)).toBeDefined();
  }
  const formerChild = children[0]?.uid ?? '';
  // Breaks the first child's link only; the same two reads that succeeded above must now be
  // refused.
  kit.backend.records.update(`users/${formerChild}`, { 'parental_settings.guardian_email': 'other@korvel.test' });
  await expect(service.listForUser(formerChild)).rejects.toThrow('Accès refusé');
  await expect(service.getById(formerChild)).rejects.toMatchObject({ code: 'permission-denied' });
});

it('fails offline rather than show an empty calendar', async () => {
  const { uid } = await kit.signIn('player');
  await kit.goOffline();
  await expect(service.listForUser(uid)).rejects.toThrow('Pas de réseau');
});
