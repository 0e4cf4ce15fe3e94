/*
 * Records the calls made on sounds instead of playing them, so that a test can check what would
 * have been heard. All loaded sounds write to one shared list, which keeps the order of calls
 * across clips. Loading a sound adds nothing to it; only its three methods do.
 */
import type { BundledFile } from './bundledFile';
import type { Sound, SoundOptions } from './sounds.shared';

class FakeSounds {
  /** Every call on every sound, in order. */
  calls: ({ action: keyof Sound; clip: BundledFile } & SoundOptions)[] = [];

  /**
   * A new array replaces the old one, so a reference to `calls` taken before a reset no longer
   * grows.
   */
  reset(): void {
    this.calls = [];
  }
}

export const fakeSounds = new FakeSounds();

export function loadSound(clip: BundledFile, options: SoundOptions): Sound {
  // The list is looked up at each call, so a sound loaded before a reset writes to the new list.
  // With a volume of 0.5, `replay()` adds { action: 'replay', clip, volume: 0.5 }.
  const record = (action: keyof Sound) => () => void fakeSounds.calls.push({ action, clip, ...options });
  return { replay: record('replay'), resume: record('resume'), pause: record('pause') };
}
