/** Clubs, their teams, who belongs to them and who trains them. */
import type { PlainRecord } from '../server/documents/records.ts';
import { type Club, clubOf, clubs, squadOf, type Team, teamOf, teams } from './clubs.ts';
import type { DemoDocument } from './document.ts';
import { type Person, people, uid } from './people.ts';
import { daysBefore } from './time.ts';

/**
 * A club counts as verified when at least one team names it. The owner must be a full name from
 * people, or uid throws and no document is built.
 */
const clubFields = ({ id, name, city, location, colours, categories, owner }: Club): PlainRecord => ({
  name,
  city,
  department: 'Ain',
  location,
  primary_color: colours[0],
  secondary_color: colours[1],
  verified: teams.some(({ club }) => club === id),
  categories,
  sponsor_ids: id === 'as-valserre' ? [uid('Sophie Morin')] : [],
  owner_uid: uid(owner),
  is_active: true,
});

const teamFields = ({ club, name, category, scope, coach }: Team): PlainRecord => ({
  club_id: club,
  name,
  category,
  gender_scope: scope,
  coach_uids: [uid(coach)],
  season_id: null,
  is_default: false,
});

/**
 * The general squad is the one kind of team marked is_default. membershipFields places here those
 * members who have no team of their own, such as coaches and club officers.
 */
const squadFields = (club: string): PlainRecord => ({
  club_id: club,
  name: `${clubOf(club).name}. Effectif général`,
  category: null,
  gender_scope: 'unspecified',
  coach_uids: [], // or it would be the team that each coach starts on
  season_id: null,
  is_default: true,
});

/**
 * Takes the same coach as coach_uids in teamFields, so the two agree. The document is stored under
 * the team's id, which leaves room for one coach per team, while somebody who trains two teams
 * gets two documents.
 */
const staffFields = ({ id, club, coach }: Team): PlainRecord => ({
  club_id: club,
  team_id: id,
  uid: uid(coach),
  display_name: coach,
  staff_role: 'coach',
});

/** Staff belong to the general squad, so that a team counts its players only. */
const membershipFields = (member: Person, club: string, validated: Date): PlainRecord => ({
  club_id: club,
  team_id: member.player?.team ?? squadOf(club),
  player_uid: member.uid,
  player_name: member.name,
  status: 'active',
  license_number: member.player ? String(2_540_113_000 + people.indexOf(member)) : null,
  requested_at: validated,
  validated_at: validated,
  validated_by_uid: uid(clubOf(club).owner),
});

/**
 * Unlike an invitation it has no invited_by_uid: as both are pending, that field tells who took
 * the first step.
 */
const joinRequest = (name: string, team: Team, asked: Date): PlainRecord => ({
  club_id: team.club,
  team_id: team.id,
  player_uid: uid(name),
  player_name: name,
  status: 'pending',
  license_number: null,
  requested_at: asked,
});

/** The player settles it in the application. */
const invitation = (name: string, by: string, team: Team, sent: Date): PlainRecord => ({
  club_id: team.club,
  team_id: team.id,
  player_uid: uid(name),
  player_name: name,
  status: 'pending',
  invited_by_uid: uid(by),
  requested_at: sent,
});

export function organisationDocuments(now: Date): DemoDocument[] {
  const founded = daysBefore(now, 200, '10:00');
  const validated = daysBefore(now, 35, '18:00');
  const asked = daysBefore(now, 1, '18:35');
  // One date fills both fields, and it comes after the spread, so it would win over a created_at
  // among the fields.
  const dated = (path: string, fields: PlainRecord, date: Date): DemoDocument => [
    path,
    { ...fields, created_at: date, updated_at: date },
  ];
  // Memberships are keyed by the person's uid, so each person has room for one. Enzo Marchetti and
  // Hugo Delmas have no club in people, hence the pass over the members makes nothing for them and
  // their pending documents don't clash with it. The Set gives a club one general squad however
  // many teams it has.
  return [
    ...clubs.map((club): DemoDocument => [`clubs/${club.id}`, { ...clubFields(club), created_at: founded }]),
    ...[...new Set(teams.map(({ club }) => club))].map(club =>
      dated(`teams/${squadOf(club)}`, squadFields(club), founded),
    ),
    ...teams.map(team => dated(`teams/${team.id}`, teamFields(team), founded)),
    ...teams.map(team => dated(`team_staff/${team.id}`, staffFields(team), founded)),
    ...people.flatMap(member =>
      member.club
        ? [dated(`memberships/${member.uid}`, membershipFields(member, member.club, validated), validated)]
        : [],
    ),
    dated(
      `memberships/${uid('Enzo Marchetti')}`,
      joinRequest('Enzo Marchetti', teamOf('as-valserre-seniors'), asked),
      asked,
    ),
    dated(
      `memberships/${uid('Hugo Delmas')}`,
      invitation('Hugo Delmas', 'Hélène Marchand', teamOf('as-valserre-seniors'), asked),
      asked,
    ),
  ];
}
