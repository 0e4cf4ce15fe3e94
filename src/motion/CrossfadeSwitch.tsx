import type { ReactNode } from 'react';
import { FadeOnChange } from './FadeOnChange';
import { CROSSFADE_SAFETY_MS, korvelMotion } from './tokens';

export const CROSSFADE_MS = korvelMotion.duration.tab;
export const CROSSFADE_HOLD_OPACITY = korvelMotion.holdOpacity;

/** Fills its parent, and fades its content in whenever the key changes. */
export const CrossfadeSwitch = ({ switchKey, children }: { switchKey: string; children?: ReactNode }) => (
  <FadeOnChange contentKey={switchKey} ms={CROSSFADE_MS} safetyMs={CROSSFADE_SAFETY_MS}>
    {children}
  </FadeOnChange>
);
