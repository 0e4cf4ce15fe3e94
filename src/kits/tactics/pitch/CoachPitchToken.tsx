/*
 * Draws one place of a formation as a disc with a name below it, positioned by percentages inside
 * the view that holds the pitch. A filled place shows a number or an initial, and an empty one
 * shows a plus sign while it can be tapped. The same face goes into a plain view when there is no
 * handler, and into a springy button otherwise. Handlers receive the slot index, so one function
 * can serve all the tokens of a pitch.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PitchSlot } from '@/core/tactics/pitchGeometry';
import type { StadiumCell } from '@/core/tactics/stadiumCells';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { radius } from '@/design/tokens';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { PressableSpring } from '@/motion/PressableSpring';

export const DISC = 34;
const LABEL_WIDTH = 64;

interface Props extends Pick<PitchSlot, 'slotIndex' | 'x' | 'y'>, Partial<StadiumCell> {
  highlighted: boolean;
  haptic: boolean;
  onPress?: (slotIndex: number) => void;
  onLongPress?: (slotIndex: number) => void;
}

/**
 * A jersey number of 0 or none falls back to the name: 10 gives "10", while 0 with "abc" gives
 * "A". A missing name gives "?", but an empty one gives an empty disc, because `??` only replaces
 * null and undefined.
 */
const initialOf = ({ jerseyNumber, shortName }: Partial<StadiumCell>): string =>
  jerseyNumber && jerseyNumber > 0 ? String(jerseyNumber) : (shortName ?? '?').charAt(0).toUpperCase();

/**
 * One place of a formation. Its disc is centred on the place's point. The properties are plain values, so that a tap
 * renders only the tokens that change.
 */
export const CoachPitchToken = memo((props: Props) => {
  const { slotIndex, x, y, uid, shortName, highlighted, haptic, onPress, onLongPress } = props;
  const { accent, onAccent } = useCoachTokens();
  // The uid alone decides this, so a name without a uid still draws an empty place.
  const isFilled = Boolean(uid);
  // Comes last in the disc's style list, so that it wins over both looks and turns the dashed
  // border of an empty place solid.
  const lit = highlighted && { borderColor: accent, backgroundColor: accent, borderStyle: 'solid' as const };
  const face = (
    <>
      <View aria-hidden style={[styles.disc, isFilled ? styles.filled : styles.empty, lit]}>
        {isFilled ? (
          <KorvelText style={[styles.number, highlighted && { color: onAccent }]}>{initialOf(props)}</KorvelText>
        ) : (
          onPress && <Icon name="add" size={14} color={highlighted ? onAccent : 'rgba(255, 255, 255, 0.92)'} />
        )}
      </View>
      {isFilled ? (
        <KorvelText numberOfLines={1} style={styles.name}>
          {shortName ?? ' '}
        </KorvelText>
      ) : null}
    </>
  );
  // Both are shares from 0 to 1: an x of 0.25 becomes a left of 25%.
  const place = [styles.token, { left: `${x * 100}%`, top: `${y * 100}%` } as const];
  if (!onPress && !onLongPress) return <View style={place}>{face}</View>;
  // The spoken number starts at 1, so slot 0 is read as place 1. An empty place gets no long press
  // even when the caller handles it.
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={`Place ${slotIndex + 1} : ${isFilled ? (shortName ?? 'joueur') : 'libre'}`}
      aria-pressed={highlighted}
      scaleTo={0.94}
      haptic={haptic}
      onPress={() => onPress?.(slotIndex)}
      onLongPress={onLongPress && isFilled ? () => onLongPress(slotIndex) : undefined}
      style={place}
    >
      {face}
    </PressableSpring>
  );
});

/**
 * The negative margins move the token back by half a label and half a disc. A point at 170 puts
 * the left edge at 138, and the disc, centred in the 64 wide token, is back at 170. The name hangs
 * below and doesn't shift the disc.
 */
const styles = StyleSheet.create({
  token: {
    position: 'absolute',
    alignItems: 'center',
    gap: 2,
    width: LABEL_WIDTH,
    minHeight: DISC + 10,
    marginTop: -DISC / 2,
    marginLeft: -LABEL_WIDTH / 2,
  },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: DISC,
    height: DISC,
    borderWidth: 2,
    borderRadius: radius.pill,
  },
  filled: { backgroundColor: '#FFFFFF', borderColor: '#F5F5F5' },
  empty: {
    backgroundColor: 'rgba(255, 255, 255, 0.22)',
    borderColor: 'rgba(255, 255, 255, 0.7)',
    borderStyle: 'dashed',
  },
  number: { color: '#1C1C1E', fontSize: 13, lineHeight: 16, fontWeight: '800' },
  // White text lacks contrast on the grass alone.
  name: {
    maxWidth: LABEL_WIDTH,
    paddingHorizontal: 2,
    borderRadius: 4,
    backgroundColor: 'rgba(0, 0, 0, 0.55)',
    color: '#FFFFFF',
    fontSize: 9,
    lineHeight: 15,
    fontWeight: '700',
  },
});
