/*
 * Shows which address awaits confirmation and offers three ways on: check again, ask for another
 * e-mail, or sign out. The parent supplies the commands, useEmailVerification turns them into
 * actions with a message, a countdown and busy flags, and the component renders that state. A send
 * that starts by itself and one that was pressed share the same status line and the same resend
 * button.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelErrorBanner } from '@/design/KorvelErrorBanner';
import { KorvelText } from '@/design/KorvelText';
import { CentredPage } from '@/design/page/CentredPage';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { AuthPrimaryButton } from '@/kits/auth/AuthPrimaryButton';
import { type EmailVerificationCommands, useEmailVerification } from './useEmailVerification';

/**
 * The keys of this table are also the allowed values of the variant prop, so a new entry widens
 * the prop by itself. Each entry needs both texts, because the component reads both without a
 * fallback.
 */
const COPY = {
  default: {
    subtitle: 'Étape 2. Confirmez maintenant',
    body: 'Ouvrez le mail Korvel et cliquez sur le lien. Cette étape sécurise votre compte.',
  },
  practitioner: {
    subtitle: 'Confirmez votre adresse pour activer votre espace Korvel Santé.',
    body: 'Ouvrez le mail Korvel et cliquez sur le lien de confirmation. Cette étape sécurise votre compte praticien avant l’accès à l’agenda et aux rendez-vous.',
  },
};

/**
 * The commands are flat props beside uid and email, which lets the component collect them with a
 * rest pattern and hand them on as one object.
 */
interface Props extends EmailVerificationCommands {
  uid: string;
  email: string;
  variant?: keyof typeof COPY;
}

/** All that a password account sees until its address is confirmed. */
export function EmailVerificationScreen({ uid, email, variant = 'default', ...commands }: Props) {
  const colors = useThemeColors();
  // The rest pattern builds a new commands object at each render, so an effect that depended on
  // its identity would run again each time.
  const verification = useEmailVerification(uid, commands);
  // If isResent and isAutoSending are both true, the status line reports the e-mail as sent,
  // because isResent is tested first.
  const { message, cooldown, isResent, isAutoSending } = verification;
  const { subtitle, body } = COPY[variant];
  // An automatic send blocks the button before any countdown exists: the label then has no number,
  // yet the button is disabled. With a cooldown of 58 it reads "(58s)" and stays disabled until
  // the value reaches 0.
  const mustWait = cooldown > 0 || isAutoSending;
  return (
    <CentredPage>
      <View style={[styles.disc, { backgroundColor: colors.accent }]}>
        <Icon name="mail" size={40} color={colors.brandInverse} />
      </View>
      <KorvelText variant="title" accessibilityRole="header" style={[styles.text, styles.title]}>
        Vérifiez votre email
      </KorvelText>
      <KorvelText style={styles.text}>
        {`${subtitle}\n`}
        <KorvelText style={[styles.bold, { color: colors.text }]}>{email}</KorvelText>
      </KorvelText>
      <KorvelText muted style={styles.text}>
        {body}
      </KorvelText>
      {message ? <KorvelErrorBanner message={message} onDismiss={verification.clearMessage} /> : null}
      {(isResent || isAutoSending) && (
        <KorvelText role="status" variant="caption" style={[styles.text, { color: colors.success }]}>
          {isResent ? 'Email renvoyé. Vérifiez vos spams si besoin.' : 'Envoi de l’e-mail de confirmation en cours…'}
        </KorvelText>
      )}
      <AuthPrimaryButton
        label="J'ai confirmé mon email"
        variant="solid"
        loading={verification.isChecking}
        onPress={verification.check}
      />
      <KorvelButton
        label={cooldown > 0 ? `Renvoyer l’email (${cooldown}s)` : 'Renvoyer l’email'}
        variant="secondary"
        loading={verification.isResending}
        disabled={mustWait}
        onPress={verification.resend}
        style={mustWait && styles.waiting}
      />
      <Pressable
        accessibilityRole="button"
        disabled={verification.isSigningOut}
        onPress={() => verification.signOut()}
        style={styles.link}
      >
        <KorvelText style={styles.bold}>Utiliser un autre compte</KorvelText>
      </Pressable>
    </CentredPage>
  );
}

/**
 * The waiting style is added by a condition that may yield false, which React Native ignores in a
 * style. The minimum height of link gives a short line of text a full touch target.
 */
const styles = StyleSheet.create({
  disc: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: 72,
    height: 72,
    borderRadius: radius.pill,
  },
  title: { marginTop: spacing.sm, fontSize: 24, fontWeight: '900' },
  text: { textAlign: 'center' },
  bold: { fontWeight: '700' },
  waiting: { opacity: 0.7 },
  link: { alignSelf: 'center', justifyContent: 'center', minHeight: TOUCH_TARGET },
});
