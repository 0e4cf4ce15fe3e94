/** What the gear exchange shows, and who may contact whom there. */

import { round } from '@/core/numbers';
import { parseAmount } from '@/core/parse';
import {
  EQUIPMENT_CATEGORIES,
  EQUIPMENT_CONDITIONS,
  type EquipmentCategory,
  type EquipmentCondition,
  type EquipmentListing,
  type EquipmentListingKind,
} from '@/core/records/equipmentListing';
import type { FieldProblems } from '@/design/field/useFieldErrors';
import { formatEuros } from '@/i18n/format';

export const EQUIPMENT_KINDS: readonly { id: EquipmentListingKind; label: string }[] = [
  { id: 'sell', label: 'Vendre' },
  { id: 'give', label: 'Donner' },
  { id: 'wanted', label: 'Rechercher' },
];

export const MARKETPLACE_PAYMENT_NOTICE = 'Korvel n’encaisse rien : convenez du paiement entre vous.';

/**
 * The given fields must all match; one left out lets everything through.
 */
export interface EquipmentListingFilter {
  category?: EquipmentCategory;
  condition?: EquipmentCondition;
  kind?: EquipmentListingKind;
  /**
   * In cents. Undefined means no limit, whereas 0 still excludes whatever has a price above zero.
   */
  maxPriceCents?: number;
  /**
   * Matched as a part of the listing's size, without regard to case: "xl" finds "XL", and also
   * "XXL".
   */
  size?: string;
}

/** A listing without a price or a size fits any. */
export function filterEquipmentListings(
  listings: readonly EquipmentListing[],
  { category, condition, kind, maxPriceCents, size }: EquipmentListingFilter,
): EquipmentListing[] {
  return listings.filter(
    listing =>
      (!category || listing.category === category) &&
      (!condition || listing.condition === condition) &&
      (!kind || listing.kind === kind) &&
      (maxPriceCents === undefined || listing.price_cents === null || listing.price_cents <= maxPriceCents) &&
      (!size || !listing.size || listing.size.toLowerCase().includes(size.toLowerCase())),
  );
}

export interface MarketplaceContactRequest {
  listingAuthorUid: string;
  listingAuthorIsMinor: boolean;
  guardianUid: string | null;
  viewerUid: string;
  viewerIsMinor: boolean;
  viewerIsClubStaff: boolean;
}

export interface MarketplaceContactDecision {
  allowDirectContact: boolean;
  reason: string;
  /** Through whom contact must go. */
  contactProxyUid: string | null;
}

/** No adult but the guardian contacts a minor directly. */
export function resolveMarketplaceContactPolicy(request: MarketplaceContactRequest): MarketplaceContactDecision {
  const { listingAuthorUid, listingAuthorIsMinor, guardianUid, viewerUid, viewerIsMinor, viewerIsClubStaff } = request;
  const allow = (reason: string) => ({ allowDirectContact: true, reason, contactProxyUid: null });
  const refuse = (reason: string, contactProxyUid: string | null = null) => ({
    allowDirectContact: false,
    reason,
    contactProxyUid,
  });
  // The order of these checks is part of the rule: one's own listing first, then an adult author,
  // then staff, then the guardian.
  if (viewerUid === listingAuthorUid) return refuse('Vous êtes l’auteur de l’annonce.');
  // Beyond this point the author is a minor. The viewer's own age no longer counts there: another
  // minor is refused like an adult.
  if (!listingAuthorIsMinor)
    return viewerIsMinor
      ? refuse('Mineur : un parent/tuteur doit gérer le contact et l’échange.')
      : allow('Contact membre club autorisé.');
  // Comes before the guardian check, so staff are sent through the guardian even when they are
  // that guardian. Without a known guardian they fall through to the last refusal.
  if (viewerIsClubStaff && guardianUid)
    return refuse('Mineur : contact via parent/tuteur ou staff validé uniquement.', guardianUid);
  // A null guardian equals no viewer's uid, so a child without one can't be reached this way.
  if (viewerUid === guardianUid) return allow('Parent/tuteur autorisé.');
  return refuse('Interdit : un adulte ne peut pas contacter directement un mineur via la marketplace.', guardianUid);
}

/**
 * Gives undefined for an unknown id. listingLineOf then shows the raw category or condition, but
 * drops an unknown kind from the line.
 */
const labelIn = (table: readonly { id: string; label: string }[], id: string) =>
  table.find(entry => entry.id === id)?.label;

/**
 * Only null gets the words; amounts are turned from cents into euros, 1250 into 12.5, before
 * formatting.
 */
export const priceLabelOf = ({ price_cents }: Pick<EquipmentListing, 'price_cents'>): string =>
  price_cents === null ? 'Gratuit / à discuter' : formatEuros(price_cents / 100);

/** Vendre · Crampons · Bon · 40 · 12,5 € */
export const listingLineOf = (listing: EquipmentListing): string =>
  [
    labelIn(EQUIPMENT_KINDS, listing.kind),
    labelIn(EQUIPMENT_CATEGORIES, listing.category) ?? listing.category,
    labelIn(EQUIPMENT_CONDITIONS, listing.condition) ?? listing.condition,
    listing.size ?? 'taille —',
    priceLabelOf(listing),
  ]
    .filter(Boolean)
    .join(' · ');

/**
 * What the form holds while it is being filled in. Size and price stay as typed, and are trimmed
 * or parsed only when checked or sent.
 */
export interface ListingForm {
  kind: EquipmentListingKind;
  title: string;
  description: string;
  size: string;
  price: string;
  category: EquipmentCategory;
  condition: EquipmentCondition;
}

/**
 * The three choices are preset, which leaves the title as the one field that must be filled in.
 */
export const FIRST_LISTING: ListingForm = {
  kind: 'sell',
  title: '',
  description: '',
  size: '',
  price: '',
  category: 'autre',
  condition: 'good',
};

/**
 * Shared by problemsOf and priceCentsOf, so they agree on when a price counts. A gift with "douze"
 * left in its price has no problem and costs null.
 */
const isPriced = ({ kind, price }: ListingForm) => kind !== 'give' && price.trim() !== '';

export const problemsOf = (form: ListingForm): FieldProblems<keyof ListingForm> => ({
  title: form.title.trim() ? undefined : 'Titre requis',
  price: isPriced(form) && parseAmount(form.price) === undefined ? 'Prix invalide (ex. 12,50).' : undefined,
});

/** Null without a price, and for what is given away whatever was typed before. */
export function priceCentsOf(form: ListingForm): number | null {
  const euros = isPriced(form) ? parseAmount(form.price) : undefined;
  // Zero is falsy and so becomes null like a missing price. Rounding is needed because 19.99 * 100
  // is 1998.9999999999998 in floating point.
  return euros ? round(euros * 100) : null;
}
