import { authFailure } from './authErrors';

/** In a browser the service's code is downloaded, which can fail. */
export const loadAuthService = () =>
  import('./authService').then(
    ({ authService }) => authService,
    failure => Promise.reject(authFailure('auth/network-request-failed', failure)),
  );
