import { type ReactNode, useEffect, useEffectEvent, useLayoutEffect, useMemo, useRef } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TypedAreaContext, useTypedArea } from '@/core/typedArea';
import { READING_WIDTH } from '@/design/page/pageLayout';
import { spacing } from '@/design/tokens';
import { between } from '@/motion/between';
import { getMotionPreset } from '@/motion/presets';
import { korvelMotion } from '@/motion/tokens';
import { useAnimatedValue } from '@/motion/useAnimatedValue';
import { usePresence } from '@/motion/usePresence';
import { useReducedMotion } from '@/motion/useReducedMotion';
import { ABOVE_BACKDROP, ModalWindow } from './ModalWindow';
import { SheetHandle } from './SheetHandle';
import { useSheetDrag } from './useSheetDrag';

const CREATED_AT_Y = 48;
const CLOSED_AT_Y = 64;
/** The backdrop's opacity as the sheet is dragged down. */
const LIGHTENING = { inputRange: [0, 126], outputRange: [1, 0.55], extrapolate: 'clamp' as const };

export interface ModalSheetProps {
  visible: boolean;
  /** Called at most once per opening. The sheet stays until the parent turns `visible` off. */
  onClose: () => void;
  /** It has slid away. Open the next sheet from here: an iPhone ignores one that opens while another is there. */
  onClosed?: () => void;
  variant?: 'full' | 'sheet';
  /** Shows the handle, and lets a drag close the sheet. */
  gestureClose?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
  backgroundColor?: string;
  borderColor?: string;
  handleColor?: string;
  backdropColor?: string;
  /** What screen readers call the sheet. */
  accessibilityLabel?: string;
  accessibilityCloseLabel?: string;
  children?: ReactNode;
}

/** A sheet as high as its content, or a panel that fills the window. It slides up and can be dragged away. */
export function ModalSheet({
  visible,
  onClose,
  onClosed,
  variant = 'full',
  gestureClose = true,
  contentStyle,
  backgroundColor = '#0B0F14',
  borderColor = 'rgba(255,255,255,0.12)',
  handleColor = 'rgba(255,255,255,0.35)',
  backdropColor = korvelMotion.backdrop,
  accessibilityLabel,
  accessibilityCloseLabel = 'Fermer',
  children,
}: ModalSheetProps) {
  const reduced = useReducedMotion();
  const { bottom } = useSafeAreaInsets();
  const backdrop = useAnimatedValue(visible ? 1 : 0);
  const sheetY = useAnimatedValue(visible ? 0 : CREATED_AT_Y);

  const hasAsked = useRef(false);
  useLayoutEffect(() => {
    if (visible) hasAsked.current = false;
  }, [visible]);
  const requestClose = () => {
    if (hasAsked.current) return;
    hasAsked.current = true;
    onClose();
  };
  const typed = useTypedArea(visible);
  const { dragY, panHandlers } = useSheetDrag({
    visible,
    enabled: gestureClose && !reduced,
    onDismiss: springBack => typed.leave(requestClose, springBack),
  });

  const { duration, easing } = korvelMotion;
  const { enterMs, exitMs, spring } = getMotionPreset(variant === 'sheet' ? 'sheet' : 'modal');
  const isPresent = usePresence(visible, {
    enter: [
      { value: sheetY, to: 0, pace: spring },
      { value: backdrop, to: 1, pace: { ms: enterMs, easing: easing.out } },
    ],
    exit: [
      { value: sheetY, to: CLOSED_AT_Y, pace: { ms: exitMs, easing: easing.in } },
      { value: backdrop, to: 0, pace: { ms: duration.fast } },
    ],
    atOnce: reduced,
  });
  const looks = useMemo(
    () => ({
      backdropOpacity: Animated.multiply<number>(backdrop, dragY.interpolate(LIGHTENING)),
      panel: { opacity: between(backdrop, 0.5, 1), transform: [{ translateY: Animated.add<number>(sheetY, dragY) }] },
    }),
    [backdrop, sheetY, dragY],
  );
  const closed = useEffectEvent(() => onClosed?.());
  useEffect(() => {
    if (isPresent) return () => closed();
  }, [isPresent]);
  if (!isPresent) return null;

  const shape = variant === 'sheet' ? [styles.sheet, { paddingBottom: Math.max(bottom, spacing.lg) }] : styles.full;
  return (
    <TypedAreaContext value={typed}>
      <ModalWindow
        label={accessibilityLabel}
        closeLabel={accessibilityCloseLabel}
        backdropColor={backdropColor}
        backdropOpacity={looks.backdropOpacity}
        onRequestClose={requestClose}
      >
        <Animated.View
          {...panHandlers}
          style={[ABOVE_BACKDROP, shape, { backgroundColor, borderColor }, looks.panel, contentStyle]}
        >
          {gestureClose && (
            // On phones the modal claims a touch that no child wants, and the sheet would get no move
            // events.
            <View aria-hidden onStartShouldSetResponder={() => true} style={styles.handleRow}>
              <SheetHandle color={handleColor} />
            </View>
          )}
          <View style={styles.body}>{children}</View>
        </Animated.View>
      </ModalWindow>
    </TypedAreaContext>
  );
}

export const BottomSheet = ModalSheet;

const styles = StyleSheet.create({
  full: { flex: 1, overflow: 'hidden' },
  sheet: {
    maxHeight: '92%',
    overflow: 'hidden',
    borderWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: 0,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
  },
  handleRow: { alignItems: 'center', paddingTop: 10, paddingBottom: 6, userSelect: 'none' },
  // Not `flex: 1`, which would collapse a sheet that is sized by its content.
  body: { flexGrow: 1, flexShrink: 1, alignSelf: 'center', width: '100%', maxWidth: READING_WIDTH },
});
