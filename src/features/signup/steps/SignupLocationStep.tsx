/*
 * Asks a player for city and department, the two fields that the form's checks judge on the
 * 'location' page.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/LocaleProvider';
import { getPlayerStepMeta } from '../copy/lineCopy';
import { CityField, DepartmentField } from './PlaceFields';
import { StepPage, type StepProps } from './StepPage';

/**
 * The department keeps its optional label here, since isRequired is left out.
 */
export function SignupLocationStep({ form, onBack }: StepProps) {
  const { t } = useTranslation();
  return (
    <StepPage form={form} onBack={onBack} meta={getPlayerStepMeta(form.productLine, 'location', t)}>
      <View>
        <CityField form={form} label={t('signup.form.cityRequired')} placeholder={t('signup.form.cityPlaceholder')} />
        <DepartmentField form={form} placeholder={t('signup.form.deptPlaceholderShort')} />
      </View>
    </StepPage>
  );
}
