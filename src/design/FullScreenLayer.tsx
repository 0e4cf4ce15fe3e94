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

/** A window of its own above everything: neither a finger, the keyboard nor a screen reader reaches what is behind. */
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
