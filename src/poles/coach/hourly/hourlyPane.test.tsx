/*
 * Tests the hourly pane from the outside: a coach signs in with the kit, the pane is shown, and
 * the outcome is read from the screen, the messages and the stored records. The cases are rates
 * out of bounds, opening and closing, a failed read, a request of the past, a payment that
 * overtakes a cancellation, and a coach who isn't checked.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { inClub } from '@tests/clubs';
import { storedUser } from '@tests/families';
import { startKit } from '@tests/kit';
import { press, showInSession, told } from '@tests/session';
import { CoachHourlyPane } from './CoachHourlyPane';

const kit = startKit();

/**
 * What is passed in comes last and so wins over the club's fields, as with is_verified below.
 */
async function open(over = {}) {
  const coach = await kit.signIn('coach', { ...inClub('lyon'), ...over });
  await showInSession(<CoachHourlyPane profile={storedUser(kit, coach)} />);
  return coach;
}
/**
 * Waits for the field, which isn't there until the stored offer has been read.
 */
const rateField = () => screen.findByLabelText('Tarif horaire en euros');

// 19 and 60,5 lie just beyond either bound, and the other two are no amounts at all.
test.each(['19', '60,5', 'abc', ''])('the rate "%s" is refused with its bounds, and stays in the field', async text => {
  await open();
  fireEvent.changeText(await rateField(), text);
  await press('Enregistrer');
  await screen.findByText('Indiquez un tarif entre 20 et 60 €/h.');
  expect((await rateField()).props.value).toBe(text);
  // The check comes before the command, so nothing reaches the store.
  expect(kit.storedIn('coach_hourly_profiles')).toEqual([]);
});

// With no offer stored, the first save takes available as true, which is why the row then reads
// "Fermer".
test('a first rate opens the slots, which close again without losing it', async () => {
  await open();
  fireEvent.changeText(await rateField(), '25,5');
  await press('Enregistrer');
  // The euro sign follows a no-break space, which a plain space in the expected text wouldn't
  // match.
  await told('Tarif enregistré', '25,50\u00A0€/h — visible pour les joueurs.');
  await press('Fermer les créneaux (masquer)');
  await told('Créneaux fermés', 'Vous n’apparaissez plus dans la liste des coachs à l’heure.');
  expect(kit.storedIn('coach_hourly_profiles')).toMatchObject([{ hourly_rate_eur: 25.5, available: false }]);
});

test('requests that can’t be read are no missing ones', async () => {
  const coach = await kit.person('coach', inClub('lyon'));
  // Refused before the pane is shown, so that its first read is the one that fails.
  kit.refuseQuery('coach_session_bookings', 'INTERNAL');
  await kit.signIn(coach);
  await showInSession(<CoachHourlyPane profile={storedUser(kit, coach)} />);
  await screen.findByRole('button', { name: 'Réessayer' });
  expect(screen.queryByText('Aucune demande pour l’instant.')).toBeNull();
});

test('a request shows its day with the year, and its length; one for a day that has passed is gone', async () => {
  const coach = await kit.person('coach', inClub('lyon'));
  const asked = { coach_uid: coach.uid, duration_min: 90, price_eur: 30, status: 'requested' };
  // Months count from zero in Date, so 2 is March and the first day reads 14/03/2099.
  const days = { Léa: new Date(2099, 2, 14), Tom: new Date(2020, 2, 14) };
  for (const [player_name, starts_at] of Object.entries(days))
    kit.backend.records.set(`coach_session_bookings/${player_name}`, { ...asked, player_name, starts_at });
  await kit.signIn(coach);
  await showInSession(<CoachHourlyPane profile={storedUser(kit, coach)} />);
  await press('Léa · 90 min · 30\u00A0€');
  await told('Demande de séance', 'Léa\nsam. 14/03/2099\n90 min · 30\u00A0€');
  expect(screen.queryByText(/^Tom/)).toBeNull();
});

test('a session that was paid meanwhile isn’t called off, and shows that it is paid', async () => {
  const coach = await kit.person('coach', inClub('lyon'));
  const booking = { coach_uid: coach.uid, player_name: 'Léa', starts_at: new Date(2099, 2, 14), price_eur: 30 };
  kit.backend.records.set('coach_session_bookings/b', { ...booking, status: 'accepted' });
  await kit.signIn(coach);
  await showInSession(<CoachHourlyPane profile={storedUser(kit, coach)} />);
  await press('Léa · Confirmé · 30\u00A0€');
  // Changed while the dialog is open: the pane still takes the session for accepted.
  kit.backend.records.update('coach_session_bookings/b', { status: 'paid' });
  // This is the choice that calls the session off. The button that just closes the dialog is
  // "Fermer".
  kit.dialogs.press('Annuler');
  // The refused change makes the hook read the list again, and that brings the paid status.
  await screen.findByRole('button', { name: 'Léa · Payé · 30\u00A0€' });
  expect(kit.dialogs.shown.at(-1)).toMatchObject({ title: 'Erreur' });
});

test('a coach whom nobody has checked learns how to become one', async () => {
  await open({ is_verified: false });
  await screen.findByText('Profil à vérifier');
  // This query doesn't wait, so it has to follow the card's appearance to mean anything.
  expect(screen.queryByLabelText('Tarif horaire en euros')).toBeNull();
});
