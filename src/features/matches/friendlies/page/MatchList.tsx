import type { ReactElement, ReactNode, Ref } from 'react';
import { FlatList, type FlatListProps, View } from 'react-native';
import type { FriendlyMatch } from '@/core/records/friendlyMatch';
import type { Latest } from '@/core/useLatest';
import { KorvelText } from '@/design/KorvelText';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { useFloatingClearance } from '@/navigation/floatingClearance';
import { PageSpinner, pageStyles } from './FriendlyPage';

interface Props extends Pick<FlatListProps<FriendlyMatch>, 'renderItem' | 'refreshControl'> {
  ref?: Ref<FlatList<FriendlyMatch>>;
  /** The load from which the matches come. */
  source: Latest<unknown>;
  matches: readonly FriendlyMatch[];
  emptyText: string;
  footer?: ReactElement;
  /** Above the cards. */
  children: ReactNode;
}

/** A page of cards, in all the states of their load. */
export function MatchList({ source, matches, emptyText, footer, children, ...list }: Props) {
  return (
    <FlatList
      {...list}
      data={matches}
      keyExtractor={({ id }) => id}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[pageStyles.column, pageStyles.list, useFloatingClearance()]}
      ListHeaderComponent={
        <View style={pageStyles.block}>
          {children}
          {source.status === 'loading' ? (
            <PageSpinner />
          ) : (
            <ReadFailedBanner error={source.error} onRetry={source.reload} />
          )}
          {source.status === 'ready' && !source.error && matches.length === 0 && (
            <KorvelText muted style={pageStyles.notice}>
              {emptyText}
            </KorvelText>
          )}
        </View>
      }
      ListFooterComponent={footer}
    />
  );
}
