/*
 * Draws a section's heading: a short bar in the signal colour, the title as an accessibility
 * header, and a muted subtitle.
 */
import { StyleSheet, View } from 'react-native';
import { spacing } from '@/design/tokens';
import { useCarpoolUi } from '../look/CarpoolUiProvider';
import { CarpoolText } from './CarpoolText';

/**
 * The hook call sits inside the JSX, so the bar can't be made conditional without breaking the
 * order of hooks.
 */
export const CarpoolSectionIntro = ({ title, subtitle }: { title: string; subtitle: string }) => (
  <View style={styles.intro}>
    <View style={[styles.rule, { backgroundColor: useCarpoolUi().signal }]} />
    <CarpoolText variant="section" accessibilityRole="header">
      {title}
    </CarpoolText>
    <CarpoolText variant="caption" ink="inkMuted">
      {subtitle}
    </CarpoolText>
  </View>
);

const styles = StyleSheet.create({
  intro: { gap: spacing.xs },
  rule: { width: 40, height: 4, marginBottom: spacing.xs, borderRadius: 2 },
});
