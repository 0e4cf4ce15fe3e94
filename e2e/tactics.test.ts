/** A coach's eleven, from the first nine players to the team sheet that a player reads. */
import type { Page } from 'playwright-core';
import { playersIn, uid } from '../backend/demo/people.ts';
import { journey, serveApplication } from './browser';
import { phoneOf } from './phones';
import { button, hears, openPane, openTab, shownText } from './steps';

const application = serveApplication();

const TITLE = 'Derby du Val d’Aize';

/** By place in a 4-3-3, from the goal to the attack. Two places stay free. */
const NINE = {
  1: 'Julien Perrot',
  2: 'Ibrahim Sarr',
  3: 'Fatou Dieng',
  4: 'Yanis Haddad',
  6: 'Karim Benali',
  7: 'Chloé Bertin',
  8: 'Lucas Mercadier',
  9: 'Théo Lemaire',
  11: 'Inès Caron',
};
const LAST_TWO = { 5: 'Maël Prigent', 10: 'Noah Gaudry' };

const lastName = (name: string) => name.split(' ').at(-1);

async function openBoard(coach: Page): Promise<void> {
  await openPane(coach, 'plus');
  await coach
    .getByRole('button', { name: /^Tactique/ })
    .last()
    .click();
  await coach.getByRole('tab', { name: 'Terrain', exact: true }).last().click();
}

async function place(coach: Page, players: Record<string, string>): Promise<void> {
  for (const [place, name] of Object.entries(players)) {
    await button(coach, `Place ${place} : libre`).click();
    await coach.getByRole('button', { name }).last().click();
  }
}

async function findEach(coach: Page, players: Record<string, string>): Promise<void> {
  for (const [place, name] of Object.entries(players))
    await button(coach, `Place ${place} : ${lastName(name)}`).waitFor();
}

async function save(coach: Page): Promise<void> {
  await button(coach, 'Enregistrer la composition · match').click();
  await hears(coach, 'Composition enregistrée · composition liée au match');
}

journey('a coach finds nine players where they were, completes the eleven, and a player reads it', async () => {
  const squad = playersIn('as-valserre-seniors').map(player => player.uid);
  const { records } = application.backend;
  // The demonstration's teams are small, and a coach lines up their own.
  for (const name of Object.values({ ...NINE, ...LAST_TWO }))
    for (const { id } of records.list('memberships', [['player_uid', '==', uid(name)]]))
      records.update(`memberships/${id}`, { team_id: 'as-valserre-seniors' });
  // On a match day, others may have begun before the derby, and the board opens for the first.
  for (const { id, data } of records.list('team_events'))
    if (Number(data.starts_at) < Date.now()) records.delete(`team_events/${id}`);
  records.set('team_events/derby', {
    title: TITLE,
    event_type: 'friendly',
    organizer_uid: uid('Nicolas Ferrand'),
    organizer_name: 'Nicolas Ferrand',
    club_id: 'as-valserre',
    city: 'Valserre',
    // Before the other matches of the demonstration, so that the board opens for this one.
    starts_at: new Date(Date.now() - 90 * 60_000),
    invitee_uids: squad,
    rsvps: {},
    rsvp_notes: {},
    attendance_marks: {},
  });
  const coach = await phoneOf(application, 'Nicolas Ferrand', 'Coach');
  await openBoard(coach);
  await place(coach, NINE);
  await save(coach);

  await coach.reload();
  await openBoard(coach);
  await findEach(coach, NINE);
  await shownText(coach, /XI 9\/11/).waitFor();
  await place(coach, LAST_TWO);
  await save(coach);
  await findEach(coach, { ...NINE, ...LAST_TWO });

  const player = await phoneOf(application, 'Karim Benali', 'Joueur');
  await openTab(player, 'feed');
  for (const [place, name] of Object.entries({ ...NINE, ...LAST_TWO }))
    await button(player, `Place ${place} : ${name}`).waitFor();
});
