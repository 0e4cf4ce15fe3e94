/*
 * Draws one pill per distinct text, in a row that wraps, with the soft colour of the coach theme
 * behind each.
 */
import { StyleSheet, View } from 'react-native';
import { radius, spacing } from '@/design/tokens';
import { CoachText } from '@/kits/coach/components/CoachText';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';

/** Short texts side by side, such as a coach's specialties or an event's categories. */
export function CoachTags({ texts }: { texts: readonly string[] }) {
  const { soft } = useCoachTokens();
  // The Set drops repeats and keeps first places: ['U17', 'Gardien', 'U17'] gives U17, Gardien.
  // Each text is also its React key, so repeats would clash.
  return (
    <View style={styles.row}>
      {[...new Set(texts)].map(text => (
        <View key={text} style={[styles.tag, { backgroundColor: soft }]}>
          <CoachText variant="caption" accent>
            {text}
          </CoachText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.xs },
  tag: { paddingHorizontal: spacing.md, paddingVertical: spacing.xs, borderRadius: radius.pill },
});
