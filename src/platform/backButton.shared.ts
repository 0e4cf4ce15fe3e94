/** Who listens to a back button: the newest is asked first, and one that answers true has dealt with the press. */
export function backHandlers() {
  const handlers = new Set<{ handle: () => boolean }>();
  return {
    add(handle: () => boolean): () => void {
      const own = { handle }; // the same function may listen twice
      handlers.add(own);
      return () => void handlers.delete(own);
    },
    /** False when nobody dealt with it. */
    press: (): boolean => [...handlers].reverse().some(({ handle }) => handle()),
    clear: (): void => handlers.clear(),
  };
}
