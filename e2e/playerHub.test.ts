/** A teenager's day: the next match is answered from the first screen, and the last one goes into the journal. */
import { uid } from '../backend/demo/people.ts';
import { journey, serveApplication } from './browser';
import { phoneOf } from './phones';
import { button, openTab, shownText } from './steps';

const application = serveApplication();

const LUCAS = uid('Lucas Mercadier');

/** Leaves him the coming match, and nothing before it. Returns its id. */
function leaveNextMatch(): string {
  const { records } = application.backend;
  // An event without a start gives NaN, for which both comparisons below are false: it is neither
  // chosen nor deleted.
  const startOf = ({ data }: { data: Record<string, unknown> }) => Number(data.starts_at);
  const own = records
    .list('team_events')
    .filter(event => startOf(event) > Date.now() && Object(event.data.invitee_uids).includes(LUCAS))
    .sort((a, b) => startOf(a) - startOf(b));
  // The list is sorted by start, so this is the earliest friendly match to which he is invited.
  const match = own.find(({ data }) => data.event_type === 'friendly');
  if (!match) throw new Error('The demonstration has no coming match for Lucas');
  // Goes through the events of all teams, past ones included. The comparison is strict, so the
  // match itself stays, as does anything that starts at the same moment.
  for (const { id, data } of records.list('team_events'))
    if (Number(data.starts_at) < startOf(match)) records.delete(`team_events/${id}`);
  return match.id;
}

journey('a teenager answers the next match in one tap, logs a match by voice too, and finds its rating', async () => {
  const { records } = application.backend;
  // Must come before the sign-in, so that his first screen already finds the match as the next
  // event.
  const matchId = leaveNextMatch();
  const page = await phoneOf(application, 'Lucas Mercadier', 'Joueur');

  // The answer is within reach on the first screen, without a scroll.
  const yes = button(page, 'Oui');
  await yes.waitFor();
  // The top edge of the button has to lie above 744, which leaves 100 pixels at the bottom of a
  // screen 844 high. A button without a box gives `undefined` and fails too.
  expect((await yes.boundingBox())?.y).toBeLessThan(844 - 100);
  await yes.click();
  await shownText(page, 'Présence confirmée — le coach le voit.').waitFor();
  // `Object` turns a missing record or missing answers into an empty object, so the comparison
  // fails instead of the lookup throwing.
  expect(Object(records.get(`team_events/${matchId}`)?.rsvps)[LUCAS]).toBe('yes');

  await openTab(page, 'feed');
  await page.getByRole('tab', { name: 'Progression', exact: true }).click();
  await button(page, /^Activités/).click();
  await button(page, 'Ajouter séance').click();
  await page.getByRole('radio', { name: 'Match', exact: true }).click();
  // He came on for the last twenty minutes.
  await page.getByLabel('Minutes', { exact: true }).fill('200');
  await button(page, 'Plus, Buts').click();
  await page.getByRole('checkbox', { name: 'Victoire' }).click();
  await button(page, 'Enregistrer, Réflexion vocale').click();
  await button(page, 'Arrêter, Réflexion vocale').click();
  await shownText(page, 'Voix prête · toucher pour retirer').waitFor();
  // 200 minutes are refused, as the limit is 120. The goal, the victory and the recording must
  // survive the refusal: they aren't entered again, yet the saved match is expected to have them.
  await button(page, 'Enregistrer').click();
  await shownText(page, 'Indiquez un nombre entre 0 et 120.').waitFor();
  await page.getByLabel('Minutes', { exact: true }).fill('20');
  // The estimate shown before saving must be the rating that is then listed and stored: 6.4 in all
  // three places.
  await shownText(page, 'Cote estimée : 6.4').waitFor();
  await button(page, 'Enregistrer').click();

  await shownText(page, 'Cote 6.4').waitFor();
  await shownText(page, "1 but · 20' · Victoire").waitFor();
  await button(page, 'Écouter la réflexion').waitFor();
  const logged = records.list('player_activities').find(({ data }) => data.minutes_played === 20)?.data;
  expect(logged).toMatchObject({ player_uid: LUCAS, goals: 1, rating_pulse: 6.4, match_result: 'win' });
  expect(logged?.voice_reflection_url).toMatch(new RegExp(`^voice_reflections/${LUCAS}/`));
  expect(records.get(`player_pulse/${LUCAS}`)).toMatchObject({ display_name: 'Lucas M.', club_id: null });
});
