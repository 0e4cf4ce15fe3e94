/*
 * Invites a visitor to sign up, with a link to the sign-in form for existing members. It holds no
 * state: both choices go to the parent's callbacks, and the brand name is inserted into the
 * translated button label.
 */
import { BRAND } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { AuthButton } from '@/kits/auth/AuthButton';
import { AuthHeading } from '@/kits/auth/AuthHeading';
import { AuthLink } from '@/kits/auth/AuthLink';

export function SignupTeaser({ onSignup, onLogin }: { onSignup: () => void; onLogin: () => void }) {
  const { t } = useTranslation();
  return (
    <>
      <AuthHeading title={t('auth.experience.signupTitle')} subtitle={t('auth.experience.signupSub')} />
      <AuthButton label={t('auth.signupCta', { brand: BRAND.name })} onPress={onSignup} />
      <AuthLink leading={t('auth.alreadyMember')} label={t('auth.login')} align="center" onPress={onLogin} />
    </>
  );
}
