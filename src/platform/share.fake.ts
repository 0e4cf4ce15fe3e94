import type { Shared } from './share.shared';

/**
 * What was shared. The user sends it unless `dismissed` is set; the sheet doesn't open while
 * `broken` is.
 */
export const fakeShares = {
  shared: [] as Shared[],
  dismissed: false,
  broken: false,
  /** As in most browsers on a computer. */
  missing: false,
  reset() {
    this.shared = [];
    this.dismissed = false;
    this.broken = false;
    this.missing = false;
  },
};

export const hasShareSheet = (): boolean => !fakeShares.missing;

export async function share(shared: Shared): Promise<boolean> {
  if (fakeShares.broken) throw new Error('The share sheet does not open');
  fakeShares.shared.push(shared);
  return !fakeShares.dismissed;
}

export const saveText = (name: string, text: string): Promise<boolean> => share({ title: name, message: text });
