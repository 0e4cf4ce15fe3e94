/*
 * Renders the weekly switch and, once it is on, the number of weeks with its errors. The dates
 * appear whenever weekly.dates has entries, so an invalid count can leave the field without a
 * list. The caller passes Field and Text, so the coach's look and the plain one share this logic.
 */
import type { ComponentType } from 'react';
import type { FieldProps } from '@/design/field/Field';
import type { KorvelTextProps } from '@/design/KorvelText';
import { SwitchRow } from '@/design/SwitchRow';
import { formatDate } from '@/i18n/format';
import type { Weeks } from './useWeeks';

interface Props {
  weekly: Weeks;
  Field: ComponentType<FieldProps>;
  Text: ComponentType<KorvelTextProps>;
}

/** Makes a series of a new event, and shows its dates before it is sent. */
export const WeeklyFields = ({ weekly, Field, Text }: Props) => (
  <>
    <SwitchRow label="Chaque semaine" value={weekly.isOn} onChange={weekly.setOn} />
    {weekly.isOn && (
      <Field
        label="Nombre de semaines"
        kind="count"
        selectTextOnFocus
        value={weekly.text}
        onChangeText={weekly.setText}
        {...weekly.errors}
      />
    )}
    {weekly.dates.length > 0 && (
      <Text variant="caption" role="status">
        {weekly.dates.map(date => formatDate(date, 'weekday')).join(', ')}
      </Text>
    )}
  </>
);
