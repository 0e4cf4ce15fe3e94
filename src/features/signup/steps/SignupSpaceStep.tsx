/*
 * Lets a player pick a gender, where the form asks for one, and then one app space from groups
 * that depend on that gender. Each press writes to the form, and the next render rebuilds the
 * groups and marks the cards from it.
 */
import { StyleSheet, View } from 'react-native';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { getAppSpaceGroups } from '../catalog/appSpaceChoices';
import { ChoiceCard } from '../controls/ChoiceCard';
import { ChoiceField } from '../controls/ChoiceField';
import { getPlayerStepMeta } from '../copy/lineCopy';
import { StepPage, type StepProps } from './StepPage';

/**
 * Gives the display order of the cards. With as const the values stay literal, so the keys built
 * from them, such as signup.form.gender.men, are checked as message keys.
 */
const GENDERS = ['men', 'women'] as const;

/** The player's gender, and the football space that goes with it. */
export function SignupSpaceStep({ form, onBack }: StepProps) {
  const { t } = useTranslation();
  // Where the gender is not asked, form.gender is passed over and the groups for 'men' are shown.
  const groups = getAppSpaceGroups(form.isGenderAsked ? form.gender : 'men', t);
  // A card looks selected only once its touched flag is set, so a value the form already holds
  // does not pass for the person's choice. The groups share one appSpace value, hence its error
  // appears once, under the first of them.
  return (
    <StepPage form={form} onBack={onBack} meta={getPlayerStepMeta(form.productLine, 'space', t)}>
      {form.isGenderAsked && (
        <ChoiceField isSingle label={t('signup.form.gender.title')} error={form.fieldErrors.gender}>
          <View style={styles.pair}>
            {GENDERS.map(gender => (
              <ChoiceCard
                key={gender}
                label={t(`signup.form.gender.${gender}`)}
                selected={form.genderTouched && form.gender === gender}
                onPress={() => form.setGender(gender)}
                style={styles.half}
              />
            ))}
          </View>
        </ChoiceField>
      )}
      {groups.map((group, index) => (
        <ChoiceField
          key={group.id}
          isSingle
          label={group.label}
          error={index === 0 ? form.fieldErrors.appSpace : undefined}
        >
          <View style={styles.list}>
            {group.options.map(option => (
              <ChoiceCard
                key={option.id}
                label={option.label}
                hint={option.hint}
                selected={form.spaceTouched && form.appSpace === option.id}
                onPress={() => form.setAppSpace(option.id)}
              />
            ))}
          </View>
        </ChoiceField>
      ))}
    </StepPage>
  );
}

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: spacing.sm },
  half: { flex: 1 },
  list: { gap: spacing.sm },
});
