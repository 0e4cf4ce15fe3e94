import { serverTimestamp } from 'firebase/firestore';
import { getDb } from '@/core/backend/documents';
import { RecordSet } from '@/core/backend/recordSet';
import { bestEffort } from '@/core/bestEffort';
import { hideReelLocally } from './reelMarks';

export interface NewReelReport {
  bookmarkKey: string;
  /** Without one, the reel is only hidden. */
  reporterUid?: string;
  reason: string;
  sourceUrl: string;
}

const reports = new RecordSet('reel_reports', id => id);

/**
 * Tells the operators, then hides the reel on this device. When they can't be told it stays, so that it can be reported
 * again.
 */
export async function reportReel({ bookmarkKey, reporterUid, reason, sourceUrl }: NewReelReport): Promise<void> {
  const hide = () => hideReelLocally({ bookmarkKey, sourceUrl });
  if (!reporterUid || !getDb()) return hide();
  await reports.add({
    bookmark_key: bookmarkKey,
    reporter_uid: reporterUid,
    reason: reason.trim(),
    source_url: sourceUrl,
    created_at: serverTimestamp(),
  });
  await bestEffort('[reels] hide', hide);
}
