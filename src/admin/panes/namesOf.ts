const MOST_NAMES = 8;

/** For the confirmation of a group command: whom it is about, also those that the filters hide. */
export function namesOf(names: readonly string[]): string {
  const others = names.length - MOST_NAMES;
  return `${names.slice(0, MOST_NAMES).join(', ')}${others > 0 ? ` et ${others} autres` : ''}`;
}
