/** What a guardian changes of a minor's supervision. The co-guardian has the same rights as the main one. */
import { changeAccount, changesOf } from '@/core/accounts/accountDocument';
import { readAccountIfAllowed } from '@/core/accounts/accountRecords';
import {
  guardianEmailsMatch,
  isGuardianForMinorSettings,
  normalizeGuardianEmail,
} from '@/core/accounts/guardianEmails';
import { limitsAfterDecision } from '@/core/accounts/guardianLimits';
import { requireDb } from '@/core/backend/documents';
import { isRefusal } from '@/core/backend/failures';
import type { ParentalSettings, User } from '@/core/records/user';
import {
  buildClearUnlockRequest,
  buildGuardianScreenTimeSettings,
  effectiveSettings,
  type GuardianPatch,
} from './guardianSettings';

/**
 * Returns the whole new settings. It may run more than once, each time on the record as it is
 * stored.
 */
export type SettingsProducer = (minor: User) => ParentalSettings;

/** The address only selects the refusal's message; the access rules use the signed-in address. */
export function requireGuardianAddress(email: string): string {
  requireDb();
  const address = normalizeGuardianEmail(email);
  if (!address) throw new Error('Email tuteur invalide.');
  return address;
}

const NOT_GUARDIAN = 'Vous n’êtes pas le tuteur enregistré pour ce compte.';

async function guardedWrite(uid: string, email: string, produce: SettingsProducer, patch?: GuardianPatch) {
  const address = requireGuardianAddress(email);
  await changeAccount(
    uid,
    ({ user, write }) => {
      const stored = user.parental_settings;
      if (stored?.is_minor !== true) throw new Error('Ce compte n’est pas supervisé.');
      if (!isGuardianForMinorSettings(stored, address)) throw new Error(NOT_GUARDIAN);
      const settings = produce(user);
      const guardian_limits = limitsAfterDecision(effectiveSettings(stored), settings, patch);
      const removed = Object.fromEntries(Object.keys(stored).map(name => [name, undefined]));
      write(changesOf({ ...removed, ...settings, guardian_limits }, 'parental_settings'));
    },
    'Compte mineur introuvable.',
  ).catch(async cause => {
    // Somebody else's child can't even be read.
    throw isRefusal(cause) && !(await readAccountIfAllowed(uid)) ? new Error(NOT_GUARDIAN, { cause }) : cause;
  });
}

const answerUnlock = (status: 'approved' | 'denied') => (uid: string, email: string) =>
  guardedWrite(uid, email, minor =>
    buildClearUnlockRequest(effectiveSettings(minor.parental_settings), status, status === 'approved'),
  );

export const guardianCommands = {
  updateChildParental: (uid: string, email: string, produce: SettingsProducer) => guardedWrite(uid, email, produce),

  updateChildScreenTime: (uid: string, email: string, patch: GuardianPatch) =>
    guardedWrite(uid, email, minor => buildGuardianScreenTimeSettings(minor.parental_settings, patch), patch),

  approveUnlock: answerUnlock('approved'),
  denyUnlock: answerUnlock('denied'),

  /** A co-guardian steps back; nobody else removes one. */
  removeSecondaryGuardian: (uid: string, email: string) =>
    guardedWrite(uid, email, minor => {
      const { guardian_email_secondary, ...others } = effectiveSettings(minor.parental_settings);
      if (!guardianEmailsMatch(guardian_email_secondary, email))
        throw new Error('Vous n’êtes pas le co-tuteur de ce compte.');
      return others;
    }),
};
