/** The three looks of the match area. A screen chooses one for all its children. */
import { createContext, type PropsWithChildren, useContext, useMemo } from 'react';
import { useJoueurTheme } from '@/design/joueurSession';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { PLAYER_DARK } from '@/design/playerThemeColors';
import { ShellColorsContext, useThemeColors } from '@/design/useThemedScreen';
import type { CoachThemeTokens } from '@/kits/coach/look/coachTokens';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { JOUEUR_SITE } from '@/kits/player/look/joueurTokens';

/**
 * Besides filling the default skin, this object defines the token names through `typeof`: a key
 * added here must also be supplied by the player's skin, which is built without spreading it.
 */
export const MATCH_SITE = {
  accent: '#006CFC',
  soft: 'rgba(0, 108, 252, 0.14)',
  live: '#fb7185',
  warn: '#fbbf24',
  border: 'rgba(255,255,255,0.12)',
  foreground: '#f5f5f0',
  muted: 'rgba(245,245,240,0.55)',
  surface: 'rgba(255,255,255,0.02)',
  elevated: 'rgba(255,255,255,0.04)',
};

export type MatchSkinTokens = typeof MATCH_SITE & { cardRadius: number; joueurSkin: boolean; coachSkin: boolean };

/**
 * Both switches default to false, so a component outside the providers gets the default skin.
 */
const CoachSkinContext = createContext(false);
const JoueurSkinContext = createContext(false);

type SwitchProps = PropsWithChildren<{ enabled: boolean }>;

export const CoachMatchSkinProvider = ({ enabled, children }: SwitchProps) => (
  <CoachSkinContext value={enabled}>{children}</CoachSkinContext>
);
export const JoueurMatchSkinProvider = ({ enabled, children }: SwitchProps) => (
  <JoueurSkinContext value={enabled}>{children}</JoueurSkinContext>
);

const DEFAULT_SKIN: MatchSkinTokens = { ...MATCH_SITE, cardRadius: 2, joueurSkin: false, coachSkin: false };

/**
 * Copies the coach's tokens by name, which keeps other fields of that theme out of the skin.
 * `live` and `warn` are not among them and stay those of `MATCH_SITE`.
 */
const coachSkin = ({ accent, soft, border, foreground, muted, surface, elevated }: CoachThemeTokens) => ({
  ...DEFAULT_SKIN,
  ...{ accent, soft, border, foreground, muted, surface, elevated },
  cardRadius: 16,
  coachSkin: true,
});

/**
 * Accent and surfaces follow the player's own theme, while border and text come from the fixed
 * dark palette. `live` repeats the accent here, so it can't be told apart from it by colour.
 */
const joueurSkin = (player: ReturnType<typeof usePlayerThemeColors>, isPlayful: boolean): MatchSkinTokens => ({
  accent: player.accent,
  soft: player.accentSoft,
  live: player.accent,
  warn: JOUEUR_SITE.warn,
  border: PLAYER_DARK.border,
  foreground: PLAYER_DARK.text,
  muted: PLAYER_DARK.textMuted,
  surface: player.surface,
  elevated: player.surfaceRaised,
  cardRadius: isPlayful ? 20 : 16,
  joueurSkin: true,
  coachSkin: false,
});

/**
 * Reads every source before choosing, because hooks must run in the same order on each render. The
 * coach's switch is tested first and wins when both are on. The default skin still takes its
 * accent from the theme and its tint from the shell, falling back to the blue one without a shell.
 * The memo keeps the same object until one of these inputs changes.
 */
export function useMatchSkinTokens(): MatchSkinTokens {
  const isCoach = useContext(CoachSkinContext);
  const isJoueur = useContext(JoueurSkinContext);
  const coach = useCoachTokens();
  const player = usePlayerThemeColors();
  const isPlayful = useJoueurTheme().identity?.density === 'playful';
  const { accent } = useThemeColors();
  // The palette's blue tint would clash with a club's own colour.
  const soft = useContext(ShellColorsContext)?.accentSoft ?? MATCH_SITE.soft;
  return useMemo(() => {
    if (isCoach) return coachSkin(coach);
    return isJoueur ? joueurSkin(player, isPlayful) : { ...DEFAULT_SKIN, accent, soft };
  }, [isCoach, isJoueur, coach, player, isPlayful, accent, soft]);
}

/** The accent of cards: the player's own in the player's skin, else the application's. */
export function useMatchAccent(): string {
  // Differs from the skin's own `accent` only in the coach's skin, where this returns the theme's
  // accent instead of the coach's token.
  const skin = useMatchSkinTokens();
  const { accent } = useThemeColors();
  return skin.joueurSkin ? skin.accent : accent;
}
