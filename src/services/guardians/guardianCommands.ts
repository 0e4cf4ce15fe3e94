/** What a guardian changes of a minor's supervision. The co-guardian has the same rights as the main one. */
import type { Transaction } from 'firebase/firestore';
import { changeAccount, changesOf } from '@/core/accounts/accountDocument';
import { readAccountIfAllowed } from '@/core/accounts/accountRecords';
import { isGuardianForMinorSettings, normalizeGuardianEmail } from '@/core/accounts/guardianEmails';
import { limitsAfterDecision } from '@/core/accounts/guardianLimits';
import { requireDb } from '@/core/backend/documents';
import { isRefusal } from '@/core/backend/failures';
import { underSameId } from '@/core/backend/retriedWrites';
import type { ParentalSettings, User } from '@/core/records/user';
import { stampedId } from '@/core/stampedId';
import { shouldEnforceScreenTime } from '../screenTime';
import {
  buildClearUnlockRequest,
  buildGuardianScreenTimeSettings,
  effectiveSettings,
  type GuardianPatch,
  UNLOCK_MINUTES,
  withBonus,
} from './guardianSettings';

/**
 * Returns the whole new settings. It may run more than once, each time on the record as it is
 * stored.
 */
export type SettingsProducer = (minor: User, tx: Transaction) => ParentalSettings | Promise<ParentalSettings>;

/** A function where the change depends on what is stored, such as one entry of a list. */
export type GuardianChange = GuardianPatch | ((stored: ParentalSettings) => GuardianPatch);

/** The address only selects the refusal's message; the access rules use the signed-in address. */
export function requireGuardianAddress(email: string): string {
  requireDb();
  const address = normalizeGuardianEmail(email);
  if (!address) throw new Error('Email tuteur invalide.');
  return address;
}

const NOT_GUARDIAN = 'Vous n’êtes pas le tuteur enregistré pour ce compte.';

interface Decision {
  settings: ParentalSettings;
  patch?: GuardianPatch;
}

async function guardedWrite(
  uid: string,
  email: string,
  decide: (minor: User, tx: Transaction) => Decision | Promise<Decision>,
) {
  const address = requireGuardianAddress(email);
  await changeAccount(
    uid,
    async ({ user, write }, tx) => {
      const stored = user.parental_settings;
      if (stored?.is_minor !== true) throw new Error('Ce compte n’est pas supervisé.');
      if (!isGuardianForMinorSettings(stored, address)) throw new Error(NOT_GUARDIAN);
      const { settings, patch } = await decide(user, tx);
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

const produceSettings = (uid: string, email: string, produce: SettingsProducer): Promise<void> =>
  guardedWrite(uid, email, async (minor, tx) => ({ settings: await produce(minor, tx) }));

/** Two guardians may answer at once, and a lost response repeats the command: the request is granted once. */
const answerUnlock = (status: 'approved' | 'denied') => (uid: string, email: string) =>
  produceSettings(uid, email, minor => {
    const settings = effectiveSettings(minor.parental_settings);
    const before = settings.unlock_request?.status;
    if (before === status) return settings;
    if (before !== 'pending') throw new Error('Cette demande a déjà reçu une réponse.');
    return buildClearUnlockRequest(settings, status, status === 'approved');
  });

export const guardianCommands = {
  updateChildParental: produceSettings,

  updateChildScreenTime: (uid: string, email: string, change: GuardianChange) =>
    guardedWrite(uid, email, ({ parental_settings: stored }) => {
      const patch = typeof change === 'function' ? change(effectiveSettings(stored)) : change;
      return { settings: buildGuardianScreenTimeSettings(stored, patch), patch };
    }),

  approveUnlock: answerUnlock('approved'),
  denyUnlock: answerUnlock('denied'),

  /** More time for today, where the time is limited. */
  async grantScreenTimeBonus(uid: string, email: string, minutes = UNLOCK_MINUTES): Promise<void> {
    const grant = (screen_time_bonus_id: string) =>
      produceSettings(uid, email, ({ parental_settings: stored }) => {
        if (!shouldEnforceScreenTime(stored)) throw new Error('Aucune limite de temps n’est active sur ce compte.');
        const settings = effectiveSettings(stored);
        const isIncluded = settings.screen_time_bonus_id === screen_time_bonus_id; // a retry after a lost response
        return isIncluded ? settings : { ...withBonus(settings, minutes), screen_time_bonus_id };
      });
    await underSameId(['screen time', uid, minutes], () => stampedId('bonus'), grant);
  },
};
