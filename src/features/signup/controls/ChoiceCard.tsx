/*
 * Draws a radio button as a whole card, with an optional icon, up to three texts and a check mark
 * once it is selected. It keeps no state: selected and onPress go through choiceTraits onto the
 * pressable, so the caller decides which card of a group is on.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { choiceTraits } from '@/design/choiceTraits';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { AUTH_XP, whiteAt } from '@/kits/auth/authLook';
import { PressableSpring } from '@/motion/PressableSpring';

interface Props {
  icon?: IconName;
  label: string;
  /** A small tag above the label. */
  tag?: string;
  /**
   * Read out as well as shown: the accessibility label joins label and hint with a comma, and
   * filter(Boolean) drops a missing or empty hint so that no comma trails. The tag isn't part of
   * that label.
   */
  hint?: string;
  /**
   * Drives the radio state, the gold border and background, the colour of the icon and the check
   * mark at the end.
   */
  selected: boolean;
  onPress: () => void;
  /**
   * Comes last in the style list, so it overrides the card's own styles and those of the selected
   * state.
   */
  style?: StyleProp<ViewStyle>;
}

/** One of a few choices that need a word of explanation. */
export const ChoiceCard = ({ icon, label, tag, hint, selected, onPress, style }: Props) => (
  <PressableSpring
    {...choiceTraits('radio', selected, onPress)}
    accessibilityLabel={[label, hint].filter(Boolean).join(', ')}
    haptic
    scaleTo={0.97}
    style={[styles.card, selected && styles.selected, style]}
  >
    {icon && <Icon name={icon} size={22} color={selected ? AUTH_XP.goldBright : AUTH_XP.textMuted} />}
    <View style={styles.texts}>
      {tag ? <KorvelText style={styles.tag}>{tag}</KorvelText> : null}
      <KorvelText style={styles.label}>{label}</KorvelText>
      {hint ? <KorvelText style={styles.hint}>{hint}</KorvelText> : null}
    </View>
    {selected && <Icon name="checkmark-circle" size={20} color={AUTH_XP.goldBright} />}
  </PressableSpring>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 52,
    paddingHorizontal: spacing.lg,
    paddingVertical: spacing.md,
    borderWidth: 1.5,
    borderColor: AUTH_XP.border,
    borderRadius: AUTH_XP.radiusMd,
    backgroundColor: AUTH_XP.inputBg,
  },
  selected: { borderColor: AUTH_XP.goldBright, backgroundColor: 'rgba(245, 208, 74, 0.12)' },
  texts: { flex: 1 },
  tag: {
    color: AUTH_XP.goldBright,
    fontSize: 10,
    lineHeight: 14,
    fontWeight: '800',
    letterSpacing: 1,
    textTransform: 'uppercase',
  },
  label: { color: AUTH_XP.text, fontSize: 15, lineHeight: 20, fontWeight: '800' },
  hint: { color: whiteAt(0.7), fontSize: 12, lineHeight: 17 },
});
