import { connectFunctionsEmulator, type Functions, getFunctions, httpsCallable } from 'firebase/functions';
import { getCallableErrorMessage, getErrorCode } from '../errors';
import { backendClient, connection, DEFAULT_REGION, getFirebaseApp } from './app';
import { requireNetwork } from './failures';
import { markStale } from './staleReads';

function functionsIn(region: string): Functions | undefined {
  const app = getFirebaseApp();
  if (!app) return undefined;
  const functions = getFunctions(app, region);
  const { local } = connection();
  if (local) connectFunctionsEmulator(functions, local.host, local.port);
  return functions;
}

export const getFirebaseFunctions = backendClient<Functions>(() => functionsIn(DEFAULT_REGION));

/** In milliseconds: so long may a server function work before its caller stops waiting. */
const LONGEST_WORK = 30_000;
/** The same where a language model writes the answer. */
export const LONGEST_WRITING = 70_000;

/** They run while somebody only looks around, and change nothing that a list shows. */
const WITHOUT_TRACE = ['ensureReferralCode', 'provisionParentAccount', 'trackSponsorEvent'];

/** All calls of server functions go through here. Whatever fails arrives as an error with a French message and the backend's code. */
export async function callFunction<Result = unknown>(
  name: string,
  data: unknown,
  region?: string,
  timeout = LONGEST_WORK,
): Promise<Result> {
  const functions = region ? functionsIn(region) : getFirebaseFunctions();
  if (!functions) throw new Error('Korvel n’est pas relié à son serveur');
  requireNetwork();
  try {
    return (await httpsCallable<unknown, Result>(functions, name, { timeout })(data)).data;
  } catch (failure) {
    const code = getErrorCode(failure);
    throw Object.assign(new Error(getCallableErrorMessage(failure), { cause: failure }), code ? { code } : {});
  } finally {
    if (!WITHOUT_TRACE.includes(name)) markStale();
  }
}
