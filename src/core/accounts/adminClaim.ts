import { getFirebaseAuth } from '../backend/accounts';

/** Checks the claim in the current token, as the access rules do. */
export const isSignedInAdmin = async (): Promise<boolean> =>
  (await getFirebaseAuth()?.currentUser?.getIdTokenResult())?.claims.admin === true;
