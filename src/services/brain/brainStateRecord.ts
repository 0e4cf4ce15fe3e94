/** What the recommendations remember of a person between two starts: on the device, and in `users/{uid}/v3_brain/state`. */
import { isMap, listOf, numericOnly, oneOf, type Stored, strictFlag, textOnly, toText } from '@/core/records/read';
import { HEALTH_STATES, type HealthSnapshot, type RiskLevel } from '@/core/userState/health';
import { type Progression, type ProgressionBadge, STARTING_PROGRESSION } from '@/core/userState/progression';
import { USER_ACTIONS, type UserActionKind } from '@/core/userState/userActions';
import { isIconName } from '@/design/iconNames';

/**
 * A record without a version counts as 1. Raising this number makes installations that still have
 * the lower one ignore the new documents and leave them unwritten.
 */
export const BRAIN_STATE_VERSION = 1;

export interface BrainState {
  version: number;
  health: HealthSnapshot;
  progression: Progression;
  lastAction?: UserActionKind;
}

const RISK_LEVELS: readonly RiskLevel[] = ['low', 'medium', 'high'];

/**
 * Only `state` is required: an unknown one gives up the whole snapshot, and with it the whole
 * brain state. Other fields fall back one by one, such as a missing score to 0 and an unknown risk
 * to `low`. `hasData` is true unless it was stored as exactly false.
 */
function healthOf(data: Stored): HealthSnapshot | undefined {
  const state = oneOf(data.state, HEALTH_STATES);
  if (!state) return undefined;
  return {
    hasData: data.hasData !== false,
    state,
    fatigueScore: numericOnly(data.fatigueScore) ?? 0,
    recoveryScore: numericOnly(data.recoveryScore) ?? 0,
    trainingLoad: numericOnly(data.trainingLoad) ?? 0,
    injuryRisk: oneOf(data.injuryRisk, RISK_LEVELS) ?? 'low',
    loadCaution: oneOf(data.loadCaution, RISK_LEVELS) ?? 'low',
    allowIntenseMatch: strictFlag(data.allowIntenseMatch),
    dailyPlanHint: toText(data.dailyPlanHint),
    coachMessage: toText(data.coachMessage),
  };
}

/**
 * An icon that the design doesn't know becomes a trophy, so the badge itself is kept.
 */
function badgeOf({ id, label, description, icon, unlocked }: Stored): ProgressionBadge {
  const name = textOnly(icon) ?? '';
  return {
    id: toText(id),
    label: toText(label),
    description: toText(description),
    icon: isIconName(name) ? name : 'trophy',
    unlocked: strictFlag(unlocked),
  };
}

/** The device and the document name the same fields differently. */
type Names = Record<'xpToNext' | 'xpProgress' | 'streakDays' | 'rankLabel', string>;
const DEVICE_NAMES: Names = {
  xpToNext: 'xpToNext',
  xpProgress: 'xpProgress',
  streakDays: 'streakDays',
  rankLabel: 'rankLabel',
};
/**
 * `toFirestoreDoc` spells out the same names by hand. Change both together, or the reader misses
 * the field and quietly takes its default.
 */
const DOCUMENT_NAMES: Names = {
  xpToNext: 'xp_to_next',
  xpProgress: 'xp_progress',
  streakDays: 'streak_days',
  rankLabel: 'rank_label',
};

/**
 * The defaults stand in for missing values only, so a stored streak of 0 stays 0 while a missing
 * one becomes 1. Level and xp are taken as stored, without checking that they fit each other.
 */
const progressionOf = (data: Stored, names: Names): Progression => ({
  xp: numericOnly(data.xp) ?? 0,
  level: numericOnly(data.level) ?? 1,
  xpToNext: numericOnly(data[names.xpToNext]) ?? STARTING_PROGRESSION.xpToNext,
  xpProgress: numericOnly(data[names.xpProgress]) ?? 0,
  streakDays: numericOnly(data[names.streakDays]) ?? 1,
  badges: listOf(data.badges, badgeOf),
  rankLabel: textOnly(data[names.rankLabel]) ?? STARTING_PROGRESSION.rankLabel,
});

/** Written by a newer version of the application, whose fields this one doesn't know. */
export const isNewerState = (data: Stored): boolean => (numericOnly(data.version) ?? 1) > BRAIN_STATE_VERSION;

/**
 * The map check comes first because the version is read from the same value. An unknown last
 * action is merely dropped; it doesn't cost the person their state.
 */
function stateFrom(data: unknown, names: Names, lastAction: string): BrainState | undefined {
  if (!isMap(data) || isNewerState(data) || !isMap(data.health) || !isMap(data.progression)) return undefined;
  const health = healthOf(data.health);
  return (
    health && {
      version: numericOnly(data.version) ?? BRAIN_STATE_VERSION,
      health,
      progression: progressionOf(data.progression, names),
      lastAction: oneOf(data[lastAction], USER_ACTIONS),
    }
  );
}

/** Undefined for an incomplete state and for one of a newer version. */
export const fromFirestoreDoc = (data: unknown) => stateFrom(data, DOCUMENT_NAMES, 'last_action');
/**
 * The device copy is the `BrainState` itself as JSON, which is why it needs no counterpart to
 * `toFirestoreDoc`.
 */
export const fromDeviceCopy = (data: unknown) => stateFrom(data, DEVICE_NAMES, 'lastAction');

/**
 * A missing last action is written as null, since Firestore by default refuses undefined values.
 * With a merging write, null also replaces an older action that would otherwise remain.
 */
export function toFirestoreDoc({ version, health, progression, lastAction }: BrainState) {
  const { xp, level, xpToNext, xpProgress, streakDays, rankLabel, badges } = progression;
  return {
    version,
    health: { ...health },
    progression: {
      xp,
      level,
      xp_to_next: xpToNext,
      xp_progress: xpProgress,
      streak_days: streakDays,
      rank_label: rankLabel,
      badges: badges.map(badge => ({ ...badge })),
    },
    last_action: lastAction ?? null,
  };
}
