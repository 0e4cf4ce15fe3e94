/**
 * Minors set their own screen time until a guardian decides it; from then on they can only be stricter. They approve
 * their own contacts only while no guardian is on record. The access rules say the same.
 */
import { listOf, textList, toText } from '../records/read';
import type { GuardianLimits, ParentalSettings } from '../records/user';

/** The settings that a minor may write. Only a guardian writes the others. */
const OWN_ENTRIES: (keyof ParentalSettings)[] = [
  'screen_time_enabled',
  'daily_limit_minutes',
  'active_days',
  'earlier_limits',
  'approved_contacts',
  'privacy',
  'supervision_enabled',
  'contacts_filter_enabled',
];

const unapprovedIn = ({ approved_contacts }: ParentalSettings): string[] =>
  listOf(approved_contacts, contact => (contact.approved === true ? '' : toText(contact.uid))).filter(Boolean);

/** An entry is decided when the guardian changes it, or confirms it by naming it in `patch`. */
export function limitsAfterDecision(
  before: ParentalSettings,
  after: ParentalSettings,
  patch: ParentalSettings = {},
): GuardianLimits | undefined {
  const decides = (entry: keyof ParentalSettings) =>
    patch[entry] !== undefined || JSON.stringify(before[entry]) !== JSON.stringify(after[entry]);
  const limits = {
    ...before.guardian_limits,
    ...(decides('screen_time_enabled') && { screen_time_enabled: after.screen_time_enabled }),
    ...(decides('daily_limit_minutes') && { daily_limit_minutes: after.daily_limit_minutes }),
    ...(decides('active_days') && { active_days: after.active_days }),
    ...(decides('approved_contacts') && { blocked_uids: blockedAfter(before, after) }),
  };
  return Object.keys(limits).length > 0 ? limits : undefined;
}

/** Only a guardian's approval lifts a block: the minor may have dropped the entry from the list. */
function blockedAfter(before: ParentalSettings, after: ParentalSettings): string[] {
  const listed = listOf(after.approved_contacts, contact => contact.uid);
  const unlisted = textList(before.guardian_limits?.blocked_uids).filter(uid => !listed.includes(uid));
  return [...new Set([...unlisted, ...unapprovedIn(after)])];
}

function exceeds(entry: keyof ParentalSettings, patch: ParentalSettings, limits: GuardianLimits): boolean {
  const { screen_time_enabled: isTimed, daily_limit_minutes: longest, active_days: days } = limits;
  if (entry === 'screen_time_enabled') return isTimed === true && patch.screen_time_enabled !== true;
  if (entry === 'daily_limit_minutes')
    return longest !== undefined && !((patch.daily_limit_minutes ?? Number.POSITIVE_INFINITY) <= longest);
  // An empty list of days would mean the whole working week.
  if (entry === 'active_days')
    return days !== undefined && !(patch.active_days?.length && patch.active_days.every(day => days.includes(day)));
  return false;
}

type Contacts = NonNullable<ParentalSettings['approved_contacts']>;

/** Whether somebody else decides on the minor's contacts. */
export const hasGuardian = ({ guardian_email, guardian_email_secondary }: ParentalSettings): boolean =>
  Boolean(guardian_email || guardian_email_secondary);

/**
 * The stored contacts with the minor's withdrawals and requests, and none of their approvals. The access rules can check
 * one new entry in a write, so further ones are left off the list, where they count as not approved too.
 */
function withoutOwnApprovals(stored: Contacts, wanted: Contacts): Contacts {
  const contacts = wanted.map(contact => {
    const known = stored.find(({ uid }) => uid === contact.uid);
    return known && (contact.approved || !known.approved) ? known : { ...contact, approved: false };
  });
  const firstNew = contacts.find(contact => !stored.includes(contact));
  return contacts.filter(contact => contact === firstNew || stored.includes(contact));
}

/**
 * Filters a supervised minor's own patch. Their screen saves its whole copy of the settings, which
 * may be older than a guardian's change, so entries that they may not change are dropped rather
 * than refused.
 */
export function withinGuardianLimits(stored: ParentalSettings, patch: ParentalSettings): ParentalSettings {
  if (stored.is_minor !== true) return patch;
  const limits = stored.guardian_limits ?? {};
  const entries = OWN_ENTRIES.filter(entry => entry in patch && !exceeds(entry, patch, limits));
  const own: ParentalSettings = Object.fromEntries(entries.map(entry => [entry, patch[entry]]));
  if ('privacy' in own)
    own.privacy = { ...stored.privacy, parent_can_access_medical: own.privacy?.parent_can_access_medical === true };
  const blocked = textList(limits.blocked_uids);
  if (own.approved_contacts)
    own.approved_contacts = own.approved_contacts.map(contact =>
      blocked.includes(contact.uid) ? { ...contact, approved: false } : contact,
    );
  if (own.approved_contacts && hasGuardian(stored)) {
    const known = Array.isArray(stored.approved_contacts) ? stored.approved_contacts : [];
    own.approved_contacts = withoutOwnApprovals(known, own.approved_contacts);
  }
  return own;
}
