/*
 * Draws the column of buttons beside a reel: four large ones for like, comment, share and save,
 * then two small ones for sound and reporting. It holds no state of the reel: liked, saved and
 * muted come from the parent, and each press just calls the matching callback. The look of a
 * button follows from those flags, so it changes when the parent passes new ones.
 */
import { Animated, StyleSheet, View } from 'react-native';
import { boxShadow } from '@/design/boxShadow';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { TOUCH_TARGET } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import { ReelText, textShadow } from '../ReelText';
import { reelsTheme } from '../reelsTheme';
import { formatCount } from './formatCount';
import { usePop } from './usePop';

const { color, radius, space } = reelsTheme;

interface Props {
  liked: boolean;
  saved: boolean;
  muted: boolean;
  /**
   * At 0 the button shows no number and its label stays bare.
   */
  commentCount: number;
  /**
   * Already translated by the caller. The sound button takes one of two labels, according to
   * muted.
   */
  labels: Record<'like' | 'comment' | 'share' | 'save' | 'soundOn' | 'soundOff' | 'report', string>;
  onLike: () => void;
  onComment: () => void;
  onShare: () => void;
  onSave: () => void;
  onToggleMute: () => void;
  onReport: () => void;
}

interface RailButtonProps {
  icon: IconName;
  size: number;
  label: string;
  onPress: () => void;
  /**
   * Undefined gives the default text colour, which is how the like and save buttons drop their
   * tint when they are off.
   */
  ink?: string;
  /**
   * Fills the icon and tints the box around it. It is separate from selected, as the save button
   * is selected without being filled.
   */
  filled?: boolean;
  /** Undefined for a button that is never on. */
  selected?: boolean;
  count?: number;
}

/**
 * A count above 0 appears under the icon in its formatted form, while the spoken label carries the
 * plain number, as in "label (3)" for a count of 3.
 */
function RailButton({ icon, size, label, onPress, ink = color.text, filled, selected, count = 0 }: RailButtonProps) {
  // The scale is asked to pop to 1.22 for a button that is on. One that is off and one that is
  // never on both pass undefined. It applies to the box alone, so the count below does not move.
  const scale = usePop(selected ? 1.22 : undefined);
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={count > 0 ? `${label} (${count})` : label}
      accessibilityState={{ selected }}
      haptic
      onPress={onPress}
      style={styles.button}
    >
      <Animated.View style={[styles.box, filled && styles.filledBox, { transform: [{ scale }] }]}>
        <Icon name={icon} size={size} color={ink} variant={filled ? 'filled' : 'outline'} />
      </Animated.View>
      {count > 0 && (
        <ReelText type="count" numberOfLines={1} style={styles.count}>
          {formatCount(count)}
        </ReelText>
      )}
    </PressableSpring>
  );
}

/**
 * Drawn smaller than a comfortable touch target, so the press area is widened on each side by half
 * of what is missing, which brings it to TOUCH_TARGET across without changing the drawing.
 */
const QuietButton = ({ icon, label, onPress }: Pick<RailButtonProps, 'icon' | 'label' | 'onPress'>) => (
  <PressableSpring
    accessibilityRole="button"
    accessibilityLabel={label}
    haptic
    hitSlop={(TOUCH_TARGET - QUIET_SIZE) / 2}
    onPress={onPress}
    style={styles.quiet}
  >
    <Icon name={icon} size={17} color={color.textDim} />
  </PressableSpring>
);

/** What a viewer does with the reel, at its right edge. */
export function ReelActionRail({ liked, saved, muted, commentCount, labels, ...actions }: Props) {
  // Like and save each swap their icon and ink when on. The icon and the label of the sound button
  // both follow the current state, so muted gives the crossed speaker together with soundOff.
  return (
    <View style={styles.rail}>
      <RailButton
        icon={liked ? 'heart' : 'heart-outline'}
        size={30}
        label={labels.like}
        onPress={actions.onLike}
        ink={liked ? color.ember : undefined}
        filled={liked}
        selected={liked}
      />
      <RailButton icon="chat" size={27} label={labels.comment} onPress={actions.onComment} count={commentCount} />
      <RailButton icon="share" size={26} label={labels.share} onPress={actions.onShare} />
      <RailButton
        icon={saved ? 'bookmark' : 'bookmark-outline'}
        size={26}
        label={labels.save}
        onPress={actions.onSave}
        ink={saved ? color.amber : undefined}
        selected={saved}
      />
      <View style={styles.divider} />
      <QuietButton
        icon={muted ? 'volume-mute' : 'volume-high'}
        label={muted ? labels.soundOff : labels.soundOn}
        onPress={actions.onToggleMute}
      />
      <QuietButton icon="flag" label={labels.report} onPress={actions.onReport} />
    </View>
  );
}

/**
 * Used for the drawn size and for the widened press area, which have to agree. It can stand below
 * the component that reads it because that happens at rendering, when the whole module has been
 * evaluated.
 */
const QUIET_SIZE = 38;

/**
 * With box-none the rail itself takes no touches: those that land between the buttons reach what
 * lies beneath, and the buttons still respond.
 */
const styles = StyleSheet.create({
  rail: { alignItems: 'center', gap: space.md, pointerEvents: 'box-none' },
  button: { alignItems: 'center', gap: space.xs, borderRadius: radius.md },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 46,
    height: 46,
    borderWidth: 1,
    borderColor: color.hairline,
    borderRadius: radius.md,
    backgroundColor: color.backdrop,
    ...boxShadow({
      shadowColor: '#000000',
      shadowOffset: { width: 0, height: 6 },
      shadowOpacity: 0.28,
      shadowRadius: 12,
    }),
  },
  filledBox: { borderColor: color.amberLine, backgroundColor: color.amberSoft },
  count: textShadow(3, 0.6),
  divider: {
    width: 22,
    height: StyleSheet.hairlineWidth,
    marginVertical: space.xxs,
    backgroundColor: color.hairlineStrong,
  },
  quiet: {
    alignItems: 'center',
    justifyContent: 'center',
    width: QUIET_SIZE,
    height: QUIET_SIZE,
    borderWidth: 1,
    borderColor: color.hairline,
    borderRadius: radius.sm,
    backgroundColor: color.backdrop,
  },
});
