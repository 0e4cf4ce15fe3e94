/*
 * Mounts three panels of the player profile with a sample user and the theme colours of the
 * surrounding tree. The user record and season figures are module constants, while the position is
 * held in state so that choosing another one in the first panel is reflected back into its
 * profile. The other callbacks go to the shared nothing handler.
 */
import { useState } from 'react';
import { userFromFirestore } from '@/core/records/user';
import { Field } from '@/design/field/Field';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { useThemeColors } from '@/design/useThemedScreen';
import { JoueurActivitePanel } from '@/features/player-profile/panels/JoueurActivitePanel';
import { JoueurParamsPanel } from '@/features/player-profile/panels/JoueurParamsPanel';
import { JoueurVitrinePanel } from '@/features/player-profile/panels/JoueurVitrinePanel';
import { AlertCard } from '@/features/profile/kit/AlertCard';
import { nothing, Specimen } from '../Specimen';

/**
 * Built once at module load and never mutated. The render copies it before changing the position
 * or adding stats.
 */
const player = userFromFirestore('sample', {
  role: 'player',
  display_name: 'Karim Benali',
  profile: { position: 'Milieu', category: 'Seniors', level: 'Départemental', bio: 'Milieu relayeur, vision de jeu.' },
});
/**
 * Passed both inside the profile and as the separate stats prop, so the two sources agree within
 * the panel.
 */
const SEASON = { matches: 14, goals: 4, assists: 6 };

/** The chapters of a player's profile, without their commands. */
export function PlayerPanelsSection() {
  // Feeds the first and third panels, whereas the accent below goes to all three.
  const colors = useThemeColors();
  const { accent } = usePlayerThemeColors();
  // Starts with the same value as the sample record. The render merges it over the profile with a
  // nested spread, which is needed so that category, level and bio survive: spreading just the
  // outer user and giving a fresh profile object would drop them.
  const [position, setPosition] = useState('Milieu');
  return (
    <>
      <Specimen name="JoueurVitrinePanel">
        <JoueurVitrinePanel
          accent={accent}
          colors={colors}
          profile={{ ...player, profile: { ...player.profile, position, season_stats: SEASON } }}
          gallery={[]}
          videos={['https://exemple.test/but-de-la-28e.mp4']}
          uploadingGallery={false}
          savingPosition={false}
          hasStats
          stats={SEASON}
          JerseyField={<Field label="Numéro de maillot" kind="count" placeholder="Ex. 10" />}
          onPositionChange={setPosition}
          onCvEditor={nothing}
          onPublicProfile={nothing}
          onGalleryAdd={nothing}
          onGalleryRemove={nothing}
        />
      </Specimen>
      <Specimen name="JoueurActivitePanel">
        <JoueurActivitePanel
          accent={accent}
          productLine="amateur"
          playerUid="sample"
          appSpace="men"
          selectableAppSpaces={['men', 'women']}
          canManageClub={false}
          onApplications={nothing}
          onAnnouncements={nothing}
          onSetAppSpace={nothing}
        />
      </Specimen>
      <Specimen name="JoueurParamsPanel">
        <JoueurParamsPanel
          accent={accent}
          colors={colors}
          AlertCard={AlertCard}
          showPlayerVerificationReminder
          playerVerifyLabel="1/2"
          pendingVerify={false}
          docLoading={false}
          canManageClub={false}
          verifiedStaff={false}
          isPlayer
          onPlayerVerification={nothing}
          onPickDocument={nothing}
          onVerificationFlow={nothing}
          onCreateClub={nothing}
          onJoinClub={nothing}
          onVerificationSuccess={nothing}
          onReferral={nothing}
          onLegal={nothing}
          onSignOut={nothing}
        />
      </Specimen>
    </>
  );
}
