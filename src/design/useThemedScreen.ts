import { useContext, useMemo } from 'react';
import type { ViewStyle } from 'react-native';
import type { ProductLine } from '@/core/lines/productLines';
import { ProductLineContext } from '@/core/session/useProductLine';
import { type AppColors, colors as masterColors } from './tokens';

export interface ThemedScreen {
  colors: AppColors;
  productLine: ProductLine;
  isWoman: boolean;
  /** Fills the parent with the line's background. */
  rootStyle: ViewStyle;
}

/** The active line's colours; the master palette outside the line's holder. */
export const useThemeColors = (): AppColors => useContext(ProductLineContext)?.colors ?? masterColors;

export function useThemedScreen(): ThemedScreen {
  const colors = useThemeColors();
  const { productLine = 'amateur', isWoman = false } = useContext(ProductLineContext) ?? {};
  return useMemo(
    () => ({ colors, productLine, isWoman, rootStyle: { flex: 1, backgroundColor: colors.background } }),
    [colors, productLine, isWoman],
  );
}
