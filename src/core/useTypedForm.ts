import { useContext, useEffect } from 'react';
import { TypedAreaContext } from './typedArea';
import { forgetTyped, holdTyped } from './typedTexts';

/** Whether a form still holds what it was opened with. */
export const isChanged = <Form extends object>(form: Form, first: Form): boolean =>
  Object.entries(form).some(([name, value]) => value !== Reflect.get(first, name));

/**
 * For a form that would lose more than its fields on the screen show: those of earlier steps, or lines that were added.
 * `hasBegun` turns false once it is stored.
 */
export function useTypedForm(hasBegun: boolean): void {
  const area = useContext(TypedAreaContext);
  useEffect(() => {
    if (!hasBegun) return;
    const form = { tabs: area?.tabs };
    holdTyped(form, 'earlier steps');
    const remove = area?.add(() => true);
    return () => {
      forgetTyped([form]);
      remove?.();
    };
  }, [area, hasBegun]);
}
