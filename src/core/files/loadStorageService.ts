import { noNetwork } from '../backend/failures';

/**
 * Lazy: every session imports services that can upload, but few do, so the storage client loads at
 * the first upload.
 */
export const loadStorageService = () =>
  import('./storageService').then(
    ({ storageService }) => storageService,
    () => Promise.reject(noNetwork()),
  );
