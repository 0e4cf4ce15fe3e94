import { RequestError } from '../http.ts';

/** A refusal in the words of the hosted service: a code, sometimes followed by " : " and a sentence. */
export class AuthError extends RequestError {
  constructor(message: string) {
    super('INVALID_ARGUMENT', message);
  }
}
