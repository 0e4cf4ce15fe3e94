let waiting: (() => void)[] = [];

function runWaiting(): void {
  const due = waiting;
  waiting = [];
  for (const run of due) run();
}

/**
 * Runs what a tap has caused once its answer is drawn: the screen that it opens asks for its data then. A browser draws
 * on the thread that renders, and within a tap React renders each piece of data by itself, before anything is drawn.
 * Outside of a tap it runs at once.
 */
export function afterTap(run: () => void): void {
  if (!(window.event instanceof UIEvent)) {
    run();
    return;
  }
  waiting.push(run);
  // A new screen fades in, so it is seen from its second frame on.
  if (waiting.length === 1) requestAnimationFrame(() => requestAnimationFrame(() => setTimeout(runWaiting)));
}
