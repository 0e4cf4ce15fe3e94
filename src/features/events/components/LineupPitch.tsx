import { StyleSheet, View } from 'react-native';
import type { LineupSlot } from '@/core/records/eventMatch';
import { eventStartersToStadiumCells, eventSubsToBenchPlayers } from '@/core/tactics/stadiumCells';
import { useIsCoachShell } from '@/kits/coach/look/useCoachTheme';
import { CoachPlenvistaPitchSurface } from '@/kits/tactics/pitch/CoachPlenvistaPitchSurface';
import { PitchLineupView } from '@/kits/tactics/pitch/PitchLineupView';

interface Props {
  formation: string;
  starters: LineupSlot[];
  substitutes: LineupSlot[];
}

/** A line-up on its pitch, in the look of the shell around it. */
export function LineupPitch({ formation, starters, substitutes }: Props) {
  if (useIsCoachShell())
    return (
      <CoachPlenvistaPitchSurface
        readOnly
        showHeader
        formation={formation}
        cells={eventStartersToStadiumCells(starters, formation)}
        bench={eventSubsToBenchPlayers(substitutes)}
      />
    );
  return (
    <View style={styles.pitch}>
      <PitchLineupView formation={formation} starters={starters} />
    </View>
  );
}

const styles = StyleSheet.create({
  // At the column's full width, the pitch would be taller than a wide window.
  pitch: { alignSelf: 'center', width: '100%', maxWidth: 400 },
});
