import { useContext, useEffect, useRef, useState } from 'react';
import type { TextInputProps } from 'react-native';
import { TypedAreaContext } from '@/core/typedArea';
import { forgetTyped, holdTyped, isTyped, type TypedField } from '@/core/typedTexts';
import { fitInsertion } from './fieldLength';

interface Options extends Pick<TextInputProps, 'value' | 'defaultValue' | 'onChangeText'> {
  limit: number;
  /** Whether leaving the page would lose the text. */
  isLosable: boolean;
}

/** What happens to the text of a field as somebody types: it keeps to its limit, and counts as typed until it is stored. */
export function useTypedText({ value, defaultValue, onChangeText, limit, isLosable }: Options) {
  const area = useContext(TypedAreaContext);
  const [field] = useState<TypedField>(() => ({ tabs: area?.tabs }));
  const last = useRef(value ?? defaultValue ?? '');
  /** What it held before the first letter: typed again, it loses nothing. */
  const before = useRef(last.current);
  const [isCut, setCut] = useState(false);

  useEffect(() => {
    if (value === undefined) return;
    last.current = value;
    if (value === '') forgetTyped([field]);
  }, [value, field]);
  useEffect(() => () => forgetTyped([field]), [field]);
  useEffect(
    () => (isLosable ? area?.add(() => isTyped(field) && last.current !== before.current) : undefined),
    [area, field, isLosable],
  );

  return {
    isCut,
    change(typed: string): void {
      const text = fitInsertion(last.current, typed, limit);
      setCut(text !== typed);
      if (!isTyped(field)) before.current = last.current;
      last.current = text;
      if (isLosable) holdTyped(field, text);
      onChangeText?.(text);
    },
  };
}
