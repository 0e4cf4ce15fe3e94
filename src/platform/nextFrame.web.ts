/** A hidden page draws no frames. */
const LONGEST_MS = 100;

/**
 * Resolves once the browser has drawn its next frame. While somebody scrolls, it draws only when no other work is
 * waiting, so long work leaves it room by this.
 */
export const nextFrame = (): Promise<void> =>
  new Promise(resolve => {
    setTimeout(resolve, LONGEST_MS);
    requestAnimationFrame(() => setTimeout(resolve));
  });
