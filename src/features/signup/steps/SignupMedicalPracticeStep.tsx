/*
 * Asks a health professional for the focus of the practice, its place and a booking username. The
 * specialty chosen earlier decides the heading, the hint and the focus options, so that answer
 * must be in the form before this page makes sense. A box in between leads to the booking service,
 * where the username comes from.
 */
import { View } from 'react-native';
import { useTranslation } from '@/i18n/LocaleProvider';
import { AuthLink } from '@/kits/auth/AuthLink';
import { AuthTextField } from '@/kits/auth/AuthTextField';
import { getMedicalConfigById, getMedicalPracticeMetaById } from '../catalog/medicalSpecialties';
import { HintBox, HintText } from '../controls/HintBox';
import { SignupOptionPicker } from '../controls/SignupOptionPicker';
import { BOOKING_SERVICE_NAME, openBookingServiceSignup } from '../validation/bookingLink';
import { CityField, DepartmentField } from './PlaceFields';
import { StepPage, type StepProps } from './StepPage';

export function SignupMedicalPracticeStep({ form, onBack }: StepProps) {
  const { t } = useTranslation();
  // Looked up again at each render, so going back and choosing another specialty changes the
  // label, options and hint here.
  const { practiceFocusLabel, practiceFocusOptions, practiceHint } = getMedicalConfigById(form.medicalSpecialty, t);
  // A failure to open the booking service is swallowed, which leaves the page as it was. The
  // username can still be typed by hand.
  return (
    <StepPage
      form={form}
      onBack={onBack}
      meta={getMedicalPracticeMetaById(form.medicalSpecialty, t)}
      hint={practiceHint}
    >
      <SignupOptionPicker
        label={practiceFocusLabel}
        options={practiceFocusOptions}
        value={form.medicalPracticeFocus}
        onChange={form.setMedicalPracticeFocus}
        error={form.fieldErrors.medicalPracticeFocus}
      />
      <View>
        <CityField
          form={form}
          label={t('signup.form.cityPractice')}
          placeholder={t('signup.form.cityPracticePlaceholder')}
        />
        <DepartmentField form={form} placeholder={t('signup.form.deptPlaceholderShort')} />
      </View>
      <HintBox>
        <HintText>{`Créez (ou connectez) votre compte ${BOOKING_SERVICE_NAME}. C’est votre agenda public pour les téléconsultations. Les sportifs réservent sans compte ${BOOKING_SERVICE_NAME}, depuis votre profil Korvel.`}</HintText>
        <AuthLink
          label={`Ouvrir l’inscription ${BOOKING_SERVICE_NAME} →`}
          onPress={() => void openBookingServiceSignup().catch(() => undefined)}
        />
      </HintBox>
      <AuthTextField
        label={`Username ${BOOKING_SERVICE_NAME}`}
        icon="globe"
        kind="url"
        placeholder="ex. cabinet-martin-kine"
        {...form.field('bookingUsername')}
      />
    </StepPage>
  );
}
