/*
 * Checks the overview that is derived from a club's records, and the ranking of its scorers. The
 * records pass through the application's own readers, so fields left out here get the defaults
 * those readers give.
 */
import { userOf } from '@tests/people';
import { sanitizePublicUser } from '@/core/accounts/publicUser';
import { membershipFromFirestore } from '@/core/records/membership';
import { teamFromFirestore } from '@/core/records/team';
import { teamStaffMemberFromFirestore } from '@/core/records/teamStaff';
import { aggregateTopScorers, formatTeamRowLabel } from './clubAggregations';
import { clubOverviewOf, NO_CLUB } from './clubOverview';

/**
 * The name serves as the id too, so a membership can refer to a team by its name.
 */
const team = (name: string, over = {}) => teamFromFirestore(name, { name, ...over });
const membership = (team_id: string, status = 'active') => membershipFromFirestore('m', { team_id, status });
/**
 * The uid is set last, so that it equals the display name whatever `userOf` provides; coaches can
 * then be recognised by name.
 */
const person = (uid: string, role: 'player' | 'coach' | 'parent', goals?: number) => ({
  ...sanitizePublicUser(userOf(role, { display_name: uid, profile: { season_stats: goals && { goals } } })),
  uid,
});

/**
 * A default team that the overview must leave out: four teams go in, three are counted.
 */
const general = team('FC Lyon. Effectif général', { is_default: true });

test('rows, coaches and the day’s status', () => {
  const overview = clubOverviewOf(
    {
      ...NO_CLUB,
      teams: [
        general,
        team('U13 A', { category: 'U13', gender_scope: 'women', coach_uids: ['stranger', 'Zoé'] }),
        team('Élite', { coach_uids: ['Zoé'], is_default: true }), // the club's first team stays in the list
        team('U9', { coach_uids: [] }),
      ],
      waiting: [
        membership('U13 A', 'pending'),
        membership('Élite', 'pending'),
        { ...membership('Élite', 'pending'), invited_by_uid: 'boss' }, // waits for the player, not for the staff
      ],
      staffMemberships: ['Ali', 'Eva'].map(player_uid => ({ ...membership('U13 A'), player_uid })),
      counts: { members: 3, players: 1 },
      staff: [teamStaffMemberFromFirestore('s', { uid: 'Tom', staff_role: 'coach' })],
      people: [person('Tom', 'coach'), person('Eva', 'parent'), person('Ali', 'coach'), person('Zoé', 'coach')],
    },
    'FC Lyon',
  );
  // The rows follow French order, with É sorted as E and so before U. The coach `stranger` has no
  // card among the people, so no name appears for that uid.
  expect(overview.teamRows.map(row => [formatTeamRowLabel(row), row.coachNames])).toEqual([
    ['Élite', ['Zoé']],
    ['U13 A · U13 · Filles', ['Zoé']],
    ['U9', []],
  ]);
  // Zoé comes from the teams, Ali from the memberships and Tom from the staff list; Eva is a
  // parent and is left out. Only U9 lacks a coach. The three actions are the requests, that coach
  // and the permanent match entry, and three is where the tone becomes an alert.
  expect(overview).toMatchObject({
    coaches: [{ uid: 'Zoé' }, { uid: 'Ali' }, { uid: 'Tom' }],
    teamsWithoutCoach: 1,
    statusLabel: '3 actions',
    statusTone: 'alert',
    briefingHeadline: 'FC Lyon · 2 demandes à valider',
    briefingSummary: '3 équipes · 1 joueur · 3 coachs · 2 adhésions en attente',
  });
});

// Without teams, creating one joins the permanent match entry, which makes two actions. With a
// coached team only the match entry is left, and it is too low for the headline.
test.each([
  [[], '2 actions', 'Club · Créer la première équipe (catégorie + coach)'],
  [[team('U15', { coach_uids: ['Zoé'] })], '1 action', 'Club · vue du jour'],
])('with the teams %#', (teams, statusLabel, briefingHeadline) =>
  expect(clubOverviewOf({ ...NO_CLUB, teams })).toMatchObject({ statusLabel, statusTone: 'warn', briefingHeadline }),
);

test('scorers on equal goals keep their order, and the others are none', () => {
  const members = [person('a', 'player', 4), person('b', 'player'), person('c', 'player', 9), person('d', 'player', 4)];
  // The limit of 5 exceeds the three who scored: b, without goals, is dropped rather than listed
  // with 0.
  expect(aggregateTopScorers(members, 5).map(({ name }) => name)).toEqual(['c', 'a', 'd']);
  expect(aggregateTopScorers(members, 1)).toEqual([{ uid: 'c', name: 'c', goals: 9 }]);
});
