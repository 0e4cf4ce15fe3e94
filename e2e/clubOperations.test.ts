/** A secretary's evening: the club's look, its money, a training's roll, and a pair of boots. */
import type { Page } from 'playwright-core';
import { uid } from '../backend/demo/people.ts';
import { journey, serveApplication } from './browser';
import { phoneOf } from './phones';
import { button, clickWhenEnabled, hand, hears, openPane, shownText } from './steps';

const application = serveApplication();

const CLUB = 'as-valserre';
const TRAINING = 'Séance de la secrétaire';

const LOGO = {
  name: 'logo.png',
  mimeType: 'image/png',
  buffer: Buffer.from(
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
    'base64',
  ),
};

const records = () => application.backend.records;
/**
 * A string name matches any label that contains it, and the visibility filter drops boxes of the
 * same label on panes that are mounted but hidden.
 */
const field = (page: Page, label: string) => page.getByRole('textbox', { name: label }).filter({ visible: true });

/**
 * Opens a tool from the "plus" pane, whether its button is already on show or still inside the
 * folded Admin section.
 */
async function openTool(page: Page, name: string): Promise<void> {
  await openPane(page, 'plus');
  const tool = button(page, name);
  const folded = button(page, 'Admin, déplier');
  // Either button may appear, so the wait takes whichever comes first; `first()` is needed because
  // a locator that matches both would be refused. Without this wait, the count below, which does
  // not wait, could read 0 on a pane that is still loading.
  await tool.or(folded).first().waitFor();
  if ((await tool.count()) === 0) await folded.click();
  await tool.click();
}

/** The club's only training, so that the pane puts it forward at any hour. */
function planTraining(): void {
  for (const { id } of records().list('team_events', [['event_type', '==', 'training']]))
    records().delete(`team_events/${id}`);
  // Two players are invited and neither has answered or been marked, so the roll starts empty and
  // its share is counted out of two.
  records().set('team_events/roll', {
    title: TRAINING,
    event_type: 'training',
    organizer_uid: uid('Nicolas Ferrand'),
    organizer_name: 'Nicolas Ferrand',
    club_id: CLUB,
    starts_at: new Date(),
    city: 'Valserre',
    invitee_uids: [uid('Karim Benali'), uid('Théo Lemaire')],
    rsvps: {},
    rsvp_notes: {},
    attendance_marks: {},
  });
}

/**
 * Adds one ledger entry through the form. It returns only when the save button has left the page,
 * so that a second call cannot type into the form that is closing.
 */
async function note(page: Page, kind: string, label: string, amount: string): Promise<void> {
  await clickWhenEnabled(button(page, kind));
  await field(page, 'Libellé').fill(label);
  await field(page, 'Montant (€)').fill(amount);
  await button(page, 'Enregistrer').click();
  await hears(page, 'Enregistré');
  await button(page, 'Enregistrer').waitFor({ state: 'detached' });
}

journey('a club sets its logo and colours, keeps its ledger, calls a roll and lists a pair of boots', async () => {
  planTraining();
  // With no logo stored, the club pane offers "Ajouter" first, and the change of that label to
  // "Changer" then shows that the upload took effect.
  records().update(`clubs/${CLUB}`, { logo_url: '' });
  const page = await phoneOf(application, 'Bruno Salmon', 'Club');

  await openPane(page, 'club');
  await hand(button(page, 'Ajouter le logo du club'), LOGO);
  await button(page, 'Changer le logo du club').waitFor();
  await page.getByRole('group', { name: 'Couleur principale' }).getByRole('button', { name: '#006CFC' }).click();
  await page.getByRole('group', { name: 'Couleur secondaire' }).getByRole('button', { name: '#FFD60A' }).click();
  await button(page, 'Enregistrer les couleurs').click();
  // The record is read once, without retrying, so the journey waits for the confirmation on screen
  // before it looks at what was stored.
  await shownText(page, /^Couleurs enregistrées — thème Club/).waitFor();
  expect(records().get(`clubs/${CLUB}`)).toMatchObject({
    logo_url: expect.stringContaining('avatars'),
    primary_color: '#006CFC',
    secondary_color: '#FFD60A',
  });

  await openTool(page, 'Finances');
  // The balance starts at 550,60: adding 120,35 gives 670,95, and taking away 70,95 leaves the 600
  // expected below. An entry counted with the wrong sign, or with its cents lost, would miss it.
  await shownText(page, /^550,6/).waitFor();
  await note(page, 'Cotisation', 'Licence Vétérans', '120,35');
  await note(page, 'Dépense', 'Filets de but', '70,95');
  // The cents may be shown or left out, and `\s` also accepts the non-breaking space that French
  // formatting puts before the euro sign.
  await shownText(page, /^600(,00)?\s€$/).waitFor();

  await openTool(page, 'Entraînements');
  await page.getByRole('heading', { name: TRAINING }).waitFor();
  await button(page, 'Présences').click();
  await page.getByRole('radio', { name: 'Karim Benali : Présent' }).click();
  await shownText(page, '1/2 · 50%').waitFor();
  await page.getByRole('radio', { name: 'Théo Lemaire : Absent' }).click();
  // The share of those present counts an answer before the mark that follows it is stored.
  for (const name of ['Karim Benali : Présent', 'Théo Lemaire : Absent'])
    await page.getByRole('radio', { name, checked: true, disabled: false }).waitFor();
  // Equality is exact here: a mark for anybody else, or a third entry, fails the test.
  expect(records().get('team_events/roll')?.attendance_marks).toEqual({
    [uid('Karim Benali')]: 'present',
    [uid('Théo Lemaire')]: 'absent',
  });

  await openTool(page, 'Bourse équipements');
  await button(page, 'Nouvelle annonce').click();
  await field(page, 'Titre').fill('Crampons vissés');
  await page.getByRole('radiogroup', { name: 'Catégorie' }).getByRole('radio', { name: 'Crampons' }).click();
  await field(page, 'Taille').fill('41');
  // The price is typed with a decimal comma. It must come back as 35,50 € on the card and as 3550
  // whole cents in the record.
  await field(page, 'Prix € (vide = à discuter)').fill('35,50');
  await button(page, 'Publier (club)').click();
  await page
    .getByRole('group', { name: 'Crampons vissés' })
    .getByText('Vendre · Crampons · Bon · 41 · 35,50 €')
    .waitFor();
  // If no listing has this title, the value is undefined and the match fails, rather than the
  // lookup throwing.
  expect(records().list('club_equipment_listings', [['title', '==', 'Crampons vissés']])[0]?.data).toMatchObject({
    price_cents: 3550,
    author_uid: uid('Bruno Salmon'),
    status: 'published',
  });
});
