import { StyleSheet, View } from 'react-native';
import { List, type ListProps } from '@/design/list/List';
import { clubSpace } from '../look/clubDesignSystem';
import { useClubTokens } from '../look/useClubTheme';
import { CLUB_CHAPTER_INSETS } from './ClubChapterScroll';
import { ClubSkeleton } from './ClubSkeleton';

const Skeletons = () => (
  <View accessible accessibilityRole="progressbar" accessibilityLabel="Chargement" style={styles.skeletons}>
    <ClubSkeleton />
    <ClubSkeleton />
    <ClubSkeleton />
  </View>
);

/** The shared `List` as the body of a club's pane. Give it a `ClubEmptyState` as `empty`. */
export const ClubList = <Row,>(list: ListProps<Row>) => (
  <List tint={useClubTokens().accent} contentStyle={CLUB_CHAPTER_INSETS} loading={<Skeletons />} {...list} />
);

const styles = StyleSheet.create({ skeletons: { gap: clubSpace.md } });
