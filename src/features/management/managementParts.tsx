/** What the tabs of the team management are made of. */
import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip } from '@/design/Chip';
import { accentInk, readableInk } from '@/design/colour';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';

/**
 * The id and the active value share one type parameter, so comparing a tab with a value from
 * another set does not compile.
 */
interface TabProps<Id> {
  id: Id;
  label: string;
  active: Id;
  onPress: (id: Id) => void;
}

/**
 * Hands its own id to onPress, which lets a state setter be passed directly. It announces itself
 * as a radio button and so belongs inside a container with the radiogroup role.
 */
export function TabBtn<Id extends string>({ id, label, active, onPress }: TabProps<Id>) {
  const colors = useThemeColors();
  const isActive = id === active;
  // Both looks set a border colour, and the width is the same in either state, so selecting a tab
  // does not shift its neighbours.
  const look = isActive
    ? { backgroundColor: colors.brand, borderColor: accentInk(colors.brand, colors) }
    : { backgroundColor: colors.surface, borderColor: colors.border };
  return (
    <Chip role="radio" selected={isActive} onPress={() => onPress(id)} pillStyle={[styles.tab, look]}>
      <KorvelText
        variant="caption"
        style={[styles.bold, { color: isActive ? readableInk(colors.brand) : colors.text }]}
      >
        {label}
      </KorvelText>
    </Chip>
  );
}

/**
 * The accessible flag joins the figure and its label into one stop for a screen reader, which
 * would otherwise read them as two unrelated texts. Several of these in a row share its width
 * equally through flex.
 */
export function Kpi({ value, label }: { value: number; label: string }) {
  const { surface, border, text } = useThemeColors();
  return (
    <View accessible style={[styles.kpi, { backgroundColor: surface, borderColor: border }]}>
      <KorvelText style={[styles.figure, { color: text }]}>{value}</KorvelText>
      <KorvelText variant="caption" muted numberOfLines={1}>
        {label}
      </KorvelText>
    </View>
  );
}

interface RowProps {
  title: string;
  subtitle?: string;
  /**
   * Strings and numbers are wrapped in a text element by Row; anything else is rendered as given.
   */
  right?: ReactNode;
  /**
   * Its presence turns the whole row into a button.
   */
  onPress?: () => void;
}

export function Row({ title, subtitle, right, onPress }: RowProps) {
  const { border, text } = useThemeColors();
  const look = [styles.row, { borderColor: border }];
  // An empty subtitle, as left by joining no parts, has to become null, because React Native does
  // not accept bare strings outside a text element. The same rule explains the type check on the
  // right side, which also lets a count of 0 appear where a truthiness test would have dropped it.
  const content = (
    <>
      <View style={styles.texts}>
        <KorvelText style={[styles.bold, { color: text }]}>{title}</KorvelText>
        {subtitle ? (
          <KorvelText variant="caption" muted>
            {subtitle}
          </KorvelText>
        ) : null}
      </View>
      {typeof right === 'string' || typeof right === 'number' ? (
        <KorvelText variant="caption" style={styles.right}>
          {right}
        </KorvelText>
      ) : (
        right
      )}
    </>
  );
  // A row without an action stays a plain View, so it is neither pressable nor announced as a
  // button.
  if (!onPress) return <View style={look}>{content}</View>;
  return (
    <PressableSpring accessibilityRole="button" haptic onPress={() => onPress()} style={look}>
      {content}
    </PressableSpring>
  );
}

interface MiniProps {
  label: string;
  /** What a screen reader says where the label alone is ambiguous. */
  name?: string;
  onPress?: () => void;
  disabled?: boolean;
  /** Filled with the brand's colour. */
  primary?: boolean;
}

/**
 * The label is what is seen, and name replaces it for screen readers when given. The wrapper
 * around onPress discards the press event, so a handler with optional parameters, such as a search
 * function, is called without arguments. Disabling blocks the press and halves the opacity.
 */
export function MiniBtn({ label, name, onPress, disabled, primary }: MiniProps) {
  const colors = useThemeColors();
  // The brand fill needs a text colour computed from it, whereas the plain look has no background
  // and uses the theme's normal text colour.
  const look = primary
    ? { backgroundColor: colors.brand, borderColor: accentInk(colors.brand, colors) }
    : { borderColor: colors.borderStrong };
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={name}
      haptic
      disabled={disabled}
      onPress={() => onPress?.()}
      style={[styles.mini, look, disabled && styles.disabled]}
    >
      <KorvelText variant="caption" style={[styles.bold, { color: primary ? readableInk(colors.brand) : colors.text }]}>
        {label}
      </KorvelText>
    </PressableSpring>
  );
}

/**
 * The title is exposed as a header so that screen reader users can jump from card to card. The gap
 * applies between rendered children, so a card whose optional parts are absent leaves no hole.
 */
export function Card({ title, children }: PropsWithChildren<{ title: string }>) {
  const { surface, border } = useThemeColors();
  return (
    <View style={[styles.card, { backgroundColor: surface, borderColor: border }]}>
      <KorvelText variant="section" accessibilityRole="header">
        {title}
      </KorvelText>
      {children}
    </View>
  );
}

/**
 * Wraps onto further lines when the buttons do not fit the width.
 */
export const Buttons = ({ children }: PropsWithChildren) => <View style={styles.buttons}>{children}</View>;

/**
 * Rows and small buttons take their minimum height from the touch target, so a short label does
 * not shrink the area to tap. The 45% limit on the right text leaves the title room to stay
 * readable.
 */
const styles = StyleSheet.create({
  bold: { fontWeight: '700' },
  tab: { borderWidth: 1 },
  kpi: { flex: 1, alignItems: 'center', padding: spacing.md, borderWidth: 1, borderRadius: radius.lg },
  figure: { fontSize: 24, fontWeight: '800', lineHeight: 30 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: TOUCH_TARGET,
    paddingVertical: spacing.sm,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  texts: { flex: 1, gap: 2 },
  right: { maxWidth: '45%', textAlign: 'right' },
  mini: {
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  disabled: { opacity: 0.5 },
  card: { gap: spacing.md, padding: spacing.lg, borderWidth: 1, borderRadius: radius.lg },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
