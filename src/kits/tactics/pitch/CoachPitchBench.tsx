/*
 * Shows the substitutes as a strip of numbered seats, or a sentence if nobody is left on the
 * bench. The parent owns the choice: it passes in who is pending and hears of a tap by `uid`, and
 * nothing is remembered here.
 */
import { StyleSheet, View } from 'react-native';
import type { BenchPlayer } from '@/core/tactics/stadiumCells';
import { ChipStrip } from '@/design/Chip';
import { radius, spacing } from '@/design/tokens';
import { CoachText } from '@/kits/coach/components/CoachText';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { PressableSpring } from '@/motion/PressableSpring';

const SEAT = 36;
const NAME_WIDTH = 56;

interface Props {
  players: readonly BenchPlayer[];
  /** Who is about to come on. */
  pendingUids: readonly (string | null)[];
  haptic: boolean;
  onPress?: (uid: string) => void;
}

/**
 * `press` gathers `haptic` and `onPress` and hands them on to each seat. A null among the pending
 * uids matches nobody, since a player's `uid` is a string.
 */
export const CoachPitchBench = ({ players, pendingUids, ...press }: Props) => (
  <View style={styles.bench}>
    <CoachText variant="caption">Banc</CoachText>
    {players.length === 0 ? (
      <CoachText variant="caption" muted>
        Tout l'effectif est sur le terrain.
      </CoachText>
    ) : (
      <ChipStrip>
        {players.map(player => (
          <Seat key={player.uid} {...player} {...press} isPending={pendingUids.includes(player.uid)} />
        ))}
      </ChipStrip>
    )}
  </View>
);

type SeatProps = BenchPlayer & Pick<Props, 'haptic' | 'onPress'> & { isPending: boolean };

function Seat({ uid, jerseyNumber, shortName, isPending, haptic, onPress }: SeatProps) {
  const { accent, elevated, border } = useCoachTokens();
  // Fill and border change together, and the number switches to its inverse colour along with
  // them, so that it stays readable on the accent.
  const colours = isPending
    ? { backgroundColor: accent, borderColor: accent }
    : { backgroundColor: elevated, borderColor: border };
  const face = (
    <>
      <View style={[styles.disc, colours]}>
        <CoachText inverse={isPending} style={styles.number}>
          {jerseyNumber}
        </CoachText>
      </View>
      <CoachText variant="caption" numberOfLines={1} style={styles.name}>
        {shortName}
      </CoachText>
    </>
  );
  // Without a handler the seat is a plain view, so it isn't announced as a button. Both branches
  // share `face` and the seat's style, and so look alike.
  if (!onPress) return <View style={styles.seat}>{face}</View>;
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={`Remplaçant ${jerseyNumber} : ${shortName}`}
      aria-pressed={isPending}
      scaleTo={0.96}
      haptic={haptic}
      onPress={() => onPress(uid)}
      style={styles.seat}
    >
      {face}
    </PressableSpring>
  );
}

/**
 * The fixed seat width keeps the strip even: a long name is cut to one line instead of pushing its
 * neighbours away.
 */
const styles = StyleSheet.create({
  bench: { gap: spacing.sm },
  seat: { alignItems: 'center', width: NAME_WIDTH },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: SEAT,
    height: SEAT,
    borderWidth: 2,
    borderRadius: radius.pill,
  },
  number: { fontSize: 13, lineHeight: 16, fontWeight: '800' },
  name: { maxWidth: NAME_WIDTH, fontSize: 10 },
});
