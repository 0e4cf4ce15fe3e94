import { type Auth, connectAuthEmulator, initializeAuth, inMemoryPersistence } from 'firebase/auth';
import { sessionStore } from '@/platform/sessionStore';
import { backendClient, connection } from './app';

/** The auth client; a user stays signed in between starts. */
export const getFirebaseAuth = backendClient<Auth>((app, local) => {
  let auth: Auth;
  try {
    auth = initializeAuth(app, { persistence: sessionStore() });
  } catch {
    auth = initializeAuth(app, { persistence: inMemoryPersistence }); // signed in until the application closes
  }
  if (local) connectAuthEmulator(auth, `http://${local.host}:${local.port}`, { disableWarnings: true });
  connection().auth = auth;
  return auth;
});
