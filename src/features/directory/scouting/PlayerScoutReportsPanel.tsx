import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import type { ScoutReport } from '@/core/records/scoutReport';
import type { User } from '@/core/records/user';
import { scoutRecommendationLabel } from '@/core/scoring/scoutReports';
import { useReading } from '@/core/useReading';
import { KorvelText } from '@/design/KorvelText';
import { ListSpinner } from '@/design/list/listParts';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { useThemeColors } from '@/design/useThemedScreen';
import { scoutReportsReading } from '@/services/scouting/scoutingReadings';
import { ScoutingCard } from './ScoutingCard';
import { ScoutReportSheet } from './ScoutReportSheet';

const SHOWN = 5;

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
  const { value: reports, error, refresh } = useReading(scoutReportsReading(clubId, player.uid));
  const [isWriting, setWriting] = useState(false);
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
      {reports?.slice(0, SHOWN).map(report => (
        <View key={report.id} accessible>
          <KorvelText numberOfLines={1} style={[styles.title, { color: text }]}>
            {report.title}
          </KorvelText>
          <KorvelText variant="caption">{factsOf(report)}</KorvelText>
        </View>
      ))}
      <ScoutReportSheet {...props} visible={isWriting} onClose={() => setWriting(false)} />
    </ScoutingCard>
  );
}

const styles = StyleSheet.create({ title: { fontWeight: '700' } });
