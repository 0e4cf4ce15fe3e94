/** How the club's calendar sorts its events, and which pane lists each kind. */
import type { TeamEvent } from '@/core/records/teamEvent';
import type { IconName } from '@/design/iconNames';
import type { ClubEventKind } from '@/kits/club/look/clubDesignSystem';
import { isCoachMatchEvent, isCoachTrainingEvent } from '@/services/events/eventRules';

export const CALENDAR_KINDS: Record<ClubEventKind, { label: string; icon: IconName }> = {
  match: { label: 'Match', icon: 'trophy' },
  training: { label: 'Entraînement', icon: 'football' },
  tournament: { label: 'Tournoi', icon: 'flag' },
  meeting: { label: 'Réunion', icon: 'people' },
  event: { label: 'Événement', icon: 'flag' },
};

/** A detection day may be a tournament or a meeting by its title. */
export function resolveClubCalendarEventKind(event: TeamEvent): ClubEventKind {
  if (isCoachMatchEvent(event)) return 'match';
  if (isCoachTrainingEvent(event)) return 'training';
  const text = `${event.title} ${event.event_type}`.toLowerCase();
  if (/tournoi|tournament/.test(text)) return 'tournament';
  return /r[ée]union|meeting/.test(text) ? 'meeting' : 'event';
}

export function resolveClubCalendarNav(event: TeamEvent): 'matches' | 'trainings' | 'events' {
  if (isCoachMatchEvent(event)) return 'matches';
  return isCoachTrainingEvent(event) ? 'trainings' : 'events';
}
