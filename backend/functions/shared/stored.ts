/** Documents hold what many devices wrote. Each value is read as what it should be; anything else counts as empty. */
import type { Plain, PlainRecord } from '../../server/documents/records.ts';

type Stored = Plain | undefined;

export const text = (value: Stored): string => (typeof value === 'string' ? value : '');

export const number = (value: Stored): number => (typeof value === 'number' ? value : 0);

export const date = (value: Stored): Date | undefined => (value instanceof Date ? value : undefined);

export const list = (value: Stored): Plain[] => (Array.isArray(value) ? value : []);

export const record = (value: Stored): PlainRecord =>
  typeof value === 'object' && value !== null && !Array.isArray(value) && !(value instanceof Date) ? value : {};
