/*
 * Turns a list of suggested replies into a strip of chips. Pressing one hands its text to onSelect
 * and does nothing more: the rail neither sends it nor remembers the choice, so the caller decides
 * what becomes of it. Without replies it draws nothing.
 */
import { StyleSheet, View } from 'react-native';
import { ChipStrip } from '@/design/Chip';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { useIsLowWindow } from '@/design/page/pageLayout';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useAccentInk } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';
import type { ChatQuickReply } from '@/services/brain/quickReplies';

interface Props {
  replies: readonly ChatQuickReply[];
  onSelect: (text: string) => void;
}

/** Replies that a tap puts into the composer. */
export function ChatQuickReplyRail({ replies, onSelect }: Props) {
  const colors = useThemeColors();
  const ink = useAccentInk();
  // In a low window the visible heading is dropped, while the group keeps the same words as its
  // aria-label.
  const isLow = useIsLowWindow();
  // Stands below the hooks, which must run in the same order on every render, with or without
  // replies.
  if (replies.length === 0) return null;
  return (
    <View role="group" aria-label="Réponses rapides" style={styles.rail}>
      {!isLow && (
        <KorvelText variant="eyebrow" muted>
          Réponses rapides
        </KorvelText>
      )}
      <ChipStrip>
        {replies.map(({ id, text, icon }) => (
          <PressableSpring
            key={id}
            accessibilityRole="button"
            haptic
            onPress={() => onSelect(text)}
            style={[styles.chip, { backgroundColor: colors.surface, borderColor: colors.border }]}
          >
            <View style={[styles.icon, { backgroundColor: colors.accentSoft }]}>
              <Icon name={icon} size={14} color={ink} />
            </View>
            <KorvelText variant="caption" numberOfLines={2} style={[styles.text, { color: colors.text }]}>
              {text}
            </KorvelText>
          </PressableSpring>
        ))}
      </ChipStrip>
    </View>
  );
}

/**
 * A chip is at most 220 wide, and its text shrinks beside the fixed icon of 26. The minimum height
 * keeps a one-line reply a full touch target.
 */
const styles = StyleSheet.create({
  rail: { gap: spacing.xs, paddingBottom: spacing.sm },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    maxWidth: 220,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.sm,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.md,
  },
  icon: { alignItems: 'center', justifyContent: 'center', width: 26, height: 26, borderRadius: radius.sm },
  text: { flexShrink: 1 },
});
