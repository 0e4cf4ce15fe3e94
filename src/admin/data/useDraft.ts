import { createContext, useEffect, useState } from 'react';
import { useRequiredContext } from '@/core/useRequiredContext';

/** What was typed and not saved yet, by record. It outlives the editor, so that nobody loses it by opening another record. */
export const DraftsContext = createContext<Map<string, Record<string, string>> | undefined>(undefined);

/**
 * The fields of a form over a stored record. Only what was typed is kept here, so a reload updates the other fields and
 * never wipes those. Give the form a `key` with the record's id.
 */
export function useDraft<Fields extends Record<string, string>>(id: string, stored: Fields) {
  const drafts = useRequiredContext(DraftsContext, 'useDraft doit être utilisé dans AdminDataProvider');
  const [typed, setTyped] = useState(() => (drafts.get(id) ?? {}) as Partial<Fields>);
  useEffect(() => void drafts.set(id, typed as Record<string, string>), [drafts, id, typed]);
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
