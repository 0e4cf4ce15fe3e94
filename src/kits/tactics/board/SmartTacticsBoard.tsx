import type { SmartPlayerCardData, TacticalSlot } from '@/core/records/tactics';

interface Lists {
  formation: string;
  /** By place, with or without placeholders. Read when the board is first shown and for each new `seedKey`. */
  starters: readonly TacticalSlot[];
  bench: readonly TacticalSlot[];
  /** The rest of the squad. */
  pool: readonly TacticalSlot[];
  cards?: readonly SmartPlayerCardData[];
  seedKey?: string;
}

interface ReadOnly extends Lists {
  readOnly: true;
  highlightUid?: string | null;
}

interface Editable extends Lists {
  readOnly?: false;
  onChangeFormation: (formation: string) => void;
  onStartersChange: (starters: TacticalSlot[]) => void;
  onBenchChange: (bench: TacticalSlot[]) => void;
  onPoolChange: (pool: TacticalSlot[]) => void;
}

export type SmartTacticsBoardProps = ReadOnly | Editable;

/** The team sheet: a coach fills the pitch line by line, and players read it. */
export const SmartTacticsBoard = (_: SmartTacticsBoardProps) => null;
