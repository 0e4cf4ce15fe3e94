/** A car with two seats for three people, and the same driver's ride without an event. */
import type { Locator, Page } from 'playwright-core';
import { uid } from '../backend/demo/people.ts';
import { journey, serveApplication } from './browser';
import { convocationsOf } from './phones';
import { button, hears, refresh, shownText } from './steps';

const application = serveApplication();

// Four browsers sign in here, and may share their processors with other journeys.
const TITLE = 'Séance à Rochebrune';
/**
 * The name finds the account to sign in with, and `uid` turns it into the id that the records
 * hold.
 */
const DRIVER = 'Karim Benali';
const HALL = 'Salle des fêtes';
/**
 * The passenger reads the latitude with five decimals, 45.5 as 45.50000, and `seesCar` looks for
 * just that text. Change both together.
 */
const CAR = { latitude: 45.5, longitude: 4.5 };

/**
 * Only what is visible counts, as a control of the same name may also exist on a screen that is
 * hidden at the moment.
 */
const tab = (page: Page, name: string) =>
  page.getByRole('tab', { name, exact: true }).filter({ visible: true }).first();
const field = (within: Page | Locator, label: string) =>
  within.getByRole('textbox', { name: label, exact: true }).filter({ visible: true }).first();

/**
 * The card is found by `TITLE`, so the training must have been renamed in the records before this
 * is called.
 */
async function carsOf(name: string): Promise<Page> {
  const page = await convocationsOf(application, name, 'Joueur');
  const card = page.getByRole('group', { name: TITLE }).first();
  await card.getByRole('button', { name: 'Trajet / covoiturage →' }).click();
  await shownText(page, 'Covoiturage équipe').waitFor();
  return page;
}

async function toHub(page: Page, mode: string): Promise<void> {
  await button(page, /^Retour/).click();
  await tab(page, mode).click();
}

/**
 * Read from the server's records at each call, so it tells what was really stored and not what a
 * phone shows. An event without a list of cars adds none.
 */
const carsStored = () =>
  application.backend.records
    .list('team_events')
    .flatMap(({ data }) => (data.title === TITLE && Array.isArray(data.carpool_slots) ? data.carpool_slots : []));
const ride = () => application.backend.records.list('carpool_offers').find(({ data }) => data.title === HALL)?.data;

/** On the trip's card. The title of its section, "Trajets en direct", is there before. */
const live = (page: Page) => page.getByText('EN DIRECT', { exact: true }).filter({ visible: true });

/**
 * The first button asks, the second confirms. It returns once the driver's own page says the trip
 * is live, so the passenger can be checked straight after.
 */
async function drive(page: Page): Promise<void> {
  await button(page, 'Démarrer le trajet').click();
  await button(page, 'Démarrer').click();
  await live(page).waitFor();
}
/** An emulated position ages and isn't renewed by itself, so the car reports while the passenger waits for it. */
async function seesCar(passenger: Page, driver: Page): Promise<void> {
  // The car reports every two seconds for as long as the passenger waits, which is at most a
  // minute, so about thirty times. The `finally` ends it on failure too; otherwise the timer would
  // go on into the next steps.
  const reporting = setInterval(() => void driver.context().setGeolocation(CAR), 2_000);
  try {
    await shownText(passenger, /45\.50000.*Ouvrir dans Plans/).waitFor();
  } finally {
    clearInterval(reporting);
  }
}
/**
 * It doesn't wait for the outcome. The caller does, by whatever should change on the phone it
 * looks at.
 */
async function arrive(page: Page): Promise<void> {
  await button(page, 'Terminer le trajet').click();
  await button(page, 'Terminer').click();
}

journey('three people ask for two seats, and the others follow the car until it arrives', async () => {
  const names = ['Théo Lemaire', 'Ibrahim Sarr', 'Julien Perrot'];
  const { records } = application.backend;
  // It starts more than 24 hours from now (86,400,000 ms), so it is still ahead however long the
  // journey takes.
  const [training] = records.list('team_events', [
    ['title', '==', 'Entraînement Seniors'],
    ['starts_at', '>', new Date(Date.now() + 86_400_000)],
  ]);
  if (!training) throw new Error('No training');
  // The seniors train often. This training has a title of its own, and nobody has answered, so it stands on top.
  const invitee_uids = [DRIVER, ...names].map(uid);
  // The id and all other fields stay as they were. This comes before any phone is opened, since
  // each looks for the new title at once.
  records.set(`team_events/${training.id}`, { ...training.data, title: TITLE, invitee_uids, rsvps: {} });

  // `Promise.all` keeps the order: the driver comes first, and `riders[i]` is the phone of
  // `names[i]`. The answers below are matched to people by that place.
  const [driver, ...riders] = await Promise.all([DRIVER, ...names].map(carsOf));
  if (!driver) throw new Error('No driver');
  // Each phone has a context of its own, so the permission and the position are the driver's
  // alone.
  await driver.context().grantPermissions(['geolocation']);
  await driver.context().setGeolocation(CAR);

  await button(driver, 'Je peux emmener des coéquipiers').click();
  await hears(driver, 'Trajet proposé');
  await field(driver, 'Places').fill('2');
  await field(driver, 'RDV (ex. parking du club)').fill('Gare');
  await button(driver, 'Publier mon trajet').click();
  await hears(driver, 'Votre offre est visible par les joueurs convoqués.');

  // Every rider has seen both seats free and filled in the form before anyone books, so that the
  // three requests below really compete.
  for (const page of riders) {
    await shownText(page, '2 places restantes sur 2').waitFor();
    await field(page, 'Où souhaitez-vous être récupéré(e) ?').fill('Devant la mairie');
  }
  await Promise.all(riders.map(page => button(page, 'Réserver une place').click()));
  const answers = await Promise.all(
    riders.map(async page => {
      // Which rider is refused isn't known beforehand, so either answer is accepted here and they
      // are counted afterwards.
      const answer = page.getByText(/^(Place réservée|Plus de place disponible sur ce trajet\.)$/).first();
      const text = await answer.innerText();
      await hears(page, text);
      return text;
    }),
  );
  expect(answers.filter(text => text === 'Place réservée')).toHaveLength(2);
  // If the answers are yes, no, yes, places 0 and 2 remain: Théo Lemaire and Julien Perrot.
  const [first, second] = names.filter((_, place) => answers[place] === 'Place réservée').map(uid);
  // The order in which the two were stored depends on who came first, so it isn't compared.
  const passengers = expect.arrayContaining([first, second].map(rider => expect.objectContaining({ uid: rider })));
  // An array must match in length too: there is exactly one car.
  expect(carsStored()).toMatchObject([{ driver_uid: uid(DRIVER), passengers }]);

  // The first rider with a seat. Without any, `indexOf` gives -1, the lookup gives undefined, and
  // the journey stops here.
  const passenger = riders[answers.indexOf('Place réservée')];
  if (!passenger) throw new Error('No passenger');
  await drive(driver);
  await seesCar(passenger, driver);
  await arrive(driver);
  await shownText(passenger, 'Trajet terminé — partage de position arrêté').waitFor();
  await toHub(driver, 'Trajets');
  await shownText(driver, DRIVER).waitFor();

  // The same without an event.
  await tab(driver, 'Conducteur').click();
  // An hour ahead. Date and time are both taken from this one moment, so at 23:30 the form gets
  // tomorrow's date with 00:30.
  const departure = new Date(Date.now() + 3_600_000);
  await field(driver, 'Titre').fill(HALL);
  await field(driver, 'Date').fill(departure.toLocaleDateString('fr-FR'));
  await field(driver, 'Heure').fill(departure.toLocaleTimeString('fr-FR', { hour: '2-digit', minute: '2-digit' }));
  await button(driver, '1 place').click();
  await field(driver, 'RDV (ex. parking du club)').fill('Gare');
  await button(driver, 'Publier mon trajet libre').click();
  await hears(driver, 'Trajet publié');

  await toHub(passenger, 'Passager');
  const label = 'Où devrions-nous venir vous chercher ?';
  // Every div around the card contains the title and the field as well. Outer ones come first in
  // the document, so the last is the innermost that holds both.
  const card = passenger
    .locator('div')
    .filter({ hasText: HALL })
    .filter({ has: passenger.getByRole('textbox', { name: label }) })
    .last();
  await field(card, label).fill('Devant la mairie');
  await card.getByRole('button', { name: 'Demander une place' }).click();
  await hears(passenger, 'Demande envoyée');

  await tab(driver, 'Trajets').click();
  await refresh(driver);
  await shownText(driver, 'Devant la mairie').waitFor();
  await button(driver, 'Accepter').click();
  await shownText(driver, '1 passager confirmé').waitFor();
  await tab(passenger, 'Trajets').click();
  await refresh(passenger);
  // The passenger has been accepted but the trip hasn't started, so there is a notice in place of
  // a position.
  await shownText(passenger, 'La position live apparaîtra quand le conducteur démarre le trajet.').waitFor();
  await drive(driver);
  await seesCar(passenger, driver);
  await arrive(driver);
  // `arrive` returns right after the click and the record is read just once, so the end of the
  // trip has to show first.
  await live(driver).waitFor({ state: 'detached' });
  expect(ride()).toMatchObject({ status: 'completed', trip_status: 'completed' });
});
