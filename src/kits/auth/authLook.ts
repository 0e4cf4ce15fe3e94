import { KORVEL_MASTER, KORVEL_TAGLINE } from '@/design/tokens';

/** The look of signing in and signing up, which is the same on every product line. */
export const AUTH_XP = {
  black: KORVEL_MASTER.black,
  canvas: '#07100C',
  white: KORVEL_MASTER.white,
  gold: KORVEL_MASTER.gold,
  goldMaster: KORVEL_MASTER.gold,
  /** For links, the focus and the main button: brighter than the master palette's gold of this name. */
  goldBright: '#F5D04A',
  goldDeep: '#9A7B2F',
  surface: 'rgba(18, 26, 22, 0.75)',
  surfaceRaised: 'rgba(24, 36, 30, 0.85)',
  radiusSm: 10,
  radiusMd: 14,
  radiusLg: 20,
  radiusFull: 999,
  border: 'rgba(255, 255, 255, 0.10)',
  borderHighlight: 'rgba(245, 208, 74, 0.35)',
  borderFocus: '#F5D04A',
  borderError: 'rgba(239, 68, 68, 0.85)',
  text: '#FFFFFF',
  textMuted: 'rgba(255, 255, 255, 0.65)',
  textDim: 'rgba(255, 255, 255, 0.40)',
  error: '#F87171',
  errorBg: 'rgba(239, 68, 68, 0.12)',
  inputBg: 'rgba(255, 255, 255, 0.05)',
  inputBgFilled: 'rgba(255, 255, 255, 0.08)',
  inputBgDisabled: 'rgba(255, 255, 255, 0.02)',
  overlay: 'rgba(7, 16, 12, 0.65)',
  overlayHeavy: 'rgba(7, 16, 12, 0.88)',
  headline: 'Tout commence sur un terrain.',
  tagline: KORVEL_TAGLINE,
  taglineDisplay: 'Connecter · Progresser · Révéler',
  brandShare: 0.58,
  formShare: 0.42,
  motionFast: 160,
  motionNormal: 220,
  motionReveal: 480,
} as const;

export const whiteAt = (alpha: number): string => `rgba(255, 255, 255, ${alpha})`;

/** For small words that have to be read: on black, `textDim` stays below a contrast of 4.5 to 1. */
export const FAINT_INK = whiteAt(0.5);

export const isCompactWindow = ({ width, height }: { width: number; height: number }): boolean =>
  height < 780 || width < 390;
