/*
 * Makes a line of text pressable, with optional quiet words before the part that looks like a
 * link. Both parts sit in one text, so they wrap as a sentence, and both belong to the touch
 * target and to the name that screen readers speak.
 */
import { Platform, StyleSheet } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import { AUTH_XP } from './authLook';

/** In a browser, a link without an `href` can't be activated by keyboard. */
export const LINK_ROLE = Platform.OS === 'web' ? 'button' : 'link';

/**
 * `alignSelf` takes flex names where `textAlign` takes sides. The link needs both: one places it
 * in its column, the other places its lines when they wrap.
 */
const ALIGNMENTS = { left: 'flex-start', center: 'center', right: 'flex-end' } as const;

interface Props {
  label: string;
  onPress: () => void;
  /** Quieter words before the label. */
  leading?: string;
  align?: keyof typeof ALIGNMENTS;
  /**
   * Leaves the label in the grey of the `leading` words, without the bold.
   */
  muted?: boolean;
  disabled?: boolean;
}

/**
 * `onPress` is called with no argument, so a handler with optional parameters doesn't receive the
 * press event.
 */
export function AuthLink({ label, onPress, leading, align = 'left', muted = false, disabled = false }: Props) {
  return (
    <PressableSpring
      accessibilityRole={LINK_ROLE}
      accessibilityLabel={leading ? `${leading} ${label}` : label}
      disabled={disabled}
      onPress={() => onPress()}
      style={[styles.link, { alignSelf: ALIGNMENTS[align] }]}
    >
      <KorvelText style={[styles.quiet, { textAlign: align }]}>
        {leading ? `${leading} ` : null}
        <KorvelText style={[styles.quiet, !muted && styles.bright]}>{label}</KorvelText>
      </KorvelText>
    </PressableSpring>
  );
}

const styles = StyleSheet.create({
  link: { justifyContent: 'center', minWidth: TOUCH_TARGET, minHeight: TOUCH_TARGET, paddingVertical: spacing.sm },
  quiet: { color: AUTH_XP.textMuted, fontSize: 14, lineHeight: 20 },
  bright: { color: AUTH_XP.goldBright, fontWeight: '600' },
});
