import { useEffect, useMemo, useRef, useState } from 'react';
import type { PublicUser } from '@/core/accounts/publicUser';
import { useLatest } from '@/core/useLatest';
import {
  autofillCoachPitchLineup,
  type CoachPitchLineup,
  emptyCoachPitchLineup,
  normalizeCoachPitchLineup,
} from '@/kits/coach/insights/coachPitchLineup';
import { loadCoachPitchLineup, saveCoachPitchLineup } from '@/kits/coach/insights/coachPitchStorage';

const SAVE_AFTER_MS = 280;

interface Board {
  /** The team's, or the club's. */
  scopeId: string;
  lineup: CoachPitchLineup;
}

/** Writes the board a moment after its last change, or at once when the coach leaves it. */
function useKept(scopeId: string, lineup: CoachPitchLineup | undefined): void {
  const unsaved = useRef<Board>(undefined);
  useEffect(() => {
    if (!lineup) return;
    unsaved.current = { scopeId, lineup };
    const timer = setTimeout(() => {
      unsaved.current = undefined;
      void saveCoachPitchLineup(scopeId, lineup);
    }, SAVE_AFTER_MS);
    return () => clearTimeout(timer);
  }, [scopeId, lineup]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another team's board is left, too
  useEffect(
    () => () => {
      const board = unsaved.current;
      unsaved.current = undefined;
      if (board) void saveCoachPitchLineup(board.scopeId, board.lineup);
    },
    [scopeId],
  );
}

/**
 * The eleven that the device keeps for one team. Nothing is read into it before the squad is known: against an empty or
 * failed roster, every place would be emptied.
 */
export function usePitchBoard(scopeId: string, roster: readonly string[], members: readonly PublicUser[]) {
  const stored = useLatest(loadCoachPitchLineup, scopeId);
  const [board, setBoard] = useState<Board>();
  const held = board?.scopeId === scopeId ? board.lineup : undefined;
  if (!held && stored.status === 'ready' && roster.length > 0) {
    const read = normalizeCoachPitchLineup(stored.value, roster);
    const positions = new Map(members.map(({ uid, profile }) => [uid, profile.position]));
    setBoard({ scopeId, lineup: autofillCoachPitchLineup(read, roster, positions) });
  }

  // Whoever leaves the squad leaves an empty place.
  const squad = roster.join(' ');
  const lineup = useMemo(
    () => held && (squad ? normalizeCoachPitchLineup(held, squad.split(' ')) : held),
    [held, squad],
  );
  useKept(scopeId, lineup);
  return {
    lineup: lineup ?? emptyCoachPitchLineup(),
    change: (changed: CoachPitchLineup) => lineup && setBoard({ scopeId, lineup: changed }),
  };
}
