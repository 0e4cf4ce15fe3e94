import { useContext, useMemo } from 'react';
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

/** For components, which can be drawn anywhere: the active line's colours, or the master palette outside its holder. */
export const useThemeColors = (): AppColors => useContext(ProductLineContext)?.colors ?? masterColors;

/** The active line; outside its holder the one on which the application opens. */
export const useThemeLine = (): ProductLine => useContext(ProductLineContext)?.productLine ?? 'amateur';

/** For screens. It fails outside the line's holder. */
export function useThemedScreen(): ThemedScreen {
  const { colors, productLine, isWoman } = useAppTheme();
  return useMemo(
    () => ({ colors, productLine, isWoman, rootStyle: { flex: 1, backgroundColor: colors.background } }),
    [colors, productLine, isWoman],
  );
}
