/*
 * Shows what is missing from the build's configuration, as a full box or as a single banner. The
 * issues are read afresh on each render, filtered by severity, and drawn as banners in the order
 * they come. Nothing is rendered when the filter leaves none, so a parent can place the notice
 * without a condition.
 */
import { StyleSheet, View } from 'react-native';
import { type ConfigIssue, getAppConfigIssues, hasBlockingConfigIssues } from '@/core/backend/configIssues';
import { KorvelErrorBanner } from '@/design/KorvelErrorBanner';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';

/**
 * The severity doubles as the banner's variant, so a new severity needs a variant of the same
 * name.
 */
const Issue = ({ issue }: { issue: ConfigIssue }) => (
  <KorvelErrorBanner variant={issue.severity} title={issue.title} message={issue.detail} />
);

interface Props {
  /**
   * Keeps only issues of severity 'error'; a build with mere warnings then shows nothing.
   */
  blockingOnly?: boolean;
  /**
   * Shows the first remaining issue without box, heading or guide. With blockingOnly as well, that
   * is the first error.
   */
  compact?: boolean;
}

/** Tells the operator of this build what is still to be set; nothing when all is there. */
export function KorvelConfigNotice({ blockingOnly = false, compact = false }: Props) {
  const colors = useThemeColors();
  const issues = getAppConfigIssues().filter(issue => !blockingOnly || issue.severity === 'error');
  const [first] = issues;
  // Has to precede both layouts: it hides an empty box and narrows first for the compact one.
  if (!first) return null;
  if (compact) return <Issue issue={first} />;
  return (
    <View style={[styles.box, { backgroundColor: colors.surfaceMuted, borderColor: colors.border }]}>
      <KorvelText variant="caption" accessibilityRole="header" style={styles.heading}>
        {hasBlockingConfigIssues() ? 'Configuration requise' : 'À vérifier'}
      </KorvelText>
      {issues.map(issue => (
        <Issue key={issue.id} issue={issue} />
      ))}
      <KorvelText variant="caption" style={styles.guide}>
        Guide de mise en service : README.md
      </KorvelText>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { padding: spacing.lg, borderWidth: 1, borderRadius: radius.lg },
  heading: { marginBottom: spacing.md, fontWeight: '700', textTransform: 'uppercase' },
  guide: { textDecorationLine: 'underline' },
});
