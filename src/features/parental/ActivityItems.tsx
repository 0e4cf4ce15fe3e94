import { StyleSheet, View } from 'react-native';
import { accentInk } from '@/design/colour';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import type { ActivityItem } from '@/services/guardians/parentalActivityService';

/** What a minor has done, one line each. */
export function ActivityItems({ items, badge }: { items: readonly ActivityItem[]; badge?: string }) {
  const colors = useThemeColors();
  const { success, successBg, warning } = colors;
  return items.map(({ key, title, meta, safe }) => (
    <View key={key} style={styles.row}>
      <View style={[styles.dot, { backgroundColor: safe ? success : warning }]} />
      <View style={styles.texts}>
        <KorvelText numberOfLines={2} style={styles.title}>
          {title}
        </KorvelText>
        <KorvelText variant="caption" muted>
          {meta}
        </KorvelText>
      </View>
      {badge && safe && (
        <View style={[styles.badge, { backgroundColor: successBg }]}>
          <KorvelText variant="caption" style={{ color: accentInk(success, colors) }}>
            {badge}
          </KorvelText>
        </View>
      )}
    </View>
  ));
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  dot: { width: 8, height: 8, borderRadius: 4 },
  texts: { flex: 1 },
  title: { fontSize: 15, lineHeight: 20, fontWeight: '600' },
  badge: { paddingHorizontal: spacing.sm, paddingVertical: 2, borderRadius: radius.pill },
});
