/** Every part of `Intl` names the same language; the formatters first load their tables, and the start would wait. */
export const getDeviceLanguage = (): string => new Intl.PluralRules().resolvedOptions().locale;
export const isDevelopmentClient = (): boolean => false;
export const getApplicationId = (): string | undefined => undefined;
/** No push reaches a page either. */
export const isPhysicalDevice = async (): Promise<boolean> => false;
