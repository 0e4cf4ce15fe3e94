import type { PropsWithChildren } from 'react';
import { useJoueurSession } from '@/design/joueurSession';
import { ShellColorsContext } from '@/design/useThemedScreen';
import { useCoachShellNav } from '@/kits/coach/CoachShellNavProvider';
import { usePageColors } from '@/kits/player/look/usePageColors';

/** In the coach's shell, for a player whose age is known, and everywhere else. */
export type MessagesVariant = 'coach' | 'joueur' | 'default';

export function useMessagesVariant(): MessagesVariant {
  const isCoachShell = useCoachShellNav() !== undefined;
  const player = useJoueurSession();
  if (isCoachShell) return 'coach';
  return player?.isJoueurPlayer && player.ready && !player.needsGate ? 'joueur' : 'default';
}

/** Gives the shared components a player's own colours; a coach's shell has set its own already. */
export const MessagesColors = ({ children }: PropsWithChildren) => (
  <ShellColorsContext value={usePageColors().colors}>{children}</ShellColorsContext>
);
