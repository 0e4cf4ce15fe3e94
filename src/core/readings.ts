/**
 * A cache of reads: what several screens request at once is read once, and kept while one of them
 * shows it.
 */
import { connection } from './backend/app';
import { createStore, type Store } from './store';
import { now } from './time';

/**
 * A value this recent is reused: a screen's cards mount one after the other, some only once the
 * first has loaded.
 */
const FRESH_MS = 1000;

export interface Held<Value> {
  /** The last value; undefined before the first. */
  value?: Value;
  /** Why the newest try failed. */
  error?: unknown;
}

/**
 * One cached read of one account. `open` and `refresh` both settle with the newest read's result.
 */
export interface Reading<Value> {
  key: string;
  get: () => Held<Value>;
  /**
   * Subscribes until the returned function is called. The value is dropped with its last
   * subscriber.
   */
  hold: (onChange: () => void) => () => void;
  /** For a screen that mounts: reuses a read that is in flight or has just finished. */
  open: () => Promise<Value>;
  /** Starts a new read, as needed after a command. Calls in the same tick share it. */
  refresh: () => Promise<Value>;
}

type Load<Value> = (before: Value | undefined) => Promise<Value>;
type Input = string | number | boolean | undefined;

const NOTHING = {};

class Answers<Value> {
  readonly held: Store<Held<Value>> = createStore(NOTHING);
  holders = 0;
  private newest: Promise<Value> | undefined;
  private hasJustBegun = false;
  /** Undefined while the newest read is in flight. */
  private answeredAt: Date | undefined;

  open(load: Load<Value>): Promise<Value> {
    const age = this.answeredAt ? Math.abs(now().getTime() - this.answeredAt.getTime()) : 0;
    const hasFailed = this.answeredAt && 'error' in this.held.get();
    return this.newest && age < FRESH_MS && !hasFailed ? this.newest : this.begin(load);
  }

  refresh(load: Load<Value>): Promise<Value> {
    return this.newest && this.hasJustBegun ? this.newest : this.begin(load);
  }

  private begin(load: Load<Value>): Promise<Value> {
    this.answeredAt = undefined;
    this.hasJustBegun = true;
    void Promise.resolve().then(() => {
      this.hasJustBegun = false;
    });
    const overtaker = () => (this.newest === own ? undefined : this.newest);
    const own: Promise<Value> = load(this.held.get().value).then(
      value => overtaker() ?? this.take(value),
      error => overtaker() ?? this.fail(error),
    );
    this.newest = own;
    return own;
  }

  private take(value: Value): Value {
    this.answeredAt = now();
    this.held.set({ value });
    return value;
  }

  private fail(error: unknown): never {
    this.answeredAt = now();
    this.held.set({ value: this.held.get().value, error });
    throw error;
  }
}

/**
 * The readings of one kind. The inputs are whatever the answer depends on; the signed-in account is always among them.
 *
 *   const rides = createReadings<Ride[]>();
 *   const ridesOf = (eventId: string) => rides([eventId], () => listRides(eventId));
 */
export function createReadings<Value>(): (inputs: Input[], load: Load<Value>) => Reading<Value> {
  const all = new Map<string, Answers<Value>>();

  function borrow(key: string) {
    const answers = all.get(key) ?? new Answers();
    all.set(key, answers);
    answers.holders++;
    const giveBack = () => {
      if (--answers.holders === 0) all.delete(key);
    };
    return { answers, giveBack };
  }

  return (inputs, load) => {
    const key = JSON.stringify([connection().auth?.currentUser?.uid, ...inputs]);
    const ask = (way: 'open' | 'refresh') => () => {
      const { answers, giveBack } = borrow(key);
      return answers[way](load).finally(giveBack);
    };
    return {
      key,
      get: () => all.get(key)?.held.get() ?? NOTHING,
      hold(onChange) {
        const { answers, giveBack } = borrow(key);
        const stop = answers.held.subscribe(onChange);
        return () => {
          stop();
          giveBack();
        };
      },
      open: ask('open'),
      refresh: ask('refresh'),
    };
  };
}
