/*
 * Stacks a search field above a single picker inside the match area's filter bar. It keeps no
 * state: both values come from the caller, and each change goes back through the caller's
 * callbacks.
 */
import { StyleSheet, View } from 'react-native';
import { KorvelSelect, type SelectOption } from '@/design/KorvelSelect';
import { SearchBar } from '@/design/SearchBar';
import { MatchFilterBar } from './MatchFilterBar';

interface Props<Id extends string> {
  search: { placeholder: string; value: string; onChangeText: (text: string) => void };
  /**
   * One `Id` type ties the options, the value and the callback together, so `onChange` hands back
   * the caller's own union rather than a bare string.
   */
  select: {
    label: string;
    placeholder: string;
    options: readonly SelectOption<Id>[];
    value: Id;
    onChange: (id: Id) => void;
  };
}

/** A search field above one picker. */
export function MatchSearchFilter<Id extends string>({ search, select }: Props<Id>) {
  return (
    <MatchFilterBar>
      <View style={styles.search}>
        <SearchBar embedded {...search} />
      </View>
      <KorvelSelect inset={false} {...select} />
    </MatchFilterBar>
  );
}

const styles = StyleSheet.create({ search: { flexDirection: 'row' } });
