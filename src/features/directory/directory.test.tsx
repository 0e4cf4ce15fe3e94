/*
 * Runs the directory screens against a test backend that can be told to refuse queries or fail
 * writes. The tests follow one pattern: store people, sign in, show a screen, then check both what
 * is on screen and what was stored. Most of them look at failure: a list that can't be read, a
 * follow that is undone, notes that must survive.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { inClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { press, showInSession, told } from '@tests/session';
import { usersService } from '@/core/accounts/usersService';
import { PlayersListScreen } from './players/PlayersListScreen';
import { PlayerScoutingShortlistPanel } from './scouting/PlayerScoutingShortlistPanel';
import { CoachesListScreen } from './staff/CoachesListScreen';

const kit = startKit();
// Undoes the console.warn spies, which would otherwise silence warnings in later tests.
afterEach(() => jest.restoreAllMocks());

const nothing = () => {};

test('a directory that can’t be read says so, and fills when it can', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  await kit.person('player', { display_name: 'Inès Caron' });
  await kit.signIn('coach');
  // Set before the screen is shown, so that the very first read fails.
  kit.refuseQuery('user_cards');
  await showInSession(<PlayersListScreen onBack={nothing} onSelectPlayer={nothing} />);
  await screen.findByText('Réessayer');
  // A failed read must not pass for a directory without people.
  expect(screen.queryByText('Annuaire vide')).toBeNull();
  kit.repair();
  await press('Réessayer');
  await screen.findByText('Inès Caron');
});

test('a search by city goes on to the pages that hold its coaches', async () => {
  // Each coach is created a day after the one before, so coach 1, the only one in Nantua, is the
  // oldest and comes last when the newest lead.
  for (let day = 1; day <= 60; day++)
    kit.storeAccount(`coach${day}`, {
      role: 'coach',
      display_name: `Coach ${day}`,
      city: day === 1 ? 'Nantua' : 'Lyon',
      is_active: true,
      created_at: new Date(2026, 0, day),
    });
  await kit.signIn('player');
  await showInSession(<CoachesListScreen onBack={nothing} onSelect={nothing} />);
  // Waits for the first page before searching; the newest coach is on it.
  await screen.findByText('Coach 60');
  // Typed in lower case on purpose: the city is stored as 'Nantua'.
  fireEvent.changeText(screen.getByPlaceholderText('Rechercher un coach…'), 'nantua');
  // The text is matched whole, so 'Coach 10' would not satisfy this.
  await screen.findByText('Coach 1');
});

test('a supporter follows a player, and a failed follow is taken back', async () => {
  await kit.person('player', { display_name: 'Inès Caron' });
  await kit.signIn('supporter');
  await showInSession(<PlayersListScreen onBack={nothing} onSelectPlayer={nothing} />);
  await press('Ajouter Inès Caron aux favoris');
  await screen.findByRole('button', { name: 'Retirer Inès Caron des favoris' });
  // The button may turn before the write has landed, hence the wait.
  await waitFor(() => expect(kit.storedIn('follows')).toMatchObject([{ target_type: 'player' }]));
  // A followed player belongs in follows alone; nothing may be written to the favorites as well.
  expect(kit.storedIn('user_favorites')).toEqual([]);

  jest.spyOn(console, 'warn').mockImplementation();
  // From here the removal can't be stored, so the button has to return to 'Retirer' after the
  // error is told.
  kit.failWrite('follows');
  await press('Retirer Inès Caron des favoris');
  await told('Erreur', expect.any(String) as unknown as string);
  await screen.findByRole('button', { name: 'Retirer Inès Caron des favoris' });
});

test('a coach’s notes outlast a failed save', async () => {
  const { uid } = await kit.person('player', { display_name: 'Inès Caron' });
  const me = await kit.signIn('coach', { ...inClub('lyon'), is_verified: true });
  // The panel takes the player as others see them, but the staff member's full account.
  const [player, staff] = [await usersService.getPublicById(uid), await usersService.getById(me.uid)];
  // Narrows both lookups for the panel and stops the test with a clear message if one finds
  // nobody.
  if (!player || !staff) throw new Error('Nobody to show');
  await showInSession(<PlayerScoutingShortlistPanel staff={staff} clubId="lyon" player={player} scoutingScore={61} />);
  fireEvent.changeText(await screen.findByLabelText('Notes'), 'Vive et juste');
  jest.spyOn(console, 'warn').mockImplementation();
  kit.failWrite('club_shortlists');
  await press('Ajouter à la shortlist');
  await told('Erreur', expect.any(String) as unknown as string);
  // Read after the error was told, so it shows that the failure did not reset the field.
  expect(screen.getByLabelText('Notes').props.value).toBe('Vive et juste');
  kit.repair();
  await press('Ajouter à la shortlist');
  // The changed button name shows that the panel now knows the entry as stored.
  await screen.findByRole('button', { name: 'Mettre à jour' });
  // The entry lies under the club and then the player's uid. Its notes are those typed before the
  // failure, though nothing was typed again.
  expect(kit.backend.records.get(`club_shortlists/lyon/players/${uid}`)).toMatchObject({ notes: 'Vive et juste' });
});
