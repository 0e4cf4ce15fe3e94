/** How the universes present themselves, and who is offered which. */
import { isPartnerPoleTestAccount } from '@/core/accounts/listedAccounts';
import { CAROUSEL_SHOWCASE_POLE_ORDER, carouselPoleToProductLine } from '@/core/lines/carouselPoles';
import { canAccessProductLine } from '@/core/lines/lineRoles';
import type { UserRole } from '@/core/roles';
import type { BrandVariant } from '@/design/tokens';

/**
 * Derived from the order array, so a pole that joins this union stops the Records below from
 * compiling until each has a value for it.
 */
export type ShowcasePole = (typeof CAROUSEL_SHOWCASE_POLE_ORDER)[number];

export const UNIVERSE_SHORT: Record<ShowcasePole, string> = {
  joueur: 'Joueur',
  pro_club: 'Club',
  president: 'Président',
  coach: 'Coach',
  parent: 'Parent',
  supporter: 'Supporter',
  sponsor: 'Sponsor',
  admin: 'Admin Fondateurs',
};

export const UNIVERSE_DESCRIPTION: Record<ShowcasePole, string> = {
  joueur: 'Révélez votre potentiel, suivez vos performances et accédez aux détections de football.',
  pro_club: 'Structurez toutes vos catégories, organisez vos tournois et fédérez vos licenciés.',
  president: 'Supervisez la gestion globale, validez les devis et pilotez les décisions stratégiques.',
  coach: 'Concevez vos séances avec l’IA, préparez votre tableau tactique 3D et pilotez votre effectif.',
  parent: 'Espace sécurisé pour suivre le calendrier de votre enfant et organiser le covoiturage.',
  supporter: 'Suivez les scores en direct, vibrez avec la communauté et votez pour les meilleurs joueurs.',
  sponsor: 'Soutenez les clubs de football locaux, boostez votre visibilité et suivez votre impact.',
  admin: 'Centre de pilotage exécutif, surveillance des systèmes et gouvernance de la plateforme.',
};

/**
 * President and coach share a colour, so an accent doesn't identify a pole.
 */
export const UNIVERSE_ACCENT: Record<ShowcasePole, string> = {
  joueur: '#FFFFFF',
  pro_club: '#10B981',
  president: '#C5A059',
  coach: '#C5A059',
  parent: '#8CC63F',
  supporter: '#06B6D4',
  sponsor: '#92278F',
  admin: '#D4AF37',
};

/** Where the universe stands in the whole showcase, whichever pages a person sees. */
export const UNIVERSE_KICKER: Record<ShowcasePole, string> = {
  joueur: '01 / 08',
  pro_club: '02 / 08',
  president: '03 / 08',
  coach: '04 / 08',
  parent: '05 / 08',
  supporter: '06 / 08',
  sponsor: '07 / 08',
  admin: '08 / 08 · VIP',
};

/**
 * The key and the variant differ for two poles: joueur gives player, and pro_club gives club.
 */
const BRAND_VARIANTS: Record<ShowcasePole, BrandVariant> = {
  joueur: 'player',
  pro_club: 'club',
  president: 'president',
  coach: 'coach',
  parent: 'parent',
  supporter: 'supporter',
  sponsor: 'sponsor',
  admin: 'admin',
};

export const BUTTON_YELLOW = '#F5D04A';

export const universePoleDisplayName = (pole: ShowcasePole): string => UNIVERSE_SHORT[pole];
export const brandVariantForCarouselPole = (pole: ShowcasePole): BrandVariant => BRAND_VARIANTS[pole];
/**
 * For pro_club this gives "Entrer dans Club".
 */
export const universeEnterCtaLabel = (pole: ShowcasePole): string =>
  pole === 'admin' ? 'Ouvrir le Cockpit Admin' : `Entrer dans ${universePoleDisplayName(pole)}`;

/** White fills nothing: a button of that colour would look like text. */
export const universeFill = (pole: ShowcasePole): string =>
  UNIVERSE_ACCENT[pole] === '#FFFFFF' ? BUTTON_YELLOW : UNIVERSE_ACCENT[pole];

interface Access {
  role?: UserRole;
  email?: string;
  isAdmin?: boolean;
}

/**
 * Decides in two steps: some people get the whole showcase at once, and for the rest each pole is
 * checked against their role. The showcase order is kept, and the result can be empty, as it is
 * for an agent.
 */
export function filterAccessibleUniversePoles({ role, email, isAdmin }: Access): ShowcasePole[] {
  // Being an admin outweighs the role: a player with isAdmin gets all eight poles, not just
  // joueur. Someone without a role gets them all too, the admin pole included. The spread returns
  // a copy, so a caller that changes its list leaves the shared order alone.
  if (isAdmin || !role || isPartnerPoleTestAccount(email)) return [...CAROUSEL_SHOWCASE_POLE_ORDER];
  // A parent gets supporter by the exception here, on top of what the product lines allow.
  const mayEnter = (pole: ShowcasePole) =>
    canAccessProductLine(role, carouselPoleToProductLine(pole)) || (role === 'parent' && pole === 'supporter');
  // The admin pole is ruled out first, so no role leads to it and its product line is never asked
  // for.
  return CAROUSEL_SHOWCASE_POLE_ORDER.filter(pole => pole !== 'admin' && mayEnter(pole));
}
