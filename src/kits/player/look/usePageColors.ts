/*
 * Lays a player's own colours over the app's theme once the session is a player's and their theme
 * is ready. Until then, and for everybody else, callers get the theme object itself.
 */
import { useMemo } from 'react';
import { withAlpha } from '@/design/colour';
import { type JoueurTheme, useJoueurSession, useJoueurTheme } from '@/design/joueurSession';
import type { AppColors } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { JOUEUR_SURFACES } from './joueurTokens';
import { RATING_CARD_PREMIUM } from './ratingCardTheme';

/**
 * Colours not named here keep the theme's value. Secondary and muted text share the player's
 * inkMuted.
 */
const ofPlayer = (theme: AppColors, { accent, shellBg, ink, inkMuted, border }: JoueurTheme): AppColors => ({
  ...theme,
  accent,
  brand: accent,
  brandSoft: withAlpha(accent, 0.14),
  background: shellBg,
  surface: RATING_CARD_PREMIUM.panelBg,
  surfaceMuted: JOUEUR_SURFACES.listRow,
  text: ink,
  textSecondary: inkMuted,
  textMuted: inkMuted,
  border,
});

/** The theme's colours, or a player's own. Those of a coach's or a club's shell are in the theme already. */
export function usePageColors(): { colors: AppColors; isJoueur: boolean } {
  const theme = useThemeColors();
  const player = useJoueurTheme();
  const isJoueur = useJoueurSession()?.isJoueurPlayer === true && player.ready;
  // Memoised so that the colours stay the same object until an input changes.
  const colors = useMemo(() => (isJoueur ? ofPlayer(theme, player) : theme), [isJoueur, theme, player]);
  return { colors, isJoueur };
}
