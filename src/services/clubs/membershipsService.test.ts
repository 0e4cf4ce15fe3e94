/*
 * Runs membershipsService against the kit's backend, from asking or inviting, through the answer
 * and the lists, to the pushes that each step queues. A test puts people and records in place,
 * calls the service as the account signed in on the main device or through another phone's `run`,
 * and then compares the stored records. Each test starts with the club `lyon`, the one that
 * `request` names. Several tests depend on order: a second call must meet the state that the first
 * one left behind.
 */
import { inClub, storeClub, storeMembership, storeTeam } from '@tests/clubs';
import { childOf } from '@tests/families';
import { startKit } from '@tests/kit';
import { loseNextAnswer } from '@tests/requests';
import { setLogLevel } from 'firebase/app';
import { membershipsService } from './membershipsService';

setLogLevel('silent'); // the client reports every transaction that loses a race

const kit = startKit();
beforeEach(() => storeClub(kit, 'lyon'));
// Puts `console.warn` back after the test that silences it, so that later tests show their
// warnings again.
afterEach(() => jest.restoreAllMocks());

const stored = (path: string) => kit.backend.records.get(path);
const count = (collection: string) => kit.backend.records.list(collection).length;
/**
 * The spaces around the name are deliberate: `addPending` trims it, and the first test expects
 * `Léa` without them.
 */
const request = (player_uid: string) => ({ club_id: 'lyon', player_uid, player_name: ' Léa ' });

describe('asking to join', () => {
  it('is possible again after a refusal, and goes to the team of the player’s age', async () => {
    // At 12 the player fits `U13`, so `idOfFittingTeam` must prefer that team to the default one,
    // which is stored first.
    const { uid } = await kit.signIn('player', { profile: { age: 12 } });
    storeMembership(kit, 'old', 'lyon', uid, { status: 'rejected' });
    storeTeam(kit, 'first', 'lyon', { name: 'Seniors', is_default: true });
    storeTeam(kit, 'u13', 'lyon', { name: 'U13' });
    expect(await membershipsService.requestJoin({ ...request(uid), license_number: ' 123 ' })).toMatchObject({
      team_id: 'u13',
      player_name: 'Léa',
      status: 'pending',
      license_number: '123',
    });
    // Asking again adds a record and leaves the refused one as it was, hence two.
    expect(await membershipsService.listByPlayer(uid)).toHaveLength(2);
  });

  it('makes one request of a double tap, and refuses a later one', async () => {
    const { uid } = await kit.signIn('player');
    const ask = () => membershipsService.requestJoin(request(uid));
    // Both calls start before either has stored anything. They share one promise under the key of
    // club and player, so one record results. The later call runs on its own and meets the pending
    // record in `canRequestClubMembership`.
    await Promise.all([ask(), ask()]);
    await expect(ask()).rejects.toThrow('Une demande est déjà en attente pour ce club.');
    expect(count('memberships')).toBe(1);
  });

  // The last two rows end in the same message: `assertTeamOf` compares the team's `club_id` with
  // the club, and a team that doesn't exist has none to match. All three fail before
  // `membershipRecords.add`.
  it.each([
    [{ club_id: 'gone' }, 'Club introuvable.'],
    [{ team_id: 'elsewhere' }, 'Équipe invalide pour ce club.'],
    [{ team_id: 'gone' }, 'Équipe invalide pour ce club.'],
  ])('writes nothing for %j', async (over, message) => {
    const { uid } = await kit.signIn('player');
    storeTeam(kit, 'elsewhere', 'paris');
    await expect(membershipsService.requestJoin({ ...request(uid), ...over })).rejects.toThrow(message);
    expect(count('memberships')).toBe(0);
  });

  it('does not go on when the earlier requests could not be read', async () => {
    const { uid } = await kit.signIn('player');
    // `addPending` queries without `orEmpty`, unlike the lists. Were the failure read as an empty
    // list, the check would pass and a duplicate request could be stored.
    kit.refuseQuery('memberships');
    await expect(membershipsService.requestJoin(request(uid))).rejects.toThrow('Action impossible');
    expect(count('memberships')).toBe(0);
  });
});

it('tells a coach who may accept a `club` account', async () => {
  storeMembership(kit, 'm', 'lyon', (await kit.person('club')).uid);
  const { uid } = await kit.signIn('coach', inClub('lyon'));
  // `storeApproval` only notes this reason inside the transaction and writes all the same. The
  // message appears once the write is refused with `permission-denied` and `explainRefusal` has
  // found the request still pending.
  await expect(membershipsService.approve('m', uid)).rejects.toThrow('Seule la direction du club');
});

describe('an invitation', () => {
  it('names its team from the start, and only the player settles it', async () => {
    const player = await kit.phone('player');
    // A membership elsewhere must not get in the way of the invitation: `addPending` asks for this
    // club and this player together, never for the player alone.
    storeMembership(kit, 'private', 'paris', player.uid);
    const coach = await kit.signIn('coach', inClub('lyon'));
    const invite = (uid: string) => membershipsService.invitePlayer({ ...request(uid), invited_by_uid: coach.uid });
    await expect(invite(coach.uid)).rejects.toThrow('Un staff ne peut pas s’inviter lui-même.');
    const { id } = await invite(player.uid);
    // The club has no team yet, so `idWithoutTeam` creates the general squad while staff are
    // calling. It can't wait for the answer: a player who accepts keeps the `team_id` of the
    // invitation, and only staff can create the squad.
    expect(stored(`memberships/${id}`)).toMatchObject({ invited_by_uid: coach.uid, team_id: 'lyon_default' });
    expect(stored(`memberships/${id}`)).not.toHaveProperty('license_number');

    const refusal = 'Seul le joueur invité peut répondre à cette invitation.';
    await expect(membershipsService.approve(id, coach.uid)).rejects.toThrow(refusal);
    await expect(membershipsService.reject(id, coach.uid)).rejects.toThrow(refusal);
    await player.run(() => membershipsService.approve(id, player.uid));
    expect(stored(`memberships/${id}`)).toMatchObject({ status: 'active', team_id: 'lyon_default' });
    // The club stands in both the account and the card, and one transaction changes the two, so
    // both are compared.
    expect([stored(`users/${player.uid}`), stored(`user_cards/${player.uid}`)]).toMatchObject([
      inClub('lyon'),
      inClub('lyon'),
    ]);
    await expect(invite(player.uid)).rejects.toThrow('Vous êtes déjà affilié à ce club.');
  });

  it('can be declined, and then sent again', async () => {
    const player = await kit.phone('player', inClub('paris'));
    const coach = await kit.signIn('coach', inClub('lyon'));
    const invite = () => membershipsService.invitePlayer({ ...request(player.uid), invited_by_uid: coach.uid });
    const { id } = await invite();
    await player.run(() => membershipsService.reject(id, player.uid));
    // A refusal writes to the membership alone, so the player stays in the former club.
    expect(stored(`users/${player.uid}`)).toMatchObject(inClub('paris'));
    await expect(invite()).resolves.toMatchObject({ status: 'pending' });
  });

  it('moves the player of another club only by an operator', async () => {
    const player = await kit.phone('player', inClub('paris'));
    const coach = await kit.signIn('coach', inClub('lyon'));
    const { id } = await membershipsService.invitePlayer({ ...request(player.uid), invited_by_uid: coach.uid });
    // The card still names `paris` and the player is the one answering, which makes it a transfer.
    // The failed attempt leaves the invitation pending, so the operator can answer it next.
    await expect(player.run(() => membershipsService.approve(id, player.uid))).rejects.toThrow(
      'appartenez déjà à un autre club',
    );
    const operator = await kit.phone('admin');
    // The operator isn't the invited player, so `isOwnAnswer` is false and the transfer reason
    // doesn't apply; `assertMayAnswer` lets them through as an admin.
    await operator.run(() => membershipsService.approve(id, operator.uid));
    expect(stored(`users/${player.uid}`)).toMatchObject(inClub('lyon'));
  });
});

describe('an answer', () => {
  let player: string;
  let coach: string;
  beforeEach(async () => {
    player = (await kit.person('player', { profile: { position: 'DC', club_id: 'paris' } })).uid;
    coach = (await kit.signIn('coach', inClub('lyon'))).uid;
    storeMembership(kit, 'm', 'lyon', player);
  });

  it('of yes places the players, in one general squad when two are approved at once', async () => {
    storeMembership(kit, 'n', 'lyon', (await kit.person('player')).uid);
    const office = await kit.phone('club', inClub('lyon'));
    // Both memberships are still `unassigned` and the club has no team, so each approval asks for
    // the general squad at about the same time. They must end up with one and the same id.
    await Promise.all([
      membershipsService.approve('m', coach),
      office.run(() => membershipsService.approve('n', office.uid)),
    ]);
    const team_id = stored('memberships/n')?.team_id;
    expect(count('teams')).toBe(1);
    expect(stored(`teams/${team_id}`)).toMatchObject({ name: 'FC lyon. Effectif général', is_default: true });
    expect(stored('memberships/m')).toMatchObject({ status: 'active', team_id, validated_by_uid: coach });
    // The exact comparison shows that the update of `profile.club_id` replaces that one field;
    // writing a whole `profile` would lose the age and the position.
    expect(stored(`users/${player}`)?.profile).toEqual({ age: 26, position: 'DC', club_id: 'lyon' });
  });

  it('of yes by unchecked staff moves an adult and the card, though the account is closed to them', async () => {
    // This sign-in takes the place of the checked coach from `beforeEach`. The player is 26, so
    // `assertMayTakeIn` has no objection.
    const { uid } = await kit.signIn('coach', { ...inClub('lyon'), is_verified: false });
    await membershipsService.approve('m', uid);
    expect([stored(`users/${player}`), stored(`user_cards/${player}`)]).toMatchObject([inClub('lyon'), inClub('lyon')]);
  });

  it('of no leaves the team and the profile alone, and is final', async () => {
    await membershipsService.reject('m', coach);
    await expect(membershipsService.approve('m', coach)).rejects.toThrow('Cette demande n’est plus en attente.');
    await expect(membershipsService.reject('gone', coach)).rejects.toThrow('Demande introuvable.');
    expect(stored('memberships/m')).toMatchObject({ status: 'rejected', team_id: 'unassigned' });
    expect(stored(`users/${player}`)).toMatchObject(inClub('paris'));
    // Only an approval calls `placeInTeam`, so a refusal doesn't create the general squad.
    expect(count('teams')).toBe(0);
  });

  it('counts once when two are given at the same time', async () => {
    storeMembership(kit, 'm', 'lyon', player, { team_id: 'u15' });
    const office = await kit.phone('club', inClub('lyon'));
    const answers = await Promise.allSettled([
      office.run(() => membershipsService.reject('m', office.uid)),
      office.run(() => membershipsService.reject('m', office.uid)),
    ]);
    // Exactly one message means that one answer was stored and the other found the request already
    // settled, either in `stillWaits` or when `explainRefusal` read it again.
    expect(answers.flatMap(answer => (answer.status === 'rejected' ? [answer.reason.message] : []))).toEqual([
      'Cette demande n’est plus en attente.',
    ]);
  });

  // The rows hold functions because the table is built before `beforeEach` has set `player`.
  // Without a card the reason is `Profil introuvable.`; with one there is no reason to give, so
  // the original failure comes through.
  it.each([
    ['is gone', () => kit.deleteAccount(player), 'Profil introuvable.'],
    ['refuses the write', () => kit.failWrite(`users/${player}`), 'Accès refusé'],
  ])('leaves the request waiting when the account %s', async (_how, spoil, message) => {
    spoil();
    await expect(membershipsService.approve('m', coach)).rejects.toThrow(message);
    // Membership and account change in one transaction, so a refused account write takes the
    // approval back with it.
    expect(stored('memberships/m')).toMatchObject({ status: 'pending', team_id: 'unassigned' });
  });
});

describe('lists', () => {
  it('hold the requests of a club with more than 80 memberships, each once', async () => {
    // Ninety active records, `m100` to `m189`, lie between `a` and `z` in the order of ids, so a
    // list that is cut short at either end would lose a request.
    for (let number = 100; number < 190; number++)
      storeMembership(kit, `m${number}`, 'lyon', 'p', { status: 'active' });
    storeMembership(kit, 'a', 'lyon', 'first');
    storeMembership(kit, 'z', 'lyon', 'last');
    await kit.signIn('coach', inClub('lyon'));
    for (const listed of [
      await membershipsService.listByClub('lyon', 'pending'),
      await membershipsService.listByClub('lyon'),
    ])
      expect(listed.filter(({ status }) => status === 'pending').map(({ id }) => id)).toEqual(['a', 'z']);
  });

  it('give the active membership behind many closed ones', async () => {
    const { uid } = await kit.signIn('player');
    // The 35 closed records sort before `z`. `getActiveForPlayer` reads a single record, so it
    // must ask for the status in the query and not filter afterwards.
    for (let number = 10; number < 45; number++) storeMembership(kit, `m${number}`, 'paris', uid, { status: 'left' });
    storeMembership(kit, 'z', 'lyon', uid, { status: 'active' });
    expect(await membershipsService.getActiveForPlayer(uid)).toMatchObject({ id: 'z' });
  });

  it('are empty where they are refused', async () => {
    jest.spyOn(console, 'warn').mockImplementation(() => {});
    storeMembership(kit, 'm', 'lyon', 'another');
    await kit.signIn('player', inClub('lyon'));
    // The refused query becomes an empty list through `orEmpty`.
    expect(await membershipsService.listByClub('lyon', 'pending')).toEqual([]);
  });
});

test('unchecked staff are told why they can neither invite nor accept a minor, and may still decline', async () => {
  const child = await kit.person('player', { profile: { age: 14 } });
  const coach = await kit.signIn('coach', { ...inClub('lyon'), is_verified: false });
  const invitation = { club_id: 'lyon', player_uid: child.uid, player_name: 'Léa', invited_by_uid: coach.uid };
  await expect(membershipsService.invitePlayer(invitation)).rejects.toThrow('inviter ou accepter un mineur');
  storeMembership(kit, 'asked', 'lyon', child.uid);
  await expect(membershipsService.approve('asked', coach.uid)).rejects.toThrow('inviter ou accepter un mineur');
  // `storeRefusal` has no check of the staff's standing, so the request of a 14-year-old can still
  // be turned down.
  await membershipsService.reject('asked', coach.uid);
  expect(kit.backend.records.get('memberships/asked')?.status).toBe('rejected');
});

test('a child is told why the invitation of unchecked staff can’t be accepted', async () => {
  const coach = await kit.person('coach', { ...inClub('lyon'), is_verified: false });
  const { uid } = await kit.signIn('player', { profile: { age: 14 } });
  storeMembership(kit, 'm', 'lyon', uid, { invited_by_uid: coach.uid });
  // The player answers here, so the standing that counts is the inviter's, not the caller's.
  // `assertMayHaveInvited` throws before the transaction starts.
  await expect(membershipsService.approve('m', uid)).rejects.toThrow('ne vient pas d’un membre vérifié');
});

describe('whoever is concerned hears', () => {
  const CHILD = { ...childOf({ email: 'mere@korvel.test' }), display_name: 'Léa ' };

  /** What was queued since the last call. */
  function pushes(): unknown[][] {
    const { records } = kit.backend;
    const queued = records.list('push_outbox');
    // Emptying the queue lets each `expectPushes` see only what came after the one before it.
    for (const { id } of queued) records.delete(`push_outbox/${id}`);
    return queued.map(({ data }) => [data.recipient_uid, data.guardians, data.body]);
  }
  const expectPushes = (...expected: unknown[][]) => {
    const found = pushes();
    expect(found).toEqual(expect.arrayContaining(expected));
    // `arrayContaining` ignores the order but also lets extra pushes pass; the length rules those
    // out.
    expect(found).toHaveLength(expected.length);
  };

  it('of a request: the office and the owner; a coach only where nobody else may accept it', async () => {
    const owner = await kit.person('organizer', inClub('lyon'));
    const office = await kit.person('club', { ...inClub('lyon'), is_verified: false });
    const coach = await kit.person('coach', inClub('lyon'));
    storeClub(kit, 'lyon', { owner_uid: owner.uid });
    const body = 'Léa demande à rejoindre FC lyon.';
    const askAs = async (over: typeof CHILD | { display_name: string }) => {
      const { uid } = await kit.signIn('player', over);
      await membershipsService.requestJoin(request(uid));
      return uid;
    };
    await askAs({ display_name: 'Léa' });
    expectPushes([owner.uid, undefined, body], [office.uid, undefined, body]);
    const child = await askAs(CHILD);
    // The unchecked office can't accept a minor, so it drops out and the owner remains. The second
    // push goes to the guardians only, since the child is the one who asked.
    expectPushes([owner.uid, undefined, body], [child, 'only', body]);
    // With the owner in another club, nobody but the coach is left who may accept a minor.
    kit.changeAccount(owner.uid, inClub('paris'));
    const other = await askAs(CHILD);
    expectPushes([coach.uid, undefined, body], [other, 'only', body]);
  });

  it('of a request that was stored though it seemed to fail, when it is sent again', async () => {
    const office = await kit.person('club', inClub('lyon'));
    const { uid } = await kit.signIn('player', { display_name: 'Léa' });
    let tried = '';
    kit.backend.faults.write = path => {
      tried = path;
      return 'PERMISSION_DENIED';
    };
    await expect(membershipsService.requestJoin(request(uid))).rejects.toThrow('Accès refusé');
    kit.repair();
    // Stores the request under the id that the failed attempt had used, as if the write had
    // succeeded after all. The next call reuses that id, finds the pending record, adds nothing
    // and still sends the notice.
    storeMembership(kit, tried.replace('memberships/', ''), 'lyon', uid);
    await membershipsService.requestJoin(request(uid));
    expect(count('memberships')).toBe(1);
    expectPushes([office.uid, undefined, 'Léa demande à rejoindre FC lyon.']);
  });

  it.each([
    ['approve', 'Léa rejoint FC lyon.'],
    ['reject', 'Léa ne rejoint pas FC lyon.'],
  ] as const)('of the answer to a request, once, though its response gets lost (%s)', async (answer, body) => {
    const child = await kit.person('player', CHILD);
    const coach = await kit.signIn('coach', inClub('lyon'));
    // No team `u15` is stored, so `joinTeam` stops early after an approval and the answer is the
    // only push.
    storeMembership(kit, 'm', 'lyon', child.uid, { team_id: 'u15' });
    const response = loseNextAnswer();
    await membershipsService[answer]('m', coach.uid);
    // A new call is a new answer with its own `answer_id`, so it is refused, whereas a repeat of
    // the first would be recognised by `stillWaits`.
    await expect(membershipsService[answer]('m', coach.uid)).rejects.toThrow('n’est plus en attente');
    expect(response.isLost).toBe(true);
    expectPushes([child.uid, 'too', body]);
  });

  it('of an invitation the child and the guardians, and of its answer whoever invited', async () => {
    const child = await kit.phone('player', CHILD);
    const coach = await kit.signIn('coach', inClub('lyon'));
    const { id } = await membershipsService.invitePlayer({ ...request(child.uid), invited_by_uid: coach.uid });
    expectPushes([child.uid, 'too', 'FC lyon invite Léa à rejoindre le club.']);
    await child.run(() => membershipsService.approve(id, child.uid));
    // The child accepts in person, so the guardians get a push of their own, and `joinTeam` sends
    // no team news.
    expectPushes([coach.uid, 'too', 'Léa rejoint FC lyon.'], [child.uid, 'only', 'Léa rejoint FC lyon.']);
  });
});
