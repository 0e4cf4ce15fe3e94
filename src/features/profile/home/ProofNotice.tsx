/*
 * Shows a card that leads to the documents view while a proof has to be uploaded, and nothing
 * otherwise.
 */
import { useTranslation } from '@/i18n/LocaleProvider';
import { AlertCard } from '../kit/AlertCard';
import { describeRefusal } from '../verification/verificationSteps';
import type { ProfileHome } from './profileHome';

/** Heads the first chapter until a proof was sent, and again when it was refused. */
export function ProofNotice({ home }: { home: ProfileHome }) {
  const { t } = useTranslation();
  const { profile, standing, open } = home;
  if (!standing.needsDocumentUpload) return null;
  // Either record is enough to count as refused. Without a refusal, any value in `standing.proof`
  // selects the staff text, and its absence the player text.
  const isRefused = standing.proof === 'rejected' || profile.player_verification?.identity?.status === 'rejected';
  return (
    <AlertCard
      title={isRefused ? 'Document à renvoyer' : t('profile.verify.sendDocuments')}
      body={
        isRefused
          ? describeRefusal(profile)
          : t(standing.proof ? 'profile.verify.staff.body' : 'profile.verify.player.body')
      }
      cta={t('profile.verify.complete')}
      onPress={() => open('documents')}
    />
  );
}
