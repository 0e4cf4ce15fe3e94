/*
 * Provides the city and department inputs that several sign-up pages share. Value, error and
 * change handler come from form.field, so both write straight into the one form and keep no state.
 */
import { useTranslation } from '@/i18n/LocaleProvider';
import { AuthTextField } from '@/kits/auth/AuthTextField';
import type { StepProps } from './StepPage';

interface Props extends Pick<StepProps, 'form'> {
  placeholder: string;
}

export const CityField = ({ form, label, placeholder }: Props & { label: string }) => (
  <AuthTextField
    label={label}
    icon="location"
    placeholder={placeholder}
    autoCapitalize="words"
    {...form.field('city')}
  />
);

/**
 * isRequired changes the label alone; whether a blank is refused is up to the page's checks.
 */
export function DepartmentField({ form, placeholder, isRequired = false }: Props & { isRequired?: boolean }) {
  const { t } = useTranslation();
  return (
    <AuthTextField
      label={t(isRequired ? 'signup.form.departmentRequired' : 'signup.form.departmentOptional')}
      icon="location"
      placeholder={placeholder}
      autoCapitalize="characters"
      {...form.field('department')}
    />
  );
}
