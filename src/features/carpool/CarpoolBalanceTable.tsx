/*
 * Lists drivers with their number of trips, a bar and the date of the last trip, or a hint when
 * there are no rows. The bars are relative to the driver with the most trips, so they compare the
 * drivers with each other and not with a fixed goal.
 */
import { StyleSheet, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { formatDate } from '@/i18n/format';
import type { CarpoolDriverBalance } from '@/services/carpool/eventCarpoolRules';

/**
 * Nothing is sorted or merged here. Rows are keyed by uid, so a driver may appear only once.
 */
interface Props {
  /** In the order in which they are shown. */
  rows: readonly CarpoolDriverBalance[];
  seasonLabel?: string;
}

/** Who drives how often, so that the turns stay fair. */
export function CarpoolBalanceTable({ rows, seasonLabel = 'Saison en cours' }: Props) {
  const { border, surfaceMuted, brand } = useThemeColors();
  // Returns before the maximum is taken, so the header and the season label are left out too.
  if (rows.length === 0)
    return (
      <KorvelText variant="caption" muted style={styles.none}>
        Aucun trajet enregistré. Désignez des chauffeurs sur vos convocations pour suivre l’équité du roulement.
      </KorvelText>
    );
  // At least 1, so that rows with 0 trips alone give bars of 0 % and not 0 / 0. With trips of 4, 2
  // and 0, the bars are 100 %, 50 % and 0 % wide.
  const most = Math.max(1, ...rows.map(({ trips }) => trips));
  // A last trip whose date formats to nothing shows as an ellipsis.
  return (
    <View style={styles.table}>
      <KorvelText variant="caption" muted>{`Bilan ${seasonLabel}. Roulement des conducteurs.`}</KorvelText>
      <View style={styles.row}>
        {['Conducteur', 'Trajets', 'Dernier'].map((title, column) => (
          <KorvelText key={title} variant="eyebrow" style={column === 0 ? styles.driver : styles.figure}>
            {title}
          </KorvelText>
        ))}
      </View>
      {rows.map(({ uid, name, trips, last_trip_at }) => (
        <View key={uid} style={[styles.row, styles.ruled, { borderColor: border }]}>
          <View style={styles.driver}>
            <KorvelText>{name}</KorvelText>
            <View style={[styles.track, { backgroundColor: surfaceMuted }]}>
              <View style={[styles.bar, { width: `${(100 * trips) / most}%`, backgroundColor: brand }]} />
            </View>
          </View>
          <KorvelText style={styles.figure}>{trips}</KorvelText>
          <KorvelText variant="caption" muted style={styles.figure}>
            {formatDate(last_trip_at, 'day') || '…'}
          </KorvelText>
        </View>
      ))}
    </View>
  );
}

/**
 * Header and rows share the driver and figure styles: the fixed width of the figures is what lines
 * the columns up, while the driver takes the remaining space.
 */
const styles = StyleSheet.create({
  none: { fontStyle: 'italic' },
  table: { gap: spacing.sm },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  ruled: { paddingTop: spacing.sm, borderTopWidth: StyleSheet.hairlineWidth },
  driver: { flex: 1, gap: spacing.xs },
  figure: { width: 72, textAlign: 'right' },
  track: { height: 4, overflow: 'hidden', borderRadius: radius.pill },
  bar: { height: 4, borderRadius: radius.pill },
});
