import { createContext, useContext, useMemo } from 'react';
import type { Team } from '@/core/records/team';
import {
  buildCoachThemeTokens,
  type CoachAccentMode,
  type CoachShellVariant,
  type CoachThemeTokens,
} from './coachTokens';

export type CoachTeamSummary = Pick<Team, 'id' | 'name' | 'category'>;

export interface CoachTheme {
  tokens: CoachThemeTokens;
  variant: CoachShellVariant;
  setVariant: (variant: CoachShellVariant) => void;
  accentMode: CoachAccentMode;
  /** Empty until a colour is chosen. */
  accentOverride: string;
  /** The accent of the "auto" mode. */
  teamAccent: string;
  setAccentMode: (mode: CoachAccentMode) => void;
  /** Switches to "manual". An invalid colour is ignored. */
  setAccentOverride: (colour: string) => void;
  resetAccentToTeam: () => void;
  coachTeams: readonly CoachTeamSummary[];
  teamId: string | undefined;
  /** False while the coach's teams are being read, when `teamId` doesn't mean that there is none. */
  isTeamKnown: boolean;
  /** The club's name where the team has none, or there is no team. */
  teamName: string;
  /** A team that isn't among `coachTeams` is ignored. */
  setActiveTeamId: (id: string) => void;
}

const tokens = buildCoachThemeTokens({ variant: 'solid' });
const ignore = () => undefined;

/** The theme of coach components outside the coach's shell. */
export const DEFAULT_COACH_THEME: CoachTheme = {
  tokens,
  variant: tokens.variant,
  setVariant: ignore,
  accentMode: 'auto',
  accentOverride: '',
  teamAccent: tokens.accent,
  setAccentMode: ignore,
  setAccentOverride: ignore,
  resetAccentToTeam: ignore,
  coachTeams: [],
  teamId: undefined,
  isTeamKnown: true,
  teamName: '',
  setActiveTeamId: ignore,
};

export const CoachThemeContext = createContext<CoachTheme | undefined>(undefined);

export const useCoachTheme = (): CoachTheme => useContext(CoachThemeContext) ?? DEFAULT_COACH_THEME;
export const useCoachTokens = (): CoachThemeTokens => useCoachTheme().tokens;
export const useIsCoachShell = (): boolean => useContext(CoachThemeContext) !== undefined;

/** The factory runs again only when the look changes, so it must depend on nothing else. */
export function useCoachThemedStyles<Styles>(factory: (tokens: CoachThemeTokens) => Styles): Styles {
  const inForce = useCoachTokens();
  // biome-ignore lint/correctness/useExhaustiveDependencies: a factory written in place is a new function each time
  return useMemo(() => factory(inForce), [inForce]);
}
