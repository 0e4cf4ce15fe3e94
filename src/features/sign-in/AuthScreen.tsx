/*
 * Lets a guest sign in, with the sign-up and single pages pushed over the form and a black curtain
 * over everything while a user is welcomed. AuthScreen waits for configuration and loading, then
 * mounts SignIn, which joins three hooks: the form, the sign-up door and the welcome. Password,
 * Google, sign-up and a profile that appears by itself all lead to welcome.startReveal. After the
 * reveal, finishSignIn takes over, and a loader shows during the 'entering' step.
 */
import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { isPlatformAdminEmail } from '@/core/accounts/listedAccounts';
import type { CarouselPole } from '@/core/lines/carouselPoles';
import type { ProductLine } from '@/core/lines/productLines';
import type { UserRole } from '@/core/roles';
import { useAuth } from '@/core/session/useAuth';
import { useOnce } from '@/core/useOnce';
import { LoadingScreen } from '@/design/LoadingScreen';
import { useThemeLine } from '@/design/useThemedScreen';
import { LateConfigNotice } from '@/features/configuration/LateConfigNotice';
import { FeatureDisabledPanel } from '@/features/guards/lateGuards';
import type { LegalDocumentId } from '@/features/legal/legalMeta';
import { useTranslation } from '@/i18n/LocaleProvider';
import { AuthBackButton } from '@/kits/auth/AuthBackButton';
import { AuthExperienceShell } from '@/kits/auth/AuthExperienceShell';
import { AuthLink } from '@/kits/auth/AuthLink';
import { AuthModeSwitch } from '@/kits/auth/AuthModeSwitch';
import { AUTH_XP } from '@/kits/auth/authLook';
import { Covered } from '@/motion/Covered';
import { type AuthIntent, useTabNavigation } from '@/navigation/tabNavigation';
import { showMessage } from '@/platform/dialog';
import { AuthPostLoginReveal } from './components/AuthPostLoginReveal';
import { LateScreen } from './components/LateScreen';
import { LegalFooter } from './components/LegalFooter';
import { LoginForm } from './components/LoginForm';
import { PushedScreen } from './components/PushedScreen';
import { SignupTeaser } from './components/SignupTeaser';
import { isGoogleAuthConfigured } from './google/googleOAuth';
import { forgotPasswordScreen, googleEntry, languageControl, legalDocumentScreen, signupFlow } from './lateParts';
import { loginCopyFor } from './loginCopy';
import { useLoginForm } from './useLoginForm';
import { useSignupDoor } from './useSignupDoor';
import { useWelcome } from './useWelcome';

export interface AuthScreenProps {
  initialIntent?: AuthIntent;
  /**
   * Only 'admin' changes anything in this screen; the overlay host also uses the value in its key.
   */
  initialPole?: CarouselPole;
  /**
   * These two are a sign-up's presets. Signing in uses the device's line, which is the one that the
   * gate checks.
   */
  signupProductLine?: ProductLine;
  /**
   * 'admin' is no role to sign up with: it selects the admin mode, and the sign-up flow then gets
   * no initial role.
   */
  signupInitialRole?: UserRole | 'admin';
  /** Without it, closing leads to the home tab. */
  onDismiss?: () => void;
  /** Called once the user is signed in and the welcome has ended. */
  onSignedIn?: () => void;
}

/**
 * One state holds all of these, so opening one replaces the other.
 */
type Page = 'forgotPassword' | LegalDocumentId;

const Waiting = () => <LoadingScreen background={AUTH_XP.black} color={AUTH_XP.gold} />;

function SignIn({
  initialIntent = 'login',
  initialPole,
  signupProductLine,
  signupInitialRole,
  onDismiss,
  onSignedIn,
}: AuthScreenProps & { onDismiss: () => void }) {
  const { t } = useTranslation();
  const { profile, isAdmin } = useAuth();
  const productLine = useThemeLine();
  const welcome = useWelcome(onSignedIn);
  // signup is declared further down and itself needs form. The arrow reads it only when called, so
  // it must not be called before this render has reached that declaration.
  const form = useLoginForm(welcome.startReveal, newcomer => {
    signup.openSignupFor(newcomer);
  });
  // Only changes the wording and hides the sign-up; it grants no rights.
  const isAdminMode =
    initialPole === 'admin' ||
    signupInitialRole === 'admin' ||
    isAdmin ||
    isPlatformAdminEmail(form.quickLogin.savedEmail);
  // Takes form as the other half of that circle, and isAdminMode, so it has to come after both.
  const signup = useSignupDoor(initialIntent, isAdminMode, form);
  // A closed page is still rendered during its exit animation.
  const [page, setPage] = useState<{ id: Page; isOpen: boolean }>({ id: 'forgotPassword', isOpen: false });
  const { Component: LanguageControl } = languageControl.useArrival(true);
  // The argument ties the button to Google being configured; until the component has arrived, the
  // form is shown without it.
  const { Component: GoogleEntry } = googleEntry.useArrival(isGoogleAuthConfigured());

  // The profile may come before Google's button has reported, or from a sign-in in another window.
  if (profile && !welcome.step && !form.isSigningIn && !signup.isOpen) {
    // This runs during render, so startReveal has to set welcome.step, or the condition would hold
    // again and loop. A running sign-in is left alone until it reports, and an open sign-up starts
    // the welcome through its own onComplete.
    form.clearErrors();
    welcome.startReveal();
  }
  // The curtain covers both steps: the reveal plays in the first and the loader shows in the
  // second, so the form does not appear between them.
  const isWelcoming = welcome.step === 'revealing' || welcome.step === 'entering';
  useEffect(() => {
    // Otherwise the keyboard could stay above the curtain.
    if (isWelcoming) Keyboard.dismiss();
  }, [isWelcoming]);

  // Linking can fail after its sign-in has succeeded, so what counts is the profile at the time of the failure.
  const [showGoogleError] = useOnce(async (text: string) =>
    profile ? showMessage('Erreur', text) : form.setMessage(text),
  );

  function showPage(id: Page, isOpen = true): void {
    // Runs on the way in and on the way out, since closePage comes through here too.
    if (id === 'forgotPassword') form.clearErrors();
    setPage({ id, isOpen });
  }
  // Passes the current id again, so the page that slides out is not swapped for another.
  const closePage = () => showPage(page.id, false);

  const login = (
    <LoginForm
      form={form}
      copy={loginCopyFor(isAdminMode, productLine, signupInitialRole)}
      onForgotPassword={() => showPage('forgotPassword')}
    >
      {GoogleEntry && (
        <GoogleEntry
          disabled={form.isSigningIn}
          onSuccess={welcome.startReveal}
          onNeedsProfile={signup.openSignupFor}
          onError={showGoogleError}
        />
      )}
      {!isAdminMode && (
        <AuthLink
          leading={t('auth.newOnKorvel')}
          label={t('auth.createAccount')}
          align="center"
          disabled={form.isSigningIn}
          onPress={signup.openSignup}
        />
      )}
    </LoginForm>
  );
  const teaser = signup.isRegistrationOpen ? (
    <SignupTeaser onSignup={signup.openSignup} onLogin={signup.backToLogin} />
  ) : (
    <FeatureDisabledPanel flag="registration_open" />
  );

  // From bottom to top: form, sign-up, single page, curtain. The form is covered while any of the
  // others is open, and the sign-up while a page is, so a legal page opened from the sign-up
  // leaves the sign-up in place beneath.
  return (
    <View style={styles.canvas}>
      <Covered when={isWelcoming || signup.isOpen || page.isOpen}>
        <AuthExperienceShell
          toolbar={
            <>
              <AuthBackButton shape="round" onPress={onDismiss} />
              {LanguageControl && <LanguageControl variant="chip" />}
            </>
          }
          footer={<LegalFooter onOpen={showPage} />}
        >
          <AuthModeSwitch modeKey={signup.mode}>{signup.mode === 'login' ? login : teaser}</AuthModeSwitch>
        </AuthExperienceShell>
      </Covered>
      <PushedScreen active={signup.isOpen} onBack={signup.backToLogin}>
        <Covered when={page.isOpen}>
          <LateScreen
            screen={signupFlow}
            onBack={signup.backToLogin}
            props={{
              productLine: signupProductLine ?? productLine,
              initialRole: signupInitialRole === 'admin' ? undefined : signupInitialRole,
              initialEmail: signup.newcomer?.email,
              initialDisplayName: signup.newcomer?.displayName,
              initialPassword: signup.newcomer?.password,
              onClose: signup.backToLogin,
              onSignIn(email) {
                signup.backToLogin();
                // Goes through the field's own handler, so the email is treated as if it had been
                // typed.
                form.field('email').onChangeText(email);
              },
              onShowLegal: showPage,
              onComplete() {
                signup.backToLogin();
                // Started explicitly, because the automatic start above is held back while the
                // sign-up is open.
                welcome.startReveal();
              },
            }}
          />
        </Covered>
      </PushedScreen>
      <PushedScreen active={page.isOpen && !isWelcoming} onBack={closePage}>
        {page.id === 'forgotPassword' ? (
          <LateScreen
            key={page.id}
            screen={forgotPasswordScreen}
            onBack={closePage}
            props={{ initialEmail: form.email, onBack: closePage }}
          />
        ) : (
          <LateScreen
            key={page.id}
            screen={legalDocumentScreen}
            onBack={closePage}
            props={{ documentId: page.id, onBack: closePage }}
          />
        )}
      </PushedScreen>
      {isWelcoming && (
        <View style={styles.curtain}>
          <AuthPostLoginReveal active={welcome.step === 'revealing'} onDone={welcome.finishSignIn} />
          {welcome.step === 'entering' && <Waiting />}
        </View>
      )}
    </View>
  );
}

/**
 * Keeps the gate apart from the form: SignIn's hooks first run when loading is over, and if
 * loading became true again, SignIn would unmount and lose its state.
 */
export function AuthScreen({ onDismiss, ...rest }: AuthScreenProps) {
  const { configured, loading } = useAuth();
  const { setActiveTab } = useTabNavigation();
  const handleBack = onDismiss ?? (() => setActiveTab('home'));
  // Checked before loading, so without configuration the notice and a way back appear even if
  // loading is still true.
  if (!configured) {
    return (
      <AuthExperienceShell brandCopy={false} toolbar={<AuthBackButton shape="round" onPress={handleBack} />}>
        <LateConfigNotice blockingOnly />
      </AuthExperienceShell>
    );
  }
  return loading ? <Waiting /> : <SignIn {...rest} onDismiss={handleBack} />;
}

const styles = StyleSheet.create({
  // A pushed screen waits off screen, and the window must not scroll to it.
  canvas: { flex: 1, overflow: 'hidden', backgroundColor: AUTH_XP.black },
  // The reveal fades to black, not to the form.
  curtain: { position: 'absolute', inset: 0, zIndex: 30, backgroundColor: AUTH_XP.black },
});
