/**
 * Keeps in a flag whether the splash would still be up: hiding clears it, and only a reset sets it
 * again, since `keepSplash` changes nothing.
 */
export const fakeSplash = {
  visible: true,
  reset() {
    this.visible = true;
  },
};

export const keepSplash = (): void => undefined;
export const hideSplash = (): void => {
  fakeSplash.visible = false;
};
