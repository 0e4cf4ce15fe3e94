/** One shared empty list, so that hooks that depend on it don't run again on every render. */
export const NONE: never[] = [];
