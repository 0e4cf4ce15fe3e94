/** What the board begins with: a plan, the line-up of the next match, or an empty pitch. */
import type { PublicUser } from '@/core/accounts/publicUser';
import type { TacticalPlan, TacticalSlot } from '@/core/records/tactics';
import type { TeamEvent } from '@/core/records/teamEvent';
import { padStartersForBoard } from '@/core/tactics/boardSlots';
import { eventLineupToBoardSlots } from '@/services/tactics/lineupBridge';
import type { BoardComposition } from '../portal/boardDraft';

const DEFAULT_FORMATION = '4-3-3';

type Member = Pick<PublicUser, 'uid' | 'display_name' | 'profile'>;
type Lineup = Pick<TacticalPlan['board'], 'formation' | 'slots'>;

const poolSlotOf = ({ uid, display_name, profile }: Member): TacticalSlot => ({
  uid,
  display_name,
  role: 'sub',
  position_label: profile.position,
});

/** A line-up on the board, with everybody else of the squad beside it. */
function compositionOf(lineup: Lineup, members: readonly Member[]): BoardComposition {
  const { starters, bench } = eventLineupToBoardSlots(lineup);
  const formation = lineup.formation || DEFAULT_FORMATION;
  const chosen = new Set(lineup.slots.map(({ uid }) => uid));
  return {
    formation,
    starters: padStartersForBoard(starters, formation),
    bench,
    pool: members.filter(({ uid }) => !chosen.has(uid)).map(poolSlotOf),
  };
}

const NOBODY: Lineup = { formation: DEFAULT_FORMATION, slots: [] };

type Match = Pick<TeamEvent, 'id' | 'lineup'>;

/** The match's own line-up. */
export const compositionOfMatch = ({ id, lineup }: Match, members: readonly Member[]): BoardComposition => ({
  ...compositionOf(lineup ?? NOBODY, members),
  eventId: id,
  seen: lineup,
});

export function boardSeed(
  plan: TacticalPlan | undefined,
  target: Match | undefined,
  members: readonly Member[],
  events: readonly Match[],
): BoardComposition {
  if (!plan) return target ? compositionOfMatch(target, members) : compositionOf(NOBODY, members);
  const eventId = plan.event_id ?? target?.id;
  return {
    ...compositionOf(plan.board, members),
    eventId,
    seen: events.find(({ id }) => id === eventId)?.lineup,
  };
}

/** A draft after the squad was read again: newcomers join the pool, and who has left the club leaves it. */
export function withSquad(draft: BoardComposition, members: readonly Member[]): BoardComposition {
  const { starters, bench, pool } = draft;
  const uids = new Set(members.map(({ uid }) => uid));
  const known = new Set([...starters, ...bench, ...pool].map(({ uid }) => uid));
  const newcomers = members.filter(({ uid }) => !known.has(uid)).map(poolSlotOf);
  return { ...draft, pool: [...pool.filter(({ uid }) => uids.has(uid)), ...newcomers] };
}
