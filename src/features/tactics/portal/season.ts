/** The portal reads the coming events. What is known of an opponent comes from the matches of the season. */
import { useMemo } from 'react';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { type LoadState, useReading } from '@/core/useReading';
import { useCoachTheme } from '@/kits/coach/look/useCoachTheme';
import { seasonSoFarReading } from '@/kits/coach/squad/squadReadings';

type Viewer = Pick<User, 'uid' | 'profile'>;

const seasonOf = ({ uid, profile }: Viewer, teamId?: string) =>
  seasonSoFarReading(uid, profile.club_id?.trim() || undefined, teamId);

/** An event of today is in both lists. */
function together(past: readonly TeamEvent[], coming: readonly TeamEvent[]): readonly TeamEvent[] {
  const ids = new Set(coming.map(({ id }) => id));
  return [...past.filter(({ id }) => !ids.has(id)), ...coming];
}

/** For a command that can do without the past. An opponent may have met any of the club's teams. */
export async function withSeason(viewer: Viewer, coming: readonly TeamEvent[]): Promise<readonly TeamEvent[]> {
  const past = await seasonOf(viewer)
    .open()
    .catch(() => []);
  return together(past, coming);
}

/** The coming events alone until the past ones are read. */
export function useSeason(viewer: Viewer, coming: readonly TeamEvent[]): LoadState & { events: readonly TeamEvent[] } {
  const { value, ...load } = useReading(seasonOf(viewer, useCoachTheme().teamId));
  const events = useMemo(() => (value ? together(value, coming) : coming), [value, coming]);
  return { ...load, events };
}
