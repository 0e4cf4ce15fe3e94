/** Between the tactics board and the line-up of a team event. */
import type { TeamEventLineup } from '@/core/records/eventMatch';
import type { TacticalSlot } from '@/core/records/tactics';
import type { TeamEvent } from '@/core/records/teamEvent';
import { HOUR_MS, now } from '@/core/time';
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

/** The first of the matches that are to come or began in the last three hours. */
export function pickLineupTargetEvent(events: readonly TeamEvent[]): TeamEvent | undefined {
  const earliest = now().getTime() - 3 * HOUR_MS;
  return events
    .filter(event => event.starts_at.getTime() >= earliest && (isCoachMatchEvent(event) || event.live_state))
    .reduce<TeamEvent | undefined>(
      (first, event) => (first && first.starts_at <= event.starts_at ? first : event),
      undefined,
    );
}
