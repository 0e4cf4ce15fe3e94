import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, type TextInputProps, View } from 'react-native';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import type { EventForm } from './useEventForm';

export type FieldProps = Omit<TextInputProps, 'style'> & { accessibilityLabel: string };

const LABELS = {
  title: 'coach.event.create.titlePlaceholder',
  date: 'coach.event.create.datePlaceholder',
  time: 'coach.event.create.timePlaceholder',
  city: 'coach.event.create.cityPlaceholder',
  place: 'coach.event.create.locationPlaceholder',
  description: 'coach.event.create.descriptionPlaceholder',
} as const;

interface Props {
  form: EventForm;
  Field: ComponentType<FieldProps>;
  besideDate?: ReactNode;
}

/** What every event needs, in the text field of either look. */
export function EventFields({ form, Field, besideDate }: Props) {
  const { t } = useTranslation();
  const field = (name: keyof typeof LABELS, more?: Partial<FieldProps>) => (
    <Field
      accessibilityLabel={t(LABELS[name])}
      placeholder={t(LABELS[name])}
      value={form.texts[name]}
      onChangeText={text => form.setText(name, text)}
      {...more}
    />
  );
  // These three come filled in, and are replaced more often than mended.
  const figures = { selectTextOnFocus: true, keyboardType: 'numbers-and-punctuation' } as const;
  return (
    <>
      {field('title', { selectTextOnFocus: true })}
      <View style={styles.row}>
        <View style={styles.date}>{field('date', figures)}</View>
        {besideDate}
      </View>
      {field('time', figures)}
      {field('city')}
      {field('place')}
      {field('description', { multiline: true })}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  date: { flex: 1 },
});
