/** What the clubs' teams lack, and a move that waits for its club's decision. */
import { clubs } from './clubs.ts';
import type { DemoDocument } from './document.ts';
import { uid } from './people.ts';
import { daysBefore } from './time.ts';

/**
 * The properties that rosterBoardDocuments doesn't pick out by name (category, position, urgency
 * and scope) go into the document as they are, and so would a property added here. The move refers
 * to valserre-milieu by its id.
 */
const needs = [
  {
    id: 'valserre-milieu',
    club: 'as-valserre',
    team: 'as-valserre-seniors',
    label: 'Seniors',
    author: 'Nicolas Ferrand',
    category: 'Seniors',
    position: 'midfielder',
    urgency: 'high',
    scope: 'internal',
    notes: 'Karim est blessé jusqu’au mois prochain.',
    daysAgo: 2,
  },
  {
    id: 'rochebrune-gardien',
    club: 'olympique-rochebrune',
    team: 'olympique-rochebrune-seniors',
    label: 'Seniors',
    author: 'Philippe Aubry',
    category: 'Seniors',
    position: 'goalkeeper',
    urgency: 'critical',
    scope: 'external',
    notes: 'Prêt possible jusqu’à la fin de la saison.',
    daysAgo: 4,
  },
];

/**
 * An external need carries the club's name before the team's label, an internal one the label
 * alone: valserre-milieu stays Seniors. The club must be in clubs, or the text would begin with
 * undefined. The move agrees with the need that it answers: same club, same target team, and dated
 * the day after.
 */
export const rosterBoardDocuments = (now: Date): DemoDocument[] => [
  ...needs.map(({ id, club, team, label, author, notes, daysAgo, ...need }): DemoDocument => {
    // One value for both fields, as for a need that hasn't changed since it was opened.
    const created_at = daysBefore(now, daysAgo, '21:00');
    return [
      `club_roster_needs/${id}`,
      {
        ...need,
        club_id: club,
        team_id: team,
        team_label: need.scope === 'external' ? `${clubs.find(each => each.id === club)?.name} ${label}` : label,
        profile_notes: notes,
        preferred_foot: 'any',
        qualities: [],
        players_needed: 1,
        status: 'open',
        created_by_uid: uid(author),
        created_by_name: author,
        created_at,
        updated_at: created_at,
      },
    ];
  }),
  [
    'club_internal_moves/lucas',
    {
      club_id: 'as-valserre',
      need_id: 'valserre-milieu',
      player_uid: uid('Lucas Mercadier'),
      player_name: 'Lucas Mercadier',
      from_team_id: 'as-valserre-u15',
      from_team_label: 'U15',
      to_team_id: 'as-valserre-seniors',
      to_team_label: 'Seniors',
      proposed_by_uid: uid('Nicolas Ferrand'),
      proposed_by_name: 'Nicolas Ferrand',
      match_score: 77,
      match_reasons: ['Poste recherché', 'Catégorie à vérifier', 'Licencié du club'],
      message: 'Un entraînement par semaine avec les seniors, avec l’accord de ses parents.',
      status: 'proposed',
      created_at: daysBefore(now, 1, '19:30'),
      updated_at: daysBefore(now, 1, '19:30'),
    },
  ],
];
