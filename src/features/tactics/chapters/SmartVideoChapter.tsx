/*
 * Requests the analysis of a match recording and shows the progress of the latest requests. A tap
 * stores a job through the service, puts it at the top of the list and starts a short series of
 * looks at it, each of which updates the same entry. The list lives in the state of this
 * component: it starts empty and holds what was requested from here, not earlier jobs.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { VideoAnalysisJob, VideoJobStatus } from '@/core/records/tactics';
import { useCommand } from '@/core/useCommand';
import { Icon } from '@/design/Icon';
import { spacing } from '@/design/tokens';
import { formatCount } from '@/i18n/format';
import { SmartTacticsChapterScroll } from '@/kits/tactics/skin/SmartTacticsChapterScroll';
import { SmartTacticsPanel } from '@/kits/tactics/skin/SmartTacticsPanel';
import { SmartTacticsPrimaryCta } from '@/kits/tactics/skin/SmartTacticsPrimaryCta';
import { SmartTacticsPageHeader } from '@/kits/tactics/skin/SmartTacticsSection';
import { SmartText } from '@/kits/tactics/skin/SmartText';
import { useSmartTacticsTheme } from '@/kits/tactics/skin/smartTacticsTheme';
import { showMessage } from '@/platform/dialog';
import { smartTacticsVideoHonestAlert } from '@/services/clubMedia/videoNotices';
import { smartTacticsService } from '@/services/tactics/smartTacticsService';
import type { SmartTacticsChapterProps } from '../portal/chapterProps';

const MOST_SHOWN = 6;
/** Before each look at a job that was just requested. */
const WAITS_MS = [1500, 3500, 6000];

/**
 * A map rather than a typed record, so a source without a label gives undefined and lineOf leaves
 * it out.
 */
const SOURCES = new Map([
  ['smartphone', 'Smartphone'],
  ['tripod', 'Trépied'],
]);

/**
 * The record type makes the compiler ask for a label when a status is added.
 */
const STATUSES: Record<VideoJobStatus, string> = {
  queued: 'En attente',
  processing: 'Analyse en cours',
  ready: 'Terminée',
  failed: 'Échec',
};

/**
 * Parts that are undefined or false are filtered out before joining: a queued job from a tripod
 * without clips reads "Trépied · En attente", with no separator left over.
 */
const lineOf = ({ source, status, highlight_clip_ids: clips }: VideoAnalysisJob): string =>
  [SOURCES.get(source), STATUSES[status], clips.length > 0 && formatCount(clips.length, 'clip')]
    .filter(Boolean)
    .join(' · ');

/**
 * After these two states follow stops looking.
 */
const isOver = ({ status }: VideoAnalysisJob) => status === 'ready' || status === 'failed';

/**
 * Looks at most three times, about 1.5, 5 and 11 seconds after the start plus the time of the
 * reads. A job that is still processing then keeps the last status seen.
 */
async function follow(jobId: string, onChange: (job: VideoAnalysisJob) => void): Promise<void> {
  for (const wait of WAITS_MS) {
    await new Promise(resolve => setTimeout(resolve, wait));
    const job = await smartTacticsService.getVideoJob(jobId);
    // The job can't be found: stop, and leave the entry as it was.
    if (!job) return;
    // Reported before the check below, or the final status would never reach the list.
    onChange(job);
    if (isOver(job)) return;
  }
}

/** Asks the server to analyse a recording, and shows how far the last requests are. */
export function SmartVideoChapter({ profile, events, refreshing, onRefresh }: SmartTacticsChapterProps) {
  const { ctaText } = useSmartTacticsTheme();
  const { run } = useCommand();
  const [jobs, setJobs] = useState<readonly VideoAnalysisJob[]>([]);
  // The updater form is needed because follow calls this long after the render it came from. The
  // old entry with the same id is removed first, so an update moves a job to the top instead of
  // doubling it: B in [A, B] gives [B, A]. A seventh job pushes out the last one.
  const show = (job: VideoAnalysisJob) =>
    setJobs(before => [job, ...before.filter(({ id }) => id !== job.id)].slice(0, MOST_SHOWN));

  const queue = (source: 'smartphone' | 'tripod') =>
    run({ row: source, title: 'Analyse vidéo' }, async () => {
      const job = await smartTacticsService.queueVideoJob({
        uploader_uid: profile.uid,
        club_id: profile.profile.club_id,
        event_id: events[0]?.id,
        source,
      });
      show(job);
      // Not awaited, so the looks begin while the message may still be open.
      void showMessage('Analyse vidéo', smartTacticsVideoHonestAlert());
      // The job is stored: a failed look at it changes nothing.
      void follow(job.id, show).catch(() => undefined);
    });

  return (
    <SmartTacticsChapterScroll refreshing={refreshing} onRefresh={onRefresh}>
      <SmartTacticsPageHeader
        title="Analyse vidéo"
        body="Dites avec quoi vous avez filmé le match pour demander son analyse."
      />
      <View style={styles.row}>
        <SmartTacticsPrimaryCta
          label="Smartphone"
          icon={<Icon name="camera" size={18} color={ctaText} />}
          onPress={() => queue('smartphone')}
          style={styles.half}
        />
        <SmartTacticsPrimaryCta
          label="Trépied"
          icon={<Icon name="videocam" size={18} color={ctaText} />}
          onPress={() => queue('tripod')}
          style={styles.half}
        />
      </View>
      {jobs.map(job => (
        <SmartTacticsPanel key={job.id}>
          <SmartText variant="caption">{lineOf(job)}</SmartText>
        </SmartTacticsPanel>
      ))}
    </SmartTacticsChapterScroll>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm },
  half: { flexShrink: 1, maxWidth: 300 },
});
