/*
 * Answers with `device`, which a test may change; `reset` copies a new instance's fields into the
 * shared object.
 */
import type { Biometrics } from './biometrics';

class FakeBiometrics {
  device: Biometrics = { available: true, enrolled: true, kinds: ['fingerprint'] };

  reset(): void {
    Object.assign(this, new FakeBiometrics());
  }
}

export const fakeBiometrics = new FakeBiometrics();

export const getBiometrics = async (): Promise<Biometrics> => fakeBiometrics.device;
