/*
 * Shows previews of reels as a strip of cards that scrolls sideways, each with a video icon as its
 * cover above the author and the tag. The cards and the link beside the title all call the same
 * callback.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useAccentInk } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';
import type { ReelPreview } from '@/services/brain/brainOutput';
import { HorizontalStrip, TextLink } from './HorizontalStrip';

interface Props {
  items: readonly ReelPreview[];
  /**
   * It isn't told which reel was pressed, so it can only open something common to them all.
   */
  onPress: () => void;
}

export function ReelsPreviewStrip({ items, onPress }: Props) {
  const { surfaceMuted } = useThemeColors();
  const ink = useAccentInk();
  // With no reels the whole strip goes, title and link included. The check comes after the hooks
  // so that their order never changes.
  if (items.length === 0) return null;
  return (
    <HorizontalStrip title="Réels pour vous" beside={<TextLink label="Voir tout" onPress={onPress} />}>
      {items.map(({ id, author, tag }) => (
        <PressableSpring
          key={id}
          accessibilityRole="button"
          scaleTo={0.97}
          onPress={() => onPress()}
          style={styles.card}
        >
          <View style={[styles.cover, { backgroundColor: surfaceMuted }]}>
            <Icon name="videocam" size={28} color={ink} />
          </View>
          <KorvelText variant="caption" numberOfLines={1} style={styles.author}>
            {author}
          </KorvelText>
          <KorvelText variant="caption" muted numberOfLines={1}>
            {tag}
          </KorvelText>
        </PressableSpring>
      ))}
    </HorizontalStrip>
  );
}

/**
 * Fixed sizes and single-line texts keep the cards alike, however long an author's name is.
 */
const styles = StyleSheet.create({
  card: { width: 140 },
  cover: {
    alignItems: 'center',
    justifyContent: 'center',
    height: 180,
    marginBottom: spacing.xs,
    borderRadius: radius.md,
  },
  author: { fontWeight: '700' },
});
