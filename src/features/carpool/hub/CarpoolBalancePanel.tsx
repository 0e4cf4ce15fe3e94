/*
 * Ranks drivers by the trips they have driven this season and draws each one's share as a bar. The
 * season's events are read from the service and joined with the coming events handed in by the
 * parent, of which only completed trips are kept. `aggregateCarpoolBalance` turns the joined list
 * into rows; the first row fills the highlighted card and sets the scale for the bars. Loading,
 * failure and an empty result each replace the whole card.
 */
import { StyleSheet, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import { useLatest } from '@/core/useLatest';
import { Icon } from '@/design/Icon';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { SkeletonList } from '@/design/SkeletonList';
import { radius, spacing } from '@/design/tokens';
import { formatDate } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { useCoachTheme } from '@/kits/coach/look/useCoachTheme';
import { StaggerReveal } from '@/motion/StaggerReveal';
import { aggregateCarpoolBalance, type CarpoolDriverBalance } from '@/services/carpool/eventCarpoolRules';
import { teamEventsService } from '@/services/events/teamEventsService';
import { CarpoolCard } from '../kit/CarpoolCard';
import { CarpoolEmptyState } from '../kit/CarpoolEmptyState';
import { CarpoolSectionIntro } from '../kit/CarpoolSectionIntro';
import { CarpoolText } from '../kit/CarpoolText';
import { useCarpoolUi } from '../look/CarpoolUiProvider';
import { carpoolInks } from '../look/carpoolPalette';

/** The rows after it appear together, or those of a large squad would come late. */
const LAST_STAGGERED = 8;

interface Props {
  uid: string;
  clubId?: string;
  /** A trip may have ended before its event begins. */
  coming: readonly TeamEvent[];
  /**
   * Offered as the way out when nobody has driven yet.
   */
  onPropose: () => void;
}

/**
 * Works on a copy, so the parent's events keep all their slots. An event without a slot list stays
 * without one.
 */
const withEndedTrips = (event: TeamEvent): TeamEvent => ({
  ...event,
  carpool_slots: event.carpool_slots?.filter(({ trip_status }) => trip_status === 'completed'),
});

/** Who has driven how often this season. */
export function CarpoolBalancePanel({ uid, clubId, coming, onPropose }: Props) {
  const { t } = useTranslation();
  const { signal, signalSoft } = useCarpoolUi();
  // The hooks stand above the early returns below, because React needs them to run in the same
  // order on every render.
  const season = useLatest(teamEventsService.listSeasonSoFar, uid, clubId, useCoachTheme().teamId);
  if (season.status === 'loading') return <SkeletonList count={2} />;
  if (season.status === 'failed') return <ReadFailedBanner error={season.error} onRetry={season.reload} />;
  // An event can be in both lists once it has begun. The season's version is kept and the coming
  // one left out, or its trips would be counted twice.
  const begun = new Set(season.value.map(({ id }) => id));
  // The filter on completed trips applies to these events only; the season's events go to the
  // aggregation as they were read.
  const ahead = coming.filter(({ id }) => !begun.has(id)).map(withEndedTrips);
  const rows = aggregateCarpoolBalance([...season.value, ...ahead]);
  // An empty list here is a real answer, since loading and failure have already returned above.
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
  // The first row is both the top driver and the full width of the bars, so this relies on the
  // rows arriving with the highest count first. With 8 trips for the leader, a driver with 2 gets
  // a bar of 100 * 2 / 8 = 25%. Were a later row higher, its bar would pass 100%.
  const [leader] = rows;
  return (
    <CarpoolCard>
      <CarpoolSectionIntro title={t('carpool.balance.title')} subtitle={t('carpool.balance.subtitle')} />
      {leader && <LeaderCard {...leader} />}
      {rows.map(({ uid: driver, name, trips, last_trip_at }, place) => (
        <StaggerReveal key={driver} index={Math.min(place, LAST_STAGGERED)} style={styles.row}>
          <View style={[styles.rank, { backgroundColor: signalSoft }]}>
            <CarpoolText variant="caption" ink="signalDeep" style={styles.strong}>
              {place + 1}
            </CarpoolText>
          </View>
          <View style={styles.driver}>
            <CarpoolText style={styles.strong}>{name}</CarpoolText>
            <CarpoolText variant="caption" ink="inkMuted">
              {t(trips > 1 ? 'carpool.balance.rowTrips' : 'carpool.balance.rowTrip', { n: trips }) +
                t('carpool.balance.lastTrip', { date: formatDate(last_trip_at, 'day') })}
            </CarpoolText>
            <View
              style={[styles.bar, { width: `${(100 * trips) / (leader?.trips ?? trips)}%`, backgroundColor: signal }]}
            />
          </View>
          <CarpoolText variant="title">{trips}</CarpoolText>
        </StaggerReveal>
      ))}
    </CarpoolCard>
  );
}

/**
 * Takes a whole balance row through the spread but uses only the name and the count. The singular
 * text is chosen for 1 trip, the plural from 2 up.
 */
function LeaderCard({ name, trips }: CarpoolDriverBalance) {
  const { t } = useTranslation();
  const palette = useCarpoolUi();
  return (
    <View style={[styles.leader, { backgroundColor: palette.signal }]}>
      <Icon name="car" size={28} variant="filled" color={carpoolInks(palette).onSignal} />
      <View style={styles.driver}>
        <CarpoolText variant="eyebrow" ink="onSignal">
          {t('carpool.balance.topDriver')}
        </CarpoolText>
        <CarpoolText variant="section" ink="onSignal">
          {name}
        </CarpoolText>
        <CarpoolText variant="caption" ink="onSignal">
          {t(trips > 1 ? 'carpool.balance.trips' : 'carpool.balance.trip', { n: trips })}
        </CarpoolText>
      </View>
    </View>
  );
}

/**
 * The rank badge is round because its radius is half of its 32 by 32 size, so the three numbers
 * must change together. `driver` takes the room left in the row, and the percentage width of `bar`
 * is measured against that column.
 */
const styles = StyleSheet.create({
  leader: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.md, borderRadius: radius.md },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  rank: { alignItems: 'center', justifyContent: 'center', width: 32, height: 32, borderRadius: 16 },
  driver: { flex: 1, gap: 2 },
  strong: { fontWeight: '700' },
  bar: { height: 4, borderRadius: radius.pill },
});
