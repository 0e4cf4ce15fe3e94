/*
 * Places the club's invitations above an explanation of how matches between clubs work. The
 * buttons lead three ways: to the organize view of the matches tab, to the shell's creation form,
 * or back to the caller's match list. Without a club id, a text asks to link a club instead.
 */
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { useClubShellNav } from '@/kits/club/ClubShellNavProvider';
import { ClubSectionCard } from '@/kits/club/components/ClubSectionCard';
import { ClubText } from '@/kits/club/components/ClubText';
import type { ClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { useTabCommands } from '@/navigation/tabNavigation';
import { ClubFriendlyMatchesPanel } from './ClubFriendlyMatchesPanel';
import { ClubMatchInvitePanel } from './ClubMatchInvitePanel';

interface Props {
  workspace: Pick<ClubWorkspace, 'clubId' | 'club'>;
  /**
   * Also serves the panel's convocations button, since convocations are opened from the matches in
   * that list.
   */
  onShowMatches: () => void;
}

/** How the club meets others, and the invitations that it has sent and received. */
export function InterClubPanels({ workspace: { clubId, club }, onShowMatches }: Props) {
  const nav = useClubShellNav();
  // The invitations wait for both a club id and a profile. Their panel is keyed by the club id, so
  // any state it holds starts afresh when the club changes.
  const profile = useSessionProfile();
  const { openMatchs } = useTabCommands();
  return (
    <>
      {clubId && profile && (
        <ClubSectionCard title="Invitations & réponses">
          <ClubFriendlyMatchesPanel
            key={clubId}
            clubId={clubId}
            clubName={club?.name || profile.display_name}
            profile={profile}
          />
        </ClubSectionCard>
      )}
      <ClubSectionCard title="Inter-clubs">
        {clubId ? (
          <ClubMatchInvitePanel
            onOrganize={() => openMatchs({ view: 'organize' })}
            onPropose={() => nav?.openCreate('invite_club')}
            onOpenConvocations={onShowMatches}
          />
        ) : (
          <ClubText>Liez un club à votre compte pour envoyer ou recevoir des invitations.</ClubText>
        )}
        <ClubText variant="caption" muted>
          Acceptez, refusez ou proposez une autre date.
        </ClubText>
      </ClubSectionCard>
    </>
  );
}
