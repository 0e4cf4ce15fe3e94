/*
 * Shows the coach the active team in one of two views: the eleven on a pitch, or a list of players
 * with their notes. The chapter first rules out a missing club, then a missing team, and only then
 * mounts the inner component that reads squad, evaluations, check-ins and season. Those readings
 * feed both the rows and the note sheet, which stays mounted beside the list and opens on the
 * player last tapped. Saving a note refreshes the evaluations, and through them the note marks and
 * the insights of the rows.
 */
import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import { hasAnyCoachRating } from '@/core/records/coachRatings';
import type { User } from '@/core/records/user';
import { useReading } from '@/core/useReading';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { openCarpoolDriverChat } from '@/features/carpool/cards/openCarpoolDriverChat';
import { useTranslation } from '@/i18n/LocaleProvider';
import { CoachSegments } from '@/kits/coach/appearance/CoachOptions';
import { CoachPane } from '@/kits/coach/chrome/CoachPane';
import { CoachTeamSwitcher } from '@/kits/coach/chrome/CoachTeamSwitcher';
import { CoachChapterScroll } from '@/kits/coach/components/CoachChapterScroll';
import { CoachEmptyState } from '@/kits/coach/components/CoachEmptyState';
import { CoachList } from '@/kits/coach/components/CoachList';
import { CoachText } from '@/kits/coach/components/CoachText';
import { getCoachPageIdentity } from '@/kits/coach/look/coachPageIdentity';
import { useCoachTheme } from '@/kits/coach/look/useCoachTheme';
import type { CoachPortalChapterProps } from '@/kits/coach/portal/coachPortalChapter';
import { evaluationsReading } from '@/kits/coach/squad/evaluationsReading';
import { jerseyOf } from '@/kits/coach/squad/jersey';
import { seasonSoFarReading, wellnessReading } from '@/kits/coach/squad/squadReadings';
import { type CoachSquad, useCoachSquad } from '@/kits/coach/squad/useCoachSquad';
import { useWhileOnScreen } from '@/motion/useWhileOnScreen';
import { useTabCommands } from '@/navigation/tabNavigation';
import { useCoachRoads } from '../useCoachRoads';
import { CoachPlayerNoteSheet } from './CoachPlayerNoteSheet';
import { CoachPlenvistaPitch } from './CoachPlenvistaPitch';
import { SquadPlayerRow } from './SquadPlayerRow';

/** Both views with a switch, or one of them. */
export type SquadFocus = 'all' | 'equipe' | 'joueurs';

interface Props extends CoachPortalChapterProps {
  /**
   * Left out, it counts as 'all', which is the one value that shows the switch between the views.
   */
  focus?: SquadFocus;
}

const VIEWS = [
  { id: 'equipe', label: 'Effectif' },
  { id: 'joueurs', label: 'Joueurs' },
] as const;

/** The active team: on a pitch, and player by player. */
export function CoachEffectifChapter({ profile, focus = 'all' }: Props) {
  const { t } = useTranslation();
  const { openGestion } = useCoachRoads();
  const { hasNoTeam } = useCoachTheme();
  // Matters only while focus is 'all'. With a fixed focus the choice is kept but not read.
  const [chosen, choose] = useState<'equipe' | 'joueurs'>('equipe');
  const view = focus === 'all' ? chosen : focus;
  // An id made of spaces trims to an empty string, so it ends in the same empty state as no id at
  // all.
  const clubId = profile?.profile.club_id?.trim();
  // The title follows the view, so it changes with the switch. The add button opens the team
  // management, as does the button of the state without a club.
  const pane = {
    title: getCoachPageIdentity(view).title,
    actions: [{ icon: 'add', accessibilityLabel: 'Ajouter un membre', onPress: openGestion }] as const,
  };
  // Has to come before the team check and the main return: past this point both profile and clubId
  // are known to be set, which Squad requires.
  if (!profile || !clubId)
    return (
      <CoachPane {...pane}>
        <CoachChapterScroll>
          <CoachEmptyState
            title={t('coach.portal.effectif.noClub')}
            body={t('coach.portal.effectif.noClubBody')}
            cta="Ouvrir la gestion"
            onPress={openGestion}
          />
        </CoachChapterScroll>
      </CoachPane>
    );
  // Takes the title alone from the pane, so a coach without a team gets no button for adding a
  // member.
  if (hasNoTeam)
    return (
      <CoachPane title={pane.title}>
        <CoachChapterScroll>
          <CoachEmptyState
            title="Aucune équipe"
            body="Le club ne vous a pas confié d’équipe. Sa direction peut le faire depuis votre fiche de coach."
          />
        </CoachChapterScroll>
      </CoachPane>
    );
  // Built here, where the chosen view lives, and handed down so that it scrolls with the content
  // of either view instead of staying above it.
  const header = (
    <>
      <CoachTeamSwitcher />
      {focus === 'all' && <CoachSegments role="tab" label="Vue" options={VIEWS} value={view} onChange={choose} />}
    </>
  );
  // Squad is a component of its own because its hooks need a club id. Hooks can't be called after
  // the early returns above, but a child mounted here can call them freely.
  return (
    <CoachPane {...pane}>
      <Squad profile={profile} clubId={clubId} view={view} header={header} />
    </CoachPane>
  );
}

interface SquadProps {
  profile: User;
  clubId: string;
  view: 'equipe' | 'joueurs';
  header: ReactNode;
}

/** Requests to join the team, which are answered in the team management. */
function PendingRequests({ pending }: Pick<CoachSquad, 'pending'>) {
  // Read before the early return, since hooks must run in the same order on each render, with or
  // without requests.
  const { openGestion } = useCoachRoads();
  if (pending.length === 0) return null;
  return (
    <Pressable accessibilityRole="button" onPress={() => openGestion()} style={styles.pending}>
      <CoachText muted>{pending.length === 1 ? '1 demande → Gérer' : `${pending.length} demandes → Gérer`}</CoachText>
    </Pressable>
  );
}

function Squad({ profile, clubId, view, header }: SquadProps) {
  const { t } = useTranslation();
  const openChat = useWhileOnScreen(useTabCommands().openChat);
  const squad = useCoachSquad(clubId);
  const evaluations = useReading(evaluationsReading(clubId));
  // The empty default lets a lookup by uid give undefined, so until the check-ins arrive each
  // player just has no wellness.
  const { value: checkins = {} } = useReading(wellnessReading(clubId));
  // Has no default, unlike the notes: undefined means not read yet, and the rows must tell that
  // from a season without events.
  const season = useReading(seasonSoFarReading(profile.uid, clubId, useCoachTheme().teamId));
  const [selected, select] = useState<PublicUser>();
  const { value: notes = [] } = evaluations;
  const { value: played } = season;

  // An evaluation counts when it has text other than spaces or at least one score. A player with
  // several such evaluations still appears once, as this is a set of uids.
  const withNote = new Set(
    notes.filter(note => note.notes?.trim() || hasAnyCoachRating(note.ratings)).map(({ player_uid }) => player_uid),
  );
  // Joins three readings into one for the list. Loading follows the squad alone, so players show
  // before their notes do, while the first error found among the three is the one reported.
  // Check-ins take no part in it.
  const source = {
    loading: squad.loading,
    error: squad.error ?? evaluations.error ?? season.error,
    // Retries the three readings together, whichever of them failed.
    refresh: () => Promise.all([squad.refresh(), evaluations.refresh(), season.refresh()]),
  };
  const requests = <PendingRequests pending={squad.pending} />;
  if (view === 'equipe') {
    // Tells an empty squad from an unread one. With 0 members while loading or after an error the
    // pitch is held back; with 0 members after a successful read it shows its own empty message.
    // Once there are members, a later error adds the banner but leaves the pitch in place.
    const isKnown = squad.members.length > 0 || !(squad.loading || squad.error);
    return (
      <CoachChapterScroll>
        {header}
        <ReadFailedBanner error={squad.error} onRetry={squad.refresh} />
        {isKnown && <CoachPlenvistaPitch memberships={squad.memberships} members={squad.teamMembers} clubId={clubId} />}
        {requests}
      </CoachChapterScroll>
    );
  }
  // The sheet sits next to the list, not inside a row, so one sheet serves all players and its
  // state doesn't depend on which rows are drawn.
  return (
    <>
      <CoachList
        source={source}
        header={
          <>
            {header}
            <View>
              <CoachText variant="section" accessibilityRole="header">
                {t('coach.portal.effectif.roster')}
              </CoachText>
              <CoachText variant="caption" muted>
                Notes & analyse IA
              </CoachText>
            </View>
          </>
        }
        footer={requests}
        rows={squad.teamMembers}
        keyOf={({ uid }) => uid}
        renderRow={(player, index) => (
          <SquadPlayerRow
            player={player}
            jersey={jerseyOf(player, index)}
            hasNote={withNote.has(player.uid)}
            insights={
              // Before that, every player would seem never to have played.
              played && { playerUid: player.uid, events: played, evaluations: notes, wellness: checkins[player.uid] }
            }
            onOpen={() => select(player)}
            onMessage={() => openCarpoolDriverChat(profile, player.uid, player.display_name, openChat)}
          />
        )}
        empty={<CoachText muted>{t('coach.portal.effectif.rosterEmpty')}</CoachText>}
      />
      <CoachPlayerNoteSheet
        visible={selected !== undefined}
        player={selected}
        profile={profile}
        events={played ?? []}
        evaluations={notes}
        wellness={selected && checkins[selected.uid]}
        // A note that is still being saved may close after the coach has opened another player's.
        onClose={() => select(shown => (shown === selected ? undefined : shown))}
        onSaved={() => void evaluations.refresh()}
      />
    </>
  );
}

const styles = StyleSheet.create({ pending: { justifyContent: 'center', minHeight: 44, paddingVertical: spacing.sm } });
