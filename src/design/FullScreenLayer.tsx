import { type PropsWithChildren, useState } from 'react';
import { Modal } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { BackPressContext } from '@/motion/backPressContext';
import { backHandlers } from '@/platform/backButton.shared';
import { MODAL_ORIENTATIONS } from '@/platform/orientations';
import { AboveKeyboard } from './page/AboveKeyboard';
import { ShellHeaderContext } from './page/shellHeader';
import { BelowStatusBar } from './statusBarInset';

interface Props {
  /** What screen readers call it. */
  label: string;
  /** The back button or Escape, unless a screen inside has used it to go back. */
  onRequestClose: () => void;
}

/**
 * A modal above everything: touch, keyboard focus and screen readers can't reach what is behind it.
 */
export function FullScreenLayer({ label, onRequestClose, children }: PropsWithChildren<Props>) {
  const [handlers] = useState(backHandlers);
  return (
    <Modal
      aria-label={label}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      supportedOrientations={MODAL_ORIENTATIONS}
      onRequestClose={() => handlers.press() || onRequestClose()}
    >
      <SafeAreaProvider>
        <AboveKeyboard>
          <BelowStatusBar value={false}>
            <ShellHeaderContext value={undefined}>
              <BackPressContext value={handlers.add}>{children}</BackPressContext>
            </ShellHeaderContext>
          </BelowStatusBar>
        </AboveKeyboard>
      </SafeAreaProvider>
    </Modal>
  );
}
