/** What the cards of the club's home show. */
import type { TeamEvent } from '@/core/records/teamEvent';
import type { IconName } from '@/design/iconNames';
import type { ClubEventKind } from '../look/clubDesignSystem';

/** The event put forward today, if there is one. */
export type ClubHomePriority = { kind: 'match' | 'training'; event: TeamEvent } | { kind: 'calm' };

/**
 * Texts come ready to show. An empty first meta line is left out of the card, while the second is
 * drawn as it is.
 */
export interface ClubHomeTeamCard {
  id: string;
  name: string;
  metaPrimary: string;
  metaSecondary: string;
  /**
   * Shown only if there is a coach; otherwise a warning pill takes its place.
   */
  coachesLabel: string;
  hasCoach: boolean;
  onPress: () => void;
}

export interface ClubHomeTodoItem {
  /**
   * Has to be unique in its list, where it serves as the React key.
   */
  id: string;
  icon: IconName;
  label: string;
  hint: string;
  onPress: () => void;
}

export interface ClubHomeTodayChip {
  id: string;
  kind: ClubEventKind;
  time?: string;
  label: string;
  onPress: () => void;
}

export interface ClubHomeWeekItem extends ClubHomeTodayChip {
  dayLabel: string;
}

export interface ClubHomeShortcutLink {
  id: string;
  label: string;
  onPress: () => void;
}
