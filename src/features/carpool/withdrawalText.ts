import type { Translate } from '@/i18n/translate';

/** What follows when a driver takes a car away, and how many people will hear of it. */
export function withdrawalText(consequence: string, passengers: number, t: Translate): string {
  if (passengers === 0) return consequence;
  const told = passengers === 1 ? t('carpool.ride.toldOne') : t('carpool.ride.toldSeveral', { n: passengers });
  return `${consequence} ${told}`;
}
