/*
 * Lays out the sign-in form: heading, message, optional biometric button, e-mail, password,
 * remember options and the main button, followed by whatever the caller adds. Values and actions
 * come from the form object, which the caller creates with useLoginForm, so this component can
 * unmount without losing them. The keyboard leads from the e-mail to the password and from there
 * to handleLogin, the same action as the main button.
 */
import { type ReactNode, useRef } from 'react';
import type { FieldHandle } from '@/design/field/Field';
import { useTranslation } from '@/i18n/LocaleProvider';
import { AuthButton } from '@/kits/auth/AuthButton';
import { AuthError } from '@/kits/auth/AuthError';
import { AuthHeading } from '@/kits/auth/AuthHeading';
import { AuthInput } from '@/kits/auth/AuthInput';
import { AuthLink } from '@/kits/auth/AuthLink';
import { lateComponent } from '@/navigation/lateComponent';
import type { LoginCopy } from '../loginCopy';
import { AuthRememberRow } from '../quickLogin/AuthRememberRow';
import type { LoginFormState } from '../useLoginForm';
import { EMAIL_FIELD } from './emailField';

// Lazy, because browsers never show it.
const quickButton = lateComponent(() =>
  import('../quickLogin/AuthBiometricButton').then(({ AuthBiometricButton }) => AuthBiometricButton),
);

interface Props {
  /**
   * Owned by the caller, which can also write to it: the message shown here may come from another
   * sign-in method placed in children.
   */
  form: LoginFormState;
  copy: LoginCopy;
  onForgotPassword: () => void;
  /** The other sign-in methods, below the main button. */
  children?: ReactNode;
}

export function LoginForm({ form, copy, onForgotPassword, children }: Props) {
  const { t } = useTranslation();
  // The result of field is spread after EMAIL_FIELD, so it wins for any name they share. Props
  // written after both spreads win over either.
  const { quickLogin, field, handleLogin, isSigningIn } = form;
  // The biometric button needs both canQuickLogin and a savedEmail, as it displays that address.
  const { canQuickLogin, savedEmail, biometricLabel } = quickLogin;
  // The component may be missing while its code loads, so the form renders without the button and
  // gains it on arrival. The condition is tested again in the markup because a loaded component
  // doesn't mean that quick sign-in is still possible.
  const { Component: QuickButton } = quickButton.useArrival(canQuickLogin);
  // Lets the "next" key of the e-mail field move the focus here. The password field sets
  // blurOnSubmit to false, so it keeps the focus after submission and a wrong password can be
  // corrected at once.
  const passwordInput = useRef<FieldHandle>(null);
  return (
    <>
      <AuthHeading kicker={copy.kicker} title={copy.title} subtitle={copy.subtitle} />
      <AuthError message={form.message} onDismiss={() => form.setMessage(undefined)} />
      {QuickButton && canQuickLogin && savedEmail ? (
        <QuickButton
          email={savedEmail}
          biometricLabel={biometricLabel}
          loading={form.isBiometricBusy || isSigningIn}
          onPress={form.handleBiometricLogin}
        />
      ) : null}
      <AuthInput
        {...EMAIL_FIELD}
        {...field('email')}
        label={t('auth.email')}
        enterKeyHint="next"
        onSubmitEditing={() => passwordInput.current?.focus()}
      />
      <AuthInput
        {...field('password')}
        ref={passwordInput}
        label={t('auth.password')}
        icon="lock"
        placeholder="••••••••"
        secureToggle
        autoCapitalize="none"
        autoComplete="current-password"
        textContentType="password"
        enterKeyHint="go"
        blurOnSubmit={false}
        onSubmitEditing={() => handleLogin()}
      />
      <AuthRememberRow
        rememberMe={quickLogin.rememberMe}
        onRememberMeChange={quickLogin.setRememberMe}
        biometricEnabled={quickLogin.biometricEnabled}
        onBiometricChange={quickLogin.setBiometricEnabled}
        biometricLabel={biometricLabel}
        biometricAvailable={quickLogin.biometricAvailable}
      />
      <AuthLink label={t('auth.forgotPassword')} align="right" muted onPress={onForgotPassword} />
      <AuthButton label={copy.button} loading={isSigningIn} onPress={handleLogin} />
      {children}
    </>
  );
}
