/** The first club, coach, child and parent of an empty community, by the screens alone, to the end of their first match. */
import type { Page } from 'playwright-core';
import { demoPassword } from '../backend/demo/accounts.ts';
import { storeCard } from '../backend/demo/cards.ts';
import { person } from '../backend/demo/people.ts';
import { userDocuments } from '../backend/demo/users.ts';
import type { Backend } from '../backend/server/index.ts';
import { journey, serveApplication, WIDE } from './browser';
import { button, clickWhenEnabled, hears, openMatchArea, openPane, openTab, shownText, signIn } from './steps';
import {
  acceptGuardianship,
  confirmAddress,
  field,
  fillAccount,
  goOn,
  PASSWORD,
  sendProof,
  signUpChild,
} from './strangers';

const OPERATOR = person('Camille Roussel');

/**
 * Leaves the community empty but for its operator. Nobody can sign up as one in this journey, so
 * the account, its admin claim, its user documents and its card are stored directly.
 */
function fillOperator({ accounts, records }: Backend): void {
  const { uid, email } = OPERATOR;
  accounts.create({ uid, email, password: demoPassword, emailVerified: true });
  accounts.setClaims(uid, { admin: true });
  // userDocuments yields more people than are wanted here, so all but the operator's own record
  // are passed over.
  for (const [path, fields] of userDocuments(new Date())) if (path === `users/${uid}`) records.set(path, fields);
  storeCard(records, uid, { isOperator: true });
}

const application = serveApplication('web', fillOperator);

const CLUB = 'Étoile de Bellecombe';
const MATCH = 'U13 contre Rochebrune';

/**
 * The keys of the answers are the labels of the fields, filled in the order given. The page comes
 * back signed in with its address confirmed, and stays open for the rest of the journey.
 */
async function signUpStaff(universe: string, name: string, email: string, answers: Record<string, string>) {
  const page = await application.open();
  await fillAccount(page, universe, name, email);
  for (const [label, answer] of Object.entries(answers)) await field(page, label).fill(answer);
  await goOn(page);
  await button(page, /^Entrer dans Korvel/).click();
  await confirmAddress(application, page, email);
  return page;
}

/** The operator takes the papers at the head of the queue. The first answer to the question opens them. */
async function approve(operator: Page, name: string): Promise<void> {
  // The proof was sent after the operator's page was last drawn, so the queue is loaded again.
  await operator.reload();
  await button(operator, new RegExp(`^Vérifier ${name}`)).click();
  await operator.getByRole('heading', { name }).waitFor();
  // Listening starts before the first press, because the popup may open before the code gets to
  // wait for it. The promise is awaited only in the first round.
  const paper = operator.waitForEvent('popup');
  // The first round opens the papers in a popup and closes it, the second one approves. Enter goes
  // to whatever has the focus, so the question must be on the screen before the key is pressed.
  for (let press = 1; press <= 2; press++) {
    await clickWhenEnabled(button(operator, 'Valider'));
    await shownText(operator, new RegExp(`^${name} · `)).waitFor();
    await operator.keyboard.press('Enter');
    if (press === 1) await (await paper).close();
  }
  // Anchored at both ends, so that a longer text which merely begins with the same word doesn't
  // end the wait.
  await shownText(operator, /^Vérifié$/).waitFor();
}

/**
 * Starts from a list of clubs, and ends with a request that the club still has to grant through
 * admit. The coach and the child both take this way.
 */
async function joinClub(page: Page): Promise<void> {
  await button(page, new RegExp(`^${CLUB}`)).click();
  await button(page, 'Rejoindre').click();
  await hears(page, `Votre demande pour rejoindre ${CLUB}`);
}

async function admit(club: Page, name: string): Promise<void> {
  await openPane(club, 'plus');
  await button(club, 'Joueurs').click();
  // The locator is looked up again at each use. The wait for it to be detached therefore shows
  // that the request has left the list, and the caller may count on the membership.
  const request = club.getByRole('group', { name }).getByRole('button', { name: 'Valider' });
  await request.click();
  await request.waitFor({ state: 'detached' });
}

// Each person needs what another has just done: the club is created after its papers are approved,
// the coach is assigned after being admitted, and the child is convoked after a guardian has
// agreed and the club has let them in. The pages stay open together, and the blocks can't change
// places.
journey('from an empty community to the score of its first match', async () => {
  const operator = await application.open(WIDE);
  await signIn(operator, 'Joueur', OPERATOR.email);

  const club = await signUpStaff('Club', 'Nadia Roche', 'nadia@korvel.test', {
    'Nom du club / structure *': CLUB,
    'Ville *': 'Bellecombe',
    'Département *': '73',
  });
  await openPane(club, 'club');
  await button(club, /^Mon profil/).click();
  await sendProof(club);
  await approve(operator, 'Nadia Roche');
  await openPane(club, 'today');
  await button(club, 'Créer mon club').click();
  await club.getByRole('textbox', { name: 'Nom du club *' }).fill(CLUB);
  await button(club, 'Créer le club').click();
  await hears(club, `${CLUB} est enregistré sur Korvel.`);
  await openPane(club, 'teams');
  await button(club, 'Créer une équipe').click();
  await club.getByRole('textbox', { name: 'Nom de l’équipe' }).fill('U13');
  await button(club, 'Enregistrer').click();
  // The team must be listed, still without a coach, before the coach is given to it further down.
  await button(club, 'U13, sans coach').waitFor();

  const coach = await signUpStaff('Coach', 'Marc Vidal', 'marc@korvel.test', {
    'Diplôme ou certification *': 'BMF',
    'Ville d’exercice *': 'Bellecombe',
  });
  await button(coach, /^Club/).click();
  await joinClub(coach);
  // The coach has to be a member before the club can pick him for U13.
  await admit(club, 'Marc Vidal');
  await openPane(club, 'teams');
  await button(club, 'Coachs').click();
  await button(club, 'Affecter').click();
  await button(club, /^U13/).click();
  await button(club, 'Affecter').click();
  await shownText(club, '1 équipe').waitFor();
  // Nobody convokes a child before an operator has seen their papers.
  await button(coach, 'Profil').click();
  await sendProof(coach);
  await approve(operator, 'Marc Vidal');

  // The same address names the guardian in the child's form, accepts the guardianship and signs
  // the parent in, so it is kept in one place.
  const email = 'julie@korvel.test';
  const child = await signUpChild(application, {
    name: 'Zoé Petit',
    email: 'zoe@korvel.test',
    guardian: { name: 'Julie Petit', email },
  });
  await acceptGuardianship(application, email);
  const parent = await application.open();
  // The demonstration's accounts don't include this parent, so the password of the sign-up screens
  // is handed over.
  await signIn(parent, 'Parent', email, PASSWORD);
  await shownText(parent, 'Zoé Petit').waitFor();
  await button(parent, 'Limiter').click();
  await button(parent, 'Configurer les jours').click();
  for (const day of ['Sam', 'Dim']) await parent.getByRole('checkbox', { name: day, exact: true }).click();
  await button(parent, 'Enregistrer').click();
  await openTab(child, 'plus');
  await button(child, /Club, groupe/).click();
  await button(child, 'Rejoindre un club').click();
  await joinClub(child);
  // Puts the child in the club before the convocation is created, which counts her as its one
  // invitee.
  await admit(club, 'Zoé Petit');

  await coach.getByRole('button', { name: 'Accueil', exact: true }).click();
  await openMatchArea(coach);
  await coach
    .getByRole('tab', { name: /^Convoc/ })
    .first()
    .click();
  await button(coach, 'Créer une convocation').click();
  await button(coach, /^Match, /).click();
  await field(coach, 'Titre').fill(MATCH);
  await field(coach, 'Lieu (stade, adresse…)').fill('Stade municipal');
  await button(coach, 'Créer et convoquer').click();
  // One player is invited, so the counts start at 0 and 1. The parent's answer turns them into 1
  // and 0 on the coach's open page, without a reload.
  await shownText(coach, '0 présent confirmé · 1 en attente').waitFor();

  await parent.getByRole('button', { name: 'Accueil', exact: true }).click();
  await shownText(parent, MATCH).waitFor();
  // The parent answers here; the child's own phone takes no part in it.
  await button(parent, 'Oui').click();
  await shownText(coach, '1 présent confirmé · 0 en attente').waitFor();

  // "Direct" names first a tab, then a button on the page that the tab opens.
  await coach.getByRole('tab', { name: 'Direct' }).last().click();
  await clickWhenEnabled(button(coach, 'Direct'));
  await button(coach, 'Commencer maintenant').click();
  await button(coach, 'Zoé Petit').waitFor();
  // The single goal of the match. It makes the score 1 to 0 that the child's phone has to show at
  // the end.
  await clickWhenEnabled(button(coach, 'But'));
  await clickWhenEnabled(button(coach, 'Fin'));
  await openTab(child, 'matchs');
  await child.getByRole('tab', { name: 'Convocations' }).first().click();
  // Until then, the match is found on the page before, which moves away.
  await shownText(child, 'Autres événements').waitFor();
  // The home tab, which stays in the page, names the match too.
  await child.getByTestId('match-pager').getByText(MATCH).filter({ visible: true }).last().click();
  // Reads the result as a screen reader would, from one label: the club with 1, the opponent with
  // 0, and the match over.
  await child.getByLabel(new RegExp(`^${CLUB} 1, .* 0, Terminé`)).waitFor();
});
