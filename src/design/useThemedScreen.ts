import { createContext, useContext, useMemo } from 'react';
import type { ViewStyle } from 'react-native';
import type { ProductLine } from '@/core/lines/productLines';
import { ProductLineContext, useAppTheme } from '@/core/session/useProductLine';
import { type AppColors, colors as masterColors } from './tokens';

export interface ThemedScreen {
  colors: AppColors;
  productLine: ProductLine;
  isWoman: boolean;
  /** Fills the parent with the line's background. */
  rootStyle: ViewStyle;
}

/**
 * Lets a shell with its own look, which may be light, set the colours of the shared components
 * inside it.
 */
export const ShellColorsContext = createContext<AppColors | undefined>(undefined);

/**
 * For components, which can be rendered anywhere: the shell's colours, else the active line's, else
 * the master palette.
 */
export function useThemeColors(): AppColors {
  const ofLine = useContext(ProductLineContext)?.colors;
  return useContext(ShellColorsContext) ?? ofLine ?? masterColors;
}

/** The active line; outside its provider, the default line. */
export const useThemeLine = (): ProductLine => useContext(ProductLineContext)?.productLine ?? 'amateur';

/** For screens. Throws outside the product line's provider. */
export function useThemedScreen(): ThemedScreen {
  const { productLine, isWoman } = useAppTheme();
  const colors = useThemeColors();
  return useMemo(
    () => ({ colors, productLine, isWoman, rootStyle: { flex: 1, backgroundColor: colors.background } }),
    [colors, productLine, isWoman],
  );
}
