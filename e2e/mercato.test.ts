/** From a club's post to the player it recruits. */
import type { Page } from 'playwright-core';
import { uid } from '../backend/demo/people.ts';
import { until } from '../tests/until';
import { journey, serveApplication } from './browser';
import { phoneOf } from './phones';
import { button, clickWhenEnabled, hears, openPane, refresh, shownText } from './steps';

const application = serveApplication();

const TITLE = 'Un gardien pour la montée';

/**
 * The collection may be a nested path, such as the shortlist of one club. Only the data is kept,
 * without the record ids.
 */
const stored = (collection: string) => application.backend.records.list(collection).map(({ data }) => data);
const field = (page: Page, label: string | RegExp) => page.getByRole('textbox', { name: label });
/**
 * For buttons whose accessible name goes on after the given words. The text becomes part of a
 * pattern, so it has to be free of pattern signs.
 */
const beginningWith = (page: Page, text: string) => button(page, new RegExp(`^${text}`));

/** The player reads the answer on the page that follows their applications, once the club's is stored. */
async function reads(player: Page, status: string, pipeline_stage: string): Promise<void> {
  // Inside this function the name stands for a matcher and hides the served application; stored
  // still reads from the latter.
  const application = expect.objectContaining({ player_uid: uid('Hugo Delmas'), pipeline_stage });
  // The record is awaited before the page is refreshed. There is a single refresh, and one made
  // too early could show the previous answer until the wait runs out.
  await until(() => expect(stored('recruitment_applications')).toContainEqual(application));
  await refresh(player);
  // Anchored at both ends, so that a longer text containing the word, as "Vue" might be found in,
  // doesn't count.
  await shownText(player, new RegExp(`^${status}$`)).waitFor();
}

journey('a club publishes a post, an amateur player applies in one tap and is recruited', async () => {
  const [club, player] = await Promise.all([
    phoneOf(application, 'Bruno Salmon', 'Club'),
    phoneOf(application, 'Hugo Delmas', 'Joueur'),
  ]);

  await openPane(club, 'plus');
  await beginningWith(club, 'Compétition').click();
  await beginningWith(club, 'Recrutement').click();
  await beginningWith(club, 'Ouvrir le Mercato').click();
  await button(club, 'Publier une annonce').click();
  await field(club, "Titre de l'annonce").fill(TITLE);
  await field(club, 'Poste recherché *').fill('Gardien');
  await field(club, /^Niveau/).fill('Départemental');
  await button(club, 'Publier').click();
  await hears(club, 'Visible dans les recrutements populaires.');

  await button(player, 'Équipe').click();
  await button(player, 'Ouvrir le Mercato').click();
  // The player finds the post by the title the club has just published, so this step depends on
  // the confirmation awaited above.
  await clickWhenEnabled(button(player, new RegExp(TITLE)));
  await button(player, 'Candidature 1 clic. Lettre préremplie').click();
  await hears(player, 'Le club pourra consulter votre profil.');
  await button(player, 'Retour').click();
  await player.getByRole('tab', { name: /^Suivi/ }).click();
  // The state before the club has moved the application; the later calls of reads follow it from
  // there.
  await shownText(player, 'Envoyée').waitFor();

  // On the post's own page the club looks at who has applied.
  await club.getByRole('tab', { name: /^Annonces/ }).click();
  await clickWhenEnabled(button(club, new RegExp(TITLE)));
  await shownText(club, 'CANDIDATURES (1)').waitFor();
  await button(club, 'Profil').click();
  await field(club, 'Notes').fill('Bon jeu au pied');
  await button(club, 'Ajouter à la shortlist').click();
  // The button changes its label once the player is on the shortlist. The records are read below
  // without a retry, so this wait and the one for the report's button must come first.
  await button(club, 'Mettre à jour').waitFor();
  await button(club, 'Créer').click();
  await field(club, 'Synthèse').fill('Serein dans les airs, à revoir un soir de pluie.');
  await button(club, 'Enregistrer le rapport').click();
  await button(club, 'Enregistrer le rapport').waitFor({ state: 'detached' });
  const onPlayer = (collection: string) =>
    stored(collection).filter(({ player_uid }) => player_uid === uid('Hugo Delmas'));
  // Matching against an array also compares its length: there must be exactly one entry for this
  // player, whatever other fields it has.
  expect(onPlayer('club_shortlists/as-valserre/players')).toMatchObject([{ notes: 'Bon jeu au pied' }]);
  expect(onPlayer('club_scout_reports/as-valserre/reports')).toHaveLength(1);

  // Only the number of names counts: one press of "Retour" for each page opened on the way in.
  for (const _page of ['profile', 'post', 'mercato']) await button(club, 'Retour').click();
  await club.getByRole('tab', { name: 'Suivi' }).click();
  // Limited to this player's group, as other candidates may offer the same steps.
  const move = (step: string) =>
    club.getByRole('group', { name: 'Hugo Delmas' }).getByRole('button', { name: step }).click();
  // Each move is followed by reads before the next one. Moves made back to back would overwrite
  // the stage, and 'reviewing' might never be seen.
  await move('→ Contacté');
  await reads(player, 'Vue', 'reviewing');
  await move('→ Essai');
  // The trial is sent only with "Inviter", after a date and a place. The year is far off so that
  // the date stays in the future.
  await field(club, 'Date').fill('14/06/2099');
  await field(club, 'Lieu').fill('Stade des Tilleuls');
  await button(club, 'Inviter').click();
  await reads(player, 'En cours', 'trial');
  await move('→ Intégré');
  await button(club, 'Recruter').click();
  await reads(player, 'Retenu', 'hired');
  // Checked once, without a retry: reads has already seen the stage 'hired', and the status must
  // have been stored by then.
  expect(stored('recruitment_applications')).toContainEqual(
    expect.objectContaining({ player_uid: uid('Hugo Delmas'), status: 'ACCEPTED' }),
  );
});
