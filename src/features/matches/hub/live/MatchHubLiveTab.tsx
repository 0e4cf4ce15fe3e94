/*
 * Shows the timeline of a match to every viewer and adds the scoring tools for those who may use
 * them. One `useLiveScoring` result serves the score controls, the action pad, the removal of
 * actions and the season totals, so they share their state. Below the timeline, the messages
 * follow the report: first validate it, then apply the totals, then a note that they are applied.
 */
import type { TeamEvent } from '@/core/records/teamEvent';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { useThemeColors } from '@/design/useThemedScreen';
import { MatchTimeline } from '@/features/events/components/MatchTimeline';
import { timelineOf } from '@/features/events/liveStatsRules';
import { EventSection } from '@/kits/event/EventPage';
import { LiveActionPad } from './LiveActionPad';
import { ScoreControls } from './ScoreControls';
import { useLiveScoring } from './useLiveScoring';

interface Props {
  /** Followed by the screen, so that it is always current. */
  event: TeamEvent;
  canManage: boolean;
  /** The report is validated, and this viewer doesn't manage the event. */
  reportLocked: boolean;
}

/** The match as it is played, below its scoreboard: everybody reads it, and staff score it. */
export function MatchHubLiveTab({ event, canManage, reportLocked }: Props) {
  const colors = useThemeColors();
  // Hooks can't be called conditionally, so this runs for readers too; `mayScore` then decides
  // whether its commands are offered.
  const scoring = useLiveScoring(event);
  const timeline = timelineOf(event.live_actions);
  // Removing an action asks for more than this: once the report is finalized, the timeline gets no
  // `onRemove`.
  const mayScore = canManage && !reportLocked;
  // A match with no actions has nothing to apply, and `stats_applied_at` hides the button once the
  // totals are in. The finalized date then chooses between the button and the hint to validate
  // first.
  const isLeftToApply = canManage && timeline.length > 0 && !event.stats_applied_at;
  return (
    <>
      {mayScore && <ScoreControls {...scoring} />}
      {mayScore && <LiveActionPad stats={scoring.stats} isBusy={scoring.isBusy} />}
      <EventSection title="Fil du match">
        <MatchTimeline
          actions={timeline}
          empty="Aucune action. Les buts, cartons et remplacements apparaîtront ici."
          onRemove={mayScore && !event.match_report_finalized_at ? scoring.stats.removeAction : undefined}
        />
      </EventSection>
      {isLeftToApply && event.match_report_finalized_at && (
        <KorvelButton
          label="Appliquer aux stats saison"
          loading={scoring.stats.isBusy}
          onPress={scoring.stats.applyStats}
        />
      )}
      {isLeftToApply && !event.match_report_finalized_at && (
        <KorvelText muted>Validez le rapport de match pour appliquer les stats saison.</KorvelText>
      )}
      {event.stats_applied_at && (
        <KorvelText style={{ color: colors.success }}>Stats saison déjà appliquées pour ce match.</KorvelText>
      )}
      {reportLocked && <KorvelText muted>Rapport validé. Édition verrouillée.</KorvelText>}
    </>
  );
}
