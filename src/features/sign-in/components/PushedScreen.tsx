import { type ReactNode, useEffectEvent, useLayoutEffect } from 'react';
import { Keyboard } from 'react-native';
import { AUTH_XP } from '@/kits/auth/authLook';
import { PushScreenTransition } from '@/navigation/screens/PushScreenTransition';
import { onBackPress } from '@/platform/backButton';

interface Props {
  active: boolean;
  onBack: () => void;
  children: ReactNode;
}

/** A screen above the form, which the back button closes before it closes the form. */
export function PushedScreen({ active, onBack, children }: Props) {
  const back = useEffectEvent(onBack);
  // Before the screen's own effects, so that its listener is the newer one and is asked first.
  useLayoutEffect(() => {
    if (!active) return;
    Keyboard.dismiss();
    return onBackPress(() => {
      back();
      return true;
    });
  }, [active]);
  return (
    <PushScreenTransition active={active} backgroundColor={AUTH_XP.black}>
      {children}
    </PushScreenTransition>
  );
}
