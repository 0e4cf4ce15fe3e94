/*
 * Draws the form in which staff rate a player, choose a recommendation and write a summary.
 * `useScoutReport` owns the values, the errors and the saving; the sheet binds each field to it
 * and decides what happens after a save. The rating rows and the recommendation pills are built
 * from label tables, so the same components serve both.
 */
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import type { ScoutRecommendation } from '@/core/records/scoutReport';
import type { User } from '@/core/records/user';
import { SCOUT_REPORT_ATTRIBUTE_LABELS, SCOUT_REPORT_RECOMMENDATION_LABELS } from '@/core/scoring/scoutReports';
import { Field } from '@/design/field/Field';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { ChoicePill } from './ChoicePill';
import { ToolSheet } from './ToolSheet';
import { useScoutReport } from './useScoutReport';

/**
 * `staff`, `clubId` and `player` aren't read one by one: they are gathered as `writer` and go to
 * the hook whole. A prop added here lands there as well unless it is taken out by name.
 */
interface Props {
  visible: boolean;
  onClose: () => void;
  staff: User;
  clubId: string;
  player: PublicUser;
  /** After each report that was stored. */
  onSaved?: () => void;
}

const MAX_SUMMARY = 2000;
/**
 * The values a pill can give. The heading spells out the same range, so both change together.
 */
const RATINGS = [1, 2, 3, 4, 5];
/**
 * Widened to string keys, so that the attribute ids coming from the hook can look up their label
 * without a cast.
 */
const LABELS: Record<string, string> = SCOUT_REPORT_ATTRIBUTE_LABELS;
/**
 * Pairs of id and label in the order of the table, which is also the order of the pills.
 */
const RECOMMENDATIONS = Object.entries(SCOUT_REPORT_RECOMMENDATION_LABELS) as [ScoutRecommendation, string][];

/** The form for a club's evaluation of a player. */
export function ScoutReportSheet({ visible, onClose, onSaved, ...writer }: Props) {
  const report = useScoutReport({
    ...writer,
    // Tells the parent first and closes second, and closes even when the parent passed no
    // `onSaved`. The sheet therefore closes by itself after a save, and a parent needs `onSaved`
    // only for further work.
    onSaved: () => {
      onSaved?.();
      onClose();
    },
  });
  // The opportunity shown in the subtitle comes from the same hook that saves the report, so the
  // sheet computes no score of its own. In the form, only the summary displays an error.
  const { opportunity, errors } = report;
  return (
    <ToolSheet
      visible={visible}
      onClose={onClose}
      title="Rapport de scouting"
      subtitle={`${writer.player.display_name} · Opportunity ${opportunity.score}% · ${opportunity.label}`}
      footer={<KorvelButton label="Enregistrer le rapport" loading={report.isBusy} onPress={report.save} />}
    >
      <Field label="Titre" placeholder="Titre du rapport" value={report.title} onChangeText={report.setTitle} />
      <View style={styles.group}>
        <KorvelText variant="section">Évaluation (1–5)</KorvelText>
        {report.attributes.map(({ id, rating }) => (
          <View key={id} accessibilityRole="radiogroup" accessibilityLabel={LABELS[id]} style={styles.attribute}>
            <KorvelText style={styles.name}>{LABELS[id]}</KorvelText>
            {RATINGS.map(value => (
              <ChoicePill
                key={value}
                label={`${value}`}
                chosen={value === rating}
                onPress={() => report.rate(id, value)}
              />
            ))}
          </View>
        ))}
      </View>
      <View style={styles.group} accessibilityRole="radiogroup" accessibilityLabel="Recommandation">
        <KorvelText variant="section">Recommandation</KorvelText>
        <View style={styles.pills}>
          {RECOMMENDATIONS.map(([id, label]) => (
            <ChoicePill
              key={id}
              label={label}
              chosen={id === report.recommendation}
              onPress={() => report.recommend(id)}
            />
          ))}
        </View>
      </View>
      <Field
        label="Synthèse"
        multiline
        maxLength={MAX_SUMMARY}
        placeholder="Points forts, axes de progrès, contexte du match observé…"
        value={report.summary}
        onChangeText={report.setSummary}
        {...errors.at('summary')}
      />
    </ToolSheet>
  );
}

const styles = StyleSheet.create({
  group: { gap: spacing.sm },
  attribute: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
  name: { flex: 1 },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs },
});
