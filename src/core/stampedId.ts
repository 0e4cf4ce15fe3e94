import { now } from './time';

/** A random string of digits and lower-case letters. */
export const randomBase36 = (length: number, random = Math.random): string =>
  Array.from({ length }, () => Math.floor(random() * 36).toString(36)).join('');

/** An id for an entry of a list inside a record: task_1772712000000_k3x9a. It is no secret. */
export const stampedId = (prefix: string, time = now(), random = Math.random): string =>
  `${prefix}_${time.getTime()}_${randomBase36(5, random)}`;
