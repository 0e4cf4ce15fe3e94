/** All that the recommendations say of one person, computed in one pass from their records. */
import type { GeoPoint } from '@/core/geo';
import type { ProductLine } from '@/core/lines/productLines';
import { round } from '@/core/numbers';
import type { User } from '@/core/records/user';
import { computeHealthSnapshot, type HealthInput, type HealthSnapshot, isAlarming } from '@/core/userState/health';
import { computeProgression, mergeProgression, type Progression } from '@/core/userState/progression';
import { applyWearableToHealthInput, type WearableMetrics } from '@/core/userState/wearable';
import type { Dashboard } from '../dashboard/dashboardRules';
import { type ReelSeed, seedsForUniverse } from '../reels/reelSeeds';
import type { SeasonCalendarItem } from '../seasonCalendar';
import { type AiCoreResult, runAiCore } from './aiCore';
import { buildNotificationCandidates, type RankedNotifications, rankNotifications } from './brainNotices';
import { type CalendarEntity, mergeCalendarEntities } from './calendarEntities';
import { buildGeoMarkers, type GeoDensity, type GeoMarker, summarizeDensity } from './geoMarkers';
import { healthInputOf, NEUTRAL_HEALTH_INPUT } from './healthInput';
import { buildMatchRecommendations } from './matchRecommendations';

const GOALS = 2;
const REEL_PREVIEWS = 3;

export interface ReelPreview {
  id: string;
  author: string;
  tag: string;
  usefulnessScore: number;
}

export interface Brain {
  /** Its `health` is the person's only health snapshot. */
  ai: AiCoreResult;
  progression: Progression;
  /** Nearest first, at any distance. */
  geoMarkers: GeoMarker[];
  geoDensity: GeoDensity;
  notifications: RankedNotifications;
  /** The coming appointments of the person and their club, and today's goals. */
  calendar: CalendarEntity[];
  /** What the device's calendar gets: the same without other people's events. */
  ownCalendar: CalendarEntity[];
  reelPreviews: ReelPreview[];
  userLocation?: GeoPoint;
  /** What the health snapshot was computed from. */
  healthInput: HealthInput;
}

export interface BrainInput {
  profile: User;
  dashboard: Dashboard;
  productLine: ProductLine;
  unreadMessages: number;
  radiusKm: number;
  userLocation?: GeoPoint;
  /** The latest reading of a connected wearable. */
  wearable?: WearableMetrics | null;
  /** What the person's actions have earned them. */
  stored?: Progression;
}

const previewOf = (
  { source, externalId, authorName, tags }: ReelSeed,
  index: number,
  fatigue: number,
): ReelPreview => ({
  id: `${source}-${externalId}`,
  author: authorName,
  tag: tags[0] ?? '#football',
  usefulnessScore: 0.5 + (index === 0 ? 0.3 : 0.1) - 0.002 * fatigue,
});

const energyOf = ({ fatigueScore, recoveryScore }: HealthSnapshot) =>
  round(100 - 0.6 * fatigueScore + 0.2 * recoveryScore);

export function computeBrain(input: BrainInput): Brain {
  const { profile, dashboard, productLine, unreadMessages, radiusKm, userLocation, stored } = input;
  const { pulse, appointments, myApplications, myUpcomingEvents, openMatches, pendingConvocations } = dashboard;
  const healthInput = applyWearableToHealthInput(healthInputOf(profile, dashboard), input.wearable);
  const health = computeHealthSnapshot(healthInput);
  const { streakDays } = healthInput;

  const matches = buildMatchRecommendations({
    openMatches,
    userLocation,
    userLevel: profile.profile.level,
    health,
    radiusKm,
  });
  const ai = runAiCore(
    {
      role: profile.role,
      globalScore: pulse.score,
      userEnergy: energyOf(health),
      streakDays,
      nearbyMatchCount: matches.filter(({ distanceKm }) => distanceKm === null || distanceKm <= radiusKm).length,
      unreadMessages,
      applicationsCount: myApplications.length,
      upcomingEventsCount: appointments.length,
    },
    matches,
    health,
  );

  const geoMarkers = buildGeoMarkers({ userLocation, openMatches, events: myUpcomingEvents });
  const aiGoals = ai.expertVotes.slice(0, GOALS).map(({ expert, reason, primaryTab }) => ({
    id: expert,
    title: reason,
    reason: 'Objectif du jour',
    tab: primaryTab,
  }));
  const calendarOf = (seasonItems: SeasonCalendarItem[]) => mergeCalendarEntities({ seasonItems, aiGoals });
  return {
    ai,
    progression: mergeProgression(computeProgression({ globalScore: pulse.score, streakDays }), stored),
    geoMarkers,
    geoDensity: summarizeDensity(geoMarkers, radiusKm),
    notifications: rankNotifications(
      buildNotificationCandidates({
        healthAlert: isAlarming(health.state),
        pendingConvocations: pendingConvocations.length,
        mercatoOpportunities: dashboard.stats?.recruitment_posts_open ?? 0,
        unreadMessages,
      }),
    ),
    calendar: calendarOf(appointments),
    ownCalendar: calendarOf(dashboard.ownCalendarItems),
    reelPreviews: seedsForUniverse(productLine)
      .slice(0, REEL_PREVIEWS)
      .map((seed, index) => previewOf(seed, index, health.fatigueScore))
      .filter(({ usefulnessScore }) => usefulnessScore >= ai.contentFilter.reelsUsefulnessMin),
    userLocation,
    healthInput,
  };
}

/** For a screen without a user. */
export function neutralBrain(radiusKm: number): Brain {
  const idle = { nearbyMatchCount: 0, unreadMessages: 0, applicationsCount: 0, upcomingEventsCount: 0 };
  return {
    ai: runAiCore(
      { role: 'player', globalScore: 0, userEnergy: 50, streakDays: 0, ...idle },
      [],
      computeHealthSnapshot(NEUTRAL_HEALTH_INPUT),
    ),
    progression: computeProgression({ globalScore: 0, streakDays: 0 }),
    geoMarkers: [],
    geoDensity: summarizeDensity([], radiusKm),
    notifications: { push: [], inbox: [] },
    calendar: [],
    ownCalendar: [],
    reelPreviews: [],
    healthInput: NEUTRAL_HEALTH_INPUT,
  };
}
