import { useTranslation } from '@/i18n/LocaleProvider';
import { EMAIL_FIELD } from './components/emailField';
import { AuthBackButton } from './kit/AuthBackButton';
import { AuthButton } from './kit/AuthButton';
import { AuthError } from './kit/AuthError';
import { AuthExperienceShell } from './kit/AuthExperienceShell';
import { AuthHeading } from './kit/AuthHeading';
import { AuthInput } from './kit/AuthInput';
import { AuthLink } from './kit/AuthLink';
import { useForgotPassword } from './useForgotPassword';

interface Props {
  initialEmail?: string;
  onBack: () => void;
}

export function ForgotPasswordScreen({ initialEmail = '', onBack }: Props) {
  const { t } = useTranslation();
  const request = useForgotPassword(initialEmail);
  const { fieldError, sentTo, secondsLeft } = request;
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
