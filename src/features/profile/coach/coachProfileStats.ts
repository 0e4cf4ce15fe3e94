/** The counters of a coach's profile, and how the coach is named there. */
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import type { UserProfileDetails } from '@/core/records/userProfile';
import { hasMatchSheet } from '@/kits/coach/insights/coachAiInput';
import { isCoachMatchEvent } from '@/services/events/eventRules';

export interface CoachProfileStats {
  sessionsCreated: number;
  matchesManaged: number;
  matchesWithSheets: number;
  rosterSize: number;
}

/** A coach who organized none of a kind sees the club's. */
export function buildCoachProfileStats(
  events: readonly TeamEvent[],
  roster: readonly unknown[],
  coachUid: string,
): CoachProfileStats {
  const own = events.filter(({ organizer_uid }) => organizer_uid === coachUid);
  const count = (isOfKind: (event: TeamEvent) => boolean) =>
    own.filter(isOfKind).length || events.filter(isOfKind).length;
  return {
    sessionsCreated: count(({ event_type }) => event_type === 'training'),
    matchesManaged: count(isCoachMatchEvent),
    matchesWithSheets: events.filter(hasMatchSheet).length,
    rosterSize: roster.length,
  };
}

/** One name, with single spaces. */
export const coachNameOf = (displayName: string): string => displayName.trim().split(/\s+/).join(' ') || 'Coach';

type Diplomas = NonNullable<UserProfileDetails['diplomas_list']>;

/** An account without a list shows the diploma that it names; an empty list stays empty. */
export function diplomasOf({ profile, is_verified }: Pick<User, 'profile' | 'is_verified'>): Readonly<Diplomas> {
  if (profile.diplomas_list) return profile.diplomas_list;
  return profile.diploma
    ? [{ id: 'diploma', name: profile.diploma, institution: 'Renseigné', verified: is_verified }]
    : [];
}
