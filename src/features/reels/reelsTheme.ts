/**
 * The look of every reels screen: a black stage with the player pole's green. It doesn't follow the
 * colours that a player chooses.
 */
import { PLAYER_DARK } from '@/design/playerThemeColors';
import { fontFamily, radius, spacing } from '@/design/tokens';
import { JOUEUR_REELS } from '@/kits/player/look/joueurTokens';

const { stage, accent, accentSoft, accentLine, scrimTop, scrimStrong } = JOUEUR_REELS;
/**
 * The middle step of the bottom scrim: the stage's shade at 28 % opacity.
 */
const scrimSoft = 'rgba(4, 8, 14, 0.28)';

/**
 * Several names share one value, such as `ink` with `stage` and `onCyan` with `onAmber`, so a
 * change at the source reaches all of them. The steps of `space` are shifted against the design's
 * `spacing`: `xs` here is `spacing.sm` there, and `md` is `spacing.lg` plus 2. Names can't be
 * carried over from one scale to the other.
 */
export const reelsTheme = {
  color: {
    stage,
    ink: stage,
    surface: 'rgba(26,26,36,0.92)',
    surfaceRaised: 'rgba(34,34,48,0.94)',
    cyan: accent,
    cyanSoft: accentSoft,
    cyanLine: accentLine,
    onCyan: PLAYER_DARK.bg,
    /** The accent of the reels. Despite its name it is the same green as `cyan`. */
    amber: accent,
    amberSoft: accentSoft,
    amberLine: accentLine,
    onAmber: PLAYER_DARK.bg,
    ember: JOUEUR_REELS.ember,
    text: JOUEUR_REELS.text,
    textDim: JOUEUR_REELS.textDim,
    textFaint: 'rgba(243, 248, 255, 0.42)',
    hairline: JOUEUR_REELS.hairline,
    hairlineStrong: 'rgba(255,255,255,0.18)',
    scrimTop,
    scrimSoft,
    scrimStrong,
    backdrop: JOUEUR_REELS.backdrop,
  },
  space: {
    xxs: spacing.xs,
    xs: spacing.sm,
    sm: spacing.md,
    md: spacing.lg + 2,
    lg: spacing.xl,
    xl: spacing.xxl + 2,
    xxl: 48,
  },
  radius: { sm: radius.sm + 2, md: radius.md + 2, lg: radius.xl, avatar: radius.md },
  type: {
    masthead: { fontFamily: fontFamily.displayBold, fontSize: 16, letterSpacing: 3 },
    kicker: { fontFamily: fontFamily.bold, fontSize: 11, letterSpacing: 2 },
    name: { fontFamily: fontFamily.displayBold, fontSize: 20, letterSpacing: -0.4 },
    caption: { fontFamily: fontFamily.regular, fontSize: 15, lineHeight: 22 },
    count: { fontFamily: fontFamily.bold, fontSize: 12, letterSpacing: 0.4 },
    display: { fontFamily: fontFamily.displayBold, fontSize: 40, letterSpacing: -1, lineHeight: 42 },
  },
} as const;

/**
 * Runs from clear to dark, so the strong end belongs at the bottom edge. `as const` keeps it a
 * tuple of fixed length.
 */
export const REEL_BOTTOM_SCRIM = ['transparent', scrimSoft, scrimStrong] as const;
/**
 * The reverse order: dark at the top edge and clear below.
 */
export const REEL_TOP_SCRIM = [scrimTop, 'transparent'] as const;
/**
 * The gradient behind the camera stage.
 */
export const REEL_STAGE_ATMOSPHERE = JOUEUR_REELS.atmosphere;
export const REEL_STAGE_GLOW = JOUEUR_REELS.glow;
