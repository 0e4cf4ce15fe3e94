/*
 * Gathers a player's position, category, level and birth date, and reacts to what the form already
 * holds. A mismatch between age and app space brings up a banner whose action changes the space,
 * and a valid birth date is followed by its age group. A category that is not among the allowed
 * ones is cleared by an effect.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { APP_SPACE_LABELS, isUnderU13AppSpace } from '@/core/lines/appSpaces';
import { PLAYER_LEVELS, PLAYER_POSITIONS } from '@/core/spaces/footballCategories';
import { accentInk } from '@/design/colour';
import { KorvelErrorBanner } from '@/design/KorvelErrorBanner';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { isValidPlayerBirthDate, JOUEUR_UNIVERSE_LABELS } from '@/kits/player/identity/joueurBirthAge';
import { suggestAppSpaceFromAge, suggestFeminineAppSpaceFromAge } from '../catalog/appSpaceChoices';
import { SignupBirthDate } from '../controls/SignupBirthDate';
import { SignupOptionPicker } from '../controls/SignupOptionPicker';
import { getPlayerStepMeta } from '../copy/lineCopy';
import { useSignupFlowTheme } from '../theme/signupFlowTheme';
import { StepPage, type StepProps } from './StepPage';

type FormProps = Pick<StepProps, 'form'>;

/** Offers the space that admits the player's age. */
function AgeMismatch({ form }: FormProps) {
  const { t } = useTranslation();
  // The default of 0 covers an age not yet known: it fails the test below, so no banner appears.
  const { ageSpaceMismatch, parsedAge = 0, gender, setAppSpace } = form;
  // With a mismatch set, an age of 4 returns null, while 12 goes on to the banner.
  if (!ageSpaceMismatch || parsedAge < 5) return null;
  // The function is chosen first, then called with the age. For 'women' and 12 this is
  // suggestFeminineAppSpaceFromAge(12), and its result serves both the button label and
  // setAppSpace, so the two agree.
  const suggested = (gender === 'women' ? suggestFeminineAppSpaceFromAge : suggestAppSpaceFromAge)(parsedAge);
  return (
    <KorvelErrorBanner
      variant="warning"
      message={ageSpaceMismatch}
      actionLabel={t('signup.sport.switchSpace', { space: APP_SPACE_LABELS[suggested] })}
      onAction={() => setAppSpace(suggested)}
    />
  );
}

/** What the birth date leads to. */
function Consequences({ form }: FormProps) {
  const { colors } = useSignupFlowTheme();
  const birth = isValidPlayerBirthDate(form.birthDateIso);
  // False while the date is not valid, in which case React draws nothing for it; ageGroup is read
  // only after birth.ok holds.
  const universe = birth.ok && JOUEUR_UNIVERSE_LABELS[birth.ageGroup];
  const line = (text: string) => <KorvelText style={[styles.note, { color: colors.statusBusy }]}>{text}</KorvelText>;
  // The View is rendered even when empty, so the status region is in place before a line appears
  // in it. Either condition is enough for the family note: an under-13 space shows it before a
  // birth date makes the player a minor.
  return (
    <View role="status">
      {universe && line(`${universe.title} · ${universe.range}`)}
      {(form.isMinor || isUnderU13AppSpace(form.appSpace)) && line('Étape « Famille » prévue ensuite.')}
    </View>
  );
}

export function SignupSportStep({ form, onBack }: StepProps) {
  const { t } = useTranslation();
  const { colors } = useSignupFlowTheme();
  const { category, allowedCategories, setCategory } = form;
  // An empty category is not stale. Were it counted, clearing would leave isStale true, and the
  // effect would not run again for a later category that drops out of the list.
  const isStale = category !== '' && !allowedCategories.includes(category);
  useEffect(() => {
    if (isStale) setCategory('');
  }, [isStale, setCategory]);

  return (
    <StepPage form={form} onBack={onBack} meta={getPlayerStepMeta(form.productLine, 'sport', t)}>
      <AgeMismatch form={form} />
      <SignupOptionPicker
        label={t('signup.form.position')}
        options={PLAYER_POSITIONS}
        value={form.position}
        onChange={form.setPosition}
        error={form.fieldErrors.position}
      />
      <SignupOptionPicker
        label={t('signup.form.category')}
        options={allowedCategories}
        value={category}
        onChange={setCategory}
        error={form.fieldErrors.category}
      />
      <SignupOptionPicker
        label={t('signup.form.level')}
        options={PLAYER_LEVELS}
        value={form.level}
        onChange={form.setLevel}
        error={form.fieldErrors.level}
      />
      <SignupBirthDate
        form={form}
        accent={accentInk(colors.accent, colors)}
        hint="L’univers (-13 / ado / 18+) évolue automatiquement à chaque anniversaire."
      />
      <Consequences form={form} />
    </StepPage>
  );
}

const styles = StyleSheet.create({
  note: { marginBottom: spacing.xs, fontSize: 13, lineHeight: 18, fontWeight: '600' },
});
