import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Modal, type ModalProps, Pressable, StyleSheet, View } from 'react-native';
import { TypedAreaContext, useTypedArea } from '@/core/typedArea';
import { AboveKeyboard } from '@/design/page/AboveKeyboard';
import { useIsOnScreen } from '@/motion/useIsOnScreen';
import { MODAL_ORIENTATIONS } from '@/platform/orientations';
import { rememberFocus } from '@/platform/reach';

interface Props {
  /** What screen readers call the window. */
  label: string | undefined;
  /** What screen readers call the backdrop. */
  closeLabel: string;
  backdropColor: string;
  backdropOpacity: Animated.WithAnimatedValue<number>;
  presentationStyle?: ModalProps['presentationStyle'];
  /** A tap on the backdrop, the back button, or Escape, once the user has given up what they typed in the window. */
  onRequestClose: () => void;
  /** The panel, which stands at the bottom, with `ABOVE_BACKDROP` in its style. */
  children: ReactNode;
}

/** The window of sheets and dialogs. The focus stays inside it, and goes back to where it was afterwards. */
export function ModalWindow(props: Props) {
  // A modal is above everything, so a hidden tab's modal would cover the active tab.
  return useIsOnScreen() ? <OpenWindow {...props} /> : null;
}

function OpenWindow({
  label,
  closeLabel,
  backdropColor,
  backdropOpacity,
  presentationStyle,
  onRequestClose,
  children,
}: Props) {
  // `Modal` records the previous focus too late when a field inside has `autoFocus`.
  const [giveFocusBack] = useState(rememberFocus);
  useEffect(() => giveFocusBack, [giveFocusBack]);

  const typed = useTypedArea();
  const close = () => typed.leave(() => onRequestClose()); // callers expect no event argument
  return (
    <Modal
      aria-label={label}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      supportedOrientations={MODAL_ORIENTATIONS}
      presentationStyle={presentationStyle}
      onRequestClose={close}
    >
      <AboveKeyboard>
        <View style={styles.window} onAccessibilityEscape={close}>
          <TypedAreaContext value={typed}>{children}</TypedAreaContext>
          {/* After the panel, so that the focus and screen readers start with its content. */}
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={closeLabel}
            tabIndex={-1}
            onPress={close}
            style={styles.backdrop}
          >
            <Animated.View style={[styles.dimming, { backgroundColor: backdropColor, opacity: backdropOpacity }]} />
          </Pressable>
        </View>
      </AboveKeyboard>
    </Modal>
  );
}

const styles = StyleSheet.create({
  window: { flex: 1, justifyContent: 'flex-end', overflow: 'hidden' },
  backdrop: { position: 'absolute', inset: 0, outlineOffset: -3, cursor: 'auto' },
  dimming: { flex: 1 },
  panel: { zIndex: 1 },
});

export const ABOVE_BACKDROP = styles.panel;
