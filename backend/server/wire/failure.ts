/** What a client is told when something fails. */
import { RequestError } from '../http.ts';

export function failureOf(error: unknown): RequestError {
  if (error instanceof RequestError) return error;
  console.error(error);
  return new RequestError('INTERNAL', 'INTERNAL');
}
