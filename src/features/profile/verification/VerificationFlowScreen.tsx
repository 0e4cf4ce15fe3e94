/*
 * Shows a professional how far the check of their proof has come: a banner, a column of numbered
 * steps and a button that suits the status. The status is worked out from the account, while the
 * sent documents are read apart from it through useLatest; buildSteps joins the two into the rows
 * that Step draws. For a verified account the component can hand the whole page over to
 * VerificationSuccessScreen, and a local flag decides which of the two is seen.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { profileService } from '@/core/accounts/profileService';
import { staffProofStatus } from '@/core/accounts/verification';
import type { User } from '@/core/records/user';
import type { VerificationDocumentType } from '@/core/records/verificationDocument';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { accentInk, readableInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelErrorBanner } from '@/design/KorvelErrorBanner';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { Page } from '@/design/page/Page';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { VerificationSuccessScreen } from './VerificationSuccessScreen';
import { buildSteps, certificateOf, describeRefusal, provesDiploma, type VerificationStep } from './verificationSteps';

/**
 * Being a Record over the document type, it stops compiling when a type is added without a name.
 * The page still falls back to the raw type for a stored value that has no entry here.
 */
const PROOF_NAMES: Record<VerificationDocumentType, string> = {
  id: 'pièce d’identité',
  club_license: 'licence club',
  license: 'licence',
  authorization: 'attestation',
  diploma: 'diplôme',
};

/**
 * Looked up with the result of staffProofStatus, so every status needs an entry. The message under
 * rejected is shown only when the account has no rejection_reason; otherwise describeRefusal
 * replaces it.
 */
const BANNERS = {
  not_submitted: {
    title: 'Document à envoyer',
    message: 'Envoyez votre justificatif : un membre de l’équipe Korvel le contrôle avant d’ouvrir l’accès complet.',
  },
  pending: {
    title: 'Vérification en cours',
    message: 'Le traitement peut prendre jusqu’à 5 jours ouvrés. Votre profil reste visible avec le badge orange.',
  },
  rejected: {
    title: 'Document à renvoyer',
    message: 'Votre dernier document n’a pas été accepté. Téléversez-en un nouveau depuis Profil.',
  },
  verified: { title: 'Profil vérifié', message: 'Le badge vert est actif sur votre profil.' },
};

interface Props {
  user: User;
  /**
   * Without it the page has no title, never shows the certificate and offers no button to it.
   */
  onBack?: () => void;
  /** Opens the page that sends a proof. */
  onSendDocument?: () => void;
  /** Begins with the certificate. */
  initialSuccess?: boolean;
}

/** Read again whenever the account changes, as it does when a proof is sent. */
const readProofs = (uid: string, _changedAt: number) => profileService.listVerificationDocuments(uid);

/** How far an operator's check of a professional proof has come. */
export function VerificationFlowScreen({ user, onBack, onSendDocument, initialSuccess = false }: Props) {
  const status = staffProofStatus(user);
  const isVerified = status === 'verified';
  // The starting value is taken once, at mount. An account that becomes verified while the steps
  // are open therefore stays on them and gets the certificate button, unless initialSuccess was
  // set.
  const [showsCertificate, setShowsCertificate] = useState(initialSuccess || isVerified);
  // The time is passed as a number because two Date objects for the same moment are not equal to
  // each other, while their times are.
  const proofs = useLatest(readProofs, user.uid, user.updated_at.getTime());
  const { brand } = useThemeColors();
  // The flag isn't enough by itself: initialSuccess may be set for an account that isn't verified,
  // and the certificate requires a way back. This return has to stay below the hooks, which must
  // run in the same order whichever page is drawn.
  if (showsCertificate && isVerified && onBack) return <VerificationSuccessScreen user={user} onBack={onBack} />;

  // Takes the first document as the latest, so it depends on the order of the service's list. With
  // nothing loaded or an empty list, last is undefined and the steps rest on the account alone.
  const [last] = loadedValue(proofs) ?? [];
  const steps = buildSteps(user, last);
  // The default only replaces undefined, which is what certificateOf gives for a blank name; an
  // empty string would leave the card without a heading.
  const { diplomaName = 'Document professionnel' } = certificateOf(user);
  return (
    <Page
      title={onBack && (provesDiploma(user.role) ? 'Vérification du diplôme' : 'Vérification du justificatif')}
      onBack={onBack}
      notice={<ReadFailedBanner error={loadError(proofs)} onRetry={proofs.reload} />}
    >
      <View>
        <KorvelErrorBanner
          variant={isVerified ? 'success' : 'warning'}
          {...BANNERS[status]}
          {...(status === 'rejected' && user.rejection_reason && { message: describeRefusal(user) })}
          style={status === 'rejected' && { borderColor: brand }}
        />
        {last && (
          <KorvelText variant="caption">{`Dernier fichier envoyé · ${PROOF_NAMES[last.type] ?? last.type}`}</KorvelText>
        )}
      </View>
      <KorvelSurface variant="module" style={styles.card}>
        <KorvelText variant="section" accessibilityRole="header">
          {diplomaName}
        </KorvelText>
        <View>
          {steps.map((step, place) => (
            <Step key={step.id} step={step} isLast={place === steps.length - 1} />
          ))}
        </View>
      </KorvelSurface>
      {isVerified && onBack && (
        <KorvelButton label="Voir le certificat de vérification" onPress={() => setShowsCertificate(true)} />
      )}
      {!isVerified && onSendDocument && (
        <KorvelButton
          icon="document"
          variant={status === 'pending' ? 'ghost' : 'primary'}
          label={status === 'pending' ? 'Envoyer un autre document' : 'Envoyer un justificatif'}
          onPress={onSendDocument}
        />
      )}
    </Page>
  );
}

/**
 * Names of theme colours rather than colours, so that Step can look them up in the current theme.
 */
const MARKERS = { done: 'brand', active: 'warning', pending: 'borderStrong' } as const;

/**
 * A done step shows a tick and the others their id, so the id is also the number people read. The
 * last step has no line, as nothing follows it.
 */
function Step({ step, isLast }: { step: VerificationStep; isLast: boolean }) {
  const colors = useThemeColors();
  const fill = colors[MARKERS[step.state]];
  // The ink has to stand out from the fill. A pending marker is filled with a border colour and
  // takes the ordinary text colour; for the other fills readableInk works it out.
  const ink = step.state === 'pending' ? colors.text : readableInk(fill);
  return (
    <View style={styles.step}>
      <View style={styles.rail}>
        <View style={[styles.marker, { backgroundColor: fill }]}>
          {step.state === 'done' ? (
            <Icon name="checkmark-circle" size={18} color={ink} />
          ) : (
            <KorvelText variant="caption" style={{ color: ink }}>
              {step.id}
            </KorvelText>
          )}
        </View>
        {!isLast && <View style={[styles.line, { backgroundColor: colors.borderMedium }]} />}
      </View>
      <View style={styles.texts}>
        <KorvelText style={[styles.label, { color: colors.text }]}>{step.label}</KorvelText>
        {step.sub ? (
          <KorvelText variant="caption" style={step.state === 'active' && { color: accentInk(colors.warning, colors) }}>
            {step.sub}
          </KorvelText>
        ) : null}
        {step.date ? <KorvelText variant="caption">{step.date}</KorvelText> : null}
      </View>
    </View>
  );
}

/**
 * The space between steps is padding under the texts, not a gap between the rows: the rail
 * stretches to the same height, so its line runs on down to the next marker.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.lg, padding: spacing.lg },
  step: { flexDirection: 'row', gap: spacing.md },
  rail: { alignItems: 'center' },
  marker: { alignItems: 'center', justifyContent: 'center', width: 28, height: 28, borderRadius: radius.pill },
  line: { flex: 1, width: 2, minHeight: 16 },
  texts: { flex: 1, gap: 2, paddingBottom: spacing.lg },
  label: { fontWeight: '700' },
});
