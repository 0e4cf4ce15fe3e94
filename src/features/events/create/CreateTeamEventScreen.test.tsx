/*
 * Drives the creation screen from the choice of a type to the records that the kit's backend holds
 * afterwards, checking dialogs, alerts and callbacks on the way. show signs in, stores a club with
 * two teams and three players, and renders the screen inside or outside the coach shell; submit
 * presses the button and returns the one event created. Members stored before show belong to the
 * starting club, while those stored after it imitate somebody joining under an open form. The kit
 * and both callbacks are shared by all the tests, so the calls are cleared and the clock is set
 * before each one.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { inClub, storeClub, storeMembership, storeTeam } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { personOf, type Role } from '@tests/people';
import { button, press, showInSession, told } from '@tests/session';
import { CoachShellNavProvider } from '@/kits/coach/CoachShellNavProvider';
import { CoachThemeProvider } from '@/kits/coach/look/CoachThemeProvider';
import { fakeBackButton } from '@/platform/backButton.fake';
import { CreateTeamEventScreen } from './CreateTeamEventScreen';

const kit = startKit();
const onCreated = jest.fn();
const onBack = jest.fn();
beforeEach(() => {
  jest.clearAllMocks();
  // A Thursday. The dates expected below count from here: a training starts by default on Friday 6
  // March at 18:00, and 04/03/2026 is already past.
  kit.setTime('2026-03-05T10:00');
});

const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
/**
 * Presses whether the box is ticked or not, so a second call on the same name unticks it. The role
 * can be changed to press a radio button instead.
 */
const tick = async (name: string | RegExp, role = 'checkbox') =>
  fireEvent.press(await screen.findByRole(role, { name }));
const events = () => kit.backend.records.list('team_events').map(({ data }) => data);

/**
 * The uid is also the displayed name, so tests find people in lists by their uid. Everybody is 26,
 * hence an adult, unless a test changes the account. Without a category the profile has no such
 * key at all, rather than an undefined one.
 */
function storeMember(uid: string, team_id: string, category?: string, role: Role = 'player') {
  const account = personOf(role, 0, `${uid}@korvel.test`, new Date());
  kit.storeAccount(uid, {
    ...account,
    display_name: uid,
    profile: { club_id: 'lyon', age: 26, ...(category && { category }) },
  });
  storeMembership(kit, uid, 'lyon', uid, { team_id, status: 'active' });
}

/** Ben is a U13 who trains with the U15. */
async function show(role: Role, inCoachShell = role === 'coach', account = {}) {
  // Signing in comes first because the uid it returns makes this account the coach of the U15
  // team.
  const { uid } = await kit.signIn(role, { ...inClub('lyon'), ...account });
  storeClub(kit, 'lyon');
  storeTeam(kit, 'u15', 'lyon', { name: 'U15 A', category: 'U15', coach_uids: [uid] });
  storeTeam(kit, 'seniors', 'lyon', { name: 'Seniors' });
  storeMember('ana', 'u15', 'U15');
  storeMember('ben', 'u15', 'U13');
  storeMember('dan', 'seniors', 'Seniors');
  const form = <CreateTeamEventScreen onBack={onBack} onCreated={onCreated} />;
  const coachShell = (
    <CoachShellNavProvider
      requestNav={onBack}
      openEvent={onBack}
      createEvent={onBack}
      openHelp={onBack}
      signOut={onBack}
    >
      <CoachThemeProvider>{form}</CoachThemeProvider>
    </CoachShellNavProvider>
  );
  await showInSession(inCoachShell ? coachShell : form);
  // The coach shell shows the name of the active team once it is loaded. Without this wait a test
  // could choose a type before there is a team to convoke.
  if (inCoachShell) await screen.findByText('U15 A');
  return uid;
}

/**
 * Finds the button only once it is enabled again, that is, after the command has ended.
 */
const isFree = () => screen.findByRole('button', { name: 'Créer et convoquer', disabled: false });

/**
 * Fits a test that creates exactly one event: both the call count of onCreated and the number of
 * stored events must be 1. Waiting for the free button lets what follows onCreated finish before
 * the test reads on.
 */
async function submit() {
  await press('Créer et convoquer');
  await waitFor(() => expect(onCreated).toHaveBeenCalledTimes(1));
  await isFree();
  expect(events()).toHaveLength(1);
  return events()[0];
}

describe('a coach', () => {
  it('convokes the players of the active team once, without typing, with whoever joined meanwhile', async () => {
    // A coach in the same team, who must be missing from both the count of players and the
    // invitees.
    storeMember('colleague', 'u15', undefined, 'coach');
    const uid = await show('coach');
    await press(/^Entraînement/);
    await screen.findByText('2 joueurs · 1 équipe');
    // Joins after the screen has counted 2 players. That cleo is expected among the invitees shows
    // that the teams are read again on submission.
    storeMember('cleo', 'u15');
    const create = button('Créer et convoquer');
    // Both presses share one act, so no render comes between them to disable the button. One event
    // must result all the same.
    act(() => {
      fireEvent.press(create);
      fireEvent.press(create);
    });
    await waitFor(() => expect(onCreated).toHaveBeenCalledTimes(1));
    expect(events()).toMatchObject([
      {
        title: 'Entraînement · U15 A',
        event_type: 'training',
        organizer_uid: uid,
        club_name: 'FC lyon',
        team_id: 'u15',
        starts_at: new Date('2026-03-06T18:00'),
        city: 'Lyon',
        invitee_uids: ['ana', 'ben', 'cleo'],
        categories: ['U15'],
        max_participants: null,
      },
    ]);
    // In the coach's look the screen announces nothing while it is still shown, and leaves the
    // rest to onCreated.
    expect(kit.dialogs.shown).toEqual([]);
  });

  it('convokes to a match with its opponent, its side and the time at which the team meets', async () => {
    await show('coach');
    await press(/^Match/);
    type('Adversaire', ' Nice ');
    expect(screen.getByLabelText('Ville').props.value).toBe('Lyon');
    // An away match clears the city filled in from the club. Once Nice is typed, going to home and
    // back must bring it back, as the stored city shows.
    await tick('Extérieur', 'radio');
    expect(screen.getByLabelText('Ville').props.value).toBe('');
    type('Ville', 'Nice');
    await tick('Domicile', 'radio');
    await tick('Extérieur', 'radio');
    type('Date (JJ/MM/AAAA)', '7/3/2026');
    type('Heure (14:00)', '15h');
    // The first value is no time of day; the second is one, but falls after the kick-off at 15:00.
    // The form must stay open after each.
    for (const [wrong, problem] of [
      ['25:00', /^Heure invalide/],
      ['15:30', 'Le rendez-vous est avant le coup d’envoi.'],
    ] as const) {
      type('Rendez-vous de l’équipe (13:00)', wrong);
      await press('Créer et convoquer');
      await screen.findByRole('alert', { name: problem });
    }
    type('Rendez-vous de l’équipe (13:00)', '13h30');
    expect(await submit()).toMatchObject({
      title: 'Match contre Nice',
      starts_at: new Date('2026-03-07T15:00'),
      city: 'Nice',
      opponent_name: 'Nice',
      match_side: 'away',
      meeting_at: new Date('2026-03-07T13:30'),
    });
    // The push text puts together the date, the side, the meeting time and the city, in that
    // order.
    const [notice] = kit.storedIn('push_outbox');
    expect(notice?.body).toBe('sam. 7 mars, 15:00 · À l’extérieur · Rendez-vous à 13:30 · Nice. Merci de répondre.');
  });

  it('makes a weekly series, whose dates are shown before', async () => {
    await show('coach');
    await press(/^Entraînement/);
    fireEvent.press(await screen.findByRole('switch', { name: 'Chaque semaine' }));
    // One more than the 12 weeks allowed. The 3 typed next give 6, 13 and 20 March, each at 18:00.
    type('Nombre de semaines', '13');
    await press('Créer et convoquer');
    await screen.findByRole('alert', { name: 'Indiquez de 2 à 12 semaines.' });
    type('Nombre de semaines', '3');
    await screen.findByText('ven. 6 mars, ven. 13 mars, ven. 20 mars');
    await press('Créer et convoquer');
    await waitFor(() => expect(onCreated).toHaveBeenCalledTimes(1));
    await isFree();
    const dates = events().map(({ starts_at }) => starts_at);
    expect(dates).toEqual([6, 13, 20].map(day => new Date(2026, 2, day, 18)));
    // A series reports a single id to onCreated, that of its earliest event.
    expect(kit.backend.records.get(`team_events/${onCreated.mock.calls[0][0]}`)?.starts_at).toEqual(dates[0]);
  });

  it('whom nobody has checked opens no detection day, and hears how many adults were convoked', async () => {
    // Outside the coach shell the plain form is shown and results are announced in dialogs, which
    // this test reads in order.
    await show('coach', false, { is_verified: false, verification_status: 'PENDING' });
    // Ben becomes a minor, so of the two players of the U15 team only ana is convoked, and the
    // last dialog tells of those left out.
    kit.changeAccount('ben', { 'profile.age': 12 });
    await press(/^Journée détection/);
    await press(/^Entraînement/);
    type('Titre', 'Séance');
    await press('U15 · 2');
    expect(await submit()).toMatchObject({ event_type: 'training', invitee_uids: ['ana'] });
    expect(kit.dialogs.shown).toMatchObject([
      { title: 'Vérification requise' },
      { message: '1 personne convoquée.' },
      { title: 'Mineurs non convoqués' },
    ]);
  });

  it('reaches every player of a large club', async () => {
    await show('coach');
    // Numbers 0 to 84 join the Seniors and 85 to 89 the U15. These five with ana and ben make the
    // 7 invitees, although the club has over 90 members.
    for (let number = 0; number < 90; number++) storeMember(`a${number}`, number < 85 ? 'seniors' : 'u15');
    await press(/^Entraînement/);
    expect((await submit())?.invitee_uids).toHaveLength(7);
  });

  it('picks by hand from the chosen teams, and doesn’t lend another team the category of their own', async () => {
    await show('coach');
    await press(/^Entraînement/);
    // The active team is chosen from the start, so this press takes it away and leaves nobody
    // selected.
    await tick(/^U15 A/);
    await screen.findByText('Aucun joueur convoqué pour cette sélection');
    await tick('Seniors, Seniors • 1 joueur');
    await tick('Sélection manuelle', 'radio');
    await tick('ben');
    // Choosing the mode that is already on must not reset the ticks: dan from the Seniors and ben
    // by hand still count as 2.
    await tick('Sélection manuelle', 'radio');
    await screen.findByText('2 joueurs convoqués');
    expect(await submit()).toMatchObject({ invitee_uids: ['dan', 'ben'], team_id: 'seniors', categories: [] });
  });

  it('finds anybody of a large club by name, without reading the club', async () => {
    storeMember('colleague', 'unassigned', undefined, 'coach');
    for (let number = 0; number < 90; number++) storeMember(`zoe ${number}`, 'seniors');
    storeMember('zoe lopez', 'seniors');
    // Adds up the records read from here on, including those that show causes. With more than 90
    // members stored, a total below 60 proves that the club is not read whole.
    let reads = 0;
    kit.backend.meter.onReads = ({ count }) => {
      reads += count;
    };
    await show('coach');
    await press(/^Entraînement/);
    await tick('Sélection manuelle', 'radio');
    const search = await screen.findByRole('searchbox', { name: 'Rechercher dans tout le club…' });
    const listed = () => screen.getAllByRole('checkbox').map(({ props }) => props.accessibilityLabel);
    // Before any search the list offers the people of the active team and the colleague without a
    // team, but none of the Seniors.
    expect(listed()).toEqual(['ana', 'ben', 'colleague']);
    expect(reads).toBeLessThan(60);

    fireEvent.changeText(search, 'zorro');
    await screen.findByText('Aucun résultat sous ce nom.');
    // A failed search must offer a retry and not claim that the name has no result.
    kit.refuseQuery('user_cards', 'PERMISSION_DENIED');
    // Differs from the stored name in its accent and its capitals, and must still find zoe lopez.
    fireEvent.changeText(search, 'Zoé L');
    await screen.findByRole('button', { name: 'Réessayer' });
    expect(screen.queryByText('Aucun résultat sous ce nom.')).toBeNull();
    kit.repair();
    await press('Réessayer');
    await tick('zoe lopez');
    fireEvent.changeText(search, '');
    // Ben was ticked with his team, so this unticks him. Somebody found by search stays listed
    // after the search is emptied, which the next line checks.
    await tick('ben');
    expect(listed()).toEqual(['zoe lopez', 'ana', 'ben', 'colleague']);
    await screen.findByRole('checkbox', { name: 'zoe lopez', checked: true });
    expect((await submit())?.invitee_uids).toEqual(['ana', 'zoe lopez']);
  });

  it('convokes by hand only whom the list shows ticked', async () => {
    await show('coach');
    await press(/^Entraînement/);
    await tick('Sélection manuelle', 'radio');
    await screen.findByText('2 joueurs convoqués');
    // The opposite of the first test: cleo joins the team too late to be in the list by hand, so
    // she must not be convoked unseen.
    storeMember('cleo', 'u15');
    expect((await submit())?.invitee_uids).toEqual(['ana', 'ben']);
  });

  it('sees whom the categories of a detection day leave', async () => {
    await show('coach');
    await press(/^Journée détection/);
    await tick('U15'); // unticking the last team selects it again
    // Ana is in the U15 category, whereas ben plays in the same team as a U13 and is dropped.
    await screen.findByText('1 joueur · 1 équipe');
    expect(await submit()).toMatchObject({
      title: 'Journée détection Korvel',
      invitee_uids: ['ana'],
      categories: ['U15'],
      max_participants: 30,
    });
  });

  it('goes back to the types with what was typed, and from there out', async () => {
    await show('coach');
    await press(/^Entraînement/);
    type('Ville', 'Bron');
    // The device's back button and the page's own both lead to the types first. The city typed
    // under one type is then found under the next.
    act(() => void fakeBackButton.press());
    await press(/^Match/);
    expect(screen.getByLabelText('Ville')).toHaveDisplayValue('Bron');
    type('Date (JJ/MM/AAAA)', '31/02/2027');
    await press('Créer et convoquer');
    await screen.findByText('Date invalide. Utilisez le format JJ/MM/AAAA.');
    await press('Retour');
    // The first press only leaves the form for the types; the second leaves the screen.
    expect(onBack).not.toHaveBeenCalled();
    await press('Retour');
    expect(onBack).toHaveBeenCalledTimes(1);
  });

  it('creates nothing while the club can’t be read, and loses nothing by it', async () => {
    // Set before the screen is rendered, so that its very first read of the members fails.
    kit.refuseQuery('memberships', 'PERMISSION_DENIED');
    await show('coach');
    await press(/^Entraînement/);
    await screen.findByRole('button', { name: 'Réessayer' });
    await press('Créer et convoquer');
    await told('Erreur', 'Création impossible.');
    expect(events()).toEqual([]);
    kit.repair();
    // Works on the same form without choosing the type again, which shows that the failure kept it
    // intact.
    expect((await submit())?.invitee_uids).toEqual(['ana', 'ben']);
  });
});

describe('a club', () => {
  it('is told what to mend, and then how many are convoked', async () => {
    await show('club');
    await press('Journée détection');
    // Each row is label, wrong value, right value, expected alert. The right value is put back
    // before the next row, so only one field is wrong at a time.
    for (const [label, wrong, right, title] of [
      ['Ville', ' ', 'Lyon', 'Champs requis'],
      ['Date (JJ/MM/AAAA)', '31/02/2026', '7-3-2026', 'Date invalide'],
      ['Date (JJ/MM/AAAA)', '04/03/2026', '7-3-2026', 'Cette date est passée'],
      ['Heure (14:00)', '25:00', '14h30', 'Heure invalide'],
      ['Places max', '1e5', '12', 'Indiquez un nombre de places'],
    ] as const) {
      type(label, wrong);
      await press('Créer et convoquer');
      await screen.findByRole('alert', { name: new RegExp(title) });
      type(label, right);
    }
    // Both teams are chosen, then U13 is added to the categories. Ben fits as a U13 and dan as a
    // Senior, while ana's U15 is not among them. Two teams leave team_id null.
    await press('U15 · 2');
    await press('Seniors · 1');
    await tick('U13');
    // Zero places is stored as null, as for an event without a limit.
    type('Places max', '0');
    expect(await submit()).toMatchObject({
      starts_at: new Date('2026-03-07T14:30'),
      team_id: null,
      invitee_uids: ['ben', 'dan'],
      categories: ['Seniors', 'U13'],
      max_participants: null,
    });
    await told('Événement créé', '2 personnes convoquées.');
  });

  it('hears of a refused write, and keeps its form', async () => {
    await show('club');
    await press('Réunion');
    type('Titre', 'Bureau');
    await press('Créer et convoquer');
    await told(
      'Personne n’est convoqué',
      'Choisissez une équipe ou des joueurs. Vous pouvez aussi les convoquer plus tard, depuis l’événement.',
    );
    // Declining to create an event without invitees must leave nothing stored. The test then picks
    // a team and goes on with the same form.
    act(() => kit.dialogs.press('Annuler'));
    expect(events()).toEqual([]);
    await press('Seniors · 1');
    // Refuses the write itself, after the members could be read: no callback may follow, and the
    // typed title must still be there.
    kit.failWrite('team_events');
    await press('Créer et convoquer');
    await told('Erreur', 'Accès refusé aux données. Réessayez ou contactez le support.');
    expect(onCreated).not.toHaveBeenCalled();
    expect(screen.getByLabelText('Titre')).toHaveDisplayValue('Bureau');
  });
});

test('a coach without a club convokes nobody', async () => {
  // Signs in without a club and skips show, so there are no teams to choose from.
  await kit.signIn('coach');
  await showInSession(<CreateTeamEventScreen onBack={onBack} onCreated={onCreated} />);
  await press('Journée détection');
  expect(await submit()).toMatchObject({ club_id: null, invitee_uids: [] });
  await told('Événement créé', "Partagez l'événement à votre effectif.");
});

test('an organizer, whom the backend would let, is turned away', async () => {
  await show('organizer');
  await press('Journée détection');
  await press('Créer et convoquer');
  await told('Convocations', 'Les convocations sont réservées aux comptes coach et club.');
  // The refusal must come before anything is written.
  expect(events()).toEqual([]);
});
