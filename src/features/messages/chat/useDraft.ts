import { useCallback, useEffect, useRef, useState } from 'react';
import { bestEffort } from '@/core/bestEffort';
import { getStored, removeStored, setStored } from '@/platform/deviceStore';

/** What was typed in each conversation since the start, so that a reopened one shows it at once. */
const typed = new Map<string, string>();

const keep = (key: string, text: string) =>
  bestEffort('[chat] draft', () => (text.trim() ? setStored({ [key]: text }) : removeStored(key)));

/** A proposed text goes below what the person has typed here before, and isn't proposed twice. */
function firstText(own: string, proposed: string): string {
  return own.includes(proposed) ? own : [own, proposed].filter(Boolean).join('\n');
}

/**
 * The text in the composer. The device keeps it until it has been sent, so it outlasts the screen and the application.
 * For one conversation: another one needs a fresh screen.
 */
export function useDraft(uid: string, threadId: string, initialDraft = '') {
  const key = `korvel:chat-draft:${uid}:${threadId}`;
  const [text, setText] = useState(() => firstText(typed.get(key) ?? '', initialDraft));
  const hasTyped = useRef(text !== '' || typed.has(key));

  useEffect(() => {
    let isWanted = true;
    if (!hasTyped.current)
      void bestEffort('[chat] stored draft', async () => {
        const stored = await getStored(key);
        if (isWanted && !hasTyped.current && stored) setText(stored);
      });
    return () => {
      isWanted = false;
    };
  }, [key]);

  const change = useCallback(
    (next: string) => {
      hasTyped.current = true;
      typed.set(key, next);
      setText(next);
      void keep(key, next);
    },
    [key],
  );

  /** Empties the composer, and returns how to put the text back above what has been typed since. */
  const take = useCallback(() => {
    typed.set(key, '');
    setText('');
    return {
      forget: () => void keep(key, typed.get(key) ?? ''),
      restore: () => change([text, typed.get(key)].filter(Boolean).join('\n')),
    };
  }, [key, text, change]);

  return { text, change, take };
}
