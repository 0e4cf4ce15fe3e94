/** A club from its foundation to the first announcement that a player reads, and one with hundreds of members. */
import type { Page } from 'playwright-core';
import { demoPassword } from '../backend/demo/accounts.ts';
import { storeCard } from '../backend/demo/cards.ts';
import { uid } from '../backend/demo/people.ts';
import { journey, serveApplication } from './browser';
import { fillClub, LAST_MEMBER, MEMBERS } from './crowd.ts';
import { phoneOf } from './phones';
import { button, hears, openPane, openTab, shownText, signIn } from './steps';

/**
 * Both journeys share this backend: what the first one stores is still there in the second.
 */
const application = serveApplication();

const NAME = 'Étoile de Bellecombe';
/**
 * The one id ties together the account, the user's record and the card.
 */
const FOUNDER = 'founder';

const stored = (collection: string) => application.backend.records.list(collection).map(({ data }) => data);
/**
 * A text matches any part of the name, in capitals or not, so a label needn't be given in full.
 */
const field = (page: Page, label: string | RegExp) => page.getByRole('textbox', { name: label });

/** An account of the club's universe that has no club yet. */
async function founder(): Promise<Page> {
  // All of this is stored before the page opens, since signing in needs the account and its user
  // record.
  const { accounts, records } = application.backend;
  const email = 'nadia.roche@korvel.test';
  accounts.create({ uid: FOUNDER, email, password: demoPassword, emailVerified: true });
  const office = records.get(`users/${uid('Bruno Salmon')}`);
  // The other fields are copied from an existing member of the club's universe. The empty profile
  // replaces his, and with it any link to a club.
  records.set(`users/${FOUNDER}`, { ...office, display_name: 'Nadia Roche', email, profile: {} });
  storeCard(records, FOUNDER);
  const page = await application.open();
  await signIn(page, 'Club', email);
  return page;
}

async function openTool(page: Page, name: string): Promise<void> {
  await openPane(page, 'plus');
  await button(page, name).click();
}

journey('a club founds itself, takes in a player who asks, and tells its members something', async () => {
  // Two separate devices, opened side by side: neither depends on the other until the player looks
  // for the new club.
  const [club, player] = await Promise.all([founder(), phoneOf(application, 'Hugo Delmas', 'Joueur')]);

  await button(club, 'Créer mon club').click();
  await field(club, 'Nom du club *').fill(NAME);
  await field(club, 'Ville *').fill('Bellecombe');
  await button(club, 'Créer le club').click();
  await hears(club, `${NAME} est enregistré sur Korvel.`);
  // The offer to found a club has to go before the next pane is opened: only then has the page
  // taken in that there is one.
  await button(club, 'Créer mon club').waitFor({ state: 'detached' });

  await openPane(club, 'teams');
  await button(club, 'Créer une équipe').click();
  await field(club, 'Nom de l’équipe').fill('U15');
  await button(club, 'Enregistrer').click();
  // The button's name tells who coaches the team. Nobody does yet, and the same team turns up
  // beside its coach further down.
  await button(club, 'U15, sans coach').waitFor();

  await button(club, 'Coachs').click();
  await button(club, 'Ajouter un coach').click();
  // Should the same name also stand on the screen below, the last one is that of the layer opened
  // on top.
  await club.getByRole('radio', { name: 'U15' }).last().click();
  // The field may present itself as a search box or as a plain text field, and either is accepted.
  await club.getByRole('searchbox', { name: 'Rechercher' }).or(field(club, 'Rechercher')).last().fill('brissac');
  await button(club, 'Chercher').click();
  await club.getByRole('group', { name: 'Olivier Brissac' }).getByRole('button', { name: 'Inviter' }).click();
  await hears(club, 'Olivier Brissac ajouté et affecté à l’équipe.');
  await button(club, 'Olivier Brissac, U15').waitFor();

  await openTab(player, 'plus');
  await button(player, /Club, groupe/).click();
  await button(player, 'Rejoindre un club').click();
  await player.getByLabel('Nom ou ville…').fill('bellecombe');
  await button(player, new RegExp(`^${NAME}`)).click();
  await button(player, 'Rejoindre').click();
  // Only the beginning of the message is given.
  await hears(player, `Votre demande pour rejoindre ${NAME}`);

  await openTool(club, 'Joueurs');
  // The first "Valider" is looked for in this player's group and leads to the choice of a team.
  // The second, below, confirms that choice.
  await club.getByRole('group', { name: 'Hugo Delmas' }).getByRole('button', { name: 'Valider' }).click();
  await club.getByRole('radio', { name: 'U15' }).last().click();
  await button(club, 'Valider').click();
  // The records below are read once, without waiting, so the player must be shown as active first.
  await button(club, /^Hugo Delmas.*Actif/).waitFor();
  const [founded] = application.backend.records.list('clubs', [['name', '==', NAME]]);
  const club_id = founded?.id;
  // The id was given while the club was being founded, so it is looked up by name. It is checked
  // here so that the comparisons below have a real id to go by.
  expect(club_id).toBeTruthy();
  expect(stored('users').find(({ display_name }) => display_name === 'Hugo Delmas')?.profile).toMatchObject({
    club_id,
  });
  // The list of coaches must be equal, not just contain him: the team has one coach, the one
  // invited above.
  expect(stored('teams')).toContainEqual(
    expect.objectContaining({ club_id, name: 'U15', coach_uids: [uid('Olivier Brissac')] }),
  );

  await openTool(club, 'Communication');
  await button(club, /^Annonces club/).click();
  await field(club, "Titre de l'annonce").fill('Premier entraînement');
  await field(club, 'Message aux membres').fill('Mercredi à 18 h, au stade municipal.');
  await button(club, 'Publier').click();
  await hears(club, 'Annonce visible par tous les membres du club.');

  // Leaves the tab and opens it again, as the player was last seen there in the middle of joining.
  await openTab(player, 'profil');
  await openTab(player, 'plus');
  await button(player, /Club, groupe/).click();
  await shownText(player, 'Premier entraînement').waitFor();
});

journey('a club of hundreds of members misses none of them', async () => {
  // The crowd is stored before the page opens, so that its first load already has to cope with all
  // of them.
  fillClub(application);
  const page = await phoneOf(application, 'Hélène Marchand', 'Club');
  await openTool(page, 'Joueurs');
  // The count starts the text, so the whole number is compared: with 600 members it would have to
  // be 612, and 1612 wouldn't pass. A list cut off at some page size fails here.
  await shownText(page, new RegExp(`^${MEMBERS + 12} profils`)).waitFor();
  // Typed in small letters and without accents, the search must still find the member.
  await page.getByLabel('Rechercher un joueur…').fill('zelie');
  // Being counted isn't enough: the last member must also be found and have a page that opens.
  await button(page, new RegExp(`^${LAST_MEMBER}`)).click();
  await page.getByRole('heading', { name: LAST_MEMBER }).waitFor();
});
