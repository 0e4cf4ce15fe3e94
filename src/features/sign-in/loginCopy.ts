/*
 * Chooses the headings and the button label of the sign-in form. Administrator mode comes first,
 * then the first matching pole, and the player's texts serve everything else. The texts are
 * constants, so the choice depends on the arguments alone.
 */
import type { ProductLine } from '@/core/lines/productLines';
import type { UserRole } from '@/core/roles';

export interface LoginCopy {
  kicker: string;
  title: string;
  subtitle: string;
  button: string;
}

const ADMIN: LoginCopy = {
  kicker: 'ACCÈS ADMINISTRATION',
  title: 'Espace Administrateur',
  subtitle: 'Connexion réservée aux fondateurs et administrateurs autorisés.',
  button: 'Connexion Admin',
};

/**
 * The fallback, for instance for line "pro" without a role. It therefore has no line or role of
 * its own to match.
 */
const PLAYER: LoginCopy = {
  kicker: 'PÔLE JOUEUR',
  title: 'Espace Joueur',
  subtitle: 'Connectez-vous pour accéder à vos statistiques, matchs et CV sportif.',
  button: 'Connexion Joueur',
};

/** The first entry whose line or role matches wins. */
const POLES: (LoginCopy & { line: ProductLine; role: UserRole })[] = [
  {
    line: 'pro_staff',
    role: 'coach',
    kicker: 'PÔLE COACH & STAFF',
    title: 'Espace Coach',
    subtitle: 'Connectez-vous pour piloter vos séances IA, tactiques et convocations.',
    button: 'Connexion Coach',
  },
  {
    line: 'pro_club',
    role: 'club',
    kicker: 'PÔLE CLUB & DIRIGEANTS',
    title: 'Espace Club',
    subtitle: 'Connectez-vous pour administrer vos effectifs, tournois et adhésions.',
    button: 'Connexion Club',
  },
  {
    line: 'parent',
    role: 'parent',
    kicker: 'PORTAIL PARENT & FAMILLE',
    title: 'Espace Famille',
    subtitle: 'Connectez-vous pour suivre votre enfant et le covoiturage club.',
    button: 'Connexion Famille',
  },
  {
    line: 'sponsor',
    role: 'sponsor',
    kicker: 'ESPACE SPONSOR & PARTENAIRES',
    title: 'Espace Partenaire',
    subtitle: 'Connectez-vous pour gérer vos campagnes et votre visibilité locale.',
    button: 'Connexion Partenaire',
  },
  {
    line: 'supporter',
    role: 'supporter',
    kicker: 'TRIBUNE SUPPORTERS',
    title: 'Espace Supporter',
    subtitle: 'Connectez-vous pour suivre les matchs en direct et voter MVP.',
    button: 'Connexion Supporter',
  },
];

/**
 * Line and role are tested together on each entry, so the order of the list decides when they
 * disagree. Line "pro_club" with role "coach" gives the coach's texts, since that entry comes
 * first, while "pro_club" with "parent" gives the club's. An undefined role equals no entry's
 * role, which leaves the line to decide.
 */
export const loginCopyFor = (isAdminMode: boolean, line: ProductLine, role?: string): LoginCopy =>
  isAdminMode ? ADMIN : (POLES.find(pole => pole.line === line || pole.role === role) ?? PLAYER);
