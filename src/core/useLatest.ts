import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { latest } from './latest';

type Input = string | number | boolean | null | undefined;

type Answer<Value> =
  | { status: 'loading' }
  | { status: 'failed'; error: unknown }
  /** With an error when the newest try failed: what was there before stays on the screen. */
  | { status: 'ready'; value: Value; error?: unknown };

interface Shown<Value> {
  question: string;
  answer: Answer<Value>;
}

export type Latest<Value> = Answer<Value> & {
  /** Asks again; ends when the answer is there. */
  reload: () => Promise<void>;
};

/**
 * What a screen loads, in all its states. The newest answer wins, a screen that has gone hears nothing, and other
 * inputs start afresh, so that nobody sees what belongs to someone else. Whatever the answer depends on is an input:
 *
 *   const rides = useLatest(loadRides, user.id, eventId);
 */
export function useLatest<Inputs extends Input[], Value>(
  load: (...inputs: Inputs) => Promise<Value>,
  ...inputs: Inputs
): Latest<Value> {
  const question = JSON.stringify(inputs);
  const [start] = useState(latest);
  const [shown, show] = useState<Shown<Value>>({ question, answer: { status: 'loading' } });

  const ask = useRef(async (_question?: string) => {});
  useLayoutEffect(() => {
    // A reload that an older command calls asks for what the screen shows by then.
    ask.current = async (asked = question) => {
      const isNewest = start();
      // A screen that shows rows keeps them while it asks again.
      show(before =>
        before.question === asked && before.answer.status !== 'failed'
          ? before
          : { question: asked, answer: { status: 'loading' } },
      );
      try {
        const value = await load(...inputs);
        if (isNewest()) show({ question: asked, answer: { status: 'ready', value } });
      } catch (error) {
        if (isNewest())
          show(({ answer }) => ({
            question: asked,
            answer: answer.status === 'ready' ? { ...answer, error } : { status: 'failed', error },
          }));
      }
    };
  });

  useEffect(() => {
    void ask.current(question);
    return () => {
      start(); // overtakes what is still under way
    };
  }, [question, start]);

  const reload = useCallback(() => ask.current(), []);
  return { ...(shown.question === question ? shown.answer : { status: 'loading' }), reload };
}
