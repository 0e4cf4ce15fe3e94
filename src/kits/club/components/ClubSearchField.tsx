/*
 * Dresses the shared `Field` as the club's search box. The caller controls the text, and the look
 * and keyboard behaviour are fixed here.
 */
import { Field, type FieldProps } from '@/design/field/Field';
import { SEARCH_BOX } from '@/design/SearchBar';
import { clubRadius, clubSurfaceSoft } from '../look/clubDesignSystem';
import { useClubTokens } from '../look/useClubTheme';

type Props = Pick<FieldProps, 'value' | 'onChangeText' | 'placeholder'>;

/**
 * The placeholder doubles as the label, which is hidden from view, so a specific placeholder also
 * names the field better.
 */
export function ClubSearchField({ placeholder = 'Rechercher…', ...field }: Props) {
  const tokens = useClubTokens();
  const box = [SEARCH_BOX, clubSurfaceSoft(tokens), { borderRadius: clubRadius.lg, color: tokens.foreground }];
  return (
    <Field
      {...field}
      kind="search"
      icon="search"
      hideLabel
      label={placeholder}
      placeholder={placeholder}
      autoCorrect={false}
      autoCapitalize="none"
      clearButtonMode="while-editing"
      look={{ box, iconInk: tokens.faint, placeholderInk: tokens.faint }}
    />
  );
}
