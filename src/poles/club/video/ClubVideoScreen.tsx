/*
 * Draws the club's video page: the known camera providers, each explained in a dialog when
 * pressed, and below them the panel for the club's own cameras. The workspace supplies the club's
 * id and the pull-to-refresh, and the session supplies the profile. The panel needs both id and
 * profile; without them a line invites the user to link a club.
 */
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { ClubActionRow } from '@/kits/club/components/ClubActionRow';
import { ClubBrandHeader } from '@/kits/club/components/ClubBrandHeader';
import { ClubChapterScroll } from '@/kits/club/components/ClubChapterScroll';
import { ClubSectionCard } from '@/kits/club/components/ClubSectionCard';
import { ClubText } from '@/kits/club/components/ClubText';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { showMessage } from '@/platform/dialog';
import { CLUB_VIDEO_PROVIDERS } from '@/services/clubMedia/clubVideoProviders';
import { clubPlaceholder } from '../components/clubPlaceholder';
import { ClubCamerasPanel } from './ClubCamerasPanel';

/**
 * The element type is taken from the provider list itself, so it follows any change to the
 * entries.
 */
const standingOf = ({ connected }: (typeof CLUB_VIDEO_PROVIDERS)[number]) =>
  connected
    ? 'Cette caméra est reliée à Korvel.'
    : 'Ajoutez votre caméra ci-dessous, puis notez les matchs qu’elle a filmés.';

/** What the club films with, and its filmed matches. */
export function ClubVideoScreen() {
  const workspace = useClubWorkspace();
  const { refreshing, refresh, clubId } = workspace;
  const profile = useSessionProfile();
  // Worked out on each render but returned only when there is no club id. With an id, the page is
  // drawn even if the workspace has a placeholder to offer.
  const placeholder = clubPlaceholder(workspace);
  // The cameras need only the club's id, which the profile has before the club is read.
  if (!clubId && placeholder) return placeholder;
  // Reached with a club id, or without one when there is no placeholder either; the second case
  // ends in the invitation to link a club.
  return (
    <ClubChapterScroll refreshing={refreshing} onRefresh={refresh}>
      <ClubBrandHeader isPaneTitle title="Vidéo" subtitle="Filmez avec la caméra de votre choix" />
      <ClubSectionCard title="Fournisseurs">
        {CLUB_VIDEO_PROVIDERS.map(provider => (
          <ClubActionRow
            key={provider.id}
            icon="videocam"
            label={provider.label}
            hint={provider.description}
            onPress={() => void showMessage(provider.label, standingOf(provider))}
          />
        ))}
      </ClubSectionCard>
      <ClubText variant="label" accessibilityRole="header">
        Caméras club
      </ClubText>
      {clubId && profile ? (
        <ClubCamerasPanel profile={profile} clubId={clubId} />
      ) : (
        <ClubText muted>Liez un club pour enregistrer vos caméras (Veo, XbotGo, smartphone…).</ClubText>
      )}
    </ClubChapterScroll>
  );
}
