/** From one club's proposal to the convocations of both, with everybody on a phone of their own. */
import type { Page } from 'playwright-core';
import { playersIn } from '../backend/demo/people.ts';
import { journey, serveApplication } from './browser';
import { phoneOf } from './phones';
import { button, hears, openFriendlies, openTab } from './steps';

const application = serveApplication();

/**
 * Also the mark by which the journey finds its match, both in the records and on the cards of the
 * two clubs, so no other friendly may carry this text.
 */
const COMMENT = 'Deux mi-temps de 40 minutes.';

/** After the community's own friendlies, so that its cards are the only ones of their day. */
function inDays(days: number): Date {
  const day = new Date();
  // setDate carries over into the next month: 30 days from 15 January is set as 45 January, which
  // becomes 14 February. The time of day stays that of the run.
  day.setDate(day.getDate() + days);
  return day;
}
/**
 * Gives dd/mm/yyyy, the form that the date field asks for and that the cards show.
 */
const typed = (day: Date) => day.toLocaleDateString('fr-FR');

const listed = (collection: string) => application.backend.records.list(collection);
const friendly = () => listed('friendly_matches').find(({ data }) => data.message === COMMENT);
/**
 * Each club has an event of its own for the same match, so the club tells them apart. The records
 * are read anew at every call. Use it only once the match exists, since its id is what links the
 * events.
 */
const convocationOf = (clubId: string) =>
  listed('team_events').find(({ data }) => data.friendly_match_id === friendly()?.id && data.club_id === clubId)?.data;

const tab = (page: Page, name: RegExp | string) => page.getByRole('tab', { name }).filter({ visible: true }).first();
const choose = (page: Page, name: RegExp | string) => page.getByRole('radio', { name, exact: true }).click();
const field = (page: Page, label: string) => page.getByRole('textbox', { name: label, exact: true });
/**
 * Groups around a card contain its text too. The last one in document order is the innermost,
 * which is the card itself.
 */
const cardOn = (page: Page) => page.getByRole('group').filter({ hasText: COMMENT }).last();

async function friendliesOf(name: string): Promise<Page> {
  const page = await phoneOf(application, name, 'Club');
  await openFriendlies(page);
  return page;
}

journey('a club proposes a match, the other counters, and a player is convoked for the agreed time', async () => {
  // The player signs in along with the clubs and is left alone until the match is agreed.
  const [valserre, rochebrune, player] = await Promise.all([
    friendliesOf('Hélène Marchand'),
    friendliesOf('Alain Chevrier'),
    phoneOf(application, 'Samuel Okoye', 'Joueur'),
  ]);
  // Two different days, so that a calendar which kept the first wish would be noticed.
  const [wished, agreed] = [inDays(30), inDays(31)];

  await button(valserre, '+ Proposer un match').click();
  await valserre.getByRole('radiogroup', { name: 'Équipe concernée' }).getByText('Seniors', { exact: true }).click();
  await field(valserre, 'Nom / ville').fill('roche');
  await button(valserre, 'Rechercher des clubs').click();
  await choose(valserre, /^Olympique Rochebrune/);
  await field(valserre, 'Date souhaitée').fill(typed(wished));
  await field(valserre, 'Commentaires').fill(COMMENT);
  await button(valserre, 'Envoyer l’invitation').click();
  await hears(valserre, 'Le club Olympique Rochebrune a reçu votre invitation.');

  await button(rochebrune, 'Matchs à organiser').click();
  // Neither the time nor the place was typed: 15:00 and Valserre come from the form's own
  // defaults.
  await cardOn(rochebrune)
    .getByText(`${typed(wished)} · 15:00 · Valserre`)
    .waitFor();
  await cardOn(rochebrune).getByRole('button', { name: 'Autre date' }).click();
  await field(rochebrune, 'Date (jj/mm/aaaa)').fill(typed(agreed));
  // Typed with an h, and shown that way on the card. The convocation shows the same time as 18:45,
  // and the records hold it as a moment.
  await field(rochebrune, 'Heure').fill('18h45');
  await field(rochebrune, 'Lieu').fill('Rochebrune');
  await button(rochebrune, 'Envoyer').click();
  await hears(rochebrune, 'Contre-proposition envoyée');

  await button(valserre, 'Matchs à organiser').click();
  await choose(valserre, 'Contre-propositions');
  await cardOn(valserre).getByRole('button', { name: 'Accepter la contre-proposition' }).click();
  await hears(valserre, 'Le match est créé dans les calendriers des deux clubs.');
  await choose(valserre, 'Confirmés');
  await cardOn(valserre)
    .getByText(`${typed(agreed)} · 18h45 · Rochebrune`)
    .waitFor();

  // The date still has the hour, seconds and milliseconds of the run. They are set to 18:45:00.000
  // local time, because the start is compared to the millisecond below.
  agreed.setHours(18, 45, 0, 0);
  for (const club of ['as-valserre', 'olympique-rochebrune']) {
    expect(Number(convocationOf(club)?.starts_at)).toBe(agreed.getTime());
    const seniors = playersIn(`${club}-seniors`).map(({ uid }) => uid);
    // Every senior of the club must be invited. Further invitees don't matter.
    expect(convocationOf(club)?.invitee_uids).toEqual(expect.arrayContaining(seniors));
  }

  await openTab(player, 'matchs');
  await tab(player, /^Convoc/).click();
  const convocation = player.getByRole('group', { name: 'Match amical vs AS Valserre' });
  // The \b keeps a single-digit day from matching the end of another: 5 is not found in "15".
  await convocation.getByText(new RegExp(`\\b${agreed.getDate()} .*18:45`)).waitFor();
});
