/*
 * Shows the president's assistant under a heading, and gives its panel the club's workspace with
 * the insights drawn from it.
 */
import { StyleSheet, View } from 'react-native';
import { PresidentAiPanel } from '@/features/assistants/PresidentAiPanel';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { PresidentText } from '@/kits/president/components/PresidentText';
import { presidentLayout, presidentSpace } from '@/kits/president/look/presidentTokens';
import { buildPresidentHealth } from '../health/presidentHealth';

export function PresidentAiScreen() {
  // The panel's two props come from this one value, so the insights agree with the counts beside
  // them. They are built again at each render, as a new array.
  const workspace = useClubWorkspace();
  return (
    <View style={styles.page}>
      <PresidentText variant="label" champagne style={styles.bold}>
        IA exécutive
      </PresidentText>
      <PresidentText variant="h1" accessibilityRole="header" style={styles.bold}>
        Assistant Président
      </PresidentText>
      <PresidentAiPanel workspace={workspace} insights={buildPresidentHealth(workspace).insights} />
    </View>
  );
}

/**
 * `flex: 1` makes the page fill its parent's height; it has no scroll view of its own.
 */
const styles = StyleSheet.create({
  page: {
    flex: 1,
    gap: presidentSpace.sm,
    paddingHorizontal: presidentLayout.pageGutter,
    paddingTop: presidentLayout.contentTop,
  },
  bold: { fontWeight: '800' },
});
