/*
 * Draws a message on a card in the coach's surface colour, with up to two muted captions below it,
 * the secondary text before the footnote. A missing or empty caption is left out. `style` comes
 * last, so the caller can override the card's padding and background.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { radius, spacing } from '@/design/tokens';
import { CoachText } from '@/kits/coach/components/CoachText';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';

interface Props {
  message: string;
  secondary?: string;
  footnote?: string;
  style?: StyleProp<ViewStyle>;
}

/** What the assistant says about a match, in the coach's look. */
export function CoachAiMessage({ message, secondary, footnote, style }: Props) {
  const { surface } = useCoachTokens();
  return (
    <View style={[styles.card, { backgroundColor: surface }, style]}>
      <CoachText>{message}</CoachText>
      {[secondary, footnote].map(text =>
        text ? (
          <CoachText key={text} variant="caption" muted>
            {text}
          </CoachText>
        ) : null,
      )}
    </View>
  );
}

const styles = StyleSheet.create({ card: { gap: spacing.sm, padding: spacing.md, borderRadius: radius.lg } });
