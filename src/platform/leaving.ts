/** A browser asks before it reloads or closes the page, as long as this is on. A phone never drops the application like that. */
export const askBeforeLeaving = (_isOn: boolean): void => undefined;
