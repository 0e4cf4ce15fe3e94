import { fakeEvent } from './fakeEvent';

const changes = fakeEvent<boolean>();
let inForeground = true;

export const fakeForeground = {
  /** The person leaves the application, or comes back to it. */
  set(value: boolean) {
    inForeground = value;
    changes.send(value);
  },
  reset() {
    inForeground = true;
    changes.reset();
  },
};

export const isInForeground = (): boolean => inForeground;
export const onForegroundChange = changes.listen;
