/** The words that the sponsors' screens share. */
import type { SponsorOfferType } from '@/core/records/sponsoring';
import type { IconName } from '@/design/iconNames';

/**
 * The ids are what offers store, so renaming one would cut existing offers off from their label;
 * labels and icons may change freely. An offer created without a type is stored as "equipment".
 */
export const SPONSOR_OFFER_TYPES: readonly { id: SponsorOfferType; label: string; icon: IconName }[] = [
  { id: 'equipment', label: 'Équipement', icon: 'bag' },
  { id: 'visibility', label: 'Visibilité', icon: 'star-four-points' },
  { id: 'money', label: 'Financement', icon: 'briefcase' },
];

/**
 * An id that is not in the list is shown as it stands, so an unfamiliar type still gets some text.
 */
export const getOfferTypeLabel = (id: string): string => SPONSOR_OFFER_TYPES.find(type => type.id === id)?.label ?? id;

/**
 * Plain strings serve as both value and label, so a changed spelling no longer equals what offers
 * have already stored.
 */
export const SPONSOR_TARGET_CATEGORIES: readonly string[] = [
  'U13',
  'U15',
  'U17',
  'U19',
  'Seniors',
  'Féminines',
  'U20',
  'Senior',
  'Futsal',
];

/**
 * "as const" keeps each id and text as a literal type and makes the list read-only to the
 * compiler.
 */
export const SPONSOR_MESSAGE_TEMPLATES = [
  {
    id: 'intro',
    label: 'Présentation',
    // The draft to a prospect puts the club's name in place of "votre club".
    text: 'Bonjour, nous sommes sponsor Korvel et souhaitons soutenir votre club localement. Pouvons-nous échanger ?',
  },
  {
    id: 'offer',
    label: 'Offre active',
    text: 'Notre offre sponsor est en ligne sur Korvel. Elle couvre équipement et visibilité pour les clubs de votre zone.',
  },
  {
    id: 'funding',
    label: 'Financement',
    text: 'Nous finançons des campagnes clubs sur Korvel. Dites-nous vos besoins matériels ou logistiques pour la saison.',
  },
] as const;
