/** What a finished form stores as the account's record. */
import { DEFAULT_PARENTAL_SETTINGS } from '@/core/accounts/minors';
import type { CompleteProfileInput } from '@/core/auth/signUp';
import { resolveSignupProductLine } from '@/core/lines/lineRoles';
import type { ParentalSettings } from '@/core/records/user';
import type { UserProfileDetails } from '@/core/records/userProfile';
import { beginGently, SCREEN_TIME_DAY_LABELS } from '@/services/screenTime';
import { medicalIdToCanonicalLabel } from '../catalog/medicalSpecialties';
import { normalizeBookingLinkInput } from '../validation/bookingLink';
import { normalizeEmail, tidyDepartment, tidyName } from '../validation/fieldRules';
import { ageOf, asksGender, type Signup } from './signup';

/**
 * Builds the public details from the chosen specialty and the free text. With `osteo` and
 * `Amateurs`, `specialties` holds both and the bio reads `Ostéopathe. Amateurs`.
 */
function practitionerProfile({ medicalSpecialty, medicalPracticeFocus, bookingUsername }: Signup): UserProfileDetails {
  const label = medicalIdToCanonicalLabel(medicalSpecialty);
  // An unknown specialty or a blank practice is dropped here. Otherwise the bio would begin or end
  // with a stray separator.
  const known = [label, medicalPracticeFocus.trim()].filter(text => text !== undefined && text !== '') as string[];
  const booking = normalizeBookingLinkInput(bookingUsername);
  return {
    medical_specialty: label,
    job_title: label,
    specialties: known,
    bio: known.join('. '),
    booking_enabled: true,
    cal_com_username: booking?.username,
    booking_url: booking?.bookingUrl,
  };
}

/**
 * The age is worked out at the moment of the call from the three birth fields. It is undefined
 * when they form no date.
 */
export function buildPlayerPayload(signup: Signup): UserProfileDetails {
  return {
    position: signup.position,
    category: signup.category,
    level: signup.level,
    age: ageOf(signup).parsedAge,
    gender: asksGender(signup) ? signup.gender : undefined,
  };
}

function profileOf(signup: Signup): UserProfileDetails | undefined {
  // Blank input becomes undefined rather than an empty string, because `??` below replaces only
  // null and undefined. A coach who types two spaces thus gets the title `Coach`.
  const headline = signup.professionalHeadline.trim() || undefined;
  const structure = signup.structureName.trim() || undefined;
  switch (signup.role) {
    case 'player':
      return buildPlayerPayload(signup);
    case 'physio':
      return practitionerProfile(signup);
    case 'coach':
      return { diploma: headline, job_title: headline ?? 'Coach' };
    case 'agent':
      return { license_number: headline, job_title: 'Agent sportif' };
    case 'recruiter':
      return { job_title: headline ?? 'Recruteur sportif', bio: headline };
    case 'club':
    case 'organizer':
    case 'sponsor':
      return { job_title: structure, bio: structure };
    case 'supporter':
      return { job_title: 'Supporter', bio: tidyName(signup.displayName) || undefined };
    case 'parent':
      // Spreading undefined adds nothing, so a parent's stored profile holds just the birth date
      // that `accountInputOf` puts in.
      return undefined;
  }
}

/**
 * The state in which no day is barred, from which `beginGently` starts. The labels are copied, so
 * that the shared list isn't handed out.
 */
const ON_ALL_DAYS = { ...DEFAULT_PARENTAL_SETTINGS, active_days: [...SCREEN_TIME_DAY_LABELS] };

/**
 * Depends on `afterPage` having run for the page `sport`, since that is what sets
 * `parentalRequired`. The spreads go from general to particular: the defaults, then the gentle
 * start over them, then the guardian's details, which win over both.
 */
export const buildParentalSettings = (signup: Signup): ParentalSettings | undefined =>
  signup.parentalRequired
    ? {
        ...DEFAULT_PARENTAL_SETTINGS,
        // Whoever signs up at a weekend can look around, within the daily limit, before the days count.
        ...beginGently(ON_ALL_DAYS, { active_days: DEFAULT_PARENTAL_SETTINGS.active_days }, 0),
        is_minor: true,
        guardian_name: tidyName(signup.guardianName),
        guardian_email: normalizeEmail(signup.guardianEmail),
        guardian_consent: true,
      }
    : undefined;

/**
 * Gathers the record for a new sign-up as well as for completing an account that exists already. A
 * blank city or department is left undefined, and the space is sent for players only, although the
 * form holds a default for everybody.
 */
export const accountInputOf = (signup: Signup): CompleteProfileInput & { email: string } => ({
  email: signup.email.trim(),
  display_name: tidyName(signup.displayName),
  role: signup.role,
  city: tidyName(signup.city) || undefined,
  department: tidyDepartment(signup.department) || undefined,
  // The age of others than players would show on their card.
  profile: { ...profileOf(signup), birth_date: ageOf(signup).birthDateIso },
  parental_settings: buildParentalSettings(signup),
  product_line: resolveSignupProductLine(signup.productLine, signup.role),
  app_space: signup.role === 'player' ? signup.appSpace : undefined,
});
