/** Checked arguments of the language's own functions; a wrong or missing one refuses the line. */
import { EvaluationError, isMap, isNumber, kindOf, LatLng, type RuleMap, type RuleValue, ValueSet } from './values.ts';

export type Argument = RuleValue | undefined;

function wrong(expected: string, value: Argument): never {
  throw new EvaluationError(`Expected ${expected}, received ${value === undefined ? 'nothing' : kindOf(value)}`);
}

export const textOf = (value: Argument): string => (typeof value === 'string' ? value : wrong('string', value));
export const wholeOf = (value: Argument): bigint => (typeof value === 'bigint' ? value : wrong('int', value));
export const numberOf = (value: Argument): number =>
  value !== undefined && isNumber(value) ? Number(value) : wrong('number', value);
export const listOf = (value: Argument): RuleValue[] => (Array.isArray(value) ? value : wrong('list', value));
export const mapOf = (value: Argument): RuleMap => (value !== undefined && isMap(value) ? value : wrong('map', value));
export const latLngOf = (value: Argument): LatLng => (value instanceof LatLng ? value : wrong('latlng', value));
export const setOf = (value: Argument): ValueSet => (value instanceof ValueSet ? value : wrong('set', value));
export const itemsOf = (value: Argument): RuleValue[] => (value instanceof ValueSet ? value.items : listOf(value));

/** An entry of our own tables, by a name that a rules file gives; never what every object inherits. */
export const named = <T>(table: Record<string, T>, name: string): T | undefined =>
  Object.hasOwn(table, name) ? table[name] : undefined;
