/** The sections about people: members, teams, staff and recruitment. Requests are answered and teams assigned in the club's own panes. */
import { isRequest } from '@/core/clubs/affiliation';
import { shownTeams } from '@/core/records/team';
import { formatCount } from '@/i18n/format';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { useFirstPlayers } from '@/kits/club/workspace/useFirstPlayers';
import { useTeamSizes } from '@/kits/club/workspace/useTeamSizes';
import { PresidentActionRow } from '@/kits/president/components/PresidentActionRow';
import { PresidentEmptyState } from '@/kits/president/components/PresidentEmptyState';
import { PresidentSectionCard } from '@/kits/president/components/PresidentSectionCard';
import { usePresidentShellNav } from '../PresidentShellNavProvider';
import { PresidentSectionScreen } from './PresidentSectionScreen';
import { Muted, SectionRow } from './sectionParts';

/**
 * Also the limit for the teams without a coach in PresidentStaffScreen, so changing it alters both
 * lists.
 */
const REQUESTS_SHOWN = 8;

/**
 * Two sources meet here: the workspace gives the counts and the waiting requests, and a separate
 * read gives the players. That read is also passed to the section screen as `reading`. The
 * requests don't depend on it and can show before the players arrive.
 */
export function PresidentMembersScreen() {
  const nav = usePresidentShellNav();
  // The counts are printed in full while the request list is cut, so with 12 waiting requests the
  // card has 8 rows. The live line is what tells the president that there are more.
  const { clubId, counts, waiting, pendingMemberships } = useClubWorkspace();
  // `value` can be missing, so the rows use `?.` and the empty state asks for a length of exactly
  // 0. Otherwise 'Aucun licencié' would show before the list is known.
  const players = useFirstPlayers(clubId);
  // Filter first, then cut. If the first 3 of 10 waiting entries aren't requests, this keeps the
  // other 7; cutting to 8 first would leave 5.
  const requests = waiting.filter(isRequest).slice(0, REQUESTS_SHOWN);
  // A request without a name, or with an empty one, is labelled with the first 8 characters of the
  // player's uid, which is why `||` is used and not `??`. Pressing a row opens the club's
  // 'players' pane in general: the id of the request isn't passed on.
  return (
    <PresidentSectionScreen
      eyebrow="Adhérents"
      title="Licenciés & validations"
      subtitle="Les licenciés du club et les demandes en attente."
      liveLines={[
        `Licenciés (joueurs) : ${counts.players}`,
        `Membres club listés : ${counts.members}`,
        `Adhésions en attente : ${pendingMemberships}`,
      ]}
      reading={players}
      links={[
        { label: 'Joueurs Club', icon: 'people', clubNav: 'players' },
        { label: 'Licences Club', icon: 'document', clubNav: 'licenses' },
      ]}
    >
      <PresidentSectionCard eyebrow="Priorité" title="Validations en attente">
        {requests.map(({ id, player_uid, player_name }) => (
          <PresidentActionRow
            key={id}
            label={player_name || player_uid.slice(0, 8)}
            hint="Ouvrir la demande pour la valider"
            icon="people"
            onPress={() => nav?.openClubDeepLink('players')}
          />
        ))}
        {requests.length === 0 && <Muted>Aucune adhésion en attente.</Muted>}
      </PresidentSectionCard>
      <PresidentSectionCard eyebrow="Effectif" title="Licenciés" index={1}>
        {players.value?.map(({ player: { uid, display_name, avatar_url } }) => (
          <PresidentActionRow key={uid} label={display_name} hint="Licencié" icon="person" photoUrl={avatar_url} />
        ))}
        {players.value?.length === 0 && (
          <PresidentEmptyState title="Aucun licencié" body="Les joueurs rattachés au club apparaîtront ici." />
        )}
      </PresidentSectionCard>
    </PresidentSectionScreen>
  );
}

/**
 * Rows start from the workspace and are completed with their sizes, so a team can be listed before
 * its number of players is known.
 */
export function PresidentTeamsScreen() {
  const workspace = useClubWorkspace();
  const { teams, teamsWithoutCoach } = workspace;
  // The workspace is passed along with its rows, so it is kept under its own name here. The result
  // replaces `workspace.teamRows` below; reading the original rows there would bypass the sizes.
  const teamRows = useTeamSizes(workspace.teamRows, workspace);
  // `licensedCount` is compared with undefined because 0 is a real size: an empty team shows its
  // count, an unknown one shows '… licenciés'. An empty category is dropped before joining, so a
  // team with no category, size or coach reads '… licenciés · coach …'. When a team has several
  // coaches, the first alone is named.
  return (
    <PresidentSectionScreen
      eyebrow="Équipes"
      title="Structure sportive"
      subtitle="Catégories, effectifs et encadrement."
      liveLines={[formatCount(shownTeams(teams).length, 'équipe'), `Sans coach : ${teamsWithoutCoach}`]}
      links={[{ label: 'Équipes Club', icon: 'football', clubNav: 'teams' }]}
    >
      <PresidentSectionCard eyebrow="Structure" title="Équipes du club">
        {teamRows.map(({ teamId, name, category, licensedCount, coachNames }) => (
          <PresidentActionRow
            key={teamId}
            label={name}
            hint={[
              category,
              licensedCount === undefined ? '… licenciés' : formatCount(licensedCount, 'licencié'),
              `coach ${coachNames[0] ?? '…'}`,
            ]
              .filter(Boolean)
              .join(' · ')}
            icon="football"
          />
        ))}
        {teamRows.length === 0 && (
          <PresidentEmptyState title="Aucune équipe" body="Créez vos catégories dans le Pôle Club pour les voir ici." />
        )}
      </PresidentSectionCard>
    </PresidentSectionScreen>
  );
}

/**
 * The coaches are listed without a limit, while the teams lacking one are cut to a few rows.
 */
export function PresidentStaffScreen() {
  const { coaches, teamRows, teamsWithoutCoach } = useClubWorkspace();
  // A team counts as uncovered when its list of coach names is empty. With 11 such teams, 8 rows
  // are shown; the live line takes its figure from `teamsWithoutCoach`, which this cut doesn't
  // touch.
  const orphaned = teamRows.filter(({ coachNames }) => coachNames.length === 0).slice(0, REQUESTS_SHOWN);
  // The second card disappears entirely when no team lacks a coach, whereas the first stays and
  // says that no coach is listed. A team without a category gets 'Affectation manquante' as its
  // hint.
  return (
    <PresidentSectionScreen
      eyebrow="Staff"
      title="Encadrement sportif"
      subtitle="Coachs et équipes encore sans responsable."
      liveLines={[`Encadrants recensés : ${coaches.length}`, `Équipes sans coach : ${teamsWithoutCoach}`]}
      links={[{ label: 'Staff Club', icon: 'school', clubNav: 'coaches' }]}
    >
      <PresidentSectionCard eyebrow="Encadrement" title="Coachs">
        {coaches.map(({ uid, display_name, avatar_url }) => (
          <PresidentActionRow key={uid} label={display_name} hint="Coach" icon="school" photoUrl={avatar_url} />
        ))}
        {coaches.length === 0 && <Muted>Aucun coach listé pour le moment.</Muted>}
      </PresidentSectionCard>
      {orphaned.length > 0 && (
        <PresidentSectionCard eyebrow="Attention" title="Équipes sans coach" index={1}>
          {orphaned.map(({ teamId, name, category }) => (
            <PresidentActionRow key={teamId} label={name} hint={category || 'Affectation manquante'} icon="warning" />
          ))}
        </PresidentSectionCard>
      )}
    </PresidentSectionScreen>
  );
}

/**
 * The internal pool is the same read as in PresidentMembersScreen, made for the same club, with
 * another wording. This screen changes nothing itself: its rows lead to the sections where members
 * and staff are shown.
 */
export function PresidentRecruitmentScreen() {
  const { clubId, counts, coaches, pendingMemberships, teamsWithoutCoach } = useClubWorkspace();
  // The total in the live lines is `counts.players` from the workspace, not the length of this
  // list, so the number and the rows can differ.
  const players = useFirstPlayers(clubId);
  // The player rows have no `onPress`. As with the members, 'Vivier vide' needs a list that was
  // read and is empty. The validation hint gives the pending number when there is one, such as '4
  // en attente', and otherwise just invites to open the section.
  return (
    <PresidentSectionScreen
      eyebrow="Recrutement"
      title="Vivier & suivi"
      subtitle="Vos licenciés, avant de recruter ailleurs. Le suivi détaillé est dans le Pôle Club."
      liveLines={[
        `Licenciés (vivier) : ${counts.players}`,
        `Coachs : ${coaches.length}`,
        `Adhésions en attente : ${pendingMemberships}`,
        `Équipes sans coach : ${teamsWithoutCoach}`,
      ]}
      reading={players}
      links={[{ label: 'Recrutement Club', icon: 'briefcase', clubNav: 'recruitment' }]}
    >
      <PresidentSectionCard eyebrow="Interne" title="Vivier licencié">
        {players.value?.map(({ player: { uid, display_name, avatar_url } }) => (
          <PresidentActionRow
            key={uid}
            label={display_name}
            hint="Licencié · bassin interne"
            icon="person"
            photoUrl={avatar_url}
          />
        ))}
        {players.value?.length === 0 && (
          <PresidentEmptyState
            title="Vivier vide"
            body="Les joueurs du club constitueront le bassin de recrutement interne."
          />
        )}
      </PresidentSectionCard>
      <PresidentSectionCard title="Actions direction" index={1}>
        <SectionRow
          accent
          label="Adhérents & validations"
          hint={pendingMemberships > 0 ? `${pendingMemberships} en attente` : 'Ouvrir la section Adhérents'}
          icon="people"
          to="members"
        />
        <SectionRow label="Staff" hint="Équipes sans coach" icon="school" to="staff" />
      </PresidentSectionCard>
    </PresidentSectionScreen>
  );
}
