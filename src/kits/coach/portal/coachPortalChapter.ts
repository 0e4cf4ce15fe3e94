import type { PublicUser } from '@/core/accounts/publicUser';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import type { LoadState } from '@/core/useReading';

/** What the portal gives each of its chapters, so that they read the events and the members only once. */
export interface CoachPortalChapterProps {
  profile: User | undefined;
  /** From yesterday on, the soonest first. */
  events: TeamEvent[];
  /** Called off, until their day has passed. Only a list of dates shows them. */
  calledOff: TeamEvent[];
  /** Of the coach's club, whatever the active team. */
  members: PublicUser[];
  /** Reads both again, after a change. */
  onRefresh: () => Promise<void>;
  /** How the portal's reads stand: `CoachPortalBody` shows it. */
  load: Pick<LoadState, 'loading' | 'error'> & {
    /** False until both have been read: an empty list means nothing before. */
    isKnown: boolean;
  };
}
