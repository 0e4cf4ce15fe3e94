/** Lists under a double tap, and when the network drops and returns. */
import type { Page } from 'playwright-core';
import { uid } from '../backend/demo/people.ts';
import { journey, serveApplication } from './browser';
import { phoneOf } from './phones';
import { button, clickWhenEnabled, openTab, refresh, shownText } from './steps';

const application = serveApplication();
const NO_NETWORK = 'Pas de réseau. Vérifiez votre connexion.';
const SESSIONS = ['Séance 1', 'Séance 2', 'Séance 3'];

const events = () => application.backend.records.list('team_events');
const card = (page: Page, title: string) => page.getByRole('group', { name: title });

/** Three convocations of the same height are all that this player has to answer. */
async function convoked(name: string): Promise<Page> {
  const { records } = application.backend;
  const player = uid(name);
  const own = events().filter(({ data }) => Array.isArray(data.invitee_uids) && data.invitee_uids.includes(player));
  // The player's existing events lose all their invitees and answers, so that no other convocation
  // stands among the three created below.
  for (const { id, data } of own) records.set(`team_events/${id}`, { ...data, invitee_uids: [], rsvps: {} });
  // An event of this coach serves as the template; the fields that matter here are overwritten. If
  // there were none, the spread would add nothing.
  const ofOwnCoach = events().find(({ data }) => data.organizer_uid === uid('Olivier Brissac'));
  SESSIONS.forEach((title, index) => {
    // Indexes 0 to 2 give starts two, three and four days from now, so all three are still to
    // come.
    const starts_at = new Date(Date.now() + (index + 2) * 86_400_000);
    const invited = { invitee_uids: [player], rsvps: { [player]: 'pending' } };
    // The id is made of the player and the index, and answersOf rebuilds the same path to read the
    // answers back.
    records.set(`team_events/${player}-${index}`, {
      ...ofOwnCoach?.data,
      ...invited,
      event_type: 'training',
      title,
      starts_at,
    });
  });
  const page = await phoneOf(application, name, 'Joueur');
  await openTab(page, 'matchs');
  await page
    .getByRole('tab', { name: /^Convoc/ })
    .first()
    .click();
  await card(page, 'Séance 3').waitFor();
  return page;
}

/**
 * Answers come in the order of SESSIONS. Object() turns a missing record or a missing rsvps into
 * an empty object, so the result is undefined there instead of an exception.
 */
const answersOf = (name: string) =>
  SESSIONS.map(
    (_, index) => Object(application.backend.records.get(`team_events/${uid(name)}-${index}`)?.rsvps)[uid(name)],
  );

const answered = (page: Page, title: string) => card(page, title).getByRole('button', { name: 'Non', pressed: true });

journey('a second tap on "Non" finds the same card, which stays with its answer', async () => {
  const page = await convoked('Noah Gaudry');
  const first = card(page, 'Séance 1').getByRole('button', { name: 'Non' });
  // Both taps land on the same spot. If the card left the list after the first, a neighbour of
  // equal height could slide under the second and be answered by mistake.
  await first.dblclick();
  await answered(page, 'Séance 1').waitFor();
  await clickWhenEnabled(card(page, 'Séance 3').getByRole('button', { name: 'Non' }));
  await answered(page, 'Séance 3').waitFor();
  // The 'pending' in the middle shows that the second tap reached no neighbour.
  expect(answersOf('Noah Gaudry')).toEqual(['no', 'pending', 'no']);
});

journey('offline, an answer fails without a request, and the list recovers by itself', async () => {
  const page = await convoked('Yanis Haddad');
  const no = card(page, 'Séance 1').getByRole('button', { name: 'Non' });
  await page.context().setOffline(true);
  const transactions: string[] = [];
  // The event fires when a request is issued, even if the network then fails it. An empty list
  // therefore means that no transaction was attempted, not merely that none succeeded.
  page.on('request', request => /:(batchGet|commit)/.test(request.url()) && transactions.push(request.url()));
  await clickWhenEnabled(no);
  await shownText(page, NO_NETWORK).waitFor();
  expect(transactions).toEqual([]);
  await button(page, 'OK').click();

  // Refreshing while offline puts the list itself into its error state, apart from the failed
  // answer dismissed above.
  await refresh(page);
  await shownText(page, NO_NETWORK).waitFor();
  await page.context().setOffline(false);
  // Nothing is pressed between the network's return and this wait: the message has to go without
  // the player's help.
  await shownText(page, NO_NETWORK).waitFor({ state: 'detached' });
  await clickWhenEnabled(no);
  await answered(page, 'Séance 1').waitFor();
  expect(answersOf('Yanis Haddad')).toEqual(['no', 'pending', 'pending']);
});
