/*
 * Turns what the device reports about its biometrics into two flags and a French label to show.
 */
import { getBiometrics } from '@/platform/biometrics';

export interface BiometricCapability {
  /** The device has the hardware. */
  available: boolean;
  enrolled: boolean;
  label: string;
}

export const ANY_BIOMETRIC = 'Biométrie';

export async function getBiometricCapability(): Promise<BiometricCapability> {
  const { available, enrolled, kinds } = await getBiometrics();
  // A face wins over a finger: with both kinds the label is 'Reconnaissance faciale', and with
  // neither it is the general one.
  const finger = kinds.includes('fingerprint') ? 'Empreinte digitale' : ANY_BIOMETRIC;
  return { available, enrolled, label: kinds.includes('face') ? 'Reconnaissance faciale' : finger };
}
