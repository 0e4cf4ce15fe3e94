/** Why an upload failed, in words for the person who sent it. What only a developer can mend goes to the console. */
import type { Answer } from '@/platform/fileSystem';
import { getErrorCode } from '../errors';

/** A failure whose message is ready to be shown. */
export class UploadFailure extends Error {}

export const STORAGE_NOT_CONFIGURED = 'L’envoi de fichiers est indisponible pour le moment.';
export const STUCK = 'L’envoi du fichier n’avance plus. Vérifiez votre connexion, puis réessayez.';
export const UNREADABLE_FILE = 'Ce fichier ne peut pas être lu.';

const LONGEST_QUOTE = 320;
const OFFLINE_CODES = ['storage/retry-limit-exceeded', 'auth/network-request-failed'];
/** Each browser and phone words a network failure differently. */
const OFFLINE = /network ?(request failed|error)|failed to fetch|fetch failed|load failed|unable to resolve host/i;

const textOf = (failure: unknown): string => (failure instanceof Error ? failure.message : String(failure));

/** Phones can't make a request's body out of bytes in memory. */
export const isUnsupportedBody = (failure: unknown): boolean => textOf(failure).includes('ArrayBuffer');
/** A status counts only as a word of its own: the time in a file's name may hold the same digits. */
export const isRefusal = (failure: unknown): boolean => /storage\/unauthorized|\b403\b/.test(textOf(failure));
export const isBrokenTransfer = (failure: unknown): boolean =>
  /NSURLErrorDomain|BackgroundUploadTask|Unable to upload the file|Lost connection to background transfer/.test(
    textOf(failure),
  );

export function notConfigured(message: string): UploadFailure {
  console.warn(
    '[storage] no bucket: enable Storage in the backend console and set EXPO_PUBLIC_FIREBASE_STORAGE_BUCKET',
  );
  return new UploadFailure(message);
}

/** The rules also refuse a file that is too large or of the wrong type, without saying which. */
function refused(type: string, cause: unknown): UploadFailure {
  console.warn('[storage] refused: check that Storage is enabled and backend/storage.rules is deployed.', {
    type,
    cause,
  });
  return new UploadFailure(
    `Ce fichier a été refusé. Choisissez un fichier plus léger, ou reconnectez-vous puis réessayez.`,
    { cause },
  );
}

function notEnabled(cause: unknown): UploadFailure {
  console.warn('[storage] not found: enable Storage in the backend console, then restart the application.', cause);
  return new UploadFailure('L’envoi de fichiers est indisponible pour le moment. Réessayez plus tard.', { cause });
}

/** Fails unless the storage service has taken the file. */
export function judgeAnswer({ status, text }: Answer, type: string): void {
  if (status >= 200 && status < 300) return;
  const quote = text.slice(0, LONGEST_QUOTE);
  if (status === 403 || quote.includes('storage/unauthorized')) throw refused(type, quote);
  if (status === 404 || quote.includes('storage/unknown')) throw notEnabled(quote);
  throw new UploadFailure(`L’envoi du fichier a échoué (${status}). Réessayez.`, { cause: quote });
}

export function mapStorageUploadError(failure: unknown, type: string): UploadFailure {
  if (failure instanceof UploadFailure) return failure;
  const saying = (message: string) => new UploadFailure(message, { cause: failure });
  if (isUnsupportedBody(failure))
    return saying('Ce format de fichier ne peut pas être envoyé. Choisissez une autre photo.');
  if (isBrokenTransfer(failure))
    return saying(
      'L’envoi de la vidéo a été interrompu. Vérifiez le Wi‑Fi / les données, gardez l’app ouverte, puis réessayez avec une vidéo plus courte.',
    );
  if (isRefusal(failure)) return refused(type, failure);
  if (/storage\/unknown|\b404\b/.test(textOf(failure))) return notEnabled(failure);
  if (OFFLINE_CODES.includes(getErrorCode(failure)) || OFFLINE.test(textOf(failure)))
    return saying('Pas de réseau. Vérifiez votre connexion.');
  console.warn('[storage] upload failed:', failure);
  return saying('Envoi du fichier impossible. Réessayez.');
}
