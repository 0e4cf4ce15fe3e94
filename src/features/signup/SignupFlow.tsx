import type { ProductLine } from '@/core/lines/productLines';
import type { UserRole } from '@/core/roles';
import { AuthBackButton } from '@/features/sign-in/kit/AuthBackButton';
import { AuthButton } from '@/features/sign-in/kit/AuthButton';
import { AuthExperienceShell } from '@/features/sign-in/kit/AuthExperienceShell';
import { AuthHeading } from '@/features/sign-in/kit/AuthHeading';
import { useTranslation } from '@/i18n/LocaleProvider';

export interface SignupFlowProps {
  productLine?: ProductLine;
  initialRole?: UserRole;
  /** These two come from a Google account that has no record yet. */
  initialEmail?: string;
  initialDisplayName?: string;
  /** The visitor backs out before the account exists. */
  onClose: () => void;
  /** The account and its record exist. */
  onComplete: () => void;
}

/** It creates no account yet, and says so. */
export function SignupFlow({ onClose }: SignupFlowProps) {
  const { t } = useTranslation();
  return (
    <AuthExperienceShell toolbar={<AuthBackButton onPress={onClose} />}>
      <AuthHeading
        large
        title={t('auth.createAccount')}
        subtitle="La création de compte arrive dans la prochaine version de Korvel."
      />
      <AuthButton label={t('auth.forgot.backLogin')} onPress={onClose} />
    </AuthExperienceShell>
  );
}
