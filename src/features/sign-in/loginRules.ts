import type { CarouselPole } from '@/core/lines/carouselPoles';

export interface LoginFieldErrors {
  email?: string;
  password?: string;
}

export function validateEmail(text: string): string | undefined {
  if (!text.trim()) return 'Email requis';
  return /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text.trim()) ? undefined : 'Format email invalide';
}

/** Spaces may belong to a password. */
export const validateLoginFields = (email: string, password: string): LoginFieldErrors => ({
  email: validateEmail(email),
  password: password ? undefined : 'Mot de passe requis',
});

export interface LoginCopy {
  kicker: string;
  title: string;
  subtitle: string;
  button: string;
}

const PLAYER: LoginCopy = {
  kicker: 'PÔLE JOUEUR',
  title: 'Espace Joueur',
  subtitle: 'Connectez-vous pour accéder à vos statistiques, matchs et CV sportif.',
  button: 'Connexion Joueur',
};
const CLUB: LoginCopy = {
  kicker: 'PÔLE CLUB & DIRIGEANTS',
  title: 'Espace Club',
  subtitle: 'Connectez-vous pour administrer vos effectifs, tournois et adhésions.',
  button: 'Connexion Club',
};

export const LOGIN_COPY: Record<CarouselPole, LoginCopy> = {
  joueur: PLAYER,
  sante: PLAYER,
  pro_club: CLUB,
  president: CLUB,
  coach: {
    kicker: 'PÔLE COACH & STAFF',
    title: 'Espace Coach',
    subtitle: 'Connectez-vous pour piloter vos séances IA, tactiques et convocations.',
    button: 'Connexion Coach',
  },
  parent: {
    kicker: 'PORTAIL PARENT & FAMILLE',
    title: 'Espace Famille',
    subtitle: 'Connectez-vous pour suivre votre enfant et le covoiturage club.',
    button: 'Connexion Famille',
  },
  sponsor: {
    kicker: 'ESPACE SPONSOR & PARTENAIRES',
    title: 'Espace Partenaire',
    subtitle: 'Connectez-vous pour gérer vos campagnes et votre visibilité locale.',
    button: 'Connexion Partenaire',
  },
  supporter: {
    kicker: 'TRIBUNE SUPPORTERS',
    title: 'Espace Supporter',
    subtitle: 'Connectez-vous pour suivre les matchs en direct et voter MVP.',
    button: 'Connexion Supporter',
  },
  admin: {
    kicker: 'ACCÈS ZEDIVEVEZ UVA',
    title: 'Espace Administrateur',
    subtitle: 'Connexion réservée aux fondateurs et administrateurs autorisés.',
    button: 'Connexion Admin',
  },
};
