/** An ordinary French phone. */
const ordinary = { language: 'fr-FR', developmentClient: false, physical: true };

export const fakeDevice = {
  ...ordinary,
  reset() {
    // Overwrites the fields a test changed. `ordinary` stays intact because `fakeDevice` is a
    // copy, and the getters read that copy at each call.
    Object.assign(this, ordinary);
  },
};

export const getDeviceLanguage = (): string => fakeDevice.language;
export const isDevelopmentClient = (): boolean => fakeDevice.developmentClient;
export const getApplicationId = (): string | undefined => 'app.korvel.mobile';
export const isPhysicalDevice = async (): Promise<boolean> => fakeDevice.physical;
