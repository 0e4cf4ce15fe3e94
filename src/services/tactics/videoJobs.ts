/** Requests for a video analysis, which the server carries out. */
import { serverTimestamp } from 'firebase/firestore';
import { getDb } from '@/core/backend/documents';
import { RecordSet } from '@/core/backend/recordSet';
import { transact } from '@/core/backend/writes';
import { videoJobFromFirestore } from '@/core/records/storedTactics';
import type { VideoAnalysisJob } from '@/core/records/tactics';
import { now } from '@/core/time';
import { tacticsId } from './tacticsId';

/**
 * What a caller decides. The id, status and times are set here.
 */
type VideoJobInput = Pick<VideoAnalysisJob, 'club_id' | 'event_id' | 'uploader_uid' | 'source' | 'local_uri'>;

/**
 * Builds the job in memory only. Its id holds until `queueVideoJob` gets one from the store.
 */
export function createVideoAnalysisJob(input: VideoJobInput): VideoAnalysisJob {
  const moment = now();
  return {
    ...input,
    id: tacticsId('vo', 5),
    status: 'queued',
    highlight_clip_ids: [],
    cv_ready: true,
    created_at: moment,
    updated_at: moment,
  };
}

const jobs = new RecordSet('smart_tactics_video_jobs', videoJobFromFirestore);

/** Rejects if the job can't be stored. Without a backend it is returned as it is. */
export async function queueVideoJob(input: VideoJobInput): Promise<VideoAnalysisJob> {
  const job = createVideoAnalysisJob(input);
  if (!getDb()) return job;
  // Firestore refuses undefined by default, so absent optional fields are written as null. The
  // server's clock replaces the device's times in what is stored.
  const { id } = await jobs.add({
    ...job,
    club_id: job.club_id ?? null,
    event_id: job.event_id ?? null,
    local_uri: job.local_uri ?? null,
    created_at: serverTimestamp(),
    updated_at: serverTimestamp(),
  });
  // The stored id must win, as `getVideoJob` and `markVideoProcessing` look the job up by it. The
  // times returned are still the device's.
  return { ...job, id };
}

export const getVideoJob = (jobId: string): Promise<VideoAnalysisJob | undefined> => jobs.get(jobId);

/**
 * Resolves without doing anything when there is no backend. Otherwise it changes two fields and
 * leaves the rest of the job as it was.
 */
export async function markVideoProcessing(jobId: string): Promise<void> {
  if (!getDb()) return;
  await transact(async tx => {
    tx.update(jobs.at(jobId), { status: 'processing', updated_at: serverTimestamp() });
  });
}
