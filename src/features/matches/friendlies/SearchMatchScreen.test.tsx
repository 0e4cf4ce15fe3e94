/*
 * Checks the board of open offers against a store filled by `storeOffer`: which action each card
 * has, how the filters combine, what a failed read leaves on screen, and whom "Contacter" reaches.
 * Cards are found by their label, the name of the club that made the offer.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { inClub, storeClub } from '@tests/clubs';
import { card, choose, pressOn, showInTab, storeOffer, type } from '@tests/friendlyScreens';
import { startKit } from '@tests/kit';
import { press, told } from '@tests/session';
import { SearchMatchScreen } from './SearchMatchScreen';

const kit = startKit();
const onAccepted = jest.fn();
beforeEach(() => onAccepted.mockClear());

const NOTHING = 'Aucun match ouvert pour ces critères.';
const show = () => showInTab(<SearchMatchScreen onBack={jest.fn()} onAccepted={onAccepted} />);
/**
 * Compares the labels in the order of the screen, so it checks sorting as well as filtering. It
 * retries until they match, since a changed level needs a new read.
 */
const listed = (...clubs: string[]) =>
  waitFor(() => expect(screen.queryAllByLabelText(/^FC /).map(({ props }) => props['aria-label'])).toEqual(clubs));

it('lets a club take an offer, but not its own or a taken one', async () => {
  await kit.signIn('coach', inClub('lyon'));
  storeClub(kit, 'lyon');
  storeOffer(kit, 'own', 'lyon');
  storeOffer(kit, 'taken', 'vienne', { status: 'ACCEPTED' });
  storeOffer(kit, 'open', 'bron');
  await show();
  // One card for each case: the club's own offer, one already taken, and one still open.
  (await card('FC lyon')).getByText('Votre proposition');
  (await card('FC vienne')).getByText('Contacter');
  (await card('FC bron')).getByText('Disponible le sam. 16 mars · 18:00');
  await pressOn('FC bron', 'Accepter');
  // The accepted offer stays on the board, and its action turns from accepting to contacting.
  await (await card('FC bron')).findByRole('button', { name: 'Contacter', disabled: false });
  expect(onAccepted).toHaveBeenCalledTimes(1);
  expect(kit.backend.records.get('friendly_matches/open')).toMatchObject({
    status: 'ACCEPTED',
    opponent_club_id: 'lyon',
  });
});

it('asks a guest to sign in', async () => {
  storeOffer(kit, 'open', 'bron');
  await show();
  await pressOn('FC bron', 'Se connecter');
  await told('Connexion requise', 'Connectez-vous pour contacter l’organisateur.');
});

it('narrows the board by level, by text and in the sheet', async () => {
  storeOffer(kit, 'a', 'bron');
  // Albi's match in June comes after Bron's in March, so the order by club name differs from the
  // first one.
  storeOffer(kit, 'b', 'albi', { city: 'Albi', level: 'Mixte', level_type: 'mixte', date: new Date(2030, 5, 1) });
  await show();
  await listed('FC bron', 'FC albi');
  await choose('Mixte');
  await listed('FC albi');
  await choose('Tous');
  await press('Filtres');
  await choose('Club');
  await listed('FC albi', 'FC bron');
  fireEvent.changeText(screen.getByPlaceholderText('Filtrer par ville…'), 'bro');
  await press('Appliquer');
  await listed('FC bron');
  // The city from the sheet still applies: "bro" and "albi" together match nothing.
  type('Ville, club, niveau…', 'albi');
  screen.getByText(NOTHING);
});

it('tells a failed load from an empty board', async () => {
  storeOffer(kit, 'open', 'bron');
  kit.refuseQuery('friendly_matches', 'PERMISSION_DENIED');
  await show();
  await screen.findByText('Réessayer');
  // The empty text would claim that there are no offers, which a failed read can't know.
  expect(screen.queryByText(NOTHING)).toBeNull();
  kit.repair();
  await press('Réessayer');
  await listed('FC bron');
});

it('keeps the offers last shown when the search for another level fails', async () => {
  storeOffer(kit, 'open', 'bron');
  await show();
  await listed('FC bron');
  kit.refuseQuery('friendly_matches', 'PERMISSION_DENIED');
  await choose('Mixte');
  await screen.findByText('Réessayer');
  await listed('FC bron');
  kit.repair();
  // The retry reads the newly chosen level, so its empty result now replaces the old offers.
  await press('Réessayer');
  await screen.findByText(NOTHING);
});

describe('contacting a club', () => {
  it('opens a conversation with its owner when the offer names nobody', async () => {
    // The owner needs a stored profile, or the contact would be refused as in the "gone" case
    // below.
    const owner = await kit.person('club');
    const { uid } = await kit.signIn('coach');
    storeClub(kit, 'bron', { owner_uid: owner.uid });
    storeOffer(kit, 'taken', 'bron', { status: 'ACCEPTED' });
    await show();
    await pressOn('FC bron', 'Contacter');
    // The chat's element is empty until a conversation is open, then holds its id.
    await waitFor(() => expect(screen.getByTestId('chat')).not.toHaveTextContent(/^$/));
    const [thread] = kit.backend.records.list('message_threads');
    expect(screen.getByTestId('chat')).toHaveTextContent(String(thread?.id));
    expect(thread?.data.participant_ids).toEqual(expect.arrayContaining([uid, owner.uid]));
  });

  it.each([
    ['nobody', 'Contact indisponible', 'Organisateur introuvable pour ce match.'],
    ['gone', 'Contact indisponible', 'Profil organisateur introuvable.'],
    ['self', 'Information', 'Il s’agit de votre propre proposition.'],
  ])('says why not when the organizer is %s', async (who, title, message) => {
    const { uid } = await kit.signIn('coach');
    // "gone" is a uid without a profile, and "nobody" has no entry here and falls to null. The
    // table is built in the test because the coach's uid isn't known before signing in.
    const requester_uid = { gone: 'gone', self: uid }[who] ?? null;
    storeOffer(kit, 'taken', 'bron', { status: 'ACCEPTED', requester_uid });
    await show();
    await pressOn('FC bron', 'Contacter');
    await told(title, message);
  });
});
