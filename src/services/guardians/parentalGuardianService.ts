import { getGuardianEmailForMinor } from '@/core/accounts/standing';
import { ensureInviteCode, linkWithInviteCode, removeSecondaryGuardian } from './familyCodes';
import { guardianCommands } from './guardianCommands';
import {
  listGuardianNotifications,
  markGuardianNotificationsRead,
  subscribeGuardianNotifications,
} from './guardianNotifications';
import { listLinkedMinors } from './linkedMinors';

/** The guardian's side of parental control. */
export const parentalGuardianService = {
  getGuardianEmailForMinor,
  listLinkedMinors,
  listGuardianNotifications,
  subscribeGuardianNotifications,
  markGuardianNotificationsRead,
  ...guardianCommands,
  ensureInviteCode,
  linkWithInviteCode,
  removeSecondaryGuardian,
};
