/** The bridge over which the session asks for a greeting and waits for whoever shows it. */

export interface AuthGreeting {
  /** Signing out plays "goodbye". */
  kind: string;
  displayName: string;
}
type Listener = (greeting: AuthGreeting) => void;

let presenter: Listener | undefined;
let endOfCurrent: (() => void) | undefined;

/** Takes the place of any other listener. What it gives back leaves a newer one alone. */
export function registerAuthGreetingListener(listener: Listener): () => void {
  presenter = listener;
  return () => {
    if (presenter === listener) presenter = undefined;
  };
}

export function completeAuthGreeting(): void {
  const end = endOfCurrent;
  endOfCurrent = undefined;
  end?.();
}

/** Ends when the greeting has been shown, or a newer one takes its place. */
export const playAuthGreeting = (kind: string, displayName: string): Promise<void> =>
  new Promise(resolve => {
    completeAuthGreeting();
    if (!presenter) return resolve();
    endOfCurrent = resolve;
    presenter({ kind, displayName });
  });
