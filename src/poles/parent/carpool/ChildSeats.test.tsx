/*
 * Renders the seats of a signed-in parent's child from stored records, one car at an event and one
 * standalone ride, then refuses both through the dialog and checks what is left in storage.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { inMinutes, storeEvent } from '@tests/events';
import { storedUser } from '@tests/families';
import { startKit } from '@tests/kit';
import { car, clubChildOf, LEA, seat } from '@tests/rides';
import { press, showInSession } from '@tests/session';
import { toLinkedMinor } from '@/services/guardians/linkedMinors';
import { ChildSeats } from './ChildSeats';

const kit = startKit();

test('a mother sees who drives her daughter, to an event and elsewhere, and refuses', async () => {
  const mother = await kit.signIn('parent');
  const child = await kit.person('player', { ...LEA, ...clubChildOf(mother.email) });
  const driver = await kit.person('parent', { display_name: 'Karim Benali' });
  // A second passenger shares the car, so the final check can tell that the refusal frees the
  // child's seat and no other.
  const passengers = [seat('tom'), seat(child.uid)];
  // The staff have chosen the driver, and written whatever name they liked.
  const slot = car(driver.uid, { driver_name: 'Maman', volunteered: false, meeting_place: 'Gare', passengers });
  // The slot's driver name differs from the account's, so finding the account's name on screen
  // proves which one is shown.
  storeEvent(kit, 'derby', { title: 'Derby', invitee_uids: [child.uid], carpool_slots: [slot] });
  // The pending seat must read "Place demandée", and a departure in 60 minutes keeps the ride
  // among the upcoming ones.
  kit.backend.records.set('carpool_offers/stage', {
    driver_uid: 'paul',
    driver_name: 'Paul',
    club_only: true,
    title: 'Stage',
    departs_at: inMinutes(60),
    seats: 3,
    status: 'open',
    passengers: [{ ...seat(child.uid), status: 'pending' }],
    passenger_uids: [child.uid],
  });
  const profile = storedUser(kit, child);
  await showInSession(<ChildSeats child={{ ...toLinkedMinor(profile), profile }} />);
  await screen.findByText('Léa avec Karim Benali');
  await screen.findByText('Place demandée');
  // Each refusal waits for its card to go before the next one starts.
  for (const name of ['Karim Benali', 'Paul']) {
    await press(`Refuser le trajet avec ${name}`);
    await waitFor(() => kit.dialogs.press('Refuser'));
    await waitFor(() => expect(screen.queryByText(`Léa avec ${name}`)).not.toBeOnTheScreen());
  }
  // toMatchObject compares array lengths, so a passenger left behind in either car would fail the
  // test.
  const aboard = kit.backend.records.get('team_events/derby')?.carpool_slots;
  expect([aboard, kit.storedIn('carpool_offers')]).toMatchObject([
    [{ passengers: [seat('tom')] }],
    [{ passengers: [] }],
  ]);
});
