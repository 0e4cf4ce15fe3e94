/*
 * Takes a visitor through the sign-up, one page at a time, up to the page that says the account
 * exists. `useSignupForm` holds the one form state. `SignupFlow` works out the way back from it,
 * and `CurrentPage` turns `form.currentPage` into a step that gets the same form. The page's name
 * is also the key of `ArrivingPage`, so a change of page mounts a fresh wrapper, which slides in
 * and blocks taps until it has arrived. Leaving, signing in, legal texts and the end are left to
 * the host's callbacks.
 */
import { type ReactNode, useLayoutEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { needsOnboardingDocumentUpload, ROLES_REQUIRING_VERIFICATION } from '@/core/accounts/verification';
import type { ProductLine } from '@/core/lines/productLines';
import type { UserRole } from '@/core/roles';
import { useAuth } from '@/core/session/useAuth';
import { useTypedForm } from '@/core/useTypedForm';
import type { LegalDocumentId } from '@/features/legal/legalMeta';
import { useTranslation } from '@/i18n/LocaleProvider';
import { AuthSuccessMoment } from '@/kits/auth/AuthSuccessMoment';
import { AUTH_XP } from '@/kits/auth/authLook';
import { between } from '@/motion/between';
import { korvelMotion, PANE_ENTER_SAFETY_MS } from '@/motion/tokens';
import { useAnimatedValue } from '@/motion/useAnimatedValue';
import { useBackPress } from '@/motion/useBackPress';
import { useGuardedMotion } from '@/motion/useGuardedMotion';
import { useReducedMotion } from '@/motion/useReducedMotion';
import { useScreenFocus } from '@/motion/useScreenFocus';
import { resolveSignupBackKind } from './catalog/signupSteps';
import { signupLaunchCopyOf } from './copy/lineCopy';
import { type SignupFormState, useSignupForm } from './form/useSignupForm';
import { SignupAccountStep } from './steps/SignupAccountStep';
import { SignupLocationStep } from './steps/SignupLocationStep';
import { SignupMedicalPracticeStep } from './steps/SignupMedicalPracticeStep';
import { SignupMedicalSpecialtyStep } from './steps/SignupMedicalSpecialtyStep';
import { SignupParentalStep } from './steps/SignupParentalStep';
import { SignupSecurityStep } from './steps/SignupSecurityStep';
import { SignupSpaceStep } from './steps/SignupSpaceStep';
import { SignupSportStep } from './steps/SignupSportStep';
import { SignupStaffStep } from './steps/SignupStaffStep';
import { SignupWelcomeStep } from './steps/SignupWelcomeStep';
import { SignupSponsorCampaignStep, SignupSponsorCompanyStep, SignupSponsorTargetingStep } from './steps/SponsorSteps';
import { SignupFlowProvider } from './theme/SignupFlowProvider';

export interface SignupFlowProps {
  productLine?: ProductLine;
  initialRole?: UserRole;
  /** These come from an account that is signed in and has no record yet. One from Google has no password. */
  initialEmail?: string;
  initialDisplayName?: string;
  initialPassword?: string;
  /** The visitor backs out before the account exists. */
  onClose: () => void;
  /** The address has an account already, which its owner wants to sign in to. */
  onSignIn: (email: string) => void;
  /** The account and its record exist. */
  onComplete: () => void;
  /** Shows a legal document above the form. */
  onShowLegal: (document: LegalDocumentId) => void;
}

/**
 * Kept outside the component, so that it stays the same object and the effect that uses it needn't
 * list it.
 */
const SLIDE = { ms: 240, easing: korvelMotion.easing.out };

/** A new page slides in from the right, and takes no tap before it has: a double tap would reach its button too. */
function ArrivingPage({ children }: { children: ReactNode }) {
  const reduced = useReducedMotion();
  // Runs from 0 to 1 and drives the opacity and the shift together.
  const arrival = useAnimatedValue(0);
  const run = useGuardedMotion();
  const focusRef = useScreenFocus(true);
  // A state of its own, because an animated value moves without a render and the `arriving` style
  // needs one to go away. It never returns to false: the next page has another key, and so a new
  // state.
  const [hasArrived, setArrived] = useState(false);
  // A layout effect starts the move before the page is first shown. It also runs again when
  // `reduced` changes.
  useLayoutEffect(() => {
    run({
      moves: [{ value: arrival, to: 1, pace: SLIDE }],
      safetyMs: PANE_ENTER_SAFETY_MS,
      atOnce: reduced,
      // Taps get through only from here on. If the end were never reported, the page would stay
      // visible but dead to touch.
      onEnd: () => setArrived(true),
    });
  }, [arrival, reduced, run]);
  // At 0 the page is transparent and shifted by `screenShift`; at 1 it is opaque and in place.
  const sliding = { opacity: arrival, transform: [{ translateX: between(arrival, korvelMotion.screenShift, 0) }] };
  return (
    <Animated.View ref={focusRef} style={[styles.page, sliding, !hasArrived && styles.arriving]}>
      {children}
    </Animated.View>
  );
}

/** Says that the account exists, and what comes next. */
function Launch({ form, onComplete }: { form: SignupFormState; onComplete: () => void }) {
  const { t } = useTranslation();
  const { profile } = useAuth();
  const { role, productLine } = form;
  // One of the four conditions is enough. A player counts as pending whatever the profile says.
  // The profile may not be loaded yet: the first test is then simply false, and the last one
  // checks for it before the call, so the role alone decides.
  const verificationPending =
    profile?.verification_status === 'PENDING' ||
    role === 'player' ||
    ROLES_REQUIRING_VERIFICATION.includes(role) ||
    (profile !== undefined && needsOnboardingDocumentUpload(profile));
  const state = { emailVerificationPending: form.createdWithEmailPassword, verificationPending };
  // An empty title is handed on as undefined. The name comes from the form first, then from the
  // profile, then 'Membre'; `||` rather than `??` lets an empty name fall through as well.
  const { title, body, finishLabel } = signupLaunchCopyOf(productLine, role, state, t);
  return (
    <AuthSuccessMoment
      title={title || undefined}
      subtitle={body}
      displayName={form.createdDisplayName || profile?.display_name || 'Membre'}
      ctaLabel={finishLabel}
      onCta={onComplete}
    />
  );
}

/**
 * `form` and `onBack` go to the ordinary steps as they are; the four picked callbacks reach only
 * the pages that are given them by name.
 */
interface PageProps extends Pick<SignupFlowProps, 'onClose' | 'onSignIn' | 'onComplete' | 'onShowLegal'> {
  form: SignupFormState;
  onBack?: () => void;
}

/**
 * Taking the callbacks out by name leaves just `form` and `onBack` in `step`, so spreading it
 * can't hand a page a callback that it has no use for.
 */
function CurrentPage({ onClose, onSignIn, onComplete, onShowLegal, ...step }: PageProps) {
  const { form } = step;
  switch (form.currentPage) {
    // Gets `onClose` in place of `onBack`, as there is no page before it.
    case 'welcome':
      return <SignupWelcomeStep form={form} onClose={onClose} />;
    case 'account':
      return <SignupAccountStep {...step} onSignIn={onSignIn} />;
    case 'security':
      return <SignupSecurityStep {...step} onShowLegal={onShowLegal} />;
    case 'space':
      return <SignupSpaceStep {...step} />;
    case 'sport':
      return <SignupSportStep {...step} />;
    case 'location':
      return <SignupLocationStep {...step} />;
    case 'family':
      return <SignupParentalStep {...step} />;
    case 'medical_specialty':
      return <SignupMedicalSpecialtyStep {...step} />;
    case 'medical_practice':
      return <SignupMedicalPracticeStep {...step} />;
    case 'sponsor_company':
      return <SignupSponsorCompanyStep {...step} />;
    case 'sponsor_campaign':
      return <SignupSponsorCampaignStep {...step} />;
    case 'sponsor_targeting':
      return <SignupSponsorTargetingStep {...step} />;
    // Gets no `onBack`: the account exists by now, and the one way on is `onComplete`.
    case 'launch':
      return <Launch form={form} onComplete={onComplete} />;
    // The pages without a case, such as `coach_pro`, `club_pro` or `staff`, share one step, which
    // learns from `page` which of them to show.
    default:
      return <SignupStaffStep {...step} page={form.currentPage} />;
  }
}

/** A guest creates an account, or somebody from Google completes theirs, page by page. */
export function SignupFlow({ onClose, onSignIn, onComplete, onShowLegal, ...options }: SignupFlowProps) {
  // `options` is what remains without the callbacks: the product line and the four `initial`
  // values.
  const form = useSignupForm(options);
  const { accountCreated, loading, pageIndex, currentPage } = form;
  // True from index 2 until the account exists, and false on the pages at 0 and 1.
  useTypedForm(pageIndex > 1 && !accountCreated);
  const backKind = resolveSignupBackKind({ accountCreated, pageIndex });
  // One entry for each `SignupBackKind`. With `none` there is no handler at all, rather than one
  // that does nothing, so that a page can tell that it has no way back.
  const ways = { close: onClose, previous: form.goBack, none: undefined };
  // While the form is loading there is no way back, whatever the kind, so nobody leaves a page in
  // the middle of a request. At index 2 with no account and nothing loading, the kind is
  // `previous` and this is `form.goBack`.
  const onBack = loading ? undefined : ways[backKind];
  // Without a way back, the button does nothing: whoever opened the sign-up would close it.
  useBackPress(onBack ?? (() => undefined));
  return (
    <SignupFlowProvider
      productLine={form.productLine}
      experienceRole={form.role}
      signupGender={form.genderTouched ? form.gender : undefined}
    >
      <ArrivingPage key={currentPage}>
        <CurrentPage {...{ form, onBack, onClose, onSignIn, onComplete, onShowLegal }} />
      </ArrivingPage>
    </SignupFlowProvider>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: AUTH_XP.black },
  arriving: { pointerEvents: 'none' },
});
