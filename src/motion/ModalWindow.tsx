import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Modal, type ModalProps, Pressable, StyleSheet, View } from 'react-native';
import { AboveKeyboard } from '@/design/page/AboveKeyboard';
import { MODAL_ORIENTATIONS } from '@/platform/orientations';
import { rememberFocus } from '@/platform/reach';
import { useIsOnScreen } from './useIsOnScreen';

interface Props {
  /** What screen readers call the window. */
  label: string | undefined;
  /** What they call the backdrop. */
  closeLabel: string;
  backdropColor: string;
  backdropOpacity: Animated.WithAnimatedValue<number>;
  presentationStyle?: ModalProps['presentationStyle'];
  /** A tap on the backdrop, the back button, or Escape. */
  onRequestClose: () => void;
  /** The panel, which stands at the bottom, with `ABOVE_BACKDROP` in its style. */
  children: ReactNode;
}

/** The window of sheets and dialogs. The focus stays inside it, and goes back to where it was afterwards. */
export function ModalWindow(props: Props) {
  // A window lies above everything, so that of a hidden tab would cover the active one.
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
  // The framework's window looks too late for where the focus was when a field inside takes it by itself.
  const [giveFocusBack] = useState(rememberFocus);
  useEffect(() => giveFocusBack, [giveFocusBack]);

  const close = () => onRequestClose(); // owners expect no event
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
          {children}
          {/* After the panel, so that the focus and screen readers start with what the person came for. */}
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
