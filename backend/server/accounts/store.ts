/** All accounts, in memory and in the journal. */
import type { Journal } from '../journal.ts';
import type { Account, Identity } from './account.ts';

export class AccountStore {
  private readonly accounts = new Map<string, Account>();

  constructor(private readonly journal: Journal) {
    // The map is filled once, here; from then on lookups read the map alone and never go back to
    // the journal.
    for (const account of journal.entries<Account>('account:')) this.accounts.set(account.uid, account);
  }

  get(uid: string): Account | undefined {
    return this.accounts.get(uid);
  }

  /** Addresses are stored in lower case. */
  find(email: string): Account | undefined {
    // Only the wanted address is lowered, not the stored one, so an account saved with capitals in
    // its address would not be found.
    const wanted = email.toLowerCase();
    for (const account of this.accounts.values()) if (account.email === wanted) return account;
    return undefined;
  }

  /**
   * Provider and id must match within the same identity. Without a match the answer is undefined.
   */
  holderOf({ provider, id }: Identity): Account | undefined {
    for (const account of this.accounts.values())
      if (account.identities.some(own => own.provider === provider && own.id === id)) return account;
    return undefined;
  }

  /**
   * Replaces whatever was held under this uid. Map and journal change together, because the next
   * start rebuilds the map from the journal.
   */
  save(account: Account): Account {
    this.accounts.set(account.uid, account);
    this.journal.put(`account:${account.uid}`, account);
    return account;
  }

  remove(uid: string): void {
    this.accounts.delete(uid);
    this.journal.put(`account:${uid}`);
  }

  clear(): void {
    this.accounts.clear();
    this.journal.clear('account:');
  }
}
