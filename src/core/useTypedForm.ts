import { useEffect } from 'react';
import { forgetTyped, holdTyped } from './typedTexts';

/** For a form in several steps: the fields of earlier ones have left the screen, but what was typed in them would be lost. */
export function useTypedForm(hasBegun: boolean): void {
  useEffect(() => {
    if (!hasBegun) return;
    const form = {};
    holdTyped(form, 'earlier steps');
    return () => forgetTyped([form]);
  }, [hasBegun]);
}
