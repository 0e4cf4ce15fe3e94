/*
 * Asks for the guardian's name, e-mail and consent, all kept in the signup form. The wording is
 * settled first, from the product line, the app space and the gender, and is then handed to
 * StepPage, which frames the fields. The two text inputs are bound through form.field, while the
 * consent goes through its own value and setter.
 */
import { View } from 'react-native';
import { isUnderU13AppSpace } from '@/core/lines/appSpaces';
import { useTranslation } from '@/i18n/LocaleProvider';
import { AuthTextField } from '@/kits/auth/AuthTextField';
import { CheckRow } from '../controls/CheckRow';
import { HintBox, HintText } from '../controls/HintBox';
import { getPlayerStepMeta } from '../copy/lineCopy';
import { StepPage, type StepProps } from './StepPage';

/** A minor names the guardian, who then gets an account of their own. */
export function SignupParentalStep({ form, onBack }: StepProps) {
  const { t } = useTranslation();
  const meta = getPlayerStepMeta(form.productLine, 'family', t);
  // An under-13 space swaps the subtitle alone. Spreading meta before subtitle in the JSX keeps
  // the rest of the family heading.
  const subtitle = isUnderU13AppSpace(form.appSpace) ? t('signup.parental.u13Subtitle') : meta.subtitle;
  // Any gender value but 'women' takes the masculine wording, for the players and for the consent.
  const isWoman = form.gender === 'women';
  const players = t(isWoman ? 'signup.parental.playersWoman' : 'signup.parental.playersMan');
  const consent = t(isWoman ? 'signup.form.guardianConsentWoman' : 'signup.form.guardianConsentMan');
  // The CheckRow and the text inside it both change this one value, so a tap on the sentence flips
  // it too.
  const { guardianConsent, setGuardianConsent } = form;
  return (
    <StepPage form={form} onBack={onBack} meta={{ ...meta, subtitle }}>
      <HintBox title={t('signup.parental.protectionTitle')}>
        <HintText>{t('signup.parental.protectionBody', { players })}</HintText>
        <HintText>
          Un compte Parent indépendant sera créé avec cet e-mail. Le parent recevra un lien pour définir son mot de
          passe et accéder au portail Famille.
        </HintText>
      </HintBox>
      <View>
        <AuthTextField
          label={t('signup.form.guardianName')}
          icon="person"
          placeholder={t('signup.form.guardianPlaceholder')}
          autoCapitalize="words"
          {...form.field('guardianName')}
        />
        <AuthTextField
          label={t('signup.form.guardianEmail')}
          icon="mail"
          kind="email"
          placeholder={t('signup.form.guardianEmailPlaceholder')}
          {...form.field('guardianEmail')}
        />
      </View>
      <CheckRow
        label={consent}
        checked={guardianConsent}
        onChange={setGuardianConsent}
        error={form.fieldErrors.guardianConsent}
      >
        <HintText onPress={() => setGuardianConsent(!guardianConsent)}>{consent}</HintText>
      </CheckRow>
    </StepPage>
  );
}
