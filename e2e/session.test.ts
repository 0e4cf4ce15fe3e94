/*
 * Checks who is let in and who is kept out: an account that tries the wrong universe, and windows
 * already open when maintenance starts and ends. One application serves both journeys. The second
 * changes the settings straight in the backend's records and never reloads a page, so whatever
 * appears there has been noticed by the open window itself.
 */
import type { PlainRecord } from '../backend/server/documents/records.ts';
import { journey, serveApplication, WIDE } from './browser';
import { openSignIn, openTab, sendSignIn, shownText, signIn } from './steps';

const application = serveApplication();

/**
 * Fields that aren't named keep their values, but the merge is one level deep: `feature_flags: {
 * shop: false }` replaces the whole set of flags.
 */
function configure(fields: PlainRecord): void {
  const { records } = application.backend;
  records.set('platform_config/main', { ...records.get('platform_config/main'), ...fields });
}

journey('the wrong universe is explained, and the right one lets the person in', async () => {
  const page = await application.open();
  await openSignIn(page, 'Joueur');
  await sendSignIn(page, 'coach@korvel.test');
  await shownText(page, 'Ce compte a été créé sur Korvel Coach.').waitFor();
  await page.goBack();
  await signIn(page, 'Coach', 'coach@korvel.test');
  await shownText(page, 'Bonjour Coach Nicolas,').waitFor();
});

journey('maintenance reaches every open window by itself, and spares the operator', async () => {
  const [guest, player, operator] = await Promise.all([application.open(WIDE), application.open(), application.open()]);
  await signIn(player, 'Joueur', 'joueur@korvel.test');
  await signIn(operator, 'Joueur', 'admin@korvel.test');
  await shownText(operator, 'Bonjour, Camille').waitFor();
  await openTab(player, 'matchs');

  const everywhere = (text: string) => Promise.all([guest, player].map(page => shownText(page, text).waitFor()));
  // A message of blanks counts as none, so the standard sentence is expected in its place.
  configure({ maintenance_mode: true, maintenance_message: ' ' });
  await everywhere('Réessayez dans quelques minutes.');
  configure({ maintenance_message: 'Retour à 14 h.' });
  await everywhere('Retour à 14 h.');
  // `count` doesn't wait. It is read after both other windows have shown the notice, when the
  // change has demonstrably gone out.
  expect(await operator.getByText('Maintenance en cours').count()).toBe(0);

  configure({ maintenance_mode: false, feature_flags: { shop: false } });
  await player.getByRole('heading', { name: 'Toute la saison, un seul agenda.' }).waitFor();
  await openTab(guest, 'shop');
  await shownText(guest, 'Boutique indisponible').waitFor();
});
