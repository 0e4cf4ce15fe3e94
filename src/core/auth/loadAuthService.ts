import { authFailure } from './authErrors';

/** In a browser the service's code comes over the network, and may fail to. */
export const loadAuthService = () =>
  import('./authService').then(
    ({ authService }) => authService,
    failure => Promise.reject(authFailure('auth/network-request-failed', failure)),
  );
