/*
 * Runs the friendly match actions against a test backend, from acceptance and convocation to
 * cancellation, refusal and counter-proposal. A small component exposes the hook's current
 * actions; the tests store an offer from Lyon as match m, sign somebody in, call an action and
 * compare the stored records with the dialogs shown. Most cases concern an acceptance, which
 * writes a convocation for each club and may succeed for one while failing for the other.
 */
import { act } from '@testing-library/react-native';
import { inClub, storeClub, storeMembership } from '@tests/clubs';
import { showInTab, storeOffer } from '@tests/friendlyScreens';
import { type Person, startKit } from '@tests/kit';
import type { Role } from '@tests/people';
import { until } from '@tests/until';
import { friendlyMatchFromFirestore } from '@/core/records/friendlyMatch';
import { useAuth } from '@/core/session/useAuth';
import type { PlainRecord } from '../../../../backend/server/documents/records.ts';
import { type MatchActions, useMatchActions } from './useMatchActions';

const kit = startKit();
const onDone = jest.fn();
/**
 * Laid over a coach to make staff whose verification is still pending. Such staff can accept, but
 * convoke only their own club and no minors.
 */
const UNCHECKED = { is_verified: false, verification_status: 'PENDING' };
const CONFIRMED = 'Le match est créé dans les calendriers des deux clubs. Les joueurs peuvent recevoir la convocation.';
const INVITED = { status: 'INVITED', opponent_club_id: 'paris', opponent_club_name: 'FC paris' };
/**
 * The counter terms differ from the stored offer in day, time and town: 17 March at 10h30 in Paris
 * instead of 16 March at 18h in Bron. A test can thus tell which terms were used.
 */
const COUNTERED = {
  ...INVITED,
  status: 'COUNTERED',
  counter_proposal: { proposed_by_club_id: 'paris', date: new Date(2030, 2, 17), time_label: '10h30', city: 'Paris' },
};

/**
 * Set again on each render of the probe, so a test that reads it late gets the actions of the
 * current state.
 */
let actions: MatchActions;
function Probe() {
  actions = useMatchActions(useAuth().profile);
  return null;
}

const stored = () => kit.backend.records.get('friendly_matches/m') ?? {};
/**
 * Parsed anew from the store on each call. A test that needs an outdated match must keep an
 * earlier result.
 */
const match = () => friendlyMatchFromFirestore('m', stored());
/**
 * The id is made of the match and the club, which leaves room for one convocation per club.
 */
const convocationOf = (club: string) => kit.backend.records.get(`team_events/friendly_m_${club}`);
const said = () => kit.dialogs.shown.map(({ title, message }) => `${title}: ${message}`);

/**
 * Creates a player whose profile and active membership both name the club, and returns the uid
 * that a convocation should list.
 */
async function member(club: string, category: string): Promise<string> {
  const { uid } = await kit.person('player', { profile: { club_id: club, category } });
  storeMembership(kit, `${club}-${uid}`, club, uid, { status: 'active' });
  return uid;
}

let requester: Person;
/**
 * Holds only the U15 players made before each test, one in each club. Players added later are not
 * in it.
 */
let squads: Record<'lyon' | 'paris', string[]>;
afterEach(() => jest.restoreAllMocks());
beforeEach(async () => {
  jest.spyOn(console, 'warn').mockImplementation(); // the client logs each refused write
  onDone.mockClear();
  requester = await kit.person('coach', { ...inClub('lyon'), display_name: 'Karim' });
  squads = { lyon: [await member('lyon', 'U15')], paris: [await member('paris', 'U15')] };
  for (const club of ['lyon', 'paris']) {
    storeClub(kit, club);
    // This player has the wrong category for the usual U15 offer. The exact comparisons of
    // invitees would fail if the category were ignored.
    await member(club, 'U11');
  }
});

/** Lyon's offer, as seen by somebody of this club. */
async function open(offer: PlainRecord, role: Role, club: string, over: PlainRecord = {}): Promise<Person> {
  // The case's own fields come last, so they can replace the requester, the category or other
  // defaults.
  storeOffer(kit, 'm', 'lyon', { requester_uid: requester.uid, category: 'U15', ...offer });
  const person = await kit.signIn(role, { ...inClub(club), ...over });
  // Rendered after signing in, so the hook starts with that person's profile.
  await showInTab(<Probe />);
  return person;
}

/**
 * The default is read at the moment of the call. Passing a match read earlier imitates a screen
 * that is out of date.
 */
const accept = (shown = match()) => act(() => actions.acceptMatch(shown, onDone));

/** Taps twice, and answers the question. */
const answer = (command: 'declineMatch' | 'cancelMatch' | 'markPlayed', label: string, onOpenProfile?: () => void) =>
  act(async () => {
    // Both calls start before either is awaited. They can't finish until the question is answered,
    // so waiting for them before pressing the button would hang.
    const taps = [1, 2].map(() => actions[command](match(), onDone, onOpenProfile));
    await until(() => kit.dialogs.press(label));
    await Promise.all(taps);
  });

describe('an acceptance', () => {
  test.each([
    ['an open match that had another club in mind', { opponent_club_name: 'FC Rêvé' }],
    ['an invitation', INVITED],
  ])('of %s convokes the category in both clubs at the kick-off, once for two taps', async (_, offer) => {
    const coach = await open(offer, 'coach', 'paris');
    // Two acceptances at once must end in one dialog and one call of onDone, as the last line of
    // this test checks.
    await act(() => Promise.all([1, 2].map(() => actions.acceptMatch(match(), onDone))));

    // Both clubs share these terms. Only the title, the organizer and the invitees depend on the
    // club.
    const terms = { starts_at: new Date(2030, 2, 16, 18), city: 'Bron', location_label: null, categories: ['U15'] };
    expect(convocationOf('paris')).toMatchObject({
      ...terms,
      title: 'Match amical vs FC lyon',
      club_name: 'FC paris',
      organizer_uid: coach.uid,
      invitee_uids: squads.paris,
    });
    expect(convocationOf('lyon')).toMatchObject({
      ...terms,
      title: 'Match amical vs FC paris',
      organizer_uid: requester.uid,
      organizer_name: 'Karim',
      invitee_uids: squads.lyon,
    });
    // The full list of dialogs is compared, so a second confirmation or an added warning would
    // fail too.
    expect([said(), onDone.mock.calls.length]).toEqual([[`Match confirmé: ${CONFIRMED}`], 1]);
  });

  test('of a counter-proposal takes its terms, and leaves the other club’s event to its coach, not to a child', async () => {
    // Paris already has players, so this coach shows that the event goes to staff and not to just
    // any member.
    const theirCoach = await kit.person('coach', inClub('paris'));
    await open(COUNTERED, 'club', 'lyon');
    await accept();
    const terms = { starts_at: new Date(2030, 2, 17, 10, 30), city: 'Paris', location_label: null };
    expect(convocationOf('paris')).toMatchObject({ ...terms, organizer_uid: theirCoach.uid });
    // Lyon's event belongs to the coach who made the offer, although the club's account accepted
    // the counter-proposal.
    expect(convocationOf('lyon')).toMatchObject({ ...terms, organizer_uid: requester.uid });
    expect(said()).toEqual([`Match confirmé: ${CONFIRMED}`]);
  });

  test('keeps the day when the kick-off tells no time, and passes over a club without the category', async () => {
    // Moves Lyon's only U15 player to U17, which leaves that club with nobody to convoke for this
    // match.
    kit.changeAccount(squads.lyon[0] ?? '', { profile: { club_id: 'lyon', category: 'U17' } });
    await open({ time_label: 'après-midi' }, 'coach', 'paris');
    await accept();
    // Without a readable time the event starts at midnight on the right day. Matching against a
    // list of one also proves that Lyon got no event.
    expect(kit.storedIn('team_events')).toMatchObject([{ club_id: 'paris', starts_at: new Date(2030, 2, 16) }]);
    expect(said()).toEqual([`Match confirmé: ${CONFIRMED}`]);
  });

  test.each([
    ['an open match', {}, 'paris', 'lyon'],
    ['the answer to a colleague’s offer', COUNTERED, 'lyon', 'paris'],
  ])('of %s by unchecked staff convokes their own club, and says so', async (_, offer, own, other) => {
    // In the second case the accepting coach is from Lyon but didn't make the offer, so the
    // organizer must be the one who accepts.
    const coach = await open(offer, 'coach', own, UNCHECKED);
    await accept();
    // The single entry shows that the other club was not convoked; the dialog tells that it has to
    // do so itself.
    expect(kit.storedIn('team_events')).toMatchObject([{ club_id: own, organizer_uid: coach.uid }]);
    expect(said()).toEqual([expect.stringContaining(`accepté.\n\nFC ${other} doit convoquer lui-même ses joueurs`)]);
    expect(onDone).toHaveBeenCalled();
  });

  test('by unchecked staff leaves their minors out, and says why', async () => {
    // Adds a second U15 player to Paris, aged 14. Both fit the category, so only the age can keep
    // this one out.
    kit.changeAccount(await member('paris', 'U15'), { 'profile.age': 14 });
    await open({}, 'coach', 'paris', UNCHECKED);
    await accept();
    // The squad was filled before the minor joined, so equality means that the adult alone is
    // invited.
    expect(convocationOf('paris')?.invitee_uids).toEqual(squads.paris);
    expect(said()).toEqual([expect.stringContaining('1 mineur n’a pas été convoqué')]);
  });

  test.each([
    ['paris', 'lyon'],
    ['lyon', 'paris'],
  ])('names the convocation of %s that failed, and still makes that of %s', async (failing, other) => {
    await open({}, 'coach', 'paris');
    // Refuses the write of one club's event only. The other club's event must not depend on it,
    // whichever of the two fails.
    kit.failWrite(`team_events/friendly_m_${failing}`);
    await accept();
    expect(kit.storedIn('team_events')).toMatchObject([{ club_id: other }]);
    expect(said()).toEqual([
      `Match confirmé: Le match est accepté.\n\nLa convocation de FC ${failing} n’a pas pu être créée. Accès refusé aux données. Réessayez ou contactez le support.`,
    ]);
    // The acceptance itself stands despite the failed convocation, and onDone is still called.
    expect([stored().status, onDone.mock.calls.length]).toEqual(['ACCEPTED', 1]);
  });

  test('doesn’t take squads that couldn’t be read for empty ones', async () => {
    await open({}, 'coach', 'paris');
    // The membership query fails for both clubs. Both must be reported as failures, because an
    // empty squad would be passed over silently.
    kit.refuseQuery('memberships');
    await accept();
    expect(said()).toEqual([expect.stringMatching(/FC paris n’a pas pu être créée.*FC lyon n’a pas pu être créée/s)]);
  });

  test('of a match that another club has taken meanwhile convokes nobody', async () => {
    await open({}, 'coach', 'paris');
    // Kept before the record changes, so the acceptance starts from a match that still looks open.
    const shown = match();
    kit.backend.records.update('friendly_matches/m', { status: 'ACCEPTED', opponent_club_id: 'lille' });
    await accept(shown);
    expect(said()).toEqual(['Erreur: Ce match n’est plus disponible.']);
    // A refused acceptance must leave neither an event nor a call of onDone behind.
    expect([kit.storedIn('team_events'), onDone.mock.calls]).toEqual([[], []]);
  });

  test('says so when the person’s club can’t be read', async () => {
    await open({}, 'coach', 'paris');
    // Goes offline after the screen has been shown, so it is the acceptance that meets the missing
    // network.
    await act(() => kit.goOffline());
    await accept();
    // The status is still OPEN: the club couldn't be read, and the match must not be accepted
    // without it.
    expect([said(), stored().status]).toEqual([['Erreur: Pas de réseau. Vérifiez votre connexion.'], 'OPEN']);
  });
});

describe('the club whose players nobody has convoked', () => {
  // Accepted directly in the store, so no acceptance has run and neither club has an event yet.
  const CONFIRMED_MATCH = { ...INVITED, status: 'ACCEPTED' };
  const convoke = () => act(() => actions.convokePlayers(match(), onDone));

  test('convokes them itself, once', async () => {
    const coach = await open(CONFIRMED_MATCH, 'coach', 'lyon', UNCHECKED);
    // The presses follow one another, unlike the double taps above, so the second meets an event
    // that already exists and must not add another.
    for (let press = 0; press < 2; press++) await convoke();
    expect(kit.storedIn('team_events')).toMatchObject([
      { club_id: 'lyon', title: 'Match amical vs FC paris', organizer_uid: coach.uid, invitee_uids: squads.lyon },
    ]);
    expect(said()[0]).toBe('Convocation créée: Vos joueurs peuvent y répondre.');
  });

  test('hears when it has none in the match’s category', async () => {
    // Neither club has a U17 player. Here the empty squad is an error for the person who asked,
    // whereas an acceptance just passes over it.
    await open({ ...CONFIRMED_MATCH, category: 'U17' }, 'coach', 'paris');
    await convoke();
    expect([said(), onDone.mock.calls]).toEqual([['Erreur: Aucun joueur à convoquer en U17.'], []]);
  });
});

// Once the match is confirmed either club may cancel it, while an invitation still pending can be
// cancelled only by the club that made it.
test.each(['lyon', 'paris'])('a confirmed match is called off by %s, for both', async club => {
  await open({}, 'coach', 'paris');
  await accept();
  // The accepting coach may be from the other club, so the person and the screen are both replaced
  // before cancelling.
  await kit.signIn('coach', inClub(club));
  await showInTab(<Probe />);
  await answer('cancelMatch', 'Oui');
  expect(kit.dialogs.shown.at(-1)?.message).toBe(
    'Confirmer l’annulation ? L’autre club et les joueurs convoqués des deux clubs sont prévenus.',
  );
  // The events stay in the store with a cancellation date instead of being deleted.
  expect([stored().status, convocationOf('lyon'), convocationOf('paris')]).toEqual([
    'CANCELLED',
    expect.objectContaining({ cancelled_at: expect.any(Date) }),
    expect.objectContaining({ cancelled_at: expect.any(Date) }),
  ]);
});

const NOT_STAFF = 'Action refusée: Seul le staff du club peut gérer ses matchs amicaux.';
const ACCEPTED = { ...INVITED, status: 'ACCEPTED' };
// Each row gives the role, the club, the action, the expected refusal and the fields laid over the
// offer. An empty last column leaves the offer open.
test.each<[Role, string, 'acceptMatch' | 'cancelMatch' | 'markPlayed', string, PlainRecord]>([
  ['coach', 'lyon', 'acceptMatch', 'Info: Vous ne pouvez pas accepter votre propre proposition.', {}],
  ['player', 'paris', 'acceptMatch', NOT_STAFF, {}],
  ['coach', 'paris', 'cancelMatch', 'Action refusée: Seul le club demandeur peut annuler.', INVITED],
  ['player', 'lyon', 'cancelMatch', NOT_STAFF, INVITED],
  ['coach', 'lille', 'markPlayed', 'Action refusée: Seuls les deux clubs du match peuvent le marquer joué.', ACCEPTED],
  ['player', 'paris', 'markPlayed', NOT_STAFF, ACCEPTED],
])('a %s of %s who tries %s hears "%s"', async (role, club, command, refusal, offer) => {
  await open(offer, role, club);
  const before = stored();
  await act(() => actions[command](match(), onDone));
  // The record must equal the one taken before the call, so a refusal that still wrote something
  // would fail.
  expect([said(), stored(), onDone.mock.calls]).toEqual([[refusal], before, []]);
});

// The second column is the action, the third the button pressed. 'Annuler' backs out of the
// refusal, so the match stays INVITED.
test.each([
  ['paris', 'declineMatch', 'Refuser', 'DECLINED'],
  ['paris', 'declineMatch', 'Annuler', 'INVITED'],
  ['lyon', 'cancelMatch', 'Oui', 'CANCELLED'],
  ['lyon', 'cancelMatch', 'Non', 'INVITED'],
] as const)('%s is asked once about %s, and "%s" leaves the match %s', async (club, command, label, status) => {
  await open(INVITED, 'coach', club);
  await answer(command, label);
  expect([stored().status, said().length]).toEqual([status, 1]);
  // Backing out must not count as done; a confirmed answer counts once, even after two taps.
  expect(onDone).toHaveBeenCalledTimes(status === 'INVITED' ? 0 : 1);
});

test('a match that is marked played is done before the person chooses to open their profile', async () => {
  const openProfile = jest.fn();
  await open(ACCEPTED, 'coach', 'paris');
  await answer('markPlayed', 'Confirmer', openProfile);
  // The dialog offering the profile is still open at this point. The match is already stored as
  // played and onDone has run, so dismissing that dialog would lose nothing.
  expect([stored().status, onDone.mock.calls.length, openProfile.mock.calls.length]).toEqual(['PLAYED', 1, 0]);
  kit.dialogs.press('Mon profil');
  await until(() => expect(openProfile).toHaveBeenCalled());
});

test('a counter-proposal goes out in the club’s name', async () => {
  await open({}, 'coach', 'paris');
  const terms = { date: new Date(2030, 2, 17), time_label: '11:00', city: 'Paris', message: 'Dimanche ?' };
  await act(() => actions.counterPropose(match(), terms, onDone));
  // The terms name no club; the name is added by the action from the person's own club.
  expect(stored().counter_proposal).toMatchObject({ ...terms, proposed_by_club_name: 'FC paris' });
  expect([kit.dialogs.shown[0]?.title, onDone.mock.calls.length]).toEqual(['Contre-proposition envoyée', 1]);
});

test('a minor without a club leaves friendlies to adults', async () => {
  await open({}, 'player', '', { profile: { age: 15 } });
  // The rule is checked twice, for what the screen may offer and for a call that is made all the
  // same.
  expect(actions.canAccept(match())).toBe(false);
  await accept();
  expect([said(), stored().status]).toEqual([[expect.stringContaining('entre adultes')], 'OPEN']);
});

// Nobody is signed in here. Of the two actions only the acceptance shows a dialog, so the list has
// a single entry.
test('a guest is asked to sign in, but not for a cancellation', async () => {
  storeOffer(kit, 'm', 'lyon');
  await showInTab(<Probe />);
  await accept();
  await act(() => actions.cancelMatch(match(), onDone));
  expect(said()).toEqual(['Connexion requise: Connectez-vous pour accepter ce match amical.']);
});

// The club that was invited can accept an invitation, and the club that made the offer a
// counter-proposal. Any club's coach but the requester's can accept an open match.
test.each<[Role, string | undefined, string[]]>([
  ['coach', undefined, ['OPEN']],
  ['coach', 'lyon', ['COUNTERED']],
  ['coach', 'paris', ['OPEN', 'INVITED']],
  ['coach', 'lille', ['OPEN']],
  ['player', 'paris', []],
])('a %s of %s can accept %j', async (role, club, statuses) => {
  await open(INVITED, role, club ?? '');
  // Only the status varies. The match stays an offer by Lyon with Paris as opponent, which is why
  // Lille can accept nothing but the open one.
  const all = ['OPEN', 'INVITED', 'COUNTERED', 'ACCEPTED', 'CANCELLED'] as const;
  expect(all.filter(status => actions.canAccept({ ...match(), status }, club))).toEqual(statuses);
});
