/** What people have typed into the fields on their screen, and nobody has stored yet. */
import { askBeforeLeaving } from '@/platform/leaving';

/** Each field by an object of its own, from its first letter until it is emptied, stored or gone. */
const typed = new Map<object, string>();

function change(alter: () => void): void {
  alter();
  askBeforeLeaving(typed.size > 0);
}

export const holdTyped = (field: object, text: string): void =>
  change(() => (text.trim() ? typed.set(field, text) : typed.delete(field)));

export const forgetTyped = (fields: Iterable<object> = [...typed.keys()]): void =>
  change(() => {
    for (const field of fields) typed.delete(field);
  });

export type TypedTexts = ReadonlyMap<object, string>;

export const typedTexts = (): TypedTexts => new Map(typed);

let writes = 0;
export const noteWrite = (): void => {
  writes += 1;
};

/** Runs what a button does. If it has stored something, then also what was typed before the press. */
export async function storingTyped<Result>(command: () => Promise<Result>): Promise<Result> {
  const [writesBefore, before] = [writes, typedTexts()];
  const result = await command();
  if (writes > writesBefore) forgetTyped([...before.keys()].filter(field => typed.get(field) === before.get(field)));
  return result;
}
