import type { TacticalSlot } from '@/core/records/tactics';
import type { BoardSelection } from './boardMoves';
import type { BoardStage } from './boardRules';

/** What both drawings of the pitch are given. */
export interface BoardPitchProps {
  formation: string;
  places: readonly (TacticalSlot | null)[];
  /** The line that is being filled. */
  stage: BoardStage;
  selection: BoardSelection;
  width: number;
  isReadOnly: boolean;
  onPress: (place: number) => void;
}
