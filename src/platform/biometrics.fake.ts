import type { Biometrics } from './biometrics';

class FakeBiometrics {
  device: Biometrics = { available: true, enrolled: true, kinds: ['fingerprint'] };
  /** Whether the person passes, and the titles under which they were asked. */
  recognised = true;
  asked: string[] = [];

  reset(): void {
    Object.assign(this, new FakeBiometrics());
  }
}

export const fakeBiometrics = new FakeBiometrics();

export const getBiometrics = async (): Promise<Biometrics> => fakeBiometrics.device;

export async function recognisePerson(title: string): Promise<boolean> {
  fakeBiometrics.asked.push(title);
  return fakeBiometrics.recognised;
}
