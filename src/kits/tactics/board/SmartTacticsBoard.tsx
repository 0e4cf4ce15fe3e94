/*
 * Puts the team sheet together: the top bar, the pitch with the bench, and a panel beside or below
 * them. `useBoard` turns the props into one board with the places, the selection and the handlers,
 * and the parts receive what they need from it. The look decides which pitch is drawn, while
 * `readOnly` decides which panel appears and whether the formation can be changed. The two choices
 * are independent, so the coach's look can be read-only too.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { SmartPlayerCardData, TacticalSlot } from '@/core/records/tactics';
import { isDesktopWideLayout } from '@/design/page/layoutInsets';
import { spacing } from '@/design/tokens';
import { useSmartTacticsCoachSkin } from '../skin/smartTacticsTheme';
import { BoardBench } from './BoardBench';
import { BoardCoachPitch } from './BoardCoachPitch';
import { BoardStadium } from './BoardStadium';
import { BoardTopBar } from './BoardTopBar';
import { PlacingPanel } from './PlacingPanel';
import { ReadOnlyPanel } from './ReadOnlyPanel';
import { useBoard } from './useBoard';

const MAX_PITCH = 410;

interface Lists {
  formation: string;
  /** By place, with or without placeholders. */
  starters: readonly TacticalSlot[];
  bench: readonly TacticalSlot[];
  /** The rest of the squad. */
  pool: readonly TacticalSlot[];
  cards?: readonly SmartPlayerCardData[];
  /** A new value begins again with the attack, and nobody selected. */
  seedKey?: string;
}

interface ReadOnly extends Lists {
  readOnly: true;
  highlightUid?: string | null;
}

/** The parent stores what is reported and passes it back. */
interface Editable extends Lists {
  readOnly?: false;
  onChangeFormation: (formation: string) => void;
  /** One entry for each place: see `padStartersForBoard`. */
  onStartersChange: (starters: TacticalSlot[]) => void;
  onBenchChange: (bench: TacticalSlot[]) => void;
  onPoolChange: (pool: TacticalSlot[]) => void;
}

/**
 * `readOnly` tells the two apart: with `true` no change callbacks are accepted, and with `false`
 * or nothing all four are required.
 */
export type SmartTacticsBoardProps = ReadOnly | Editable;

/** The team sheet: a coach fills the pitch line by line, and players read it. */
export function SmartTacticsBoard(props: SmartTacticsBoardProps) {
  const { formation, bench } = props;
  const isCoach = useSmartTacticsCoachSkin();
  const windowWidth = useWindowDimensions().width;
  // The window less a margin on both sides, capped so that a wide window doesn't stretch the
  // pitch.
  const width = Math.min(windowWidth - 2 * spacing.lg, MAX_PITCH);
  const board = useBoard(props);
  const { players, selection, stages, cardOf, pressPlace, pressMember } = board;
  const isReadOnly = Boolean(props.readOnly);
  // Tests `props.readOnly` itself, because `isReadOnly` wouldn't narrow the union to the side that
  // has `highlightUid`. A null becomes undefined, which is what the pitch and the panel accept.
  const highlightUid = props.readOnly ? (props.highlightUid ?? undefined) : undefined;

  // Nothing is drawn if the selected index has no stage. The hooks all come before this return, so
  // their order doesn't change.
  const stage = stages[selection.stage];
  if (!stage) return null;
  const pitch = { formation, places: players.places, stage, selection, width, isReadOnly, onPress: pressPlace };
  // One element for both looks: below the flat pitch, or inside the stadium's gradient as its
  // child.
  const seats = (
    <BoardBench
      bench={bench}
      cardOf={cardOf}
      selectedUid={selection.uid}
      isReadOnly={isReadOnly}
      onPress={pressMember}
    />
  );
  // Free places are falsy and drop out of the count: 11 places with 2 free read "XI 9/11". Leaving
  // out `onChange` is what removes the formation choices from the bar.
  return (
    <View style={styles.board}>
      <BoardTopBar
        formation={formation}
        filled={players.places.filter(Boolean).length}
        placeCount={players.places.length}
        onChange={isReadOnly ? undefined : board.applyFormation}
      />
      <View style={isDesktopWideLayout(windowWidth) ? styles.beside : styles.below}>
        <View style={[styles.column, { width }]}>
          {isCoach ? (
            <>
              <BoardCoachPitch {...pitch} />
              {seats}
            </>
          ) : (
            <BoardStadium {...pitch} cardOf={cardOf} highlightUid={highlightUid}>
              {seats}
            </BoardStadium>
          )}
        </View>
        {isReadOnly ? (
          <ReadOnlyPanel players={players} uid={highlightUid} />
        ) : (
          <PlacingPanel board={board} stage={stage} run={board.run} onPick={pressMember} />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  board: { gap: spacing.md },
  below: { gap: spacing.md },
  beside: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.xl },
  column: { alignSelf: 'center', gap: spacing.md },
});
