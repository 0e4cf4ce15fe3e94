/*
 * Draws a birth date as three controlled digit boxes, with a label above and a hint or an error
 * below. The parent owns the three texts: a keystroke is reduced to digits, cut to the box's
 * length and handed to the parent's setter, and comes back as the value. A full day or month box
 * then moves the focus through the next box's ref. Whether the texts form a real date isn't
 * checked here, so 31/02 passes through as typed.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Field, type FieldHandle, type FieldLook } from '@/design/field/Field';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';

interface Look {
  ink: string;
  fill: string;
  border: string;
  placeholder: string;
  /**
   * Also colours the slashes between the boxes.
   */
  hint: string;
  /**
   * Replaces both the border colour of the boxes and the ink of the line below them.
   */
  error: string;
}

const LOOKS: Record<'dark' | 'light', Look> = {
  dark: {
    ink: '#F5F5F0',
    fill: 'rgba(255,255,255,0.06)',
    border: 'rgba(255,255,255,0.22)',
    placeholder: 'rgba(245,245,240,0.6)',
    hint: 'rgba(245,245,240,0.72)',
    error: '#FB7185',
  },
  light: {
    ink: '#0A0A0A',
    fill: 'rgba(10,10,10,0.04)',
    border: 'rgba(10,10,10,0.28)',
    placeholder: 'rgba(10,10,10,0.62)',
    hint: 'rgba(10,10,10,0.7)',
    error: '#BE123C',
  },
};

interface Props {
  day: string;
  month: string;
  year: string;
  /** Each gets digits only, at most as many as fit. */
  onDay: (text: string) => void;
  onMonth: (text: string) => void;
  onYear: (text: string) => void;
  /** The label's colour. */
  accent?: string;
  /**
   * An empty string counts as no error: the border, the alert role and the text below all test it
   * for truthiness, so the hint stays.
   */
  error?: string;
  label?: string;
  hint?: string;
  variant?: keyof typeof LOOKS;
}

/** A birth date in three boxes. A full box passes the focus on to the next. */
export function BirthDateFields(props: Props) {
  const { day, month, year, onDay, onMonth, onYear, accent = '#006CFC', error, variant = 'dark' } = props;
  const { label = 'Date de naissance', hint = 'Ton univers évolue automatiquement à chaque anniversaire.' } = props;
  const { ink, fill, border, placeholder, hint: hintInk, error: errorInk } = LOOKS[variant];
  // The day box needs no ref, since the focus is never sent to it.
  const monthBox = useRef<FieldHandle>(null);
  const yearBox = useRef<FieldHandle>(null);

  // One look serves all three boxes, so an error marks the whole date and not a single part.
  const look: FieldLook = {
    box: [styles.box, { backgroundColor: fill, borderColor: error ? errorInk : border, color: ink }],
    placeholderInk: placeholder,
  };
  // Builds the props the three boxes share. The year box passes no `next`, so filling it leaves
  // the focus where it is.
  const digitsTo = (change: (text: string) => void, length: number, next?: { current: FieldHandle | null }) => ({
    kind: 'count' as const,
    hideLabel: true,
    look,
    onChangeText: (text: string) => {
      // Strips before cutting, so "1a2" in a two-digit box gives "12" and not "1". A whole
      // "03/05/2010" pasted into the day box keeps only "03".
      const digits = text.replace(/\D/g, '').slice(0, length);
      change(digits);
      if (digits.length === length) next?.current?.focus();
    },
  });
  const slash = <KorvelText style={{ color: hintInk }}>/</KorvelText>;

  return (
    <View style={styles.block}>
      <KorvelText variant="caption" style={[styles.label, { color: accent }]}>
        {label}
      </KorvelText>
      <View style={styles.row}>
        <View style={styles.short}>
          <Field label="Jour" placeholder="JJ" value={day} {...digitsTo(onDay, 2, monthBox)} />
        </View>
        {slash}
        <View style={styles.short}>
          <Field ref={monthBox} label="Mois" placeholder="MM" value={month} {...digitsTo(onMonth, 2, yearBox)} />
        </View>
        {slash}
        <View style={styles.long}>
          <Field ref={yearBox} label="Année" placeholder="AAAA" value={year} {...digitsTo(onYear, 4)} />
        </View>
      </View>
      <KorvelText variant="caption" role={error ? 'alert' : undefined} style={{ color: error ? errorInk : hintInk }}>
        {error || hint}
      </KorvelText>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: spacing.sm },
  label: { fontSize: 11, lineHeight: 15, letterSpacing: 2, textTransform: 'uppercase' },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  short: { flex: 1 },
  long: { flex: 1.4 },
  box: { paddingHorizontal: spacing.sm, fontWeight: '800', textAlign: 'center', borderRadius: radius.sm },
});
