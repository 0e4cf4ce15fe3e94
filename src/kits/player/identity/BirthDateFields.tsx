/*
 * Renders a birth date as three controlled digit boxes built from one list, which fixes their
 * order, their lengths and the path of the focus. Typed text is cleaned to digits and sent to the
 * parent, which passes it back as the value. The boxes register their handles in a shared array,
 * used both to move on from a box that has just been filled and to return to the day after a
 * refused submit. Errors come from the parent; no date is checked here.
 */
import { Fragment, useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Field, type FieldHandle, type FieldLook } from '@/design/field/Field';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';

interface Props {
  /** Digits only, as the setters get them. */
  day: string;
  month: string;
  year: string;
  /**
   * The setters receive text, not numbers, so a leading zero survives: "03" stays "03".
   */
  onDay: (digits: string) => void;
  onMonth: (digits: string) => void;
  onYear: (digits: string) => void;
  /** The label's colour. */
  accent?: string;
  /** Shown in place of the hint. */
  error?: string;
  /** A count of refused submits: the day takes the focus when it increases. */
  refusals?: number;
  label?: string;
  hint?: string;
  variant?: 'dark' | 'light';
}

/**
 * In each variant, `quiet` serves the placeholders, the slashes and the hint, so changing it
 * affects all three.
 */
const INKS = {
  dark: {
    text: '#f5f5f0',
    quiet: 'rgba(245, 245, 240, 0.65)',
    fill: 'rgba(255, 255, 255, 0.06)',
    border: 'rgba(255, 255, 255, 0.16)',
    error: '#fb7185',
  },
  light: {
    text: '#0a0a0a',
    quiet: 'rgba(10, 10, 10, 0.65)',
    fill: 'rgba(0, 0, 0, 0.04)',
    border: 'rgba(0, 0, 0, 0.16)',
    error: '#be123c',
  },
};

/** The birth date in three boxes, whose texts `birthPartsToIso` joins. */
export function BirthDateFields({
  day,
  month,
  year,
  onDay,
  onMonth,
  onYear,
  accent = '#006CFC',
  error,
  refusals = 0,
  label = 'Date de naissance',
  hint = 'Ton univers évolue automatiquement à chaque anniversaire.',
  variant = 'dark',
}: Props) {
  const ink = INKS[variant];
  // Indexed like `boxes`: 0 is the day, 1 the month, 2 the year. An entry becomes null when its
  // box unmounts.
  const handles = useRef<(FieldHandle | null)[]>([]);
  // An effect event may be called from the effect without being listed in its dependencies, so a
  // new render alone never moves the focus.
  const takeFocus = useEffectEvent(() => handles.current[0]?.focus());
  useEffect(() => {
    // Zero means nothing was refused yet, so the first mount doesn't grab the focus. Because it is
    // a count, a second refusal with the same error text (1 to 2) still runs the effect.
    if (refusals > 0) takeFocus();
  }, [refusals]);

  const look: FieldLook = {
    box: [styles.box, { color: ink.text, backgroundColor: ink.fill, borderColor: error ? ink.error : ink.border }],
    placeholderInk: ink.quiet,
  };
  // The order matters beyond display: the index picks the next handle to focus. The length also
  // sets the width, since the box of 4 digits gets a flex of 1.4.
  const boxes = [
    { name: 'Jour', placeholder: 'JJ', length: 2, value: day, onChange: onDay },
    { name: 'Mois', placeholder: 'MM', length: 2, value: month, onChange: onMonth },
    { name: 'Année', placeholder: 'AAAA', length: 4, value: year, onChange: onYear },
  ];

  return (
    <View role="group" aria-label={label} style={styles.block}>
      <KorvelText style={[styles.label, { color: accent }]}>{label}</KorvelText>
      <View style={styles.row}>
        {boxes.map(({ name, placeholder, length, value, onChange }, index) => (
          <Fragment key={name}>
            {index > 0 && <KorvelText style={{ color: ink.quiet }}>/</KorvelText>}
            <View style={{ flex: length === 4 ? 1.4 : 1 }}>
              <Field
                ref={handle => {
                  // The braces keep the assignment from being returned, because React treats a
                  // function returned by a ref callback as its cleanup.
                  handles.current[index] = handle;
                }}
                label={name}
                hideLabel
                kind="count"
                placeholder={placeholder}
                aria-invalid={Boolean(error)}
                value={value}
                onChangeText={typed => {
                  // Non-digits go first, so they don't use up the length: "1/2" gives "12".
                  const digits = typed.replace(/\D/g, '').slice(0, length);
                  onChange(digits);
                  // `value` is still the text from before this keystroke, so the focus moves only
                  // when the box grows to full. Going from "1" to "12" moves on, while replacing
                  // "12" with "13" stays for further editing. After the year there is no handle,
                  // and nothing happens.
                  if (digits.length === length && digits.length > value.length) handles.current[index + 1]?.focus();
                }}
                look={look}
              />
            </View>
          </Fragment>
        ))}
      </View>
      <KorvelText role={error ? 'alert' : undefined} style={[styles.note, { color: error ? ink.error : ink.quiet }]}>
        {error ?? hint}
      </KorvelText>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: spacing.sm },
  label: { fontSize: 10, lineHeight: 14, fontWeight: '800', letterSpacing: 2, textTransform: 'uppercase' },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  box: {
    minHeight: 48,
    paddingHorizontal: spacing.sm,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.sm,
    fontSize: 16,
    fontWeight: '800',
    textAlign: 'center',
  },
  note: { fontSize: 12, lineHeight: 17 },
});
