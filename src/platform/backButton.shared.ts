/**
 * The listeners of a back button: the newest runs first, and returning true marks the press as
 * handled.
 */
export function backHandlers() {
  const handlers = new Set<{ handle: () => boolean }>();
  return {
    add(handle: () => boolean): () => void {
      const own = { handle }; // the same function may listen twice
      handlers.add(own);
      return () => void handlers.delete(own);
    },
    /** False when no listener handled it. */
    press: (): boolean => [...handlers].reverse().some(({ handle }) => handle()),
    clear: (): void => handlers.clear(),
  };
}
