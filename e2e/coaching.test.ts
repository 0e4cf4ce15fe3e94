/** A player books a session with a coach, the coach accepts it, and it is paid once. */
import { uid } from '../backend/demo/people.ts';
import { journey, serveApplication } from './browser';
import { phoneOf } from './phones';
import { button, hears, openPane, openTab, shownText } from './steps';

const application = serveApplication();
const PLAYER = 'Hugo Delmas';
const COACH = 'Nicolas Ferrand';

/**
 * Other players' bookings are left out. The expectations compare whole arrays, so a second booking
 * by this player would fail them even if it had the right fields.
 */
const bookings = () =>
  application.backend.records
    .list('coach_session_bookings')
    .map(({ data }) => data)
    .filter(({ player_uid }) => player_uid === uid(PLAYER));
/**
 * Both the recipient and the player are checked, so that notices about other people do not disturb
 * the counts of one and then two.
 */
const noticesToCoach = () =>
  application.backend.records
    .list('staff_notifications')
    .filter(({ data }) => data.recipient_uid === uid(COACH) && data.player_uid === uid(PLAYER));

journey('an adult books a session, the coach accepts, and it is paid once', async () => {
  const player = await phoneOf(application, PLAYER, 'Joueur');
  await openTab(player, 'plus');
  await button(player, /^Entraînement/).click();
  await button(player, 'Réserver une séance').click();
  await button(player, COACH).click();

  // This date has the right shape but is not in the calendar, since February has no 31st day. The
  // form must refuse it and stay open for the correction.
  await player.getByLabel('Date (jj/mm/aaaa)').fill('31/02/2099');
  await button(player, 'Demander la séance').click();
  await shownText(player, 'Indique une date jj/mm/aaaa.').waitFor();
  await player.getByLabel('Date (jj/mm/aaaa)').fill('12/09/2099');
  await player.getByRole('radio', { name: '90 min' }).click();
  // The double click stands for an impatient tap: it must leave one booking and one notice, as the
  // two expectations below verify.
  await button(player, 'Demander la séance').dblclick();
  await hears(player, 'Demande envoyée');
  await shownText(player, '12/09/2099 · Demande').waitFor();
  expect(bookings()).toMatchObject([{ status: 'requested', price_eur: 48, coach_uid: uid(COACH) }]);
  expect(noticesToCoach()).toHaveLength(1);

  const coach = await phoneOf(application, COACH, 'Coach');
  await openPane(coach, 'plus');
  await button(coach, 'Coaching perso').click();
  await button(coach, `${PLAYER} · 90 min · 48 €`).click();
  await button(coach, 'Accepter').click();
  await button(coach, `${PLAYER} · Confirmé · 48 €`).waitFor();

  // The hub reads the bookings when it is opened.
  await player.keyboard.press('Escape');
  await button(player, /^Entraînement/).click();
  // The wait for the window starts before the click and is awaited after it. Started later, it
  // could miss a window that had already opened; awaited here, it would block the click that opens
  // it.
  const opened = player.waitForEvent('popup');
  await button(player, 'Payer 48 €').click();
  const payment = await opened;
  await payment.getByRole('button', { name: 'Payer' }).click();
  await hears(player, 'Séance payée. Le coach est notifié.');
  await shownText(player, '12/09/2099 · Payé').waitFor();
  // `count()` answers at once, so this check relies on the wait for "Payé" just above it.
  expect(await player.getByRole('button', { name: 'Payer 48 €' }).count()).toBe(0);
  expect(bookings()).toMatchObject([{ status: 'paid' }]);
  // The coach has had one notice for the request and one for the payment; accepting the session
  // added none.
  expect(noticesToCoach()).toHaveLength(2);
});
