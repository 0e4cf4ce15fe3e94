import { noNetwork } from '../backend/failures';

/** Every session reaches the services that can upload, and few ever do: the files' client comes with the first upload. */
export const loadStorageService = () =>
  import('./storageService').then(
    ({ storageService }) => storageService,
    () => Promise.reject(noNetwork()),
  );
