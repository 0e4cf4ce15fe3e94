/*
 * Draws one club announcement as a card with its title, text, author and date. It keeps no state:
 * the caller decides through its props whether the announcement can be removed and when the button
 * is blocked.
 */
import { StyleSheet, View } from 'react-native';
import type { ClubAnnouncement } from '@/core/records/clubAnnouncement';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { formatDate } from '@/i18n/format';
import { PressableSpring } from '@/motion/PressableSpring';

interface Props {
  announcement: ClubAnnouncement;
  /**
   * Disables the button while a removal runs, but leaves it in place so the heading doesn't shift.
   */
  isRemoving?: boolean;
  /**
   * Without it there is no button, and the title takes the whole row.
   */
  onRemove?: () => void;
}

export function AnnouncementCard({ announcement, isRemoving, onRemove }: Props) {
  const { title, body, author_name, created_at } = announcement;
  // These depend on the theme, so they are added at render to the fixed styles below.
  const { surface, border, text } = useThemeColors();
  return (
    <View style={[styles.card, { backgroundColor: surface, borderColor: border }]}>
      <View style={styles.heading}>
        <KorvelText style={[styles.title, { color: text }]}>{title}</KorvelText>
        {onRemove && (
          <PressableSpring
            accessibilityRole="button"
            accessibilityLabel={`Supprimer « ${title} »`}
            disabled={isRemoving}
            onPress={onRemove}
            style={styles.remove}
          >
            <KorvelText variant="caption" accent>
              Suppr.
            </KorvelText>
          </PressableSpring>
        )}
      </View>
      <KorvelText>{body}</KorvelText>
      <KorvelText variant="caption" muted>{`${author_name} · ${formatDate(created_at, 'numeric')}`}</KorvelText>
    </View>
  );
}

/**
 * The remove button keeps its full touch height, but its negative vertical margins take twice
 * spacing.sm off the room it claims, so it stretches the heading less.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.sm, padding: spacing.lg, borderWidth: 1, borderRadius: radius.lg },
  heading: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  title: { flex: 1, fontWeight: '800' },
  remove: {
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    marginVertical: -spacing.sm,
    paddingHorizontal: spacing.sm,
  },
});
