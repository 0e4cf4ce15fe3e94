/** Throttles password guessing: after too many wrong tries, the address has to wait. */
const LIMIT = 10;
const PERIOD = 60_000;

export class Attempts {
  private readonly failures = new Map<string, number[]>();

  isBlocked(email: string): boolean {
    return this.recent(email).length >= LIMIT;
  }

  failed(email: string): void {
    // Each failure sweeps out addresses whose failures have all lapsed, so the map doesn't keep
    // every address ever tried.
    for (const known of this.failures.keys()) if (!this.recent(known).length) this.failures.delete(known);
    this.failures.set(email, [...this.recent(email), Date.now()]);
  }

  forget(email: string): void {
    this.failures.delete(email);
  }

  clear(): void {
    this.failures.clear();
  }

  /**
   * Reads without writing: a failure stops counting after 60 seconds, so a block lifts by itself
   * once fewer than ten remain.
   */
  private recent(email: string): number[] {
    return this.failures.get(email)?.filter(time => time > Date.now() - PERIOD) ?? [];
  }
}
