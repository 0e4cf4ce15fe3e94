import type { ComponentType, ReactNode } from 'react';
import { Choices, namedAsTheyAre } from '@/design/Choices';
import type { FieldProps } from '@/design/field/Field';
import type { FieldErrors } from '@/design/field/useFieldErrors';
import { useTranslation } from '@/i18n/LocaleProvider';
import { type EventTexts, SIDES } from './eventForm';

/** As in the rules: children read these texts. */
const LENGTHS: Partial<Record<keyof EventTexts, number>> = {
  title: 200,
  city: 200,
  place: 200,
  description: 2000,
  opponent: 200,
};

export interface FieldsOfEvent {
  /** It also asks for the opponent, the side and the time at which the team meets. */
  isMatch: boolean;
  texts: EventTexts;
  setText: (name: keyof EventTexts, text: string) => void;
  errors: FieldErrors<keyof EventTexts>;
}

export const FIELD_LABELS = {
  title: 'coach.event.create.titlePlaceholder',
  date: 'coach.event.create.datePlaceholder',
  time: 'coach.event.create.timePlaceholder',
  city: 'coach.event.create.cityPlaceholder',
  place: 'coach.event.create.locationPlaceholder',
  description: 'coach.event.create.descriptionPlaceholder',
  opponent: 'coach.event.create.opponentPlaceholder',
  meeting: 'coach.event.create.meetingPlaceholder',
} as const;

interface Props {
  form: FieldsOfEvent;
  Field: ComponentType<FieldProps>;
  besideDate?: ReactNode;
}

/** The fields that every event needs, rendered with either look's `Field`. */
export function EventFields({ form, Field, besideDate }: Props) {
  const { t } = useTranslation();
  const field = (name: keyof typeof FIELD_LABELS, more?: Partial<FieldProps>) => (
    <Field
      label={t(FIELD_LABELS[name])}
      maxLength={LENGTHS[name]}
      value={form.texts[name]}
      onChangeText={text => form.setText(name, text)}
      {...form.errors.at(name)}
      {...more}
    />
  );
  // The title, the date and the time come filled in, and are replaced more often than edited.
  return (
    <>
      {form.isMatch && field('opponent')}
      {form.isMatch && (
        <Choices
          segmented
          name="Domicile ou extérieur"
          options={namedAsTheyAre(Object.values(SIDES))}
          chosen={form.texts.side}
          onChoose={side => form.setText('side', side)}
        />
      )}
      {field('title', { selectTextOnFocus: true })}
      {field('date', { selectTextOnFocus: true, kind: 'date', beside: besideDate })}
      {field('time', { selectTextOnFocus: true, kind: 'time' })}
      {form.isMatch && field('meeting', { kind: 'time' })}
      {field('city')}
      {field('place')}
      {field('description', { multiline: true })}
    </>
  );
}
