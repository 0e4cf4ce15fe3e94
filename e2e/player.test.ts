/** A new player finds the way from the first question to the first level. */
import { uid } from '../backend/demo/people.ts';
import { journey, serveApplication } from './browser';
import { phoneOf } from './phones';
import { button, openTab, shownText } from './steps';

const application = serveApplication();
/**
 * Read afresh from the backend at each call, so it shows what was really stored and not what the
 * page believes.
 */
const account = () => application.backend.records.get(`users/${uid('Lina Moreau')}`);

journey('a new teenager says who she is, plays in her universe and rises a level', async () => {
  const lina = await phoneOf(application, 'Lina Moreau', 'Joueur');
  await button(lina, 'Joueuse').click();
  // With a birthday on 1 January, she is 15 on whatever day the test runs: in 2030, the year is
  // 2015.
  const year = new Date().getFullYear() - 15;
  await lina.getByLabel('Jour', { exact: true }).fill('01');
  await lina.getByLabel('Mois', { exact: true }).fill('01');
  await lina.getByLabel('Année', { exact: true }).fill(`${year}`);
  await shownText(lina, 'Monde 13–17').waitFor();
  await button(lina, 'Entrer dans mon univers').click();
  await button(lina, 'Oui, j’ai 15 ans').click();

  // From the football hub, the day's challenge leads to the universe.
  await lina
    .getByRole('button', { name: /^Connexion classée|^Session XP/ })
    .first()
    .click();
  await shownText(lina, 'Lina · QG').waitFor();
  await shownText(lina, '✓ Connexion classée').waitFor();
  await button(lina, /^3 missions/).click();
  await shownText(lina, '65/100').waitFor();
  // Two more visits, to the group and to the matches, carry her from 65 of 100 to level 2.
  await button(lina, /^Voir groupe/).click();
  await openTab(lina, 'home');
  await button(lina, /^Voir matchs/).click();
  await shownText(lina, '1 → 2').waitFor();
  await button(lina, 'CONTINUER').click();

  // Checked before the reload: the birth date typed in three fields has become one date, and her
  // age has switched supervision on.
  expect(account()).toMatchObject({
    profile: { gender: 'women', birth_date: `${year}-01-01`, age: 15 },
    parental_settings: { is_minor: true, supervision_enabled: true },
  });
  // The reload drops the page's memory, so the level seen next must have been stored.
  await lina.reload();
  await openTab(lina, 'profil');
  await shownText(lina, /^Niv\. 2 · /).waitFor();
});
