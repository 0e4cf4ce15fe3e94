import type { StageOffer } from '@/core/records/stage';
import { formatNumber, plural } from '@/i18n/format';
import { placesLeft } from '@/services/recruitment/stageRules';

/** "1 place restante", "0 places restantes": zero takes the plural here. */
export function placesText(offer: StageOffer, adjective: 'restante' | 'disponible'): string {
  const left = placesLeft(offer);
  const counted = left === 1 ? 1 : 2;
  return `${left} ${plural(counted, 'place')} ${plural(counted, adjective)}`;
}

/** 89,50 €, and 90 € without cents. */
export const priceText = ({ price_eur: price }: StageOffer): string | undefined =>
  price === undefined ? undefined : `${formatNumber(price, 2, Number.isInteger(price) ? 0 : 2)} €`;
