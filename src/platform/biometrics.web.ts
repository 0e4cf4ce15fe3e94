/*
 * Reports no biometrics at all, without asking the browser.
 */
import type { Biometrics } from './biometrics';

export const getBiometrics = async (): Promise<Biometrics> => ({ available: false, enrolled: false, kinds: [] });
