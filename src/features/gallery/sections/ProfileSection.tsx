/*
 * Presents the action tiles, verification pieces, menus and video editor used around profiles,
 * each fed with sample users built through userFromFirestore. Verification states are covered by
 * mapping over status lists, so one component appears once per state. The only state is whether
 * the onboarding modal is open: a button sets it and the modal's dismissal clears it.
 */
import { useState } from 'react';
import { userFromFirestore } from '@/core/records/user';
import { KorvelActionTiles } from '@/design/KorvelActionTiles';
import { KorvelButton } from '@/design/KorvelButton';
import { CoachOnboardingModal } from '@/features/onboarding/CoachOnboardingModal';
import { ProfileCompletionPanel } from '@/features/profile/home/ProfileCompletionPanel';
import { VerificationBadge } from '@/features/profile/home/VerificationBadge';
import { AlertCard } from '@/features/profile/kit/AlertCard';
import { ProfileMenuSection } from '@/features/profile/kit/ProfileMenuSection';
import { VerificationDocCard } from '@/features/profile/verification/VerificationDocCard';
import { VerificationSuccessScreen } from '@/features/profile/verification/VerificationSuccessScreen';
import { ProfileVideoEditor } from '@/kits/profile/ProfileVideoEditor';
import { LONG_NAME, nothing, Specimen } from '../Specimen';

/**
 * The four tiles differ in their optional fields: none, a badge, a subtitle and a loading flag.
 * Order matters, because the compact sample takes slice(0, 3) and so leaves out the loading tile
 * at the end.
 */
const TILES = [
  { id: 'edit', label: 'Éditer', icon: 'person' },
  { id: 'messages', label: 'Messages', icon: 'chat', badge: 12 },
  { id: 'carpool', label: 'Covoiturage', icon: 'car', subtitle: '3 trajets' },
  { id: 'shop', label: 'Shop', icon: 'bag', loading: true },
] as const;

/**
 * A factory rather than a constant, since the badges need the same club in several verification
 * states. Each call builds a new user with the given status; the completion panel reuses it with
 * PENDING.
 */
const club = (verification_status: string) =>
  userFromFirestore('sample', { role: 'club', display_name: 'Bruno Salmon', city: 'Valserre', verification_status });

/**
 * This user supplies the success screen with a verified status, a verification date and a diploma.
 * The job title is the long name, which tests how that screen handles long text.
 */
const coach = userFromFirestore('sample', {
  role: 'coach',
  verification_status: 'VERIFIED',
  verification_date: '2026-03-14T12:00:00Z',
  profile: { diploma: 'BMF', job_title: LONG_NAME },
});

/**
 * Shared by the four document cards. The const assertion keeps the icon names as literals.
 */
const SOURCES = [
  { label: 'Caméra', icon: 'camera', onPress: nothing },
  { label: 'Galerie', icon: 'image', onPress: nothing },
  { label: 'PDF', icon: 'document', onPress: nothing },
] as const;

/** What the profiles of clubs and organizers are made of, and every state of a proof. */
export function ProfileSection() {
  // Starts closed so that the modal does not cover the other specimens when the section mounts.
  const [isOpen, setOpen] = useState(false);
  // Badge statuses are in upper case and the document card's are in lower case with underscores,
  // so the two lists are not interchangeable. In the document cards, loading is derived from the
  // status: of the four, just the pending one gets true. The editor's urls are placeholders that
  // give it two entries while uploading is on.
  return (
    <>
      <Specimen name="KorvelActionTiles">
        <KorvelActionTiles inset={false} activeId="edit" items={TILES} onPress={nothing} />
      </Specimen>
      <Specimen name="KorvelActionTiles compact">
        <KorvelActionTiles compact inset={false} items={TILES.slice(0, 3)} onPress={nothing} />
      </Specimen>
      <Specimen row name="VerificationBadge">
        {['VERIFIED', 'PENDING', 'REJECTED', 'NOT_REQUIRED'].map(status => (
          <VerificationBadge key={status} user={club(status)} />
        ))}
      </Specimen>
      <Specimen name="AlertCard">
        <AlertCard
          title="Document à renvoyer"
          body="Votre dernier document n’a pas été accepté."
          cta="Compléter"
          onPress={nothing}
          secondaryCta="Suivi de vérification"
          onSecondaryPress={nothing}
        />
      </Specimen>
      <Specimen name="VerificationDocCard">
        {(['not_submitted', 'pending', 'rejected', 'verified'] as const).map(status => (
          <VerificationDocCard
            key={status}
            title={`Justificatif ${status}`}
            subtitle="Diplôme, carte pro ou attestation · JPG, PNG ou PDF"
            status={status}
            loading={status === 'pending'}
            sources={SOURCES}
          />
        ))}
      </Specimen>
      <Specimen name="VerificationSuccessScreen" height={620}>
        <VerificationSuccessScreen user={coach} onBack={nothing} />
      </Specimen>
      <Specimen name="ProfileCompletionPanel">
        <ProfileCompletionPanel user={club('PENDING')} onCompletePress={nothing} />
      </Specimen>
      <Specimen name="ProfileMenuSection">
        <ProfileMenuSection
          title="Structure"
          items={[
            { icon: 'people', title: LONG_NAME, subtitle: 'Horaire, présence, effectif', onPress: nothing },
            { icon: 'shield', title: 'Diplôme vérifié', accent: true, onPress: nothing },
          ]}
        />
      </Specimen>
      <Specimen name="ProfileVideoEditor">
        <ProfileVideoEditor urls={['a', 'b']} uploading onAdd={nothing} onRemove={nothing} />
      </Specimen>
      <Specimen name="CoachOnboardingModal">
        <KorvelButton variant="secondary" label="Présenter l’équipe" onPress={() => setOpen(true)} />
        <CoachOnboardingModal visible={isOpen} onDismiss={() => setOpen(false)} />
      </Specimen>
    </>
  );
}
