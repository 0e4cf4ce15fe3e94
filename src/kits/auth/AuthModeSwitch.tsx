/*
 * Hands the content to a fade keyed on `modeKey`: a change of key, not of children, is what marks
 * a new page.
 */
import type { PropsWithChildren } from 'react';
import { FadeOnChange } from '@/motion/FadeOnChange';
import { CROSSFADE_SAFETY_MS } from '@/motion/tokens';
import { AUTH_XP } from './authLook';

export const AuthModeSwitch = ({ modeKey, children }: PropsWithChildren<{ modeKey: string }>) => (
  <FadeOnChange contentKey={modeKey} ms={AUTH_XP.motionNormal} safetyMs={CROSSFADE_SAFETY_MS} fromY={6} fill={false}>
    {children}
  </FadeOnChange>
);
