/*
 * Draws the first page of a sign-up: name, email and referral code, with a role picker where the
 * line has several roles. The form holds all answers and errors, and this page only binds inputs
 * to it. Two errors come with a way out: a taken email offers signing in, and a birth date refused
 * as too young offers going on as a player.
 */
import { StyleSheet, View } from 'react-native';
import { rolesForProductLine } from '@/core/lines/lineRoles';
import { KorvelText } from '@/design/KorvelText';
import { useTranslation } from '@/i18n/LocaleProvider';
import { AuthLink } from '@/kits/auth/AuthLink';
import { AuthTextField } from '@/kits/auth/AuthTextField';
import { AUTH_XP } from '@/kits/auth/authLook';
import { StaggerReveal } from '@/motion/StaggerReveal';
import { AuthRolePicker } from '../controls/AuthRolePicker';
import { SignupBirthDate } from '../controls/SignupBirthDate';
import { getAccountStepMeta } from '../copy/lineCopy';
import { ADULTS_ONLY } from '../validation/pageRules';
import { StepPage, type StepProps } from './StepPage';

/**
 * Shown when the form was opened with an initial password, which is how it knows a resumed
 * sign-up.
 */
const RESUMED = 'Votre inscription n’était pas terminée. Votre email et votre mot de passe sont déjà remplis.';

/**
 * The negative top margin of its style draws the text up to the field it explains.
 */
const Hint = ({ children }: { children: string }) => <KorvelText style={styles.hint}>{children}</KorvelText>;

/** Players give theirs with their space. A minor is led there, since other accounts protect no child. */
function AdultBirthDate({ form }: Pick<StepProps, 'form'>) {
  // The link depends on the error being the very ADULTS_ONLY text, so another complaint about the
  // date, such as a missing one, doesn't offer it. Following it turns the sign-up into a player's,
  // and this block then disappears from the page.
  return (
    <View style={styles.birth}>
      <SignupBirthDate form={form} accent={AUTH_XP.textMuted} hint="Les autres membres ne la voient pas." />
      {form.fieldErrors.age === ADULTS_ONLY && <AuthLink label="M’inscrire comme joueur" onPress={form.goOnAsPlayer} />}
    </View>
  );
}

interface Props extends StepProps {
  /**
   * Receives the address as typed, so that the person needn't enter it again to sign in.
   */
  onSignIn: (email: string) => void;
}

export function SignupAccountStep({ form, onBack, onSignIn }: Props) {
  const { t } = useTranslation();
  // The link to sign in goes away once the email is edited, because the form compares it with the
  // address that was found taken. An email that can't be edited gets a hint that says why.
  return (
    <StepPage
      form={form}
      onBack={onBack}
      meta={getAccountStepMeta(form.productLine, 'account', t)}
      hint={form.isResumed ? RESUMED : undefined}
    >
      {/* Coaches and organizers share a line, and so come in by the same door. */}
      {rolesForProductLine(form.productLine).length > 1 && (
        <AuthRolePicker productLine={form.productLine} value={form.role} onChange={form.chooseRole} />
      )}
      <View>
        <StaggerReveal index={0}>
          <AuthTextField
            label={t('signup.form.displayName')}
            icon="person"
            placeholder={t('signup.form.displayNamePlaceholder')}
            autoComplete="name"
            autoCapitalize="words"
            {...form.field('displayName')}
          />
        </StaggerReveal>
        <StaggerReveal index={1}>
          <AuthTextField
            label={t('signup.form.email')}
            icon="mail"
            kind="email"
            placeholder={t('signup.form.emailPlaceholder')}
            autoComplete="email"
            editable={form.isEmailEditable}
            {...form.field('email')}
          />
          {form.isEmailTaken && <AuthLink label="Se connecter" onPress={() => onSignIn(form.email)} />}
          {!form.isEmailEditable && <Hint>{t('signup.form.emailOAuthLocked')}</Hint>}
        </StaggerReveal>
        {form.role !== 'player' && <AdultBirthDate form={form} />}
        <StaggerReveal index={2}>
          <AuthTextField
            label={t('signup.form.referralCode')}
            icon="people"
            placeholder={t('signup.form.referralCodePlaceholder')}
            autoCapitalize="characters"
            autoCorrect={false}
            {...form.field('referralCode')}
          />
          <Hint>{t('signup.form.referralCodeHint')}</Hint>
        </StaggerReveal>
        {form.role === 'sponsor' && (
          <AuthTextField
            label={t('signup.form.cityRegion')}
            icon="location"
            placeholder={t('signup.form.cityPlaceholder')}
            {...form.field('city')}
          />
        )}
      </View>
    </StepPage>
  );
}

const styles = StyleSheet.create({
  birth: { marginBottom: 16 },
  hint: { marginTop: -8, marginBottom: 16, color: AUTH_XP.textMuted, fontSize: 12, lineHeight: 17 },
});
