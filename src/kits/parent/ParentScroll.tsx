import type { ReactNode } from 'react';
import { useOnce } from '@/core/useOnce';
import { RefreshableScroll } from '@/design/list/RefreshableScroll';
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
  children: ReactNode;
}

/** The scrolling body of a parent's page. What couldn't be read is said on top, and a pull reads it again. */
export function ParentScroll({ onRefresh, error, children }: Props) {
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
      {children}
    </RefreshableScroll>
  );
}
