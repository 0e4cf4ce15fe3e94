/** No screen uses this yet. */
import type { ProductLine } from '@/core/lines/productLines';
import { getUniverseIdentity } from './universeIdentity';

/** What a guest reads on the discover home of a line. */
export interface DiscoverHomeCopy {
  /**
   * The title and heroSub come from the line's identity, never from OWN_COPY, whose type leaves
   * both out.
   */
  heroTitle: string;
  heroSub: string;
  trustText: string;
  ctaText: string;
  sectionExplore: string;
  /**
   * Not a mercato on every line: sante shows "Annuaire santé" and supporter "Communauté".
   */
  secondaryMercato: string;
  playersStatLabel: string;
}

// The three lines that "pro" was split into have no copy of their own.
const OWN_COPY: Partial<Record<ProductLine, Omit<DiscoverHomeCopy, 'heroTitle' | 'heroSub'>>> = {
  sante: {
    trustText: 'Praticiens vérifiés. Diplômes contrôlés avant la messagerie complète.',
    ctaText: 'Créer un compte Santé',
    sectionExplore: 'Vos pôles Santé',
    secondaryMercato: 'Annuaire santé',
    playersStatLabel: 'Praticiens',
  },
  pro: {
    trustText: 'Profils vérifiés pour coachs et agents pro. Messagerie sécurisée après validation.',
    ctaText: 'Créer un compte Pro',
    sectionExplore: 'Vos pôles Pro',
    secondaryMercato: 'Mercato Pro',
    playersStatLabel: 'Pros',
  },
  amateur: {
    trustText: 'Profils joueurs vérifiés. Messagerie sécurisée après validation. Coach ? Direction Pôle Coach.',
    ctaText: 'Créer mon compte Joueur',
    sectionExplore: 'Découvrir le Pôle Joueur',
    secondaryMercato: 'Mercato Amateur',
    playersStatLabel: 'Joueurs',
  },
  supporter: {
    trustText: 'Profils supporters. Messagerie communautaire sécurisée.',
    ctaText: 'Créer un compte Supporter',
    sectionExplore: 'Votre tribune',
    secondaryMercato: 'Communauté',
    playersStatLabel: 'Supporters',
  },
  parent: {
    trustText: 'Compte lié au profil mineur. Contrôles parentaux après validation.',
    ctaText: 'Créer mon compte Parent',
    sectionExplore: 'Espace Parent',
    secondaryMercato: 'Famille',
    playersStatLabel: 'Familles',
  },
  woman: {
    trustText: 'Profils vérifiés pour le foot au féminin. Messagerie sécurisée après validation.',
    ctaText: 'Créer un compte Woman',
    sectionExplore: 'Explorer Woman',
    secondaryMercato: 'Mercato F',
    playersStatLabel: 'Joueuses',
  },
};

/**
 * Builds the general copy first and lays the line's own words over it, so a line without an entry
 * still gets every field filled.
 */
export function getDiscoverHomeCopy(line?: ProductLine): DiscoverHomeCopy {
  // The mercato label is seen just where a line has no copy of its own. Homme shows it; woman
  // replaces it with "Mercato F".
  const { heroLine, mission, mercatoLabel } = getUniverseIdentity(line);
  // The spread has to stay last, or the general texts would overwrite the line's own. Without a
  // line, or without an entry for it, it spreads undefined, which adds nothing.
  return {
    heroTitle: heroLine,
    heroSub: mission,
    trustText: 'Profils vérifiés pour le foot amateur. Messagerie sécurisée après validation.',
    ctaText: 'Créer mon compte Korvel',
    sectionExplore: 'Découvrir Korvel',
    secondaryMercato: mercatoLabel,
    playersStatLabel: 'Joueurs',
    ...(line && OWN_COPY[line]),
  };
}
