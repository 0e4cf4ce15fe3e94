/** The list without this entry when it holds it, else with it at the end. */
export const toggled = <Entry>(list: readonly Entry[], entry: Entry): Entry[] =>
  list.includes(entry) ? list.filter(other => other !== entry) : [...list, entry];
