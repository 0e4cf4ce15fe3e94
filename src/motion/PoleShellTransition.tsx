import type { ReactNode } from 'react';
import { FadeOnChange } from './FadeOnChange';

/** Fades a shell in when it takes the place of another. */
export const PoleShellTransition = ({ shellKey, children }: { shellKey: string; children: ReactNode }) => (
  <FadeOnChange contentKey={shellKey}>{children}</FadeOnChange>
);
