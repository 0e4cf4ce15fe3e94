/** A club asks for money, and a sponsor answers with an offer, a promise and a message. */
import type { Page } from 'playwright-core';
import { journey, serveApplication } from './browser';
import { phoneOf } from './phones';
import { button, hears, openPane, shownText } from './steps';

const application = serveApplication();

const GOAL = 'Des gants pour nos gardiens';

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

/** A page of the sponsor's drawer; the badges follow the names. */
async function goTo(sponsor: Page, name: string): Promise<void> {
  // The drawer is opened anew for each destination.
  await button(sponsor, 'Ouvrir le menu').click();
  // The optional part accepts a badge of one digit, with or without a plus: "Prospects",
  // "Prospects, 3" and "Prospects, 9+" match, "Prospects, 12" does not. The anchors keep out
  // longer names that merely contain this one.
  await button(sponsor, new RegExp(`^${name}(, \\d\\+?)?$`)).click();
}

async function openGoal(club: Page): Promise<void> {
  await openPane(club, 'plus');
  await button(club, /^Admin/).click();
  await button(club, /^Sponsoring/).click();
  await button(club, /^Offres et campagnes/).click();
  await button(club, 'Campagne').click();
  await field(club, 'Titre').fill(GOAL);
  await field(club, 'Objectif (€)').fill('150,50');
  await button(club, 'Lancer la campagne').click();
  // Waiting for this notice means that the campaign is online before the sponsor goes looking for
  // it.
  await hears(club, 'La campagne de financement est en ligne.');
}

journey('a sponsor supports the goal that a club has opened, publishes an offer and writes to the club', async () => {
  // The two windows share one backend but have separate sessions, so they can be prepared at the
  // same time. From here on, the steps depend on each other and run in turn.
  const [club, sponsor] = await Promise.all([
    phoneOf(application, 'Bruno Salmon', 'Club'),
    phoneOf(application, 'Sophie Morin', 'Sponsor'),
  ]);
  await openGoal(club);

  await goTo(sponsor, 'Mes offres');
  await button(sponsor, 'Nouvelle offre sponsor').click();
  await field(sponsor, 'Entreprise / marque *').fill('Morin Sports');
  await field(sponsor, 'Description *').fill('Des gants de gardien à prix coûtant.');
  await field(sponsor, 'Ville ou zone').fill('Valserre');
  await button(sponsor, "Publier l'offre").click();
  await hears(sponsor, 'Votre offre est visible sur Korvel.');
  await shownText(sponsor, 'Des gants de gardien à prix coûtant.').waitFor();

  await goTo(sponsor, 'Financement clubs');
  // The goal's title is part of the button's name, which ties the payment to the campaign opened
  // above.
  await button(sponsor, `Financer ce club, ${GOAL}`).click();
  await field(sponsor, 'Montant €').fill('50,50');
  await button(sponsor, 'Soutenir').click();
  await hears(sponsor, '50,50 € ajoutés à la campagne.');
  // 50.50 of 150.50 is 33.55 %, shown rounded as 34. The sum raised equals this one payment, so
  // the campaign must have started from zero.
  await shownText(sponsor, '50,50 € / 150,50 € (34 %)').waitFor();

  await goTo(sponsor, 'Prospects');
  await button(sponsor, 'Contacter AS Valserre').click();
  const message = sponsor.getByRole('textbox', { name: 'Écrire un message…' });
  await message.waitFor();
  // Nothing has been typed here: the application proposes this text itself. It is sent as it
  // stands, and the same words identify the conversation in the list below.
  expect(await message.inputValue()).toContain('souhaitons soutenir AS Valserre localement');
  await button(sponsor, 'Envoyer').click();
  await button(sponsor, 'Retour').click();
  // The list comes from the server, so the message has arrived.
  await button(sponsor, /souhaitons soutenir AS Valserre localement/).waitFor();

  await goTo(sponsor, 'Accueil');
  // The home page must show the same title and amount as the campaign did after the payment.
  await shownText(sponsor, `${GOAL}. 50,50 €`).waitFor();
});
