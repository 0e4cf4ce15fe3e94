/*
 * Holds the state of the tactics board between the parent's lists and the pure moves of
 * `boardMoves`. Each render derives lines and places from the formation and the starters, and
 * joins them with the local selection into one `Board`. The commands all go through `run`, which
 * applies a move to the latest board, keeps the new selection and reports changed lists to the
 * parent. That latest board lives in a ref, so the commands can stay stable and still see fresh
 * data.
 */
import { useCallback, useLayoutEffect, useMemo, useRef, useState } from 'react';
import type { SmartPlayerCardData } from '@/core/records/tactics';
import { cellsToStarters, slotsToCells } from '@/core/tactics/boardSlots';
import { pitchSlotCount } from '@/core/tactics/pitchGeometry';
import { now } from '@/core/time';
import { confirm } from '@/platform/dialog';
import {
  type Board,
  type BoardMove,
  changeFormation,
  FIRST_STAGE,
  onPickCandidate,
  onPressCell,
  showPlayer,
} from './boardMoves';
import { buildStages } from './boardRules';
import type { SmartTacticsBoardProps } from './SmartTacticsBoard';

/** After a pick the next card slides under the finger, where a double tap would place it too. */
const SLIDE_MS = 300;

const NO_CARDS: readonly SmartPlayerCardData[] = [];

const confirmEmptyPitch = () =>
  confirm({
    title: 'Changer de formation ?',
    message: 'Les joueurs placés retournent dans l’effectif.',
    confirm: 'Changer',
  });

/**
 * The players belong to the parent, which stores each move; only what is selected is kept here. The commands keep their
 * identity, so that a tap renders only what it changes.
 */
export function useBoard(props: SmartTacticsBoardProps) {
  const { formation, starters, bench, pool, cards = NO_CARDS, seedKey } = props;
  const [selection, setSelection] = useState(FIRST_STAGE);
  const [seed, setSeed] = useState(seedKey);
  // Setting state during render makes React render again before it shows anything, so a new
  // `seedKey` never appears with the old selection.
  if (seed !== seedKey) {
    setSeed(seedKey);
    setSelection(FIRST_STAGE);
  }

  const stages = useMemo(() => buildStages(formation), [formation]);
  const places = useMemo(() => slotsToCells(starters, pitchSlotCount(formation)), [starters, formation]);
  const cardByUid = useMemo(() => new Map(cards.map(card => [card.uid, card])), [cards]);
  const cardOf = useCallback((uid: string) => cardByUid.get(uid), [cardByUid]);
  // A new formation can have fewer lines than the selected one counts: stage 3 of a board with
  // three lines becomes 2.
  const board: Board = {
    stages,
    players: { places, bench, pool },
    selection: { ...selection, stage: Math.min(selection.stage, stages.length - 1) },
    cardOf,
  };

  const current = useRef({ board, props });
  // Without a dependency list this runs after every render, so the parent's lists replace whatever
  // `run` put in the ref.
  useLayoutEffect(() => {
    current.current = { board, props };
  });

  const run = useCallback((move: (board: Board) => BoardMove) => {
    const { board, props } = current.current;
    // A move without `players` falls back to the same object, so the identity check below skips
    // the parent when only the selection changed.
    const { players = board.players, selection } = move(board);
    // A second tap can come before the next render.
    current.current = { board: { ...board, players, selection }, props };
    setSelection(selection);
    if (players === board.players || props.readOnly) return;
    props.onStartersChange(cellsToStarters(players.places));
    props.onBenchChange([...players.bench]);
    props.onPoolChange([...players.pool]);
  }, []);

  const isReadOnly = Boolean(props.readOnly);
  const pickedAt = useRef(0);
  return {
    ...board,
    run,
    pressPlace: useCallback(
      (place: number) => {
        // Clears the pause, so a pick right after a tap on a place isn't swallowed.
        pickedAt.current = 0;
        run(board => (isReadOnly ? showPlayer(board, board.players.places[place]?.uid) : onPressCell(board, place)));
      },
      [run, isReadOnly],
    ),
    pressMember: useCallback(
      (uid: string) => {
        const time = now().getTime();
        if (isReadOnly) return run(board => showPlayer(board, uid));
        // With a pick at 1000 ms, one at 1200 is dropped and one at 1300 counts. A dropped tap
        // doesn't prolong the pause.
        if (time - pickedAt.current < SLIDE_MS) return;
        pickedAt.current = time;
        run(board => onPickCandidate(board, uid));
      },
      [run, isReadOnly],
    ),
    applyFormation: useCallback(
      async (next: string) => {
        const { board, props } = current.current;
        if (props.readOnly || next === props.formation) return;
        if (board.players.places.some(Boolean) && !(await confirmEmptyPitch())) return;
        props.onChangeFormation(next);
        // `run` reads the ref again, so the move starts from the board as it is after the dialog,
        // not before it.
        run(board => changeFormation(board, next));
      },
      [run],
    ),
  };
}
