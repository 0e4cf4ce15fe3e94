/** What is wrong on each page of the sign-up: a French message by field, and nothing for a page that may be left. */
import { isMinorBirthDate, MINOR_AGE_THRESHOLD } from '@/core/accounts/minors';
import type { AppSpace } from '@/core/lines/appSpaces';
import { isRoleAllowedForProductLine } from '@/core/lines/lineRoles';
import type { ProductLine } from '@/core/lines/productLines';
import type { UserRole } from '@/core/roles';
import { PLAYER_LEVELS, PLAYER_POSITIONS } from '@/core/spaces/footballCategories';
import { ageYearsAsOf } from '@/kits/player/identity/joueurBirthAge';
import { validateAgeForAppSpace } from '../catalog/appSpaceChoices';
import type { SignupFlowKind } from '../catalog/signupSteps';
import { validateBookingLinkInput } from './bookingLink';
import {
  isBlank,
  isShorterThanTwo,
  type Problem,
  validateCity,
  validateDisplayName,
  validateEmailsDistinct,
  validateFrenchDepartment,
  validateGuardianName,
  validateMedicalSpecialty,
  validateSelection,
  validateSignupEmail,
  validateTermsAccepted,
} from './fieldRules';
import { validateConfirmPassword, validateSignupPassword } from './passwordRules';

export type SignupField =
  | 'displayName'
  | 'email'
  | 'referralCode'
  | 'password'
  | 'confirmPassword'
  | 'acceptedTerms'
  | 'guardianName'
  | 'guardianEmail'
  | 'guardianConsent'
  | 'gender'
  | 'position'
  | 'category'
  | 'level'
  | 'city'
  | 'department'
  | 'age'
  | 'professionalHeadline'
  | 'structureName'
  | 'medicalSpecialty'
  | 'medicalPracticeFocus'
  | 'bookingUsername'
  | 'sponsorSector'
  | 'sponsorBudget'
  | 'sponsorGoals'
  | 'sponsorAudience'
  | 'sponsorRegions'
  | 'sponsorSports'
  | 'role'
  | 'appSpace';

/** In the order of the page, so that the first one gets the focus. */
export type SignupFieldErrors = Partial<Record<SignupField, string>>;

/**
 * The raw result, in which a right field may still be present as undefined. errorsOf turns it into
 * the record the pages get, where a key exists only for an error.
 */
type Problems = Partial<Record<SignupField, Problem>>;

/** Leaves out the fields that are right. */
export const errorsOf = (problems: Problems): SignupFieldErrors =>
  Object.fromEntries(Object.entries(problems).filter(([, problem]) => problem));

const unless = (isRight: boolean, message: string): Problem => (isRight ? undefined : message);

export const ADULTS_ONLY =
  'Ce profil est réservé aux adultes. Avant 18 ans, inscrivez-vous comme joueur : votre compte y est protégé.';

/**
 * A missing date and one whose age can't be computed get the same message. Otherwise both counts
 * have to make the person an adult: one that still says minor is enough to refuse.
 */
function validateAdultBirthDate(birthDate: string | undefined): Problem {
  const age = ageYearsAsOf(birthDate);
  if (!birthDate || age === undefined) return 'Date de naissance invalide.';
  // The access rules count in UTC, so a birthday may begin some hours later there.
  return age < MINOR_AGE_THRESHOLD || isMinorBirthDate(birthDate) ? ADULTS_ONLY : undefined;
}

export interface AccountFields {
  role: UserRole;
  displayName: string;
  email: string;
  /**
   * Read for any role but player; left out, it gives the invalid-date message.
   */
  birthDateIso?: string;
  password: string;
  confirmPassword: string;
  /** Whoever comes from Google or Apple has no password here. */
  isOAuth: boolean;
  acceptedTerms: boolean;
  /**
   * Used only for the comparison with the account's address; its own format is checked in
   * validateParentalStepFields.
   */
  guardianEmail?: string;
}

/**
 * The address is compared with the guardian's before its form is checked, so the same text typed
 * twice gets the message about the guardian first. With isOAuth the two password keys are never
 * added, since spreading false adds nothing. The password is also held against the address and
 * name typed for the account.
 */
export function validateAccountStepFields(fields: AccountFields): SignupFieldErrors {
  const { displayName, email, password, confirmPassword, isOAuth, acceptedTerms, guardianEmail = '' } = fields;
  const sameAsGuardian = 'L’email du compte doit être différent de celui du responsable légal';
  return errorsOf({
    displayName: validateDisplayName(displayName),
    email: validateEmailsDistinct(email, guardianEmail, sameAsGuardian) ?? validateSignupEmail(email),
    // Players are asked on their own page, where the age also decides on their space.
    age: fields.role === 'player' ? undefined : validateAdultBirthDate(fields.birthDateIso),
    ...(!isOAuth && {
      password: validateSignupPassword(password, { email, displayName }),
      confirmPassword: validateConfirmPassword(password, confirmPassword),
    }),
    acceptedTerms: validateTermsAccepted(acceptedTerms),
  });
}

export interface ParentalFields {
  guardianName: string;
  guardianEmail: string;
  guardianConsent: boolean;
  /**
   * Left out, it becomes empty, and the comparison can then find no match.
   */
  accountEmail?: string;
}

/**
 * Mirrors the account page's comparison from the guardian's side, so a shared address is caught on
 * either page when the other address is passed in. An empty guardian address gets past the
 * comparison and is then reported as required.
 */
export function validateParentalStepFields(fields: ParentalFields): SignupFieldErrors {
  const { guardianName, guardianEmail, guardianConsent, accountEmail = '' } = fields;
  const sameAsPlayer = 'L’email du responsable doit être différent de celui du joueur';
  return errorsOf({
    guardianName: validateGuardianName(guardianName),
    guardianEmail:
      validateEmailsDistinct(guardianEmail, accountEmail, sameAsPlayer) ??
      validateSignupEmail(guardianEmail, { label: 'Email du responsable' }),
    guardianConsent: unless(guardianConsent, 'Le consentement du responsable légal est obligatoire'),
  });
}

export interface PlayerFields {
  position: string;
  category: string;
  allowedCategories: readonly string[];
  level: string;
  city: string;
  department: string;
  /**
   * Undefined stands for no valid age; any number goes on to validateAgeForAppSpace.
   */
  parsedAge: number | undefined;
  appSpace: AppSpace;
}

/**
 * Position, category and level have to equal one of their options. The city is required, but the
 * department may stay blank and is checked only when typed.
 */
export const validatePlayerStepFields = (fields: PlayerFields): SignupFieldErrors =>
  errorsOf({
    position: validateSelection(fields.position, PLAYER_POSITIONS, 'Poste'),
    category: validateSelection(fields.category, fields.allowedCategories, 'Catégorie', 'Catégorie requise'),
    level: validateSelection(fields.level, PLAYER_LEVELS, 'Niveau'),
    age:
      fields.parsedAge === undefined
        ? 'Âge valide requis (5 à 99 ans)'
        : validateAgeForAppSpace(fields.parsedAge, fields.appSpace),
    city: validateCity(fields.city, { required: true }),
    department: validateFrenchDepartment(fields.department),
  });

export interface StaffFields {
  role: UserRole;
  city: string;
  department: string;
  medicalSpecialty?: string;
  /**
   * Undefined takes the practice and booking checks out of validateRoleProFields; an empty string
   * keeps them in for a physio.
   */
  medicalPracticeFocus?: string;
  structureName?: string;
  professionalHeadline?: string;
  bookingUsername?: string;
}

/**
 * A role that isn't listed gives undefined on lookup, so its headline may stay blank.
 */
const MISSING_HEADLINES: Partial<Record<UserRole, string>> = {
  coach: 'Indiquez votre diplôme ou certification',
  agent: 'Indiquez votre n° de licence',
  recruiter: 'Indiquez votre spécialité recrutement',
};

const validatePracticeFocus = (focus?: string) => unless(!isBlank(focus), 'Sélectionnez votre mode de pratique');

/**
 * One validator for all staff roles, with the role deciding which fields count. A club needs a
 * city of three characters where others need two; agents, clubs and recruiters need a department,
 * which for the rest is optional but must be right if typed.
 */
export function validateRoleProFields(fields: StaffFields): SignupFieldErrors {
  const { role, city, department, medicalSpecialty = '', medicalPracticeFocus, bookingUsername = '' } = fields;
  const hasStructure = role === 'club' || role === 'organizer';
  // False for other roles, and for a physio whose form carries no practice focus, and then adds no
  // keys when spread. An empty string isn't undefined, so it brings both the focus error and the
  // booking check.
  const practice = role === 'physio' &&
    medicalPracticeFocus !== undefined && {
      medicalPracticeFocus: validatePracticeFocus(medicalPracticeFocus),
      bookingUsername: validateBookingLinkInput(bookingUsername),
    };
  return errorsOf({
    professionalHeadline: isBlank(fields.professionalHeadline) ? MISSING_HEADLINES[role] : undefined,
    structureName: unless(
      !hasStructure || !isShorterThanTwo(fields.structureName),
      'Nom de structure requis (2 caractères min.)',
    ),
    city: validateCity(city, { required: true, minLength: role === 'club' ? 3 : 2 }),
    department: validateFrenchDepartment(department, { required: ['agent', 'club', 'recruiter'].includes(role) }),
    medicalSpecialty: role === 'physio' ? validateMedicalSpecialty(medicalSpecialty) : undefined,
    ...practice,
  });
}

export const validateMedicalSpecialtyStep = (id: string): SignupFieldErrors =>
  errorsOf({ medicalSpecialty: validateMedicalSpecialty(id) });

/**
 * All four fields must be passed, unlike in StaffFields, so the focus and booking page are checked
 * whatever their value. A blank booking page is an error, but a blank department isn't.
 */
export const validateMedicalPracticeStep = (
  fields: Required<Pick<StaffFields, 'medicalPracticeFocus' | 'city' | 'department' | 'bookingUsername'>>,
): SignupFieldErrors =>
  errorsOf({
    medicalPracticeFocus: validatePracticeFocus(fields.medicalPracticeFocus),
    city: validateCity(fields.city, { required: true }),
    department: validateFrenchDepartment(fields.department),
    bookingUsername: validateBookingLinkInput(fields.bookingUsername),
  });

export const validateSponsorProFields = (structureName: string, city: string): SignupFieldErrors =>
  errorsOf({
    structureName: unless(!isShorterThanTwo(structureName), 'Nom de marque requis'),
    city: validateCity(city, { required: true }),
  });

/** The contact's name becomes the account's, so it follows the same rules. */
export const validateSponsorCompanyStep = (
  structureName: string,
  sponsorSector: string,
  contactName: string,
): SignupFieldErrors =>
  errorsOf({
    structureName: unless(!isShorterThanTwo(structureName), 'Raison sociale / marque requise'),
    sponsorSector: unless(!isBlank(sponsorSector), 'Secteur requis'),
    displayName: isShorterThanTwo(contactName) ? 'Contact principal requis' : validateDisplayName(contactName),
  });

/**
 * Only presence is checked: one entry in each list is enough, and no list of options is consulted.
 */
export const validateSponsorCampaignStep = (
  budget: string,
  goals: readonly string[],
  audience: readonly string[],
): SignupFieldErrors =>
  errorsOf({
    sponsorBudget: unless(!isBlank(budget), 'Budget estimé requis'),
    sponsorGoals: unless(goals.length > 0, 'Sélectionnez au moins un objectif'),
    sponsorAudience: unless(audience.length > 0, 'Sélectionnez au moins un public cible'),
  });

export const validateSponsorTargetingStep = (
  regions: readonly string[],
  sports: readonly string[],
  city: string,
): SignupFieldErrors =>
  errorsOf({
    sponsorRegions: unless(regions.length > 0, 'Sélectionnez au moins une région'),
    sponsorSports: unless(sports.length > 0, 'Sélectionnez au moins une catégorie sportive'),
    city: validateCity(city, { required: true }),
  });

export const ROLE_REFUSED = 'Ce profil n’est pas disponible sur cet univers Korvel.';

/**
 * A flow's own fields are checked only if they are given: a player flow without player, or
 * parentalRequired without parental, adds no errors from that part. The caller has to supply them
 * for the flow it names.
 */
export interface SignupIntegrityInput {
  role: UserRole;
  productLine?: ProductLine;
  flowKind: SignupFlowKind;
  /** Whether the player has chosen a football space. */
  spaceTouched: boolean;
  parentalRequired: boolean;
  staff: StaffFields;
  player?: PlayerFields;
  account: AccountFields;
  parental?: ParentalFields;
}

/** Checks the whole form once more before anything is written. */
export function validateSignupIntegrity(form: SignupIntegrityInput): SignupFieldErrors {
  const { role, productLine, flowKind, staff, player, parental } = form;
  // Without a product line there is nothing to hold the role against, so it is accepted.
  const isAllowed = !productLine || isRoleAllowedForProductLine(role, productLine);
  // Later spreads replace earlier keys, but each part has gone through errorsOf and holds only
  // errors, so a right field can't wipe out a message. For the player role the account part leaves
  // age alone, and the age error from the player's fields stays.
  return {
    ...errorsOf({
      role: unless(isAllowed, ROLE_REFUSED),
      appSpace: unless(flowKind !== 'player' || form.spaceTouched, 'Sélectionnez un espace Korvel'),
    }),
    ...(flowKind === 'player' && player && validatePlayerStepFields(player)),
    ...(flowKind === 'staff' && validateRoleProFields(staff)),
    ...(flowKind === 'sponsor' && validateSponsorProFields(staff.structureName ?? '', staff.city)),
    ...(form.parentalRequired && parental && validateParentalStepFields(parental)),
    ...validateAccountStepFields(form.account),
  };
}
