/*
 * Puts together a card from a health snapshot and optional wearable data: a header, the wearable
 * panel or an action to connect one, suggestions, a report export, an error, then the scores and
 * advice. Two separate conditions drive it. health.hasData decides on the scores, the caption and
 * the advice, whereas the wearable props decide on the panel and the origin named in the caption.
 * The card keeps no state of its own, so syncing, errors and history are all the caller's to
 * update.
 */
import { StyleSheet, View } from 'react-native';
import type { HealthSnapshot, HealthState } from '@/core/userState/health';
import { hasWearableData, type WearableMetrics } from '@/core/userState/wearable';
import { GlassCard } from '@/design/GlassCard';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useAccent } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { isWearableHealthSupported } from '@/services/health/wearableHealth';
import type { WearableHistoryEntry } from '@/services/health/wearableHistoryService';
import { HealthCardHeader } from './components/HealthCardHeader';
import { TextAction } from './components/TextAction';
import { ThinBar } from './components/ThinBar';
import { WearablePanel } from './components/WearablePanel';
import type { RecoverySuggestion } from './recoverySuggestions';
import { wearableSourceLabel } from './wearable/wearableTexts';

/**
 * Typed over the whole of HealthState, so a state added there won't compile until it has a label
 * here.
 */
const STATE_LABELS: Record<HealthState, string> = {
  OPTIMAL: 'Optimal',
  ACTIVE: 'Actif',
  FATIGUED: 'Fatigué',
  OVERLOADED: 'Charge élevée',
  INJURY_RISK: 'Charge à surveiller',
  RECOVERY: 'Récupération',
};

const SHOWN_SUGGESTIONS = 2;

/** A control is shown only with its callback. */
export interface HealthSummaryCardProps {
  health: HealthSnapshot;
  onExplainPress?: () => void;
  /**
   * Not enough by itself to show the panel: connected but without metrics, the card still offers
   * to connect.
   */
  wearableConnected?: boolean;
  wearableMetrics?: WearableMetrics | null;
  wearablePlatformLabel?: string;
  /**
   * Goes to whichever of the refresh and connect actions is shown; the two are never on the card
   * together.
   */
  wearableSyncing?: boolean;
  /**
   * Null and an empty string both show nothing; other text is announced as an alert.
   */
  wearableError?: string | null;
  onWearableConnect?: () => void;
  onWearableRefresh?: () => void;
  wearableHistory?: readonly WearableHistoryEntry[];
  /**
   * The order matters, as only the first ones are shown.
   */
  recoverySuggestions?: readonly RecoverySuggestion[];
  onExportHealthReport?: () => void;
}

/**
 * The number is printed as given while the bar is clamped, so 130 would read 130 over a full bar.
 * The highlight colours both the number and the bar.
 */
function Score({ label, value, highlighted }: { label: string; value: number; highlighted?: boolean }) {
  const { textMuted } = useThemeColors();
  const accent = useAccent();
  return (
    <View accessible style={styles.score}>
      <KorvelText variant="caption" muted>
        {label}
      </KorvelText>
      <KorvelText variant="title" accent={highlighted}>
        {value}
      </KorvelText>
      <ThinBar percent={value} color={highlighted ? accent : textMuted} />
    </View>
  );
}

/**
 * Rendered only for a list that isn't empty; otherwise its border and heading would stand alone.
 * Ids serve as keys and must be distinct.
 */
function Suggestions({ suggestions }: { suggestions: readonly RecoverySuggestion[] }) {
  const { border } = useThemeColors();
  return (
    <View style={[styles.suggestions, { borderColor: border }]}>
      <KorvelText variant="caption" accent style={styles.strong}>
        Suggestions Korvel
      </KorvelText>
      {suggestions.slice(0, SHOWN_SUGGESTIONS).map(({ id, title, body }) => (
        <View key={id}>
          <KorvelText style={styles.strong}>{title}</KorvelText>
          <KorvelText variant="caption" muted>
            {body}
          </KorvelText>
        </View>
      ))}
    </View>
  );
}

/** A player's load and recovery, with what their wearable has measured. */
export function HealthSummaryCard(props: HealthSummaryCardProps) {
  const { health, wearableConnected = false, wearableMetrics, wearableSyncing = false, wearableError } = props;
  // These defaults replace undefined only. The metrics and the error have none, because null is a
  // valid value for them.
  const { wearablePlatformLabel: store = 'Santé connectée', wearableHistory = [], recoverySuggestions = [] } = props;
  const { onExplainPress, onWearableConnect, onExportHealthReport } = props;
  const colors = useThemeColors();
  // Metrics can be present yet hold no usable reading. The panel then still appears, but the
  // caption keeps to the estimate and doesn't claim an adjustment.
  const isAdjusted = wearableConnected && hasWearableData(wearableMetrics);
  // For an OPTIMAL state without wearable readings, the caption becomes "Optimal · estimé Korvel".
  const origin = isAdjusted ? `ajusté avec ${wearableSourceLabel(wearableMetrics?.source, store)}` : 'estimé Korvel';
  // Without data the caption, the scores and the hint would have nothing behind them, so the
  // caption says so, the scores and hint are left out, and a fixed sentence replaces the coach's
  // message. The wearable, suggestion and export parts don't depend on hasData.
  return (
    <GlassCard>
      <View style={styles.body}>
        <HealthCardHeader
          title="Analyse de forme"
          caption={health.hasData ? `${STATE_LABELS[health.state]} · ${origin}` : 'Donnée indisponible'}
        >
          {onExplainPress ? <TextAction label="Pourquoi ?" icon="alert-circle" onPress={onExplainPress} /> : null}
        </HealthCardHeader>
        {wearableConnected && wearableMetrics ? (
          <WearablePanel
            metrics={wearableMetrics}
            platformLabel={store}
            history={wearableHistory}
            syncing={wearableSyncing}
            onRefresh={props.onWearableRefresh}
          />
        ) : null}
        {!(wearableConnected && wearableMetrics) && onWearableConnect && isWearableHealthSupported() ? (
          <TextAction
            label={`Connecter ${store} pour afficher vos vraies stats`}
            icon="shield"
            busy={wearableSyncing}
            onPress={onWearableConnect}
          />
        ) : null}
        {recoverySuggestions.length > 0 && <Suggestions suggestions={recoverySuggestions} />}
        {onExportHealthReport ? (
          <TextAction label="Exporter le rapport santé (PDF)" icon="document" onPress={onExportHealthReport} />
        ) : null}
        {wearableError ? (
          <KorvelText variant="caption" role="alert" style={{ color: colors.error }}>
            {wearableError}
          </KorvelText>
        ) : null}
        {health.hasData && (
          <>
            <KorvelText variant="eyebrow">Scores Korvel (fatigue, récup., charge)</KorvelText>
            <View style={styles.scores}>
              <Score label="Fatigue" value={Math.max(0, health.fatigueScore)} />
              <Score label="Récup." value={health.recoveryScore} highlighted />
              <Score label="Charge" value={Math.max(0, health.trainingLoad)} />
            </View>
          </>
        )}
        <View>
          {health.hasData && <KorvelText style={styles.strong}>{health.dailyPlanHint}</KorvelText>}
          <KorvelText variant="caption" muted>
            {health.hasData ? health.coachMessage : 'Ni match ni séance acceptée ces jours-ci : rien à mesurer.'}
          </KorvelText>
        </View>
      </View>
    </GlassCard>
  );
}

/**
 * Equal flex gives the three scores the same width whatever the length of their labels or numbers.
 */
const styles = StyleSheet.create({
  body: { gap: spacing.md, padding: spacing.lg },
  strong: { fontWeight: '700' },
  suggestions: { gap: spacing.sm, padding: spacing.md, borderWidth: 1, borderRadius: radius.md },
  scores: { flexDirection: 'row', gap: spacing.md },
  score: { flex: 1, gap: spacing.xs },
});
