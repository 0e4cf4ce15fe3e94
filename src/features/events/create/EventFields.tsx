import type { ComponentType, ReactNode } from 'react';
import type { FieldProps } from '@/design/field/Field';
import { useTranslation } from '@/i18n/LocaleProvider';
import type { EventForm } from './useEventForm';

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

/** The fields that every event needs, rendered with either look's `Field`. */
export function EventFields({ form, Field, besideDate }: Props) {
  const { t } = useTranslation();
  const field = (name: keyof typeof LABELS, more?: Partial<FieldProps>) => (
    <Field
      hideLabel
      label={t(LABELS[name])}
      placeholder={t(LABELS[name])}
      value={form.texts[name]}
      onChangeText={text => form.setText(name, text)}
      {...form.errors.at(name)}
      {...more}
    />
  );
  // The first three come filled in, and are replaced more often than edited.
  return (
    <>
      {field('title', { selectTextOnFocus: true })}
      {field('date', { selectTextOnFocus: true, kind: 'date', beside: besideDate })}
      {field('time', { selectTextOnFocus: true, kind: 'time' })}
      {field('city')}
      {field('place')}
      {field('description', { multiline: true })}
    </>
  );
}
