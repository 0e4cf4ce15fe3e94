/** The colours and sizes of the players' screens, all derived from their dark palette. */
import { PLAYER_DARK } from '@/design/playerThemeColors';
import { spacing } from '@/design/tokens';

const { bg, bgElevated, surface, surfaceRaised, border, borderStrong } = PLAYER_DARK;
const { text, textMuted, textDim, accent, accentAlt, accentSoft } = PLAYER_DARK;

/**
 * A change of the palette doesn't reach live, warn, xp and scanline, which are written out here.
 */
export const JOUEUR_SITE = {
  bg,
  surface,
  elevated: surfaceRaised,
  panel: surface,
  border,
  borderStrong,
  foreground: text,
  muted: textMuted,
  dim: textDim,
  live: '#FB7185',
  warn: '#FBBF24',
  ok: accentAlt,
  xp: '#FDE68A',
  gold: accent,
  goldSoft: accentSoft,
  /** The indicative price of one hour with a human coach. */
  coachPriceEur: 30,
  scanline: 'rgba(255,255,255,0.02)',
} as const;

export const JOUEUR_SURFACES = {
  card: surface,
  cardBorder: border,
  cardRim: borderStrong,
  listRow: bgElevated,
  listRowBorder: border,
  filterBar: bgElevated,
  chip: 'rgba(255,255,255,0.06)',
  chipActive: accentSoft,
  shadow: 'rgba(0,0,0,0.45)',
} as const;

export const JOUEUR_SPACE = { xs: spacing.xs, sm: spacing.sm, md: spacing.md, lg: spacing.lg, xl: spacing.xl } as const;

/**
 * textDim takes the palette's textMuted, not its textDim. The backdrop and the two scrims are one
 * near-black at different opacities, from 0.58 for scrimTop to 0.92 for scrimStrong.
 */
export const JOUEUR_REELS = {
  stage: bg,
  backdrop: 'rgba(10,10,15,0.72)',
  accent,
  accentSoft,
  accentLine: 'rgba(0,230,118,0.42)',
  ember: '#FF4F7A',
  text,
  textDim: textMuted,
  hairline: border,
  scrimTop: 'rgba(10,10,15,0.58)',
  scrimStrong: 'rgba(10,10,15,0.92)',
  atmosphere: [bgElevated, bg],
  glow: [accentSoft, 'transparent'],
} as const;

/**
 * The tiles and chips read JOUEUR_SURFACES, so they follow the cards. That object must be declared
 * above this one, since the constants are evaluated in order as the module loads.
 */
export const JOUEUR_DISCOVER = {
  heroBg: surface,
  heroBorder: border,
  heroMuted: textMuted,
  tileBg: JOUEUR_SURFACES.card,
  tileBorder: JOUEUR_SURFACES.cardBorder,
  chipBg: JOUEUR_SURFACES.chip,
} as const;

/**
 * pressScale is a factor, where 1 would leave the size as it is; cardRevealMs is in milliseconds.
 */
export const JOUEUR_HUB = { pressScale: 0.98, cardRevealMs: 320, sectionGap: JOUEUR_SPACE.lg } as const;
