/*
 * Shows one person to the club's staff: identity, contacts, membership and the actions on it. Two
 * reads run side by side, the profile with contacts as the viewer may see it and the membership in
 * the current club; the workspace adds the club and its teams. The membership's status decides
 * which section appears, one to answer a request or one to change team or remove the person. After
 * an answer or a team change the affected data is read again rather than patched locally. The
 * profile is required for the page, but a failed membership read only adds a banner.
 */
import type { PublicUser } from '@/core/accounts/publicUser';
import { usersService } from '@/core/accounts/usersService';
import { isInvitation, isRequest } from '@/core/clubs/affiliation';
import type { Membership } from '@/core/records/membership';
import { ROLE_LABELS } from '@/core/roles';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { useCommand } from '@/core/useCommand';
import { loadError, loadedValue, useLatest } from '@/core/useLatest';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { useLeaving } from '@/features/clubs/useLeaving';
import { useTeamChoice } from '@/features/clubs/useTeamChoice';
import { FamilyNumbers } from '@/features/emergency/FamilyNumbers';
import { mayCallFamily } from '@/features/emergency/mayCallFamily';
import { useClubShellNav } from '@/kits/club/ClubShellNavProvider';
import { ClubActionRow } from '@/kits/club/components/ClubActionRow';
import { ClubChapterScroll } from '@/kits/club/components/ClubChapterScroll';
import { ClubEmptyState } from '@/kits/club/components/ClubEmptyState';
import { ClubLoading } from '@/kits/club/components/ClubLoading';
import { ClubSectionCard } from '@/kits/club/components/ClubSectionCard';
import { ClubText } from '@/kits/club/components/ClubText';
import { useClubTheme } from '@/kits/club/look/useClubTheme';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { readMembershipIn } from '@/services/clubs/clubRoster';
import { membershipsService } from '@/services/clubs/membershipsService';
import { ClubBackRow } from '../components/ClubBackRow';
import { ClubContactRows } from '../components/ClubContactRows';
import { clubPlaceholder } from '../components/clubPlaceholder';
import { ClubPlayerHero } from './ClubPlayerHero';
import { detailStatus } from './membershipLabels';
import { useMembershipAnswers } from './useMembershipAnswers';

/**
 * The viewer's uid goes with the request, so the read is made on behalf of the person looking.
 * Null means that no such profile was found, which the page shows as an empty state.
 */
const readWithContacts = (uid: string, viewerUid?: string): Promise<PublicUser | null> =>
  usersService.getPublicById(uid, { viewerUid });

/**
 * Without a club there is no membership to look up, so the answer is undefined and no request is
 * made.
 */
const readMembership = async (uid: string, clubId?: string): Promise<Membership | undefined> =>
  clubId ? readMembershipIn(clubId, uid) : undefined;

interface Props {
  playerUid: string;
  onBack: () => void;
}

/** The page of a member, or of somebody who asks to become one. */
export function ClubPlayerDetailScreen({ playerUid, onBack }: Props) {
  const workspace = useClubWorkspace();
  const { clubId, teams, club } = workspace;
  const { logoUrl } = useClubTheme();
  // The lists hold no contacts: those are read for one person at a time.
  const viewer = useSessionProfile();
  const read = useLatest(readWithContacts, playerUid, viewer?.uid);
  const player = loadedValue(read);
  const place = useLatest(readMembership, playerUid, clubId);
  const membership = loadedValue(place);
  // An answer affects both the workspace and the membership held by this page, and they are
  // separate reads. They run together, and the promise settles only once both are done, or as soon
  // as one fails.
  const refresh = async () => void (await Promise.all([workspace.refresh(), place.reload()]));

  // The early returns start here because the hooks above must run in the same order on every
  // render. The placeholder takes precedence over anything about the player.
  const placeholder = clubPlaceholder(workspace);
  if (placeholder) return placeholder;
  // The full-page loader is only for a page that has no player to show. When a player is already
  // held, a new read leaves the page in place and only the contact section shows that it is
  // loading.
  if (!player && read.status === 'loading') return <ClubLoading />;
  // A failed read offers a retry, while a finished read without a profile says that the player was
  // not found. Both keep the back row, so there is a way out.
  if (!player)
    return (
      <ClubChapterScroll>
        <ClubBackRow label="Joueurs" onBack={onBack} />
        {read.status === 'failed' ? (
          <ReadFailedBanner error={read.error} onRetry={read.reload} />
        ) : (
          <ClubEmptyState
            icon="person"
            title="Joueur introuvable"
            body="Ce profil n’est plus lié au club."
            actionLabel="Retour"
            onAction={onBack}
          />
        )}
      </ClubChapterScroll>
    );

  // Undefined while the membership is unread, when it has no team, or when its team is not among
  // the workspace's teams. The hero, the shortcuts and the team row each have their own fallback.
  const teamName = teams.find(({ id }) => id === membership?.team_id)?.name;
  const { category, position, jersey_number, season_stats } = player.profile;
  const status = detailStatus(membership);
  // A pending membership opens the answer section. The place section needs an active one, or a
  // profile that names this club itself, so it can appear with no membership at all. The Set in
  // the subtitle removes a repeat: a team "U15" in category "U15" shows "U15" once.
  return (
    <ClubChapterScroll>
      <ClubBackRow label="Joueurs" onBack={onBack} />
      <AnimatedEntrance kind="zoom">
        <ClubPlayerHero
          displayName={player.display_name || 'Joueur'}
          position={position}
          jerseyNumber={jersey_number}
          photoUrl={player.avatar_url}
          clubName={club?.name || teamName}
          clubLogoUrl={logoUrl}
          subtitle={[...new Set([teamName, category])].filter(Boolean).join(' · ')}
          statusLabel={status.label}
          statusTone={status.tone}
          stats={season_stats}
        />
      </AnimatedEntrance>
      <ReadFailedBanner error={loadError(place)} onRetry={place.reload} />
      {membership?.status === 'pending' && (
        <PendingSection membership={membership} player={player} onAnswered={refresh} />
      )}
      {(membership?.status === 'active' || (club && player.profile.club_id === club.id)) && (
        <PlaceInClub membership={membership} player={player} teamName={teamName} onBack={onBack} />
      )}
      <ClubSectionCard title="Identité club">
        <ClubText>{`Catégorie : ${category || '—'}`}</ClubText>
        <ClubText>{`Poste : ${position || '—'}`}</ClubText>
        <ClubText>{`Maillot : ${jersey_number === undefined ? '—' : `#${jersey_number}`}`}</ClubText>
        <ClubText>{`Licence : ${membership?.license_number || 'Non renseignée'}`}</ClubText>
        <ClubText variant="caption" muted>
          Pas de dossier médical sur cette fiche.
        </ClubText>
      </ClubSectionCard>
      <ClubSectionCard title="Contact">
        <ReadFailedBanner error={loadError(read)} onRetry={read.reload} />
        <ClubContactRows
          person={player}
          mailHint="E-mail"
          phoneHint="Téléphone"
          isLoading={read.status === 'loading'}
        />
      </ClubSectionCard>
      {mayCallFamily(viewer, player) && (
        <ClubSectionCard title="Contacts d’urgence">
          <FamilyNumbers childUid={player.uid} childName={player.display_name} />
        </ClubSectionCard>
      )}
      <Shortcuts teamName={teamName} />
      <ClubSectionCard title="Documents">
        <ClubText variant="caption" muted>
          Licences & pièces : accès réservé Admin / Dirigeant selon le rôle compte — pas de dossier médical ici.
        </ClubText>
      </ClubSectionCard>
    </ClubChapterScroll>
  );
}

/**
 * The shell may be absent, and then the rows do nothing when pressed. The hint names the team when
 * one is known.
 */
function Shortcuts({ teamName }: { teamName?: string }) {
  const nav = useClubShellNav();
  return (
    <ClubSectionCard title="Raccourcis">
      <ClubActionRow
        icon="football"
        label="Équipes"
        hint={teamName ? `Catégorie : ${teamName}` : 'Affectation catégories'}
        onPress={() => nav?.requestNav('teams')}
      />
      <ClubActionRow icon="mail" label="Inviter un membre" onPress={() => nav?.openCreate('invite_member')} />
    </ClubSectionCard>
  );
}

interface PlaceProps {
  /** Older accounts belong to a club without one. */
  membership?: Membership;
  player: PublicUser;
  teamName?: string;
  onBack: () => void;
}

/** The team in which a member plays, and the end of the membership. */
function PlaceInClub({ membership, player, teamName, onBack }: PlaceProps) {
  const { club, refresh } = useClubWorkspace();
  const { run, isBusy } = useCommand();
  const { chooseOtherTeam, dialog } = useTeamChoice();
  // The workspace is refreshed before going back, so the list that the user returns to has had the
  // chance to drop the member.
  const leaving = useLeaving(async () => {
    await refresh();
    onBack();
  });
  // The membership is passed in because the component's own one may be undefined; the row that
  // calls this has already checked that it is active.
  const changeTeam = (membership: Membership) =>
    run('Changement d’équipe impossible.', async () => {
      const team = await chooseOtherTeam(membership);
      // Closing the choice without a team ends the command here, with no write and no refresh.
      if (!team) return;
      await membershipsService.changeTeam(membership, team);
      await refresh();
    });
  // The dialog must be rendered for chooseOtherTeam to have something to show. Changing team is
  // offered only for a player with an active membership, while removal needs just the club. Each
  // row loses its press handler while its own action runs, which prevents a second start.
  return (
    <ClubSectionCard title="Place au club">
      {dialog}
      {player.role === 'player' && membership?.status === 'active' && (
        <ClubActionRow
          icon="swap-horizontal"
          label="Changer d’équipe"
          hint={teamName ?? 'Sans équipe'}
          onPress={isBusy ? undefined : () => changeTeam(membership)}
        />
      )}
      {club && (
        <ClubActionRow
          icon="log-out"
          label="Retirer du club"
          hint="Départ, changement de club"
          onPress={leaving.isBusy ? undefined : () => leaving.remove(player, club)}
        />
      )}
    </ClubSectionCard>
  );
}

interface PendingProps {
  membership: Membership;
  player: PublicUser;
  /**
   * Awaited work that brings the page up to date once the membership has been answered.
   */
  onAnswered: () => Promise<void>;
}

/** Approval makes a coach part of the club's staff, so it says who asks. */
function PendingSection({ membership, player, onAnswered }: PendingProps) {
  // The hook runs the answers and supplies any dialog they need, and onAnswered is handed to it so
  // that the page can read its data again.
  const { approve, reject, isAnswering, dialog } = useMembershipAnswers(onAnswered);
  // Asked for this membership in particular; while it is being answered both rows lose their
  // handlers, so approval and refusal cannot be sent together.
  const isBusy = isAnswering(membership);
  // An invitation waits for the player, so it gets an explanation and no buttons. Only a request
  // from the person can be approved or refused here. The requested role is spelled out for anyone
  // who is not a player, because approving them grants more than a place in a team.
  return (
    <ClubSectionCard title="Adhésion">
      {dialog}
      <ClubText>
        {isInvitation(membership)
          ? 'Invitation envoyée : seul le joueur peut l’accepter.'
          : 'Demande en attente de validation staff.'}
      </ClubText>
      {player.role !== 'player' && <ClubText>{`Rôle demandé : ${ROLE_LABELS[player.role]}`}</ClubText>}
      {isRequest(membership) && (
        <>
          <ClubActionRow
            icon="checkmark-circle"
            label="Valider l’adhésion"
            hint="Active le joueur dans l’effectif"
            onPress={isBusy ? undefined : () => approve(membership)}
          />
          <ClubActionRow
            icon="close"
            label="Refuser"
            hint="Hors effectif actif"
            onPress={isBusy ? undefined : () => reject(membership)}
          />
        </>
      )}
    </ClubSectionCard>
  );
}
