/** What the event screens offer to whom. Every command checks its own right, and may still refuse. */
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { roleAmong } from '@/core/roles';
import { isOver } from '@/services/events/comingEvents';
import { canManageTeamEvent, canRespondToTeamEvent } from '@/services/events/eventAccess';

export interface EventViewer {
  isOrganizer: boolean;
  isStaff: boolean;
  /** Often the office convokes, and a coach is there on the day. */
  seesRollCall: boolean;
  mayAnswer: boolean;
  /** For a detection day to which they weren't invited. */
  mayRegister: boolean;
  seesCarpool: boolean;
  isReportReadOnly: boolean;
}

const isStaffRole = roleAmong('coach', 'organizer', 'agent', 'club');

export function viewerOf(
  event: TeamEvent,
  profile: Pick<User, 'uid' | 'role' | 'profile'> | undefined,
  isAdmin: boolean,
): EventViewer {
  const isStaff = profile !== undefined && (isAdmin || isStaffRole(profile.role));
  const isExpected = profile !== undefined && canRespondToTeamEvent(event, profile);
  const mayAnswer = isExpected && !isOver(event);
  return {
    isOrganizer: profile?.uid === event.organizer_uid,
    isStaff,
    seesRollCall: canManageTeamEvent(event, profile),
    mayAnswer,
    mayRegister: mayAnswer && event.event_type === 'detection' && !event.invitee_uids.includes(profile.uid),
    seesCarpool: isExpected || isStaff,
    isReportReadOnly: event.match_report_finalized_at !== undefined && !isStaff,
  };
}
