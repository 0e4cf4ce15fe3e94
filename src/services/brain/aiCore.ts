/**
 * Picks what the home recommends. Seven fixed experts vote on the person's records, and the heaviest vote becomes the
 * hero. The same records always give the same advice.
 */
import { round } from '@/core/numbers';
import type { UserRole } from '@/core/roles';
import { now } from '@/core/time';
import { type HealthSnapshot, type HealthState, isAlarming } from '@/core/userState/health';
import { formatCount } from '@/i18n/format';
import type { MainTabKey } from '@/navigation/mainTabs';
import type { MatchRecommendation } from './matchRecommendations';

export interface AiCoreContext {
  role: UserRole;
  /** How visible the person is, from 0 to 100. */
  globalScore: number;
  userEnergy: number;
  streakDays: number;
  /** Recommended matches within the search radius. */
  nearbyMatchCount: number;
  unreadMessages: number;
  applicationsCount: number;
  upcomingEventsCount: number;
}

/** In the order in which they vote. The first of two equal votes wins. */
export const EXPERT_WEIGHTS = {
  health: 1.4,
  geo: 1.1,
  social: 0.95,
  performance: 1.2,
  product: 1.0,
  growth: 0.75,
  notification: 0.9,
};
export type BrainExpert = keyof typeof EXPERT_WEIGHTS;

/** While the load is no reason for alarm, advice about it comes after most other votes. */
const CALM_HEALTH_SHARE = 0.6;

export interface ExpertVote {
  expert: BrainExpert;
  reason: string;
  weight: number;
  primaryTab: MainTabKey;
}

export type HeroState =
  'MATCH_RECOMMENDATION' | 'SOCIAL_RECOMMENDATION' | 'REST_RECOMMENDATION' | 'TRAINING_RECOMMENDATION';

export interface HeroCta {
  label: string;
  tab: MainTabKey;
}

export interface ContentFilter {
  /** Less useful videos are left out. */
  reelsUsefulnessMin: number;
  maxMatchIntensity: 'low' | 'medium' | 'high';
}

export interface AiCoreResult {
  heroState: HeroState;
  heroTitle: string;
  heroDescription: string;
  primaryCta: HeroCta;
  secondaryCta: HeroCta;
  dynamicScore: number;
  /** In the experts' order; those who abstain are absent. */
  expertVotes: ExpertVote[];
  health: HealthSnapshot;
  /** The best first. */
  matchRecommendations: MatchRecommendation[];
  contentFilter: ContentFilter;
  generatedAt: Date;
}

export const HERO_CTA_LABELS: Record<MainTabKey, string> = {
  home: 'Voir l’accueil',
  matchs: 'Voir les matchs',
  recrutement: 'Ouvrir le Mercato',
  covoiturage: 'Covoiturage',
  sante: 'Espace praticien',
  feed: 'Fil communauté',
  progression: 'Progression',
  reels: 'Voir les réels',
  famille: 'Espace famille',
  messages: 'Messages',
  profil: 'Mon profil',
  shop: 'Boutique',
  plus: 'Plus',
};

const HERO_TITLES: Record<HeroState, string> = {
  MATCH_RECOMMENDATION: 'Objectif du jour',
  SOCIAL_RECOMMENDATION: 'Votre réseau vous attend',
  REST_RECOMMENDATION: 'Journée récupération',
  TRAINING_RECOMMENDATION: 'Objectif du jour',
};

const MATCH_INTENSITY: Partial<Record<HealthState, ContentFilter['maxMatchIntensity']>> = {
  INJURY_RISK: 'low',
  OVERLOADED: 'low',
  FATIGUED: 'medium',
};

function castVotes(context: AiCoreContext, topMatch: MatchRecommendation | undefined, health: HealthSnapshot) {
  const votes: ExpertVote[] = [];
  const vote = (expert: BrainExpert, primaryTab: MainTabKey, reason: string, weight = EXPERT_WEIGHTS[expert]) =>
    votes.push({ expert, reason, weight, primaryTab });

  if (isAlarming(health.state)) vote('health', 'home', health.coachMessage);
  else vote('health', 'home', health.dailyPlanHint, EXPERT_WEIGHTS.health * CALM_HEALTH_SHARE);
  if (context.nearbyMatchCount > 0)
    vote('geo', 'matchs', `${formatCount(context.nearbyMatchCount, 'match')} à proximité`);
  if (context.unreadMessages > 0) vote('social', 'messages', 'Réseau actif. Messages en attente');
  if (topMatch && health.allowIntenseMatch) vote('performance', 'matchs', `Match recommandé : ${topMatch.title}`);
  vote('product', 'home', 'Une action prioritaire maximise votre progression');
  if (context.role === 'player' && context.applicationsCount === 0)
    vote('growth', 'recrutement', 'Postulez sur le Mercato pour gagner en visibilité');
  if (context.upcomingEventsCount > 0)
    vote('notification', 'matchs', `${formatCount(context.upcomingEventsCount, 'événement')} à venir`);
  return votes;
}

function stateOf({ expert, primaryTab }: ExpertVote): HeroState {
  if (primaryTab === 'matchs') return 'MATCH_RECOMMENDATION';
  if (primaryTab === 'messages') return 'SOCIAL_RECOMMENDATION';
  return expert === 'health' ? 'REST_RECOMMENDATION' : 'TRAINING_RECOMMENDATION';
}

/** The product expert always votes, so there is always a winner. */
const heaviestOf = (votes: readonly ExpertVote[]) =>
  votes.reduce((heaviest, vote) => (vote.weight > heaviest.weight ? vote : heaviest));

const ctaTo = (tab: MainTabKey): HeroCta => ({ label: HERO_CTA_LABELS[tab], tab });

function secondaryTabOf(state: HeroState, primaryTab: MainTabKey): MainTabKey {
  if (primaryTab === 'matchs') return 'home';
  return state === 'REST_RECOMMENDATION' ? 'matchs' : 'profil';
}

/** Either may be empty. */
const placeOf = ({ subtitle, city }: MatchRecommendation) => [subtitle, city].filter(Boolean).join(' · ');

export function runAiCore(
  context: AiCoreContext,
  matchRecommendations: MatchRecommendation[],
  health: HealthSnapshot,
): AiCoreResult {
  const [topMatch] = matchRecommendations;
  const expertVotes = castVotes(context, topMatch, health);
  const winner = heaviestOf(expertVotes);
  const heroState = stateOf(winner);
  const shownMatch = heroState === 'MATCH_RECOMMENDATION' ? topMatch : undefined;
  return {
    heroState,
    heroTitle: shownMatch?.title ?? HERO_TITLES[heroState],
    heroDescription: shownMatch ? placeOf(shownMatch) : winner.reason,
    primaryCta: ctaTo(winner.primaryTab),
    secondaryCta: ctaTo(secondaryTabOf(heroState, winner.primaryTab)),
    dynamicScore: round(
      0.4 * context.globalScore +
        0.25 * context.userEnergy +
        0.2 * health.recoveryScore +
        0.15 * Math.min(100, 6 * context.streakDays),
    ),
    expertVotes,
    health,
    matchRecommendations,
    contentFilter: {
      reelsUsefulnessMin: isAlarming(health.state) ? 0.75 : 0.45,
      maxMatchIntensity: MATCH_INTENSITY[health.state] ?? 'high',
    },
    generatedAt: now(),
  };
}
