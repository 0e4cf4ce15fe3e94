/** Lets the session request a greeting, and wait for the component that shows it. */

export interface AuthGreeting {
  /** Signing out plays "goodbye". */
  kind: string;
  displayName: string;
}
type Listener = (greeting: AuthGreeting) => void;

let presenter: Listener | undefined;
let endOfCurrent: (() => void) | undefined;

/**
 * Replaces any other listener. The returned function unregisters it, unless a newer one has
 * replaced it.
 */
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

/** Resolves when the greeting has been shown, or a newer one replaces it. */
export const playAuthGreeting = (kind: string, displayName: string): Promise<void> =>
  new Promise(resolve => {
    completeAuthGreeting();
    if (!presenter) return resolve();
    endOfCurrent = resolve;
    presenter({ kind, displayName });
  });
