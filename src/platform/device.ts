import { isRunningInExpoGo } from 'expo';
import { ApplicationReleaseType, applicationId, getIosApplicationReleaseTypeAsync } from 'expo-application';
import { Platform } from 'react-native';

/** The language tag that the device writes dates in, such as "fr-FR". */
export const getDeviceLanguage = (): string => new Intl.DateTimeFormat().resolvedOptions().locale;

/** True in Expo Go, which lacks some facilities. */
export const isDevelopmentClient = (): boolean => isRunningInExpoGo();

/** The name under which the stores know the application; a page has none. */
export const getApplicationId = (): string | undefined => applicationId ?? undefined;

/** False in an emulator, which no push reaches. */
export async function isPhysicalDevice(): Promise<boolean> {
  if (Platform.OS === 'android') return !/generic|sdk_gphone/.test(Platform.constants.Fingerprint);
  return (await getIosApplicationReleaseTypeAsync()) !== ApplicationReleaseType.SIMULATOR;
}
