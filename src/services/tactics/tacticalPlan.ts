/** Turns a match preparation into a plan that the board can show. */
import type { MatchPreparation, TacticalPlan, TacticalSlot } from '@/core/records/tactics';
import { DEFAULT_TEAM_INSTRUCTIONS } from '@/core/records/tactics';
import { countFormationSlots } from '@/core/tactics/pitchGeometry';
import { now } from '@/core/time';
import type { SquadMember } from './playerCards';
import { defaultLabelForGroup, groupsByPlace, orderUidsByFormationPositions } from './startingEleven';

export interface PlanFromPrepInput {
  prep: MatchPreparation;
  members: readonly SquadMember[];
  club_id: string;
  created_by: string;
  event_id?: string;
  opponent_name?: string;
  title?: string;
}

/**
 * Members past this limit get no slot: with 11 starters out of 20 members, 7 of the other 9 are on
 * the bench.
 */
const MOST_ON_BENCH = 7;
/**
 * The input holds no fitness figures, so each card gets the same ones, and only positions and the
 * preparation's order can tell two starters apart.
 */
const NEUTRAL = { readiness_pct: 70, form: 70, availability: 'available' } as const;

/** Equal fitness keeps the preparation's order within each line. Nothing is stored. */
export function prepToTacticalPlan(input: PlanFromPrepInput): TacticalPlan {
  const { prep, members, club_id, created_by, event_id, opponent_name, title } = input;
  const formation = prep.formation_recommendation || '4-3-3';
  const cards = members.map(({ uid, profile: { position } }) => ({ uid, position, ...NEUTRAL }));
  const groups = groupsByPlace(formation);
  // A position of spaces counts as none. Starters then take the label of their group in the
  // formation. Bench members are given no fallback, so their label may be undefined.
  const slotOf = (member: SquadMember, role: TacticalSlot['role'], otherwise?: string): TacticalSlot => ({
    uid: member.uid,
    display_name: member.display_name,
    role,
    position_label: member.profile.position?.trim() || otherwise,
  });

  // The list is put in formation order before it is cut, since a slot's place picks its fallback
  // label from `groups`. A uid that matches no member gives no slot.
  const starters = orderUidsByFormationPositions(prep.starting_xi_uids, cards, formation)
    .slice(0, countFormationSlots(formation))
    .flatMap(uid => members.find(member => member.uid === uid) ?? [])
    .map((member, place) => slotOf(member, 'starter', defaultLabelForGroup(groups[place] ?? 'forward')));
  const bench = members
    .filter(({ uid }) => !starters.some(starter => starter.uid === uid))
    .slice(0, MOST_ON_BENCH)
    .map(member => slotOf(member, 'sub'));
  // Read once, so that the id and both timestamps agree.
  const moment = now();
  // Empty parts leave no stray separator: without an opponent the title is "XI IA · 4-3-3", and an
  // empty briefing adds no blank line to the notes.
  return {
    id: `ai_${moment.getTime()}`,
    club_id,
    title: title || ['XI IA', formation, opponent_name].filter(Boolean).join(' · '),
    opponent_name,
    event_id,
    board: { formation, slots: [...starters, ...bench] },
    instructions: { ...DEFAULT_TEAM_INSTRUCTIONS },
    set_pieces: [],
    strategy_notes: [prep.briefing_fr, ...prep.tactical_suggestions.slice(0, 3)].filter(Boolean).join('\n'),
    opponent_analysis: prep.opponent,
    created_by,
    archived: false,
    created_at: moment,
    updated_at: moment,
  };
}
