/*
 * Checks who receives a push and under which title by running receiversOf against a real backend,
 * with no delivery involved. One backend serves the whole file, and beforeEach empties and refills
 * it with the same people, so a test may change records freely. The titles helper reduces the
 * receivers to a table from uid to title, which each test compares with what it expects.
 */
import type { PlainRecord } from '../server/documents/records.ts';
import { type Backend, start } from '../server/index.ts';
import { receiversOf } from './shared/pushes.ts';

let backend: Backend;
beforeAll(async () => {
  backend = await start({ project: 'pushes', passwordCost: 16 });
});
afterAll(() => backend.close());

/**
 * Fields in over replace whole top-level fields and aren't merged: grown gets { age: 18 } as the
 * entire profile, so he is in no club as well as of age.
 */
const child = (display_name: string, guardian_email: string, over: PlainRecord = {}): PlainRecord => ({
  display_name,
  profile: { age: 12, club_id: 'reds' },
  parental_settings: { is_minor: true, guardian_email },
  ...over,
});

beforeEach(() => {
  backend.clear();
  const people: Record<string, PlainRecord> = {
    coach: { display_name: 'Marc Vidal', profile: { club_id: 'reds' } },
    zoe: child('Zoé Petit', ' Julie@korvel.test '),
    leo: child('Léo Petit', 'julie@korvel.test', {
      parental_settings: {
        is_minor: true,
        guardian_email: 'julie@korvel.test',
        guardian_email_secondary: 'paul@korvel.test',
      },
    }),
    grown: child('Tom Roy', 'julie@korvel.test', { profile: { age: 18 } }),
    julie: { display_name: 'Julie Petit' },
    paul: { display_name: 'Paul Petit' },
    unconfirmed: {},
    linked: { parent_of: ['zoe'] },
    gone: { is_active: false, parent_of: ['zoe'], profile: { club_id: 'reds' } },
    member: { profile: {} },
    former: { profile: {} },
    foreign: { profile: { club_id: 'blues' } },
  };
  // Every person gets a document and an account under the same uid. The account's address is built
  // from the uid, which is how a guardian_email leads to julie or paul.
  for (const [uid, fields] of Object.entries(people)) {
    backend.records.set(`users/${uid}`, fields);
    backend.accounts.create({ uid, email: `${uid}@korvel.test`, emailVerified: uid !== 'unconfirmed' });
  }
  // zoe belongs to the club twice, by membership and by profile; member only by membership.
  for (const [uid, status] of Object.entries({ member: 'active', zoe: 'active', former: 'rejected' }))
    backend.records.set(`memberships/${uid}`, { club_id: 'reds', player_uid: uid, status });
});

const titles = (push: PlainRecord) =>
  Object.fromEntries(receiversOf(backend, { title: 'Rappel', ...push }).map(({ uid, title }) => [uid, title]));
/**
 * The blanks and the capital in zoe's guardian_email must not matter for julie. linked comes in
 * through parent_of, and gone stays out despite the same link, being inactive.
 */
const FOR_ZOE = { julie: 'Zoé · Rappel', linked: 'Zoé · Rappel' };

test.each<[string, PlainRecord, Record<string, string>]>([
  ['a child alone', { recipient_uid: 'zoe' }, { zoe: 'Rappel' }],
  ['a child and the guardians', { recipient_uid: 'zoe', guardians: 'too' }, { zoe: 'Rappel', ...FOR_ZOE }],
  ['the guardians for the child', { recipient_uid: 'zoe', guardians: 'only', sender_uid: 'zoe' }, FOR_ZOE],
  [
    'the guardian who didn’t write it',
    { recipient_uid: 'leo', guardians: 'only', sender_uid: 'julie' },
    { paul: 'Léo · Rappel' },
  ],
  ['an adult, whose guardians are of the past', { recipient_uid: 'grown', guardians: 'too' }, { grown: 'Rappel' }],
  ['nobody behind a closed account', { recipient_uid: 'gone', guardians: 'too' }, {}],
])('%s', (_, push, expected) => expect(titles(push)).toEqual(expected));

// lou is a minor, so 'only' leaves the child out, and the one guardian named has an unconfirmed
// address: nobody remains.
test('an unconfirmed address makes no guardian', () => {
  backend.records.set('users/lou', child('Lou', 'unconfirmed@korvel.test'));
  expect(titles({ recipient_uid: 'lou', guardians: 'only' })).toEqual({});
});

test('everybody who may still come to an event', () => {
  const event = { organizer_uid: 'coach', invitee_uids: ['zoe', 'member', 'former'], rsvps: { former: 'no' } };
  backend.records.set('team_events/e', event);
  const people = { coach: 'Rappel', zoe: 'Rappel', member: 'Rappel' };
  expect(titles({ recipient_event_id: 'e', guardians: 'too' })).toEqual({ ...people, ...FOR_ZOE });
});

// coach gave twice and counts once; julie gave to another goal.
test('all who have given to a goal, once', () => {
  for (const [id, sponsor_uid] of Object.entries({ a: 'coach', b: 'coach' }))
    backend.records.set(`sponsor_contributions/${id}`, { goal_id: 'bus', sponsor_uid });
  backend.records.set('sponsor_contributions/c', { goal_id: 'other', sponsor_uid: 'julie' });
  backend.records.set('club_funding_goals/bus/gifts/d', { goal_id: 'bus', giver_uid: 'paul' });
  expect(titles({ recipient_goal_id: 'bus' })).toEqual({ coach: 'Rappel', paul: 'Rappel' });
});

test('a club’s members, and a guardian once for all their children', () => {
  const push = { recipient_club_id: 'reds', guardians: 'too', sender_uid: 'coach' };
  const players = { zoe: 'Rappel', leo: 'Rappel', member: 'Rappel' };
  // The names follow the order in which the members are found, which isn't part of the rule.
  const both = /^(Zoé et Léo|Léo et Zoé) · Rappel$/;
  const guardians = { julie: expect.stringMatching(both), paul: 'Léo · Rappel', linked: 'Zoé · Rappel' };
  expect(titles(push)).toEqual({ ...players, ...guardians });

  // As a member julie is now addressed herself, so the children's names vanish from her title.
  backend.records.update('users/julie', { 'profile.club_id': 'reds' });
  expect(titles(push)).toMatchObject({ julie: 'Rappel' });
});
