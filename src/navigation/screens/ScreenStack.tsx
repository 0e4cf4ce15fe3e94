import { type ReactElement, type ReactNode, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { TypedAreaContext, useTypedArea } from '@/core/typedArea';
import { PaneBoundary } from '@/design/PaneBoundary';
import { Covered } from '@/motion/Covered';
import { useBackPress } from '@/motion/useBackPress';
import { PushScreenTransition } from './PushScreenTransition';

interface Props {
  /** The sub-screen, while one is open. */
  pushed: ReactElement | undefined;
  /** Closes it, for the back button. */
  onBack: () => void;
  /** How the sub-screen arrives. */
  variant?: 'push' | 'fade';
  /** What is typed in the sub-screen outlives it, so nobody is asked before it closes. */
  keepsTexts?: boolean;
  /** In a wide window: how much of the screen beneath stays in sight and in reach, at its left. */
  besideWidth?: number;
  children: ReactNode;
}

/**
 * Keeps a screen mounted, and out of the keyboard's reach, while another is pushed over it. The back button asks before it
 * drops what somebody has typed there.
 */
export function ScreenStack({ pushed, onBack, variant, keepsTexts, besideWidth, children }: Props) {
  const typed = useTypedArea(pushed !== undefined, keepsTexts);
  useBackPress(pushed && (() => typed.leave(onBack)));
  // The closed screen is still rendered while it slides out.
  const last = useRef(pushed);
  useLayoutEffect(() => {
    if (pushed) last.current = pushed;
  });
  const shown = pushed ?? last.current;
  return (
    <View style={styles.stack}>
      <Covered when={pushed !== undefined && besideWidth === undefined}>{children}</Covered>
      <PushScreenTransition active={pushed !== undefined} variant={variant} left={besideWidth}>
        <TypedAreaContext value={typed}>
          <PaneBoundary content={shown?.key ?? shown?.type} onBack={onBack}>
            {shown}
          </PaneBoundary>
        </TypedAreaContext>
      </PushScreenTransition>
    </View>
  );
}

const styles = StyleSheet.create({ stack: { flex: 1, overflow: 'hidden' } });
