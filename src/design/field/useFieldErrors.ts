import { useState } from 'react';

/** What is wrong with each field, in the order of the form. A field that is right is undefined or left out. */
export type FieldProblems<Name extends string> = Partial<Record<Name, string>>;

/**
 * Shows a form's problems at their fields, from the first refused submit until each is corrected.
 *
 *   const errors = useFieldErrors(problemsOf(texts));   // a plain rule, run on every render
 *   <Field label="Date" kind="date" value={…} onChangeText={…} {...errors.at('date')} />
 *   const submit = () => { if (errors.check()) save(); };   // the button is never disabled for a wrong text
 */
export function useFieldErrors<Name extends string>(problems: FieldProblems<Name>) {
  const [refused, setRefused] = useState<{ name: string; times: number }>();
  return {
    /** True when nothing is wrong. Otherwise the errors appear, and the first of them gets the focus. */
    check(): boolean {
      const [name] = Object.entries(problems).find(([, problem]) => problem) ?? [];
      setRefused(before => (name === undefined ? undefined : { name, times: (before?.times ?? 0) + 1 }));
      return name === undefined;
    },
    /** For a form that opens afresh. */
    forget: () => setRefused(undefined),
    at: (name: Name) => ({
      error: refused && problems[name],
      refusals: refused?.name === name ? refused.times : 0,
    }),
  };
}

export type FieldErrors<Name extends string> = ReturnType<typeof useFieldErrors<Name>>;
