/*
 * Follows one event live and lets staff record its actions, then carry them into the players'
 * season totals. The screen deals with the state of the read, while the recorder draws the current
 * event and sends input through useLiveStats. New actions come back by way of the followed event,
 * so the timeline shows what is stored. The stamps for validation and application decide which of
 * the final steps is offered.
 */
import type { TeamEvent } from '@/core/records/teamEvent';
import { Field } from '@/design/field/Field';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { Page } from '@/design/page/Page';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { useThemeColors } from '@/design/useThemedScreen';
import { EventPageFailed, EventPageLoading, EventSection } from '@/kits/event/EventPage';
import { ActionButtons, PlayerChoice } from './components/LiveActionInput';
import { MatchTimeline } from './components/MatchTimeline';
import { formatReportValidation } from './convocationTexts';
import { timelineOf } from './liveStatsRules';
import { useLiveEvent } from './useLiveEvent';
import { useLiveStats } from './useLiveStats';

/** Staff record a match action by action and, once its report is validated, carry it into the season's totals. */
export function EventLiveStatsScreen({ eventId, onBack }: { eventId: string; onBack: () => void }) {
  const live = useLiveEvent(eventId);
  const heading = { title: 'Live Stats', onBack };
  if (live.status === 'loading') return <EventPageLoading {...heading} />;
  if (live.status === 'failed') return <EventPageFailed {...heading} error={live.error} onRetry={live.reload} />;
  // An error can accompany a value that was already read: the page then stays usable under a
  // banner instead of giving way to the failure page.
  return (
    <Page {...heading} notice={<ReadFailedBanner error={live.error} onRetry={live.reload} />}>
      <Recorder event={live.value} />
    </Page>
  );
}

/**
 * The event may be undefined even after a successful read, which is why its fields are reached
 * with optional chaining and the timeline can be empty.
 */
function Recorder({ event }: { event: TeamEvent | undefined }) {
  const colors = useThemeColors();
  const { playerLabel, choice, minute, setMinute, errors, addAction, removeAction, applyStats, isBusy, isReadOnly } =
    useLiveStats(event);
  const timeline = timelineOf(event?.live_actions);
  const validatedAt = event?.match_report_finalized_at;
  // Something is left to apply when at least one action exists and the totals weren't applied yet.
  // With two actions, an open report gives the hint, a validated one the button, and an applied
  // one the closing message. With no actions and no stamp, none of the three appears.
  const isLeftToApply = timeline.length > 0 && !event?.stats_applied_at;
  // Validation withdraws removal from the timeline here. The action buttons follow isBusy and
  // isReadOnly instead, so a locked report doesn't by itself disable them.
  return (
    <>
      <KorvelText muted>Saisie en direct des actions. Alimente le CV foot après validation.</KorvelText>
      {validatedAt && (
        <KorvelText style={{ color: colors.warningText }}>
          {`${formatReportValidation(validatedAt)} Édition verrouillée.`}
        </KorvelText>
      )}
      <EventSection title={playerLabel}>
        <PlayerChoice choice={choice} />
        <Field
          label="Minute"
          placeholder="Ex. 67"
          kind="count"
          value={minute}
          onChangeText={setMinute}
          {...errors.at('minute')}
        />
        <ActionButtons disabled={isBusy || isReadOnly} onPick={addAction} />
      </EventSection>
      <EventSection title="Timeline">
        <MatchTimeline
          actions={timeline}
          empty="Aucune action enregistrée."
          onRemove={validatedAt ? undefined : removeAction}
        />
      </EventSection>
      {isLeftToApply && validatedAt && (
        <KorvelButton label="Appliquer aux stats saison" disabled={isBusy || isReadOnly} onPress={applyStats} />
      )}
      {isLeftToApply && !validatedAt && (
        <KorvelText muted>Validez le rapport pour appliquer les stats saison.</KorvelText>
      )}
      {event?.stats_applied_at && (
        <KorvelText style={{ color: colors.success }}>Stats saison déjà appliquées.</KorvelText>
      )}
    </>
  );
}
