import type { Stored } from '../../records/read';
import { isCallerConfirmed, repairCard } from './cardWrites';
import { type Copies, changedCopies, publicCopiesOf } from './publicCopies';

/**
 * Repairs the signed-in account's card as its listener reports changes. The card is read once for each change of what
 * it shows, so a minor's screen-time counter, which changes every minute, costs no request.
 */
export function keepCard(uid: string) {
  let checked: Copies = new Map();
  let isStopped = false;
  let queue = Promise.resolve();

  async function check(account: Stored): Promise<void> {
    const copies = publicCopiesOf(uid, account);
    if (isStopped || changedCopies(checked, copies).length === 0 || !(await isCallerConfirmed())) return;
    await repairCard(uid, account);
    checked = copies;
  }

  return {
    /** Never fails: after a failed repair, the next report tries again. */
    follow(account: Stored): void {
      queue = queue
        .then(() => check(account))
        .catch(failure => {
          if (!isStopped) console.warn('[session] The card could not be repaired:', failure);
        });
    },
    stop(): void {
      isStopped = true;
    },
  };
}
