/*
 * Mounts a sheet only while it is visible, so every opening begins with fresh animated values and
 * closing has no exit animation. Once mounted, a layout effect raises the sheet and fades in the
 * backdrop. `ModalWindow` handles the backdrop and the back button, and the sheet's own button
 * asks `useLeave` first; both routes end in `onClose`, after which the parent must turn `visible`
 * off.
 */
import { type ReactNode, useLayoutEffect, useMemo } from 'react';
import { Animated, type ModalProps, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLeave } from '@/core/typedArea';
import { accentInk } from '@/design/colour';
import { KorvelText } from '@/design/KorvelText';
import { READING_WIDTH } from '@/design/page/pageLayout';
import { type AppColors, radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { between } from '@/motion/between';
import { korvelMotion, PUSH_ENTER_SAFETY_MS } from '@/motion/tokens';
import { useAnimatedValue } from '@/motion/useAnimatedValue';
import { useGuardedMotion } from '@/motion/useGuardedMotion';
import { useReducedMotion } from '@/motion/useReducedMotion';
import { ABOVE_BACKDROP, ModalWindow } from './ModalWindow';
import { SheetHandle } from './SheetHandle';

/**
 * How far below its resting place the sheet starts.
 */
const STARTS_AT_Y = 80;

export interface AnimatedModalShellProps {
  visible: boolean;
  /** The sheet stays until the parent turns `visible` off. */
  onClose: () => void;
  /**
   * Both the button's text and the backdrop's name for screen readers; by default the translated
   * 'common.close'.
   */
  closeLabel?: string;
  presentationStyle?: ModalProps['presentationStyle'];
  /**
   * In a window 800 high, 'compact' takes 58%, or 464, and 'tall' 92%, or 736. 'full' takes all of
   * it.
   */
  variant?: 'full' | 'compact' | 'tall';
  /** Without the button that closes. */
  handleOnly?: boolean;
  /**
   * Replaces the line's colours as a set, without merging, so all four are required.
   */
  themeColors?: Pick<AppColors, 'background' | 'border' | 'borderMedium' | 'brand'>;
  /**
   * Changes the fill alone; the border and handle keep their colours.
   */
  sheetBackgroundColor?: string;
  /** What screen readers call the sheet. */
  accessibilityLabel?: string;
  /** Pads itself for the bottom inset. */
  children?: ReactNode;
}

/** The standard sheet of the screens. It rises when it opens, and is gone the moment it closes. */
export const AnimatedModalShell = ({ visible, ...shell }: AnimatedModalShellProps) => {
  // Read here, so that the value is known by the time the sheet opens.
  const reduced = useReducedMotion();
  // Unmounting also drops the state of the children, so anything that must survive closing belongs
  // in the parent.
  return visible ? <OpenShell {...shell} reduced={reduced} /> : null;
};

function OpenShell({
  onClose,
  closeLabel,
  presentationStyle = 'overFullScreen',
  variant = 'full',
  handleOnly = false,
  themeColors,
  sheetBackgroundColor,
  accessibilityLabel,
  reduced,
  children,
}: Omit<AnimatedModalShellProps, 'visible'> & { reduced: boolean }) {
  const { t } = useTranslation();
  const { top } = useSafeAreaInsets();
  const lineColors = useThemeColors();
  const colors = themeColors ?? lineColors;
  const label = closeLabel ?? t('common.close');

  const backdrop = useAnimatedValue(0);
  const sheetY = useAnimatedValue(STARTS_AT_Y);
  const run = useGuardedMotion();
  // A layout effect, so that the moves are started before the first paint. `reduced` is a
  // dependency: if that setting changes while the sheet is open, the moves run again towards the
  // same targets.
  useLayoutEffect(() => {
    const moves = [
      { value: sheetY, to: 0, pace: korvelMotion.spring.sheet },
      { value: backdrop, to: 1, pace: { ms: korvelMotion.duration.modal } },
    ];
    run({ moves, safetyMs: PUSH_ENTER_SAFETY_MS, atOnce: reduced });
  }, [run, sheetY, backdrop, reduced]);

  const isFull = variant === 'full';
  // A full sheet starts at an opacity of 0.4 and the others at 0, and they reach 1 along with the
  // backdrop. Memoised, so that a re-render during the rise keeps the same animated nodes.
  const rising = useMemo(
    () => ({ opacity: between(backdrop, isFull ? 0.4 : 0, 1), transform: [{ translateY: sheetY }] }),
    [backdrop, sheetY, isFull],
  );
  // Only a full sheet reaches the top edge and must clear the inset: with 59 it pads 59, with none
  // 12. The others pad 8.
  const look = {
    paddingTop: isFull ? Math.max(top, spacing.md) : spacing.sm,
    backgroundColor: sheetBackgroundColor ?? colors.background,
    borderColor: colors.border,
  };

  return (
    <ModalWindow
      label={accessibilityLabel}
      closeLabel={label}
      backdropColor={korvelMotion.modalBackdrop}
      backdropOpacity={backdrop}
      presentationStyle={presentationStyle}
      onRequestClose={onClose}
    >
      <Animated.View style={[ABOVE_BACKDROP, styles.sheet, styles[variant], look, rising]}>
        <View style={handleOnly ? styles.handleAlone : styles.handleRow}>
          <SheetHandle color={colors.borderMedium} />
          {!handleOnly && <CloseButton label={label} ink={accentInk(colors.brand, lineColors)} onClose={onClose} />}
        </View>
        <View style={styles.body}>{children}</View>
      </Animated.View>
    </ModalWindow>
  );
}

/**
 * A component of its own so that `useLeave` is called beneath `ModalWindow`, which provides the
 * `TypedAreaContext` for its panel. In `OpenShell` the call would be outside that provider.
 */
function CloseButton({ label, ink, onClose }: { label: string; ink: string; onClose: () => void }) {
  const leave = useLeave();
  return (
    <Pressable accessibilityRole="button" hitSlop={12} onPress={() => leave(onClose)} style={styles.close}>
      <KorvelText style={[styles.closeText, { color: ink }]}>{label}</KorvelText>
    </Pressable>
  );
}

/**
 * The close button is at least 44 high, but its margins of -8 above and below let it take up only
 * 28 in the row. The sheet has no bottom border because it stands on the window's edge.
 */
const styles = StyleSheet.create({
  sheet: {
    overflow: 'hidden',
    borderWidth: 1,
    borderBottomWidth: 0,
    borderTopLeftRadius: radius.xl,
    borderTopRightRadius: radius.xl,
  },
  full: { flex: 1 },
  compact: { height: '58%' },
  tall: { height: '92%' },
  handleAlone: { alignItems: 'center', paddingTop: spacing.xs, paddingBottom: spacing.sm },
  handleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: spacing.lg,
    paddingBottom: spacing.sm,
  },
  // Browsers have no `hitSlop`, so the button overlaps its row's padding instead.
  close: {
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    marginVertical: -spacing.sm,
    paddingHorizontal: spacing.sm,
  },
  closeText: { fontSize: 14, fontWeight: '800' },
  body: { flex: 1, alignSelf: 'center', width: '100%', maxWidth: READING_WIDTH },
});
