/** How the loading of the faces ends. */
export const fakeFonts = {
  load: async (): Promise<void> => undefined,
  reset() {
    this.load = async () => undefined;
  },
};

export const loadFonts = (): Promise<void> => fakeFonts.load();
