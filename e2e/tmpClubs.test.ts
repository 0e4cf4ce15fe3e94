/*
 * Walks through a club's announcements, membership requests and invitations as seen by the club, a
 * parent, a child, a coach and an invited player. They share one backend, and the order matters:
 * the announcement that the others look for is published first. Notices are handed straight to the
 * page by `tap`, and `shot` takes a numbered picture at each stage. There are no explicit
 * expectations; a step fails when a text or control that it waits for doesn't appear.
 */
import { uid } from '../backend/demo/people.ts';
import { journey, serveApplication, WIDE } from './browser';
import { phoneOf } from './phones';
import { button, openPane, openTab, shownText } from './steps';
import type { Page } from 'playwright-core';

const application = serveApplication();
// Ten minutes for the one long journey, with its many fixed pauses.
jest.setTimeout(600_000);
/**
 * A row without a recipient's uid is addressed to its club instead. The inner data is turned into
 * a string, so that it stays on one line in the indented print.
 */
const outbox = () =>
  application.backend.records.list('push_outbox').map(({ data }) => ({
    to: data.recipient_uid ?? `club ${data.recipient_club_id}`, guardians: data.guardians, title: data.title, body: data.body, data: JSON.stringify(data.data),
  }));
/**
 * Shared by all the windows, so the pictures sort in the order they were taken: 01, 02 and so on.
 */
let n = 0;
const shot = async (page: Page, name: string) => {
  // A fixed pause gives the screen time to settle. A later run overwrites pictures of the same
  // number and name.
  await page.waitForTimeout(1200);
  await page.screenshot({ path: `/tmp/clubs-${String(++n).padStart(2, '0')}-${name}.png` });
};
/**
 * Runs in the page, which must already have a global `tapNotice`. The data goes in as an argument
 * because the page can't see the test's variables.
 */
const tap = (page: Page, data: Record<string, string>) =>
  page.evaluate(data => (globalThis as any).tapNotice(data), data);

journey('walk', async () => {
  const club = await phoneOf(application, 'Hélène Marchand', 'Club');
  await openPane(club, 'plus');
  await button(club, /^Communication/).click();
  await shownText(club, 'Flash Info Club').waitFor();
  await button(club, 'Publier').click();
  await club.getByPlaceholder("Titre de l'annonce").fill('Stade fermé samedi');
  await club.getByPlaceholder('Message aux membres…').fill('La pelouse est gorgée d’eau. Les matchs sont reportés.');
  await button(club, 'Publier').click();
  await shownText(club, 'Annonce visible par tous les membres du club.').waitFor();
  // The picture is taken while the message is still open, so it is closed by hand afterwards
  // rather than through `hears`, which would close it first.
  await shot(club, 'published');
  await button(club, 'OK').click();

  const mother = await phoneOf(application, 'Claire Mercadier', 'Parent');
  await tap(mother, { type: 'club_announcement', clubId: 'as-valserre' });
  await shownText(mother, 'Stade fermé samedi').waitFor();
  await shot(mother, 'mother-announcements');
  await openPane(mother, 'plus');
  await shot(mother, 'mother-menu');
  await button(mother, 'Annonces du club').click();
  // The choice among the children decides which announcements are listed.
  await mother.getByRole('radio', { name: /^Louise/ }).filter({ visible: true }).first().click();
  await shownText(mother, 'Terrain d’honneur fermé').waitFor();
  await shot(mother, 'mother-louise');
  await mother.setViewportSize(WIDE);
  await shot(mother, 'mother-wide');

  const child = await phoneOf(application, 'Lucas Mercadier', 'Joueur');
  await tap(child, { type: 'club_announcement', clubId: 'as-valserre' });
  await shownText(child, 'Stade fermé samedi').waitFor();
  await shot(child, 'child-announcements');

  const coach = await phoneOf(application, 'Nicolas Ferrand', 'Coach');
  await tap(coach, { type: 'club_announcement', clubId: 'as-valserre' });
  await shownText(coach, 'Stade fermé samedi').waitFor();
  await shot(coach, 'coach-announcements');
  await tap(coach, { type: 'club_request', clubId: 'as-valserre' });
  await shownText(coach, 'Inviter un joueur').waitFor();
  await shot(coach, 'coach-requests');
  await coach.getByPlaceholder('Nom du joueur…').fill('Zinedine');
  await button(coach, 'Chercher').click();
  // For this name, the search must end in the offer to share a link. The club's own search is held
  // to the same below.
  await button(coach, 'Partager un lien d’invitation').waitFor();
  await shot(coach, 'coach-outsider');

  // The same window as before, not a second session.
  const club2 = club;
  await tap(club2, { type: 'club_request', clubId: 'as-valserre' });
  await shownText(club2, 'Adhésions à traiter').waitFor();
  await shot(club2, 'club-requests');
  await button(club2, 'Valider').click();
  // No text marks the end of the approval here, so a fixed pause stands between the click and the
  // picture.
  await club2.waitForTimeout(1500);
  await shot(club2, 'club-approved');
  await button(club2, 'Inviter').click();
  await club2.getByLabel('Rechercher', { exact: true }).fill('Zinedine');
  await button(club2, 'Chercher').click();
  await button(club2, 'Partager un lien d’invitation').waitFor();
  await shot(club2, 'club-outsider');
  await button(club2, 'Partager un lien d’invitation').click();
  await shot(club2, 'club-shared');
  // `catch(String)` turns a refused clipboard into printed text, so the journey goes on.
  console.info(await club2.evaluate(() => navigator.clipboard.readText().catch(String)));
  await club2.setViewportSize(WIDE);
  await shot(club2, 'club-outsider-wide');

  const player = await phoneOf(application, 'Hugo Delmas', 'Joueur');
  await tap(player, { type: 'club_invitation', clubId: 'as-valserre' });
  await shownText(player, /vous invite à rejoindre/).waitFor();
  await shot(player, 'player-invited');
  await button(player, 'Accepter').click();
  await player.waitForTimeout(1500);
  await shot(player, 'player-accepted');
  await button(player, 'OK').click();
  await tap(player, { type: 'club_answer', clubId: 'as-valserre' });
  await shot(player, 'player-club');
  // Printed last, so that it covers the notices of the whole walk. The uid helps to find the club
  // account's rows among them.
  console.info(JSON.stringify(outbox(), null, 1), uid('Hélène Marchand'));
});
