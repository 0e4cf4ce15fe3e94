/** The state that `useLatest` and `useLive` share. Screens use one of those two. */
import { startTransition, useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { afterTap } from '@/platform/afterTap';
import { latest } from './latest';
import { useRetryWhenOnline } from './useRetryWhenOnline';

export type Input = string | number | boolean | null | undefined;

type Answer<Value> =
  | { status: 'loading' }
  | { status: 'failed'; error: unknown }
  /** With an error when the newest attempt failed: the previous value stays on the screen. */
  | { status: 'ready'; value: Value; error?: unknown };

export type Latest<Value> = Answer<Value> & {
  /** Loads again. Resolves when the value or the error is there, and never rejects. */
  reload: () => Promise<void>;
};

export interface Report<Value> {
  value: (value: Value) => void;
  failure: (error: unknown, options?: { dropValue: boolean }) => void;
}

export interface Attempt {
  answered: Promise<void>;
  /** Called when the attempt is replaced or the screen unmounts. */
  stop?: () => void;
}

const LOADING = { status: 'loading' } as const;

const holds = <Value>(answer: Answer<Value>, value: Value) =>
  answer.status === 'ready' && answer.value === value && !('error' in answer);

export function useAnswer<Value>(inputs: Input[], attempt: (report: Report<Value>) => Attempt): Latest<Value> {
  const key = JSON.stringify(inputs);
  const [start] = useState(latest);
  const [shown, show] = useState<{ key: string; answer: Answer<Value> }>({ key, answer: LOADING });

  // A reload called by an older command loads what the screen shows by then.
  const newest = useRef(attempt);
  useLayoutEffect(() => {
    newest.current = attempt;
  });
  const begin = useRef<() => Promise<void>>(undefined);

  useEffect(() => {
    let running: Attempt | undefined;
    begin.current = () => {
      const isNewest = start();
      running?.stop?.();
      // A screen that shows rows keeps them while it reloads. What other inputs gave counts as loading already.
      show(before => (before.key === key && before.answer.status === 'failed' ? { key, answer: LOADING } : before));
      running = newest.current({
        value(value) {
          if (!isNewest()) return;
          // A long list arrives in slices, between which people can scroll and tap.
          startTransition(() =>
            show(before =>
              before.key === key && holds(before.answer, value) ? before : { key, answer: { status: 'ready', value } },
            ),
          );
        },
        failure(error, options) {
          if (!isNewest()) return;
          show(({ key: answered, answer }) => ({
            key,
            answer:
              answered === key && answer.status === 'ready' && !options?.dropValue
                ? { ...answer, error }
                : { status: 'failed', error },
          }));
        },
      });
      return running.answered;
    };
    let isOver = false;
    afterTap(() => void (isOver || running || begin.current?.()));
    return () => {
      isOver = true;
      begin.current = undefined;
      start(); // drops the response still in flight
      running?.stop?.();
    };
  }, [key, start]);

  const reload = useCallback(async () => begin.current?.(), []);
  const answer = shown.key === key ? shown.answer : LOADING;
  useRetryWhenOnline('error' in answer, reload);
  return { ...answer, reload };
}

/** The loaded value, or undefined before there is one. */
export const loadedValue = <Value>(source: Latest<Value>): Value | undefined =>
  source.status === 'ready' ? source.value : undefined;

/** Why the newest attempt failed, whether or not an older value is still shown. */
export const loadError = (source: Latest<unknown>): unknown => (source.status === 'loading' ? undefined : source.error);
