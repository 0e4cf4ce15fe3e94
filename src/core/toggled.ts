/** Removes the entry if the list has it, else appends it. */
export const toggled = <Entry>(list: readonly Entry[], entry: Entry): Entry[] =>
  list.includes(entry) ? list.filter(other => other !== entry) : [...list, entry];
