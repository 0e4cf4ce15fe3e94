/** What is wrong with a sign-up: on one page, when it is left, or in the whole, before the account is created. */
import type { Translate } from '@/i18n/translate';
import { isValidPlayerBirthDate } from '@/kits/player/identity/joueurBirthAge';
import { isValidReferralCodeFormat } from '@/services/referralCodes';
import { getFlowKind, type SignupStepId } from '../catalog/signupSteps';
import {
  type AccountFields,
  errorsOf,
  type ParentalFields,
  type PlayerFields,
  type SignupField,
  type SignupFieldErrors,
  type StaffFields,
  validateAccountStepFields,
  validateMedicalPracticeStep,
  validateMedicalSpecialtyStep,
  validateParentalStepFields,
  validatePlayerStepFields,
  validateRoleProFields,
  validateSignupIntegrity,
  validateSponsorCampaignStep,
  validateSponsorCompanyStep,
  validateSponsorProFields,
  validateSponsorTargetingStep,
} from '../validation/pageRules';
import { ageOf, asksGender, categoriesOf, type Signup } from './signup';

/**
 * A key counts even when its value is undefined, so every test on this list's length relies on an
 * errors object that holds only the fields that are wrong.
 */
export const fieldsOf = (errors: SignupFieldErrors): SignupField[] => Object.keys(errors) as SignupField[];

/** The errors of these fields alone. */
export const errorsIn = (errors: SignupFieldErrors, fields: readonly SignupField[]): SignupFieldErrors =>
  errorsOf(Object.fromEntries(fields.map(field => [field, errors[field]])));

/**
 * The derived values stand after the spread so that they win over fields of the same name. A
 * guardian's address counts only while parental consent is required: one typed before the birth
 * date was corrected is passed on as undefined.
 */
const accountFields = (signup: Signup): AccountFields => ({
  ...signup,
  birthDateIso: ageOf(signup).birthDateIso,
  isOAuth: signup.isOAuthCompletion,
  guardianEmail: signup.parentalRequired ? signup.guardianEmail : undefined,
});

/**
 * Both addresses reach the parental rules, the guardian's under its own name and the account's as
 * accountEmail.
 */
const parentalFields = (signup: Signup): ParentalFields => ({ ...signup, accountEmail: signup.email });

/**
 * Age and categories are worked out from the sign-up at each call, so they can't lag behind a
 * changed birth date.
 */
const playerFields = (signup: Signup): PlayerFields => ({
  ...signup,
  allowedCategories: categoriesOf(signup),
  parsedAge: ageOf(signup).parsedAge,
});

/**
 * Nothing is converted: the compiler checks here that a sign-up still carries all that the staff
 * rules read.
 */
const staffFields = (signup: Signup): StaffFields => signup;

const INVALID_REFERRAL = 'Code de parrainage invalide. Corrigez-le, ou laissez ce champ vide.';
/**
 * The code is optional, so blanks alone pass. Other text goes to the format check untrimmed.
 */
const mayBeReferral = (text: string) => text.trim() === '' || isValidReferralCodeFormat(text);

export const accountErrors = (signup: Signup): SignupFieldErrors => validateAccountStepFields(accountFields(signup));

function spaceErrors(signup: Signup, t: Translate): SignupFieldErrors {
  // The touched flags decide, not the values, so a gender or space that was merely preset still
  // has to be chosen.
  return errorsOf({
    gender: asksGender(signup) && !signup.genderTouched ? t('signup.form.selectGender') : undefined,
    appSpace: signup.spaceTouched ? undefined : t('signup.form.selectSpace'),
  });
}

function sportErrors(signup: Signup, t: Translate): SignupFieldErrors {
  const ofSpace = spaceErrors(signup, t);
  // The sport answers aren't judged until gender and space are settled, so the person sees those
  // complaints first.
  if (fieldsOf(ofSpace).length > 0) return ofSpace;
  // The player rules also cover city and department. These belong to the location page, and would
  // block this one with errors on fields it doesn't show.
  const errors = errorsIn(validatePlayerStepFields(playerFields(signup)), ['position', 'category', 'level', 'age']);
  const birthDate = isValidPlayerBirthDate(ageOf(signup).birthDateIso);
  // Only on these two lines does the date's own reason replace the age message. Elsewhere the
  // result of the player rules stands.
  const isPlayerLine = signup.productLine === 'amateur' || signup.productLine === 'pro_player';
  // All mistakes at once, and for the date the reason why it can't be right.
  return isPlayerLine && !birthDate.ok ? { ...errors, age: birthDate.reason } : errors;
}

/**
 * An empty result lets the page be left. The form also runs this over all steps to find the page
 * that holds a faulty field, so an error must be reported under the field's own name. There is no
 * default case: under strict null checks, the compiler rejects a new step that has no rule.
 */
export function pageErrors(signup: Signup, page: SignupStepId, t: Translate): SignupFieldErrors {
  switch (page) {
    case 'account':
      // The remaining account errors wait for the security page, since their fields can't be
      // corrected here.
      return errorsOf({
        ...errorsIn(accountErrors(signup), ['displayName', 'email', 'age']),
        referralCode: mayBeReferral(signup.referralCode) ? undefined : INVALID_REFERRAL,
      });
    case 'security':
      // Unfiltered on purpose of the check: a mistake in any account field, not just the new ones,
      // stops the sign-up here.
      return accountErrors(signup);
    case 'space':
      return spaceErrors(signup, t);
    case 'sport':
      return sportErrors(signup, t);
    case 'location':
      return errorsIn(validatePlayerStepFields(playerFields(signup)), ['city', 'department']);
    case 'family':
      return validateParentalStepFields(parentalFields(signup));
    case 'staff':
    case 'coach_pro':
    case 'club_pro':
    case 'agent_pro':
    case 'recruiter_pro':
    case 'organizer_pro':
      return validateRoleProFields(staffFields(signup));
    case 'medical_specialty':
      return validateMedicalSpecialtyStep(signup.medicalSpecialty);
    case 'medical_practice':
      return validateMedicalPracticeStep(signup);
    case 'sponsor_pro':
      return validateSponsorProFields(signup.structureName, signup.city);
    case 'sponsor_company':
      return validateSponsorCompanyStep(signup.structureName, signup.sponsorSector, signup.displayName);
    case 'sponsor_campaign':
      return validateSponsorCampaignStep(signup.sponsorBudget, signup.sponsorGoals, signup.sponsorAudience);
    case 'sponsor_targeting':
      return validateSponsorTargetingStep(signup.sponsorRegions, signup.sponsorSports, signup.city);
    case 'welcome':
    case 'launch':
      return {};
  }
}

/**
 * Runs over the whole sign-up just before the account is created, because answers can change after
 * their page was accepted. The player and parental parts are undefined where they don't apply.
 */
export const integrityErrors = (signup: Signup): SignupFieldErrors =>
  validateSignupIntegrity({
    ...signup,
    flowKind: getFlowKind(signup.role),
    staff: staffFields(signup),
    player: signup.role === 'player' ? playerFields(signup) : undefined,
    account: accountFields(signup),
    parental: signup.parentalRequired ? parentalFields(signup) : undefined,
  });
