import { StyleSheet, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { colors, radius, spacing } from '@/design/tokens';

/** On what we made up to show the pole before it has data. */
export const ExampleTag = ({ label = 'Exemple' }: { label?: string }) => (
  <View style={styles.tag}>
    <KorvelText variant="caption">{label}</KorvelText>
  </View>
);

const styles = StyleSheet.create({
  tag: {
    alignSelf: 'center',
    paddingHorizontal: spacing.sm,
    paddingVertical: 1,
    borderWidth: 1,
    borderColor: colors.borderStrong,
    borderRadius: radius.pill,
  },
});
