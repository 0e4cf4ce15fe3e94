/**
 * The rules of clubs, teams and memberships, tested with a raw client. The services' tests cover
 * the normal flows.
 */

import { inClub, storeClub, storeMembership, storeTeam } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { allowed, isAllowed } from '@tests/refusals';
import { AUTOMATIC, at, list, uploadOf } from '@tests/rules';
import {
  collection,
  type DocumentData,
  deleteDoc,
  getDoc,
  getDocs,
  serverTimestamp,
  setDoc,
  updateDoc,
  where,
  writeBatch,
} from 'firebase/firestore';
import { deleteClub } from '@/admin/records/deleteClub';
import { requireDb } from '@/core/backend/documents';

const kit = startKit();

/** One caller for each relation to the club of Lyon. */
const CALLERS = {
  // No sign-in happens for this caller; the returned uid only fills the fields that an attempt
  // writes.
  guest: async () => 'nobody',
  unconfirmed: async () => {
    const person = await kit.person('coach');
    // The address is marked unconfirmed before the sign-in, so the session that follows already
    // belongs to an unconfirmed account.
    kit.backend.accounts.update(person.uid, { emailVerified: false });
    return (await kit.signIn(person)).uid;
  },
  player: async () => (await kit.signIn('player', inClub('lyon'))).uid,
  coach: async () => (await kit.signIn('coach', inClub('lyon'))).uid,
  office: async () => (await kit.signIn('club', inClub('lyon'))).uid,
  rival: async () => (await kit.signIn('club', inClub('paris'))).uid,
  operator: async () => (await kit.signIn('admin')).uid,
  // Ownership alone gives the rights here: the organizer is given no club in the profile. The club
  // of Lyon is stored again after the sign-in, because the owner's uid is known only then.
  owner: async () => {
    const { uid } = await kit.signIn('organizer');
    storeClub(kit, 'lyon', { owner_uid: uid });
    return uid;
  },
};
type Caller = keyof typeof CALLERS;

let applicant: string;
// Each test starts with two clubs of one team each, and a membership `m` of the applicant. Tests
// that need another person or status store `m` again under the same id.
beforeEach(async () => {
  storeClub(kit, 'lyon');
  storeClub(kit, 'paris');
  storeTeam(kit, 'u15', 'lyon');
  storeTeam(kit, 'paris-u15', 'paris');
  applicant = (await kit.person('player')).uid;
  storeMembership(kit, 'm', 'lyon', applicant);
});

/**
 * A founding that the rules accept when the owner is the signed-in account. The refusals further
 * down change one field of it, so the refusal can be put down to that field.
 */
const club = (owner_uid: string) => ({
  name: 'AS Valserre',
  city: 'Valserre',
  department: null,
  categories: ['Seniors'],
  verified: false,
  sponsor_ids: [],
  owner_uid,
  created_at: serverTimestamp(),
});
/**
 * The same fields serve for an ordinary team and for the general squad; the document id makes the
 * difference. A coach may create `lyon_default`, but a team with an automatic id takes the office.
 */
const squad = { club_id: 'lyon', name: 'Effectif général', is_default: true, coach_uids: [] };
const pending = (player_uid: string, over: DocumentData = {}) => ({
  club_id: 'lyon',
  team_id: 'unassigned',
  player_uid,
  status: 'pending',
  requested_at: serverTimestamp(),
  ...over,
});
const decision = (status: string, by: string) => ({ status, validated_by_uid: by, validated_at: serverTimestamp() });
/**
 * The dotted path changes just the club and keeps the rest of the profile, whereas a nested
 * `profile` object in `updateDoc` would replace the whole map. `club_membership_id` names the
 * membership that justifies the change.
 */
const joining = { 'profile.club_id': 'lyon', club_membership_id: 'm', updated_at: serverTimestamp() };

interface Approval {
  membership?: DocumentData;
  account?: DocumentData;
  of?: string;
  /** A second account that is changed with it. */
  alsoOf?: string;
}
/**
 * Approving takes a write to the membership and one to the player's account, and the rules refuse
 * either of them alone, so both go in one batch. A batch is atomic: if one write is refused, the
 * other isn't stored either. The overrides are spread last and can thus bend either half.
 */
function approve(by: string, { membership, account, of = applicant, alsoOf }: Approval = {}) {
  const batch = writeBatch(requireDb());
  batch.update(at('memberships/m'), { ...decision('active', by), team_id: 'u15', ...membership });
  for (const uid of alsoOf ? [of, alsoOf] : [of]) batch.update(at(`users/${uid}`), { ...joining, ...account });
  return batch.commit();
}
/**
 * Firestore judges a query by what it could return, so the filters decide the outcome. With
 * `status == active` the list is open to members; with the club alone it is for staff.
 */
const memberships = (...filters: [string, string][]) =>
  list('memberships', ...filters.map(([field, value]) => where(field, '==', value)));

/**
 * The groups contain each other, with 3, 4, 6 and 8 callers. Adding a caller to one of them also
 * changes what is expected in the wider ones.
 */
const OFFICE: Caller[] = ['office', 'owner', 'operator'];
const STAFF: Caller[] = ['coach', ...OFFICE];
const MEMBERS: Caller[] = ['player', 'rival', ...STAFF];
const EVERYBODY: Caller[] = ['guest', 'unconfirmed', ...MEMBERS];

// Each row holds an action, the callers entitled to it, and the attempt. Callers who aren't named
// must be refused, so a rule that grants too much fails here just like one that grants too little.
describe.each<[string, Caller[], (uid: string) => Promise<unknown>]>([
  ['list the clubs', EVERYBODY, () => getDocs(collection(requireDb(), 'clubs'))],
  ['found a club', ['rival', ...STAFF], uid => setDoc(at(`clubs/${AUTOMATIC}`), club(uid))],
  ['change the crest', OFFICE, uid => updateDoc(at('clubs/lyon'), { logo_url: uploadOf(uid, 'avatars') })],
  [
    'show a crest from elsewhere',
    ['operator'],
    () => updateDoc(at('clubs/lyon'), { logo_url: 'https://korvel.test/a.png' }),
  ],
  ['verify the club', ['operator'], () => updateDoc(at('clubs/lyon'), { verified: true })],
  ['hand the club over', ['operator'], () => updateDoc(at('clubs/lyon'), { owner_uid: applicant })],
  ['delete the club', ['operator'], () => deleteClub('lyon')],
  ['read a team', MEMBERS, () => getDoc(at('teams/u15'))],
  ['add a team', OFFICE, () => setDoc(at(`teams/${AUTOMATIC}`), squad)],
  ['add the general squad', STAFF, () => setDoc(at('teams/lyon_default'), squad)],
  ['choose the coaches', OFFICE, uid => updateDoc(at('teams/u15'), { coach_uids: [uid] })],
  ['move a team', ['operator'], () => updateDoc(at('teams/u15'), { club_id: 'paris' })],
  ['delete a team', ['operator'], () => deleteDoc(at('teams/u15'))],
  ['list the members', MEMBERS, () => memberships(['club_id', 'lyon'], ['status', 'active'])],
  ['list the requests too', STAFF, () => memberships(['club_id', 'lyon'])],
  ['read a request', STAFF, () => getDoc(at('memberships/m'))],
  ['list the requests of somebody', ['operator'], () => memberships(['player_uid', applicant])],
  ['ask to join', MEMBERS, uid => setDoc(at('memberships/new'), pending(uid))],
  ['ask in the name of somebody', ['operator'], () => setDoc(at('memberships/new'), pending(applicant))],
  ['invite', STAFF, uid => setDoc(at('memberships/new'), pending(applicant, { invited_by_uid: uid }))],
  ['approve', STAFF, uid => approve(uid)],
  ['reject', STAFF, uid => updateDoc(at('memberships/m'), decision('rejected', uid))],
  ['delete a request', ['operator'], () => deleteDoc(at('memberships/m'))],
])('who may %s', (_what, entitled, attempt) => {
  it.each(EVERYBODY)('%s', async caller => {
    // The caller signs in before the attempt is called, since calling it already starts the
    // request under the current session.
    expect(await isAllowed(attempt(await CALLERS[caller]()))).toBe(entitled.includes(caller));
  });
});

it.each<[string, (uid: string) => Promise<unknown>]>([
  ['found a verified club', uid => setDoc(at(`clubs/${AUTOMATIC}`), { ...club(uid), verified: true })],
  ['found a club with sponsors', uid => setDoc(at(`clubs/${AUTOMATIC}`), { ...club(uid), sponsor_ids: ['s'] })],
  ['found a club for somebody else', () => setDoc(at(`clubs/${AUTOMATIC}`), club(applicant))],
  ['choose the id of a club', uid => setDoc(at('clubs/marseille'), club(uid))],
  ['paint with no colour', () => updateDoc(at('clubs/lyon'), { primary_color: 'red', secondary_color: '#FFFFFF' })],
  ['take the place of the general squad of another club', () => setDoc(at('teams/paris_default'), squad)],
  ['start a membership active', uid => setDoc(at('memberships/new'), pending(uid, { status: 'active' }))],
  ['ask for a team of another club', uid => setDoc(at('memberships/new'), pending(uid, { team_id: 'paris-u15' }))],
  ['ask a club that does not exist', uid => setDoc(at('memberships/new'), pending(uid, { club_id: 'gone' }))],
  ['forge an invitation for itself', uid => setDoc(at('memberships/new'), pending(uid, { invited_by_uid: 'boss' }))],
  ['approve in the name of somebody', () => approve('boss')],
  ['approve into a team of another club', uid => approve(uid, { membership: { team_id: 'paris-u15' } })],
  ['approve without the account', uid => updateDoc(at('memberships/m'), decision('active', uid))],
  ['change the account without approving', () => updateDoc(at(`users/${applicant}`), joining)],
  [
    'change the account by rejecting',
    uid => approve(uid, { membership: { status: 'rejected', team_id: 'unassigned' } }),
  ],
  ['send the player to another club', uid => approve(uid, { account: { 'profile.club_id': 'paris' } })],
  ['change more of the profile', uid => approve(uid, { account: { 'profile.age': 30 } })],
  ['change more of the account', uid => approve(uid, { account: { role: 'club' } })],
  ['take a second person along', async uid => approve(uid, { alsoOf: (await kit.person('coach')).uid })],
  [
    'turn a request into that of somebody else',
    async uid => {
      // The membership and the account both name the new person, so the two writes agree with each
      // other. What is left to refuse is that `m` changes its player.
      const of = (await kit.person('player')).uid;
      return approve(uid, { of, membership: { player_uid: of } });
    },
  ],
  [
    'fetch back a player with an old approval',
    () => {
      // The membership is active before the attempt, and the account is written alone. An approval
      // counts in the batch that makes it, and can't be used later to bring the player back.
      storeMembership(kit, 'm', 'lyon', applicant, { status: 'active' });
      return updateDoc(at(`users/${applicant}`), joining);
    },
  ],
  [
    'approve what was rejected',
    uid => {
      storeMembership(kit, 'm', 'lyon', applicant, { status: 'rejected' });
      return approve(uid);
    },
  ],
  [
    'invite the staff of another club',
    async uid => {
      const coach = await kit.person('coach', inClub('paris'));
      return setDoc(at('memberships/new'), pending(coach.uid, { invited_by_uid: uid }));
    },
  ],
])('the office of a club may not %s', async (_what, attempt) => {
  expect(await isAllowed(attempt(await CALLERS.office()))).toBe(false);
});

it.each([
  ['player', {}, true],
  ['player', inClub('paris'), true],
  ['coach', {}, true],
] as const)('staff take in a %s (%j) who asks: %s', async (role, account, expected) => {
  const { uid: of } = await kit.person(role, account);
  const coach = await CALLERS.coach();
  storeMembership(kit, 'm', 'lyon', of);
  expect(await isAllowed(approve(coach, { of }))).toBe(expected);
});

// `club` is the role that `office` signs in with, so letting such an account in hands out the
// rights of the office. A coach may approve players but must fail here, hence OFFICE and not
// STAFF.
it.each(EVERYBODY)('only the management lets in another `club` account: %s', async caller => {
  const { uid: of } = await kit.person('club');
  const by = await CALLERS[caller]();
  storeMembership(kit, 'm', 'lyon', of);
  expect(await isAllowed(approve(by, { of }))).toBe(OFFICE.includes(caller));
});

describe('an invitation', () => {
  // `approve` places the player in u15 by default. An invited person has to leave the team open,
  // which this override does.
  const staysUnplaced = { team_id: 'unassigned' };

  // A player without a club may accept or decline, one with a club elsewhere and a coach may just
  // decline, and a deactivated account can do neither. 'change the team' is in no row, as the
  // invited person doesn't choose it.
  it.each([
    ['player', {}, ['accept', 'decline']],
    ['player', inClub('paris'), ['decline']],
    ['coach', {}, ['decline']],
    ['player', { is_active: false }, []],
  ] as const)('a %s (%j) may %j', async (role, account, expected) => {
    const { uid } = await kit.signIn(role, account);
    const attempts = {
      'change the team': () => approve(uid, { of: uid }),
      accept: () => approve(uid, { of: uid, membership: staysUnplaced }),
      decline: () => updateDoc(at('memberships/m'), decision('rejected', uid)),
    };
    const found: string[] = [];
    for (const name of Object.keys(attempts) as (keyof typeof attempts)[]) {
      // Stored again before each attempt, because an invitation that was just accepted is no
      // longer pending and would distort the result of the next attempt.
      storeMembership(kit, 'm', 'lyon', uid, { invited_by_uid: 'boss' });
      if (await isAllowed(attempts[name]())) found.push(name);
    }
    expect(found).toEqual(expected);
  });

  // The inviter is judged when the child accepts, not when the invitation was made: an inviter who
  // has been deactivated in the meantime makes the acceptance fail.
  it.each([
    ['checked staff', {}, true],
    ['unchecked staff', { is_verified: false }, false],
    ['staff who were deactivated since', { is_active: false }, false],
  ])('takes a child in if it comes from %s (%j): %s', async (_who, account, expected) => {
    const coach = await kit.person('coach', { ...inClub('lyon'), ...account });
    const { uid } = await kit.signIn('player', { profile: { age: 14 } });
    storeMembership(kit, 'm', 'lyon', uid, { invited_by_uid: coach.uid });
    expect(await isAllowed(approve(uid, { of: uid, membership: staysUnplaced }))).toBe(expected);
  });

  // The caller is entered as the inviter, and the applicant is the one invited. Having sent an
  // invitation gives no right to accept it or to take it back.
  it.each(['coach', 'office', 'owner', 'player'] as const)('isn’t for the %s of the club to settle', async caller => {
    const uid = await CALLERS[caller]();
    storeMembership(kit, 'm', 'lyon', applicant, { invited_by_uid: uid });
    const attempts = {
      accept: () => approve(uid, { membership: staysUnplaced }),
      withdraw: () => updateDoc(at('memberships/m'), decision('rejected', uid)),
    };
    expect(await allowed(attempts)).toEqual([]);
  });
});

it.each([
  ['a stranger', 'player', {}, false],
  ['a supporter', 'supporter', {}, false],
  ['unchecked staff of another club', 'coach', { ...inClub('paris'), is_verified: false }, false],
  ['unchecked staff of the club', 'coach', { ...inClub('lyon'), is_verified: false }, true],
  ['checked staff of another club', 'coach', inClub('paris'), true],
] as const)('%s (%s, %j) reads a member’s licence number: %s', async (_who, role, account, expected) => {
  storeMembership(kit, 'm', 'lyon', applicant, { status: 'active', license_number: '2540113001' });
  await kit.signIn(role, account);
  // Firestore can rule on a single read and on a query separately, so both are tried and must
  // agree. The query carries the two filters that open the list of active members.
  const reads = [getDoc(at('memberships/m')), memberships(['club_id', 'lyon'], ['status', 'active'])];
  expect(await Promise.all(reads.map(isAllowed))).toEqual([expected, expected]);
});

// The check of staff matters for minors: unchecked staff can do both with a player of 25 and
// neither with one of 14, whom checked staff may take in.
it.each([
  [false, 14, []],
  [false, 25, ['invite', 'approve']],
  [true, 14, ['invite', 'approve']],
])('staff (checked: %s) with a player aged %i may %j', async (is_verified, age, expected) => {
  const { uid: of } = await kit.person('player', { profile: { age } });
  const { uid } = await kit.signIn('coach', { ...inClub('lyon'), is_verified });
  storeMembership(kit, 'm', 'lyon', of);
  const attempts = {
    invite: () => setDoc(at('memberships/new'), pending(of, { invited_by_uid: uid })),
    approve: () => approve(uid, { of }),
  };
  expect(await allowed(attempts)).toEqual(expected);
});

it('lets nobody approve their own request, although the same write would make them staff', async () => {
  // The rival has the role `club`, but in Paris. The batch would write Lyon into their profile, so
  // a rule that looked at the account as it is after the write would take them for the office of
  // Lyon and let the approval pass.
  const uid = await CALLERS.rival();
  storeMembership(kit, 'm', 'lyon', uid);
  expect(await isAllowed(approve(uid, { of: uid }))).toBe(false);
});

describe('the club in the own profile', () => {
  // The owner and somebody already in the club may name it, and null leaves it. The field is
  // written both as a dotted path and inside a whole `profile` map, since the rule has to hold for
  // either form.
  it.each<[Caller, DocumentData, boolean]>([
    ['owner', { 'profile.club_id': 'lyon' }, true],
    ['coach', { profile: { club_id: 'lyon', bio: 'Diplômé' } }, true],
    ['coach', { 'profile.club_id': null }, true],
    ['rival', { 'profile.club_id': 'lyon' }, false],
    ['rival', { profile: { club_id: 'lyon' } }, false],
    ['rival', { 'profile.club_id': 'not-founded-yet' }, false],
    ['rival', joining, false],
  ])('%s writes %j: %s', async (caller, change, expected) => {
    expect(await isAllowed(updateDoc(at(`users/${await CALLERS[caller]()}`), change))).toBe(expected);
  });

  it.each([
    [{}, true],
    [{ club_id: 'lyon' }, false],
  ])('a new account starts with %j: %s', async (profile, expected) => {
    const { uid, email } = await kit.signIn('coach');
    // The session stays while its account record goes, so the `setDoc` below is a creation and not
    // an update. Starting out with the club of Lyon is refused, as no membership backs it.
    kit.backend.records.delete(`users/${uid}`);
    const account = { email, role: 'coach', is_verified: false, verification_status: 'PENDING', profile };
    expect(await isAllowed(setDoc(at(`users/${uid}`), { ...account, created_at: serverTimestamp() }))).toBe(expected);
  });
});
