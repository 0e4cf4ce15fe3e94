/*
 * Lists the reports a club has on a player and opens the form for another. The reading is keyed by
 * club and player, and its value, error and refresh drive what is shown: spinner, banner, empty
 * text or rows. A row unfolds its summary when pressed, and the form is mounted below the list
 * throughout.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import type { ScoutReport } from '@/core/records/scoutReport';
import type { User } from '@/core/records/user';
import { scoutRecommendationLabel } from '@/core/scoring/scoutReports';
import { useReading } from '@/core/useReading';
import { KorvelText } from '@/design/KorvelText';
import { ListSpinner } from '@/design/list/listParts';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';
import { scoutReportsReading } from '@/services/scouting/scoutingReadings';
import { ScoutingCard } from './ScoutingCard';
import { ScoutReportSheet } from './ScoutReportSheet';

/**
 * A rating of 4 is written "4.0/5". The opportunity is compared with undefined, not tested for
 * truth, so a stored 0 still prints "Opp. 0%"; only a report without the snapshot leaves that part
 * out, and `filter` removes the false it yields.
 */
const factsOf = ({ recommendation, overall_rating, opportunity_score_snapshot: opportunity }: ScoutReport): string =>
  [
    scoutRecommendationLabel(recommendation),
    `${overall_rating.toFixed(1)}/5`,
    opportunity !== undefined && `Opp. ${opportunity}%`,
  ]
    .filter(Boolean)
    .join(' · ');

/** The club's latest evaluations of a player, and the form for a new one. */
export function PlayerScoutReportsPanel(props: { staff: User; clubId: string; player: PublicUser }) {
  const { clubId, player } = props;
  const { text } = useThemeColors();
  // Undefined means that nothing has been read yet and an empty array that the club has no
  // reports. The spinner also needs the absence of an error, or it would keep turning under the
  // banner.
  const { value: reports, error, refresh } = useReading(scoutReportsReading(clubId, player.uid));
  const [isWriting, setWriting] = useState(false);
  // A single id, so opening one report folds the previous one. Pressing the open one sets
  // undefined and folds it.
  const [openId, open] = useState<string>();
  return (
    <ScoutingCard
      title="Rapports scout"
      subtitle="Évaluations structurées du club"
      action={{ label: 'Créer', onPress: () => setWriting(true) }}
    >
      <ReadFailedBanner error={error} onRetry={refresh} />
      {reports === undefined && !error && <ListSpinner />}
      {reports?.length === 0 && (
        <KorvelText muted>Aucun rapport pour ce joueur. Créez la première évaluation.</KorvelText>
      )}
      {reports?.map(report => (
        <PressableSpring
          key={report.id}
          accessibilityRole="button"
          aria-expanded={report.id === openId}
          onPress={() => open(report.id === openId ? undefined : report.id)}
          style={styles.report}
        >
          <KorvelText numberOfLines={1} style={[styles.title, { color: text }]}>
            {report.title}
          </KorvelText>
          <KorvelText variant="caption">{factsOf(report)}</KorvelText>
          {report.id === openId && <KorvelText>{report.summary}</KorvelText>}
        </PressableSpring>
      ))}
      <ScoutReportSheet {...props} visible={isWriting} onClose={() => setWriting(false)} />
    </ScoutingCard>
  );
}

const styles = StyleSheet.create({
  title: { fontWeight: '700' },
  report: { justifyContent: 'center', minHeight: TOUCH_TARGET },
});
