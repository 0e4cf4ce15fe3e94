/** Versions of documents look like times, but never repeat and never go back, whatever the clock does. */

const inMicroseconds = (version: string): number => Date.parse(version) * 1000 + Number(version.slice(-4, -1));

export class Versions {
  private last = 0;

  constructor(private readonly clock: () => number) {}

  /** Later ones come after this one. */
  passed(version: string): void {
    this.last = Math.max(this.last, inMicroseconds(version));
  }

  next(): string {
    this.last = Math.max(this.clock() * 1000, this.last + 1);
    const microseconds = String(this.last % 1000).padStart(3, '0');
    return new Date(Math.floor(this.last / 1000)).toISOString().replace('Z', `${microseconds}Z`);
  }
}
