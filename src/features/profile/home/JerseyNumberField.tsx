import { useState } from 'react';
import { Field } from '@/design/field/Field';

interface Props {
  value?: number;
  /** When the person leaves the field; nothing when they emptied it. */
  onCommit: (jerseyNumber: number | undefined) => void;
}

/** Holds two digits at most, so whatever it holds is a number from 0 to 99. */
export function JerseyNumberField({ value, onCommit }: Props) {
  const [text, setText] = useState(value === undefined ? '' : String(value));
  return (
    <Field
      label="Numéro de maillot"
      kind="count"
      placeholder="Ex. 10"
      value={text}
      onChangeText={typed => setText(typed.replace(/\D/g, '').slice(0, 2))}
      onBlur={() => onCommit(text === '' ? undefined : Number(text))}
    />
  );
}
