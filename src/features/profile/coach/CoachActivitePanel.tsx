/*
 * Draws two cards for a coach: one about the club, whose content depends on whether the profile
 * holds a club id, and one with coaching tools that is there in both cases. Rows lead away by two
 * routes: team management and announcements call back to the caller, while the others ask the
 * coach shell to open a page by its id.
 */
import type { User } from '@/core/records/user';
import { useCoachShellNav } from '@/kits/coach/CoachShellNavProvider';
import { CoachEmptyState } from '@/kits/coach/components/CoachEmptyState';
import { CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { CoachMenuRow } from './CoachMenuRow';

interface Props {
  profile: User;
  /**
   * Decides only on the team management row, and only for a coach with a club; the other club rows
   * don't depend on it.
   */
  canManageClub: boolean;
  onTeamManagement: () => void;
  onAnnouncements: () => void;
}

/** The coach's club, and shortcuts into the tools. */
export function CoachActivitePanel({ profile, canManageClub, onTeamManagement, onAnnouncements }: Props) {
  const nav = useCoachShellNav();
  // Gives each row its own press handler. Where there is no coach shell around the panel, `nav` is
  // empty and a press does nothing. The id is a plain string here, so the type checker won't catch
  // a misspelt one.
  const open = (id: string) => () => nav?.requestNav(id);
  return (
    <>
      {profile.profile.club_id ? (
        <CoachSectionCard kicker="Club" title="Club lié" body="Gérez votre effectif, les annonces et le jour de match.">
          {canManageClub && (
            <CoachMenuRow
              icon="people"
              title="Gestion d’équipe"
              sub="Licences, invitations, catégories"
              onPress={onTeamManagement}
            />
          )}
          <CoachMenuRow
            icon="notifications"
            title="Annonces club"
            sub="Communiqués et relais parents"
            onPress={onAnnouncements}
          />
          <CoachMenuRow
            icon="football"
            title="Centre Match"
            sub="Convocations, live, amicaux"
            onPress={open('match_center')}
          />
          <CoachMenuRow
            icon="star-four-points"
            title="Tactique IA"
            sub="Composition et consignes"
            onPress={open('smart_tactics')}
          />
        </CoachSectionCard>
      ) : (
        <CoachSectionCard
          kicker="Club"
          title="Pas encore de club"
          body="Rejoignez ou créez un club pour ouvrir votre espace coach."
        >
          <CoachEmptyState
            title="Lier un club"
            body="Sans club, le planning et l’effectif restent limités."
            cta="Ouvrir effectif"
            onPress={open('effectif')}
          />
        </CoachSectionCard>
      )}
      <CoachSectionCard
        kicker="Coaching"
        title="Séances & forme"
        body="Planning, analyse de charge et communication staff."
      >
        <CoachMenuRow icon="calendar" title="Planning" sub="Séances et suggestions IA" onPress={open('planning')} />
        <CoachMenuRow icon="heart" title="Analyse de forme" sub="Alertes avant match" onPress={open('forme')} />
        <CoachMenuRow icon="mail" title="Parents & alertes" sub="Relais et documents" onPress={open('com_staff')} />
      </CoachSectionCard>
    </>
  );
}
