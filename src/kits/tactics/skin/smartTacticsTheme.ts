/** The workspace has two looks: the coach's inside the coach's shell, and a warm one everywhere else. */
import { createContext, useContext, useMemo } from 'react';
import { readableOn } from '@/design/colour';
import { useThemeColors } from '@/design/useThemedScreen';
import { COACH_SITE } from '@/kits/coach/look/coachSite';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';

/**
 * `warmSoft` is `warm` at 18% opacity, written out as 245,165,36, and the warm `stadiumBorder`
 * below repeats the same three channels. Change them together. `ready` and `risk` are shared by
 * both looks.
 */
export const SMART_PITCH = {
  warm: '#F5A524',
  warmSoft: 'rgba(245,165,36,0.18)',
  ready: '#3DDC97',
  risk: '#FF6B4A',
} as const;

/**
 * The default is false, so anything rendered outside a provider gets the warm look.
 */
const CoachSkinContext = createContext(false);

/**
 * The context object itself serves as the provider, so it is rendered with a boolean `value`.
 */
export const SmartTacticsCoachSkinProvider = CoachSkinContext;
export const useSmartTacticsCoachSkin = (): boolean => useContext(CoachSkinContext);

export interface SmartTacticsTheme {
  coach: boolean;
  /** For fills and borders. */
  accent: string;
  accentSoft: string;
  ctaBg: string;
  ctaText: string;
  surface: string;
  elevated: string;
  bg: string;
  border: string;
  muted: string;
  foreground: string;
  ready: string;
  risk: string;
  /** Between ready and at risk. */
  midTone: string;
  stadiumGradient: readonly string[];
  benchGradient: readonly string[];
  stadiumBorder: string;
  /** A shade of a colour in which text is readable on this look's surfaces. */
  ink: (colour: string) => string;
}

/**
 * Reads the palettes of both looks on each render, since hooks can't be called conditionally, and
 * then builds the theme from one of them. The memo returns the same object until the look or a
 * palette changes, so the theme can be a dependency elsewhere.
 */
export function useSmartTacticsTheme(): SmartTacticsTheme {
  const coach = useSmartTacticsCoachSkin();
  const app = useThemeColors();
  const tokens = useCoachTokens();
  return useMemo(() => {
    const { ready, risk, warm, warmSoft } = SMART_PITCH;
    if (coach) {
      const { accent, soft, onAccent, surface, elevated, bg, border, muted, foreground } = tokens;
      return {
        ...{ coach, ready, risk, accent, surface, elevated, bg, border, muted, foreground },
        accentSoft: soft,
        ctaBg: accent,
        ctaText: onAccent,
        midTone: accent,
        stadiumGradient: [bg, COACH_SITE.pitchDeep, bg],
        benchGradient: [surface, elevated, surface],
        stadiumBorder: border,
        // Measured against `elevated`, not `surface` or `bg`; text placed on another background
        // isn't covered by this.
        ink: colour => readableOn(colour, elevated),
      };
    }
    // The app's palette uses other names, so they are mapped here to those of the theme.
    const { surface, surfaceMuted: elevated, background: bg, border, textMuted: muted, text: foreground } = app;
    return {
      ...{ coach, ready, risk, surface, elevated, bg, border, muted, foreground },
      accent: warm,
      accentSoft: warmSoft,
      ctaBg: warm,
      ctaText: '#0B1A12',
      midTone: warm,
      stadiumGradient: ['#0B1A12', '#12261A', '#0B1A12'],
      benchGradient: ['#1A2A1E', '#101A14', '#0C1410'],
      stadiumBorder: 'rgba(245,165,36,0.28)',
      ink: colour => readableOn(colour, elevated),
    };
  }, [coach, app, tokens]);
}

/** From 75 a player is ready, and below 50 at risk. */
export function readinessTone(readiness: number, { midTone }: Pick<SmartTacticsTheme, 'midTone'>): string {
  // The thresholds are inclusive: 75 gives `ready`, 74 and 50 give `midTone`, 49 gives `risk`. NaN
  // fails both comparisons and ends as `risk` too.
  if (readiness >= 75) return SMART_PITCH.ready;
  return readiness >= 50 ? midTone : SMART_PITCH.risk;
}
