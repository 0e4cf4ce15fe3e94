/** A new list in random order. */
export function shuffle<Entry>(list: readonly Entry[]): Entry[] {
  const left = [...list];
  return list.flatMap(() => left.splice(Math.floor(Math.random() * left.length), 1));
}
