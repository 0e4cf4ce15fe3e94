import type { ImageStyle, TextStyle, ViewStyle } from 'react-native';
import { perTheme } from '@/design/perTheme';
import type { ClubThemeTokens } from './clubTokens';

/** Styles that follow the brand: `const styles = stylesOf(useClubTokens())`. They are built once for each brand. */
export const clubStyles = <Sheet extends Record<string, ViewStyle | TextStyle | ImageStyle>>(
  build: (tokens: ClubThemeTokens) => Sheet,
) => perTheme(build);
