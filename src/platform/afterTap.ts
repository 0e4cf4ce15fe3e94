/** A phone draws on another thread, so there is nothing to wait for. */
export function afterTap(run: () => void): void {
  run();
}
