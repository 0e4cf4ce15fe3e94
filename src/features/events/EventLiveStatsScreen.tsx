import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import type { LiveAction, LiveActionKind } from '@/core/records/eventMatch';
import type { TeamEvent } from '@/core/records/teamEvent';
import { Field } from '@/design/field/Field';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { Page } from '@/design/page/Page';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { EventPageFailed, EventPageLoading, EventSection } from '@/kits/event/EventPage';
import { LIVE_ACTION_LABELS } from '@/services/events/eventLabels';
import { EventChip } from './components/EventChip';
import { EventRow, EventRows } from './components/EventRows';
import { formatReportValidation } from './convocationTexts';
import { timelineOf } from './liveStatsRules';
import { useLiveEvent } from './useLiveEvent';
import { useLiveStats } from './useLiveStats';

const ACTION_KINDS: LiveActionKind[] = ['goal', 'assist', 'yellow_card', 'red_card', 'sub_in', 'sub_out'];

/** Staff record a match action by action and, once its report is validated, carry it into the season's totals. */
export function EventLiveStatsScreen({ eventId, onBack }: { eventId: string; onBack: () => void }) {
  const live = useLiveEvent(eventId);
  const heading = { title: 'Live Stats', onBack };
  if (live.status === 'loading') return <EventPageLoading {...heading} />;
  if (live.status === 'failed') return <EventPageFailed {...heading} error={live.error} onRetry={live.reload} />;
  return (
    <Page {...heading} notice={<ReadFailedBanner error={live.error} onRetry={live.reload} />}>
      <Recorder event={live.value} />
    </Page>
  );
}

function Recorder({ event }: { event: TeamEvent | undefined }) {
  const colors = useThemeColors();
  const { playerLabel, choice, minute, setMinute, errors, addAction, applyStats, isBusy, isReadOnly } =
    useLiveStats(event);
  const timeline = timelineOf(event?.live_actions);
  const validatedAt = event?.match_report_finalized_at;
  const isLeftToApply = timeline.length > 0 && !event?.stats_applied_at;
  return (
    <>
      <KorvelText muted>Saisie en direct des actions. Alimente le CV foot après validation.</KorvelText>
      {validatedAt && (
        <KorvelText style={{ color: colors.warningText }}>
          {`${formatReportValidation(validatedAt)} Édition verrouillée.`}
        </KorvelText>
      )}
      <EventSection title={playerLabel}>
        <ReadFailedBanner error={choice.error} onRetry={choice.retry} />
        <ScrollView horizontal keyboardShouldPersistTaps="handled" contentContainerStyle={styles.players}>
          {choice.players.map(({ uid, name }) => (
            <EventChip key={uid} label={name} chosen={uid === choice.chosen?.uid} onPress={() => choice.choose(uid)} />
          ))}
          {choice.isLoading && <ActivityIndicator accessibilityLabel="Chargement" color={colors.accent} />}
        </ScrollView>
        <Field
          hideLabel
          label="Minute"
          placeholder="Minute (ex. 67)"
          kind="count"
          value={minute}
          onChangeText={setMinute}
          {...errors.at('minute')}
        />
        <View style={styles.actions}>
          {ACTION_KINDS.map(kind => (
            <EventChip
              key={kind}
              large
              label={LIVE_ACTION_LABELS[kind]}
              disabled={isBusy || isReadOnly}
              onPress={() => addAction(kind)}
              style={styles.action}
            />
          ))}
        </View>
      </EventSection>
      <EventSection title="Timeline">
        <Timeline actions={timeline} />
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

function Timeline({ actions }: { actions: LiveAction[] }) {
  if (actions.length === 0) return <KorvelText muted>Aucune action enregistrée.</KorvelText>;
  return (
    <EventRows>
      {actions.map(({ id, minute, type, player_uid, player_name }, index) => (
        // Two phones can stamp an action in the same millisecond.
        <EventRow key={`${id}/${type}/${player_uid}`} isFirst={index === 0}>
          <KorvelText accent style={styles.minute}>{`${minute}'`}</KorvelText>
          <KorvelText style={styles.kind}>{LIVE_ACTION_LABELS[type]}</KorvelText>
          <KorvelText muted style={styles.player}>
            {player_name}
          </KorvelText>
        </EventRow>
      ))}
    </EventRows>
  );
}

const styles = StyleSheet.create({
  // The padding leaves room for the focus ring, which the row would cut.
  players: { gap: spacing.sm, padding: 2 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  action: { flexGrow: 1, flexBasis: '40%' },
  minute: { minWidth: 36, fontWeight: '800' },
  kind: { fontWeight: '700' },
  player: { flex: 1, textAlign: 'right' },
});
