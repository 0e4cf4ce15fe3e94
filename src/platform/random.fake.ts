/** Numbers that come first, in their order; afterwards they are as random as on a device. */
export const fakeRandom = {
  next: [] as number[],
  reset() {
    this.next = [];
  },
};

export const secureRandom = (): number => fakeRandom.next.shift() ?? Math.random();
