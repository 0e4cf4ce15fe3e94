import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useOnce } from '@/core/useOnce';
import { RefreshableScroll } from '@/design/list/RefreshableScroll';
import { isDesktopWideLayout } from '@/design/page/layoutInsets';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { useParentShell } from './ParentShell';

/** The tab bar stands below the page, not over it. */
export const PARENT_COLUMN = { gap: spacing.lg, paddingTop: spacing.md, paddingBottom: spacing.xl };

interface Props {
  /** Reloads what the page itself has read, after the children. */
  onRefresh?: () => Promise<void>;
  /** Why the page's own reading has failed. */
  error?: unknown;
  /** Stands beside the page in a wide window, and follows it in a narrow one. */
  aside?: ReactNode;
  children: ReactNode;
}

/** The scrolling body of a parent's page. What couldn't be read is said on top, and a pull reads it again. */
export function ParentScroll({ onRefresh, error, aside, children }: Props) {
  const isPair = isDesktopWideLayout(useWindowDimensions().width) && aside !== undefined;
  const { reload, failure } = useParentShell();
  const [refresh, isRefreshing] = useOnce(async () => {
    await Promise.all([reload(), onRefresh?.()]);
  });
  return (
    <RefreshableScroll
      refreshing={isRefreshing}
      onRefresh={refresh}
      button="none"
      contentContainerStyle={PARENT_COLUMN}
    >
      <ReadFailedBanner error={failure ?? error} onRetry={refresh} />
      {aside === undefined ? (
        children
      ) : (
        <View style={[styles.stack, isPair && styles.pair]}>
          <View style={[styles.stack, isPair && styles.half]}>{children}</View>
          <View style={[styles.stack, isPair && styles.half]}>{aside}</View>
        </View>
      )}
    </RefreshableScroll>
  );
}

const styles = StyleSheet.create({
  stack: { gap: spacing.lg },
  pair: { flexDirection: 'row', alignItems: 'flex-start' },
  half: { flex: 1, minWidth: 0 },
});
