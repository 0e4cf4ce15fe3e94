import { createContext, useContext } from 'react';
import type { Club } from '@/core/records/club';
import type { ClubBrand } from './clubBrand';
import { CLUB_TOKENS, type ClubThemeTokens } from './clubTokens';

export interface ClubTheme {
  tokens: ClubThemeTokens;
  brand: ClubBrand | undefined;
  club: Club | undefined;
  logoUrl: string | undefined;
  activeTeamId: string | undefined;
  /** The first load has finished, successfully or not. */
  ready: boolean;
  /** These two apply a value that the caller has just saved, without a reload. */
  applyLogoUrl: (url: string) => void;
  applyBrandColors: (primary: string, secondary: string) => void;
  /** Never rejects: if the read fails, the previous values stay. */
  refreshClub: () => Promise<void>;
}

/** The theme of club components outside the club's shell. */
export const DEFAULT_CLUB_THEME: ClubTheme = {
  tokens: CLUB_TOKENS,
  brand: undefined,
  club: undefined,
  logoUrl: undefined,
  activeTeamId: undefined,
  ready: true,
  applyLogoUrl: () => {},
  applyBrandColors: () => {},
  refreshClub: async () => {},
};

export const ClubThemeContext = createContext(DEFAULT_CLUB_THEME);

export const useClubTheme = (): ClubTheme => useContext(ClubThemeContext);
export const useClubTokens = (): ClubThemeTokens => useClubTheme().tokens;
