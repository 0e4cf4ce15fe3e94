/** Starters by their place on the pitch. On a board, an empty place is held by a placeholder. */
import type { LineupSlot } from '../records/eventMatch';
import { pitchSlotCount } from './pitchGeometry';

const PLACEHOLDER = '__slot_';

const placeholderSlot = (index: number): LineupSlot => ({
  uid: `${PLACEHOLDER}${index}`,
  display_name: '',
  role: 'starter',
});

/** A member without a name is still a member. */
export const isPlaceholderSlot = (slot: Pick<LineupSlot, 'uid'> | null | undefined): boolean =>
  !slot || slot.uid.startsWith(PLACEHOLDER);

type Placed = Pick<LineupSlot, 'uid' | 'cell'>;

/**
 * Who stands where. Each starter has the place that was stored with them, else the one that their position in the list
 * says, else the first free one. Those for whom no place is left are left out.
 */
export function slotsToCells<Starter extends Placed>(
  starters: readonly Starter[],
  placeCount: number,
): (Starter | null)[] {
  const places = Array.from({ length: placeCount }, (): Starter | null => null);
  const put = (place: number | undefined, starter: Starter) => {
    if (place === undefined || places[place] !== null) return false;
    places[place] = starter;
    return true;
  };
  const members = starters
    .map((starter, index) => ({ starter, index }))
    .filter(({ starter }) => !isPlaceholderSlot(starter));
  const unplaced = members.filter(({ starter }) => !put(starter.cell, starter));
  const left = unplaced.filter(({ starter, index }) => !put(index, starter));
  for (const { starter } of left) put(places.indexOf(null), starter);
  return places;
}

/** The starters to store. Those of an unfinished eleven keep their places, or they would move up to the goal. */
export function compactBoardStarters(starters: readonly LineupSlot[]): LineupSlot[] {
  const isComplete = !starters.some(isPlaceholderSlot);
  return starters.flatMap(({ cell: _, ...starter }, index) => {
    if (isPlaceholderSlot(starter)) return [];
    return isComplete ? starter : { ...starter, cell: index };
  });
}

export const cellsToStarters = (places: readonly (LineupSlot | null)[]): LineupSlot[] =>
  places.map((starter, index) => {
    if (!starter) return placeholderSlot(index);
    const { cell: _, ...player } = starter;
    return { ...player, role: 'starter' };
  });

/** One entry for each place of the formation. */
export const padStartersForBoard = (starters: readonly LineupSlot[], formation: string): LineupSlot[] =>
  cellsToStarters(slotsToCells(starters, pitchSlotCount(formation)));
