/**
 * Every `Intl` class reports the same language, but the formatters load their tables first, which
 * would delay the start.
 */
export const getDeviceLanguage = (): string => new Intl.PluralRules().resolvedOptions().locale;
export const isDevelopmentClient = (): boolean => false;
export const getApplicationId = (): string | undefined => undefined;
/** No push reaches a page either. */
export const isPhysicalDevice = async (): Promise<boolean> => false;
