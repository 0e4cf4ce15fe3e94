/*
 * Checks that starters survive the way from the board to storage and back, and who gets which
 * place when wishes collide. Boards are padded with placeholders, compacted for storage and padded
 * again; the table at the end calls the placing step directly, with four places.
 */
import type { LineupSlot } from '../records/eventMatch';
import { compactBoardStarters, padStartersForBoard, slotsToCells } from './boardSlots';

const starter = (uid: string, more: Partial<LineupSlot> = {}): LineupSlot => ({
  uid,
  display_name: uid,
  role: 'starter',
  ...more,
});
const uidsOf = (slots: readonly (LineupSlot | null)[]) => slots.map(slot => slot?.uid ?? null);

it('stores the places of an unfinished eleven, and finds everybody there again', () => {
  const board = padStartersForBoard([], '4-4-2');
  board[3] = starter('a');
  // Only the uid marks a placeholder, so an empty name must not cost this starter the place.
  board[9] = starter('without a name', { display_name: '' });
  const stored = compactBoardStarters(board);
  expect(stored).toEqual([starter('a', { cell: 3 }), starter('without a name', { display_name: '', cell: 9 })]);
  expect(padStartersForBoard(stored, '4-4-2')).toEqual(board);
});

it('stores a full eleven as a plain list', () => {
  // Without a gap no `cell` is stored, as the position in the list already tells the place.
  const eleven = Array.from({ length: 11 }, (_, place) => starter(`p${place}`));
  expect(compactBoardStarters(padStartersForBoard(eleven, '4-3-3'))).toEqual(eleven);
});

// Stored places are dealt first, then list positions, then the first gap. When both want 2, the
// first keeps it and 'b' falls back to its index 1. Places 7 and -1 don't exist among four, so the
// index decides there.
it.each([
  ['a plain list is filled from the goal', [starter('a'), starter('b')], ['a', 'b', null, null]],
  ['a stored place comes first', [starter('a'), starter('b', { cell: 0 })], ['b', 'a', null, null]],
  ['a place twice', [starter('a', { cell: 2 }), starter('b', { cell: 2 })], [null, 'b', 'a', null]],
  ['a place that the formation lacks', [starter('a', { cell: 7 }), starter('b', { cell: -1 })], ['a', 'b', null, null]],
  ['too many', ['a', 'b', 'c', 'd', 'e'].map(uid => starter(uid)), ['a', 'b', 'c', 'd']],
])('%s', (_, starters, uids) => expect(uidsOf(slotsToCells(starters, 4))).toEqual(uids));
