/*
 * Asks for an address, sends a reset link to it, then replaces the form with a confirmation. The
 * state lives in useForgotPassword, whose sentTo value picks the view: empty shows the form, an
 * address shows the confirmation with its countdown. From there startOver leads back to the form
 * once the wait is over, and onBack leaves from either view.
 */
import { useTranslation } from '@/i18n/LocaleProvider';
import { AuthBackButton } from '@/kits/auth/AuthBackButton';
import { AuthButton } from '@/kits/auth/AuthButton';
import { AuthError } from '@/kits/auth/AuthError';
import { AuthExperienceShell } from '@/kits/auth/AuthExperienceShell';
import { AuthHeading } from '@/kits/auth/AuthHeading';
import { AuthInput } from '@/kits/auth/AuthInput';
import { AuthLink } from '@/kits/auth/AuthLink';
import { EMAIL_FIELD } from './components/emailField';
import { useForgotPassword } from './useForgotPassword';

interface Props {
  /**
   * Prefills the field, for instance with what was typed in the sign-in form. Later edits go
   * through typeEmail.
   */
  initialEmail?: string;
  onBack: () => void;
}

export function ForgotPasswordScreen({ initialEmail = '', onBack }: Props) {
  const { t } = useTranslation();
  const request = useForgotPassword(initialEmail);
  // The fieldError value is a translation key and is translated during rendering, whereas
  // request.message is shown as it comes. The sentTo address is inserted into the confirmation
  // text.
  const { fieldError, sentTo, secondsLeft } = request;
  // Drives the label, the muted look and the disabled state together, so they can't disagree: at
  // 45 the link counts down and ignores presses, at 0 it offers to resend.
  const mustWait = secondsLeft > 0;

  return (
    <AuthExperienceShell brandCopy={false} toolbar={<AuthBackButton onPress={onBack} />}>
      {sentTo ? (
        <>
          <AuthHeading
            large
            title={t('auth.forgot.sentTitle')}
            subtitle={t('auth.forgot.sentBody', { email: sentTo })}
          />
          <AuthButton label={t('auth.forgot.backLogin')} onPress={onBack} />
          <AuthLink
            label={mustWait ? t('auth.forgot.resendCooldown', { seconds: secondsLeft }) : t('auth.forgot.resend')}
            align="center"
            muted={mustWait}
            disabled={mustWait}
            onPress={request.startOver}
          />
        </>
      ) : (
        <>
          <AuthHeading large title={t('auth.forgot.title')} subtitle={t('auth.forgot.sub')} />
          <AuthError message={request.message} onDismiss={request.clearMessage} />
          <AuthInput
            {...EMAIL_FIELD}
            label={t('auth.email')}
            value={request.email}
            error={fieldError && t(fieldError)}
            enterKeyHint="send"
            onChangeText={request.typeEmail}
            onSubmitEditing={() => request.send()}
          />
          <AuthButton label={t('auth.forgot.cta')} loading={request.isSending} onPress={request.send} />
          <AuthLink label={t('auth.forgot.backLogin')} align="center" muted onPress={onBack} />
        </>
      )}
    </AuthExperienceShell>
  );
}
