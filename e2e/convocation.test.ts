/** From a coach's convocation to the roll call, with everybody on a phone of their own. PICTURES=docs keeps pictures. */
import { join } from 'node:path';
import type { Locator, Page } from 'playwright-core';
import { playersIn, uid } from '../backend/demo/people.ts';
import { journey, serveApplication } from './browser';
import { convocationsOf, phoneOf } from './phones';
import { button, clickWhenEnabled, shownText } from './steps';

const application = serveApplication();

// Four browsers sign in here, and may share their processors with other journeys.
const TITLE = 'Entraînement · U15';

/**
 * The title is the only mark of the new event, so the count of one expected later also requires
 * that no event had this title at the start.
 */
const created = () => application.backend.records.list('team_events').filter(({ data }) => data.title === TITLE);
/**
 * Before the event exists this is an empty object, so reading a field gives undefined and the
 * expectation fails with a clear difference instead of an exception.
 */
const stored = () => created()[0]?.data ?? {};
const cardOn = (page: Page) => page.getByRole('group', { name: TITLE });
const onCard = (page: Page, name: string | RegExp) => cardOn(page).getByRole('button', { name, exact: true });

/** Without a reload. How soon is measured by the bench. */
async function seesAtOnce(page: Page, text: string, act: () => Promise<void>): Promise<void> {
  // The text must be absent beforehand; otherwise the wait at the end would succeed on something
  // the action did not cause.
  expect(await page.getByText(text).count()).toBe(0);
  await act();
  // Being attached is enough: the text may lie outside what the coach currently has on show.
  await page.getByText(text).first().waitFor({ state: 'attached' });
}

async function picture(name: string, subject: Locator): Promise<void> {
  // Without the variable this returns at once, so an ordinary run does not pay for the ten-second
  // wait below.
  if (!process.env.PICTURES) return;
  const page = subject.page();
  await page.waitForTimeout(10_000); // until passing notices have gone
  await subject.evaluate(element => {
    // The margin leaves a little space above the subject when it is scrolled to the top. The
    // picture takes in the whole viewport, not just the subject.
    element.style.scrollMarginTop = '24px';
    element.scrollIntoView();
  });
  await page.screenshot({ path: join(process.env.PICTURES, `convocation-${name}.png`) });
}

journey('a coach convokes a team, sees each family answer at once, and calls the roll', async () => {
  const [coach, noah, yanis, parent] = await Promise.all([
    convocationsOf(application, 'Olivier Brissac', 'Coach'),
    convocationsOf(application, 'Noah Gaudry', 'Joueur'),
    convocationsOf(application, 'Yanis Haddad', 'Joueur'),
    phoneOf(application, 'Claire Mercadier', 'Parent'),
  ]);
  // The parent picks one child first, so that the late notice sent further down is recorded under
  // his name.
  await parent.getByRole('radio', { name: /^Lucas Mercadier/ }).click();
  await button(parent, 'Agenda').click();
  await button(parent, 'Tout').click();

  // Title, day, hour, town and team are filled in: three taps would do.
  await button(coach, 'Créer une convocation').click();
  await button(coach, /^Entraînement, /).click();
  // Typed as "18h30", the hour must appear as 18:30 on the player's card.
  await coach.getByLabel('Heure (14:00)').fill('18h30');
  await coach.getByLabel('Lieu (stade, adresse…)').fill('Stade des Tilleuls');
  await shownText(coach, '4 joueurs · 1 équipe').waitFor();
  await picture('create', shownText(coach, 'PARTICIPANTS'));
  await button(coach, 'Créer et convoquer').click();
  await shownText(coach, 'En attente : 4').waitFor();
  expect(created()).toHaveLength(1);
  // `arrayContaining` ignores order and would accept extra people; it is the count of four on the
  // coach's screen that rules those out.
  expect(stored().invitee_uids).toEqual(expect.arrayContaining(playersIn('as-valserre-u15').map(player => player.uid)));

  await cardOn(noah).getByText('18:30').waitFor();
  await picture('answer', shownText(noah, 'Convocations'));
  await seesAtOnce(coach, 'Présent : 1', () => onCard(noah, 'Oui').click());
  await cardOn(noah).getByRole('button', { name: 'Oui', pressed: true }).waitFor();

  // This player opens the card and refuses from its detail, where a reason can be given. The
  // reason itself is what the coach's page must then show.
  await cardOn(yanis).getByText(TITLE).click();
  await clickWhenEnabled(button(yanis, 'Non'));
  await yanis.getByLabel("Motif d'absence (optionnel)").fill('Brevet blanc');
  await seesAtOnce(coach, 'Brevet blanc', () => button(yanis, "Confirmer l'absence").click());

  // A late notice takes three steps: report it, say that it concerns the child, then choose the
  // delay. The message is typed before the last one because choosing the delay sends it all.
  await onCard(parent, 'Signaler un retard').click();
  await onCard(parent, 'Enfant en retard').click();
  await cardOn(parent).getByLabel('Message optionnel').fill('Bouchons sur la rocade');
  await picture('late', cardOn(parent));
  await seesAtOnce(coach, 'Retard < 10 min : 1', () => onCard(parent, 'Moins de 10 min').click());
  await shownText(parent, 'Le coach a été prévenu (enfant en retard).').waitFor();

  // Each row holds the player, the label on the button and the value stored for it. The last two
  // differ: "Retard" is kept as "late".
  const marks = [
    ['Noah Gaudry', 'Présent', 'present'],
    ['Lucas Mercadier', 'Retard', 'late'],
    ['Yanis Haddad', 'Excusé', 'excused'],
  ] as const;
  for (const [name, label] of marks) {
    await clickWhenEnabled(button(coach, `${name} : ${label}`));
    // Each mark must show as pressed before the next is given, and the last wait comes before the
    // record is read.
    await coach.getByRole('button', { name: `${name} : ${label}`, pressed: true }).waitFor();
  }
  await picture('attendance', shownText(coach, 'Lucas Mercadier'));
  // The middle item of each row, the label, is skipped. The fourth player was not marked, and
  // exact equality demands that he has no entry at all.
  expect(stored().attendance_marks).toEqual(Object.fromEntries(marks.map(([name, , mark]) => [uid(name), mark])));
  // Calling the roll leaves the families' answers as they were: the player marked excused still
  // has his "no", and the one who did not reply stays pending.
  expect(stored().rsvps).toEqual({
    'noah-gaudry': 'yes',
    'yanis-haddad': 'no',
    'lucas-mercadier': 'late_under_10',
    'mael-prigent': 'pending',
  });
});
