/** Gear that the members of a club pass on to each other. */
import type { DemoDocument } from './document.ts';
import { uid } from './people.ts';
import { daysBefore } from './time.ts';

/**
 * Optional members stand for what a listing may lack; `equipmentDocuments` turns each absence into
 * an explicit `null` or `false`, so the stored documents all have the same fields.
 */
interface Listing {
  /**
   * Becomes the last part of the document path, so it must be unique in the list.
   */
  id: string;
  author: string;
  isMinor?: boolean;
  kind: 'sell' | 'give' | 'wanted';
  title: string;
  description: string;
  category: string;
  size?: string;
  condition: string;
  /**
   * A whole number of cents, so 3550 means 35.50. Gifts and wanted items leave it out and are
   * stored with a price of `null`.
   */
  cents?: number;
  daysAgo: number;
  /**
   * Set, it stores the listing as `draft`; left out, as `published`.
   */
  isWaiting?: boolean;
}

const listings: Listing[] = [
  {
    id: 'crampons-moules',
    author: 'Théo Lemaire',
    kind: 'sell',
    title: 'Crampons moulés, une saison',
    description: 'Portés sur synthétique seulement. À essayer avant l’entraînement de mardi.',
    category: 'crampons',
    size: '42',
    condition: 'very_good',
    cents: 3550,
    daysAgo: 2,
  },
  {
    id: 'gants-gardien',
    author: 'Chloé Bertin',
    kind: 'give',
    title: 'Gants de gardienne',
    description: 'La mousse est encore bonne pour les séances.',
    category: 'gants',
    size: '8',
    condition: 'used',
    daysAgo: 5,
  },
  {
    id: 'survetement-u15',
    author: 'Lucas Mercadier',
    isMinor: true,
    kind: 'wanted',
    title: 'Cherche survêtement du club',
    description: 'Le mien est devenu trop petit.',
    category: 'survetement',
    size: '14 ans',
    condition: 'good',
    daysAgo: 6,
  },
  {
    id: 'sac-sport',
    author: 'Karim Benali',
    kind: 'sell',
    title: 'Sac de sport avec poche à chaussures',
    description: 'Fermeture changée l’été dernier.',
    category: 'sac',
    condition: 'good',
    cents: 1200,
    daysAgo: 1,
    isWaiting: true,
  },
];

/**
 * Club, visibility and the empty photo list are the same for all entries; the rest comes from the
 * listing.
 */
export const equipmentDocuments = (now: Date): DemoDocument[] =>
  listings.map(listing => {
    // Computed once and used for both timestamps, so a listing counts as unchanged since it was
    // created.
    const created_at = daysBefore(now, listing.daysAgo, '19:40');
    return [
      `club_equipment_listings/${listing.id}`,
      {
        club_id: 'as-valserre',
        kind: listing.kind,
        title: listing.title,
        description: listing.description,
        category: listing.category,
        size: listing.size ?? null,
        condition: listing.condition,
        price_cents: listing.cents ?? null,
        photo_urls: [],
        author_uid: uid(listing.author),
        author_is_minor: listing.isMinor ?? false,
        guardian_uid: null,
        visibility: 'club_members',
        club_validated_at: null,
        status: listing.isWaiting ? 'draft' : 'published',
        created_at,
        updated_at: created_at,
      },
    ];
  });
