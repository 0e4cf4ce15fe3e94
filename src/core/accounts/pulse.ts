/** How visible a player is to clubs and coaches, from 0 to 100. */
import { round } from '../numbers';
import type { User } from '../records/user';
import { type DescribedUser, getProfileCompletion } from './profileCompletion';

/**
 * A count left out earns nothing, so callers can pass just what they have loaded.
 */
export interface PulseActivity {
  pendingConvocations?: number;
  applicationsCount?: number;
  upcomingEvents?: number;
}

export type PulseTier = 'starter' | 'rising' | 'pro' | 'elite';

export interface KorvelPulse {
  score: number;
  tier: PulseTier;
  label: string;
  hint: string;
}

/**
 * maxPoints only reports the limit and doesn't enforce it. The caps are written into each formula,
 * so the two have to be changed together.
 */
export interface PulseBreakdownRow {
  key: 'profile' | 'stats' | 'trust' | 'activity';
  label: string;
  points: number;
  maxPoints: number;
  tip: string;
}

/**
 * The Record type makes the compiler ask for a label and a hint whenever a tier is added.
 */
const TIERS: Record<PulseTier, Pick<KorvelPulse, 'label' | 'hint'>> = {
  elite: { label: 'Profil élite', hint: 'Profil optimal. Maximisez opportunités & convocations.' },
  pro: { label: 'Très visible', hint: 'Les clubs et coachs vous repèrent facilement.' },
  rising: { label: 'En forme', hint: 'Vous êtes sur la bonne trajectoire. Continuez.' },
  starter: { label: 'En progression', hint: 'Complétez votre profil pour exploser votre visibilité.' },
};

/**
 * Tested from the top down with inclusive limits, so the order matters: 60 is "pro" and 59 is
 * "rising".
 */
function tierOf(score: number): PulseTier {
  if (score >= 80) return 'elite';
  if (score >= 60) return 'pro';
  return score >= 35 ? 'rising' : 'starter';
}

/** Users type their own totals, so a negative or non-numeric one counts as 0. */
const counted = (count = 0) => Math.max(0, count || 0);

/** An account, or somebody's public card. */
type PulseSubject = DescribedUser & Pick<User, 'is_verified' | 'verification_status'>;

/**
 * Each row limits itself before anything is added up. One match, two goals and four assists earn 2
 * + 6 + 8 = 16 of 25. In the activity row each kind has its own cap as well, so four applications
 * reach 10 and a fifth adds nothing. Trust is all or nothing.
 */
export function getPulseBreakdown(user: PulseSubject, activity: PulseActivity = {}): PulseBreakdownRow[] {
  // May be missing; the optional reads below then pass undefined, which counts as 0.
  const stats = user.profile.season_stats;
  return [
    {
      key: 'profile',
      label: 'Profil complété',
      points: round(0.45 * getProfileCompletion(user).percent),
      maxPoints: 45,
      tip: 'Photo, bio, poste et stats saison.',
    },
    {
      key: 'stats',
      label: 'Stats saison',
      points: Math.min(25, 2 * counted(stats?.matches) + 3 * counted(stats?.goals) + 2 * counted(stats?.assists)),
      maxPoints: 25,
      tip: 'Matchs, buts et passes décisives.',
    },
    {
      key: 'trust',
      label: 'Confiance',
      points: user.is_verified || user.verification_status === 'NOT_REQUIRED' ? 12 : 0,
      maxPoints: 12,
      tip: 'Vérification coach / agent ou profil validé.',
    },
    {
      key: 'activity',
      label: 'Activité',
      points:
        Math.min(8, 2 * counted(activity.pendingConvocations)) +
        Math.min(10, 3 * counted(activity.applicationsCount)) +
        Math.min(10, 2 * counted(activity.upcomingEvents)),
      maxPoints: 28,
      tip: 'Convocations, candidatures et événements à venir.',
    },
  ];
}

/** The rows of the breakdown added up; together they can earn more than the 100 that count. */
export function computeKorvelPulse(user: PulseSubject, activity?: PulseActivity): KorvelPulse {
  // An activity of undefined triggers the default of getPulseBreakdown. The sum can reach 45 + 25
  // + 12 + 28 = 110.
  const points = getPulseBreakdown(user, activity).reduce((sum, row) => sum + row.points, 0);
  // Rounded and capped before the tier is chosen, so that the label fits the number returned with
  // it.
  const score = Math.min(100, round(points));
  const tier = tierOf(score);
  return { score, tier, ...TIERS[tier] };
}
