/*
 * Drives the proposal form as a user would, then compares the records in the test kit's store with
 * what was typed. `showToCoach` brings the form to a state that can be sent once a club is
 * invited, and the tests change one thing from there. They cover an invitation, an open offer,
 * people without a club, refusals, invalid fields and failures of the backend.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { inClub, storeClub, storeTeam } from '@tests/clubs';
import { choose, showInTab, type } from '@tests/friendlyScreens';
import { startKit } from '@tests/kit';
import { button, press, told } from '@tests/session';
import { ProposeMatchScreen } from './ProposeMatchScreen';

const kit = startKit();
const onCreated = jest.fn();
beforeEach(() => onCreated.mockClear());

const SEND = 'Envoyer l’invitation';
const LYON = { latitude: 45.76, longitude: 4.84 };
const BRON = { latitude: 45.73, longitude: 4.91 };

const matches = () => kit.storedIn('friendly_matches');
/**
 * Finds the send button once it is enabled again. Tests wait for it after a send, so that the
 * submission has settled before they read the store.
 */
const isFree = () => screen.findByRole('button', { name: SEND, disabled: false });

/**
 * Returns when no loading label is left, so that tests don't type into a form that is still
 * filling itself.
 */
async function show() {
  await showInTab(<ProposeMatchScreen onBack={jest.fn()} onCreated={onCreated} />);
  await waitFor(() => expect(screen.queryAllByLabelText('Chargement').length).toBe(0));
}

/**
 * `account` is spread last and can override the coach's defaults, for instance to add a position.
 * The three clubs differ on purpose: Bron has a position, "perdu" has none, and Lyon is the
 * coach's own. The date is typed once the club's name is shown, and "1-2-2030" stands for 1
 * February.
 */
async function showToCoach(account = {}) {
  const coach = await kit.signIn('coach', { ...inClub('lyon'), ...account });
  storeClub(kit, 'lyon');
  storeClub(kit, 'bron', { city: 'Bron', location: BRON });
  storeClub(kit, 'perdu', { city: 'Ailleurs' });
  storeTeam(kit, 'filles', 'lyon', { name: 'Filles A', category: 'U15 F' });
  await show();
  await screen.findByDisplayValue('FC lyon');
  type('Date souhaitée', '1-2-2030');
  return coach;
}

/**
 * The pattern is tied to the start of the label alone, so whatever follows the club's name doesn't
 * matter.
 */
async function invite(club: string) {
  await press('Rechercher des clubs');
  await choose(new RegExp(`^FC ${club}`));
}

it('invites a club once, with all that was chosen', async () => {
  const { uid } = await showToCoach({ location: LYON });
  await choose('Filles A');
  // Choosing a team also chooses its category.
  expect(screen.getByRole('radio', { name: 'U15 F' })).toBeChecked();
  // A blank place lets the invited club's city take over: "Bron" is stored below. A place already
  // filled in stays, as the next test shows with "Lyon".
  type('Lieu', ' ');
  await invite('bron');
  expect(screen.queryByText('FC perdu')).toBeNull();
  screen.getByText('Invité : FC bron (Bron)');
  type('Créneau horaire', ' 18h30 ');
  for (const option of ['Extérieur', 'Préparation', 'Compétition']) await choose(option);
  type('Commentaires', ' Arbitre fourni ');
  // Both presses come without a wait between them, so the second lands while the first is still
  // being sent. It must not create another match.
  const send = button(SEND);
  fireEvent.press(send);
  fireEvent.press(send);
  await told('Invitation envoyée', 'Le club FC bron a reçu votre invitation.');
  await isFree();
  expect(onCreated).toHaveBeenCalledTimes(1);
  // `toMatchObject` also compares the length of an array, so this proves that a single match was
  // stored. The texts typed with spaces around them are stored trimmed, and month 1 of a `Date` is
  // February.
  expect(matches()).toMatchObject([
    {
      status: 'INVITED',
      requester_uid: uid,
      requester_club_id: 'lyon',
      requester_club_name: 'FC lyon',
      requester_team_id: 'filles',
      requester_team_label: 'Filles A',
      opponent_club_id: 'bron',
      opponent_club_name: 'FC bron',
      category: 'U15 F',
      city: 'Bron',
      date: new Date(2030, 1, 1),
      time_label: '18h30',
      venue_side: 'away',
      match_kind: 'preparation',
      level: 'Compétition',
      level_type: 'competition',
      message: 'Arbitre fourni',
      location: BRON,
    },
  ]);
});

it.each([
  ['nowhere', {}, null],
  [
    'near its proposer, but not at their door',
    { location: { latitude: 45.76412, longitude: 4.83571 } },
    { latitude: 45.76, longitude: 4.84 },
  ],
])('puts a match against a club without a position %s', async (_, account, location) => {
  await showToCoach(account);
  // With a distance of 0, a club without a position can still be found and invited.
  type('Distance max (km)', '0');
  await invite('perdu');
  await press(SEND);
  await told('Invitation envoyée', 'Le club FC perdu a reçu votre invitation.');
  await isFree();
  expect(matches()).toMatchObject([{ city: 'Lyon', location }]);
});

it('asks once before it offers the match to every club', async () => {
  await showToCoach();
  await invite('bron');
  await press('Retirer');
  // An empty time is accepted and stored as the usual 15:00, unlike a malformed one.
  type('Créneau horaire', '');
  await press(SEND);
  // The second press comes while the question is open, and must not open another.
  await press(SEND);
  expect(kit.dialogs.shown).toMatchObject([{ title: 'Club adverse' }]);
  kit.dialogs.press('Annuler');
  // The form takes a moment to notice the cancelled question, so the press is repeated until a
  // second dialog appears.
  await waitFor(async () => {
    await press(SEND);
    expect(kit.dialogs.shown).toHaveLength(2);
  });
  expect(matches()).toEqual([]);
  kit.dialogs.press('Publier ouvert');
  await told('Proposition publiée', 'Votre proposition est visible dans les matchs amicaux.');
  await isFree();
  expect(matches()).toMatchObject([
    { status: 'OPEN', opponent_club_id: null, requester_team_label: null, time_label: '15:00', category: 'Seniors' },
  ]);
});

// Without a club, the user's uid serves as the club id and their display name as the club's name.
it('lets an organizer without a club propose in their own name', async () => {
  const { uid } = await kit.signIn('organizer', { display_name: 'Comité' });
  storeClub(kit, 'bron', { city: 'Bron' });
  await show();
  await screen.findByLabelText('Nom d’équipe');
  type('Nom d’équipe', ' Sélection ');
  type('Date souhaitée', '01/02/2030');
  await invite('bron');
  await press(SEND);
  await waitFor(() => expect(onCreated).toHaveBeenCalled());
  await isFree();
  expect(matches()).toMatchObject([
    { requester_club_id: uid, requester_club_name: 'Comité', requester_team_label: 'Sélection' },
  ]);
});

// An undefined role stands for a guest. The banner is for guests, while a signed-in player learns
// of the refusal on sending.
it.each([
  [undefined, 'Connexion requise', 'Connectez-vous pour proposer un match.'],
  ['player', 'Permission', 'Seuls les clubs et coachs autorisés peuvent proposer un match à un autre club.'],
] as const)('turns away %s with "%s"', async (role, title, message) => {
  if (role) await kit.signIn(role);
  await show();
  expect(screen.queryAllByText('Connectez-vous pour proposer un match à un autre club.')).toHaveLength(role ? 0 : 1);
  await press(SEND);
  await told(title, message);
});

// Each row spoils one field of a form that could otherwise be sent. 31 February has the right
// format but doesn't exist, and 99:99 is out of range.
it.each([
  ['Votre club', ' ', 'Champs requis', 'Indiquez votre club et le lieu.'],
  ['Lieu', '', 'Champs requis', 'Indiquez votre club et le lieu.'],
  ['Date souhaitée', '31/02/2030', 'Date invalide', 'Utilisez le format jj/mm/aaaa.'],
  ['Créneau horaire', '99:99', 'Heure invalide', 'Indiquez une heure entre 00:00 et 23:59.'],
])('sends nothing while %s holds "%s"', async (field, text, title, message) => {
  await showToCoach();
  await invite('bron');
  type(field, text);
  await press(SEND);
  await screen.findByRole('alert', { name: `${title}. ${message}` });
  expect(matches()).toEqual([]);
});

it('keeps the form and the clubs found through failures', async () => {
  await showToCoach();
  await invite('bron');
  kit.refuseQuery('clubs', 'PERMISSION_DENIED');
  type('Nom / ville', 'FC'); // the list without a text is still followed, and needs no new read
  await press('Rechercher des clubs');
  await screen.findByText('Réessayer');
  screen.getByText('FC perdu');

  // The write fails once the form is complete. After the repair the same form is sent again with
  // nothing retyped, which shows that the invited club was kept.
  kit.failWrite('friendly_matches');
  await press(SEND);
  await waitFor(() => expect(kit.dialogs.shown.at(-1)?.title).toBe('Erreur'));
  expect(onCreated).not.toHaveBeenCalled();
  kit.repair();
  await press(SEND);
  await waitFor(() => expect(onCreated).toHaveBeenCalled());
  await isFree();
  expect(matches()).toMatchObject([{ opponent_club_id: 'bron' }]);
});
