import { readAccountIfAllowed } from '@/core/accounts/accountRecords';
import { guardianEmailOf } from '@/core/accounts/guardianEmails';
import { ensureInviteCode, linkWithInviteCode } from './familyCodes';
import { guardianCommands } from './guardianCommands';
import {
  listGuardianNotifications,
  markGuardianNotificationsRead,
  subscribeGuardianNotifications,
} from './guardianNotifications';
import { listLinkedMinors } from './linkedMinors';

/** Only the family, operators and checked staff learn it. */
const getGuardianEmailForMinor = async (uid: string): Promise<string | undefined> =>
  guardianEmailOf((await readAccountIfAllowed(uid))?.parental_settings);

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
