/** How the universes present themselves, and who is offered which. */
import { isPartnerPoleTestAccount } from '@/core/accounts/listedAccounts';
import { CAROUSEL_SHOWCASE_POLE_ORDER, type CarouselPole, carouselPoleToProductLine } from '@/core/lines/carouselPoles';
import { canAccessProductLine, productLineLabel } from '@/core/lines/lineRoles';
import type { UserRole } from '@/core/roles';
import type { IconName } from '@/design/iconNames';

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

export const UNIVERSE_ICON: Record<ShowcasePole, IconName> = {
  joueur: 'football',
  pro_club: 'shield',
  president: 'briefcase',
  coach: 'school',
  parent: 'people',
  supporter: 'flag',
  sponsor: 'business',
  admin: 'lock',
};

/** The name under which a refused sign-in asks for it: "Korvel Coach". */
export function universeLabel(pole: CarouselPole): string {
  if (pole === 'sante') return productLineLabel(pole);
  return pole === 'admin' ? UNIVERSE_SHORT.admin : `Korvel ${UNIVERSE_SHORT[pole]}`;
}

interface Access {
  role?: UserRole;
  email?: string;
  isAdmin?: boolean;
}

export function filterAccessibleUniversePoles({ role, email, isAdmin }: Access): ShowcasePole[] {
  if (isAdmin || !role || isPartnerPoleTestAccount(email)) return [...CAROUSEL_SHOWCASE_POLE_ORDER];
  const mayEnter = (pole: ShowcasePole) =>
    canAccessProductLine(role, carouselPoleToProductLine(pole)) || (role === 'parent' && pole === 'supporter');
  return CAROUSEL_SHOWCASE_POLE_ORDER.filter(pole => pole !== 'admin' && mayEnter(pole));
}
