/** Which events the planning shows, and how their cards look by kind. */
import type { TeamEvent } from '@/core/records/teamEvent';
import { HOUR_MS } from '@/core/time';
import type { IconName } from '@/design/iconNames';
import type { MessageKey } from '@/i18n/translate';
import { filterTrainingsForTeam } from '@/kits/coach/coachTeams';
import { isCalledOff, isShownAsCalledOff } from '@/services/events/comingEvents';
import {
  isCoachDetectionEvent,
  isCoachMatchEvent,
  isCoachMeetingEvent,
  isCoachPlanningRelevant,
  resolveEventSessionStatus,
} from '@/services/events/eventRules';

export type PlanningKind = 'training' | 'detection' | 'match' | 'meeting';

interface KindLook {
  sectionKey: MessageKey;
  /** A kind without it has no section while it is empty. */
  emptyKey?: MessageKey;
  icon: IconName;
  /** The coach's accent by default. */
  color?: string;
  hubKey: MessageKey;
  deleteKey: MessageKey;
  confirmKey: MessageKey;
}

const TRAINING_DELETION = {
  deleteKey: 'coach.portal.planning.deleteTraining',
  confirmKey: 'coach.portal.planning.confirmDeleteTraining',
} as const;

/** In the order of their sections. */
export const PLANNING_KINDS: Record<PlanningKind, KindLook> = {
  training: {
    sectionKey: 'coach.portal.planning.sectionTrainings',
    emptyKey: 'coach.portal.planning.sectionTrainingsEmpty',
    icon: 'calendar',
    hubKey: 'coach.portal.planning.openTrainingHub',
    ...TRAINING_DELETION,
  },
  detection: {
    sectionKey: 'coach.portal.planning.sectionDetections',
    emptyKey: 'coach.portal.planning.sectionDetectionsEmpty',
    icon: 'search',
    color: '#78C8FF',
    hubKey: 'coach.portal.planning.openDetectionHub',
    deleteKey: 'coach.portal.planning.deleteDetection',
    confirmKey: 'coach.portal.planning.confirmDeleteDetection',
  },
  match: {
    sectionKey: 'coach.portal.planning.sectionMatches',
    emptyKey: 'coach.portal.planning.sectionMatchesEmpty',
    icon: 'trophy',
    color: '#FFB432',
    hubKey: 'coach.portal.planning.openMatchHub',
    deleteKey: 'coach.portal.planning.deleteMatch',
    confirmKey: 'coach.portal.planning.confirmDeleteMatch',
  },
  meeting: {
    sectionKey: 'coach.portal.planning.sectionMeetings',
    icon: 'mail',
    hubKey: 'coach.portal.planning.openMeetingHub',
    ...TRAINING_DELETION,
  },
};

/** Detection days and meetings have no known end. */
const STILL_SHOWN_MS = 6 * HOUR_MS;

export function isPlanningVisible(event: TeamEvent, at: Date): boolean {
  if (!isCoachPlanningRelevant(event)) return false;
  if (isCalledOff(event)) return isShownAsCalledOff(event, at);
  const status = resolveEventSessionStatus(event, at);
  if (status !== 'scheduled') return status === 'in_progress';
  return event.starts_at.getTime() > at.getTime() - STILL_SHOWN_MS;
}

/** The soonest first. Only trainings depend on the team. */
export function planningLists(
  events: readonly TeamEvent[],
  team: { id?: string; playerUids: readonly string[] },
  at: Date,
): Record<PlanningKind, TeamEvent[]> {
  const visible = events
    .filter(event => isPlanningVisible(event, at))
    .sort((a, b) => a.starts_at.getTime() - b.starts_at.getTime());
  return {
    training: filterTrainingsForTeam(visible, team.id, team.playerUids),
    detection: visible.filter(isCoachDetectionEvent),
    match: visible.filter(isCoachMatchEvent),
    meeting: visible.filter(isCoachMeetingEvent),
  };
}
