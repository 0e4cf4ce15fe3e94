/*
 * Turns the untyped data of a call into checked values. An Input wraps one object and hands out
 * its fields by name; a misfit throws INVALID_ARGUMENT. Callers should read all they need before
 * they write, since a refusal can come with any field. The readers for text, choices and dates
 * rest on optionalText, those for lists on items, and nested objects become Inputs of their own.
 */
import { FunctionError } from '../../server/index.ts';

/**
 * To typeof, null and arrays are objects too.
 */
const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** The names in a table, for a choice among them. */
export const keysOf = <T extends object>(table: T): (keyof T & string)[] => Object.keys(table) as (keyof T & string)[];

/** What a caller sent, read field by field. A field that doesn't fit refuses the call before anything has changed. */
export class Input {
  private readonly fields: Record<string, unknown>;

  constructor(data: unknown) {
    if (!isRecord(data)) throw new FunctionError('INVALID_ARGUMENT', 'Cette demande est illisible.');
    this.fields = data;
  }

  private unfit(name: string): FunctionError {
    return new FunctionError(
      'INVALID_ARGUMENT',
      `Cette demande est incomplète : « ${name} » manque ou ne convient pas.`,
    );
  }

  /** Absent, null and blank all mean that nothing was given. */
  optionalText(name: string, longest = 2000): string | undefined {
    const value = this.fields[name] ?? '';
    // The length counts after trimming, so blanks around a text never make it too long.
    if (typeof value !== 'string' || value.trim().length > longest) throw this.unfit(name);
    return value.trim() || undefined;
  }

  text(name: string, longest?: number): string {
    const value = this.optionalText(name, longest);
    if (value === undefined) throw this.unfit(name);
    return value;
  }

  /** One segment of a document's path: a slash would address another document. */
  id(name: string): string {
    const value = this.text(name, 200);
    // Only a whole '.' or '..' is refused; 'a..b' fits.
    if (value.includes('/') || /^\.\.?$/.test(value)) throw this.unfit(name);
    return value;
  }

  email(name: string): string {
    const value = this.text(name, 254).toLowerCase();
    // Checks the shape alone: 'a@b' passes, 'a@b@c' and 'a b@c' don't.
    if (!/^[^@\s]+@[^@\s]+$/.test(value)) throw this.unfit(name);
    return value;
  }

  /** An address that is safe to open. */
  link(name: string): string {
    const value = this.text(name);
    if (!/^https?:\/\//.test(value)) throw this.unfit(name);
    return value;
  }

  number(name: string): number {
    const value = this.fields[name];
    // Numbers sent as text, such as '3', are refused and not converted.
    if (typeof value !== 'number' || !Number.isFinite(value)) throw this.unfit(name);
    return value;
  }

  whole(name: string, least: number, most: number): number {
    const value = this.number(name);
    if (!Number.isInteger(value) || value < least || value > most) throw this.unfit(name);
    return value;
  }

  optionalChoice<T extends string>(name: string, choices: readonly T[]): T | undefined {
    const value = this.optionalText(name);
    const chosen = choices.find(choice => choice === value);
    // An unknown choice is an error and doesn't pass for an absent one.
    if (value !== undefined && chosen === undefined) throw this.unfit(name);
    return chosen;
  }

  choice<T extends string>(name: string, choices: readonly T[]): T {
    const chosen = this.optionalChoice(name, choices);
    if (chosen === undefined) throw this.unfit(name);
    return chosen;
  }

  /**
   * Never refuses: 'true', 1 and an absent field all give false.
   */
  flag(name: string): boolean {
    return this.fields[name] === true;
  }

  optionalDate(name: string): Date | undefined {
    const value = this.optionalText(name);
    const date = value === undefined ? undefined : new Date(value);
    // An unreadable date doesn't throw by itself but has NaN as its time.
    if (date && Number.isNaN(date.getTime())) throw this.unfit(name);
    return date;
  }

  /**
   * An absent part is refused by the constructor, so that message doesn't name the field.
   */
  part(name: string): Input {
    return new Input(this.fields[name]);
  }

  private items(name: string, most: number): unknown[] | undefined {
    // Makes null count as absent.
    const value = this.fields[name] ?? undefined;
    if (value !== undefined && (!Array.isArray(value) || value.length > most)) throw this.unfit(name);
    return value;
  }

  optionalList(name: string, most: number): Input[] | undefined {
    return this.items(name, most)?.map(item => new Input(item));
  }

  list(name: string, most: number): Input[] {
    const found = this.optionalList(name, most);
    // An empty list is refused here, while optionalList returns it.
    if (!found?.length) throw this.unfit(name);
    return found;
  }

  texts(name: string, most: number): string[] {
    return (this.items(name, most) ?? []).map(item => {
      if (typeof item !== 'string') throw this.unfit(name);
      return item;
    });
  }
}
