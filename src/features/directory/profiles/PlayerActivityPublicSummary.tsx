/*
 * Summarises a player's logged activities in a panel: the latest entries first, then a count for
 * each performance tag that occurs. The list is cut to a maximum, but the counts cover every
 * activity passed in. Nothing is sorted or fetched here, so the caller has to supply the
 * activities in order.
 */
import { StyleSheet, View } from 'react-native';
import { PERFORMANCE_TAGS, type PlayerActivity } from '@/core/records/playerActivity';
import { KorvelText } from '@/design/KorvelText';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { formatDate } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PlayerPanel } from '@/kits/player/components/PlayerPanel';
import { aggregatePerformanceTags } from '@/services/activities/activityRules';

interface Props {
  /** Newest first. The tags are counted over all of them. */
  activities: readonly PlayerActivity[];
  /**
   * Hides the entries and the empty note, but not the tags, which depend on the activities alone.
   */
  loading?: boolean;
  /**
   * Limits the entries shown, not those counted. With 12 activities and the default of 5, five
   * entries appear while the tags count all 12.
   */
  maxItems?: number;
}

/** What a player has logged lately, for staff. */
export function PlayerActivityPublicSummary({ activities, loading = false, maxItems = 5 }: Props) {
  const { t } = useTranslation();
  const { accentSoft, accentGlow } = usePlayerThemeColors();
  const counts = aggregatePerformanceTags(activities);
  // Filtering the fixed list of tags, and not the keys of the counts, keeps the chips in the same
  // order whatever the player logged. Tags with a count of 0 are dropped.
  const tags = PERFORMANCE_TAGS.filter(tag => counts[tag] > 0);
  // Loading, empty and filled exclude one another, so an empty list isn't reported as empty while
  // it is still being read.
  return (
    <PlayerPanel title={t('activity.summary.title')} subtitle={t('activity.summary.subtitle')}>
      {loading && <KorvelText muted>{t('common.loading')}</KorvelText>}
      {!loading && activities.length === 0 && <KorvelText muted>{t('activity.summary.empty')}</KorvelText>}
      {!loading && activities.slice(0, maxItems).map(activity => <Entry key={activity.id} activity={activity} />)}
      {tags.length > 0 && (
        <View style={styles.block}>
          <KorvelText variant="caption" style={styles.bold}>
            {t('activity.performance.title')}
          </KorvelText>
          <View style={styles.tags}>
            {tags.map(tag => (
              <View key={tag} style={[styles.tag, { backgroundColor: accentSoft, borderColor: accentGlow }]}>
                <KorvelText variant="caption">{`${t(`activity.performance.${tag}`)} · ${counts[tag]}`}</KorvelText>
              </View>
            ))}
          </View>
        </View>
      )}
    </PlayerPanel>
  );
}

/**
 * One activity: its type and facts on a line that may wrap, then the notes and the analysis, each
 * cut short so that a long text can't stretch the list.
 */
function Entry({ activity }: { activity: PlayerActivity }) {
  const { t } = useTranslation();
  const { text, accentSoft } = useThemeColors();
  const { type, date, duration_min, source, notes, analysis_status, analysis_summary_fr } = activity;
  // The last item is false unless the activity comes from a team event. The filter before the join
  // removes it, so no stray separator follows the duration.
  const facts = [
    formatDate(date, 'day'),
    `${duration_min} min`,
    source === 'team_event' && t('activity.summary.teamEvent'),
  ];
  // Optional texts end in null and not in an empty string, which React Native doesn't accept
  // directly inside a View. A summary needs both the analysed status and some text, so one left on
  // an activity with another status stays hidden.
  return (
    <View style={styles.entry}>
      <View style={styles.line}>
        <KorvelText variant="caption" accent style={[styles.type, { backgroundColor: accentSoft }]}>
          {t(`activity.type.${type}`)}
        </KorvelText>
        <KorvelText variant="caption" style={[styles.bold, { color: text }]}>
          {facts.filter(Boolean).join(' · ')}
        </KorvelText>
      </View>
      {notes ? (
        <KorvelText variant="caption" numberOfLines={1}>
          {notes}
        </KorvelText>
      ) : null}
      {analysis_status === 'analyzed' && analysis_summary_fr ? (
        <KorvelText variant="caption" accent numberOfLines={2}>
          {analysis_summary_fr}
        </KorvelText>
      ) : null}
    </View>
  );
}

/**
 * The type label clips its overflow so that its background follows the rounded corners, since it
 * is a text and not a View.
 */
const styles = StyleSheet.create({
  block: { gap: spacing.sm },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  tag: { paddingHorizontal: spacing.md, paddingVertical: 2, borderWidth: 1, borderRadius: radius.pill },
  entry: { gap: 2 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: spacing.sm },
  type: { paddingHorizontal: spacing.sm, overflow: 'hidden', borderRadius: radius.pill },
  bold: { fontWeight: '700' },
});
