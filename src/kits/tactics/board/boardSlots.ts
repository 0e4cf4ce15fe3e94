/** The starters of a board by place: an empty place is held by a placeholder. */
import type { TacticalSlot } from '@/core/records/tactics';
import { countFormationSlots } from '@/core/tactics/pitchGeometry';

const PLACEHOLDER = '__slot_';

const placeholderSlot = (index: number): TacticalSlot => ({
  uid: `${PLACEHOLDER}${index}`,
  display_name: '',
  role: 'starter',
});

/** A member without a name is still a member. */
export const isPlaceholderSlot = (slot: Pick<TacticalSlot, 'uid'> | null | undefined): boolean =>
  !slot || slot.uid.startsWith(PLACEHOLDER);

export const compactBoardStarters = (starters: readonly TacticalSlot[]): TacticalSlot[] =>
  starters.filter(slot => !isPlaceholderSlot(slot));

/** One entry for each place of the formation. Starters beyond the last place are left out. */
export const padStartersForBoard = (starters: readonly TacticalSlot[], formation: string): TacticalSlot[] =>
  Array.from({ length: countFormationSlots(formation) }, (_, index) => {
    const starter = starters[index];
    return starter && !isPlaceholderSlot(starter) ? { ...starter, role: 'starter' } : placeholderSlot(index);
  });
