/*
 * Collects a password and the agreement to the legal terms, or the agreement alone when
 * isOAuthCompletion is set. SignupSecurityStep picks the heading, the button label and the fields
 * from the form's flags. The password and the acceptance live in that form, which StepPage's
 * button then advances. A tapped legal document is tried on the web first and otherwise shown by
 * the caller.
 */
import { StyleSheet, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import type { LegalDocumentId } from '@/features/legal/legalMeta';
import { legalWebUrl } from '@/features/legal/legalMeta';
import { useTranslation } from '@/i18n/LocaleProvider';
import type { MessageKey } from '@/i18n/translate';
import { AuthTextField } from '@/kits/auth/AuthTextField';
import { AUTH_XP } from '@/kits/auth/authLook';
import { LegalSentence } from '@/kits/auth/LegalSentence';
import { StaggerReveal } from '@/motion/StaggerReveal';
import { openLink } from '@/platform/links';
import { CheckRow } from '../controls/CheckRow';
import { SignupPasswordStrengthBar } from '../controls/SignupPasswordStrengthBar';
import { getAccountStepMeta } from '../copy/lineCopy';
import type { SignupFormState } from '../form/useSignupForm';
import { getPasswordStrength, SIGNUP_PASSWORD_MIN } from '../validation/passwordRules';
import { StepPage, type StepProps } from './StepPage';

/**
 * Opens the consent sentence both in the CheckRow's label and in LegalSentence. The label spells
 * the sentence out to its end, so a change to "et la" or to "Korvel." belongs in both places.
 */
const CONSENT = 'Je certifie l’exactitude des informations et j’accepte les';

interface Props extends StepProps {
  /** Shows the document inside the application, where no web site has it. */
  onShowLegal: (document: LegalDocumentId) => void;
}

/**
 * The first match wins: an OAuth completion reads signup.form.finalize whatever its product, and a
 * form with both isProPlayerSignup and isProProduct set reads signup.form.createProPlayer. With no
 * flag set it ends at signup.form.createAccount.
 */
function createKey(form: SignupFormState): MessageKey {
  if (form.isOAuthCompletion) return 'signup.form.finalize';
  if (form.isSanteProduct) return 'signup.form.createSante';
  if (form.isProPlayerSignup) return 'signup.form.createProPlayer';
  if (form.isProProduct) return 'signup.form.createPro';
  return form.isAmateurProduct ? 'signup.form.createAmateur' : 'signup.form.createAccount';
}

function PasswordFields({ form }: Pick<StepProps, 'form'>) {
  const { t } = useTranslation();
  const { password } = form;
  // Computed for an empty password too, but the bar waits for a first character. Once the field
  // has an error the rules line gives way, while the bar stays.
  const strength = getPasswordStrength(password);
  return (
    <View>
      <StaggerReveal index={0}>
        <AuthTextField
          label={t('signup.security.password')}
          icon="lock"
          placeholder={t('signup.security.passwordPlaceholder', { min: SIGNUP_PASSWORD_MIN })}
          secureToggle
          autoCapitalize="none"
          autoComplete="new-password"
          {...form.field('password')}
        />
      </StaggerReveal>
      {password !== '' && (
        <SignupPasswordStrengthBar
          level={strength.level}
          label={t('signup.security.passwordStrength', { label: strength.label })}
        />
      )}
      {password !== '' && !form.fieldErrors.password && (
        <KorvelText style={styles.rules}>{t('signup.security.passwordRules')}</KorvelText>
      )}
      <StaggerReveal index={1}>
        <AuthTextField
          label={t('signup.security.confirmPassword')}
          icon="lock"
          placeholder={t('signup.form.repeatPassword')}
          secureToggle
          autoCapitalize="none"
          autoComplete="new-password"
          {...form.field('confirmPassword')}
        />
      </StaggerReveal>
    </View>
  );
}

export function SignupSecurityStep({ form, onBack, onShowLegal }: Props) {
  const { t } = useTranslation();
  const { acceptedTerms, setAcceptedTerms, isOAuthCompletion } = form;
  const meta = isOAuthCompletion
    ? { title: t('signup.security.oauth.title'), subtitle: t('signup.security.oauth.subtitle') }
    : getAccountStepMeta(form.productLine, 'security', t);

  // The fallback is decided after openLink resolves: a truthy result ends here, a falsy one passes
  // the same document to onShowLegal. The caller discards the promise with void, so nothing waits
  // for the outcome.
  async function openLegal(document: LegalDocumentId): Promise<void> {
    if (!(await openLink(legalWebUrl(document)))) onShowLegal(document);
  }

  // Unless form.isCreatedNext is set, continueLabel is undefined and StepPage falls back to
  // signup.form.continue.
  return (
    <StepPage
      form={form}
      onBack={onBack}
      meta={meta}
      continueLabel={form.isCreatedNext ? t(createKey(form)) : undefined}
    >
      {!isOAuthCompletion && <PasswordFields form={form} />}
      <CheckRow
        label={`${CONSENT} CGU et la politique de confidentialité Korvel.`}
        checked={acceptedTerms}
        onChange={setAcceptedTerms}
        error={form.fieldErrors.acceptedTerms}
      >
        <LegalSentence
          lead={CONSENT}
          and="et la"
          end=" Korvel."
          onOpen={document => void openLegal(document)}
          onLead={() => setAcceptedTerms(!acceptedTerms)}
        />
      </CheckRow>
    </StepPage>
  );
}

const styles = StyleSheet.create({
  rules: { marginTop: -4, marginBottom: 16, color: AUTH_XP.textMuted, fontSize: 12, lineHeight: 17 },
});
