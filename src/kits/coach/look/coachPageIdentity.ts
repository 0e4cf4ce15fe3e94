/*
 * Holds the fixed header texts and icon of each coach pane and finds them by navigation id. The
 * table is built once when the module loads, with accent and background colours from COACH_SITE,
 * so these are the same on each pane and do not follow the colour a coach chooses. A lookup first
 * resolves an alias to its pane's id, then asks a map of the table, and falls back on the home
 * pane's entry.
 */
import type { IconName } from '@/design/iconNames';
import { type CoachNavId, canonicalizeCoachNav } from '../coachNav';
import { COACH_SITE } from './coachSite';

/** What the header of a pane says, in French whatever the language. */
export interface CoachPageIdentity {
  id: CoachNavId;
  eyebrow: string;
  title: string;
  support: string;
  icon: IconName;
  motif: 'none';
  accent: string;
  accentSoft: string;
  /**
   * Both values are black with the present COACH_SITE colours.
   */
  wash: readonly [string, string];
}

/**
 * The arguments are positional: after the icon come eyebrow, title and support. These three are
 * plain strings, so the compiler does not notice when two are swapped.
 */
const identity = (
  id: CoachNavId,
  icon: IconName,
  eyebrow: string,
  title: string,
  support: string,
): CoachPageIdentity => ({
  id,
  eyebrow,
  title,
  support,
  icon,
  motif: 'none',
  accent: COACH_SITE.accent,
  accentSoft: COACH_SITE.soft,
  wash: [COACH_SITE.band, COACH_SITE.bg],
});

// biome-ignore format: a table reads best with one row a line
export const COACH_PAGE_IDENTITIES = {
  today: identity('today', 'home', 'Briefing', 'Accueil', 'Jour J — match ou séance, pointage et hubs.'),
  equipe: identity('equipe', 'football', 'Groupe', 'Équipe', 'Composition, terrain et gestion licences.'),
  gestion: identity('gestion', 'settings', 'Organisation', 'Gestion d’équipe', 'Licences, invitations, structure de catégorie.'),
  entrainements: identity('entrainements', 'calendar', 'Calendrier', 'Entraînements', 'Planning séances, présences et convocations.'),
  joueurs: identity('joueurs', 'people', 'Effectif', 'Joueurs', 'Liste individuelle, notes coach et analyse IA.'),
  match_center: identity('match_center', 'trophy', 'Jour de match', 'Matchs', 'Live, compositions, convocations, amicaux et compétitions.'),
  smart_tactics: identity('smart_tactics', 'star-four-points', 'Outil', 'Tactique IA', 'Match → Composition → Effectif. Un parcours clair pour poser le XI.'),
  coach_ia: identity('coach_ia', 'star-four-points', 'Intelligence', 'Assistant IA', 'Analyse, stratégie et actions prioritaires.'),
  mes_videos: identity('mes_videos', 'videocam', 'Outil', 'Mes vidéos', 'Captation, Live Center, analyse IA et causeries.'),
  forme: identity('forme', 'heart', 'Outil', 'Analyse de forme', 'Effectif, alertes avant match, évaluations — jamais un diagnostic.'),
  messages: identity('messages', 'chat', 'Inbox', 'Messagerie', 'Staff, parents, joueurs.'),
  com_staff: identity('com_staff', 'chat', 'Communauté', 'Communauté', 'Salons équipe · messagerie, mercato, trajets'),
  carpool: identity('carpool', 'car', 'Déplacements', 'Covoiturage', 'Trajets match et entraînement.'),
  mercato: identity('mercato', 'briefcase', 'Recrutement', 'Mercato', 'Annonces, candidatures, joueurs et stages.'),
  coaching_perso: identity('coaching_perso', 'time', 'Indépendant', 'Coaching perso', 'Créneaux à l’heure, tarif affiché, demandes et propositions joueurs.'),
  profil: identity('profil', 'person', 'Compte', 'Profil coach', 'Diplômes, bio, vitrine publique.'),
  plus: identity('plus', 'hamburger', 'Navigation', 'Menu', 'Matchs, séances, tactique IA, vidéos et plus.'),
};

/**
 * Keyed by property name, so a row's name must equal the id passed in it. A map knows nothing of
 * inherited properties: indexing the object itself with 'constructor' would return a function
 * instead of reaching the fallback.
 */
const BY_ID = new Map(Object.entries(COACH_PAGE_IDENTITIES));

/**
 * The alias 'planning' gives the identity of 'entrainements'; 'constructor' matches no row and
 * gives that of 'today'.
 */
export const getCoachPageIdentity = (id: CoachNavId): CoachPageIdentity =>
  BY_ID.get(canonicalizeCoachNav(id)) ?? COACH_PAGE_IDENTITIES.today;
