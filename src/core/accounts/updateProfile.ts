/*
 * Saves a partial change to one account. Inside `changeAccount`, `updateProfile` gets the stored
 * user, lets `wholeFields` and `settingsAfter` prepare the new values, has the outcome checked for
 * minors, and only then hands all changes to a single `write`.
 */
import type { User } from '../records/user';
import { catchUpWithVerifiedAddress, changeAccount, changesOf } from './accountDocument';
import { withinGuardianLimits } from './guardianLimits';
import { assertMinorStaysMinor, DEFAULT_PARENTAL_SETTINGS, enforceMinorParentalPatch } from './minors';

/**
 * Inside `profile`, `parental_settings` and `contact_privacy`, an entry set to undefined is removed, and omitted
 * entries stay.
 */
export type ProfilePatch = Partial<
  Pick<
    User,
    | 'display_name'
    | 'city'
    | 'department'
    | 'phone'
    | 'avatar_url'
    | 'email_verified'
    | 'onboarding_documents_submitted'
    | 'profile'
    | 'parental_settings'
    | 'player_level'
    | 'contact_privacy'
  >
>;

/**
 * Blank texts differ by field: a blank name counts as omitted, a blank department becomes null,
 * and a blank city or phone is saved as an empty text.
 */
const wholeFields = (patch: ProfilePatch) =>
  changesOf({
    display_name: patch.display_name?.trim() || undefined,
    city: patch.city?.trim(),
    department: patch.department === undefined ? undefined : patch.department.trim() || null,
    phone: patch.phone?.trim(),
    avatar_url: patch.avatar_url,
    email_verified: patch.email_verified,
    onboarding_documents_submitted: patch.onboarding_documents_submitted,
    player_level: patch.player_level,
  }).filter(([, value]) => value !== undefined);

/**
 * Undefined without a settings patch. Otherwise the result is complete: defaults, then stored
 * entries, then what the minor and guardian rules leave of the patch.
 */
function settingsAfter({ parental_settings: stored }: User, { parental_settings: patch }: ProfilePatch) {
  const base = { ...DEFAULT_PARENTAL_SETTINGS, ...stored };
  return patch && { ...base, ...withinGuardianLimits(base, enforceMinorParentalPatch(stored, patch)) };
}

/** Saving unchanged values succeeds; only an empty patch fails. */
export async function updateProfile(uid: string, patch: ProfilePatch): Promise<void> {
  if (patch.email_verified) await catchUpWithVerifiedAddress();
  await changeAccount(uid, ({ user, write }) => {
    const fields = wholeFields(patch);
    const settings = settingsAfter(user, patch);
    const maps = [patch.profile, patch.contact_privacy, settings];
    // Only the presence of a map counts, so `{ profile: {} }` passes.
    if (fields.length === 0 && !maps.some(Boolean)) throw new Error('Aucune modification à enregistrer.');
    // Judges the account as it would be afterwards, with patched entries laid over stored ones,
    // since a patch may hold only the age or only the settings.
    assertMinorStaysMinor(user, {
      profile: { ...user.profile, ...patch.profile },
      parental_settings: settings ?? user.parental_settings,
    });
    write([
      ...fields,
      ...changesOf(patch.profile ?? {}, 'profile'),
      ...changesOf(patch.contact_privacy ?? {}, 'contact_privacy'),
      ...changesOf(settings ?? {}, 'parental_settings'),
    ]);
  });
}
