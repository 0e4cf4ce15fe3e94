import type { PlainRecord } from '../backend/server/documents/records.ts';
import { journey, serveApplication, WIDE } from './browser';
import { openSignIn, openTab, sendSignIn, shownText, signIn } from './steps';

const application = serveApplication();

function configure(fields: PlainRecord): void {
  const { records } = application.backend;
  records.set('platform_config/main', { ...records.get('platform_config/main'), ...fields });
}

for (const [universe, email, name, heading] of [
  ['Joueur', 'pro@korvel.test', 'Adrien Castel', 'Bonjour Adrien'],
  ['Coach', 'coach@korvel.test', 'Bonjour Coach Nicolas,', 'Tableau de bord'],
  ['Coach', 'organisateur@korvel.test', 'Bonjour Coach Gérard,', 'Portail coach'],
  ['Club', 'club@korvel.test', 'AS Valserre', 'AS Valserre'],
  ['Président', 'president@korvel.test', 'AS Valserre', 'Bonjour Hélène'],
  ['Parent', 'parent@korvel.test', 'Lucas Mercadier', 'Enfants liés'],
  ['Supporter', 'supporter@korvel.test', '12e Homme', '12e Homme'],
  ['Sponsor', 'sponsor@korvel.test', 'Morin Sports', 'Accueil'],
  ['Joueur', 'admin@korvel.test', 'Bonjour, Camille', 'Bonjour, Camille'],
] as const)
  journey(`${email} signs in, stands in the right shell, and finds it again after a reload`, async () => {
    const page = await application.open();
    await signIn(page, universe, email);
    await shownText(page, name).waitFor();
    await page.reload();
    await page.getByRole('heading', { name: heading, exact: true }).waitFor();
    await shownText(page, name).waitFor();
    await page.close();
  });

journey('the wrong universe is explained, and the right one lets the person in', async () => {
  const page = await application.open();
  await openSignIn(page, 'Joueur');
  await sendSignIn(page, 'coach@korvel.test');
  await shownText(page, 'Ce compte a été créé sur Korvel Coach.').waitFor();
  await page.goBack();
  await signIn(page, 'Coach', 'coach@korvel.test');
  await shownText(page, 'Bonjour Coach Nicolas,').waitFor();
});

journey('maintenance reaches every open window within a second, and spares the operator', async () => {
  const [guest, player, operator] = await Promise.all([application.open(WIDE), application.open(), application.open()]);
  await signIn(player, 'Joueur', 'joueur@korvel.test');
  await signIn(operator, 'Joueur', 'admin@korvel.test');
  await shownText(operator, 'Bonjour, Camille').waitFor();
  await openTab(player, 'matchs');

  // The first change shows that both windows are listening; the second is the one that is timed.
  const everywhere = (text: string, timeout?: number) =>
    Promise.all([guest, player].map(page => shownText(page, text).waitFor({ timeout })));
  configure({ maintenance_mode: true, maintenance_message: ' ' });
  await everywhere('Réessayez dans quelques minutes.');
  configure({ maintenance_message: 'Retour à 14 h.' });
  await everywhere('Retour à 14 h.', 1000);
  expect(await operator.getByText('Maintenance en cours').count()).toBe(0);

  configure({ maintenance_mode: false, feature_flags: { shop: false } });
  await player.getByRole('heading', { name: 'Toute la saison, un seul agenda.' }).waitFor();
  await openTab(guest, 'shop');
  await shownText(guest, 'Boutique indisponible').waitFor();
});
