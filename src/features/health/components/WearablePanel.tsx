/*
 * Shows the readings of a connected health store: six figures, a short history, the time of the
 * last sync and a disclaimer when there is one. Values arrive raw and go through the text helpers,
 * which also write the missing ones. The panel fetches nothing: refreshing is left to the caller,
 * who passes back the syncing flag and new metrics.
 */
import { StyleSheet, View } from 'react-native';
import { hasWearableData, type WearableMetrics } from '@/core/userState/wearable';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import type { WearableHistoryEntry } from '@/services/health/wearableHistoryService';
import {
  formatCaloriesValue,
  formatDistanceValue,
  formatHeartRateValue,
  formatSleepValue,
  formatStepsValue,
  formatWearableSyncedAt,
  wearableDataDisclaimer,
  wearableSourceLabel,
} from '../wearable/wearableTexts';
import { TextAction } from './TextAction';

/**
 * Upper limit, not a promise: ten entries give "Historique 7 j", three give "Historique 3 j".
 */
const SHOWN_DAYS = 7;

/**
 * An unknown value is muted and italic, so its placeholder text isn't taken for a measurement.
 */
export function WearableStat({ label, value, isKnown }: { label: string; value: string; isKnown: boolean }) {
  return (
    <View accessible style={styles.stat}>
      <KorvelText variant="caption" muted>
        {label}
      </KorvelText>
      <KorvelText accent={isKnown} muted={!isKnown} style={isKnown ? styles.known : styles.missing}>
        {value}
      </KorvelText>
    </View>
  );
}

interface Props {
  metrics: WearableMetrics;
  platformLabel: string;
  /**
   * Shown from the start of the list without sorting, so the caller's order decides which days
   * appear. Each date is a row's key and must occur once; its first five characters are cut, which
   * leaves month and day of a year-first date.
   */
  history: readonly WearableHistoryEntry[];
  syncing: boolean;
  /**
   * Without it there is no refresh button, and syncing then has no visible effect.
   */
  onRefresh?: () => void;
}

/** What the connected health store has measured, today and on the days before. */
export function WearablePanel({ metrics, platformLabel, history, syncing, onRefresh }: Props) {
  const { border, warningText } = useThemeColors();
  const disclaimer = wearableDataDisclaimer(metrics, platformLabel);
  // Null alone means unknown. Zero is a real reading: 0 steps is shown in the accent colour like
  // other known figures. The formatter is called in both cases, so it has to accept null.
  const stat = (label: string, value: number | null, write: (value: number | null) => string) => (
    <WearableStat label={label} value={write(value)} isKnown={value !== null} />
  );
  // The sentence about feeding the scores appears only when there is a usable reading, since
  // metrics may be present with nothing in them. The sync time is shown either way.
  return (
    <View style={[styles.panel, { borderColor: border }]}>
      <View style={styles.header}>
        <KorvelText variant="eyebrow" accessibilityRole="header">
          {`Données ${wearableSourceLabel(metrics.source, platformLabel)}`}
        </KorvelText>
        {onRefresh ? <TextAction label="Actualiser" busy={syncing} onPress={onRefresh} /> : null}
      </View>
      <View style={styles.stats}>
        {stat('Pas (jour)', metrics.stepsToday, formatStepsValue)}
        {stat('Sommeil', metrics.sleepHoursLastNight, formatSleepValue)}
        {stat('FC repos', metrics.restingHeartRate, formatHeartRateValue)}
        {stat('FC effort', metrics.exerciseHeartRateAvg, formatHeartRateValue)}
        {stat('Calories', metrics.activeCaloriesToday, formatCaloriesValue)}
        {stat('Distance', metrics.distanceKmToday, formatDistanceValue)}
      </View>
      {history.length > 0 && (
        <View>
          <KorvelText variant="caption" muted style={styles.strong}>
            {`Historique ${Math.min(history.length, SHOWN_DAYS)} j`}
          </KorvelText>
          {history.slice(0, SHOWN_DAYS).map(({ date, steps, sleepHours }) => (
            <View key={date} accessible style={styles.day}>
              <KorvelText variant="caption">{date.slice(5)}</KorvelText>
              <KorvelText variant="caption" muted>
                {`${formatStepsValue(steps)} · ${formatSleepValue(sleepHours)}`}
              </KorvelText>
            </View>
          ))}
        </View>
      )}
      {hasWearableData(metrics) && (
        <KorvelText variant="caption" muted>
          Sommeil / pas / FC alimentent les scores fatigue et récup. Korvel ci-dessous.
        </KorvelText>
      )}
      <KorvelText variant="caption" muted>
        {`Synchronisé le ${formatWearableSyncedAt(metrics.syncedAt)}`}
      </KorvelText>
      {disclaimer ? (
        <KorvelText variant="caption" style={{ color: warningText }}>
          {disclaimer}
        </KorvelText>
      ) : null}
    </View>
  );
}

/**
 * A basis of 33% puts three figures on a row, 99% in all. That leaves no room for a column gap, so
 * only the rows have one; on a narrow panel the minimum width of 88 makes them wrap sooner.
 */
const styles = StyleSheet.create({
  panel: { gap: spacing.sm, paddingVertical: spacing.sm, borderTopWidth: 1, borderBottomWidth: 1 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.sm },
  stats: { flexDirection: 'row', flexWrap: 'wrap', rowGap: spacing.sm },
  stat: { flexGrow: 1, flexBasis: '33%', minWidth: 88 },
  known: { fontWeight: '800' },
  missing: { fontStyle: 'italic' },
  strong: { fontWeight: '700' },
  day: { flexDirection: 'row', justifyContent: 'space-between', gap: spacing.sm },
});
