/** What people have typed into the fields on their screen, and nobody has stored yet. */
import { askBeforeLeaving } from '@/platform/leaving';

/** Stands for one field or form. */
export interface TypedField {
  /** The tabs that it is in, the outermost first. */
  tabs?: readonly object[];
}

/** Each from its first letter until it is emptied, stored or gone. */
const typed = new Map<TypedField, string>();

function change(alter: () => void): void {
  alter();
  askBeforeLeaving(typed.size > 0);
}

export const holdTyped = (field: TypedField, text: string): void =>
  change(() => (text.trim() ? typed.set(field, text) : typed.delete(field)));

export const forgetTyped = (fields: Iterable<TypedField> = [...typed.keys()]): void =>
  change(() => {
    for (const field of fields) typed.delete(field);
  });

export type TypedTexts = ReadonlyMap<TypedField, string>;

export const typedTexts = (): TypedTexts => new Map(typed);
export const isTyped = (field: TypedField): boolean => typed.has(field);

let writes = 0;
export const noteWrite = (): void => {
  writes += 1;
};

/** True for one tab, and for a tab inside the other: a command may sit above the chapter that it stores. */
const areTogether = (some: readonly object[] = [], others: readonly object[] = []): boolean =>
  some.every((tab, place) => !others[place] || others[place] === tab);

/** Runs what a button does. If it has stored something, then also what was typed in the same tab before the press. */
export async function storingTyped<Result>(command: () => Promise<Result>, tabs?: readonly object[]): Promise<Result> {
  const [writesBefore, before] = [writes, typedTexts()];
  const result = await command();
  const isStored = (field: TypedField) => typed.get(field) === before.get(field) && areTogether(field.tabs, tabs);
  if (writes > writesBefore) forgetTyped([...before.keys()].filter(isStored));
  return result;
}
