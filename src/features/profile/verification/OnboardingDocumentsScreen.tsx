/*
 * Lists the proofs that the profile's role owes and lets each be sent from the camera, the gallery
 * or a PDF. The role decides the list: a player gets one entry per verification check, a role that
 * requires onboarding documents gets a single staff proof, and another role gets none. All entries
 * take the same shape, so one loop draws the cards. A press passes the proof's target and a picker
 * to send from useProofs, which also supplies the busy state and the error message for the page.
 */
import { StyleSheet, View } from 'react-native';
import {
  playerVerificationProgress,
  ROLES_REQUIRING_ONBOARDING_DOCUMENTS,
  roleRequiresVerification,
  staffProofStatus,
} from '@/core/accounts/verification';
import type { User } from '@/core/records/user';
import { roleAmong } from '@/core/roles';
import { IconPlate } from '@/design/IconPlate';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelErrorBanner } from '@/design/KorvelErrorBanner';
import { KorvelText } from '@/design/KorvelText';
import { Page } from '@/design/page/Page';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { getPlayerVerificationChecks } from '@/features/signup/catalog/playerVerificationChecks';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring } from '@/motion/PressableSpring';
import { type ProofTarget, useProofs } from './useProofs';
import { type ProofStatus, VerificationDocCard } from './VerificationDocCard';
import {
  type CaptureKind,
  pickVerificationFromCamera,
  pickVerificationFromGallery,
  pickVerificationPdf,
} from './verificationPickers';

interface Props {
  profile: User;
  /** After each proof that was stored. */
  onComplete: () => Promise<unknown>;
  onSignOut: () => void;
  /**
   * Without it the page gets no back handler and the explore button is left out, which leaves
   * signing out as the way to leave that this screen draws itself.
   */
  onDismiss?: () => void;
}

/**
 * What one card needs, whichever role it comes from. The target and the capture kind stay on this
 * screen for sending; the rest is spread into the card as its props.
 */
interface Proof {
  /**
   * Also the card's React key and what isSendingTo is asked about, so it must be unique in the
   * list.
   */
  target: ProofTarget;
  title: string;
  subtitle: string;
  status: ProofStatus;
  capture: CaptureKind;
}

/** Their structure is what has to be real. */
const provesStatutes = roleAmong('club', 'organizer');

/**
 * Players are answered first, so the check on roles that need validation is made only for the
 * others. Those roles read both sentences; the remaining ones read only that messages open once
 * the proof is sent.
 */
function whatWaits({ role }: User): string {
  if (role === 'player') return 'Seule la messagerie reste bloquée jusqu’à l’envoi de la pièce d’identité.';
  const messages = 'La messagerie s’ouvre dès l’envoi.';
  return roleRequiresVerification(role)
    ? `${messages} Accueillir des mineurs, les convoquer et publier des annonces attendent la validation.`
    : messages;
}

/** The proofs that this role owes, each with the ways to send it. */
export function OnboardingDocumentsScreen({ profile, onComplete, onSignOut, onDismiss }: Props) {
  const { t } = useTranslation();
  const isPlayer = profile.role === 'player';
  // Only the body of the success message depends on the role; the title and the failure text are
  // shared.
  const texts = {
    sentTitle: t('onboarding.alert.sent.title'),
    sentBody: t(isPlayer ? 'verification.alert.sent.body' : 'onboarding.alert.sent.body'),
    failed: t('onboarding.error.send'),
  };
  const { send, isSendingTo, message, clearMessage } = useProofs(profile, texts, onComplete);

  // The empty list for other roles means the mapping below adds no card for them.
  const checks = isPlayer ? getPlayerVerificationChecks(profile, t) : [];
  // A required check gets " *" after its title, which VerificationDocCard takes out again for its
  // button labels. A check with no record yet counts as not_submitted, so a new player sees every
  // card as still to do. Only the identity check asks the camera for the identity kind of capture.
  const proofs: Proof[] = checks.map(({ id, title, subtitle, required }) => ({
    target: id,
    title: required ? `${title} *` : title,
    subtitle: `${subtitle} · JPG, PNG ou PDF`,
    status: profile.player_verification?.[id]?.status ?? 'not_submitted',
    capture: id === 'identity' ? 'identity' : 'document',
  }));
  // The player test comes first, so a player never gets the staff card in addition to their own
  // checks, even if the role were in the list.
  if (!isPlayer && ROLES_REQUIRING_ONBOARDING_DOCUMENTS.includes(profile.role))
    proofs.push({
      target: 'staff',
      title: t('onboarding.staff.title'),
      subtitle: t(provesStatutes(profile.role) ? 'onboarding.club.subtitle' : 'onboarding.staff.subtitle'),
      status: staffProofStatus(profile),
      capture: 'document',
    });

  // The cards get no disabled prop, so each locks its buttons only while its own proof is being
  // sent. The other cards can still be pressed in the meantime.
  return (
    <Page title={t('onboarding.title')} onBack={onDismiss}>
      <View style={styles.hero}>
        <IconPlate name="shield" />
        <KorvelText variant="title" accessibilityRole="header" style={styles.centred}>
          Envoyez vos justificatifs
        </KorvelText>
        <KorvelText style={styles.centred}>
          {`Choisissez une photo (caméra ou galerie) ou un fichier PDF. Vous pouvez continuer à explorer l’application. ${whatWaits(profile)}`}
        </KorvelText>
      </View>
      {message ? <KorvelErrorBanner message={message} onDismiss={clearMessage} /> : null}
      <View style={styles.proofs}>
        {isPlayer && (
          <KorvelText variant="caption">
            {`Progression ${playerVerificationProgress(profile).label}. Identité obligatoire`}
          </KorvelText>
        )}
        {proofs.map(({ target, capture, ...proof }) => (
          <VerificationDocCard
            key={target}
            {...proof}
            loading={isSendingTo(target)}
            sources={[
              {
                label: t('onboarding.camera'),
                icon: 'camera',
                // The picker is wrapped so that it can carry this proof's capture kind, and it
                // isn't run until send calls it. The gallery and PDF pickers need no such detail
                // and are passed as they are.
                onPress: () => send(target, () => pickVerificationFromCamera(capture)),
              },
              {
                label: t('onboarding.gallery'),
                icon: 'image',
                onPress: () => send(target, pickVerificationFromGallery),
              },
              {
                label: t('verification.upload.pdf'),
                icon: 'document',
                onPress: () => send(target, pickVerificationPdf),
              },
            ]}
          />
        ))}
      </View>
      <View style={styles.ways}>
        {onDismiss && <KorvelButton label={t('onboarding.explore')} onPress={onDismiss} />}
        <PressableSpring accessibilityRole="button" onPress={onSignOut} style={styles.signOut}>
          <KorvelText variant="caption" style={styles.underlined}>
            {t('profile.logout')}
          </KorvelText>
        </PressableSpring>
      </View>
    </Page>
  );
}

/**
 * The sign-out link is only a caption, so its minimum height comes from TOUCH_TARGET to keep it
 * easy to press.
 */
const styles = StyleSheet.create({
  hero: { alignItems: 'center', gap: spacing.sm },
  centred: { textAlign: 'center' },
  proofs: { gap: spacing.md },
  ways: { gap: spacing.sm },
  signOut: { alignSelf: 'center', justifyContent: 'center', minHeight: TOUCH_TARGET, paddingHorizontal: spacing.lg },
  underlined: { textDecorationLine: 'underline' },
});
