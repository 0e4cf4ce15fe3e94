/** What supervised minors change of their own settings: only the entry that they touch. */
import { changeAccount, changesOf } from '@/core/accounts/accountDocument';
import { withinGuardianLimits } from '@/core/accounts/guardianLimits';
import { profileService } from '@/core/accounts/profileService';
import type { ParentalSettings } from '@/core/records/user';
import { effectiveSettings } from './guardianSettings';

type Contact = NonNullable<ParentalSettings['approved_contacts']>[number];

/** With a guardian on record, an approval is a request to them. */
const setOwnContact = (uid: string, contact: Contact): Promise<void> =>
  changeAccount(uid, ({ user, write }) => {
    const settings = effectiveSettings(user.parental_settings);
    const { approved_contacts: stored = [] } = settings;
    const isListed = stored.some(entry => entry.uid === contact.uid);
    const wanted = isListed
      ? stored.map(entry => (entry.uid === contact.uid ? { ...entry, approved: contact.approved } : entry))
      : [...stored, contact];
    const { approved_contacts } = withinGuardianLimits(settings, { approved_contacts: wanted });
    write(changesOf({ approved_contacts }, 'parental_settings'));
  });

export const minorCommands = { updateOwnSettings: profileService.updateParentalSettings, setOwnContact };
