/*
 * Lets a health professional pick one specialty from a list of cards. A press stores the id in the
 * form, and the card whose id matches is shown as selected. The practice page later uses the same
 * id to find its questions.
 */
import { StyleSheet, View } from 'react-native';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { getMedicalSpecialtyConfigs } from '../catalog/medicalSpecialties';
import { ChoiceCard } from '../controls/ChoiceCard';
import { ChoiceField } from '../controls/ChoiceField';
import { getStepMetaForRole } from '../copy/roleCopy';
import { StepPage, type StepProps } from './StepPage';

export function SignupMedicalSpecialtyStep({ form, onBack }: StepProps) {
  const { t } = useTranslation();
  // Kept in a variable because the page's heading and the label of the choice both come from it.
  const meta = getStepMetaForRole('medical_specialty', t);
  return (
    <StepPage form={form} onBack={onBack} meta={meta}>
      <ChoiceField isSingle label={meta.stepName} error={form.fieldErrors.medicalSpecialty}>
        <View style={styles.list}>
          {getMedicalSpecialtyConfigs(t).map(({ id, shortLabel, label, tagline }) => (
            <ChoiceCard
              key={id}
              tag={shortLabel}
              label={label}
              hint={tagline}
              selected={form.medicalSpecialty === id}
              onPress={() => form.setMedicalSpecialty(id)}
            />
          ))}
        </View>
      </ChoiceField>
    </StepPage>
  );
}

const styles = StyleSheet.create({ list: { gap: spacing.sm } });
