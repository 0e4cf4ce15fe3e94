/*
 * Draws recent activities as a vertical timeline inside a player panel. The card picks the entries
 * through `recentActivitiesForTimeline` and shows either the loading text, an empty notice or the
 * list; each `Moment` then formats one activity and draws its piece of the connecting line.
 */
import { StyleSheet, View } from 'react-native';
import type { PlayerActivity } from '@/core/records/playerActivity';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PanelNotice } from '@/kits/player/components/PanelNotice';
import { PlayerPanel } from '@/kits/player/components/PlayerPanel';
import {
  ACTIVITY_TYPE_KEYS,
  activityDay,
  activityTypeIcon,
  formatActivityScoreSnippet,
  recentActivitiesForTimeline,
} from './activityTexts';

interface Props {
  activities: readonly PlayerActivity[];
  loading?: boolean;
}

/** The latest sessions of a career, to read only. */
export function CareerTimelineCard({ activities, loading = false }: Props) {
  const { t } = useTranslation();
  const recent = recentActivitiesForTimeline(activities);
  // Judged on the filtered list and only after loading, so the empty notice can't flash while
  // activities are still being read.
  const isEmpty = !loading && recent.length === 0;
  return (
    <PlayerPanel title={t('career.timeline.title')} subtitle={t('career.timeline.subtitle')}>
      {loading && <KorvelText variant="caption">{t('common.loading')}</KorvelText>}
      {isEmpty && <PanelNotice icon="football-outline" text={t('career.timeline.empty')} />}
      {!loading && recent.length > 0 && (
        <View>
          {recent.map((activity, index) => (
            <Moment key={activity.id} activity={activity} isLast={index === recent.length - 1} />
          ))}
        </View>
      )}
    </PlayerPanel>
  );
}

/**
 * One entry: a badge with a line below it on the left, the texts on the right. The last entry has
 * neither the line nor the bottom space, so the timeline ends at its badge.
 */
function Moment({ activity, isLast }: { activity: PlayerActivity; isLast: boolean }) {
  const { t } = useTranslation();
  const { accent, accentSoft, border } = usePlayerThemeColors();
  // With an empty score the second line stops after the duration, as in "90 min", without a
  // dangling dot.
  const score = formatActivityScoreSnippet(activity);
  // A summary is shown only once the status is `analyzed`, even if the record already carries one.
  const summary = activity.analysis_status === 'analyzed' ? activity.analysis_summary_fr : undefined;
  return (
    <View style={styles.moment}>
      <View style={styles.rail}>
        <View style={[styles.badge, { backgroundColor: accentSoft, borderColor: accent }]}>
          <Icon name={activityTypeIcon(activity.type)} size={16} color={accent} />
        </View>
        {!isLast && <View style={[styles.thread, { backgroundColor: border }]} />}
      </View>
      <View style={[styles.texts, !isLast && styles.spaced]}>
        <KorvelText variant="caption" style={styles.title}>
          {`${activityDay(activity)} · ${t(ACTIVITY_TYPE_KEYS[activity.type])}`}
        </KorvelText>
        <KorvelText variant="caption">{`${activity.duration_min} min${score ? ` · ${score}` : ''}`}</KorvelText>
        {summary ? (
          <KorvelText variant="caption" numberOfLines={1} style={styles.summary}>
            {summary}
          </KorvelText>
        ) : null}
      </View>
    </View>
  );
}

/**
 * The rail stretches to the height of its row and `thread` fills what the badge leaves. The space
 * between entries is padding on the texts, inside the row, so the line runs through it to the next
 * badge; a margin would leave a gap.
 */
const styles = StyleSheet.create({
  moment: { flexDirection: 'row', gap: spacing.md },
  rail: { alignItems: 'center' },
  badge: { alignItems: 'center', justifyContent: 'center', width: 32, height: 32, borderWidth: 1, borderRadius: 16 },
  thread: { flex: 1, width: 2, minHeight: spacing.md },
  texts: { flex: 1, paddingTop: spacing.xs },
  spaced: { paddingBottom: spacing.lg },
  title: { fontSize: 14, fontWeight: '700', color: '#FFFFFF' },
  summary: { fontStyle: 'italic' },
});
