/** Joins a button to a panel that is mounted elsewhere. The last one that was registered opens. */
export function openerSlot() {
  let opener: (() => void) | undefined;
  return {
    register(open: () => void): () => void {
      opener = open;
      // A newer panel may have taken the place meanwhile.
      return () => {
        if (opener === open) opener = undefined;
      };
    },
    /** Returns whether there was anything to open. */
    open(): boolean {
      opener?.();
      return opener !== undefined;
    },
  };
}
