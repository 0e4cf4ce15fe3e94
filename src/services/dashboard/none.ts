/** The same empty list at every drawing, so that nothing that depends on it runs again. */
export const NONE: never[] = [];
