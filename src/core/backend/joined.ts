import { backendClient } from './app';

/** Concurrent calls with the same key share one run instead of racing. */
export function joinedRuns<Result>(): (key: string[], run: () => Promise<Result>) => Promise<Result> {
  const getRunning = backendClient(() => new Map<string, Promise<Result>>());
  return (key, run) => {
    const running = getRunning();
    const name = JSON.stringify(key);
    const result = running?.get(name) ?? run().finally(() => running?.delete(name));
    running?.set(name, result);
    return result;
  };
}
