/** What a player can do next to be seen by recruiters. */
import { formatCount } from '@/i18n/format';
import type { MainTabKey } from '@/navigation/mainTabs';
import { getProfileCompletion } from '../accounts/profileCompletion';
import { clamp, round } from '../numbers';
import type { PlayerLevel } from '../records/user';
import { countFilled } from './comparedText';
import { resolvePlayerLevel } from './playerLevel';
import type { ScoredPlayer } from './scoredPlayer';
import { hasJoueurVerifieBadge } from './verifiedPlayer';

export interface CareerPathwayStep {
  id: string;
  title: string;
  reason: string;
  /**
   * A rank written by hand on the step, carried along in the result. Nothing here sorts by it, so
   * the order of the plan comes from the order in which the candidates are listed.
   */
  priority: number;
  /** Where the step is done. */
  tab: MainTabKey;
  /**
   * Set by the Mercato step alone; the other steps leave it out.
   */
  mercatoView?: 'home';
}

export interface CareerPathwayPlan {
  headline: string;
  levelLabel: string;
  /** The most urgent first. */
  steps: CareerPathwayStep[];
  /** From 20 to 98. */
  readinessScore: number;
}

export interface CareerPathwayInput {
  player: ScoredPlayer;
  /** From 0 to 100. */
  pulseScore?: number;
  /**
   * A missing count is read as 0, which opens the step to apply once the profile reaches 50%.
   */
  pendingApplications?: number;
  /**
   * A missing count is read as 0, which keeps the tournament step out of the plan.
   */
  openTournamentCount?: number;
}

const MAX_STEPS = 5;
const LEVEL_LABELS: Record<PlayerLevel, string> = {
  professional: 'Pro',
  academy: 'Centre / aspirant',
  amateur: 'Amateur',
};

/**
 * Both bounds belong to the better headline: 75 is already ready for the Mercato, and 55 already
 * gets the middle text.
 */
function headlineOf(readiness: number): string {
  if (readiness >= 75) return 'Parcours prêt pour le Mercato';
  return readiness >= 55 ? 'Encore 2–3 actions pour accélérer' : 'Construisons votre visibilité étape par étape';
}

/**
 * Lists the steps that could help, keeps those whose condition holds and scores the same facts
 * about the player. The steps and the score are worked out separately, so cutting the list to five
 * leaves the score as it is.
 */
export function buildCareerPathwayPlan(input: CareerPathwayInput): CareerPathwayPlan {
  const { player, pulseScore = 0, pendingApplications = 0, openTournamentCount = 0 } = input;
  const { percent } = getProfileCompletion(player);
  const level = resolvePlayerLevel(player);
  const isVerified = hasJoueurVerifieBadge(player);
  const hasVideo = countFilled(player.profile.highlight_video_urls) > 0;
  const isAvailable = player.profile.availability === 'available';

  // Listed by falling priority, from 95 to 58. Since the list is later filtered and cut without a
  // sort, a new step has to be inserted at the place its priority gives it, or a less urgent one
  // may push it out. Conditions are independent: at 60%, completing the profile and applying can
  // both be open.
  const candidates: (CareerPathwayStep & { isOpen: boolean })[] = [
    {
      id: 'complete_profile',
      isOpen: percent < 70,
      title: 'Compléter votre fiche',
      reason: `Profil à ${percent}% — les recruteurs filtrent les fiches riches.`,
      priority: 95,
      tab: 'profil',
    },
    {
      id: 'verify_player',
      isOpen: !isVerified,
      title: 'Obtenir le badge vérifié',
      reason: 'Licence ou certification club = confiance Mercato.',
      priority: 88,
      tab: 'profil',
    },
    {
      id: 'publish_highlight',
      isOpen: !hasVideo,
      title: 'Ajouter un highlight',
      reason: 'Une vidéo courte attire l’œil des recruteurs.',
      priority: 82,
      tab: 'profil',
    },
    {
      id: 'open_availability',
      isOpen: !isAvailable,
      title: 'Passer en disponible',
      reason: 'Les clubs cherchent d’abord les joueurs « Libre ».',
      priority: 78,
      tab: 'profil',
    },
    {
      id: 'apply_mercato',
      isOpen: pendingApplications === 0 && percent >= 50,
      title: 'Candidater sur le Mercato',
      reason: 'Annonces alignées poste / niveau / ville vous attendent.',
      priority: 74,
      tab: 'recrutement',
      mercatoView: 'home',
    },
    {
      id: 'join_tournament',
      isOpen: openTournamentCount > 0,
      title: 'S’inscrire à un tournoi Arena',
      reason: `${formatCount(openTournamentCount, 'tournoi(s) ouvert(s)')} — visibilité + matchs.`,
      priority: 70,
      tab: 'matchs',
    },
    {
      id: 'log_activity',
      isOpen: pulseScore < 55,
      title: 'Journaliser une séance',
      reason: 'Le Pulse se nourrit de votre activité réelle.',
      priority: 66,
      tab: 'profil',
    },
    {
      id: 'network_region',
      isOpen: level !== 'professional',
      title: 'Explorer le réseau local',
      reason: 'Carte Korvel : clubs, essais et partenaires près de chez vous.',
      priority: 58,
      tab: 'messages',
    },
  ];
  // Starts at 35 and adds up to 25 for the profile, 12 for the badge, 10 each for a video and for
  // being available, and 15 for Pulse. A profile at 60% with the badge, available, without a video
  // and with Pulse 40 gives 35 + 15 + 12 + 10 + 6 = 78. The full sum would be 107, which the upper
  // bound brings down to 98.
  const readinessScore = clamp(
    35 +
      round(0.25 * percent) +
      (isVerified ? 12 : 0) +
      (hasVideo ? 10 : 0) +
      (isAvailable ? 10 : 0) +
      Math.min(15, round(0.15 * pulseScore)),
    20,
    98,
  );
  // Closed steps go before the cut, so they take none of the five places. The last step drops the
  // helper flag, which isn't part of the returned type.
  return {
    headline: headlineOf(readinessScore),
    levelLabel: LEVEL_LABELS[level],
    steps: candidates
      .filter(({ isOpen }) => isOpen)
      .slice(0, MAX_STEPS)
      .map(({ isOpen: _, ...step }) => step),
    readinessScore,
  };
}
