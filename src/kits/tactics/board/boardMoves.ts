/** What each tap on a board does, to the players and to what is selected. */
import type { SmartPlayerCardData, TacticalSlot } from '@/core/records/tactics';
import { pitchSlotCount } from '@/core/tactics/pitchGeometry';
import {
  type BoardPlayers,
  type BoardStage,
  clearPitch,
  filledIn,
  freePlaceOf,
  movePlayer,
  placeOnIndex,
  takeFromLists,
} from './boardRules';

export interface BoardSelection {
  /** Which line is being filled, counted from the attack. */
  stage: number;
  /** Either a player or a free place is selected, never both. */
  uid?: string;
  place?: number;
}

export interface Board {
  stages: readonly BoardStage[];
  players: BoardPlayers;
  selection: BoardSelection;
  cardOf: (uid: string) => SmartPlayerCardData | undefined;
}

/** `players` is left out if nobody has moved. */
export interface BoardMove {
  players?: BoardPlayers;
  selection: BoardSelection;
}

export const FIRST_STAGE: BoardSelection = { stage: 0 };

const stageOfPlace = ({ stages }: Board, place: number): number =>
  stages.findIndex(({ startIdx, count }) => place >= startIdx && place < startIdx + count);

const selectedPlayer = ({ players, selection }: Board): TacticalSlot | undefined =>
  selection.uid ? takeFromLists(players, selection.uid) : undefined;

/** Once a line is full, the next one follows. */
function put(board: Board, player: TacticalSlot, place: number): BoardMove {
  const { stages, players, cardOf } = board;
  const index = stageOfPlace(board, place);
  const stage = stages[index];
  if (!stage) return { selection: board.selection };
  const next = placeOnIndex(players, player, place, stage, cardOf(player.uid));
  const isFull = filledIn(stage, next.places) === stage.count;
  return { players: next, selection: { stage: isFull && index < stages.length - 1 ? index + 1 : index } };
}

export function onPressCell(board: Board, place: number): BoardMove {
  const stage = stageOfPlace(board, place);
  const occupant = board.players.places[place];
  const chosen = selectedPlayer(board);
  if (chosen && chosen.uid !== occupant?.uid) return put(board, chosen, place);
  if (board.selection.uid) return { selection: { stage } };
  return { selection: occupant ? { stage, uid: occupant.uid } : { stage, place } };
}

/** Somebody who is on no list can still have a card. A card that is still shown for a starter does nothing. */
function resolvePlayer({ players, cardOf }: Board, uid: string): TacticalSlot | undefined {
  if (players.places.some(starter => starter?.uid === uid)) return undefined;
  const card = cardOf(uid);
  const ofCard =
    card && ({ uid, display_name: card.display_name, role: 'sub', position_label: card.position } as const);
  return takeFromLists(players, uid) ?? ofCard;
}

export function onPickCandidate(board: Board, uid: string): BoardMove {
  const { stages, players, selection } = board;
  const { stage } = selection;
  if (uid === selection.uid) return { selection: { stage } };
  const player = resolvePlayer(board, uid);
  const line = stages[stage];
  if (!player || !line) return { selection };
  const place = selection.place ?? freePlaceOf(line, players.places);
  // A full line: the next tap on a place says whom to replace.
  return place === undefined ? { selection: { stage, uid } } : put(board, player, place);
}

export function moveSelectedTo(board: Board, to: 'bench' | 'pool'): BoardMove {
  const player = selectedPlayer(board);
  const { stage } = board.selection;
  return { players: player && movePlayer(board.players, player, to), selection: { stage } };
}

export const changeFormation = ({ players }: Board, formation: string): BoardMove => ({
  players: clearPitch(players, pitchSlotCount(formation)),
  selection: FIRST_STAGE,
});

/** On a published line-up, a tap only marks somebody. */
export const showPlayer = ({ selection }: Board, uid: string | undefined): BoardMove => ({
  selection: { stage: selection.stage, uid },
});

export const openStage = (stage: number): BoardMove => ({ selection: { stage } });
