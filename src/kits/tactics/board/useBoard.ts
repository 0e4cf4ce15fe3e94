import { useCallback, useLayoutEffect, useMemo, useRef, useState } from 'react';
import type { SmartPlayerCardData, TacticalSlot } from '@/core/records/tactics';
import { cellsToStarters, slotsToCells } from '@/core/tactics/boardSlots';
import { countFormationSlots } from '@/core/tactics/pitchGeometry';
import { type Board, type BoardMove, FIRST_STAGE } from './boardMoves';
import { buildStages } from './boardRules';

export interface BoardInput {
  formation: string;
  starters: readonly TacticalSlot[];
  bench: readonly TacticalSlot[];
  pool: readonly TacticalSlot[];
  cards: readonly SmartPlayerCardData[];
  seedKey?: string;
  /** Without it, taps only select. */
  onMove?: (lists: { starters: TacticalSlot[]; bench: TacticalSlot[]; pool: TacticalSlot[] }) => void;
}

/** The players belong to the parent, which stores each move. Only what is selected is kept here. */
export function useBoard({ formation, starters, bench, pool, cards, seedKey, onMove }: BoardInput) {
  const [selection, setSelection] = useState(FIRST_STAGE);
  const [seed, setSeed] = useState(seedKey);
  if (seed !== seedKey) {
    setSeed(seedKey);
    setSelection(FIRST_STAGE);
  }

  const stages = useMemo(() => buildStages(formation), [formation]);
  const places = useMemo(() => slotsToCells(starters, countFormationSlots(formation)), [starters, formation]);
  const cardByUid = useMemo(() => new Map(cards.map(card => [card.uid, card])), [cards]);
  const cardOf = useCallback((uid: string) => cardByUid.get(uid), [cardByUid]);
  const board: Board = {
    stages,
    players: { places, bench, pool },
    selection: { ...selection, stage: Math.min(selection.stage, stages.length - 1) },
    cardOf,
  };

  const current = useRef({ board, onMove });
  useLayoutEffect(() => {
    current.current = { board, onMove };
  });

  /** Keeps its identity, so that a tap renders only the tokens that change. */
  const run = useCallback((move: (board: Board) => BoardMove) => {
    const { board, onMove } = current.current;
    const { players = board.players, selection } = move(board);
    // A second tap can come before the next render.
    current.current = { board: { ...board, players, selection }, onMove };
    setSelection(selection);
    if (players === board.players || !onMove) return;
    const { places, bench, pool } = players;
    onMove({ starters: cellsToStarters(places), bench: [...bench], pool: [...pool] });
  }, []);

  return { ...board, run };
}
