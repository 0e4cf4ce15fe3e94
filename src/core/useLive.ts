import { isRefusal } from './backend/failures';
import { type Input, type Latest, useAnswer } from './useAnswer';

export interface Listener<Value> {
  onChange: (value: Value) => void;
  onFailure: (failure: unknown) => void;
}

/**
 * `useLatest` for a value that changes while it is shown. `follow` starts a listener and returns the function that stops
 * it. It must call `onChange` or `onFailure` at least once, also when there is nothing to follow.
 *
 *   const followRide = ({ onChange, onFailure }: Listener<Ride | undefined>, id: string) =>
 *     rides.followOne(id, onChange, onFailure);
 *   const ride = useLive(followRide, rideId);
 *
 * `reload` starts a new listener, as does the network's return after a failure. A failure keeps the value on the screen,
 * unless the access rules refused it.
 */
export function useLive<Inputs extends Input[], Value>(
  follow: (listener: Listener<Value>, ...inputs: Inputs) => (() => void) | undefined,
  ...inputs: Inputs
): Latest<Value> {
  return useAnswer<Value>(inputs, report => {
    let settle = () => {};
    const answered = new Promise<void>(resolve => {
      settle = resolve;
    });
    const listener: Listener<Value> = {
      onChange(value) {
        report.value(value);
        settle();
      },
      onFailure(failure) {
        report.failure(failure, { dropValue: isRefusal(failure) });
        settle();
      },
    };
    const stopListening = follow(listener, ...inputs);
    return {
      answered,
      stop() {
        stopListening?.();
        settle();
      },
    };
  });
}
