/** Who the player is, and the look that follows from it. The session's provider is in the players' pole. */
import { createContext, useContext, useMemo } from 'react';
import { useRequiredContext } from '@/core/useRequiredContext';
import {
  JOUEUR_RADIUS,
  type JoueurAgeGroup,
  type JoueurGenderVisual,
  type JoueurPageIdentity,
  type JoueurUniverseLabel,
} from './joueurIdentity';
import { usePlayerThemeColors } from './playerTheme';
import { PLAYER_DARK } from './playerThemeColors';
import { radius } from './tokens';

/** A player's answer to "who are you?", as the device keeps it. */
export interface JoueurGate {
  /** Written as "men" or "women"; the other two are accepted on read. */
  gender: 'men' | 'women' | 'male' | 'female';
  ageGroup: JoueurAgeGroup;
  age: number;
  /** "2010-05-03" */
  birthDate: string;
  /** The moment of the last write, in ISO form. */
  completedAt: string;
}

export interface JoueurSession {
  /** The stored answer has been looked up. */
  ready: boolean;
  /** The same as `isJoueurPlayer`. */
  isAmateurPlayer: boolean;
  isJoueurPlayer: boolean;
  /** The question must be asked before anything else is shown. */
  needsGate: boolean;
  gate: JoueurGate | undefined;
  birthDate: string | undefined;
  ageYears: number | undefined;
  ageGroup: JoueurAgeGroup;
  gender: JoueurGenderVisual;
  identity: JoueurPageIdentity;
  universeLabel: JoueurUniverseLabel;
  /** When the player moves on to the next age group. */
  nextTransitionAt: Date | undefined;
  refreshGate: () => Promise<void>;
  /** Updates the session with an answer that the caller has already stored. */
  completeGate: (gate: JoueurGate) => void;
}

export interface JoueurTheme {
  ready: boolean;
  identity: JoueurPageIdentity | undefined;
  accent: string;
  accentBright: string;
  ink: string;
  inkMuted: string;
  surface: string;
  elevated: string;
  border: string;
  panel: string;
  shellBg: string;
  radius: number;
  cardRadius: number;
}

export const JoueurSessionContext = createContext<JoueurSession | undefined>(undefined);

export const useJoueurSession = (): JoueurSession | undefined => useContext(JoueurSessionContext);
export const useJoueurSessionRequired = (): JoueurSession =>
  useRequiredContext(JoueurSessionContext, 'useJoueurSessionRequired outside JoueurSessionProvider');

/**
 * The player's chosen colours with the corner radii of their age group. It works on every screen.
 */
export function useJoueurTheme(): JoueurTheme {
  const session = useJoueurSession();
  const { accent, accentAlt, bg, surface, surfaceRaised } = usePlayerThemeColors();
  const identity = session?.identity;
  const ready = session?.ready === true && !session.needsGate;
  return useMemo(
    () => ({
      ready,
      identity,
      accent,
      accentBright: accentAlt,
      ink: PLAYER_DARK.text,
      inkMuted: PLAYER_DARK.textMuted,
      surface,
      elevated: surfaceRaised,
      border: PLAYER_DARK.border,
      panel: surface,
      shellBg: bg,
      radius: identity?.radius ?? radius.md,
      cardRadius: identity?.density === 'playful' ? JOUEUR_RADIUS.lg : JOUEUR_RADIUS.md,
    }),
    [ready, identity, accent, accentAlt, bg, surface, surfaceRaised],
  );
}
