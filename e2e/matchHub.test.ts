/** A league match from the touchline to the table, with everybody on a phone of their own. */
import type { Page } from 'playwright-core';
import { inMinutes } from '../tests/events';
import { journey, serveApplication } from './browser';
import { phoneOf } from './phones';
import { button, clickWhenEnabled, openFriendlies, openMatchArea, openTab, shownText } from './steps';

const application = serveApplication();

const CLUB = 'AS Valserre';

/**
 * A function, so that the backend is looked up at each call and not while the module loads.
 */
const records = () => application.backend.records;
/** The club's next match; on a match day, today's is no longer listed once it has begun. */
function nextFixture() {
  // Of the club's scheduled matches, home or away, the earliest kickoff still ahead wins: between
  // one in three days and one in ten, the first. The answer depends on the clock and on the stored
  // kickoff, so the same call can give another match later.
  const [next] = records()
    .list('competition_fixtures')
    .filter(({ data }) => data.status === 'scheduled' && Number(data.kickoff_at) > Date.now())
    .filter(({ data }) => [data.home_name, data.away_name].includes(CLUB))
    .sort((a, b) => Number(a.data.kickoff_at) - Number(b.data.kickoff_at));
  if (!next) throw new Error('The demonstration league has no match left');
  return next;
}

/**
 * Hidden tabs of the same name are left out, and the last of the visible ones is taken.
 */
const tab = (page: Page, name: RegExp | string) => page.getByRole('tab', { name }).filter({ visible: true }).last();
const score = (page: Page, team: string) => page.getByRole('textbox', { name: team, exact: true });
const board = (page: Page, text: RegExp) => page.getByLabel(text).filter({ visible: true }).first();

async function openLeague(page: Page): Promise<void> {
  // The fixture is looked up afresh on each call, so this finds the right match only while its
  // kickoff lies ahead.
  const { home_name, away_name } = nextFixture().data;
  await tab(page, /^Compét/).click();
  await button(page, new RegExp(`${home_name} vs ${away_name}`)).click();
}

async function enterScore(page: Page, goals: Record<string, string>): Promise<void> {
  for (const [team, count] of Object.entries(goals)) await score(page, team).fill(count);
}

journey(
  'two staff score one match, a player watches and votes, and its contested result reaches the table',
  async () => {
    const [coach, club, player, organizer] = await Promise.all([
      phoneOf(application, 'Nicolas Ferrand', 'Coach'),
      phoneOf(application, 'Bruno Salmon', 'Club'),
      phoneOf(application, 'Théo Lemaire', 'Joueur'),
      phoneOf(application, 'Gérard Mollard', 'Coach'),
    ]);
    // Kept for the whole journey: once the kickoff is moved into the past, nextFixture would no
    // longer return this match.
    const { id, data } = nextFixture();
    const event = `team_events/${data.team_event_id}`;
    const invitees = Object.keys(Object(records().get(event)?.rsvps));
    // Everybody who was invited now comes. The update is written straight to the records, before
    // any of the phones opens the match.
    records().update(event, { rsvps: Object.fromEntries(invitees.map(uid => [uid, 'yes'])) });

    await openMatchArea(coach);
    await openFriendlies(club);
    await openTab(player, 'matchs');
    await tab(player, /^Amicaux/).click();
    await openTab(organizer, 'matchs');
    for (const page of [coach, club, player, organizer]) await openLeague(page);

    for (const page of [coach, club, player]) await button(page, 'Ouvrir le Match Hub').click();
    for (const page of [coach, club]) await tab(page, /^Direct/).click();
    // Its day hasn't come.
    await clickWhenEnabled(button(coach, 'Direct'));
    await button(coach, 'Commencer maintenant').click();
    // The coach started the match, and the club's phone must learn of it without any action of its
    // own.
    await board(club, /En direct/).waitFor();
    const goal = `Ajouter un but : ${CLUB}`;
    // Both staff press at the same moment, and the player must then see 2. A goal counted from an
    // outdated score would overwrite the other and leave 1.
    await Promise.all([coach, club].map(page => clickWhenEnabled(button(page, goal))));
    await board(player, new RegExp(`^${CLUB} 2, .* 0, En direct`)).waitFor();
    await tab(player, 'Stats').click();
    await player.getByRole('radio', { name: /^Karim Benali/ }).click();
    await player.getByRole('radio', { name: 'Karim Benali, 1 votes', checked: true }).waitFor();

    const rival = String(data.home_name === CLUB ? data.away_name : data.home_name);
    // A function, because the status changes during the journey and has to be read anew each time.
    const status = () => records().get(`competition_fixtures/${id}`)?.status;
    await coach.goBack();
    // This has to come before the kickoff is moved two hours back, since openLeague searches among
    // the matches still to be played.
    await openLeague(coach);
    // The match has been played by now.
    records().update(`competition_fixtures/${id}`, { kickoff_at: inMinutes(-120) });
    await enterScore(coach, { [CLUB]: '2', [rival]: '0' });
    // The coach may submit a score but not validate it. count() doesn't wait; the score fields
    // filled just above show that the form is already there.
    expect(await button(coach, 'Valider').count()).toBe(0);
    await clickWhenEnabled(button(coach, 'Soumettre'));
    // From here the result passes between two phones: the coach submits, the organizer validates,
    // the coach contests, the organizer decides. Each wait on the other's screen makes sure the
    // previous step has arrived before the next press.
    await shownText(organizer, 'À valider').waitFor();
    await clickWhenEnabled(button(organizer, 'Valider'));
    await clickWhenEnabled(button(coach, 'Contester (48h)'));
    await shownText(organizer, 'Contesté').waitFor();
    expect(status()).toBe('contested');

    // The organizer settles the dispute with another score, 2–1 instead of 2–0. The club still
    // wins, so the table must still give it the three points.
    await enterScore(organizer, { [CLUB]: '2', [rival]: '1' });
    await clickWhenEnabled(button(organizer, 'Valider'));
    await shownText(coach, 'Validé').waitFor();
    expect(records().get(`competition_fixtures/${id}`)).toMatchObject({ status: 'validated' });

    // Until it is stored, leaving asks first.
    await shownText(organizer, 'Validé').waitFor();
    await organizer.goBack();
    await button(organizer, /Ouvrir la saison/).click();
    // The total is then matched as a whole text, so that 17 or +7 in another cell wouldn't pass
    // for it.
    await button(organizer, 'Classement').click();
    // Four points from three matches, and three more.
    await organizer.getByText('7', { exact: true }).filter({ visible: true }).first().waitFor();
  },
);
