/** What a coach has chosen. It stays on this device. */
import { bestEffort } from '@/core/bestEffort';
import { getStored, getStoredJson, setStored } from '@/platform/deviceStore';
import type { CoachAccentMode, CoachShellVariant } from './coachTokens';

export interface StoredCoachAccent {
  mode: CoachAccentMode;
  color?: string;
}

export const AUTO_ACCENT: StoredCoachAccent = { mode: 'auto' };

/**
 * The uid is part of the key, so accounts sharing a phone do not read each other's choices.
 */
const variantKey = (uid: string) => `@korvel/coach_shell_variant:${uid}`;
const accentKey = (uid: string) => `@korvel/coach_shell_accent:${uid}`;
const activeTeamKey = (uid: string) => `@korvel/coach_active_team:${uid}`;

/**
 * An absent or unknown text counts as 'solid'.
 */
export const readVariant = async (uid: string): Promise<CoachShellVariant> =>
  (await getStored(variantKey(uid))) === 'clear' ? 'clear' : 'solid';

export async function readAccent(uid: string): Promise<StoredCoachAccent> {
  const stored = await getStoredJson(accentKey(uid));
  // AUTO_ACCENT has no colour, so once stored it comes back through this line.
  if (typeof stored !== 'object' || stored === null || !('mode' in stored && 'color' in stored)) return AUTO_ACCENT;
  const { mode, color } = stored;
  // Only the type of the colour is checked here; a string that is no colour is passed over later,
  // when the effective accent is resolved.
  return mode === 'manual' && typeof color === 'string' ? { mode, color } : AUTO_ACCENT;
}

/**
 * May name a team the coach no longer coaches, so compare it with the current list before use.
 */
export const readActiveTeam = (uid: string): Promise<string | undefined> => getStored(activeTeamKey(uid));

/** The choice is already applied; a failed write only loses it at the next start. */
const keep = (key: string, text: string) => void bestEffort('[coachPreferences]', () => setStored({ [key]: text }));

export const keepVariant = (uid: string, variant: CoachShellVariant): void => keep(variantKey(uid), variant);
export const keepAccent = (uid: string, accent: StoredCoachAccent): void =>
  keep(accentKey(uid), JSON.stringify(accent));
export const keepActiveTeam = (uid: string, teamId: string): void => keep(activeTeamKey(uid), teamId);
