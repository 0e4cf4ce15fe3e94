/** The look and texts of a player's pages, by age and gender. */
import type { GradientStops } from './gradients';

/** Under 13, from 13 to 17, and from 18 or without a known age. */
export type JoueurAgeGroup = 'youth' | 'teen' | 'adult';
/** Only "female" has texts of its own. */
export type JoueurGenderVisual = 'female' | 'male' | 'neutral';
export type JoueurDensity = 'playful' | 'hud' | 'pro';

export interface JoueurUniverseLabel {
  short: string;
  title: string;
  range: string;
}

export interface JoueurPageIdentity {
  ageGroup: JoueurAgeGroup;
  gender: JoueurGenderVisual;
  accent: string;
  accentBright: string;
  soft: string;
  glow: string;
  wash: GradientStops;
  band: string;
  motif: 'dots' | 'grid' | 'stripes';
  density: JoueurDensity;
  radius: number;
  eyebrow: string;
  hudLabel: string;
  title: string;
  support: string;
  genderLabel: string;
  ink: string;
  inkMuted: string;
  shellBg: string;
  surface: string;
  elevated: string;
  border: string;
  worldTag: string;
}

export const JOUEUR_RADIUS = { sm: 12, md: 16, lg: 20, pill: 999 };
