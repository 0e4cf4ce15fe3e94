/*
 * Renders one chapter of a player's profile, chosen by chapter id. The account chapter is returned
 * as it is, while the other three are looked up in a table and share one scroll container. What
 * they show comes mainly from `home`, and their controls lead back to it: `open` lays a view over
 * the profile, while `showChapter` moves to another chapter. The three scrolled panels take their
 * colours from one shared hook.
 */
import { isMinorUser } from '@/core/accounts/minors';
import { useJoueurSession } from '@/design/joueurSession';
import { PageScroll } from '@/design/page/PageScroll';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { JoueurProfileHub } from '@/features/player-profile/JoueurProfileHub';
import { JoueurActivitePanel } from '@/features/player-profile/panels/JoueurActivitePanel';
import { JoueurParamsPanel } from '@/features/player-profile/panels/JoueurParamsPanel';
import { JoueurVitrinePanel } from '@/features/player-profile/panels/JoueurVitrinePanel';
import { useOwnHealth } from '@/features/player-profile/useOwnHealth';
import { usePageColors } from '@/kits/player/look/usePageColors';
import { AlertCard } from '../kit/AlertCard';
import { CalendarSyncCard } from '../settings/CalendarSyncCard';
import { ContactPrivacySettingsCard } from '../settings/ContactPrivacySettingsCard';
import { PlayerLevelSettingsCard } from '../settings/PlayerLevelSettingsCard';
import { JerseyNumberField } from './JerseyNumberField';
import { ProofNotice } from './ProofNotice';
import type { ProfileChapterProps, ProfileHome } from './profileHome';

/**
 * The gate values come from the player session first and from the profile second. `??` falls back
 * on null or undefined only, so a session age of 0 would still win over the profile's. The age
 * group has no second source and stays undefined without a session. Theme settings are a chapter,
 * hence `showChapter` and not `open`.
 */
function PlayerAccount({ home, showChapter }: ProfileChapterProps) {
  const { profile, open } = home;
  const session = useJoueurSession();
  return (
    <JoueurProfileHub
      profile={profile}
      health={useOwnHealth(profile)}
      gateAge={session?.ageYears ?? profile.profile.age}
      gateGender={session?.gate?.gender ?? profile.profile.gender}
      gateAgeGroup={session?.ageGroup}
      notice={<ProofNotice home={home} />}
      onEdit={() => open('edit')}
      onOpenThemeSettings={() => showChapter('reglages')}
    />
  );
}

/**
 * Calls three hooks, so a panel has to call it unconditionally while rendering, which spreading it
 * in the JSX still does. Without a session `wash` is undefined.
 */
function usePanelLook() {
  const { colors } = usePageColors();
  return { accent: usePlayerThemeColors().accent, wash: useJoueurSession()?.identity.wash, colors };
}

function PlayerShowcase({ home }: { home: ProfileHome }) {
  const { profile, media, commands, open } = home;
  const { season_stats, jersey_number, gallery_urls = [], highlight_video_urls = [] } = profile.profile;
  // `season_stats` may be missing as a whole or in part, and each gap counts as 0. With `{ goals:
  // 2 }` the others become 0 and `hasStats` is true; with nothing at all it is false. The panel
  // still gets the raw `season_stats`, not these zeros.
  const { matches = 0, goals = 0, assists = 0 } = season_stats ?? {};
  return (
    <JoueurVitrinePanel
      {...usePanelLook()}
      profile={profile}
      gallery={gallery_urls.filter(Boolean)}
      videos={highlight_video_urls.filter(Boolean)}
      uploadingGallery={media.isUploadingPhoto}
      savingPosition={commands.isSavingPosition}
      hasStats={matches > 0 || goals > 0 || assists > 0}
      stats={season_stats}
      JerseyField={<JerseyNumberField value={jersey_number} onCommit={commands.handleJerseyNumberChange} />}
      onPositionChange={commands.handlePositionChange}
      onCvEditor={() => open('cv')}
      onPublicProfile={() => open('public')}
      onGalleryAdd={media.handleGalleryAdd}
      onGalleryRemove={media.handleGalleryRemove}
    />
  );
}

function PlayerActivity({ home }: { home: ProfileHome }) {
  const { profile, standing, open } = home;
  // This panel is handed the accent and the wash only, so the look is picked apart here and not
  // spread as in the other two.
  const { accent, wash } = usePanelLook();
  return (
    <JoueurActivitePanel
      accent={accent}
      wash={wash}
      productLine={home.productLine}
      playerUid={profile.uid}
      clubId={profile.profile.club_id}
      appSpace={home.appSpace}
      selectableAppSpaces={home.selectableAppSpaces}
      canManageClub={standing.canManageClub}
      onApplications={() => open('applications')}
      onAnnouncements={() => open('announcements')}
      onSetAppSpace={home.onSetAppSpace}
    />
  );
}

function PlayerSettings({ home }: { home: ProfileHome }) {
  const { profile, standing, open } = home;
  // A minor gets no guardian entry, because the handler itself is undefined for them. `onLegal`
  // passes `open` directly, so the panel supplies the view id. The three cards travel as children
  // and each reads the same profile.
  return (
    <JoueurParamsPanel
      {...usePanelLook()}
      isPlayer
      AlertCard={AlertCard}
      showPlayerVerificationReminder={standing.showPlayerVerificationReminder}
      playerVerifyLabel={standing.playerVerifyLabel}
      pendingVerify={standing.needsDocumentUpload}
      docLoading={false}
      canManageClub={standing.canManageClub}
      verifiedStaff={false}
      clubId={profile.profile.club_id}
      onPlayerVerification={() => open('playerVerification')}
      onPickDocument={() => open('documents')}
      onVerificationFlow={() => open('playerVerification')}
      onCreateClub={() => open('createClub')}
      onJoinClub={() => open('joinClub')}
      onVerificationSuccess={() => open('certificate')}
      onReferral={home.onReferral}
      onGuardian={isMinorUser(profile) ? undefined : () => open('guardian')}
      onLegal={open}
      onSignOut={home.onSignOut}
    >
      <PlayerLevelSettingsCard profile={profile} />
      <ContactPrivacySettingsCard profile={profile} />
      <CalendarSyncCard profile={profile} />
    </JoueurParamsPanel>
  );
}

/**
 * Has no entry for 'apercu', which is handled before the lookup. A new chapter id needs either an
 * entry here or a branch of its own in `PlayerChapter`.
 */
const PANELS = { cv: PlayerShowcase, activite: PlayerActivity, reglages: PlayerSettings };

/** A chapter of a player's profile. */
export function PlayerChapter(props: ProfileChapterProps) {
  // Besides keeping the account out of `PageScroll`, this return narrows `props.id` to the three
  // keys of `PANELS`, so the lookup below type-checks and finds a component.
  if (props.id === 'apercu') return <PlayerAccount {...props} />;
  const Panel = PANELS[props.id];
  return (
    <PageScroll nestedScrollEnabled showsVerticalScrollIndicator={false}>
      <Panel home={props.home} />
    </PageScroll>
  );
}
