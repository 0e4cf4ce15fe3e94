import type { PropsWithChildren } from 'react';
import { ShellColorsContext } from '@/design/useThemedScreen';
import { presidentShellColors } from './presidentTokens';

/** Gives shared components the pole's colours. Its own components take them from `PRESIDENT_TOKENS`. */
export const PresidentThemeProvider = ({ children }: PropsWithChildren) => (
  <ShellColorsContext value={presidentShellColors}>{children}</ShellColorsContext>
);
