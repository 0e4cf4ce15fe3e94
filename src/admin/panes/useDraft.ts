import { useState } from 'react';

/**
 * The fields of a form over a stored record. Only what was typed is kept here, so a reload updates the other fields and
 * never wipes those. Give the form a `key` with the record's id.
 */
export function useDraft<Fields extends Record<string, string>>(stored: Fields) {
  const [typed, setTyped] = useState<Partial<Fields>>({});
  const fields: Fields = { ...stored, ...typed };
  const [change] = useState(
    () => (name: keyof Fields) => (text: string) => setTyped(before => ({ ...before, [name]: text })),
  );
  return {
    fields,
    change,
    isChanged: Object.keys(typed).some(name => typed[name] !== stored[name]),
    /** After a save: what was typed since stays. */
    forget: (saved: Fields) =>
      setTyped(before => {
        const later = Object.entries(before).filter(([name, text]) => text !== saved[name]);
        return Object.fromEntries(later) as Partial<Fields>;
      }),
  };
}

export type Draft<Name extends string> = ReturnType<typeof useDraft<Record<Name, string>>>;
