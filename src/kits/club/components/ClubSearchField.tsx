import type { TextInputProps } from 'react-native';
import { SearchField } from '@/design/SearchField';
import { clubRadius, clubSurfaceSoft } from '../look/clubDesignSystem';
import { useClubTokens } from '../look/useClubTheme';

export function ClubSearchField(field: Pick<TextInputProps, 'value' | 'onChangeText' | 'placeholder'>) {
  const tokens = useClubTokens();
  return (
    <SearchField
      {...field}
      autoCorrect={false}
      autoCapitalize="none"
      clearButtonMode="while-editing"
      iconSize={16}
      iconColor={tokens.faint}
      placeholderTextColor={tokens.faint}
      style={[clubSurfaceSoft(tokens), { borderRadius: clubRadius.lg, color: tokens.foreground }]}
    />
  );
}
