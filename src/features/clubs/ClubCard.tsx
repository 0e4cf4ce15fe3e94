/*
 * Draws a club as a row with its crest, its name, some captions and an optional element at the
 * end. The caller decides what the captions say and what a press does; the card itself only
 * chooses between a plain view and a pressable one, with the same content and look.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Club } from '@/core/records/club';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';
import { ClubCrest } from './ClubCrest';

interface Props {
  club: Club;
  /** Below the name; empty ones are left out. */
  lines: readonly string[];
  /**
   * Rendered as it is after the texts, so a `false` from a condition draws nothing.
   */
  trailing?: ReactNode;
  /**
   * Dims the card in either form, but has a press to block only where `onPress` is given.
   */
  disabled?: boolean;
  onPress?: () => void;
}

/** A club in a list. */
export function ClubCard({ club, lines, trailing, disabled, onPress }: Props) {
  const { surface, border, text } = useThemeColors();
  const look = [styles.card, { backgroundColor: surface, borderColor: border }, disabled && styles.disabled];
  const content = (
    <>
      <ClubCrest club={club} />
      <View style={styles.texts}>
        <KorvelText style={[styles.name, { color: text }]}>{club.name}</KorvelText>
        {lines.filter(Boolean).map(line => (
          <KorvelText key={line} variant="caption" muted>
            {line}
          </KorvelText>
        ))}
      </View>
      {trailing}
    </>
  );
  // Without a handler the card must not present itself as a button to assistive technology.
  if (!onPress) return <View style={look}>{content}</View>;
  return (
    <PressableSpring
      accessibilityRole="button"
      haptic
      scaleTo={0.98}
      disabled={disabled}
      onPress={() => onPress()}
      style={look}
    >
      {content}
    </PressableSpring>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: TOUCH_TARGET,
    padding: spacing.md,
    borderWidth: 1,
    borderRadius: radius.lg,
  },
  disabled: { opacity: 0.6 },
  texts: { flex: 1, gap: 2 },
  name: { fontWeight: '700' },
});
