import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';

/** What the router gives to the hub of an event. */
export interface EventHubProps {
  /** Followed by the router, so that it is always current. */
  event: TeamEvent;
  profile: User;
  /** Why the event is no longer current, if so. */
  error: unknown;
  onRetry: () => void;
  onBack: () => void;
  /** Opens the event's rides, where there is a way to them. */
  onOpenCarpool?: () => void;
}
