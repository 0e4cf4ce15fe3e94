/*
 * Serves several roles with one component, taking the fields and texts from STAFF_PAGES by page
 * id. The heading comes from metaOf, the inputs write to the shared form, and StepPage supplies
 * the frame and the button.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/LocaleProvider';
import type { Translate } from '@/i18n/translate';
import { AuthTextField } from '@/kits/auth/AuthTextField';
import { getProStepMeta } from '../copy/proCopy';
import { getStepMetaForRole } from '../copy/roleCopy';
import { getSanteStepMeta } from '../copy/santeCopy';
import type { SignupStepMeta } from '../copy/signupCopy';
import type { SignupFormState } from '../form/useSignupForm';
import { CityField, DepartmentField } from './PlaceFields';
import { StepPage, type StepProps } from './StepPage';
import { STAFF_PAGES, type StaffPage, type StaffPageId } from './staffPages';

/**
 * The order matters: 'staff' has its own heading whatever the product, and isSanteProduct is
 * tested before isProProduct. For 'coach_pro' with neither flag set, getStepMetaForRole gives the
 * heading.
 */
function metaOf(page: StaffPageId, form: SignupFormState, t: Translate): SignupStepMeta {
  if (page === 'staff')
    return { title: 'Où habitez-vous ?', subtitle: t('signup.staff.default'), stepName: t('signup.page.location') };
  if (form.isSanteProduct) return getSanteStepMeta(page, t);
  return form.isProProduct ? getProStepMeta(page, t) : getStepMetaForRole(page, t);
}

/** The professional page of a role: what it must name, and where it works. */
export function SignupStaffStep({ form, onBack, page }: StepProps & { page: StaffPageId }) {
  const { t } = useTranslation();
  // The StaffPage annotation allows keys that some entries lack to be read: 'staff' has no own and
  // no hint, so both are undefined and their parts are not drawn.
  const { hint, own, cityLabel, cityPlaceholder, department, isDepartmentRequired }: StaffPage = STAFF_PAGES[page];
  return (
    <StepPage form={form} onBack={onBack} meta={metaOf(page, form, t)} hint={hint && t(hint)}>
      <View>
        {own && (
          <AuthTextField
            label={t(own.label)}
            icon={own.icon}
            placeholder={t(own.placeholder)}
            {...form.field(own.field)}
          />
        )}
        <CityField form={form} label={t(cityLabel)} placeholder={t(cityPlaceholder)} />
        {department && <DepartmentField form={form} placeholder={t(department)} isRequired={isDepartmentRequired} />}
      </View>
    </StepPage>
  );
}
