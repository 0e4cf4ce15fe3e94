/**
 * What a form has changed since it was opened. Saving only this leaves alone what another device has changed meanwhile.
 */
export const changedEntries = <Entries extends object>(opened: Entries, now: Entries): Partial<Entries> =>
  Object.fromEntries(
    Object.entries(now).filter(([name, value]) => JSON.stringify(value) !== JSON.stringify(Reflect.get(opened, name))),
  ) as Partial<Entries>;
