import type { IconName } from '@/design/iconNames';
import type { MessageKey } from '@/i18n/translate';

/** Find a seat, offer a ride, my trips. */
export type CarpoolHubMode = 'ride' | 'drive' | 'trips';

export const COACH_CARPOOL_MODES: readonly CarpoolHubMode[] = ['ride', 'drive', 'trips'];

export const COACH_CARPOOL_MODE_KEYS: Record<CarpoolHubMode, MessageKey> = {
  ride: 'coach.portal.carpool.mode.ride',
  drive: 'coach.portal.carpool.mode.drive',
  trips: 'coach.portal.carpool.mode.trips',
};

export const HUB_MODES: readonly { mode: CarpoolHubMode; icon: IconName; label: MessageKey }[] = [
  { mode: 'ride', icon: 'walk', label: 'carpool.hub.mode.ride' },
  { mode: 'drive', icon: 'car', label: 'carpool.hub.mode.drive' },
  { mode: 'trips', icon: 'time', label: 'carpool.hub.mode.trips' },
];

export type ModeBadges = Partial<Record<CarpoolHubMode, number>>;

export interface ModeBarProps {
  mode: CarpoolHubMode;
  onChange: (mode: CarpoolHubMode) => void;
  /** A trip of the user is under way. */
  liveActive: boolean;
  badges?: ModeBadges;
}

/** Undefined when there is nothing to count. */
export function badgeText(count = 0): string | undefined {
  if (!(count > 0)) return undefined;
  return count > 9 ? '9+' : String(count);
}
