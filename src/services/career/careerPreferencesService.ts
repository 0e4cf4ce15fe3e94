/** What a player wants of the week: how many sessions, and what to work on. Both follow the player between devices. */
import { preference } from '@/core/preference';
import { isMap, numericOnly, textOnly } from '@/core/records/read';

export const DEFAULT_WEEKLY_SESSIONS_TARGET = 3;
const MAX_FOCUS = 200;

/**
 * Both preferences share this document, each under a field of its own.
 */
const path = (uid: string) => `users/${uid}/v3_prefs/career`;

interface WeeklyTarget {
  weekly_sessions_target: number;
}

/**
 * Refuses anything but a positive number, so a damaged or zero value counts as not set and the
 * default of 3 applies.
 */
function readTarget(stored: unknown): WeeklyTarget | undefined {
  const target = isMap(stored) ? numericOnly(stored.weekly_sessions_target) : undefined;
  return target !== undefined && target > 0 ? { weekly_sessions_target: target } : undefined;
}

const readFocus = (stored: unknown): string | undefined => textOnly(stored)?.trim() || undefined;

/**
 * The device and the document hold the same shape, so one reader serves both.
 */
const targetOf = (uid: string) =>
  preference<WeeklyTarget>({
    key: `v3_career_prefs_${uid}`,
    read: readTarget,
    document: { path: path(uid), toFields: target => ({ ...target }), read: readTarget },
  });

/**
 * The device keeps the bare text while the document keeps it in a field, hence the two different
 * readers.
 */
const focusOf = (uid: string) =>
  preference<string>({
    key: `v3_career_prefs_${uid}_focus`,
    isText: true,
    read: readFocus,
    document: {
      path: path(uid),
      // Names its own field only, without the weekly target.
      toFields: focus => ({ weekly_focus: focus }),
      read: fields => readFocus(fields.weekly_focus),
    },
  });

export const careerPreferencesService = {
  getWeeklySessionsTarget: async (uid: string): Promise<number> =>
    (await targetOf(uid).load())?.weekly_sessions_target ?? DEFAULT_WEEKLY_SESSIONS_TARGET,

  // Rounds to whole sessions and keeps at least one, which `readTarget` then accepts: 2.6 is saved
  // as 3, and 0 as 1.
  setWeeklySessionsTarget: (uid: string, sessions: number): Promise<void> =>
    targetOf(uid).save({ weekly_sessions_target: Math.max(1, Math.round(sessions)) }),

  getWeeklyFocus: (uid: string): Promise<string | undefined> => focusOf(uid).load(),

  /** An empty text changes nothing. */
  async setWeeklyFocus(uid: string, text: string): Promise<void> {
    // Trimmed before it is cut, so that leading spaces do not use up the 200 characters.
    const focus = text.trim().slice(0, MAX_FOCUS);
    if (focus) await focusOf(uid).save(focus);
  },
};
