import { FirebaseError } from 'firebase/app';
import { isOffline } from '@/platform/network';
import { getErrorCode, NO_ANSWER } from '../errors';

const TEXTS: Record<string, string> = {
  'permission-denied': 'Accès refusé aux données. Réessayez ou contactez le support.',
  unavailable: 'Pas de réseau. Vérifiez votre connexion.',
  'deadline-exceeded': NO_ANSWER,
};

/**
 * Turns a database failure into an error that a screen can show: French, with the backend's code.
 */
export function readableFailure(failure: unknown): unknown {
  if (!(failure instanceof FirebaseError)) return failure;
  const text = TEXTS[failure.code] ?? 'Action impossible. Réessayez.';
  return Object.assign(new Error(text, { cause: failure }), { code: failure.code });
}

export const noNetwork = (): unknown => readableFailure(new FirebaseError('unavailable', 'The server is out of reach'));

/** Nobody knows whether the server has done what it was asked. */
export const noAnswer = (): unknown => readableFailure(new FirebaseError('deadline-exceeded', 'The server is silent'));

/** In milliseconds: after this long without a sign from the server, a person gets their buttons back. */
export const LONGEST_SILENCE = 20_000;

/** Throws at once when the device knows it is offline; the client would retry for ten seconds before it gave up. */
export function requireNetwork(): void {
  if (isOffline()) throw noNetwork();
}

/** The access rules said no. */
export const isRefusal = (failure: unknown): boolean => getErrorCode(failure) === 'permission-denied';

/** For a read that the caller may or may not be entitled to: a refusal gives undefined, any other failure is thrown. */
export const unlessRefused = <Value>(read: Promise<Value>): Promise<Value | undefined> =>
  read.catch(failure => (isRefusal(failure) ? undefined : Promise.reject(failure)));
