/*
 * Lets people choose one option from a list that unfolds under its trigger. In normal use the
 * caller owns the selection through `value`; with `resetOnSelect` the component holds the latest
 * pick itself for a moment and ignores `value`. Both routes end in a single `selected` option,
 * which feeds the trigger's text, its accessible name and the marked row. A pick goes through
 * `pick`, which restores focus, reports the id and closes the list.
 */
import { useEffect, useRef, useState } from 'react';
import { Pressable, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { boxShadow } from './boxShadow';
import { accentInk } from './colour';
import { FOCUS_RING_INSIDE } from './focusRing';
import { Icon } from './Icon';
import { KorvelSurface } from './KorvelSurface';
import { KorvelText } from './KorvelText';
import { perTheme } from './perTheme';
import { radius, shadows, spacing } from './tokens';
import { useThemeColors } from './useThemedScreen';

const MOMENTARY_PICK_MS = 400;

export interface SelectOption<Id extends string = string> {
  id: Id;
  label: string;
  /** A second, muted line. */
  hint?: string;
}

interface Props<Id extends string> {
  label?: string;
  placeholder: string;
  options: readonly SelectOption<Id>[];
  /**
   * When this is missing or matches no option, the trigger shows the placeholder and no row is
   * checked.
   */
  value?: Id;
  /** Called on every pick, even of the option that is already selected. */
  onChange: (id: Id) => void;
  /** A one-shot picker: it shows the pick for a moment, then the placeholder again, whatever `value` says. */
  resetOnSelect?: boolean;
  /** Keeps the screen's margins on its left and right. */
  inset?: boolean;
}

/**
 * Returns the id held at the moment, or undefined, along with a function that starts a new moment.
 */
function useMomentaryPick<Id>() {
  // Wrapped in an object, so that picking the same option again restarts the timer.
  const [pick, setPick] = useState<{ id: Id }>();
  // A new pick runs the cleanup first, so the old timer cannot cut the new pick short: picks at 0
  // and 300 ms end at 700 ms, not at 400. The cleanup also stops the timer on unmount.
  useEffect(() => {
    if (!pick) return;
    const timer = setTimeout(() => setPick(undefined), MOMENTARY_PICK_MS);
    return () => clearTimeout(timer);
  }, [pick]);
  return [pick?.id, (id: Id) => setPick({ id })] as const;
}

/**
 * `style` and `numberOfLines` go to the label alone. The trigger limits its label to one line,
 * while the rows set no limit and let long names wrap.
 */
function Lines(props: { label: string; hint?: string; style: StyleProp<TextStyle>; numberOfLines?: number }) {
  const { label, hint, ...labelProps } = props;
  return (
    <View style={{ flex: 1 }}>
      <KorvelText {...labelProps}>{label}</KorvelText>
      {hint ? (
        <KorvelText variant="caption" muted numberOfLines={1}>
          {hint}
        </KorvelText>
      ) : null}
    </View>
  );
}

/** A drop-down whose list is part of the layout: it pushes down what follows. */
export function KorvelSelect<Id extends string>(props: Props<Id>) {
  const { label, placeholder, options, value, onChange, resetOnSelect = false, inset = true } = props;
  const colors = useThemeColors();
  const styles = stylesFor(colors);
  const trigger = useRef<View>(null);
  // With an empty `options` no list is drawn, even while this is true.
  const [isOpen, setOpen] = useState(false);
  const [momentaryPick, showForAMoment] = useMomentaryPick<Id>();
  // Keeps the option object itself, which the rows compare by identity below. If two options
  // shared an id, just the first would be marked.
  const selected = options.find(({ id }) => id === (resetOnSelect ? momentaryPick : value));
  const shown = selected?.label ?? placeholder;

  // Does not compare with the current value, so picking the selected row again still reports it
  // and closes the list.
  function pick(id: Id) {
    trigger.current?.focus(); // the keyboard focus would be lost when the list unmounts
    onChange(id);
    if (resetOnSelect) showForAMoment(id);
    setOpen(false);
  }

  // The accessible name joins the parts that exist: without a `label`, an option "Matchs" with the
  // hint "Coupe" reads "Matchs, Coupe". Rows get their corners and dividers by place, so a lone
  // option is both `first` and `last` and has no divider.
  return (
    <View style={[styles.select, inset && styles.inset]}>
      {label ? (
        <KorvelText variant="caption" muted style={styles.label}>
          {label}
        </KorvelText>
      ) : null}
      <Pressable
        ref={trigger}
        accessibilityRole="button"
        accessibilityLabel={[label, shown, selected?.hint].filter(Boolean).join(', ')}
        aria-expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
        style={({ pressed }) => [styles.row, styles.trigger, isOpen && styles.openTrigger, pressed && styles.pressed]}
      >
        <Lines
          label={shown}
          hint={selected?.hint}
          numberOfLines={1}
          style={selected ? styles.choice : styles.placeholder}
        />
        <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={18} color={colors.textMuted} />
      </Pressable>
      {isOpen && options.length > 0 && (
        <KorvelSurface variant="elevated" accessibilityRole="radiogroup" accessibilityLabel={label ?? placeholder}>
          {options.map((option, place) => {
            // Follows `selected`, so in the one-shot mode a row is marked just while its pick is
            // being shown, if the list is opened again in that time.
            const isSelected = option === selected;
            return (
              <Pressable
                key={option.id}
                accessibilityRole="radio"
                aria-checked={isSelected}
                onPress={() => pick(option.id)}
                style={({ pressed }) => [
                  styles.row,
                  FOCUS_RING_INSIDE,
                  place > 0 ? styles.divided : styles.first,
                  place === options.length - 1 && styles.last,
                  isSelected && styles.selectedRow,
                  pressed && styles.pressed,
                ]}
              >
                <Lines label={option.label} hint={option.hint} style={isSelected ? styles.selected : styles.option} />
                {isSelected && (
                  <Icon name="checkmark-circle" variant="filled" size={18} color={accentInk(colors.accent, colors)} />
                )}
              </Pressable>
            );
          })}
        </KorvelSurface>
      )}
    </View>
  );
}

/**
 * The trigger and the rows share `row`, which gives them the same minimum height and side padding,
 * so their texts line up apart from the borders. `first` and `last` use the same `radius.xl` as
 * the elevated surface around them; change them together, or the focus ring will no longer fit the
 * corners. `openTrigger` has to follow `trigger` in the style array to replace its border colour.
 */
const stylesFor = perTheme(colors =>
  StyleSheet.create({
    select: { gap: spacing.xs },
    inset: { marginHorizontal: spacing.lg },
    label: { fontWeight: '700', letterSpacing: 0.6, textTransform: 'uppercase' },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      minHeight: 48,
      paddingHorizontal: spacing.lg,
      paddingVertical: spacing.sm,
    },
    trigger: {
      backgroundColor: colors.surface,
      borderColor: colors.border,
      borderWidth: 1,
      borderRadius: radius.lg,
      ...boxShadow(shadows.soft),
    },
    openTrigger: { borderColor: colors.accent },
    pressed: { opacity: 0.92 },
    choice: { fontWeight: '600', color: colors.text },
    placeholder: { fontWeight: '600', color: colors.textMuted },
    // The focus ring follows the corners of the list.
    first: { borderTopLeftRadius: radius.xl, borderTopRightRadius: radius.xl },
    last: { borderBottomLeftRadius: radius.xl, borderBottomRightRadius: radius.xl },
    divided: { borderTopWidth: 1, borderTopColor: colors.border },
    selectedRow: { backgroundColor: colors.accentSoft },
    option: { fontWeight: '700', color: colors.text },
    selected: { fontWeight: '700', color: colors.ink },
  }),
);
