/** The club's panes at work, where a mistake would cost the office an evening. */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { inClub, storeClub, storeMembership, storeTeam } from '@tests/clubs';
import { storeEvent } from '@tests/events';
import { showInTab, type } from '@tests/friendlyScreens';
import { startKit } from '@tests/kit';
import { press, told } from '@tests/session';
import type { ReactElement } from 'react';
import { clubsService } from '@/core/clubs/clubsService';
import { useAuth } from '@/core/session/useAuth';
import { ClubShellNavProvider } from '@/kits/club/ClubShellNavProvider';
import { ClubThemeProvider } from '@/kits/club/look/ClubThemeProvider';
import { fakeShares } from '@/platform/share.fake';
import { staffNotificationsService } from '@/services/notices/staffNotificationsService';
import { ClubCommunicationScreen } from './communication/ClubCommunicationScreen';
import { PeopleForm } from './create/PeopleForm';
import { ClubHomeScreen } from './home/ClubHomeScreen';
import { ClubBrandColorsPanel } from './hub/colours/ClubBrandColorsPanel';
import { ClubFriendlyMatchesPanel } from './matches/ClubFriendlyMatchesPanel';
import { ClubTrainingsScreen } from './trainings/ClubTrainingsScreen';

const kit = startKit();
/**
 * Stands in for the shell's navigation. The tests share this one object, so its recorded calls
 * must be cleared between them.
 */
const nav = {
  requestNav: jest.fn(),
  openCreate: jest.fn(),
  openHelp: jest.fn(),
  signOut: jest.fn(),
  selectedTeamId: undefined,
  setSelectedTeamId: jest.fn(),
  selectedPlayerUid: undefined,
  setSelectedPlayerUid: jest.fn(),
};
// clearAllMocks forgets recorded calls but keeps implementations; undoing the spies is left to
// restoreAllMocks below. The club is stored here because the sign-in in show refers to it by
// default.
beforeEach(() => {
  jest.clearAllMocks();
  storeClub(kit, 'lyon');
});
// Puts back the methods that a test replaced, so a simulated network failure can't leak into the
// next test even when an assertion threw midway.
afterEach(() => jest.restoreAllMocks());

/**
 * Signs in before rendering, so the pane finds a session from its first render. Pass {} as over
 * for an account without a club.
 */
async function show(pane: ReactElement, over = inClub('lyon')) {
  const person = await kit.signIn('club', over);
  await showInTab(
    <ClubThemeProvider>
      <ClubShellNavProvider {...nav}>{pane}</ClubShellNavProvider>
    </ClubThemeProvider>,
  );
  return person;
}
/**
 * Reads the backend's record itself, so an assertion on it proves what was written and not just
 * what the screen shows.
 */
const stored = (path: string) => kit.backend.records.get(path);
const radio = (name: string) => screen.findByRole('radio', { name });

describe('the home', () => {
  it('offers a retry, not the foundation of a second club, when the club can’t be read', async () => {
    const read = jest.spyOn(clubsService, 'getById').mockRejectedValue(new Error('Pas de réseau.'));
    await show(<ClubHomeScreen />);
    await screen.findByText('Impossible de charger');
    // Checked after the error text has appeared; earlier, the button could be missing merely
    // because the pane was still loading.
    expect(screen.queryByText('Créer mon club')).toBeNull();
    // The real read must be back before the retry is pressed, or the second attempt would fail as
    // well.
    read.mockRestore();
    await press('Réessayer');
    await screen.findByRole('header', { name: 'FC lyon' });
  });

  it('leads to the teams to create the first one, without a form over them', async () => {
    await show(<ClubHomeScreen />);
    await press('Créer une équipe');
    await press(/Créer la première équipe/);
    // Two different buttons were pressed, and each must ask for the teams pane: hence two equal
    // calls.
    expect(nav.requestNav.mock.calls).toEqual([['teams'], ['teams']]);
    expect(nav.openCreate).not.toHaveBeenCalled();
  });

  it('asks a new club for its papers first', async () => {
    const isNew = { verification_status: 'PENDING', is_verified: false, onboarding_documents_submitted: false };
    await show(<ClubHomeScreen />, { ...inClub('lyon'), ...isNew });
    const [first] = await screen.findAllByRole('button', { name: /justificatif|première équipe/ });
    // The leading 1 is part of the button's text, so this checks both that the papers come first
    // on screen and that they are numbered first.
    expect(first).toHaveTextContent(/^1Envoyer votre justificatif/);
  });

  it('lets an account without a club found one', async () => {
    await show(<ClubHomeScreen />, {});
    await screen.findByText('Hors club');
    await press('Créer mon club');
    await screen.findByRole('header', { name: 'Créer un club' });
  });
});

it('invites a coach who isn’t on Korvel yet by a referral link that names the club', async () => {
  await show(<PeopleForm action="coach" onClose={jest.fn()} onDone={jest.fn()} />);
  type('Rechercher', 'Zoé');
  await press('Chercher');
  await screen.findByText('Aucun coach de ce nom sur Korvel.');
  await press('Partager un lien d’invitation');
  await waitFor(() => expect(fakeShares.shared).toHaveLength(1));
  // The pattern wants a code of eight characters, capitals or the digits 2 to 9; a 0 or a 1 within
  // them would fail.
  expect(fakeShares.shared[0]?.message).toMatch(/^Rejoins FC lyon sur Korvel avec mon code [A-Z2-9]{8}/);
});

describe('a training’s roll', () => {
  async function players(...names: string[]) {
    storeTeam(kit, 'u13', 'lyon');
    // Promise.all keeps the order of names, so the caller can destructure the uids in the order in
    // which it named the players.
    return Promise.all(
      names.map(async display_name => {
        const { uid } = await kit.person('player', { display_name, ...inClub('lyon') });
        storeMembership(kit, uid, 'lyon', uid, { status: 'active', team_id: 'u13' });
        return uid;
      }),
    );
  }
  const openRoll = () => press('Présences');

  it('keeps every player of the club on the sheet when nobody was convoked', async () => {
    const [ana = '', bo = ''] = await players('Ana', 'Bo');
    // The event is stored without invitees, so the players on the sheet can't come from a
    // convocation.
    storeEvent(kit, 'roll');
    await show(<ClubTrainingsScreen />);
    await openRoll();
    fireEvent.press(await radio('Ana : Présent'));
    // One of two players is marked present, hence 1/2 and 50%. Waiting for it makes sure that the
    // first mark has reached the screen before the second is pressed.
    await screen.findByText('1/2 · 50%');
    fireEvent.press(await radio('Bo : En retard'));
    // Both marks must stand together, so the second can't have replaced the first, and marking
    // players must not add them to the invitees.
    await waitFor(() =>
      expect(stored('team_events/roll')).toMatchObject({
        attendance_marks: { [ana]: 'present', [bo]: 'late' },
        invitee_uids: [],
      }),
    );
  });

  it('takes a mark back, and shows why one is refused', async () => {
    const [ana = ''] = await players('Ana');
    storeEvent(kit, 'roll', { invitee_uids: [ana] });
    await show(<ClubTrainingsScreen />);
    await openRoll();
    fireEvent.press(await radio('Ana : Présent'));
    await screen.findByText('Pointage : Présent');
    // A press on a disabled radio would do nothing, so the test waits until it is enabled again.
    await waitFor(async () => expect(await radio('Ana : En attente')).toBeEnabled());
    fireEvent.press(await radio('Ana : En attente'));
    // Going back to "En attente" removes the player's key from the marks instead of storing a
    // pending mark; the pending state is found in rsvps.
    await waitFor(() => expect(stored('team_events/roll')?.attendance_marks).toEqual({}));
    expect(stored('team_events/roll')?.rsvps).toEqual({ [ana]: 'pending' });

    // The report is locked in the backend while the sheet is open, so the next mark is refused on
    // saving and the reason must reach the user.
    kit.backend.records.update('team_events/roll', { match_report_finalized_at: new Date() });
    await waitFor(async () => expect(await radio('Ana : Absent')).toBeEnabled());
    fireEvent.press(await radio('Ana : Absent'));
    await told('Présence', 'Le rapport de match est verrouillé.');
  });
});

it('colours that were stored are told as stored, although the reload after it failed', async () => {
  // Passed as onSaved: the colours are written, then what follows the saving fails.
  const reload = jest.fn().mockRejectedValue(new Error('Pas de réseau.'));
  jest.spyOn(console, 'warn').mockImplementation();
  await show(<ClubBrandColorsPanel onSaved={reload} />);
  fireEvent.changeText(await screen.findByLabelText('Couleurs souhaitées'), 'mix bleu et or');
  await press('Analyser avec le copilote');
  await waitFor(() => expect(kit.dialogs.shown.at(-1)?.title).toBe('Appliquer ces couleurs ?'));
  // The dialog's button is pressed outside the rendered tree, so act is needed to let the
  // resulting state updates finish.
  await act(async () => kit.dialogs.press('Appliquer'));
  await screen.findByText(/^Couleurs enregistrées/);
  expect(reload).toHaveBeenCalled();
  // The one dialog is the confirmation; a second would mean that the failed reload was reported as
  // a failure to save.
  expect(kit.dialogs.shown).toHaveLength(1);
  expect(stored('clubs/lyon')).toMatchObject({ primary_color: '#1E88E5', secondary_color: '#FFD60A' });
});

it('alerts that can’t be read are not told as none', async () => {
  jest.spyOn(staffNotificationsService, 'readInbox').mockRejectedValue(new Error('Pas de réseau.'));
  await show(<ClubCommunicationScreen />);
  await screen.findByText('Pas de réseau.');
  // The failed inbox must not take the rest of the pane down with it.
  await screen.findByText('Flash Info Club');
});

/**
 * The panel needs a profile, so nothing is rendered until the session has one.
 */
function Friendlies() {
  const { profile } = useAuth();
  return profile ? <ClubFriendlyMatchesPanel clubId="lyon" clubName="FC Lyon" profile={profile} /> : null;
}

describe('a friendly proposed by name', () => {
  // Each use also checks that a wrong date is refused. 30 February doesn't exist, so the message
  // appears and nothing is stored; with 28 February the same form goes through.
  async function propose(opponent: string) {
    await show(<Friendlies />);
    fireEvent.press(await screen.findByRole('tab', { name: '+ Proposer' }));
    type('Nom du club adversaire (vide = tableau ouvert)', opponent);
    type('Ville', 'Bron');
    type('Heure (ex: 15h00)', '14h30');
    type('Date (JJ/MM/AAAA)', '2099-02-30');
    await press("Envoyer l'invitation");
    await screen.findByText('Date invalide. Utilisez le format JJ/MM/AAAA.');
    expect(kit.storedIn('friendly_matches')).toEqual([]);
    type('Date (JJ/MM/AAAA)', '2099-02-28');
    await press("Envoyer l'invitation");
  }

  it('is an invitation when a club has this name', async () => {
    storeClub(kit, 'bron', { name: 'Étoile de Bron' });
    // Typed without the accent or capitals and with spaces around it, the name must still find
    // "Étoile de Bron".
    await propose(' etoile de bron ');
    await told('Invitation envoyée', 'Invitation directe envoyée à Étoile de Bron.');
    expect(kit.storedIn('friendly_matches')).toMatchObject([{ status: 'INVITED', opponent_club_id: 'bron' }]);
  });

  it('is on the open board when none has, and says so', async () => {
    await propose('Inconnus');
    await told(
      'Invitation envoyée',
      'Aucun club « Inconnus » n’a été trouvé sur Korvel. Match publié sur le tableau ouvert.',
    );
    // The typed name is kept on the open match, although no club carries it.
    expect(kit.storedIn('friendly_matches')).toMatchObject([{ status: 'OPEN', opponent_club_name: 'Inconnus' }]);
  });

  it('invites neither of two clubs with this name, and says why', async () => {
    // With two clubs of the same name the choice would be arbitrary, so the match goes to the open
    // board and the message tells why.
    for (const id of ['nord', 'sud']) storeClub(kit, id, { name: 'AS Saint-Martin' });
    await propose('AS Saint-Martin');
    await told(
      'Invitation envoyée',
      'Plusieurs clubs s’appellent « AS Saint-Martin ». Match publié sur le tableau ouvert.',
    );
    expect(kit.storedIn('friendly_matches')).toMatchObject([{ status: 'OPEN' }]);
  });
});
