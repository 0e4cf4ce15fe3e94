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

/** Hides the reel on this device, then tells the operators. Rejects only when it couldn't be hidden. */
export async function reportReel({ bookmarkKey, reporterUid, reason, sourceUrl }: NewReelReport): Promise<void> {
  await hideReelLocally({ bookmarkKey, sourceUrl });
  if (!reporterUid || !getDb()) return;
  await bestEffort('[reels] report', () =>
    reports.add({
      bookmark_key: bookmarkKey,
      reporter_uid: reporterUid,
      reason: reason.trim(),
      source_url: sourceUrl,
      created_at: serverTimestamp(),
    }),
  );
}
