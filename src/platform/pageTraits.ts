/** What a browser must know of the whole page. On phones the system's dialogs and screen reader follow the device. */

/** For screen readers, hyphenation and the browser's offer to translate. */
export const setPageLanguage = (_locale: string): void => undefined;

/** Makes dialogs, notices and scroll bars light, until the returned function is called. */
export const lightenPage = (): (() => void) => () => undefined;

/** Whether a key has led to the control that has the focus. */
export const isLedByKeyboard = (): boolean => false;

/** Keeps the page's notices below a bar of this height at its top, until the returned function is called. */
export const keepNoticesBelow =
  (_height: number): (() => void) =>
  () =>
    undefined;
