/*
 * Turns the board's places into the cells that the shared pitch surface draws, and hands taps back
 * through `onPress`. It keeps no state: the selection and the line to highlight come from the
 * props.
 */
import { useMemo } from 'react';
import type { StadiumCell } from '@/core/tactics/stadiumCells';
import { CoachPlenvistaPitchSurface } from '../pitch/CoachPlenvistaPitchSurface';
import type { BoardPitchProps } from './boardPitch';
import { shortName } from './boardRules';

/** The flat pitch of the coach's look. */
export function BoardCoachPitch({ formation, places, stage, selection, width, isReadOnly, onPress }: BoardPitchProps) {
  // Cells keep the order of the places, so both share the same index. A free place becomes a cell
  // with a null uid.
  const cells = useMemo(
    () =>
      places.map(
        (player): StadiumCell =>
          player ? { uid: player.uid, shortName: shortName(player.display_name), jerseyNumber: null } : { uid: null },
      ),
    [places],
  );
  return (
    <CoachPlenvistaPitchSurface
      variant="embedded"
      showHeader={false}
      showBench={false}
      readOnly={isReadOnly}
      formation={formation}
      cells={cells}
      selectedSlotIndex={selection.place}
      selectedUid={selection.uid}
      highlightLineIndex={stage.lineIndex}
      pitchWidth={width}
      onSlotPress={onPress}
    />
  );
}
