/*
 * Carries the sign-up's audience and colours from the provider down to whichever component calls
 * the hook, so that they needn't be passed along as props.
 */
import { createContext, useContext } from 'react';
import type { ProductLine } from '@/core/lines/productLines';
import type { UserRole } from '@/core/roles';
import { getThemedColorsForLine } from '@/design/themes';
import type { AppColors } from '@/design/tokens';

/** For whom the sign-up is, and in which colours. */
export interface SignupFlowTheme {
  productLine: ProductLine;
  isProSignup: boolean;
  isProPlayerSignup: boolean;
  isAmateurSignup: boolean;
  isSupporterSignup: boolean;
  isSanteSignup: boolean;
  isSponsorSignup: boolean;
  colors: AppColors;
  experienceRole: UserRole;
}

/**
 * Read by components outside the provider: a player on the amateur line, with flags that agree
 * with that line. A new flag needs a value here too.
 */
export const SignupFlowThemeContext = createContext<SignupFlowTheme>({
  productLine: 'amateur',
  isProSignup: false,
  isProPlayerSignup: false,
  isAmateurSignup: true,
  isSupporterSignup: false,
  isSanteSignup: false,
  isSponsorSignup: false,
  colors: getThemedColorsForLine('amateur'),
  experienceRole: 'player',
});

export const useSignupFlowTheme = (): SignupFlowTheme => useContext(SignupFlowThemeContext);
