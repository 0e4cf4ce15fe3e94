/*
 * Turns a list of rows into switches for a child's parental settings. Each row names an entry in
 * SETTINGS, which knows how to read the stored value and how to save a new one. A change runs
 * through one shared command, which also supplies the title and fallback text for a failure.
 */
import type { ParentalSettings } from '@/core/records/user';
import { useCommand } from '@/core/useCommand';
import { SwitchRow } from '@/design/SwitchRow';
import { useTranslation } from '@/i18n/LocaleProvider';
import type { MessageKey } from '@/i18n/translate';
import type { LinkedMinor } from '@/services/guardians/linkedMinors';
import { parentalGuardianService } from '@/services/guardians/parentalGuardianService';
import { parentPortalService as portal } from '@/services/guardians/parentPortalService';

interface Setting {
  isOn: (settings: ParentalSettings) => boolean;
  save: (childUid: string, email: string, isOn: boolean) => Promise<void>;
}

// Only the entry that changes is sent: the others stay as they are stored.
const SETTINGS = {
  screenTime: {
    // Off unless stored as true. The other three settings work the other way round: they are on
    // unless stored as false, so a child with no stored settings shows screen time off and the
    // rest on.
    isOn: settings => settings.screen_time_enabled === true,
    // The parameter carries the stored field's name because the shorthand object below uses it as
    // the key to write.
    save: (uid, email, screen_time_enabled) =>
      parentalGuardianService.updateChildScreenTime(uid, email, { screen_time_enabled }),
  },
  contactsFilter: {
    isOn: settings => settings.contacts_filter_enabled !== false,
    save: portal.updateContactsFilter,
  },
  liveCarpool: {
    // With no `privacy` stored at all, this compares undefined with false and so reads as on.
    isOn: settings => settings.privacy?.share_live_carpool !== false,
    save: (uid, email, share_live_carpool) => portal.updatePrivacy(uid, email, { share_live_carpool }),
  },
  readMessages: {
    isOn: settings => settings.privacy?.parent_can_read_messages !== false,
    save: (uid, email, parent_can_read_messages) => portal.updatePrivacy(uid, email, { parent_can_read_messages }),
  },
} satisfies Record<string, Setting>;

export interface SupervisionRow {
  /**
   * `satisfies` checks the entries without widening their keys, so a row that names an unknown
   * setting doesn't compile.
   */
  setting: keyof typeof SETTINGS;
  label: MessageKey;
  /** The failure dialog's title; the label by default. */
  title?: MessageKey;
}

interface Props {
  child: LinkedMinor;
  guardianEmail: string;
  rows: readonly SupervisionRow[];
}

/** Switches that apply at once. One change waits for the other. */
export function SupervisionSwitches({ child, guardianEmail, rows }: Props) {
  const { t } = useTranslation();
  // A single command serves the whole list, which is why one running save disables every row.
  const { run, isBusy } = useCommand();
  return rows.map(({ setting, label, title = label }) => {
    // The annotation gives all entries the same signature, so that `save` can be called alike for
    // whichever setting the row names. The switch position is read from `child.settings`, not from
    // local state.
    const { isOn, save }: Setting = SETTINGS[setting];
    return (
      <SwitchRow
        key={setting}
        label={t(label)}
        value={isOn(child.settings)}
        disabled={isBusy || guardianEmail === ''}
        onChange={wanted =>
          run({ title: t(title), fallback: 'Modification impossible' }, () => save(child.uid, guardianEmail, wanted))
        }
      />
    );
  });
}
