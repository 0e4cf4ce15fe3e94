/** No screen uses this yet. */
import type { ProductLine } from '@/core/lines/productLines';
import type { UserRole } from '@/core/roles';

/**
 * One choice of account. The lists below tell apart a line without an entry, which gives
 * undefined, from one with an empty list, such as sante, so a reader has to cope with both.
 */
export interface AccountTypeOption {
  /**
   * The same role can stand under several lines with other words: player is "Joueur" for homme and
   * "Joueuse" for woman. Identify a choice by role and line, not by its label.
   */
  readonly role: UserRole;
  readonly label: string;
  readonly description: string;
}

/** The accounts that a line offers, in the order in which they are shown. */
export const ACCOUNT_TYPES_BY_LINE: Partial<Record<ProductLine, readonly AccountTypeOption[]>> = {
  homme: [{ role: 'player', label: 'Joueur', description: 'CV en ligne, stats, Mercato M' }],
  woman: [{ role: 'player', label: 'Joueuse', description: 'CV en ligne, stats, Mercato F' }],
  amateur: [{ role: 'player', label: 'Joueur', description: 'Profil, matchs, stats et vie d’équipe' }],
  supporter: [{ role: 'supporter', label: 'Supporter', description: 'Matchs, réels et fil communautaire' }],
  pro: [
    { role: 'club', label: 'Club / Dirigeant', description: 'Équipes, licenciés, matchs, recrutement' },
    { role: 'coach', label: 'Coach', description: 'Effectif, convocations, tactique' },
    { role: 'player', label: 'Joueur', description: 'Profil, stats, matchs' },
    { role: 'organizer', label: 'Événements (intégré)', description: 'Tournois — depuis l’espace Club' },
    { role: 'sponsor', label: 'Sponsor', description: 'Visibilité marque & clubs' },
  ],
  sante: [],
};
