import { StyleSheet, View } from 'react-native';
import { ChipStrip } from '@/design/Chip';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import type { ChatLook } from './ChatBubble';

interface Props {
  look: ChatLook;
  texts: readonly string[];
  onSelect: (text: string) => void;
  /** One below the other, each at its full length; otherwise a line that scrolls sideways. */
  stacked?: boolean;
}

/** What somebody may ask with one tap. */
export function ChatSuggestions({ look, texts, onSelect, stacked }: Props) {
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
  return stacked ? (
    <View style={styles.stack}>{chips}</View>
  ) : (
    <ChipStrip contentContainerStyle={styles.line}>{chips}</ChipStrip>
  );
}

const styles = StyleSheet.create({
  stack: { gap: spacing.sm },
  line: { paddingHorizontal: spacing.lg },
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
