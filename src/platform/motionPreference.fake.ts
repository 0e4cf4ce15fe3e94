/*
 * Lets tests switch the preference for reduced motion. A new watcher is told the current value at
 * once, before it has the function that stops it, and later values as they are set.
 */
import { fakeEvent } from './fakeEvent';

const changes = fakeEvent<boolean>();
let reduced = false;

export const fakeMotionPreference = {
  set(value: boolean) {
    reduced = value;
    changes.send(value);
  },
  reset() {
    reduced = false;
    changes.reset();
  },
};

export function watchReducedMotion(tell: (reduced: boolean) => void): () => void {
  tell(reduced);
  return changes.listen(tell);
}
