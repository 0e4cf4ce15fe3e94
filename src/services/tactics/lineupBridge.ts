/** Between the tactics board and the line-up of a team event. */
import type { TeamEventLineup } from '@/core/records/eventMatch';
import type { TacticalSlot } from '@/core/records/tactics';
import type { TeamEvent } from '@/core/records/teamEvent';
import { nextEvents } from '../events/comingEvents';
import { isCoachMatchEvent } from '../events/eventRules';

export interface BoardLineup {
  formation: string;
  starters: TacticalSlot[];
  bench: TacticalSlot[];
}

/** Only a starter has a place on the pitch. */
const asRole =
  (role: TacticalSlot['role']) =>
  ({ uid, display_name, position_label, cell }: TacticalSlot): TacticalSlot => ({
    uid,
    display_name,
    role,
    position_label,
    cell: role === 'starter' ? cell : undefined,
  });

export const boardSlotsToEventLineup = (
  formation: string,
  starters: readonly TacticalSlot[],
  bench: readonly TacticalSlot[],
): TeamEventLineup => ({ formation, slots: [...starters.map(asRole('starter')), ...bench.map(asRole('sub'))] });

export const eventLineupToBoardSlots = ({ formation, slots }: TeamEventLineup): BoardLineup => ({
  formation,
  starters: slots.filter(({ role }) => role === 'starter'),
  bench: slots.filter(({ role }) => role === 'sub'),
});

/** The match that is played or comes next. A training that is scored like one counts too. */
export const pickLineupTargetEvent = (events: readonly TeamEvent[]): TeamEvent | undefined =>
  nextEvents(events).find(event => isCoachMatchEvent(event) || event.live_state);
