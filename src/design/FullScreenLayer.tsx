import type { PropsWithChildren } from 'react';
import { Modal } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { MODAL_ORIENTATIONS } from '@/platform/orientations';
import { AboveKeyboard } from './page/AboveKeyboard';
import { BelowStatusBar } from './statusBarInset';

interface Props {
  /** What screen readers call it. */
  label: string;
  /** The back button, or Escape. */
  onRequestClose: () => void;
}

/**
 * A modal above everything: touch, keyboard focus and screen readers can't reach what is behind it.
 */
export function FullScreenLayer({ label, onRequestClose, children }: PropsWithChildren<Props>) {
  return (
    <Modal
      aria-label={label}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      supportedOrientations={MODAL_ORIENTATIONS}
      onRequestClose={onRequestClose}
    >
      <SafeAreaProvider>
        <AboveKeyboard>
          <BelowStatusBar value={false}>{children}</BelowStatusBar>
        </AboveKeyboard>
      </SafeAreaProvider>
    </Modal>
  );
}
