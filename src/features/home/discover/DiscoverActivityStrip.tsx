/*
 * Shows a few mercato posts as a row of chips that scrolls sideways, or a spinner while they load.
 * The posts are neither sorted nor filtered here, so the caller's order decides which ones are
 * seen. An empty list gives an empty row with no message.
 */
import { ActivityIndicator, ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import type { RecruitmentPost } from '@/core/records/recruitment';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { formatTimeAgo } from '@/i18n/format';
import { PressableSpring } from '@/motion/PressableSpring';

interface Props {
  posts: readonly RecruitmentPost[];
  loading: boolean;
  /**
   * Gets no post, so the caller can't tell which chip was pressed.
   */
  onPress: () => void;
}

const MOST_POSTS = 6;

/** The newest open posts of the mercato. */
export function DiscoverActivityStrip({ posts, loading, onPress }: Props) {
  const { surface, border, textMuted } = useThemeColors();
  // 44% of the window, at most 168: a window of 360 gives 158, one of 400 would give 176 and is
  // held to 168. It is read before the early return because hooks must run on every render.
  const width = Math.min(168, Math.round(0.44 * useWindowDimensions().width));
  if (loading) return <ActivityIndicator color={textMuted} style={styles.spinner} />;
  return (
    <ScrollView
      horizontal
      nestedScrollEnabled
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.row}
    >
      {posts.slice(0, MOST_POSTS).map(({ id, title, position, club_name, created_at }) => (
        <PressableSpring
          key={id}
          accessibilityRole="button"
          onPress={() => onPress()}
          style={[styles.chip, { width, backgroundColor: surface, borderColor: border }]}
        >
          <KorvelText variant="eyebrow">Mercato</KorvelText>
          <KorvelText variant="caption" numberOfLines={1} style={styles.title}>
            {title || position}
          </KorvelText>
          <KorvelText variant="caption" muted numberOfLines={1}>
            {`${club_name} · ${formatTimeAgo(created_at)}`}
          </KorvelText>
        </PressableSpring>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  spinner: { paddingVertical: spacing.lg },
  row: { gap: spacing.sm },
  chip: { gap: 2, padding: spacing.md, borderWidth: 1, borderRadius: radius.md },
  title: { color: '#FFFFFF', fontWeight: '800' },
});
