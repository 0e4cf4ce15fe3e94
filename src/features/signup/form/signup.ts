/** Everything that a sign-up has been told so far, and how it changes. */
import { isMinorAge } from '@/core/accounts/minors';
import type { SignupOAuthState } from '@/core/auth/accountState';
import { type AppSpace, DEFAULT_APP_SPACE } from '@/core/lines/appSpaces';
import { isRoleAllowedForProductLine, rolesForProductLine } from '@/core/lines/lineRoles';
import { isProFamilyLine, type ProductLine } from '@/core/lines/productLines';
import type { UserRole } from '@/core/roles';
import { defaultCategoriesForAppSpace } from '@/core/spaces/footballCategories';
import { ageYearsAsOf, birthPartsToIso } from '@/kits/player/identity/joueurBirthAge';
import { needsParentalStep, type SignupGender } from '../catalog/appSpaceChoices';
import type { MedicalSpecialtyId } from '../catalog/medicalSpecialties';
import { buildSignupSteps, getFlowKind, type SignupStepId } from '../catalog/signupSteps';

/** What a player is asked. Choosing another role forgets it. */
const NO_PLAYER = {
  appSpace: DEFAULT_APP_SPACE as AppSpace,
  /** A default counts as chosen only once it has been tapped. */
  spaceTouched: false,
  gender: 'men' as SignupGender,
  genderTouched: false,
  /** Decided when the page `sport` is left. */
  parentalRequired: false,
  position: '',
  category: '',
  level: '',
  guardianName: '',
  guardianEmail: '',
  guardianConsent: false,
};

const EMPTY_FORM = {
  ...NO_PLAYER,
  displayName: '',
  email: '',
  birthDay: '',
  birthMonth: '',
  birthYear: '',
  referralCode: '',
  password: '',
  confirmPassword: '',
  acceptedTerms: false,
  city: '',
  department: '',
  /** The coach's diploma, the agent's licence, the recruiter's speciality, or the sponsor's message. */
  professionalHeadline: '',
  structureName: '',
  medicalSpecialty: 'kine' as MedicalSpecialtyId,
  medicalPracticeFocus: '',
  /** A username or a link at the outside booking service. */
  bookingUsername: '',
  sponsorSector: '',
  sponsorBudget: '',
  sponsorGoals: [] as readonly string[],
  sponsorAudience: [] as readonly string[],
  sponsorRegions: [] as readonly string[],
  sponsorSports: [] as readonly string[],
  sponsorPhone: '',
};

export interface Signup extends Readonly<typeof EMPTY_FORM> {
  readonly productLine: ProductLine;
  readonly role: UserRole;
  /** Chosen on the page `welcome`, and not confirmed yet. */
  readonly draftRole: UserRole;
  /** An account at Google or Apple gets its record. */
  readonly isOAuthCompletion: boolean;
}

export interface SignupOptions {
  productLine?: ProductLine;
  initialRole?: UserRole;
  initialEmail?: string;
  initialDisplayName?: string;
  /** Of an account that has just signed in, and whose sign-up was cut off before its record was stored. */
  initialPassword?: string;
}

/** The role that was asked for, else the one preset on the device, else the line's own. */
function firstRole(line: ProductLine, asked?: UserRole, preset?: UserRole): UserRole {
  if (asked) return asked;
  if (preset && isRoleAllowedForProductLine(preset, line)) return preset;
  return line === 'pro' ? 'coach' : (rolesForProductLine(line)[0] ?? 'physio');
}

export function beginSignup(
  { productLine = 'amateur', initialRole, initialEmail, initialDisplayName = '', initialPassword = '' }: SignupOptions,
  { isOAuthCompletion, isEmailEditable, providerEmail }: SignupOAuthState,
  presetRole?: UserRole,
): Signup {
  const role = firstRole(productLine, initialRole, presetRole);
  return {
    ...EMPTY_FORM,
    productLine,
    role,
    draftRole: role,
    isOAuthCompletion,
    displayName: initialDisplayName,
    email: initialEmail || (isEmailEditable ? '' : providerEmail),
    password: initialPassword,
    confirmPassword: initialPassword,
  };
}

export const withRole = (signup: Signup, role: UserRole): Signup =>
  role === 'player'
    ? { ...signup, role, draftRole: role, parentalRequired: false }
    : { ...signup, ...NO_PLAYER, role, draftRole: role };

/** Where a minor goes on, with what has been typed: only players' accounts have a guardian, limits and a filter. */
export const asPlayer = (signup: Signup): Signup => withRole({ ...signup, productLine: 'amateur' }, 'player');

/** What the page `welcome` confirms: players' lines have few roles. */
export function confirmedRole({ productLine, draftRole }: Signup): UserRole {
  if (productLine === 'pro_player') return 'player';
  return productLine === 'amateur' && draftRole !== 'coach' ? 'player' : draftRole;
}

const SPACE_OF_GENDER: Record<SignupGender, Partial<Record<AppSpace, AppSpace>>> = {
  women: { men: 'women', boys: 'women' },
  men: { women: 'men', girls: 'men' },
};

/** The space must be chosen again, since it has moved to the other gender's. */
export const withGender = (signup: Signup, gender: SignupGender): Signup => ({
  ...signup,
  gender,
  genderTouched: true,
  appSpace: SPACE_OF_GENDER[gender][signup.appSpace] ?? signup.appSpace,
  spaceTouched: false,
  category: '',
});

export const withAppSpace = (signup: Signup, appSpace: AppSpace): Signup => ({
  ...signup,
  appSpace,
  spaceTouched: true,
  category: '',
});

export const asksGender = ({ productLine, role }: Pick<Signup, 'productLine' | 'role'>): boolean =>
  productLine === 'amateur' || (isProFamilyLine(productLine) && role === 'player');

export const categoriesOf = ({ appSpace, productLine, gender }: Signup): readonly string[] =>
  defaultCategoriesForAppSpace(appSpace, productLine, gender);

export interface SignupAge {
  birthDateIso: string | undefined;
  parsedAge: number | undefined;
  isMinor: boolean;
}

export function ageOf({ birthDay, birthMonth, birthYear }: Signup): SignupAge {
  const birthDateIso = birthPartsToIso(birthDay, birthMonth, birthYear);
  const parsedAge = ageYearsAsOf(birthDateIso);
  return { birthDateIso, parsedAge, isMinor: isMinorAge(parsedAge) };
}

export const stepsOf = (signup: Signup): SignupStepId[] => buildSignupSteps(getFlowKind(signup.role), signup);

/** What leaving a page forwards settles for the pages after it. */
export function afterPage(signup: Signup, page: SignupStepId): Signup {
  if (page === 'sport')
    return { ...signup, parentalRequired: needsParentalStep(ageOf(signup).isMinor, signup.appSpace) };
  return page === 'medical_specialty' ? { ...signup, medicalPracticeFocus: '' } : signup;
}
