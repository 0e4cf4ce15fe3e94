/*
 * Renders the coach's community page once a profile is there, with one section for each kind of
 * contact with the team. A club id read from the profile decides between a plain empty state and
 * the full page. The club's announcements are read here and handed to their card, while alerts,
 * families and files go to cards that load or derive their own data. Navigation comes from one set
 * of roads shared by the channel tiles, event rows, alerts and inbox. The announcements screen is
 * pushed over the page by a local flag, and leaving it reads the announcements again.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { User } from '@/core/records/user';
import { canManageClubEntity } from '@/core/roles';
import { useAuth } from '@/core/session/useAuth';
import { now } from '@/core/time';
import { useLatest } from '@/core/useLatest';
import { spacing } from '@/design/tokens';
import { ClubAnnouncementsScreen } from '@/features/clubs/ClubAnnouncementsScreen';
import { CLUB_COMMUNITY_CHANNELS } from '@/features/clubs/communityChannels';
import { formatDate } from '@/i18n/format';
import { useTranslation } from '@/i18n/LocaleProvider';
import { CoachPane } from '@/kits/coach/chrome/CoachPane';
import { CoachChapterScroll } from '@/kits/coach/components/CoachChapterScroll';
import { CoachEmptyState } from '@/kits/coach/components/CoachEmptyState';
import { CoachLinkRow } from '@/kits/coach/components/CoachLinkRow';
import { CoachSectionCard } from '@/kits/coach/components/CoachSectionCard';
import { CoachText } from '@/kits/coach/components/CoachText';
import { getCoachPageIdentity } from '@/kits/coach/look/coachPageIdentity';
import { CoachPortalBody } from '@/kits/coach/portal/CoachPortalBody';
import type { CoachPortalChapterProps } from '@/kits/coach/portal/coachPortalChapter';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import { clubAnnouncementsService } from '@/services/clubs/clubAnnouncementsService';
import { AnnouncementsCard } from './AnnouncementsCard';
import { eventGroups } from './communityRules';
import { FamiliesCard } from './FamiliesCard';
import { SalonTile } from './SalonTile';
import { StaffAlertsCard } from './StaffAlertsCard';
import { TeamFilesCard } from './TeamFilesCard';
import { useCommunityRoads } from './useCommunityRoads';

/** The row above the title names the team. */
const TITLE = getCoachPageIdentity('com_staff').title;

/**
 * Passed to the service as the limit of the read, so the card gets no longer list to cut down
 * itself.
 */
const MOST_ANNOUNCEMENTS = 8;

/**
 * Answers an empty list without calling the service when there is no club id, which lets the hook
 * below run before the club is checked. It stands outside the component, so it is the same
 * function on each render.
 */
const readAnnouncements = async (clubId?: string) =>
  clubId ? clubAnnouncementsService.listByClub(clubId, MOST_ANNOUNCEMENTS) : [];

/** The team's channels, the groups of its next events, the staff's alerts, the families and the shared files. */
export const CoachCommunicationChapter = ({ profile, ...portal }: CoachPortalChapterProps) =>
  profile ? <Community {...portal} profile={profile} /> : null;

/**
 * A second name for the same component, so a change to one is a change to both.
 */
export const CoachCommunityChapter = CoachCommunicationChapter;

/**
 * Kept apart from the exported component so that its hooks run only with a profile present, and
 * the code below can read the profile without a check.
 */
function Community(props: CoachPortalChapterProps & { profile: User }) {
  const { profile, events, members } = props;
  const { t } = useTranslation();
  const { isAdmin } = useAuth();
  // Raised from two places, the general channel through the roads and the announcements card, and
  // lowered by close alone.
  const [isReading, setReading] = useState(false);
  const roads = useCommunityRoads(() => setReading(true));
  // A blank id counts as no club: '  ' trims to '', which fails the check below, while ' c1 '
  // becomes 'c1' for the reads.
  const clubId = profile.profile.club_id?.trim();
  // Must stay above the early return, since React needs the same hooks in the same order on each
  // render, with or without a club.
  const announcements = useLatest(readAnnouncements, clubId);
  if (!clubId)
    return (
      <CoachPane title={TITLE}>
        <CoachChapterScroll>
          <CoachEmptyState title={t('coach.portal.effectif.noClub')} body={t('coach.portal.effectif.noClubBody')} />
        </CoachChapterScroll>
      </CoachPane>
    );

  // Serves both the screen's own back button and the stack's back, so either way out lowers the
  // flag and starts the reload. The reload is not awaited, so the page comes back at once.
  function close(): void {
    setReading(false);
    void announcements.reload(); // they are written there
  }
  // An administrator may manage whatever their role in the profile; anyone else depends on that
  // role.
  const canManage = isAdmin || canManageClubEntity(profile.role);
  // Worked out afresh on each render with the current time, and cut to five events by the rule it
  // calls.
  const groups = eventGroups(events, now());
  return (
    <ScreenStack
      pushed={
        isReading ? <ClubAnnouncementsScreen profile={profile} canManage={canManage} onBack={close} /> : undefined
      }
      onBack={close}
    >
      <CoachPane title={TITLE}>
        <CoachPortalBody {...props}>
          <CoachText muted>Salons équipe · Messagerie, mercato, trajets</CoachText>
          <CoachSectionCard kicker="Salons" title="Canaux équipe">
            <View style={styles.tiles}>
              {CLUB_COMMUNITY_CHANNELS.map(({ id, ...channel }) => (
                <SalonTile key={id} {...channel} onPress={() => roads.openChannel(id)} />
              ))}
            </View>
          </CoachSectionCard>
          <CoachSectionCard kicker="Événements" title="Groupes événements">
            {groups.length === 0 && (
              <CoachEmptyState
                title="Aucun événement à venir"
                body="Les groupes d'équipe apparaissent après une réponse à une convocation."
              />
            )}
            <View style={styles.rows}>
              {groups.map(({ id, title, city, starts_at }, index) => (
                <CoachLinkRow
                  key={id}
                  icon="people"
                  label={title}
                  detail={[city, formatDate(starts_at, 'weekday')].filter(Boolean).join(' · ')}
                  onPress={() => roads.openEvent(id)}
                  last={index === groups.length - 1}
                />
              ))}
            </View>
          </CoachSectionCard>
          <StaffAlertsCard uid={profile.uid} {...roads} />
          <CoachSectionCard kicker="Inbox" title={t('coach.portal.communication.messages')}>
            <View style={styles.rows}>
              <CoachLinkRow
                icon="chat"
                label={t('coach.portal.communication.messagesBody')}
                onPress={roads.openMessages}
                last
              />
            </View>
          </CoachSectionCard>
          <FamiliesCard profile={profile} members={members} events={events} onRefresh={props.onRefresh} />
          <AnnouncementsCard announcements={announcements} onOpen={() => setReading(true)} />
          <TeamFilesCard profile={profile} clubId={clubId} />
        </CoachPortalBody>
      </CoachPane>
    </ScreenStack>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  // The rows have a padding of their own.
  rows: { marginHorizontal: -spacing.lg },
});
