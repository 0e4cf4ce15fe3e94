import { useEffect, useMemo, useRef, useState } from 'react';
import { Platform } from 'react-native';
import { resolveSignupOAuthState } from '@/core/auth/accountState';
import { authFailure, getAuthErrorMessage, mapAuthError } from '@/core/auth/authErrors';
import { signedInAccount } from '@/core/auth/signedInAccount';
import { getErrorCode } from '@/core/errors';
import type { AppSpace } from '@/core/lines/appSpaces';
import { isRoleAllowedForProductLine } from '@/core/lines/lineRoles';
import { isProFamilyLine } from '@/core/lines/productLines';
import type { UserRole } from '@/core/roles';
import { useAuth } from '@/core/session/useAuth';
import { useProductLine } from '@/core/session/useProductLine';
import { toggled } from '@/core/toggled';
import { useOnce } from '@/core/useOnce';
import { useTranslation } from '@/i18n/LocaleProvider';
import { korvelHaptics } from '@/motion/haptics';
import { getPendingCode } from '@/services/referralPendingCode';
import { type SignupGender, validateAgeForAppSpace } from '../catalog/appSpaceChoices';
import { getPhaseIndex, getSignupPageLabel, type SignupStepId } from '../catalog/signupSteps';
import { signupPhasesOf } from '../copy/lineCopy';
import { getRoleSignupPhases } from '../copy/roleCopy';
import { ROLE_REFUSED, type SignupField, type SignupFieldErrors } from '../validation/pageRules';
import {
  afterPage,
  ageOf,
  asksGender,
  asPlayer,
  beginSignup,
  categoriesOf,
  confirmedRole,
  type Signup,
  type SignupOptions,
  stepsOf,
  withAppSpace,
  withGender,
  withRole,
} from './signup';
import { errorsIn, fieldsOf, integrityErrors, pageErrors } from './signupChecks';

/** Also prefetched, so that the last page doesn't wait for it. */
const loadCreation = () =>
  import('./createSignupAccount').then(
    ({ createSignupAccount }) => createSignupAccount,
    failure => Promise.reject(authFailure('auth/network-request-failed', failure)),
  );

const EMAIL_TAKEN_CODE = 'auth/email-already-in-use';
const EMAIL_TAKEN = mapAuthError(EMAIL_TAKEN_CODE);

const LISTS = {
  goals: 'sponsorGoals',
  audience: 'sponsorAudience',
  regions: 'sponsorRegions',
  sports: 'sponsorSports',
} as const;
export type SponsorList = keyof typeof LISTS;

/** What the form says about what was typed. */
interface Verdict {
  /** A message about the whole form. */
  error?: string;
  /** The fields that were wrong when the page was last to be left. */
  refused: readonly SignupField[];
  /** How often the page was refused, so that its first wrong field takes the focus each time. */
  refusals: number;
}
const NO_COMPLAINT: Verdict = { refused: [], refusals: 0 };

/** The answers that are typed. */
type TextName = { [Name in keyof Signup]: string extends Signup[Name] ? Name : never }[keyof Signup];

export type SignupFormState = ReturnType<typeof useSignupForm>;

/** The one form behind all pages of a sign-up. It lives as long as the overlay, and stores nothing itself. */
export function useSignupForm(options: SignupOptions) {
  const { t } = useTranslation();
  const { refreshProfile } = useAuth();
  const { proSignupPresetRole, setProductLine } = useProductLine();

  const [oauth] = useState(() => resolveSignupOAuthState(signedInAccount(), options.initialEmail));
  // The line that the person began on: entering a space changes the device's line, and with it the options.
  const [signup, setSignup] = useState<Signup>(() => beginSignup(options, oauth, proSignupPresetRole));
  const [page, setPage] = useState<SignupStepId>('account');
  const [verdict, setVerdict] = useState(NO_COMPLAINT);
  const [created, setCreated] = useState<{ displayName: string; withEmailPassword: boolean }>();
  /** The address of an attempt that failed, and may still have made the account. */
  const unfinished = useRef<string>(undefined);
  /** An address that somebody's account has: only the backend can tell, once everything has been filled in. */
  const [takenEmail, setTakenEmail] = useState<string>();

  useEffect(() => {
    loadCreation().catch(() => undefined);
    void getPendingCode().then(code => {
      if (code) setSignup(now => ({ ...now, referralCode: now.referralCode || code }));
    });
  }, []);

  const setters = useMemo(() => {
    const set =
      <Field extends keyof Signup>(field: Field) =>
      (value: Signup[Field]) =>
        setSignup(now => ({ ...now, [field]: value }));
    return {
      setAcceptedTerms: set('acceptedTerms'),
      setPosition: set('position'),
      setCategory: set('category'),
      setLevel: set('level'),
      setBirthDay: set('birthDay'),
      setBirthMonth: set('birthMonth'),
      setBirthYear: set('birthYear'),
      setGuardianConsent: set('guardianConsent'),
      setMedicalSpecialty: set('medicalSpecialty'),
      setMedicalPracticeFocus: set('medicalPracticeFocus'),
      setSponsorSector: set('sponsorSector'),
      setSponsorBudget: set('sponsorBudget'),
    };
  }, []);

  const { productLine, role } = signup;
  const steps = stepsOf(signup);
  const pageIndex = Math.max(steps.indexOf(page), 0);
  const currentPage = steps[pageIndex] ?? 'account';
  const age = ageOf(signup);
  const isSponsorSignup = role === 'sponsor' || signup.draftRole === 'sponsor';
  function errorsOn(step: SignupStepId): SignupFieldErrors {
    const errors = pageErrors(signup, step, t);
    return step === 'account' && signup.email === takenEmail ? { ...errors, email: EMAIL_TAKEN } : errors;
  }
  // A refused field says what is wrong with it now, and nothing once it is right.
  const fieldErrors = errorsIn(errorsOn(currentPage), verdict.refused);

  const clearErrors = () => setVerdict(NO_COMPLAINT);
  const complain = (errors: SignupFieldErrors, error?: string) =>
    setVerdict(({ refusals }) => ({ error, refused: fieldsOf(errors), refusals: refusals + 1 }));

  function show(next: SignupStepId): void {
    setPage(next);
    clearErrors();
  }

  /** Shows the page that has to be corrected, since the fields of all others are out of sight. */
  function refuse(errors: SignupFieldErrors): void {
    const faulty = steps.find(step => fieldsOf(errorsIn(pageErrors(signup, step, t), fieldsOf(errors))).length > 0);
    if (faulty) setPage(faulty);
    complain(errors, errors.role ?? t('signup.form.fixFields'));
  }

  const [createAccount, loading] = useOnce(async () => {
    if (created) return;
    const errors = integrityErrors(signup);
    if (fieldsOf(errors).length > 0) return refuse(errors);
    clearErrors();
    try {
      const createSignupAccount = await loadCreation();
      const user = await createSignupAccount(signup, unfinished.current === signup.email, {
        setProductLine,
        refreshProfile,
      });
      setCreated({ displayName: user.display_name, withEmailPassword: !signup.isOAuthCompletion });
      setPage('launch');
      korvelHaptics.confirm();
    } catch (failure) {
      korvelHaptics.error();
      if (getErrorCode(failure) === EMAIL_TAKEN_CODE) {
        setTakenEmail(signup.email);
        setPage('account');
        return complain({ email: EMAIL_TAKEN });
      }
      unfinished.current = signup.email;
      complain({}, getAuthErrorMessage(failure));
    }
  });

  /** Whether the page was accepted. The account is created before the last page, which says that it exists. */
  function advanceFromCurrentPage(): boolean {
    if (loading) return false;
    const errors = errorsOn(currentPage);
    if (fieldsOf(errors).length > 0) {
      complain(errors);
      return false;
    }
    setSignup(afterPage(signup, currentPage));
    const next = stepsOf(afterPage(signup, currentPage))[pageIndex + 1];
    if (next === 'launch') void createAccount();
    else if (next) show(next);
    return true;
  }

  function goBack(): void {
    const previous = steps[pageIndex - 1];
    if (previous && !created && !loading) show(previous);
  }

  const change = (next: Signup) => {
    setSignup(next);
    clearErrors();
  };

  const shownErrors: Partial<Record<string, string>> = fieldErrors;
  const errorAt = (name: string) => ({
    error: shownErrors[name],
    refusals: Object.keys(shownErrors)[0] === name ? verdict.refusals : 0,
  });

  /** Refused, with a message, where the line doesn't admit the role. */
  function chooseRole(next: UserRole): boolean {
    const isAllowed = isRoleAllowedForProductLine(next, productLine);
    if (isAllowed) change(withRole(signup, next));
    else complain({}, ROLE_REFUSED);
    return isAllowed;
  }

  return {
    ...signup,
    ...setters,
    ...age,
    isEmailEditable: oauth.isEmailEditable,
    isEmailTaken: fieldErrors.email === EMAIL_TAKEN,
    /** Somebody signed in, and lacked the record that the first attempt should have stored. */
    isResumed: options.initialPassword !== undefined,
    isSponsorSignup,
    isProPlayerSignup: productLine === 'pro_player',
    isProProduct: isProFamilyLine(productLine),
    isAmateurProduct: productLine === 'amateur',
    isSupporterProduct: productLine === 'supporter',
    isSanteProduct: productLine === 'sante',
    isGenderAsked: asksGender(signup),
    allowedCategories: categoriesOf(signup),
    ageSpaceMismatch:
      role === 'player' && age.parsedAge !== undefined
        ? validateAgeForAppSpace(age.parsedAge, signup.appSpace, t)
        : undefined,

    steps,
    pageIndex,
    /** Whether leaving this page creates the account. */
    isCreatedNext: steps[pageIndex + 1] === 'launch',
    currentPage,
    stepLabel: getSignupPageLabel(currentPage, t),
    phases: isSponsorSignup ? getRoleSignupPhases('sponsor', t) : signupPhasesOf(productLine, t),
    phaseIndex: getPhaseIndex(currentPage),
    goBack,
    advanceFromCurrentPage,

    loading,
    accountCreated: created !== undefined,
    createdDisplayName: created?.displayName ?? '',
    createdWithEmailPassword: created?.withEmailPassword ?? false,

    error: verdict.error,
    fieldErrors,
    clearErrors,
    setError: (error?: string) => setVerdict(now => ({ ...now, error })),
    errorAt,
    /** The props for the text input of this name. */
    field: (name: TextName) => ({
      ...errorAt(name),
      value: signup[name],
      onChangeText: (text: string) => setSignup(now => ({ ...now, [name]: text })),
      // A phone's key only leaves the field, since others may follow.
      ...(Platform.OS === 'web' && { blurOnSubmit: false, onSubmitEditing: () => void advanceFromCurrentPage() }),
    }),

    setGender: (gender: SignupGender) => change(withGender(signup, gender)),
    setAppSpace: (appSpace: AppSpace) => change(withAppSpace(signup, appSpace)),
    toggleSponsorListValue(list: SponsorList, value: string) {
      const field = LISTS[list];
      setSignup(now => ({ ...now, [field]: toggled(now[field], value) }));
    },
    chooseRole,
    goOnAsPlayer: () => change(asPlayer(signup)),
    setDraftRole: (draftRole: UserRole) => change({ ...signup, draftRole }),
    confirmRoleAndContinue() {
      if (chooseRole(confirmedRole(signup))) setPage('security');
    },
  };
}
