import type { ReactElement } from 'react';
import { ClubChapterScroll } from '@/kits/club/components/ClubChapterScroll';
import { ClubErrorState } from '@/kits/club/components/ClubEmptyState';
import { ClubLoading } from '@/kits/club/components/ClubLoading';
import type { ClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';

/** What a pane shows until the club's records are there; undefined once they are. */
export function clubPlaceholder({ isRead, failed, refresh }: ClubWorkspace): ReactElement | undefined {
  if (isRead) return undefined;
  if (!failed) return <ClubLoading />;
  return (
    <ClubChapterScroll>
      <ClubErrorState onRetry={refresh} />
    </ClubChapterScroll>
  );
}
