import { useEffect, useRef, useState } from 'react';
import type { TextInputProps } from 'react-native';
import { forgetTyped, holdTyped } from '@/core/typedTexts';
import { fitInsertion } from './fieldLength';

interface Options extends Pick<TextInputProps, 'value' | 'defaultValue' | 'onChangeText'> {
  limit: number;
  /** Whether leaving the page would lose the text. */
  isLosable: boolean;
}

/** What happens to the text of a field as somebody types: it keeps to its limit, and counts as typed until it is stored. */
export function useTypedText({ value, defaultValue, onChangeText, limit, isLosable }: Options) {
  const field = useRef({});
  const last = useRef(value ?? defaultValue ?? '');
  const [isCut, setCut] = useState(false);

  useEffect(() => {
    if (value === undefined) return;
    last.current = value;
    if (value === '') forgetTyped([field.current]);
  }, [value]);
  useEffect(() => {
    const own = field.current;
    return () => forgetTyped([own]);
  }, []);

  return {
    isCut,
    change(typed: string): void {
      const text = fitInsertion(last.current, typed, limit);
      setCut(text !== typed);
      last.current = text;
      if (isLosable) holdTyped(field.current, text);
      onChangeText?.(text);
    },
  };
}
