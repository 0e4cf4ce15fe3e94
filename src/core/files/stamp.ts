import { now } from '../time';

let last = 0;

/** The time in milliseconds as part of a file's name: never the same twice, so that no file overwrites another. */
export function nextStamp(): number {
  last = Math.max(last + 1, now().getTime());
  return last;
}
