/** What the coaches of AS Valserre have kept of their tactics. */

import { DEFAULT_TEAM_INSTRUCTIONS } from '../../src/core/records/tactics.ts';
import type { PlainRecord } from '../server/documents/records.ts';
import type { DemoDocument } from './document.ts';
import { type Person, playersIn, uid } from './people.ts';
import { daysBefore } from './time.ts';

/** One place for each position of a 4-3-3, because a squad here has one player for each. */
const CELLS: Record<string, number> = { Gardien: 0, Défenseur: 2, Milieu: 6, Attaquant: 9 };

/** A starter of an unfinished eleven, who says where they stand. */
export const starterOf = ({ uid, name, player }: Person): PlainRecord => ({
  uid,
  display_name: name,
  role: 'starter',
  position_label: player?.position ?? null,
  cell: CELLS[player?.position ?? ''] ?? 5,
});

interface Plan {
  id: string;
  author: string;
  /**
   * Chooses the players for the board and isn't stored in the plan.
   */
  team: string;
  title: string;
  notes: string;
  daysAgo: number;
}

const PLANS: Plan[] = [
  {
    id: 'pressing-haut',
    author: 'Nicolas Ferrand',
    team: 'as-valserre-seniors',
    title: 'Pressing haut · Seniors',
    notes: 'On gêne la première relance, et le six ferme l’axe.',
    daysAgo: 3,
  },
  {
    id: 'couloirs',
    author: 'Sandrine Vasseur',
    team: 'as-valserre-seniors-f',
    title: 'Jeu par les couloirs · Seniors F',
    notes: 'Les latérales montent l’une après l’autre.',
    daysAgo: 8,
  },
];

/**
 * The slots hold just the players of the squad, four for the seniors, in the order of people:
 * Karim Benali on cell 6, Théo Lemaire on 9, Ibrahim Sarr on 2, Julien Perrot on 0. Two players of
 * one position would share a cell. The instructions are spread into a new object, so that a change
 * to one plan's top-level values doesn't reach the shared default.
 */
const planOf = ({ id, author, team, title, notes, daysAgo }: Plan, now: Date): DemoDocument => {
  const moment = daysBefore(now, daysAgo, '21:10');
  return [
    `smart_tactics_plans/${id}`,
    {
      club_id: 'as-valserre',
      title,
      opponent_name: null,
      event_id: null,
      board: { formation: '4-3-3', slots: playersIn(team).map(starterOf), is_custom_formation: null },
      instructions: { ...DEFAULT_TEAM_INSTRUCTIONS },
      set_pieces: [],
      strategy_notes: notes,
      created_by: uid(author),
      archived: false,
      created_at: moment,
      updated_at: moment,
    },
  ];
};

/**
 * The plans share one now, so their ages are counted from the same day.
 */
export const tacticsDocuments = (now: Date): DemoDocument[] => PLANS.map(plan => planOf(plan, now));
