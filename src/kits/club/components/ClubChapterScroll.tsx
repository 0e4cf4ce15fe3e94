import type { PropsWithChildren } from 'react';
import { RefreshControl, StyleSheet } from 'react-native';
import { PageScroll } from '@/design/page/PageScroll';
import { clubChrome, clubSpace } from '../look/clubDesignSystem';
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
    <PageScroll showsVerticalScrollIndicator={false} refreshControl={pull} contentContainerStyle={styles.insets}>
      {children}
    </PageScroll>
  );
}

const styles = StyleSheet.create({
  insets: {
    maxWidth: clubChrome.contentMaxWidth,
    paddingHorizontal: clubSpace.lg,
    paddingTop: clubSpace.md,
    paddingBottom: clubSpace.xxxl,
  },
});
