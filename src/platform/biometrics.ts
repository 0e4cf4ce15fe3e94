/**
 * Asks the phone through expo-local-authentication, loaded on the first call, what biometrics it
 * has and whether any are enrolled.
 */
export interface Biometrics {
  available: boolean;
  enrolled: boolean;
  kinds: ('face' | 'fingerprint')[];
}

export async function getBiometrics(): Promise<Biometrics> {
  const { AuthenticationType, hasHardwareAsync, isEnrolledAsync, supportedAuthenticationTypesAsync } = await import(
    'expo-local-authentication'
  );
  // Without a sensor, the other two questions are not asked.
  if (!(await hasHardwareAsync())) return { available: false, enrolled: false, kinds: [] };
  const [enrolled, types] = await Promise.all([isEnrolledAsync(), supportedAuthenticationTypesAsync()]);
  // Other types, such as iris, are left out, so this can stay empty on a phone with a sensor.
  const kinds: Biometrics['kinds'] = [];
  if (types.includes(AuthenticationType.FACIAL_RECOGNITION)) kinds.push('face');
  if (types.includes(AuthenticationType.FINGERPRINT)) kinds.push('fingerprint');
  return { available: true, enrolled, kinds };
}
