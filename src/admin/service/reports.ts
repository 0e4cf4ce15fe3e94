/** What an operator answers to a report of a video. */
import { limit, serverTimestamp, where } from 'firebase/firestore';
import { changesOf, openAccount } from '@/core/accounts/accountDocument';
import { accounts } from '@/core/accounts/accountRecords';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { communityReelFromFirestore } from '@/services/reels/communityReel';
import { parseReelIdFromBookmark } from '@/services/reels/reelSeeds';
import { type ReelReport, reelReportFromFirestore } from './adminRecords';
import { DECIDED_MEANWHILE } from './moderation';
import { logByOperator } from './operator';

/** The most reports that one decision closes. The others are in the queue again, without their video. */
const MOST_REPORTS = 100;

const reports = new RecordSet('reel_reports', reelReportFromFirestore);
const reels = new RecordSet('community_reels', communityReelFromFirestore);

/** The report is deleted with the answer, so one that is gone has been answered. */
async function openReport(reportId: string): Promise<ReelReport> {
  const report = await reports.get(reportId);
  if (!report) throw new Error(DECIDED_MEANWHILE);
  return report;
}

const authorOfClip = async ({ source_url }: ReelReport) =>
  source_url
    ? (await accounts.find(where('profile.highlight_video_urls', 'array-contains', source_url), limit(1)))[0]
    : undefined;

/** Takes the video down, whether a member published it or shows it on the profile, and closes every report on it. */
async function upholdReport(reportId: string): Promise<void> {
  const report = await openReport(reportId);
  const reelId = parseReelIdFromBookmark(report.bookmark_key);
  const [same, author] = await Promise.all([
    reports.find(where('bookmark_key', '==', report.bookmark_key), limit(MOST_REPORTS)),
    reelId ? undefined : authorOfClip(report),
  ]);
  await transact(async (tx, db) => {
    const [still, reel, account] = await Promise.all([
      reports.getIn(tx, reportId),
      reelId ? reels.getIn(tx, reelId) : undefined,
      author && openAccount(tx, db, author.uid),
    ]);
    if (!still) throw new Error(DECIDED_MEANWHILE);
    if (reel) tx.update(reels.at(reel.id), { status: 'rejected', updated_at: serverTimestamp() });
    const clips = account?.user.profile.highlight_video_urls ?? [];
    account?.write(changesOf({ highlight_video_urls: clips.filter(url => url !== report.source_url) }, 'profile'));
    await account?.writeCopies();
    for (const { id } of same) tx.delete(reports.at(id));
  });
  await logByOperator({
    action: 'reel_rejected',
    target_type: reelId ? 'community_reel' : 'user',
    target_id: reelId ?? author?.uid ?? report.bookmark_key,
    summary: `Vidéo signalée retirée · ${report.reason}`,
  });
}

/** The video stays. */
async function dismissReport(reportId: string): Promise<void> {
  const { bookmark_key, reason } = await openReport(reportId);
  await transact(async tx => {
    if (!(await reports.getIn(tx, reportId))) throw new Error(DECIDED_MEANWHILE);
    tx.delete(reports.at(reportId));
  });
  await logByOperator({
    action: 'other',
    target_type: 'reel_report',
    target_id: bookmark_key,
    summary: `Signalement classé sans suite · ${reason}`,
  });
}

export const adminReports = { upholdReport, dismissReport };
