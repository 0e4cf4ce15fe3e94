import { poleAccent, poleAccentSoft } from '@/design/tokens';

/** The palette of the coaches' pole. */
export const COACH_SITE = {
  accent: poleAccent('coach'),
  deep: '#15803D',
  soft: poleAccentSoft('coach', 0.22),
  glow: poleAccentSoft('coach', 0.28),
  bg: '#000000',
  band: '#000000',
  surface: '#1C1C1E',
  elevated: '#2C2C2E',
  border: 'rgba(255, 255, 255, 0.12)',
  foreground: '#FFFFFF',
  muted: 'rgba(235, 235, 245, 0.58)',
  pitchDeep: '#0a3d1a',
  pitch: '#14532d',
  pitchLight: '#166534',
};
