import { StyleSheet, Text, View } from 'react-native';
import { type ConfigIssue, getAppConfigIssues, hasBlockingConfigIssues } from '@/core/backend/configIssues';
import { KorvelErrorBanner } from '@/design/KorvelErrorBanner';
import { colors, radius, spacing } from '@/design/tokens';

const Issue = ({ issue }: { issue: ConfigIssue }) => (
  <KorvelErrorBanner variant={issue.severity} title={issue.title} message={issue.detail} />
);

interface Props {
  blockingOnly?: boolean;
  compact?: boolean;
}

/** Tells the operator of this build what is still to be set; nothing when all is there. */
export function KorvelConfigNotice({ blockingOnly = false, compact = false }: Props) {
  const issues = getAppConfigIssues().filter(issue => !blockingOnly || issue.severity === 'error');
  const [first] = issues;
  if (!first) return null;
  if (compact) return <Issue issue={first} />;
  return (
    <View style={styles.box}>
      <Text accessibilityRole="header" style={styles.heading}>
        {hasBlockingConfigIssues() ? 'Configuration requise' : 'À vérifier'}
      </Text>
      {issues.map(issue => (
        <Issue key={issue.id} issue={issue} />
      ))}
      <Text style={styles.guide}>Guide de mise en service : README.md</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    padding: spacing.lg,
    borderWidth: 1,
    borderColor: colors.border,
    borderRadius: radius.lg,
    backgroundColor: colors.surfaceMuted,
  },
  heading: {
    marginBottom: spacing.md,
    color: colors.textMuted,
    fontSize: 12,
    fontWeight: '700',
    textTransform: 'uppercase',
  },
  guide: { color: colors.textMuted, fontSize: 12, textDecorationLine: 'underline' },
});
