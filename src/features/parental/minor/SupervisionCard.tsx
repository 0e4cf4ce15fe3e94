/*
 * Draws the building blocks of a supervision page: a titled group with an optional action beside
 * its heading, and a card that is either plain or pressable along its line. Both hold no state and
 * work from their props and the theme. The card builds its inner row first and then picks the
 * wrapper for it, so the two kinds share one layout.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FOCUS_RING_INSIDE } from '@/design/focusRing';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useAccentInk } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';

interface SectionProps {
  title: string;
  /**
   * Left out, the heading holds the title alone.
   */
  link?: { label: string; onPress: () => void };
  children: ReactNode;
}

export const Section = ({ title, link, children }: SectionProps) => (
  <View style={styles.section}>
    <View style={styles.heading}>
      <KorvelText variant="section" accessibilityRole="header" style={styles.texts}>
        {title}
      </KorvelText>
      {link && (
        <PressableSpring accessibilityRole="button" haptic onPress={() => link.onPress()} style={styles.link}>
          <KorvelText variant="caption" accent>
            {link.label}
          </KorvelText>
        </PressableSpring>
      )}
    </View>
    {children}
  </View>
);

interface CardProps {
  icon: IconName;
  title: string;
  text: string;
  /** Opens something; the card then ends with a chevron. */
  onPress?: () => void;
  /** A control of its own, beside what is pressed. */
  aside?: ReactNode;
}

/** One line about the supervision: an icon, what it is, and where it stands. */
export function SupervisionCard({ icon, title, text, onPress, aside }: CardProps) {
  const ink = useAccentInk();
  const { textMuted, surfaceMuted } = useThemeColors();
  // Used by both branches below, so that the icon square and the texts can't drift apart. The
  // chevron hangs on the same `onPress` that makes the line pressable.
  const content = (
    <>
      <View style={[styles.square, { backgroundColor: surfaceMuted }]}>
        <Icon name={icon} size={20} color={ink} />
      </View>
      <View style={styles.texts}>
        <KorvelText style={styles.title}>{title}</KorvelText>
        <KorvelText variant="caption" muted>
          {text}
        </KorvelText>
      </View>
      {onPress && <Icon name="chevron-forward" size={16} color={textMuted} />}
    </>
  );
  // `aside` is a sibling of the pressable and not its child, so a tap on that control doesn't also
  // fire `onPress`. Without `onPress` the line is a plain view and isn't announced as a button.
  return (
    <KorvelSurface variant="module" style={styles.card}>
      {onPress ? (
        <PressableSpring accessibilityRole="button" haptic scaleTo={0.98} onPress={() => onPress()} style={styles.line}>
          {content}
        </PressableSpring>
      ) : (
        <View style={styles.line}>{content}</View>
      )}
      {aside}
    </KorvelSurface>
  );
}

/**
 * The link keeps a height of 44 for the finger, and its negative vertical margins stop it from
 * stretching the heading by as much. `flex: 1` on `line` and `texts` gives them the spare width.
 */
const styles = StyleSheet.create({
  section: { gap: spacing.md },
  heading: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  link: { justifyContent: 'center', minHeight: 44, marginVertical: -spacing.md, paddingHorizontal: spacing.sm },
  card: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, padding: spacing.md },
  line: { ...FOCUS_RING_INSIDE, flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 44 },
  square: { alignItems: 'center', justifyContent: 'center', width: 40, height: 40, borderRadius: radius.md },
  texts: { flex: 1 },
  title: { fontWeight: '700' },
});
