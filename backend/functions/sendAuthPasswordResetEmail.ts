import type { ServerFunction } from '../server/index.ts';
import { sendCodeLetter } from './shared/codeLetters.ts';
import { Input } from './shared/input.ts';

export const sendAuthPasswordResetEmail: ServerFunction = (data, context) => {
  sendCodeLetter(context, 'resetPassword', new Input(data).email('email'));
  // The same answer either way, so that nobody learns here who has an account.
  return { enabled: true, sent: true };
};
