/** A phone's browser moves the page clear of its keyboard by itself. */
export const getKeyboardTop = (): number | undefined => undefined;

export const onKeyboardMove = (_listener: () => void) => (): void => undefined;
