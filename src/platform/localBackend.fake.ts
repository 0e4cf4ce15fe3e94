/** Tests open their own backend and say where it is. */
export const localBackend = () => undefined;
