export interface SoundOptions {
  /** From 0 to 1. */
  volume: number;
  loop?: boolean;
}

/** None of these fails: a sound that can't be played stays silent, and the next call tries again. */
export interface Sound {
  /** Plays from the start, also while it is playing. */
  replay(): void;
  /** Goes on from where it was paused; nothing happens while it is playing. */
  resume(): void;
  pause(): void;
}
