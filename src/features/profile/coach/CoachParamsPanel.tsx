/*
 * Lays out a coach's settings as a column of cards, from language and calendar to verification,
 * club and account. The verification status is worked out once from the profile and then decides
 * both the text of its card and which row is offered in it. The rows and the sign-out button only
 * call the functions passed in, so opening a screen or changing the account is left to the caller.
 */
import { staffProofStatus } from '@/core/accounts/verification';
import type { User } from '@/core/records/user';
import { LanguageSettingControl } from '@/features/language/LanguageSettingControl';
import type { LegalDocumentId } from '@/features/legal/legalMeta';
import { CoachButton } from '@/kits/coach/components/CoachButton';
import { CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { CalendarSyncCard } from '../settings/CalendarSyncCard';
import { ContactPrivacySettingsCard } from '../settings/ContactPrivacySettingsCard';
import { CoachMenuRow } from './CoachMenuRow';

/**
 * Keyed by the return type of `staffProofStatus`, so a status added there fails to compile here
 * until it has a text.
 */
const STATUS_TEXTS: Record<ReturnType<typeof staffProofStatus>, string> = {
  verified: 'Votre profil coach est vérifié.',
  pending: 'Votre document est en cours d’analyse. Le traitement peut prendre jusqu’à 5 jours ouvrés.',
  rejected: 'Votre dernier document n’a pas été accepté. Envoyez-en un autre pour activer le badge vérifié.',
  not_submitted: 'Envoyez vos justificatifs pour activer le badge vérifié.',
};

interface Props {
  profile: User;
  onVerificationFlow: () => void;
  /**
   * Reachable only with a verified status, just as `onPickDocument` is reachable only without one.
   * `onVerificationFlow` is offered in both cases.
   */
  onVerificationSuccess: () => void;
  onPickDocument: () => void;
  onCreateClub: () => void;
  /**
   * Serves two rows: joining a club, and changing or leaving the present one. The handler must
   * therefore cope with a profile that already has a club.
   */
  onJoinClub: () => void;
  onLegal: (id: LegalDocumentId) => void;
  /**
   * Leaving it out hides the referral row, so the caller decides who may invite.
   */
  onReferral?: () => void;
  /**
   * Called directly on press. If a question should come first, the function passed in has to ask
   * it.
   */
  onSignOut: () => void;
}

/** A coach's settings. A verified coach is offered no upload: a new document would take the badge back. */
export function CoachParamsPanel(props: Props) {
  const { profile, onLegal, onReferral } = props;
  const status = staffProofStatus(profile);
  // Pending and rejected count as not verified, so a coach in either state can still send a
  // document.
  const isVerified = status === 'verified';
  return (
    <>
      <CoachSectionCard kicker="Préférences" title="Langue">
        <LanguageSettingControl variant="card" />
        <CalendarSyncCard profile={profile} />
      </CoachSectionCard>
      <ContactPrivacySettingsCard profile={profile} />
      <CoachSectionCard kicker="Vérification" title="Statut coach" body={STATUS_TEXTS[status]}>
        <CoachMenuRow
          icon="shield"
          title="Parcours de vérification"
          sub="Identité & diplômes"
          onPress={props.onVerificationFlow}
        />
        {isVerified ? (
          <CoachMenuRow
            icon="checkmark-circle"
            title="Badge vérifié"
            sub="Actif sur votre vitrine"
            onPress={props.onVerificationSuccess}
          />
        ) : (
          <CoachMenuRow icon="document" title="Envoyer un document" sub="PDF ou photo" onPress={props.onPickDocument} />
        )}
      </CoachSectionCard>
      <CoachSectionCard kicker="Structure" title="Club">
        <CoachMenuRow icon="add" title="Créer un club" sub="Nouvelle structure Korvel" onPress={props.onCreateClub} />
        {profile.profile.club_id ? (
          <CoachMenuRow icon="people" title="Mon club" sub="En changer, ou le quitter" onPress={props.onJoinClub} />
        ) : (
          <CoachMenuRow icon="people" title="Rejoindre un club" sub="Par nom ou ville" onPress={props.onJoinClub} />
        )}
      </CoachSectionCard>
      <CoachSectionCard kicker="Légal" title="Compte">
        {onReferral && (
          <CoachMenuRow icon="people" title="Parrainage" sub="Invitez un coach ou un club" onPress={onReferral} />
        )}
        <CoachMenuRow icon="document" title="Conditions" sub="CGU Korvel" onPress={() => onLegal('terms')} />
        <CoachMenuRow
          icon="lock"
          title="Confidentialité"
          sub="Politique de données"
          onPress={() => onLegal('privacy')}
        />
        <CoachButton secondary label="Se déconnecter" onPress={props.onSignOut} />
      </CoachSectionCard>
    </>
  );
}
