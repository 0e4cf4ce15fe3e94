const load = () => import('expo-local-authentication');

export interface Biometrics {
  available: boolean;
  enrolled: boolean;
  kinds: ('face' | 'fingerprint')[];
}

export async function getBiometrics(): Promise<Biometrics> {
  const { AuthenticationType, hasHardwareAsync, isEnrolledAsync, supportedAuthenticationTypesAsync } = await load();
  if (!(await hasHardwareAsync())) return { available: false, enrolled: false, kinds: [] };
  const [enrolled, types] = await Promise.all([isEnrolledAsync(), supportedAuthenticationTypesAsync()]);
  const kinds: Biometrics['kinds'] = [];
  if (types.includes(AuthenticationType.FACIAL_RECOGNITION)) kinds.push('face');
  if (types.includes(AuthenticationType.FINGERPRINT)) kinds.push('fingerprint');
  return { available: true, enrolled, kinds };
}

/**
 * Prompts for a fingerprint or a face, or else the device's passcode; true when the user passed.
 */
export async function recognisePerson(title: string): Promise<boolean> {
  const { authenticateAsync } = await load();
  const asked = { promptMessage: title, cancelLabel: 'Annuler', fallbackLabel: 'Code appareil' };
  return (await authenticateAsync(asked)).success;
}
