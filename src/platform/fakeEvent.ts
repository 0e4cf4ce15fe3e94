/** Something that a test makes happen and the application listens to. */
export function fakeEvent<Value>() {
  const listeners = new Set<(value: Value) => void>();
  return {
    listen(listener: (value: Value) => void): () => void {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    send(value: Value): void {
      for (const listener of [...listeners]) listener(value);
    },
    reset: (): void => listeners.clear(),
  };
}
