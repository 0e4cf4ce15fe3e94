/*
 * Turns a list of texts into chips, each of which hands its own text to onSelect. The chips are
 * built once per render, then placed in one of three containers: a column, a wrapping row or a
 * sideways strip. What happens to a chosen text is up to the caller.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ChipStrip } from '@/design/Chip';
import { KorvelText } from '@/design/KorvelText';
import { isDesktopWideLayout } from '@/design/page/layoutInsets';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import type { ChatLook } from './ChatBubble';

interface Props {
  look: ChatLook;
  texts: readonly string[];
  onSelect: (text: string) => void;
  /** One below the other, each at its full length; otherwise a line that scrolls sideways, or wraps for a mouse. */
  stacked?: boolean;
}

/** What somebody may ask with one tap. */
export function ChatSuggestions({ look, texts, onSelect, stacked }: Props) {
  // Read through the hook, so a resized window renders again and can change container.
  const isWide = isDesktopWideLayout(useWindowDimensions().width);
  // The text is also the React key, so the same text must not occur twice in the list.
  const chips = texts.map(text => (
    <PressableSpring
      key={text}
      accessibilityRole="button"
      haptic
      onPress={() => onSelect(text)}
      style={[styles.chip, !stacked && styles.slim, { backgroundColor: look.surface, borderColor: look.border }]}
    >
      <KorvelText variant="caption" numberOfLines={2} style={{ color: look.text }}>
        {text}
      </KorvelText>
    </PressableSpring>
  ));
  // Tested before the width, so stacked wins on a wide window too. These chips also go without the
  // 220 limit that slim sets.
  if (stacked) return <View style={styles.stack}>{chips}</View>;
  if (isWide) return <View style={styles.wrapped}>{chips}</View>;
  return <ChipStrip contentContainerStyle={styles.line}>{chips}</ChipStrip>;
}

const styles = StyleSheet.create({
  stack: { gap: spacing.sm },
  line: { paddingHorizontal: spacing.lg },
  wrapped: { ...PAGE_COLUMN, flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  chip: {
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    borderWidth: 1,
    borderRadius: radius.lg,
  },
  slim: { maxWidth: 220 },
});
