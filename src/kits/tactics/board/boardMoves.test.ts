/*
 * Tests the board's moves as sequences of taps, without rendering anything. The table's cases
 * start from an empty 4-4-2 with a, b, c and d in the pool; `after` applies the taps in turn, and
 * `told` reduces the result to uids that are easy to compare. Places count from the goalkeeper at
 * 0, so the defence has 1 to 4, the midfield 5 to 8 and the attack 9 and 10. Stages count the
 * other way, from the attack at 0.
 */
import type { TacticalSlot } from '@/core/records/tactics';
import { pitchSlotCount } from '@/core/tactics/pitchGeometry';
import {
  type Board,
  type BoardMove,
  changeFormation,
  FIRST_STAGE,
  moveSelectedTo,
  onPickCandidate,
  onPressCell,
} from './boardMoves';
import { buildStages, candidatesFor } from './boardRules';

const player = (uid: string, position_label?: string): TacticalSlot => ({
  uid,
  display_name: uid,
  role: 'sub',
  position_label,
});

/** An empty pitch, and these players beside it. */
const boardOf = (formation: string, pool: TacticalSlot[]): Board => ({
  stages: buildStages(formation),
  players: { places: Array(pitchSlotCount(formation)).fill(null), bench: [], pool },
  selection: FIRST_STAGE,
  cardOf: () => undefined,
});

type Tap = (board: Board) => BoardMove;
const candidate =
  (uid: string): Tap =>
  board =>
    onPickCandidate(board, uid);
const place =
  (index: number): Tap =>
  board =>
    onPressCell(board, index);

/**
 * A move without `players` leaves them as they were, while the selection is replaced at each step.
 * `stages` stays that of the first board, so a tap after `changeFormation` would still see the old
 * lines.
 */
function after(board: Board, ...taps: Tap[]): Board {
  let now = board;
  for (const tap of taps) {
    const { players = now.players, selection } = tap(now);
    now = { ...now, players, selection };
  }
  return now;
}

/**
 * `on` maps place to uid and skips free places. The pool and the bench are joined in order, so the
 * cases check the order as well.
 */
const told = ({ players, selection }: Board) => ({
  on: Object.fromEntries(players.places.flatMap((one, index) => (one ? [[index, one.uid]] : []))),
  pool: players.pool.map(({ uid }) => uid).join(''),
  bench: players.bench.map(({ uid }) => uid).join(''),
  selection,
});

const abc = () => ['a', 'b', 'c', 'd'].map(uid => player(uid));

// Each start adds the lines behind it: 1 after the goalkeeper, then 1 + 4 = 5, 5 + 2 = 7 and 7 + 3
// = 10.
it('names the lines from the attack to the goal, and numbers two midfields', () => {
  expect(buildStages('4-2-3-1').map(({ short, label, startIdx }) => [short, label, startIdx])).toEqual([
    ['ATT', 'Attaquants', 10],
    ['M3', 'Milieux · L3', 7],
    ['M2', 'Milieux · L2', 5],
    ['DEF', 'Défenseurs', 1],
    ['GB', 'Gardien', 0],
  ]);
});

// `toMatchObject` compares only the keys given, so a case without `bench` says nothing about it.
// In the third case a stands on 9 and b on 2, which leaves "cd"; moving a to 2 sends b to the end
// of the pool, hence "cdb".
it.each<[string, Tap[], object]>([
  [
    'candidates fill the attack, then the midfield',
    [candidate('a'), candidate('b'), candidate('c')],
    { on: { 9: 'a', 10: 'b', 5: 'c' }, pool: 'd', selection: { stage: 1 } },
  ],
  [
    'a free place waits for the next candidate',
    [place(3), candidate('b')],
    { on: { 3: 'b' }, selection: { stage: 2 } },
  ],
  [
    'a starter takes the place of another, who returns to the squad',
    [place(9), candidate('a'), place(2), candidate('b'), place(9), place(2)],
    { on: { 2: 'a' }, pool: 'cdb', selection: { stage: 2 } },
  ],
  [
    'a second tap on a player lets go',
    [place(9), candidate('a'), place(9), place(9)],
    { on: { 9: 'a' }, selection: { stage: 0 } },
  ],
  [
    'with a full line, a candidate is selected and can go to the bench',
    [place(0), candidate('a'), candidate('b'), board => moveSelectedTo(board, 'bench')],
    { on: { 0: 'a' }, pool: 'cd', bench: 'b', selection: { stage: 3 } },
  ],
  [
    'another formation empties the pitch',
    [candidate('a'), candidate('b'), board => changeFormation(board, '4-3-3')],
    { on: {}, pool: 'cdab', selection: { stage: 0 } },
  ],
  ['somebody who has left the club', [candidate('z')], { on: {}, pool: 'abcd' }],
])('%s', (_, taps, outcome) => expect(told(after(boardOf('4-4-2', abc()), ...taps))).toMatchObject(outcome));

// A player without a position fits the attack too. Within both groups the squad's order is kept: ?
// before f, then g before m.
it('gives a player without a position that of the line, and offers those who fit first', () => {
  const squad = [player('g', 'Gardien'), player('m', 'Milieu'), player('?'), player('f', 'Attaquant')];
  const board = boardOf('4-4-2', squad);
  const [attack] = board.stages;
  if (!attack) throw new Error('No attack');
  expect(candidatesFor(board.players, attack, board.cardOf).map(one => [one.player.uid, one.fits])).toEqual([
    ['?', true],
    ['f', true],
    ['g', false],
    ['m', false],
  ]);
  expect(after(board, candidate('?')).players.places[9]).toMatchObject({
    role: 'starter',
    position_label: 'Attaquants',
  });
});
