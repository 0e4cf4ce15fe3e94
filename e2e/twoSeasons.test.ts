/** What a summer does to a club: a boy grows, his coach leaves, a newcomer arrives, and a family moves away. */
import type { Page } from 'playwright-core';
import { pushesOf } from '../backend/pages/pushes.ts';
import type { PlainRecord } from '../backend/server/documents/records.ts';
import type { Backend } from '../backend/server/index.ts';
import { inMinutes } from '../tests/events';
import { until } from '../tests/until';
import { journey, serveApplication } from './browser';
import { child, type Member, phoneOf, storePeople } from './smallClub';
import { button, hears, openPane, openTab, shownText } from './steps';

/**
 * The keys serve as user ids too: records are later read at users/Hugo or memberships/Marc, and
 * invitees are listed by the same names. Hugo starts without a club, so he can ask to join one.
 */
const PEOPLE: Record<string, Member> = {
  Nadia: { role: 'club', club: 'bellecombe' },
  Marc: { role: 'coach', club: 'bellecombe', team: 'unassigned' },
  Tom: { role: 'player', club: 'bellecombe', team: 'u13', account: child(13, 'Julie') },
  Zoé: { role: 'player', club: 'bellecombe', team: 'u13', account: child(12, 'Julie') },
  Inès: { role: 'player', club: 'bellecombe', team: 'u15', account: child(14, 'Paul') },
  Hugo: { role: 'player', account: { profile: { gender: 'men', birth_date: '1996-03-14', age: 30 } } },
  Lise: { role: 'club', club: 'rochebrune' },
  Julie: { role: 'parent' },
};

/**
 * Starts 3 × 24 × 60 = 4320 minutes ahead, so it is still to come when its invitees change team or
 * leave. Marc organises the training of U15 too, though he coaches only U13.
 */
const training = (team_id: string, ...invitee_uids: string[]): PlainRecord => ({
  title: `Entraînement ${team_id.toUpperCase()}`,
  event_type: 'training',
  organizer_uid: 'Marc',
  organizer_name: 'Marc',
  club_id: 'bellecombe',
  team_id,
  city: 'Bellecombe',
  starts_at: inMinutes(3 * 24 * 60),
  created_at: new Date(),
  invitee_uids,
  rsvps: {},
});

function fill(backend: Backend): void {
  const { records } = backend;
  const now = inMinutes(-60);
  const club = { city: 'Bellecombe', categories: ['Seniors'], is_active: true, verified: true, created_at: now };
  records.set('clubs/bellecombe', { ...club, name: 'Étoile de Bellecombe', owner_uid: 'Nadia' });
  records.set('clubs/rochebrune', { ...club, name: 'Olympique Rochebrune', owner_uid: 'Lise' });
  // The ids are the names in lower case, so U13 becomes teams/u13, the value that the players'
  // team refers to. Seniors is the default, which the office later finds ticked for Hugo.
  for (const name of ['Seniors', 'U13', 'U15'])
    records.set(`teams/${name.toLowerCase()}`, {
      club_id: 'bellecombe',
      name,
      category: name,
      coach_uids: name === 'U13' ? ['Marc'] : [],
      is_default: name === 'Seniors',
    });
  storePeople(backend, PEOPLE, now);
  records.set('team_events/u13', training('u13', 'Tom', 'Zoé'));
  records.set('team_events/u15', training('u15', 'Inès'));
}

const application = serveApplication('web', fill);

// Five browsers sign in here, and may share their processors with other journeys.
const stored = (path: string) => application.backend.records.get(path) ?? {};
const inviteesOf = (id: string) => stored(`team_events/${id}`).invitee_uids;
/**
 * Object() turns a missing profile into an empty object, so a person without one yields undefined
 * instead of an error.
 */
const clubOf = (name: string) => Object(stored(`users/${name}`).profile).club_id;
const statusOf = (name: string) => stored(`memberships/${name}`).status;

/** These people's phones show it, and nobody else's. */
const tells = (text: string, people: string[]): Promise<void> =>
  until(() => {
    const pushes = pushesOf(application.backend).filter(({ body }) => body.includes(text));
    // Both lists are sorted, so the order is free, but a person reached twice or one too many
    // fails the comparison. The copy leaves the caller's array as it was.
    expect(pushes.flatMap(({ shown }) => shown.flatMap(one => one.people)).sort()).toEqual([...people].sort());
  });

async function openPlayers(club: Page): Promise<void> {
  await openPane(club, 'plus');
  await button(club, 'Joueurs').click();
}

journey('a boy changes team, his coach changes club, a newcomer is placed, and a family leaves', async () => {
  // The pages come back in the order of these calls, whichever sign-in ends first.
  const [office, coach, newcomer, parent, rival] = await Promise.all([
    phoneOf(application, 'Nadia', 'Club'),
    phoneOf(application, 'Marc', 'Coach'),
    phoneOf(application, 'Hugo', 'Joueur'),
    phoneOf(application, 'Julie', 'Parent'),
    phoneOf(application, 'Lise', 'Club'),
  ]);

  await openPlayers(office);
  await button(office, /^Tom/).click();
  await button(office, /^Changer d’équipe/).click();
  await office.getByRole('radio', { name: 'U15' }).click();
  await button(office, 'Changer').click();
  await tells('Tom passe de U13 à U15. 1 convocation à venir.', [
    'Julie, parent, tuteur de Tom',
    'Marc, coach',
    'Tom, joueur',
  ]);
  // Read once without waiting, so both trainings must be up to date by the time the three are
  // told. Tom leaves Zoé alone in U13 and is added after Inès in U15.
  expect([inviteesOf('u13'), inviteesOf('u15')]).toEqual([['Zoé'], ['Inès', 'Tom']]);

  await openTab(newcomer, 'plus');
  await button(newcomer, /Club, groupe/).click();
  await button(newcomer, 'Rejoindre un club').click();
  await button(newcomer, /^Étoile de Bellecombe/).click();
  await button(newcomer, 'Rejoindre').click();
  await hears(newcomer, 'Votre demande pour rejoindre Étoile de Bellecombe');
  await openPlayers(office);
  // Looked up within Hugo's own entry, so that the button of another request cannot be pressed.
  await office.getByRole('group', { name: 'Hugo' }).getByRole('button', { name: 'Valider' }).click();
  const teams = office.getByRole('dialog', { name: 'Équipe de Hugo' });
  // The office confirms the default team without choosing one, so the dialog must show it ticked
  // first.
  await teams.getByRole('radio', { name: 'Seniors', checked: true }).waitFor();
  await button(office, 'Valider').click();
  await until(() => expect(clubOf('Hugo')).toBe('bellecombe'));

  await button(coach, 'Profil').click();
  await coach.getByRole('tab', { name: 'Paramètres' }).click();
  await button(coach, /^Mon club/).click();
  await button(coach, /^Olympique Rochebrune/).click();
  await shownText(coach, /Vous quitterez Étoile de Bellecombe/).waitFor();
  await button(coach, 'Rejoindre').click();
  await hears(coach, 'Votre demande pour rejoindre Olympique Rochebrune');
  await openPlayers(rival);
  await rival.getByRole('group', { name: 'Marc' }).getByRole('button', { name: 'Valider' }).click();
  await tells('Marc ne fait plus partie de Étoile de Bellecombe.', ['Nadia, club']);
  // The move shows in three records: his profile names the new club, his membership is marked as
  // left, and U13 has lost its only coach.
  expect([clubOf('Marc'), statusOf('Marc'), stored('teams/u13').coach_uids]).toEqual(['rochebrune', 'left', []]);
  // His own phone hands over what he had planned for the children.
  await until(() => expect(stored('team_events/u13').organizer_uid).toBe('Nadia'));

  await openPane(parent, 'enfant');
  await parent.getByRole('radio', { name: 'Zoé' }).first().click();
  await button(parent, 'Quitter le club').click();
  // The button that asks and the one that confirms share a label. Waiting for the question keeps
  // the second press from coming before there is anything to confirm.
  await shownText(parent, 'Retirer Zoé de Étoile de Bellecombe ?').waitFor();
  await button(parent, 'Quitter le club').click();
  await hears(parent, 'Zoé ne fait plus partie de Étoile de Bellecombe.');
  // Julie, who did this herself, is not expected among those who get a push.
  await tells('Zoé ne fait plus partie de', ['Nadia, club', 'Zoé, joueur']);
  // The invitees of U13 went from Tom and Zoé to Zoé alone, and now to none.
  await until(() => expect([clubOf('Zoé'), statusOf('Zoé'), inviteesOf('u13')]).toEqual([undefined, 'left', []]));
});
