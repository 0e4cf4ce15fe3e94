/** The codes in mails: whoever holds one has read the mail that was sent to an address. */
import { randomBytes } from 'node:crypto';
import type { Journal } from '../journal.ts';
import { AuthError } from './error.ts';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;

const LIFETIMES = {
  verifyEmail: 3 * DAY,
  resetPassword: HOUR,
  verifyAndChangeEmail: 3 * DAY,
  recoverEmail: 30 * DAY,
};
export type Action = keyof typeof LIFETIMES;

export interface ActionCode {
  code: string;
  action: Action;
  uid: string;
  /** The account's address when the code was made. To recover an address: the one that comes back. */
  email: string;
  /** The address that takes its place. To recover an address: the one that goes. */
  newEmail?: string;
  expiresAt: number;
}

export class ActionCodes {
  private readonly codes = new Map<string, ActionCode>();

  constructor(private readonly journal: Journal) {
    for (const code of journal.entries<ActionCode>('code:')) this.codes.set(code.code, code);
  }

  issue(action: Action, uid: string, email: string, newEmail?: string): ActionCode {
    for (const old of this.codes.values()) if (old.expiresAt < Date.now() - DAY) this.remove(old); // reported as "expired" until then
    const code = randomBytes(24).toString('base64url');
    const issued: ActionCode = { code, action, uid, email, newEmail, expiresAt: Date.now() + LIFETIMES[action] };
    this.codes.set(code, issued);
    this.journal.put(`code:${code}`, issued);
    return issued;
  }

  find(code: string): ActionCode {
    const found = this.codes.get(code);
    if (!found) throw new AuthError('INVALID_OOB_CODE');
    if (found.expiresAt < Date.now()) throw new AuthError('EXPIRED_OOB_CODE');
    return found;
  }

  remove({ code }: ActionCode): void {
    this.codes.delete(code);
    this.journal.put(`code:${code}`);
  }

  clear(): void {
    this.codes.clear();
    this.journal.clear('code:');
  }
}
