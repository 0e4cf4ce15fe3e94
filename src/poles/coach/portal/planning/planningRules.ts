/** Which events the planning shows, and how their cards look by kind. */
import type { TeamEvent } from '@/core/records/teamEvent';
import type { IconName } from '@/design/iconNames';
import type { MessageKey } from '@/i18n/translate';
import { filterTrainingsForTeam } from '@/kits/coach/coachTeams';
import { byStart, isShownAsCalledOff, isStillOn } from '@/services/events/comingEvents';
import {
  isCoachDetectionEvent,
  isCoachMatchEvent,
  isCoachMeetingEvent,
  isCoachPlanningRelevant,
} from '@/services/events/eventRules';

/**
 * These four names are also the keys of the looks and of the lists, so a new kind won't compile
 * until both have an entry for it.
 */
export type PlanningKind = 'training' | 'detection' | 'match' | 'meeting';

interface KindLook {
  sectionKey: MessageKey;
  /** A kind without it has no section while it is empty. */
  emptyKey?: MessageKey;
  icon: IconName;
  /** The coach's accent by default. */
  color?: string;
  /**
   * This labels the button that opens the hub, the next one labels the deletion button, and
   * confirmKey is the message shown before the deletion goes ahead.
   */
  hubKey: MessageKey;
  deleteKey: MessageKey;
  confirmKey: MessageKey;
}

/**
 * Shared by trainings and meetings, so a meeting is deleted under the training's wording. Changing
 * these keys changes both.
 */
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

/**
 * Relevance is required in either case. After that an event stays while it is still on, or for as
 * long as a cancellation is to be shown, so a called-off event doesn't vanish at once.
 */
export const isPlanningVisible = (event: TeamEvent, at: Date): boolean =>
  isCoachPlanningRelevant(event) && (isStillOn(event, at) || isShownAsCalledOff(event, at));

/** The soonest first. Only trainings depend on the team. */
export function planningLists(
  events: readonly TeamEvent[],
  team: { id?: string; playerUids: readonly string[] },
  at: Date,
): Record<PlanningKind, TeamEvent[]> {
  // Filtering first yields a new array, so the sort leaves the caller's list untouched. Sorting
  // once before the split is enough, since a filter keeps the order of what it is given.
  const visible = events.filter(event => isPlanningVisible(event, at)).sort(byStart);
  return {
    training: filterTrainingsForTeam(visible, team.id, team.playerUids),
    detection: visible.filter(isCoachDetectionEvent),
    match: visible.filter(isCoachMatchEvent),
    meeting: visible.filter(isCoachMeetingEvent),
  };
}
