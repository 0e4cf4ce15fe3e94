import type { PropsWithChildren } from 'react';
import { useJoueurSession } from '@/design/joueurSession';
import { getSponsorAppColors } from '@/design/sponsorTheme';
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

const SPONSOR_COLORS = getSponsorAppColors();

/** Gives the shared components a sponsor's or a player's own colours. A coach's shell has set its own already. */
export function MessagesColors({ isSponsor, children }: PropsWithChildren<{ isSponsor?: boolean }>) {
  const { colors } = usePageColors();
  return <ShellColorsContext value={isSponsor ? SPONSOR_COLORS : colors}>{children}</ShellColorsContext>;
}
