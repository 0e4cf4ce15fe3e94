import { isObject } from './json.ts';

/** Whether this is the failure that Node calls by this name. */
export const hasCode = (error: unknown, code: string): boolean => isObject(error) && error.code === code;
