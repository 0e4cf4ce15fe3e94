import { StyleSheet } from 'react-native';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelErrorBanner } from '@/design/KorvelErrorBanner';
import { KorvelText } from '@/design/KorvelText';
import { MessageScreen } from '@/design/MessageScreen';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { AuthLink } from './components/AuthLink';
import { type EmailVerificationCommands, useEmailVerification } from './useEmailVerification';

const COPY = {
  default: {
    subtitle: 'Étape 2. Vos documents ont été analysés par l’IA. Confirmez maintenant',
    body: 'Ouvrez le mail Korvel et cliquez sur le lien. Cette étape sécurise votre compte après la vérification documentaire.',
  },
  practitioner: {
    subtitle: 'Confirmez votre adresse pour activer votre espace Korvel Santé.',
    body: 'Ouvrez le mail Korvel et cliquez sur le lien de confirmation. Cette étape sécurise votre compte praticien avant l’accès à l’agenda et aux rendez-vous.',
  },
};

interface Props extends EmailVerificationCommands {
  uid: string;
  email: string;
  variant?: keyof typeof COPY;
}

/** All that a password account sees until its address is confirmed. */
export function EmailVerificationScreen({ uid, email, variant = 'default', ...commands }: Props) {
  const colors = useThemeColors();
  const verification = useEmailVerification(uid, commands);
  const { message, cooldown, isResent, isAutoSending } = verification;
  const { subtitle, body } = COPY[variant];
  return (
    <MessageScreen icon="mail" title="Vérifiez votre email" message={subtitle}>
      <KorvelText variant="section" style={[styles.text, styles.email]}>
        {email}
      </KorvelText>
      <KorvelText muted style={[styles.text, styles.body]}>
        {body}
      </KorvelText>
      {message ? <KorvelErrorBanner message={message} onDismiss={verification.clearMessage} /> : null}
      {(isResent || isAutoSending) && (
        <KorvelText role="status" variant="caption" style={[styles.text, { color: colors.success }]}>
          {isResent ? 'Email renvoyé. Vérifiez vos spams si besoin.' : 'Envoi de l’e-mail de confirmation en cours…'}
        </KorvelText>
      )}
      <KorvelButton label="J'ai confirmé mon email" loading={verification.isChecking} onPress={verification.check} />
      <KorvelButton
        label={cooldown > 0 ? `Renvoyer l’email (${cooldown}s)` : 'Renvoyer l’email'}
        variant="secondary"
        loading={verification.isResending}
        disabled={cooldown > 0 || isAutoSending}
        onPress={verification.resend}
      />
      <AuthLink label="Utiliser un autre compte" disabled={verification.isSigningOut} onPress={verification.signOut} />
    </MessageScreen>
  );
}

const styles = StyleSheet.create({
  text: { textAlign: 'center' },
  email: { marginTop: -spacing.lg }, // it ends the sentence above
  body: { marginBottom: spacing.sm },
});
