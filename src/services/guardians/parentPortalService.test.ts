/*
 * Runs the parent's side against the test backend, with parent and child each signed in on a
 * device of their own. Most cases set up a family, store records directly and then read through
 * the portal or the activity report. Live lists are awaited with `until`, because their answers
 * arrive after the call has returned.
 */
import { inMinutes, storeEvent } from '@tests/events';
import { childOf, contact, storedUser } from '@tests/families';
import { startKit } from '@tests/kit';
import { until } from '@tests/until';
import type { CarpoolLiveTrip } from '@/core/records/carpoolLiveTrip';
import { followLinkedChildren, type LinkedChildren } from './linkedChildren';
import { parentalActivityService } from './parentalActivityService';
import { parentPortalService as portal } from './parentPortalService';

const kit = startKit();
beforeEach(() => jest.spyOn(console, 'warn').mockImplementation());
afterEach(() => jest.restoreAllMocks());

/**
 * The parent signs in first, since the child's settings are built from the parent's account.
 * `settings` adds to or replaces entries of the child's.
 */
async function family(settings = {}) {
  const parent = await kit.signIn('parent');
  return { parent, child: await kit.phone('player', childOf(parent, settings)) };
}
const contactsOf = (child: { uid: string }) => storedUser(kit, child).parental_settings?.approved_contacts;

test('the children of an operator’s link come first, and one that can’t be read doesn’t hide the others', async () => {
  const { parent, child } = await family();
  const linked = await kit.person('player', childOf({ email: 'other@korvel.test' }));
  // Puts the link on the parent's own account. The settings of `linked` name another address, so
  // the query by address would not find that child.
  kit.changeAccount(parent.uid, { parent_of: [linked.uid] });
  let seen: LinkedChildren | undefined;
  const onFailure = jest.fn();
  const onChange = (next: LinkedChildren) => {
    seen = next;
  };
  const uids = () => seen?.children.map(({ uid }) => uid);

  // `child` is found twice, by uid and by address, yet must appear once and after `linked`. The
  // upper-case address must match the stored one all the same.
  let stop = followLinkedChildren({ onChange, onFailure }, parent.email.toUpperCase(), linked.uid, child.uid);
  await until(() => expect(uids()).toEqual([linked.uid, child.uid]));
  expect(seen?.failure).toBeUndefined();
  kit.changeAccount(child.uid, { parental_runtime: { date: 'today' }, display_name: 'Zoé' });
  await until(() => expect(seen?.children[1]?.profile.display_name).toBe('Zoé'));
  stop();

  const stranger = await kit.person('player', childOf({ email: 'other@korvel.test' }));
  // Reading `stranger` fails, as nothing ties that account to this parent. The failure is reported
  // beside the child who could be read.
  stop = followLinkedChildren({ onChange, onFailure }, parent.email, stranger.uid);
  await until(() => expect(seen).toMatchObject({ failure: expect.any(Error), children: [{ uid: child.uid }] }));
  stop();
  // Without an address the unreadable account is the one source left. With no child to show, the
  // failure goes to `onFailure` instead of `onChange`.
  followLinkedChildren({ onChange, onFailure }, '', stranger.uid);
  await until(() => expect(onFailure).toHaveBeenCalled());
});

test('a decision on a contact changes that entry only, and adds whoever is not listed', async () => {
  const [coach, friend] = [{ uid: 'coach' }, { uid: 'friend' }];
  const { parent, child } = await family({
    approved_contacts: [contact(coach), contact(friend, false)],
    contacts_filter_enabled: false,
  });
  const isFiltered = () => storedUser(kit, child).parental_settings?.contacts_filter_enabled;
  // An approval leaves the filter as it was; the refusal further down is what switches it on.
  await portal.setContactApproval(child.uid, parent.email, friend, true);
  expect(isFiltered()).toBe(false);
  // Two decisions at the same moment must both survive. One would be lost if each wrote back a
  // list read before the other was stored.
  await Promise.all([
    portal.setContactApproval(child.uid, parent.email, friend, true),
    portal.setContactApproval(child.uid, parent.email, { uid: 'uncle' }, false),
  ]);
  expect(contactsOf(child)).toEqual([
    contact(coach),
    contact(friend),
    { uid: 'uncle', name: 'Contact', role: 'unknown', approved: false, blocked: true },
  ]);
  expect(isFiltered()).toBe(true);
});

// Reading is allowed until the child's settings say false outright; a missing `privacy` or a
// missing choice counts as yes.
test.each([
  ['nothing is set', {}, true],
  ['only another choice is', { privacy: {} }, true],
  ['the child has switched it off', { privacy: { parent_can_read_messages: false } }, false],
])('when %s, a parent may read a child’s messages: %j %s', async (_, settings, may) => {
  expect(portal.canParentReadMessages({ settings })).toBe(may);
  expect(portal.canParentReadMessages(undefined)).toBe(false);
});

test('a parent follows the cars under way with their child aboard', async () => {
  const { child } = await family();
  const store = (id: string, participant_uids: string[], active = true, started_at = inMinutes(-20)) =>
    kit.backend.records.set(`carpool_trip_live/${id}`, { participant_uids, active, started_at, kind: 'event' });
  store('theirs', ['driver', child.uid]);
  store('over', ['driver', child.uid], false);
  // Still marked as active, but begun six hours ago, so the bound on the start time leaves it out.
  store('forgotten', ['driver', child.uid], true, inMinutes(-6 * 60));
  store('foreign', ['driver']);
  let trips: CarpoolLiveTrip[] = [];
  const onChange = (next: CarpoolLiveTrip[]) => {
    trips = next;
  };
  const stop = portal.followCarpoolTripsOfChild({ onChange, onFailure: jest.fn() }, child.uid);
  await until(() => expect(trips.map(trip => trip.trip_id)).toEqual(['theirs']));
  // Ending the trip takes it out of the live query, so the list empties without a new call.
  store('theirs', ['driver', child.uid], false);
  await until(() => expect(trips).toEqual([]));
  stop();
});

test('a parent reads who writes to the child from their card, not from the conversation', async () => {
  const { child } = await family();
  const stranger = await kit.person('supporter', { display_name: 'Marc Roy' });
  // Both conversations call the other person "Maman". `stranger` has an account whose name wins,
  // while `gone` has none and keeps the conversation's name. The times put `stranger` first.
  for (const uid of [stranger.uid, 'gone'])
    kit.backend.records.set(`message_threads/${uid}`, {
      participant_ids: [child.uid, uid],
      participant_names: { [uid]: 'Maman' },
      last_message: 'Salut',
      updated_at: inMinutes(uid === 'gone' ? -2 : -1),
    });
  const threads = await portal.listChildThreads(child.uid);
  expect(threads.map(({ participant_name }) => participant_name)).toEqual(['Marc Roy', 'Maman']);
});

test('the report covers seven days, and no conversations that the guardian may not read', async () => {
  const { child } = await family({ privacy: { parent_can_read_messages: false } });
  const days = (count: number) => inMinutes(count * 24 * 60);
  // `before` began more than seven days ago and `tomorrow` has yet to begin, which leaves one
  // event to count.
  for (const [id, starts] of Object.entries({ lately: -6, before: -8, tomorrow: 1 }))
    storeEvent(kit, id, { title: id, starts_at: days(starts), invitee_uids: [child.uid] });
  const thread = (id: string, updated_at: Date, kind = 'standard') =>
    kit.backend.records.set(`message_threads/${id}`, {
      participant_ids: [child.uid, id],
      participant_names: { [id]: id },
      thread_kind: kind,
      last_message: 'Salut',
      updated_at,
    });
  // A day and a half rounds down to one, hence "Hier". `uncle` is too old to be counted as a
  // recent conversation but remains a contact; `team` is counted but is no contact.
  thread('friend', days(-1.5));
  thread('uncle', days(-20));
  thread('team', days(-2), 'team_group');

  const read = () => parentalActivityService.getSummary(child.uid, 7);
  // Read as the guardian, the refused conversations leave the count undefined, not 0, and the
  // events still come through.
  expect(await read()).toMatchObject({ messagesCount: undefined, eventsCount: 1, contacts: [] });
  // The same report read as the child, whom the privacy choice doesn't shut out.
  expect(await child.run(read)).toMatchObject({
    messagesCount: 2,
    contacts: [{ uid: 'friend', approved: false }, { uid: 'uncle' }],
    recent: [
      { title: 'Conversation · friend', meta: 'Hier' },
      { title: 'Conversation · Groupe équipe', meta: 'Il y a 2 j' },
      { title: 'lately', meta: 'Événement · Il y a 6 j' },
    ],
  });
});
