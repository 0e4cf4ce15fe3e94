/** Why a player's fatigue and recovery scores are what they are. It states the load and never diagnoses. */
import type { HealthInput, HealthSnapshot, HealthState } from '@/core/userState/health';
import { formatCount, formatNumber } from '@/i18n/format';
import { getWearablePlatformLabel } from '@/services/health/wearableHealth';

export interface HealthScoreFactor {
  id: string;
  label: string;
  detail: string;
  /**
   * Says whether the factor is good for the player, not which way a score moves: many steps are
   * 'negative' although they add to the load.
   */
  impact: 'positive' | 'negative' | 'neutral';
}

export interface HealthScoreExplanation {
  fatigueFactors: HealthScoreFactor[];
  recoveryFactors: HealthScoreFactor[];
  summary: string;
}

/** A factor, or false when it played no part. */
type Found = HealthScoreFactor | false;
/**
 * Written as a type guard so that filtering with it also removes false from the type of the list.
 */
const isFactor = (found: Found): found is HealthScoreFactor => found !== false;

/**
 * Zero is a known value, so a day with 0 steps still gives a factor, while null and undefined
 * don't.
 */
const isKnown = (value?: number | null): value is number => typeof value === 'number';
/**
 * The limit itself already counts as negative: with a limit of 3, two matches are neutral and
 * three are negative.
 */
const negativeFrom = (count: number, many: number) => (count >= many ? 'negative' : 'neutral');

/**
 * Six hours is the first neutral value and 7.5 the first positive one, so 5.9 is negative and 6.5
 * neutral.
 */
function sleepImpact(hours: number): HealthScoreFactor['impact'] {
  if (hours < 6) return 'negative';
  return hours >= 7.5 ? 'positive' : 'neutral';
}

/**
 * Builds each possible factor in a fixed order, with false for those that don't apply, then drops
 * the false ones. The order of the list is therefore the order of the result.
 */
function fatigueFactorsOf(input: HealthInput, store: string): HealthScoreFactor[] {
  const { recentMatchCount: matches, upcomingEventsCount: events, pendingConvocations: pending } = input;
  // Measures are taken only from a connected wearable. Otherwise both names are undefined, and
  // figures still present in the input are left out of the explanation.
  const { stepsToday: steps, sleepHoursLastNight: sleep } = input.wearableConnected ? input : {};
  const found: Found[] = [
    matches > 0 && {
      id: 'recent_matches',
      label: 'Matchs récents',
      detail: `${formatCount(matches, 'match')} sur la période`,
      impact: negativeFrom(matches, 3),
    },
    events > 0 && {
      id: 'upcoming',
      label: 'Événements à venir',
      detail: formatCount(events, 'convocation(s) planifiée(s)'),
      impact: negativeFrom(events, 4),
    },
    pending > 0 && {
      id: 'pending_rsvp',
      label: 'Réponses en attente',
      detail: `${formatCount(pending, 'convocation')} sans réponse`,
      impact: 'neutral',
    },
    input.profileCompletion >= 70 && {
      id: 'profile',
      label: 'Profil complet',
      detail: 'Meilleure personnalisation des conseils',
      impact: 'positive',
    },
    isKnown(steps) && {
      id: 'wearable_steps',
      label: `Pas (${store})`,
      detail: `${formatNumber(steps)} pas aujourd’hui`,
      impact: steps > 10_000 ? 'negative' : 'neutral',
    },
    isKnown(sleep) && {
      id: 'wearable_sleep',
      label: `Sommeil (${store})`,
      detail: `${sleep} h la nuit dernière`,
      impact: sleepImpact(sleep),
    },
  ];
  return found.filter(isFactor);
}

function recoveryFactorsOf(input: HealthInput, health: HealthSnapshot, store: string): HealthScoreFactor[] {
  // The same rule as for steps and sleep: no connection, no heart rate factor, even if the input
  // holds a rate.
  const { restingHeartRate: rate } = input.wearableConnected ? input : {};
  // A resting rate of 58 or less is positive and a higher one merely neutral, never negative. Rest
  // is credited either for the state 'RECOVERY' or for having no recent match, so it can appear in
  // other states too. Any injury risk but 'low' adds a negative factor, and only its detail
  // depends on how high the risk is.
  const found: Found[] = [
    isKnown(rate) && {
      id: 'wearable_hr',
      label: `FC repos (${store})`,
      detail: `${rate} bpm`,
      impact: rate <= 58 ? 'positive' : 'neutral',
    },
    input.streakDays > 0 && {
      id: 'streak',
      label: 'Régularité',
      detail: `${formatCount(input.streakDays, 'jour')} d’activité`,
      impact: 'positive',
    },
    (health.state === 'RECOVERY' || input.recentMatchCount === 0) && {
      id: 'rest',
      label: 'Repos récent',
      detail: 'Peu ou pas de charge récente. Récupération favorisée',
      impact: 'positive',
    },
    health.injuryRisk !== 'low' && {
      id: 'risk',
      label: 'Prudence charge',
      detail:
        health.injuryRisk === 'high'
          ? 'Charge élevée sur une période courte. Adaptez l’intensité'
          : 'Surveillez la charge cette semaine',
      impact: 'negative',
    },
  ];
  return found.filter(isFactor);
}

/**
 * One text for each outcome of summaryOf. Both sets must fill all three, so the choice of a set
 * never leaves a state without a summary.
 */
interface Summaries {
  loaded: string;
  tired: string;
  balanced: string;
}

/**
 * Kept short because explainHealthScores adds the sentences on the adjusted scores and on this not
 * being a diagnosis.
 */
const WITH_WEARABLE: Summaries = {
  loaded: 'Charge élevée détectée — adaptez la disponibilité si besoin.',
  tired: 'Fatigue déclarée / estimée modérée.',
  balanced: 'Équilibre charge/récupération favorable.',
};
/**
 * Shown as they are, with nothing added, so whatever the player must be told has to be in these
 * texts themselves.
 */
const WITHOUT_WEARABLE: Summaries = {
  loaded:
    'Charge élevée détectée. Adaptez l’intensité et consultez un professionnel de santé en cas de douleur. Korvel ne pose aucun diagnostic.',
  tired: 'Fatigue modérée : allégez la semaine et favorisez la récupération active.',
  balanced:
    'Votre équilibre charge/récupération permet de performer. Les scores ci-dessous sont estimés depuis votre activité Korvel (connectez Apple Santé ou Google Health pour plus de précision).',
};

/**
 * States other than the three named here, 'RECOVERY' among them, get the balanced text.
 */
function summaryOf(state: HealthState, summaries: Summaries): string {
  if (state === 'INJURY_RISK' || state === 'OVERLOADED') return summaries.loaded;
  return state === 'FATIGUED' ? summaries.tired : summaries.balanced;
}

/**
 * The snapshot is taken as given and not recomputed, so it must stem from this same input.
 * Otherwise the summary, which follows the snapshot's state, could contradict the factors, which
 * mostly follow the input.
 */
export function explainHealthScores(input: HealthInput, health: HealthSnapshot): HealthScoreExplanation {
  // Read once and handed on, so that the labels and the summary name the same store.
  const store = getWearablePlatformLabel();
  return {
    fatigueFactors: fatigueFactorsOf(input, store),
    recoveryFactors: recoveryFactorsOf(input, health, store),
    summary: input.wearableConnected
      ? `${summaryOf(health.state, WITH_WEARABLE)} Scores Korvel ajustés avec vos données ${store}. Suivi opérationnel, pas un diagnostic médical.`
      : summaryOf(health.state, WITHOUT_WEARABLE),
  };
}
