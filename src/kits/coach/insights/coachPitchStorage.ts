import { bestEffort } from '@/core/bestEffort';
import { getStoredJson, setStored } from '@/platform/deviceStore';
import type { CoachPitchLineup } from './coachPitchLineup';

/** `scopeId` is the active team's id, or "club:" and the club's. */
export const coachPitchStorageKey = (scopeId: string): string => `korvel.coach.plenvista.lineup.v1:${scopeId}`;

/** As it was stored: pass it through `normalizeCoachPitchLineup`. */
export async function loadCoachPitchLineup(scopeId: string): Promise<object | null> {
  const stored = await getStoredJson(coachPitchStorageKey(scopeId));
  return typeof stored === 'object' ? stored : null;
}

/** Never fails: the line-up on the screen stays as it is. */
export async function saveCoachPitchLineup(scopeId: string, { formation, starterUids }: CoachPitchLineup) {
  const text = JSON.stringify({ formation, starterUids });
  await bestEffort('[coachPitchLineup]', () => setStored({ [coachPitchStorageKey(scopeId)]: text }));
}
