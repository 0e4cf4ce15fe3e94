/** What the profile hub is made of, in the player's own colours. */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { accentInk, readableInk, withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelText } from '@/design/KorvelText';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { PLAYER_DARK, PLAYER_DARK_RADIUS } from '@/design/playerThemeColors';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';

/**
 * One figure over its label. Each stat has `flex: 1`, so stats side by side in a row share its
 * width equally, whatever the length of their values. A value of 0 is still drawn, because it is
 * rendered as text and not tested first.
 */
export const SocialStat = ({ label, value }: { label: string; value: string | number }) => (
  <View style={styles.stat}>
    <KorvelText style={styles.statValue}>{value}</KorvelText>
    <KorvelText variant="caption" style={styles.statLabel}>
      {label}
    </KorvelText>
  </View>
);

/**
 * The accent colours are not among the props: the card reads them from the player's theme itself,
 * so a caller can't give one section a colour of its own.
 */
interface SectionProps {
  kicker: string;
  title: string;
  /** Shown only with `onAction`. */
  actionLabel?: string;
  /**
   * Needs `actionLabel` as well: a handler without a label, or with an empty one, draws no button.
   */
  onAction?: () => void;
  children: ReactNode;
}

/**
 * Puts a head over free content. The texts in the head take the width left over, which pushes the
 * action to the far end and makes a long title wrap instead of shoving the button out. The action
 * is two layers: the outer pressable has the minimum touch height, the inner pill is the smaller
 * shape one sees. Merging them would either shrink the touch area or swell the pill.
 */
export function SectionCard({ kicker, title, actionLabel, onAction, children }: SectionProps) {
  // Texts pass through `accentInk` before they take an accent colour, while `accentSoft` goes
  // straight to the background. Keep that split when adding an element, as a player's palette can
  // change both.
  const { accent, accentAlt, accentSoft } = usePlayerThemeColors();
  return (
    <View style={styles.card}>
      <View style={styles.cardHead}>
        <View style={styles.fill}>
          <KorvelText variant="caption" style={[styles.kicker, { color: accentInk(accent) }]}>
            {kicker}
          </KorvelText>
          <KorvelText variant="section" accessibilityRole="header" style={styles.text}>
            {title}
          </KorvelText>
        </View>
        {actionLabel && onAction ? (
          <PressableSpring accessibilityRole="button" haptic onPress={onAction} style={styles.actionTarget}>
            <View style={[styles.action, { backgroundColor: accentSoft, borderColor: withAlpha(accent, 0.4) }]}>
              <KorvelText variant="caption" style={{ color: accentInk(accentAlt) }}>
                {actionLabel}
              </KorvelText>
            </View>
          </PressableSpring>
        ) : null}
      </View>
      {children}
    </View>
  );
}

/**
 * `label` and `value` do double duty: they are drawn, and joined they form the row's accessibility
 * label, so both should make sense when read aloud.
 */
interface GoalProps {
  icon: IconName;
  label: string;
  value: string;
  /**
   * A third line under the value. Undefined or an empty string leaves the line out, and it is not
   * part of the accessibility label.
   */
  hint?: string;
  /**
   * Decides whether the row is a way to somewhere: without it the pressable is disabled and the
   * chevron is gone, so the row merely informs.
   */
  onPress?: () => void;
}

/**
 * The same pressable serves both kinds of row, so their layout stays equal whether or not they
 * lead anywhere. With the label "Buts" and the value "3/10", the accessibility label is "Buts,
 * 3/10".
 */
export function GoalRow({ icon, label, value, hint, onPress }: GoalProps) {
  const { accentAlt, accentSoft } = usePlayerThemeColors();
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={`${label}, ${value}`}
      disabled={!onPress}
      haptic
      onPress={onPress}
      style={styles.goal}
    >
      <View style={[styles.tile, { backgroundColor: accentSoft }]}>
        <Icon name={icon} size={18} color={accentInk(accentAlt)} />
      </View>
      <View style={styles.fill}>
        <KorvelText variant="caption" style={styles.goalLabel}>
          {label}
        </KorvelText>
        <KorvelText style={styles.goalValue}>{value}</KorvelText>
        {hint ? (
          <KorvelText variant="caption" style={styles.goalHint}>
            {hint}
          </KorvelText>
        ) : null}
      </View>
      {onPress ? <Icon name="chevron-forward" size={18} color={PLAYER_DARK.textMuted} /> : null}
    </PressableSpring>
  );
}

/**
 * Unlike a goal row, a button must have a handler; there is no disabled form.
 */
interface ButtonProps {
  icon: IconName;
  label: string;
  /**
   * Picks the solid form for a main action. Left out, the button takes the soft, outlined look.
   */
  filled?: boolean;
  onPress: () => void;
}

/**
 * Draws two looks from one layout. The border is there in both, in the accent itself when filled,
 * so that a filled and a soft button side by side have the same size.
 */
export function HubButton({ icon, label, filled = false, onPress }: ButtonProps) {
  const { accent, accentAlt, accentSoft } = usePlayerThemeColors();
  // The ink follows the background it lies on: a filled button is painted in the accent, so the
  // ink is derived from that same colour; a soft one takes the second accent. Icon and text share
  // the result, and changing one background means changing its ink here too.
  const ink = filled ? readableInk(accent) : accentInk(accentAlt);
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={label}
      haptic
      onPress={onPress}
      style={[
        styles.button,
        filled
          ? { backgroundColor: accent, borderColor: accent }
          : { backgroundColor: accentSoft, borderColor: withAlpha(accent, 0.4) },
      ]}
    >
      <Icon name={icon} size={18} variant={filled ? 'filled' : 'outline'} color={ink} />
      <KorvelText variant="caption" numberOfLines={1} style={[styles.buttonText, { color: ink }]}>
        {label}
      </KorvelText>
    </PressableSpring>
  );
}

/** The way to the colour settings. */
export function ColourShortcut({ onPress }: { onPress: () => void }) {
  // The accent colours come from the same theme hook as the other parts, so this row shows the
  // palette it leads to changing.
  const { accent, accentAlt, accentSoft } = usePlayerThemeColors();
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel="Personnaliser mes couleurs"
      haptic
      onPress={onPress}
      style={[styles.shortcut, { backgroundColor: accentSoft, borderColor: withAlpha(accent, 0.33) }]}
    >
      <Icon name="tune" size={20} color={accentInk(accentAlt)} />
      <View style={styles.fill}>
        <KorvelText style={styles.goalValue}>Personnaliser mes couleurs</KorvelText>
        <KorvelText variant="caption" style={styles.muted}>
          Korvel, club ou palette perso
        </KorvelText>
      </View>
      <Icon name="chevron-forward" size={18} color={PLAYER_DARK.textMuted} />
    </PressableSpring>
  );
}

/**
 * Holds what does not depend on the player's palette; accent colours are added inline, since they
 * are known at render time only. Buttons start from a basis of 150 and grow: in a wrapping row 320
 * wide with a gap of 8, two need 308 and grow to 156 each, while a third moves to the next line.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  text: { color: PLAYER_DARK.text },
  muted: { color: PLAYER_DARK.textMuted },
  stat: { flex: 1, alignItems: 'center' },
  statValue: { fontSize: 18, lineHeight: 23, fontWeight: '700', color: PLAYER_DARK.text },
  statLabel: {
    fontSize: 10,
    lineHeight: 14,
    letterSpacing: 0.6,
    textTransform: 'uppercase',
    color: PLAYER_DARK.textMuted,
  },
  card: {
    gap: spacing.md,
    padding: spacing.lg,
    backgroundColor: PLAYER_DARK.surfaceRaised,
    borderWidth: 1,
    borderColor: PLAYER_DARK.border,
    borderRadius: PLAYER_DARK_RADIUS.card,
  },
  cardHead: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  kicker: { fontSize: 10, lineHeight: 14, letterSpacing: 1.6 },
  actionTarget: { justifyContent: 'center', minHeight: TOUCH_TARGET, borderRadius: radius.pill },
  action: { paddingVertical: 6, paddingHorizontal: spacing.md, borderWidth: 1, borderRadius: radius.pill },
  goal: { flexDirection: 'row', alignItems: 'center', gap: spacing.md, minHeight: 52, borderRadius: radius.sm },
  tile: { alignItems: 'center', justifyContent: 'center', width: 36, height: 36, borderRadius: radius.sm },
  goalLabel: { fontSize: 10, lineHeight: 14, textTransform: 'uppercase', color: PLAYER_DARK.textMuted },
  goalValue: { fontSize: 14, lineHeight: 19, fontWeight: '700', color: PLAYER_DARK.text },
  goalHint: { fontSize: 11, lineHeight: 14, color: PLAYER_DARK.textDim },
  button: {
    flexGrow: 1,
    flexBasis: 150,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    minHeight: 48,
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  buttonText: { fontSize: 13, fontWeight: '800' },
  shortcut: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 60,
    padding: spacing.lg,
    borderWidth: 1,
    borderRadius: PLAYER_DARK_RADIUS.card,
  },
});
