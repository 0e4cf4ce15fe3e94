let waiting: (() => void)[] = [];
/** The first screen comes as if a tap had opened it. */
let isStarting = true;

function runWaiting(): void {
  isStarting = false;
  // Each on its own: one that throws leaves the others theirs. React still renders what they change together.
  for (const run of waiting) queueMicrotask(run);
  waiting = [];
}

/**
 * Runs what a tap has caused once its answer is drawn: the screen that it opens asks for its data then. A browser draws
 * on the thread that renders, and within a tap React renders each piece of data by itself, before anything is drawn.
 * Outside of a tap it runs at once, as it does in a hidden tab, where nothing is drawn.
 */
export function afterTap(run: () => void): void {
  const isInTap = isStarting || window.event instanceof UIEvent;
  if (!isInTap || document.hidden) {
    run();
    return;
  }
  waiting.push(run);
  // What a new screen leaves out of its first frame comes with the second.
  if (waiting.length === 1) requestAnimationFrame(() => requestAnimationFrame(() => setTimeout(runWaiting)));
}
