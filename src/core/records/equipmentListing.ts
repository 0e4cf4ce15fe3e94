/** A document of `club_equipment_listings`: gear that a member sells, gives away or looks for in their club. */
import { anyOf, optionalText, type Stored, strictFlag, textList, timestampOnly, toText } from './read';

export type EquipmentListingKind = 'sell' | 'give' | 'wanted';
export type EquipmentCondition = 'new' | 'very_good' | 'good' | 'used';
/** "draft" waits for the club, "published" is in the exchange, and the others have left it. */
export type EquipmentListingStatus = 'draft' | 'published' | 'reported' | 'removed' | 'sold' | 'given';

/**
 * `as const` keeps each id a literal, so the union below follows this list and a new entry widens
 * it. Without it, the union would be plain string.
 */
export const EQUIPMENT_CATEGORIES = [
  { id: 'crampons', label: 'Crampons' },
  { id: 'survetement', label: 'Survêtement' },
  { id: 'maillot', label: 'Maillot' },
  { id: 'gants', label: 'Gants' },
  { id: 'protege_tibias', label: 'Protège-tibias' },
  { id: 'ballon', label: 'Ballon' },
  { id: 'sac', label: 'Sac' },
  { id: 'autre', label: 'Autre' },
] as const;
export type EquipmentCategory = (typeof EQUIPMENT_CATEGORIES)[number]['id'];

/**
 * The compiler rejects an id outside `EquipmentCondition` here, but doesn't notice a condition
 * that has no entry. A new one goes in both places.
 */
export const EQUIPMENT_CONDITIONS: readonly { id: EquipmentCondition; label: string }[] = [
  { id: 'new', label: 'Neuf' },
  { id: 'very_good', label: 'Très bon' },
  { id: 'good', label: 'Bon' },
  { id: 'used', label: 'Usé' },
];

export interface EquipmentListing {
  id: string;
  club_id: string;
  kind: EquipmentListingKind;
  title: string;
  description: string;
  /** An `EquipmentCategory`, unless a newer version wrote it. */
  category: string;
  size?: string;
  condition: EquipmentCondition;
  /** Null when it is free, or to be discussed. */
  price_cents: number | null;
  photo_urls: string[];
  author_uid: string;
  author_is_minor: boolean;
  /** Who acts for a minor. */
  guardian_uid: string | null;
  visibility: 'club_members';
  club_validated_at: Date | null;
  created_at: Date;
  updated_at: Date;
  status: EquipmentListingStatus;
  buyer_uid: string | null;
  sold_at: Date | null;
}

/**
 * One Date object shared by the listings that fall back to it: changing such a date in place would
 * change the others.
 */
const EPOCH = new Date(0);

/**
 * Keeps an absent date apart from an unreadable one: null, undefined or 0 gives null, but a truthy
 * value that `timestampOnly` can't read gives 1970, so a sale with a damaged date still has a
 * non-null `sold_at`.
 */
const dateOrNull = (value: unknown): Date | null => (value ? (timestampOnly(value) ?? EPOCH) : null);

/**
 * `anyOf` gets the value alone, as type arguments vanish at run time, so it can't check it against
 * the union. Without a status, a listing is a draft and not published. The price is tested by
 * type, not by truth: 0 stays 0, while the text "1500" becomes null. `visibility` ignores what is
 * stored.
 */
export const mapListing = (id: string, data: Stored): EquipmentListing => ({
  id,
  club_id: toText(data.club_id),
  kind: anyOf<EquipmentListingKind>(data.kind) ?? 'sell',
  title: toText(data.title),
  description: toText(data.description),
  category: optionalText(data.category) ?? 'autre',
  size: optionalText(data.size),
  condition: anyOf<EquipmentCondition>(data.condition) ?? 'used',
  price_cents: typeof data.price_cents === 'number' ? data.price_cents : null,
  photo_urls: textList(data.photo_urls),
  author_uid: toText(data.author_uid),
  author_is_minor: strictFlag(data.author_is_minor),
  guardian_uid: optionalText(data.guardian_uid) ?? null,
  visibility: 'club_members',
  club_validated_at: dateOrNull(data.club_validated_at),
  created_at: timestampOnly(data.created_at) ?? EPOCH,
  updated_at: timestampOnly(data.updated_at) ?? EPOCH,
  status: anyOf<EquipmentListingStatus>(data.status) ?? 'draft',
  buyer_uid: optionalText(data.buyer_uid) ?? null,
  sold_at: dateOrNull(data.sold_at),
});
