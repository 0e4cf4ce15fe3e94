/** The bench's stopwatches. They run in the page, so each must stand alone. */

/** From the release of the next tap until a frame has been drawn that shows a new heading, or one with this title. */
export function watchSwitch(title?: string) {
  const isSeen = (heading: Element) =>
    !heading.closest('[aria-hidden=true]') &&
    heading.checkVisibility({ opacityProperty: true, visibilityProperty: true });
  const headings = () => [...document.querySelectorAll('[role=heading]')].filter(isSeen);
  const before = headings();
  const isNew = (heading: Element) => (title ? heading.textContent === title : !before.includes(heading));
  const time = new Promise<number>(resolve => {
    addEventListener('pointerup', ({ timeStamp }) => look(timeStamp), { once: true, capture: true });
    function look(tappedAt: number) {
      const check = () => {
        const elapsed = performance.now() - tappedAt;
        if (headings().some(isNew) || elapsed > 5000) resolve(elapsed);
        else look(tappedAt);
      };
      // It runs once that frame is drawn, and before whatever else waits by then.
      requestAnimationFrame(() => void scheduler.postTask(check, { priority: 'user-blocking' }));
    }
  });
  return { time };
}

/** The longest gap between two frames, from the next press until so long after it. */
export function watchFrames(forMs: number) {
  const time = new Promise<number>(resolve => {
    let pressedAt = Number.POSITIVE_INFINITY;
    let longest = 0;
    addEventListener('pointerdown', event => (pressedAt = event.timeStamp), { once: true, capture: true });
    const nextAfter = (last: number) =>
      requestAnimationFrame(() => {
        const now = performance.now();
        if (now > pressedAt) longest = Math.max(longest, now - Math.max(last, pressedAt));
        if (now - pressedAt > forMs) resolve(longest);
        else nextAfter(now);
      });
    nextAfter(performance.now());
  });
  return { time };
}

/** Until the last screen has filled its lists, which shows as no late frame for so long. */
export function untilCalm(forMs: number) {
  return new Promise<void>(resolve => {
    const nextAfter = (last: number, calmSince: number) =>
      requestAnimationFrame(() => {
        const now = performance.now();
        if (now - last > 50) nextAfter(now, now);
        else if (now - calmSince < forMs) nextAfter(now, calmSince);
        else resolve();
      });
    nextAfter(performance.now(), performance.now());
  });
}

/**
 * The longest gap between two frames, from now until `stop` is called. It goes by the times at which the browser begins
 * them, in whole refreshes of the screen: their callbacks come later, by how much varies, and the times are a bit off.
 */
export function watchAllFrames() {
  const REFRESH_MS = 1000 / 60;
  let longest = 0;
  let frame = 0;
  const nextAfter = (last?: number) => {
    frame = requestAnimationFrame(now => {
      longest = Math.max(longest, now - (last ?? now));
      nextAfter(now);
    });
  };
  nextAfter();
  return {
    stop(): number {
      cancelAnimationFrame(frame);
      return Math.round(longest / REFRESH_MS) * REFRESH_MS;
    },
  };
}
