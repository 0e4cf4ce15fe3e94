import { useContext, useLayoutEffect, useRef, useState } from 'react';
import { once } from './once';
import { TypedAreaContext } from './typedArea';
import { storingTyped } from './typedTexts';

/**
 * The command of a button, which runs once however often it is pressed, and whether it is running:
 *
 *   const [book, isBooking] = useOnce(async () => { … });
 */
export function useOnce<Inputs extends unknown[]>(
  command: (...inputs: Inputs) => Promise<void>,
): [run: (...inputs: Inputs) => Promise<void>, isRunning: boolean] {
  const [isRunning, setRunning] = useState(false);
  const tabs = useContext(TypedAreaContext)?.tabs;
  const newest = useRef(command);
  useLayoutEffect(() => {
    newest.current = command;
  });
  const [run] = useState(() =>
    once(async (...inputs: Inputs) => {
      setRunning(true);
      try {
        await storingTyped(() => newest.current(...inputs), tabs);
      } finally {
        setRunning(false);
      }
    }),
  );
  return [run, isRunning];
}
