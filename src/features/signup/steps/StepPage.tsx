import type { ReactNode } from 'react';
import { useTranslation } from '@/i18n/LocaleProvider';
import { AuthButton } from '@/kits/auth/AuthButton';
import { AuthError } from '@/kits/auth/AuthError';
import { HintBox } from '../controls/HintBox';
import type { SignupStepMeta } from '../copy/signupCopy';
import type { SignupFormState } from '../form/useSignupForm';
import { SignupStepLayout } from '../SignupStepLayout';

export interface StepProps {
  form: SignupFormState;
  /** Left out once the account exists. */
  onBack?: () => void;
}

interface Props extends StepProps {
  meta: SignupStepMeta;
  hint?: string;
  continueLabel?: string;
  children?: ReactNode;
}

/** A page of the form: its head, whatever went wrong, its fields, and the button that checks them and goes on. */
export function StepPage({ form, onBack, meta, hint, continueLabel, children }: Props) {
  const { t } = useTranslation();
  return (
    <SignupStepLayout
      stepIndex={form.pageIndex}
      stepTotal={form.steps.length}
      stepName={meta.stepName ?? form.stepLabel}
      title={meta.title}
      subtitle={meta.subtitle}
      onBack={onBack}
      footer={
        <>
          {/* Beside the button that failed: the top of a long page may be out of sight. */}
          <AuthError message={form.error} onDismiss={() => form.setError(undefined)} />
          <AuthButton
            label={continueLabel ?? t('signup.form.continue')}
            loading={form.loading}
            onPress={form.advanceFromCurrentPage}
          />
        </>
      }
    >
      {hint ? <HintBox>{hint}</HintBox> : null}
      {children}
    </SignupStepLayout>
  );
}
