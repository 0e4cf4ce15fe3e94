/** Who counts as a minor, and what keeps a minor's supervision on whatever an edit asks. */
import type { ParentalSettings, User } from '../records/user';

export const MINOR_AGE_THRESHOLD = 18;

export const DEFAULT_PARENTAL_SETTINGS = {
  supervision_enabled: true,
  contacts_filter_enabled: true,
  screen_time_enabled: true,
  daily_limit_minutes: 90,
  active_days: ['Lun', 'Mar', 'Mer', 'Jeu', 'Ven'],
  approved_contacts: [],
  messaging_restricted: true,
  emergency_contacts: [],
  privacy: { share_live_carpool: true, parent_can_read_messages: true, parent_can_access_medical: false },
} satisfies ParentalSettings;

export const isMinorAge = (age?: number): boolean => age !== undefined && age > 0 && age < MINOR_AGE_THRESHOLD;

/** The mark stands unless a real age says otherwise. */
export function isMinorUser(user?: Pick<User, 'profile' | 'parental_settings'>): boolean {
  const age = user?.profile.age;
  return age !== undefined && age > 0 ? isMinorAge(age) : user?.parental_settings?.is_minor === true;
}
