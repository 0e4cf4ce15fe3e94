import type { ProductLine } from '@/core/lines/productLines';
import type { UserRole } from '@/core/roles';
import { useTranslation } from '@/i18n/LocaleProvider';
import { AuthBackButton } from '@/kits/auth/AuthBackButton';
import { AuthButton } from '@/kits/auth/AuthButton';
import { AuthExperienceShell } from '@/kits/auth/AuthExperienceShell';
import { AuthHeading } from '@/kits/auth/AuthHeading';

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
