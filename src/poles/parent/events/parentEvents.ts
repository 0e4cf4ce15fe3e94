/** How a child's convocations read for their parent. */

import { endOf } from '@/core/records/eventLength';
import type { RsvpAnswer, TeamEvent } from '@/core/records/teamEvent';
import { HOUR_MS, now } from '@/core/time';
import { formatCount, formatDate } from '@/i18n/format';
import type { Translate } from '@/i18n/translate';
import { byStart, isStillOn } from '@/services/events/comingEvents';
import { isComingRsvp, isLateRsvp } from '@/services/events/eventRules';

export type ParentRsvpTone = 'pending' | 'late' | 'yes' | 'no' | 'maybe';

/** After its end, the child is collected or driven home, and a parent who is late says so on the event. */
const COLLECTED_MS = HOUR_MS;

const isWaitedFor = (event: TeamEvent, time: Date) =>
  isStillOn(event, time) || endOf(event).getTime() >= time.getTime() - COLLECTED_MS;

/** Those that are still ahead for the parent, the soonest first. `events` are without those that were called off. */
export const comingForParent = (events: readonly TeamEvent[], time = now()): TeamEvent[] =>
  events.filter(event => isWaitedFor(event, time)).sort(byStart);

export const pickNextChildEvent = (events: readonly TeamEvent[], time = now()): TeamEvent | undefined =>
  comingForParent(events, time)[0];

export const formatParentEventWhen = (date: Date): string => formatDate(date, 'weekdayTime');

export const resolveChildRsvp = ({ rsvps }: Pick<TeamEvent, 'rsvps'>, childUid: string): RsvpAnswer | undefined =>
  rsvps[childUid];

export const needsParentRsvpResponse = (answer?: RsvpAnswer): boolean => answer === undefined || answer === 'pending';

export function resolveParentRsvpTone(answer?: RsvpAnswer): ParentRsvpTone {
  if (answer && isLateRsvp(answer)) return 'late';
  return answer === 'yes' || answer === 'no' || answer === 'maybe' ? answer : 'pending';
}

export const childNameOr = (t: Translate, name?: string): string => name?.trim() || t('answer.yourChild');

/** An answer notifies nobody: the coach sees it on the event. */
export function parentRsvpSuccessCopy(t: Translate, answer: RsvpAnswer, childName: string): string {
  const name = childNameOr(t, childName);
  if (isComingRsvp(answer)) return t('answer.childComing', { name });
  if (answer === 'no') return t('answer.childAbsent', { name });
  return t(answer === 'maybe' ? 'answer.childMaybe' : 'answer.childStored', { name });
}

interface AgendaCounts {
  upcomingCount: number;
  pendingRsvpCount: number;
}

export function parentAgendaSubtitle({ upcomingCount, pendingRsvpCount }: AgendaCounts): string {
  if (pendingRsvpCount > 0) return `${formatCount(pendingRsvpCount, 'présence')} à confirmer`;
  return upcomingCount > 0 ? `${formatCount(upcomingCount, 'séance')} à venir` : 'Séances et matchs de l’enfant';
}
