import type { Action } from '../../server/accounts/codes.ts';
import { mailFor } from '../../server/accounts/mails.ts';
import { type FunctionContext, FunctionError } from '../../server/index.ts';
import { date, list, record } from './stored.ts';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
const PER_DAY = 5;

/**
 * Sends a letter whose link has a code. Anybody can have one sent to any address, so an address gets one a minute and five
 * a day. Addresses without an account count too: otherwise the limit would tell which have one.
 */
export function sendCodeLetter(
  { backend, origin }: FunctionContext,
  action: Extract<Action, 'verifyEmail' | 'resetPassword'>,
  email: string,
): void {
  const { accounts, outbox, records } = backend;
  // No access rule opens this collection.
  const path = `code_letters/${encodeURIComponent(email)}`;
  const time = backend.now();
  const ageOf = (letter: { at?: Date }) => time.getTime() - (letter.at?.getTime() ?? 0);
  const sent = list(records.get(path)?.sent)
    .map(record)
    .map(letter => ({ action: letter.action, at: date(letter.at) }))
    .filter(letter => ageOf(letter) < DAY);
  const last = sent.at(-1);
  const isRecent = last !== undefined && ageOf(last) < MINUTE;
  if (isRecent && last.action === action) return; // a second tap: the letter is on its way
  if (isRecent || sent.length >= PER_DAY) throw new FunctionError('RESOURCE_EXHAUSTED', 'Trop d’e-mails demandés.');
  records.set(path, { sent: [...sent, { action, at: time }] });
  if (accounts.find(email)) outbox.send(mailFor(action, email, accounts.actionLink(action, email, origin)));
}
