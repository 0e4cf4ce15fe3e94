/** How the loading of the font ends. By default it never does, so that no icon redraws in the middle of a test. */
export const fakeIconFont = {
  load: (): Promise<void> => new Promise(() => undefined),
  reset() {
    this.load = () => new Promise(() => undefined);
  },
};

export const loadIconFont = (_family: string): Promise<void> => fakeIconFont.load();
