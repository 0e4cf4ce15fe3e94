/*
 * Shows three count fields side by side, for matches, goals and assists. An array pairs each form
 * field name with its translated label, and the render loop binds one input to each through
 * form.field.
 */
import { StyleSheet, View } from 'react-native';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { AuthTextField } from '@/kits/auth/AuthTextField';
import { getPlayerStepMeta } from '../copy/lineCopy';
import { StepPage, type StepProps } from './StepPage';

/** The figures are asked for and not stored: a player's totals come from the matches played. */
export function SignupStatsStep({ form, onBack }: StepProps) {
  const { t } = useTranslation();
  // Built inside the component because the labels need t. With as const each field name stays a
  // literal type and not a plain string.
  const cells = [
    { field: 'statMatches', label: t('signup.form.stats.matches') },
    { field: 'statGoals', label: t('signup.form.stats.goals') },
    { field: 'statAssists', label: t('signup.form.stats.assists') },
  ] as const;
  return (
    <StepPage
      form={form}
      onBack={onBack}
      meta={getPlayerStepMeta(form.productLine, 'stats', t)}
      aside={{ label: t('signup.form.skipStep'), onPress: form.goNext }}
    >
      <View style={styles.row}>
        {cells.map(({ field, label }) => (
          <View key={field} style={styles.cell}>
            <AuthTextField label={label} kind="count" placeholder="0" textAlign="center" {...form.field(field)} />
          </View>
        ))}
      </View>
    </StepPage>
  );
}

/**
 * With flex: 1 on each cell the row is split evenly, whatever the length of the labels.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm },
  cell: { flex: 1 },
});
