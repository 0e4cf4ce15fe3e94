import { StyleSheet, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import { useLatest } from '@/core/useLatest';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { radius, spacing } from '@/design/tokens';
import { formatDate } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { SkeletonList } from '@/motion/SkeletonList';
import { aggregateCarpoolBalance } from '@/services/carpool/eventCarpoolRules';
import { teamEventsService } from '@/services/events/teamEventsService';
import { CarpoolCard } from '../kit/CarpoolCard';
import { CarpoolEmptyState } from '../kit/CarpoolEmptyState';
import { CarpoolSectionIntro } from '../kit/CarpoolSectionIntro';
import { CarpoolText } from '../kit/CarpoolText';
import { useCarpoolUi } from '../look/CarpoolUiProvider';

interface Props {
  uid: string;
  clubId?: string;
  /** A trip may have ended before its event begins. */
  coming: readonly TeamEvent[];
  onPropose: () => void;
}

const withEndedTrips = (event: TeamEvent): TeamEvent => ({
  ...event,
  carpool_slots: event.carpool_slots?.filter(({ trip_status }) => trip_status === 'completed'),
});

/** Who has driven how often this season. */
export function CarpoolBalancePanel({ uid, clubId, coming, onPropose }: Props) {
  const { t } = useTranslation();
  const { signal } = useCarpoolUi();
  const season = useLatest(teamEventsService.listSeasonSoFar, uid, clubId);
  if (season.status === 'loading') return <SkeletonList count={2} />;
  if (season.status === 'failed') return <ReadFailedBanner error={season.error} onRetry={season.reload} />;
  const begun = new Set(season.value.map(({ id }) => id));
  const ahead = coming.filter(({ id }) => !begun.has(id)).map(withEndedTrips);
  const rows = aggregateCarpoolBalance([...season.value, ...ahead]);
  if (rows.length === 0)
    return (
      <CarpoolEmptyState
        icon="car"
        title={t('carpool.balance.noDriver')}
        subtitle={t('carpool.balance.emptySub')}
        ctaLabel={t('carpool.cta.proposeTrip')}
        onCta={onPropose}
      />
    );
  const most = rows[0]?.trips ?? 1;
  return (
    <CarpoolCard>
      <CarpoolSectionIntro title={t('carpool.balance.title')} subtitle={t('carpool.balance.subtitle')} />
      {rows.map(({ uid: driver, name, trips, last_trip_at }, place) => (
        <View key={driver} style={styles.row}>
          <CarpoolText variant="section" ink="signalDeep">
            {place + 1}
          </CarpoolText>
          <View style={styles.driver}>
            <CarpoolText style={styles.name}>{name}</CarpoolText>
            <CarpoolText variant="caption" ink="inkMuted">
              {t(trips > 1 ? 'carpool.balance.rowTrips' : 'carpool.balance.rowTrip', { n: trips }) +
                t('carpool.balance.lastTrip', { date: formatDate(last_trip_at, 'day') })}
            </CarpoolText>
            <View style={[styles.bar, { width: `${(100 * trips) / most}%`, backgroundColor: signal }]} />
          </View>
        </View>
      ))}
    </CarpoolCard>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  driver: { flex: 1, gap: 2 },
  name: { fontWeight: '700' },
  bar: { height: 4, borderRadius: radius.pill },
});
