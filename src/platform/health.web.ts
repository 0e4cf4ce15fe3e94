/*
 * Reports that there is no store: opening and asking resolve to 'unavailable', while reading
 * rejects, as on a phone without one.
 */
import type { HealthStoreState } from './health.shared';
import type { Permission } from './permission';

export const getHealthStoreName = (): undefined => undefined;
export const openHealthStore = async (): Promise<HealthStoreState> => 'unavailable';
export const askForHealth = async (): Promise<Permission> => 'unavailable';

export async function readHealth(): Promise<never> {
  throw new Error('A browser has no health store');
}
