import { useState } from 'react';

/**
 * A form over stored values: what the user has typed stays through a reload, and the other fields follow what is stored.
 *
 *   const form = useEdits(formOfRide(slot));
 *   <Field value={form.values.seats} onChangeText={seats => form.edit({ seats })} />
 */
export function useEdits<Values extends object>(stored: Values) {
  const [edits, setEdits] = useState<Partial<Values>>({});
  return {
    values: { ...stored, ...edits },
    edit: (changed: Partial<Values>) => setEdits(before => ({ ...before, ...changed })),
    /** Once saved: whatever was typed since stays. */
    settle: () => setEdits(now => (now === edits ? {} : now)),
  };
}
