import type { PropsWithChildren } from 'react';
import { RefreshControl, StyleSheet } from 'react-native';
import { ChapterScroll } from '@/design/ChapterScroll';
import { useFloatingClearance } from '@/navigation/floatingClearance';
import { clubSpace } from '../look/clubDesignSystem';
import { useClubTokens } from '../look/useClubTheme';

interface Props {
  refreshing?: boolean;
  /** Without it, pulling down does nothing. */
  onRefresh?: () => void;
}

export function ClubChapterScroll({ refreshing = false, onRefresh, children }: PropsWithChildren<Props>) {
  const { accent } = useClubTokens();
  const pull = onRefresh && (
    <RefreshControl refreshing={refreshing} onRefresh={onRefresh} tintColor={accent} colors={[accent]} />
  );
  return (
    <ChapterScroll refreshControl={pull} contentContainerStyle={[styles.insets, useFloatingClearance()]}>
      {children}
    </ChapterScroll>
  );
}

const styles = StyleSheet.create({
  insets: { paddingHorizontal: clubSpace.lg, paddingTop: clubSpace.md, paddingBottom: clubSpace.xxxl },
});
