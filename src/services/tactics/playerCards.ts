/** How ready each member of a squad is for the next match, by fixed rules on the profile and the wellness signals. */
import { clamp, round } from '@/core/numbers';
import type { MatchAvailability, SmartPlayerCardData } from '@/core/records/tactics';
import type { User } from '@/core/records/user';
import type { WellnessByUid, WellnessSignals } from '@/core/records/wellness';
import { defaultWellnessForUser } from '../health/wellnessSignals';

/** What the rules read of a member: an account or its card. */
export type SquadMember = Pick<User, 'uid' | 'display_name' | 'avatar_url' | 'role' | 'is_verified' | 'profile'>;

export interface PotentialInputs {
  age?: number;
  years_experience?: number;
  season_matches?: number;
  season_goals?: number;
  season_assists?: number;
}

/** One signal, and by how much it moved the readiness. */
export interface ReadinessFactor {
  id: string;
  label: string;
  impact: number;
}

/**
 * Potential lies between 40 and 99; readiness, form and confidence between 0 and 100.
 */
export interface MatchReadiness {
  potential: number;
  readiness_pct: number;
  form: number;
  confidence: number;
  availability: MatchAvailability;
  /** The most harmful first. */
  factors: ReadinessFactor[];
}

/**
 * Shuts out NaN as well as null and undefined, since a single NaN would spoil every sum it enters.
 */
const isNumber = (value?: number | null): value is number => typeof value === 'number' && !Number.isNaN(value);

/**
 * The tests run from the youngest up and the first that holds decides, so their order matters. The
 * base peaks at 70 from 17 to 24; an unknown age gets 62.
 */
function potentialByAge(age?: number): number {
  if (!isNumber(age)) return 62;
  if (age < 16) return 60;
  if (age < 17) return 62;
  if (age <= 24) return 70;
  if (age <= 29) return 68;
  return age <= 33 ? 64 : 58;
}

const potentialWithin = (value: number) => clamp(round(value), 40, 99);

/**
 * Adds capped bonuses to the base for age: up to 12 for years, 8 for matches, 10 for goals and
 * assists. At 22 with 5 years, 30 matches, 6 goals and 3 assists it is 70 + 5 + 8 + 9 = 92. The
 * highest sum, 100, is cut to 99.
 */
export function computeOverallPotential(inputs: PotentialInputs): number {
  const { age, years_experience, season_matches = 0, season_goals = 0, season_assists = 0 } = inputs;
  return potentialWithin(
    potentialByAge(age) +
      clamp(isNumber(years_experience) ? years_experience : 0, 0, 12) +
      clamp(round(season_matches / 3), 0, 8) +
      clamp(season_goals + season_assists, 0, 10),
  );
}

/**
 * The two flags are left out because computeMatchReadiness settles them before any rule runs; what
 * remains can be read as a number.
 */
type Signal = Exclude<keyof WellnessSignals, 'injured' | 'suspended'>;

/** The value at the first bound that the signal reaches. */
const step =
  (bounds: readonly (readonly [atLeast: number, impact: number])[], otherwise: number) =>
  (value: number): number =>
    bounds.find(([atLeast]) => value >= atLeast)?.[1] ?? otherwise;

/**
 * Tested from the highest load down. From 45 to 180 minutes is the one range that helps; too
 * little play costs 3.
 */
function minutesImpact(minutes: number): number {
  if (minutes > 270) return -10;
  if (minutes > 180) return -4;
  return minutes < 45 ? -3 : 4;
}

/**
 * `counts` decides whether a given value yields a factor at all. Without it each number does, even
 * one whose impact is 0.
 */
interface Rule {
  id: string;
  label: string;
  signal: Signal;
  impactOf: (value: number) => number;
  counts?: (value: number) => boolean;
}

/**
 * Bounds passed to `step` must run from high to low, because the first one reached wins. Sleep of
 * 6.5 hours misses 7.5 but reaches 6, for +2; 5 hours reaches none and costs 12.
 */
const RULES: Rule[] = [
  {
    id: 'sleep',
    label: 'Sommeil',
    signal: 'sleep_hours',
    impactOf: step(
      [
        [7.5, 8],
        [6, 2],
      ],
      -12,
    ),
  },
  { id: 'fatigue', label: 'Fatigue', signal: 'fatigue', impactOf: value => round((5.5 - value) * 3) },
  { id: 'stress', label: 'Stress', signal: 'stress', impactOf: value => round((5 - value) * 2) },
  { id: 'recovery', label: 'Récupération', signal: 'recovery', impactOf: value => round((value - 5) * 2.5) },
  { id: 'wellness', label: 'Bien-être', signal: 'wellness_score', impactOf: value => round((value - 5) * 2) },
  { id: 'pain', label: 'Douleur', signal: 'pain', impactOf: value => -round(value * 3.5), counts: value => value > 0 },
  {
    id: 'attendance',
    label: 'Assiduité',
    signal: 'training_attendance_rate',
    // The rate is a fraction, not a percentage, and 0.7 is neutral: 0.9 gives +5, 0.5 gives -5.
    impactOf: value => round((value - 0.7) * 25),
  },
  { id: 'minutes', label: 'Minutes récentes', signal: 'minutes_last_7d', impactOf: minutesImpact },
  {
    id: 'rest',
    label: 'Temps de récupération',
    signal: 'recovery_hours_since_last',
    impactOf: step(
      [
        [72, 6],
        [48, 2],
        [24, -3],
      ],
      -10,
    ),
  },
  {
    id: 'injury_history',
    label: 'Historique blessure',
    signal: 'injury_recency_days',
    impactOf: days => -round((21 - days) / 2),
    // Needed because the formula changes sign after 21 days: an injury 41 days back would add 10.
    // At 7 days it costs 7.
    counts: days => days < 21,
  },
];

/**
 * A signal that wasn't given yields no factor, so it neither helps nor harms the readiness.
 */
function factorsOf(signals: WellnessSignals): ReadinessFactor[] {
  return RULES.flatMap(({ id, label, signal, impactOf, counts }) => {
    const value = signals[signal];
    return isNumber(value) && (counts?.(value) ?? true) ? [{ id, label, impact: impactOf(value) }] : [];
  });
}

const percent = (value: number) => clamp(round(value), 0, 100);
/**
 * The readiness when no signal is given; the impacts are added to it.
 */
const NEUTRAL_READINESS = 78;

/**
 * Sleep 8, fatigue 7.5 and pain 2 give +8, -6 and -7, so readiness is 78 - 5 = 73. With wellness
 * and recovery assumed to be 6, form is 73 * 0.55 + 24, about 64, and confidence 73 * 0.45 + 30 +
 * 8, about 71.
 */
export function computeMatchReadiness(potential: number, signals: WellnessSignals = {}): MatchReadiness {
  const within = potentialWithin(potential);
  // An absent player has readiness 0 and a single factor, whatever the other signals say; only the
  // potential is kept.
  const absent = (form: number, confidence: number, availability: MatchAvailability, factor: ReadinessFactor) => ({
    potential: within,
    readiness_pct: 0,
    form,
    confidence,
    availability,
    factors: [factor],
  });
  // Tested before the suspension, so a player who is both counts as 'out'.
  if (signals.injured) return absent(20, 15, 'out', { id: 'injury', label: 'Blessé', impact: -100 });
  if (signals.suspended) return absent(40, 30, 'suspended', { id: 'suspension', label: 'Suspendu', impact: -100 });

  const factors = factorsOf(signals);
  const readiness = percent(factors.reduce((sum, { impact }) => sum + impact, NEUTRAL_READINESS));
  // These defaults serve form, confidence and availability only; they add no factor. Pain of 6 or
  // more makes a player doubtful by itself: alone it costs 21 and leaves 57, well above the limit
  // of 45.
  const { wellness_score = 6, recovery = 6, sleep_hours = 7, pain = 0 } = signals;
  return {
    potential: within,
    readiness_pct: readiness,
    form: percent(readiness * 0.55 + wellness_score * 4),
    confidence: percent(readiness * 0.45 + recovery * 5 + sleep_hours),
    availability: readiness < 45 || pain >= 6 ? 'doubtful' : 'available',
    factors: factors.sort((a, b) => a.impact - b.impact),
  };
}

/**
 * Badges passed in replace the 'Vérifié' badge of a verified member, even when the list is empty.
 */
type CardExtras = Partial<Pick<SmartPlayerCardData, 'is_captain' | 'badges' | 'certifications'>>;

/** Given signals replace all that is assumed of the member. */
export function buildSmartPlayerCard(
  member: SquadMember,
  signals: WellnessSignals = defaultWellnessForUser(),
  { is_captain, badges, certifications = [] }: CardExtras = {},
): SmartPlayerCardData {
  // A member without season stats is rated as having played no matches. Progress is measured
  // against 20 matches, so 8 give 40 and more than 20 stay at 100.
  const { profile } = member;
  const season = profile.season_stats;
  const potential = computeOverallPotential({
    age: profile.age,
    years_experience: profile.years_experience,
    season_matches: season?.matches,
    season_goals: season?.goals,
    season_assists: season?.assists,
  });
  // `overall` is the potential as limited by computeMatchReadiness. Injury and suspension leave it
  // unchanged.
  const {
    potential: overall,
    readiness_pct,
    form,
    confidence,
    availability,
  } = computeMatchReadiness(potential, signals);
  return {
    uid: member.uid,
    display_name: member.display_name,
    photo_url: member.avatar_url,
    position: profile.position,
    preferred_foot: profile.strong_foot,
    age: profile.age,
    overall,
    readiness_pct,
    form,
    confidence,
    availability,
    progress: clamp(round(((season?.matches ?? 0) / 20) * 100), 0, 100),
    contract_status: profile.availability === 'negotiating' ? 'En discussion' : 'Actif',
    badges: badges ?? (member.is_verified ? ['Vérifié'] : []),
    certifications,
    is_captain,
    injured: signals.injured,
    suspended: signals.suspended,
  };
}

/**
 * Keeps the order of the members. One with no entry in wellnessByUid passes undefined and so gets
 * the default signals; an empty entry is used as it is and leaves the readiness at 78.
 */
export const buildSquadCards = (
  members: readonly SquadMember[],
  wellnessByUid: WellnessByUid = {},
): SmartPlayerCardData[] => members.map(member => buildSmartPlayerCard(member, wellnessByUid[member.uid]));
