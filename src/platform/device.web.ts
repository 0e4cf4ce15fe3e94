export const getDeviceLanguage = (): string => new Intl.DateTimeFormat().resolvedOptions().locale;
export const isDevelopmentClient = (): boolean => false;
export const getApplicationId = (): string | undefined => undefined;
/** No push reaches a page either. */
export const isPhysicalDevice = async (): Promise<boolean> => false;
