/*
 * Checks that the button entering a team stays disabled until the club's players have been read,
 * and that pressing it then stores one registration with all five of them. The read of the members
 * is held on a promise that the test resolves itself, which makes the waiting state last long
 * enough to be observed.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { inClub, storeClub } from '@tests/clubs';
import { startKit } from '@tests/kit';
import { userOf } from '@tests/people';
import { button, press, showInSession } from '@tests/session';
import { usersService } from '@/core/accounts/usersService';
import { TournamentDetailScreen } from './TournamentDetailScreen';

const kit = startKit();

test('a team is entered only once the club’s players are known', async () => {
  const { uid } = await kit.signIn('club', inClub('lyon'));
  storeClub(kit, 'lyon');
  const stamps = { created_at: new Date(), updated_at: new Date() };
  // Open and without registrations, so that the screen offers the entry form to this club.
  kit.backend.records.set('tournaments/cup', {
    ...{ title: 'Coupe', description: '', city: 'Bron', categories: ['U15'], max_teams: 4, entry_fee_cents: 0 },
    ...{ starts_at: new Date(Date.now() + 864e5), ends_at: null, status: 'open', organizer_uid: 'Lise' },
    ...{ organizer_name: 'Lise', registered_club_ids: [], registrations: [], pools: [], fixtures: [], standings: {} },
    ...stamps,
  });
  // Same club as the account and same category as the tournament. The five players are the count
  // expected at the end.
  for (let player = 0; player < 5; player++)
    await kit.person('player', { profile: { club_id: 'lyon', category: 'U15' } });
  // A placeholder for the type checker. The promise runs its function at once, so `arrive` is the
  // real resolver before anything can call it.
  let arrive = () => {};
  const line = new Promise<void>(resolve => {
    arrive = resolve;
  });
  // Taken before the spy replaces the method: the mock calls it later, and would call itself if it
  // looked the method up then.
  const read = usersService.listMembersByClubId;
  jest.spyOn(usersService, 'listMembersByClubId').mockImplementation(club => line.then(() => read(club)));
  await showInSession(
    <TournamentDetailScreen
      tournamentId="cup"
      profile={{ ...userOf('club', inClub('lyon')), uid }}
      onBack={jest.fn()}
    />,
  );
  expect(await screen.findByRole('button', { name: 'Inscrire l’équipe' })).toBeDisabled();

  // Releases the held read. The button changes only after promises and a render have run, hence
  // the wait.
  arrive();
  await waitFor(() => expect(button('Inscrire l’équipe')).toBeEnabled());
  await press('Inscrire l’équipe');
  await waitFor(() =>
    expect(kit.backend.records.get('tournaments/cup')).toMatchObject({
      registrations: [{ player_uids: { length: 5 } }],
    }),
  );
});
