import { getFirebaseAuth } from '../backend/accounts';

/** By the claim in the current token, which is what the access rules go by. */
export const isSignedInAdmin = async (): Promise<boolean> =>
  (await getFirebaseAuth()?.currentUser?.getIdTokenResult())?.claims.admin === true;
