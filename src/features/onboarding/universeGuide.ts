/*
 * French copy that describes the universes: each entry ties the id of a pole to an icon, a name, a
 * line on who it is for, a reason to choose it and some highlights. It is plain data without
 * state, and nothing here filters it by role, so the admin entry is in the list like the others.
 * The ids are those of ShowcasePole, so an entry leads to the accent, the short name and the
 * access rule that universes.ts keeps under the same id.
 */
import type { IconName } from '@/design/iconNames';
import type { ShowcasePole } from './universes';

/**
 * The type makes sure that an id is a real pole, but the list is a plain array: the compiler
 * reports neither a pole that is left out nor one that is listed twice, whereas the Records in
 * universes.ts demand a value for each pole. Seven of the eight poles have an entry, so a lookup
 * with president finds nothing and has to cope with that.
 */
export interface UniverseGuideEntry {
  id: ShowcasePole;
  icon: IconName;
  /**
   * Written apart from UNIVERSE_SHORT, which has Club where this has Club ou Dirigeant, so
   * renaming a universe means changing both.
   */
  label: string;
  roleDescription: string;
  matchReason: string;
  /**
   * Four in each entry below, though the type sets no number.
   */
  highlights: readonly string[];
}

/** Presidents find their universe through that of the club. */
export const UNIVERSE_GUIDE_ENTRIES: readonly UniverseGuideEntry[] = [
  {
    id: 'joueur',
    icon: 'football',
    label: 'Joueur ou Joueuse',
    roleDescription: 'Amateur, semi-pro, jeune talent ou pro',
    matchReason: 'Optimisé pour révéler votre potentiel et booster votre carrière.',
    highlights: [
      'CV sportif digital & vidéos de vos highlights',
      'Suivi de vos statistiques et notes de match',
      'Visibilité pour les détections de clubs et recruteurs',
      'Assistant d’entraînement individuel avec IA',
    ],
  },
  {
    id: 'coach',
    icon: 'school',
    label: 'Coach, Entraîneur ou Staff',
    roleDescription: 'Coach principal, adjoint, préparateur physique',
    matchReason: 'Parfait pour concevoir vos séances et piloter votre groupe.',
    highlights: [
      'Créateur de séances d’entraînement avec l’IA Korvel',
      'Tableau tactique interactif & compositions d’équipe',
      'Gestion des effectifs, convocations et fiches de match',
      'Analyses vidéo et suivi de la charge d’entraînement',
    ],
  },
  {
    id: 'pro_club',
    icon: 'business',
    label: 'Club ou Dirigeant',
    roleDescription: 'Président, directeur sportif, responsable de club',
    matchReason: 'La suite complète pour administrer et faire grandir votre club.',
    highlights: [
      'Gestion globale de toutes vos catégories (U7 à Seniors)',
      'Organisation de tournois en direct avec poules auto',
      'Suivi des cotisations et du matériel',
      'Communication club et covoiturage des équipes',
    ],
  },
  {
    id: 'parent',
    icon: 'people',
    label: 'Parent ou Tuteur',
    roleDescription: 'Parent d’un jeune joueur ou d’une jeune joueuse',
    matchReason: 'Espace sécurisé pour accompagner votre enfant en toute sérénité.',
    highlights: [
      'Suivi des convocations, horaires et lieux en temps réel',
      'Organisation du covoiturage entre parents de l’équipe',
      'Messagerie directe et sécurisée avec le coach',
      'Autorisations parentales simplifiées en un clic',
    ],
  },
  {
    id: 'supporter',
    icon: 'trophy',
    label: 'Supporter ou Fan de foot',
    roleDescription: 'Passionné, bénévole ou membre de la communauté',
    matchReason: 'Vivez le football local et vibrez avec votre équipe préférée.',
    highlights: [
      'Scores en direct, calendriers et classements des championnats',
      'Reels vidéo des plus beaux buts et actions de la saison',
      'Vote du joueur du match (MVP) et sondages',
      'Actualités de vos clubs et fil de la communauté',
    ],
  },
  {
    id: 'sponsor',
    icon: 'gift',
    label: 'Entreprise ou Partenaire',
    roleDescription: 'Marque, commerce local, sponsor ou mécène',
    matchReason: 'Maximisez votre visibilité et soutenez le sport sur votre territoire.',
    highlights: [
      'Mise en avant de vos offres auprès des clubs et des joueurs',
      'Campagnes locales sur votre territoire',
      'Participation aux objectifs de financement des clubs',
      'Échanges directs avec les clubs partenaires',
    ],
  },
  {
    id: 'admin',
    icon: 'shield',
    label: 'Admin Fondateurs',
    roleDescription: 'Fondateur ou administrateur exécutif de la plateforme',
    matchReason: 'Cockpit de pilotage stratégique et gouvernance globale.',
    highlights: [
      'Santé de la plateforme et file de travail',
      'Analyses des données de la communauté',
      'Validation des profils et des demandes de paiement',
      'Gestion des comptes et des fonctionnalités',
    ],
  },
];
