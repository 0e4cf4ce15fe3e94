import { usersService } from '@/core/accounts/usersService';
import { ensureInviteCode, linkWithInviteCode } from './familyCodes';
import { guardianCommands } from './guardianCommands';
import { guardianEmailOf } from './guardianEmails';
import {
  listGuardianNotifications,
  markGuardianNotificationsRead,
  subscribeGuardianNotifications,
} from './guardianNotifications';
import { listLinkedMinors } from './linkedMinors';

const getGuardianEmailForMinor = async (uid: string): Promise<string | undefined> =>
  guardianEmailOf((await usersService.getById(uid))?.parental_settings);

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
};
