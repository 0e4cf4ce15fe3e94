import type { PickedFile } from './pickers.shared';

export interface Recording {
  /**
   * Frees the microphone and gives the file with its true content type, or undefined when nothing was recorded. Call it
   * also to discard a recording. A second call gives the same answer.
   */
  stop(): Promise<PickedFile | undefined>;
}

export function recordingOf(stop: Recording['stop']): Recording {
  let stopped: ReturnType<Recording['stop']> | undefined;
  return { stop: () => (stopped ??= stop()) };
}

/** The systems' own messages are in English, and screens show this one. */
export const recordingFailed = (cause: unknown): Error =>
  new Error('L’enregistrement a échoué. Vérifiez le micro et réessayez.', { cause });
