import { useEffect, useState } from 'react';

const POP_MS = 900;

/** What was just won, for as long as `JoueurScorePop` shows it. */
export function useScorePop() {
  const [pop, setPop] = useState<{ text: string }>();
  useEffect(() => {
    if (!pop) return;
    const timer = setTimeout(() => setPop(undefined), POP_MS);
    return () => clearTimeout(timer);
  }, [pop]);
  return { popText: pop?.text, showPop: (text: string) => setPop({ text }) };
}
