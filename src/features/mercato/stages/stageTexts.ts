/*
 * Words the places and the price of a stage for the list and the detail page, so both say them
 * alike.
 */
import type { StageOffer } from '@/core/records/stage';
import { formatEuros, plural } from '@/i18n/format';
import { placesLeft } from '@/services/recruitment/stageRules';

/** "1 place restante", "0 places restantes": zero takes the plural here. */
export function placesText(offer: StageOffer, adjective: 'restante' | 'disponible'): string {
  const left = placesLeft(offer);
  const counted = left === 1 ? 1 : 2;
  return `${left} ${plural(counted, 'place')} ${plural(counted, adjective)}`;
}

/**
 * Only an undefined price gives no text; 0 is formatted like any amount.
 */
export const priceText = ({ price_eur: price }: StageOffer): string | undefined =>
  price === undefined ? undefined : formatEuros(price);
