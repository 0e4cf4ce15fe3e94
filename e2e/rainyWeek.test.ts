/** The first week of a new club: a training, rain, a car that is withdrawn, an announcement. */
import type { Page } from 'playwright-core';
import { pushesOf } from '../backend/pages/pushes.ts';
import type { PlainRecord } from '../backend/server/documents/records.ts';
import type { Backend } from '../backend/server/index.ts';
import { until } from '../tests/until';
import { journey, serveApplication } from './browser';
import { child, type Member, phoneOf, storePeople } from './smallClub';
import { button, hears, openMatchArea, openPane, openTab, shownText } from './steps';
import { field } from './strangers';

const adult: PlainRecord = { profile: { gender: 'men', birth_date: '1984-03-14', age: 42 } };
/**
 * The cast marks the limits of who is told what. Julie has two children in the same team, Paul has
 * one in another team of the club, and Lou plays for another club and must hear nothing.
 */
const PEOPLE: Record<string, Member> = {
  Nadia: { role: 'club', club: 'bellecombe' },
  Marc: { role: 'coach', club: 'bellecombe' },
  Karim: { role: 'player', club: 'bellecombe', team: 'u13', account: adult },
  Zoé: { role: 'player', club: 'bellecombe', team: 'u13', account: child(12, 'Julie') },
  Tom: { role: 'player', club: 'bellecombe', team: 'u13', account: child(12, 'Julie') },
  Inès: { role: 'player', club: 'bellecombe', team: 'u15', account: child(12, 'Paul') },
  Lou: { role: 'player', club: 'rochebrune', account: adult },
  Julie: { role: 'parent' },
  Paul: { role: 'parent' },
};

function fill(backend: Backend): void {
  const { records } = backend;
  const now = new Date();
  const club = { city: 'Bellecombe', is_active: true, verified: true, created_at: now };
  records.set('clubs/bellecombe', { ...club, name: 'Étoile de Bellecombe', owner_uid: 'Nadia' });
  records.set('clubs/rochebrune', { ...club, name: 'Olympique Rochebrune', owner_uid: 'somebody' });
  // The lower-case name is the id to which `PEOPLE` refers: U13 becomes `teams/u13`. Marc coaches
  // that team alone, so his training concerns Karim, Zoé and Tom, but not Inès.
  for (const name of ['U13', 'U15'])
    records.set(`teams/${name.toLowerCase()}`, {
      club_id: 'bellecombe',
      name,
      category: name,
      coach_uids: name === 'U13' ? ['Marc'] : [],
      is_default: false,
    });
  storePeople(backend, PEOPLE, now);
}

const application = serveApplication('web', fill);

// Five browsers sign in here, and may share their processors with other journeys.
const openConvocations = (page: Page) =>
  page
    .getByRole('tab', { name: /^Convoc/ })
    .first()
    .click();

/** Everybody whose phone shows this, as often as it does. */
const readersOf = (text: string | RegExp): string[] =>
  pushesOf(application.backend)
    .flatMap(({ body, shown }) => shown.map(one => ({ ...one, text: `${one.title} ${body}` })))
    .flatMap(({ text: read, people }) => (read.match(text) ? people : []))
    .sort();

/**
 * Each text with its expected readers, for the comparison at the end. It is searched for in the
 * title and body joined by a space; a string is treated as a pattern too, so its full stop matches
 * any character.
 */
const told: [string | RegExp, string[]][] = [];
/** These people, and nobody else. At the end, all that was said is compared once more: nobody has heard it again. */
async function tells(text: string | RegExp, people: string[]): Promise<void> {
  // Sorting makes the order of delivery irrelevant but keeps repeats: a person who gets the
  // message twice is listed twice, and the comparison fails.
  const sorted = [...people].sort();
  told.push([text, sorted]);
  await until(() => expect(readersOf(text)).toEqual(sorted));
}

/**
 * Julie is told once for each child concerned, under a label that names the child. She therefore
 * counts separately in the two lists.
 */
const ofZoe = ['Julie, parent, tuteur de Zoé', 'Zoé, joueur'];
const ofTom = ['Julie, parent, tuteur de Tom', 'Tom, joueur'];

journey(
  'a training moves, loses a car and is called off: whoever counts on it hears each of it once, and nobody else does',
  async () => {
    // Everybody is signed in before the first message goes out, since readers are counted by the
    // phones that show it.
    const [coach, parent, driver, passenger, club] = await Promise.all([
      phoneOf(application, 'Marc', 'Coach'),
      phoneOf(application, 'Julie', 'Parent'),
      phoneOf(application, 'Karim', 'Joueur'),
      phoneOf(application, 'Zoé', 'Joueur'),
      phoneOf(application, 'Nadia', 'Club'),
    ]);
    const answersAre = async (...counts: string[]) => {
      for (const count of counts) await shownText(coach, count).waitFor();
    };
    await openMatchArea(coach);
    await openConvocations(coach);
    await button(coach, 'Créer une convocation').click();
    await button(coach, /^Entraînement, /).click();
    await button(coach, 'Créer et convoquer').click();
    // The three are Karim, Zoé and Tom; their parent isn't counted among the players.
    await shownText(coach, 'En attente : 3').waitFor();
    await tells('Convocation :', ['Karim, joueur', ...ofZoe, ...ofTom]);

    for (const [child, answer] of [
      ['Tom', 'Non'],
      ['Zoé', 'Oui'],
    ] as const) {
      await parent.getByRole('radio', { name: child }).first().click();
      // The answer goes to the child on display. Without this wait, the tap could still count for
      // the one shown before.
      await shownText(parent, `Prochain événement · ${child}`).waitFor();
      await button(parent, answer).click();
    }
    // Of three players, Zoé is present, Karim hasn't answered, and Tom's refusal is in neither
    // count.
    await answersAre('Présent : 1', 'En attente : 1');

    await button(coach, 'Modifier').click();
    await field(coach, 'Heure (14:00)').fill('19h30');
    await button(coach, 'Enregistrer').click();
    await shownText(parent, /19:30/).waitFor();
    // Tom has declined, so neither he nor Julie on his behalf hears of the new time. Karim does,
    // though he hasn't answered. The optional prefix admits a copy that names the child.
    await tells(/^(Zoé · )?Changement : .*19:30.*au lieu de .*18:00/, ['Karim, joueur', ...ofZoe]);
    // A new time must not wipe the answers already given.
    await answersAre('Présent : 1', 'En attente : 1');

    for (const player of [driver, passenger]) {
      await openTab(player, 'matchs');
      await openConvocations(player);
      await button(player, 'Trajet / covoiturage →').click();
    }
    await button(driver, 'Je peux emmener des coéquipiers').click();
    await hears(driver, 'Trajet proposé');
    await field(driver, 'Places').fill('3');
    await field(driver, 'RDV (ex. parking du club)').fill('Gare');
    await button(driver, 'Publier mon trajet').click();
    await hears(driver, 'Votre offre est visible par les joueurs convoqués.');
    await field(passenger, 'Où souhaitez-vous être récupéré(e) ?').fill('Devant la mairie');
    await button(passenger, 'Réserver une place').click();
    await hears(passenger, 'Place réservée');
    // A booking concerns the driver alone; the passenger has seen her own confirmation on the
    // page.
    await tells('Zoé monte avec vous.', ['Karim, joueur']);

    // The first tap asks for confirmation, which the second gives.
    await button(driver, 'Retirer ma proposition').click();
    await button(driver, 'Retirer').click();
    await shownText(passenger, 'Réserver une place').waitFor({ state: 'detached' });
    // Only the passenger and her parent lose a seat. Karim, who withdrew the car, isn't told of
    // it.
    await tells('Karim ne conduit plus.', ofZoe);

    await openPane(club, 'plus');
    await button(club, 'Communication').click();
    await button(club, /^Annonces club/).click();
    await field(club, "Titre de l'annonce").fill('Terrain gorgé d’eau');
    await field(club, 'Message aux membres').fill('Rendez-vous au gymnase cette semaine.');
    await button(club, 'Publier').click();
    await hears(club, 'Annonce visible par tous les membres du club.');
    // An announcement concerns the club and not one child, so Julie gets a single copy that names
    // both children.
    const family = 'Julie, parent, tuteur de Tom et Zoé';
    const members = ['Inès, joueur', 'Karim, joueur', 'Marc, coach', 'Tom, joueur', 'Zoé, joueur'];
    // The whole club is addressed this time, so Inès and Paul appear for the first time. Nadia,
    // who wrote it, and Lou, of the other club, don't.
    await tells('Terrain gorgé d’eau', [family, 'Paul, parent, tuteur de Inès', ...members]);

    await button(coach, 'Annuler').click();
    await field(coach, 'Motif').fill('Orage');
    await button(coach, 'Confirmer l’annulation').click();
    for (const page of [coach, parent]) await shownText(page, 'Orage').waitFor();
    await shownText(driver, 'L’événement est annulé : aucune voiture ne part.').waitFor();
    // The same circle as for the new time: Tom's refusal still keeps him and his parent's copy
    // out.
    await tells('Annulé :', ['Karim, joueur', ...ofZoe]);
    // Read once, without waiting: the pushes are counted afresh, so a repeat of any earlier
    // message would add a name to its list.
    expect(told.map(([text]) => readersOf(text))).toEqual(told.map(([, people]) => people));
  },
);
