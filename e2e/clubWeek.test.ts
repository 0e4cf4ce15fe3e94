/** A club's week, from convocation to report: a training, a friendly, a league match and a tournament. */
import type { Page } from 'playwright-core';
import type { PlainRecord } from '../backend/server/documents/records.ts';
import type { Backend } from '../backend/server/index.ts';
import { inMinutes } from '../tests/events';
import { until } from '../tests/until';
import { journey, serveApplication } from './browser';
import { child, type Member, phoneOf, storePeople } from './smallClub';
import { button, clickWhenEnabled, hears, openFriendlies, openMatchArea, openTab, shownText } from './steps';
import { field } from './strangers';

const CLUB = 'Étoile de Bellecombe';
const RIVAL = 'Olympique Rochebrune';
/**
 * Counted in minutes, 1440 of them, because `inMinutes` takes its offsets in that unit.
 */
const DAY = 24 * 60;

const player = (guardian: string): Member => ({
  role: 'player',
  club: 'bellecombe',
  team: 'u15',
  account: child(14, guardian, { category: 'U15' }),
});
const SQUAD = ['Hugo', 'Tom', 'Léo', 'Sami', 'Noé'];
/**
 * Only Tom is given Julie as guardian, so her phone answers for him alone. The other four players
 * name Paul, who has no entry of his own in this table.
 */
const PEOPLE: Record<string, Member> = {
  Nadia: { role: 'club', club: 'bellecombe' },
  Marc: { role: 'coach', club: 'bellecombe' },
  ...Object.fromEntries(SQUAD.map(name => [name, player(name === 'Tom' ? 'Julie' : 'Paul')])),
  Julie: { role: 'parent' },
};

/**
 * Builds a team event of the U15 with the whole squad invited and no answers yet. `more` is spread
 * last, so its fields are added to the defaults and win over them when both give the same key.
 */
const convocation = (title: string, event_type: string, starts_at: Date, more?: PlainRecord): PlainRecord => ({
  ...{ title, event_type, starts_at, created_at: new Date() },
  ...{ organizer_uid: 'Marc', organizer_name: 'Marc', club_id: 'bellecombe', club_name: CLUB, team_id: 'u15' },
  ...{ city: 'Bellecombe', categories: ['U15'], invitee_uids: SQUAD, rsvps: {} },
  ...more,
});

/**
 * Stores everything the week needs before anybody signs in: two clubs, a team, its people, and one
 * starting point each for the training, the friendly, the league match and the tournament. Records
 * refer to each other by the plain ids used here, so renaming one means following it through the
 * others.
 */
function fill(backend: Backend): void {
  const { records } = backend;
  const now = inMinutes(-60);
  const stamps = { created_at: now, updated_at: now };
  const club = { city: 'Bellecombe', categories: ['U15'], is_active: true, verified: true, created_at: now };
  records.set('clubs/bellecombe', { ...club, name: CLUB, owner_uid: 'Nadia' });
  // The rival's owner is an id that belongs to nobody in `PEOPLE`: no phone plays that side, and
  // what it would have done is stored ready-made.
  records.set('clubs/rochebrune', { ...club, name: RIVAL, owner_uid: 'somebody' });
  records.set('teams/u15', {
    ...{ club_id: 'bellecombe', name: 'U15', category: 'U15', coach_uids: ['Marc'], is_default: false },
  });
  storePeople(backend, PEOPLE, now);

  // `TRAINING` is declared further down, so this function can only run once the module has
  // finished loading. Called earlier, it would throw on a constant that has no value yet.
  records.set('team_events/training', convocation(TRAINING, 'training', inMinutes(60)));
  // The rival has already invited the club, so the office only has to accept. `venue_side` is told
  // from the requester's side: the rival plays at home, which is why the players' card later reads
  // "À l’extérieur".
  records.set('friendly_matches/friendly', {
    ...{ requester_uid: 'somebody', requester_club_id: 'rochebrune', requester_club_name: RIVAL },
    ...{ opponent_club_id: 'bellecombe', opponent_club_name: CLUB, city: 'Rochebrune', date: inMinutes(2 * DAY) },
    ...{ time_label: '15:00', category: 'U15', level: 'District', level_type: 'loisir', match_kind: 'amical' },
    ...{ venue_side: 'home', has_pitch: true, status: 'INVITED', ...stamps },
  });

  const league = { competition_id: 'league', season_id: 'season' };
  // A win is worth three points and a defeat none, which gives the 3 and 0 expected in the
  // standings after the 2–1.
  const rules = { points_win: 3, points_draw: 1, points_loss: 0, contest_hours: 48 };
  const organizer_uids = ['Nadia'];
  records.set('competitions/league', {
    ...{ name: 'Challenge du canton', format: 'league', category: 'U15', season_label: '', organizer_uids, rules },
    ...{ club_ids: ['bellecombe', 'rochebrune'], created_by: 'Nadia', ...stamps },
  });
  records.set('competition_seasons/season', {
    ...{ competition_id: 'league', competition_name: 'Challenge du canton', label: 'Printemps', status: 'active' },
    ...{ starts_at: now, ends_at: null, organizer_uids, ...stamps },
  });
  // Each competition team is stored under its club's id, so the fixture can name its sides
  // "bellecombe" and "rochebrune" and find these records.
  for (const [club_id, display_name] of [
    ['bellecombe', CLUB],
    ['rochebrune', RIVAL],
  ] as const)
    records.set(`competition_teams/${club_id}`, { ...league, club_id, team_id: null, display_name, created_at: now });
  // The fixture and the calendar event each keep a copy of this kick-off, so whoever moves one
  // must move the other as well.
  const kickoff_at = inMinutes(4 * DAY);
  // The fixture and the event point at each other: `team_event_id` names the event "league", and
  // the event's `competition_fixture_id` names this fixture.
  records.set('competition_fixtures/fixture', {
    ...{ ...league, matchday: 1, home_team_id: 'bellecombe', away_team_id: 'rochebrune', home_name: CLUB },
    ...{ away_name: RIVAL, kickoff_at, status: 'scheduled', home_score: null, away_score: null },
    ...{ team_event_id: 'league', source: 'korvel', ...stamps },
  });
  const match = { competition_fixture_id: 'fixture', opponent_name: RIVAL, match_side: 'home' };
  records.set('team_events/league', convocation(`${CLUB} vs ${RIVAL}`, 'competition', kickoff_at, match));

  const entry = { club_id: 'rochebrune', club_name: RIVAL, captain_uid: 'somebody', captain_name: 'Lise' };
  // The rival is already registered, both in the list of ids and as a full registration. The
  // club's own entry then makes two, enough for a match, while pools and fixtures stay empty until
  // the office generates them.
  records.set('tournaments/cup', {
    ...{ title: 'Coupe des Tilleuls', description: '', city: 'Bellecombe', categories: ['U15'], max_teams: 4 },
    ...{ starts_at: inMinutes(5 * DAY), ends_at: null, entry_fee_cents: 0, status: 'open' },
    ...{ organizer_uid: 'Nadia', organizer_name: 'Nadia', registered_club_ids: ['rochebrune'] },
    registrations: [
      { id: 'reg', ...entry, player_uids: [], player_names: [], paid: true, registered_at: now.toISOString() },
    ],
    ...{ pools: [], fixtures: [], standings: {}, ...stamps },
  });
}

const application = serveApplication('web', fill);

// Four browsers sign in here, and may share their processors with other journeys.
const stored = (path: string) => application.backend.records.get(path) ?? {};
const TRAINING = 'Entraînement U15';
const FRIENDLY = `Match amical vs ${RIVAL}`;
const LEAGUE = `${CLUB} vs ${RIVAL}`;
const CUP = 'Coupe des Tilleuls';

/**
 * Screens opened earlier can stay mounted, so the same name may match several times. The last
 * visible match in document order is taken.
 */
const tab = (page: Page, name: RegExp | string) => page.getByRole('tab', { name }).filter({ visible: true }).last();
const cardOf = (page: Page, name: string) => page.getByRole('group', { name }).filter({ visible: true }).last();
/**
 * The name is exact because the tournament's boxes are called "Score" followed by the club, and a
 * loose match on the club alone would find those too.
 */
const score = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

/** The event began 80 minutes ago, or the day before. */
const play = (event: string, minutes = -80) =>
  application.backend.records.update(`team_events/${event}`, { starts_at: inMinutes(minutes) });
const pass = (event: string) => play(event, -DAY);

/** Hugo says so himself, and Tom's mother for him. */
async function bothCome(player: Page, parent: Page, title: string, event: string): Promise<void> {
  // The buttons are looked for inside the card with this title, because other convocations on the
  // same screen have a "Oui" of their own.
  await clickWhenEnabled(cardOf(player, title).getByRole('button', { name: 'Oui' }));
  await clickWhenEnabled(cardOf(parent, title).getByRole('button', { name: 'Oui' }));
  // The clicks return before the answers are stored, so the record is polled. Only these two
  // answers are compared, which leaves room for others, such as the one the coach enters for Léo.
  await until(() => expect(stored(`team_events/${event}`).rsvps).toMatchObject({ Hugo: 'yes', Tom: 'yes' }));
}

/**
 * Goes from the match area to the league fixture. The tab must already be within reach, so callers
 * first bring their page to that area.
 */
async function openLeagueMatch(page: Page): Promise<void> {
  await tab(page, /^Compét/).click();
  await shownText(page, 'Ouvrir la saison →').click();
  await shownText(page, 'Ouvrir le match →').click();
}

journey('a club trains, plays a friendly, a league match and a tournament, and each ends with its report', async () => {
  const [office, coach, player, parent] = await Promise.all([
    phoneOf(application, 'Nadia', 'Club'),
    phoneOf(application, 'Marc', 'Coach'),
    phoneOf(application, 'Hugo', 'Joueur'),
    phoneOf(application, 'Julie', 'Parent'),
  ]);
  const home = () => coach.getByRole('button', { name: 'Accueil', exact: true }).click();
  // The player and the parent are left on the screens that list convocations and are not reloaded
  // at any point, so each later event has to reach them while the page stays open.
  await openTab(player, 'matchs');
  await tab(player, /^Convoc/).click();
  await button(parent, 'Agenda').click();

  await bothCome(player, parent, TRAINING, 'training');
  await button(coach, 'Pointer les présences').click();
  // The coach answers for a player who has not: pressing the pending reply turns it into a yes.
  await button(coach, 'Réponse de Léo : En attente').click();
  await until(() => expect(stored('team_events/training').rsvps).toMatchObject({ Léo: 'yes' }));
  // Moved to the day before, the training is no longer under way when the friendly is brought to
  // its own hour.
  pass('training');

  await openFriendlies(office);
  await button(office, 'Matchs à organiser').click();
  await button(office, 'Accepter').click();
  await hears(office, 'Le match est créé dans les calendriers des deux clubs.');
  // Accepting the invitation creates the club's calendar event under this id. Were it stored under
  // another, `stored` would return an empty object and the wait for the answers would run out.
  const friendly = 'friendly_friendly_bellecombe';
  await cardOf(player, FRIENDLY).getByText('À l’extérieur').waitFor();
  await bothCome(player, parent, FRIENDLY, friendly);
  // The match is put 80 minutes into play only after both answers are in, and the coach's page is
  // then loaded afresh to start from the new hour.
  play(friendly);
  await coach.reload();
  // It is being played, so it is what the coach's home leads to.
  await shownText(coach, FRIENDLY).click();
  await tab(coach, /^Direct/).click();
  await button(coach, 'Hugo').waitFor();
  await clickWhenEnabled(button(coach, 'But'));
  // The goal has to show on the player's phone before the coach blows the final whistle. The club
  // stands first in the score although it plays away.
  await cardOf(player, FRIENDLY).getByText(`${CLUB} 1 — 0 ${RIVAL}`).waitFor();
  await clickWhenEnabled(button(coach, 'Fin'));
  await tab(coach, 'Stats').click();
  await clickWhenEnabled(button(coach, 'Valider le rapport d’après-match'));
  await hears(coach, /^Compte rendu validé/);
  pass(friendly);

  await bothCome(player, parent, LEAGUE, 'league');
  play('league');
  // Moving the event alone would leave the fixture's kick-off four days ahead, and the score is
  // entered against the fixture.
  application.backend.records.update('competition_fixtures/fixture', { kickoff_at: inMinutes(-80) });
  await home();
  await openMatchArea(coach);
  await openLeagueMatch(coach);
  await score(coach, CLUB).fill('2');
  await score(coach, RIVAL).fill('1');
  await clickWhenEnabled(button(coach, 'Soumettre'));
  await shownText(coach, 'À valider').waitFor();
  // The office is still on the friendlies it opened earlier, and goes back to where the league's
  // tab can be reached.
  await office.goBack();
  await openLeagueMatch(office);
  // The coach submits and the office validates: two accounts take part, and the coach's page shows
  // the outcome without a reload.
  await clickWhenEnabled(button(office, 'Valider'));
  await shownText(coach, 'Validé').waitFor();
  // The table is polled because it is written after the validation. The comparison of arrays also
  // fixes their length and order: exactly two rows, the winner first.
  await until(() =>
    expect(stored('competition_standings/season').rows).toMatchObject([
      { display_name: CLUB, points: 3 },
      { display_name: RIVAL, points: 0 },
    ]),
  );
  pass('league');

  await office.reload();
  await openFriendlies(office);
  await tab(office, /^Tournois/).click();
  await shownText(office, CUP).click();
  await button(office, 'Inscrire l’équipe').click();
  await hears(office, 'Votre équipe est inscrite au tournoi.');
  await coach.reload();
  await openMatchArea(coach);
  await tab(coach, /^Convoc/).click();
  await button(coach, 'Créer une convocation').click();
  await button(coach, /^Match, /).click();
  await field(coach, 'Titre').fill(CUP);
  // The French locale writes the day as JJ/MM/AAAA, as the label asks, and the offset is the same
  // five days as the tournament's own start.
  await field(coach, 'Date (JJ/MM/AAAA)').fill(inMinutes(5 * DAY).toLocaleDateString('fr-FR'));
  await field(coach, 'Heure (14:00)').fill('10h');
  // Hours are typed loosely on purpose of the check that follows: "9h15" must reach the parent's
  // card as 09:15.
  await field(coach, 'Rendez-vous de l’équipe (13:00)').fill('9h15');
  await button(coach, 'Créer et convoquer').click();
  await cardOf(parent, CUP)
    .getByText(/Rendez-vous à 09:15/)
    .waitFor();
  // The event was created through the form, so its id is not known beforehand and is looked up by
  // title.
  const [cup] = application.backend.records.list('team_events', [['title', '==', CUP]]);
  await bothCome(player, parent, CUP, cup?.id ?? '');
  // The pools are generated after the club's registration, since the two score boxes below exist
  // only once both clubs have a match together.
  await button(office, 'Générer les poules et matchs').click();
  await score(office, `Score ${CLUB}`).fill('3');
  await score(office, `Score ${RIVAL}`).fill('0');
  await button(office, /^Valider/).click();
  // A 3–0 win gives three points, with three goals scored and none let in.
  const standing = '3 pts · 3-0';
  await shownText(office, standing).waitFor();
  await tab(player, /^Amicaux/).click();
  await tab(player, 'Tournois').click();
  // Its convocation, on the page before, has the same title.
  await player.getByText(CUP).filter({ visible: true }).last().click();
  await shownText(player, standing).waitFor();
});
