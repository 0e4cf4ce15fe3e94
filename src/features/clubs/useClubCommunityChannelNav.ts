/*
 * Turns a channel id into the action that opens the channel. The mapping itself knows nothing of
 * the coach's shell; the hook adds a default action for each channel, puts the caller's overrides
 * in their place, and reports by a boolean whether it took the request.
 */
import { useCallback } from 'react';
import { useCoachShellNav } from '@/kits/coach/CoachShellNavProvider';
import { useTabCommands } from '@/navigation/tabNavigation';
import type { ClubChannelId } from './communityChannels';

export interface ChannelHandlers {
  onGeneral: () => void;
  onMercato: () => void;
  onCovoit: () => void;
  onConvocations: () => void;
}

/**
 * `satisfies` makes the compiler refuse a channel without a handler, or a handler name that
 * ChannelHandlers lacks.
 */
const HANDLER_OF = {
  general: 'onGeneral',
  mercato: 'onMercato',
  covoit: 'onCovoit',
  convocations: 'onConvocations',
} as const satisfies Record<ClubChannelId, keyof ChannelHandlers>;

export const navigateClubCommunityChannel = (channelId: ClubChannelId, handlers: ChannelHandlers): void =>
  handlers[HANDLER_OF[channelId]]?.();

/**
 * Opens a channel of the club inside the coach's shell. Elsewhere the opener returns false, and the caller opens the
 * channel itself. `overrides` replace what a channel opens by default.
 */
export function useClubCommunityChannelNav(overrides: Partial<ChannelHandlers> = {}) {
  const shell = useCoachShellNav();
  const { openMercato } = useTabCommands();
  // Taken apart because `overrides` may be a new object on each render. The callback below then
  // changes only when one of the functions does.
  const { onGeneral, onMercato, onCovoit, onConvocations } = overrides;
  return useCallback(
    (channelId: ClubChannelId): boolean => {
      // Without a shell the overrides aren't called either.
      if (!shell) return false;
      navigateClubCommunityChannel(channelId, {
        onGeneral: onGeneral ?? (() => shell.requestNav('messages')),
        onMercato: onMercato ?? (() => openMercato()),
        onCovoit: onCovoit ?? (() => shell.requestNav('carpool')),
        onConvocations: onConvocations ?? (() => shell.requestNav('planning')),
      });
      return true;
    },
    [shell, openMercato, onGeneral, onMercato, onCovoit, onConvocations],
  );
}
