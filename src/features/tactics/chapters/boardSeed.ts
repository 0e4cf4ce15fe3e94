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
export function compositionOf(lineup: Lineup, members: readonly Member[], eventId?: string): BoardComposition {
  const { starters, bench } = eventLineupToBoardSlots(lineup);
  const formation = lineup.formation || DEFAULT_FORMATION;
  const chosen = new Set(lineup.slots.map(({ uid }) => uid));
  return {
    formation,
    starters: padStartersForBoard(starters, formation),
    bench,
    pool: members.filter(({ uid }) => !chosen.has(uid)).map(poolSlotOf),
    eventId,
  };
}

const NOBODY: Lineup = { formation: DEFAULT_FORMATION, slots: [] };

export function boardSeed(
  plan: TacticalPlan | undefined,
  target: Pick<TeamEvent, 'id' | 'lineup'> | undefined,
  members: readonly Member[],
): BoardComposition {
  return compositionOf(plan?.board ?? target?.lineup ?? NOBODY, members, plan?.event_id ?? target?.id);
}

/** A draft after the squad was read again: newcomers join the pool, and who has left the club leaves it. */
export function withSquad(draft: BoardComposition, members: readonly Member[]): BoardComposition {
  const { starters, bench, pool } = draft;
  const uids = new Set(members.map(({ uid }) => uid));
  const known = new Set([...starters, ...bench, ...pool].map(({ uid }) => uid));
  const newcomers = members.filter(({ uid }) => !known.has(uid)).map(poolSlotOf);
  return { ...draft, pool: [...pool.filter(({ uid }) => uids.has(uid)), ...newcomers] };
}
