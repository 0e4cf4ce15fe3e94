/*
 * Brings together the club's conversations, alerts and announcements. One state chooses between
 * the hub and the inbox, and another pushes the announcements screen over the hub. A pending chat
 * link switches to the inbox by itself. The hub gathers its counts from the workspace, the staff
 * notices and the unread messages, passes them to the text rules, and turns each press into a
 * change of segment, a pushed screen or a request to the shell.
 */
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { MessagesScreen } from '@/features/messages/MessagesScreen';
import { useClubShellNav } from '@/kits/club/ClubShellNavProvider';
import { ClubActionRow } from '@/kits/club/components/ClubActionRow';
import { ClubBrandHeader } from '@/kits/club/components/ClubBrandHeader';
import { ClubChapterScroll } from '@/kits/club/components/ClubChapterScroll';
import { ClubEmptyState } from '@/kits/club/components/ClubEmptyState';
import { ClubSegmentedControl } from '@/kits/club/components/ClubSegmentedControl';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubSpace } from '@/kits/club/look/clubDesignSystem';
import { type ClubWorkspace, useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { useBackPress } from '@/motion/useBackPress';
import { useIsOnScreen } from '@/motion/useIsOnScreen';
import { lazyScreens } from '@/navigation/lazyScreens';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import { usePendingLinks } from '@/navigation/tabNavigation';
import { useUnreadMessageCount } from '@/services/messages/useUnreadMessageCount';
import { ClubCardGrid } from '../components/ClubCardGrid';
import { useStaffNotices } from '../notices/useStaffNotices';
import { ClubCommInboxHero, ClubCommTileRow, ClubUrgentAnnouncementsCard } from './ClubCommCards';
import {
  buildClubCommHubTiles,
  type ClubCommHubTile,
  inboxSubtitleOf,
  resolveClubCommSubtitle,
  urgentAnnouncementsOf,
} from './commHubRules';

/**
 * The module sits behind a dynamic import, so it is not loaded along with this screen.
 */
const { ClubAnnouncementsScreen } = lazyScreens(() => import('@/features/clubs/ClubAnnouncementsScreen'));

const SEGMENTS = [
  { id: 'hub', label: 'Canaux' },
  { id: 'inbox', label: 'Messagerie' },
] as const;
/**
 * Derived from the constant above, whose `as const` keeps the ids as literals: a new segment
 * widens this type by itself.
 */
type Segment = (typeof SEGMENTS)[number]['id'];

/** The club's messages and alerts. */
export function ClubCommunicationScreen() {
  const workspace = useClubWorkspace();
  const profile = useSessionProfile();
  const [segment, setSegment] = useState<Segment>('hub');
  // Lives here and not in the hub, so it outlasts a visit to the inbox: if a chat link arrives
  // while the announcements are open, going back from the inbox shows them again.
  const [showsAnnouncements, setShowsAnnouncements] = useState(false);
  const close = () => setShowsAnnouncements(false);

  // The conversations take the link themselves.
  const { pendingChatThreadId } = usePendingLinks();
  // The hook must stay on the left of &&. On the right it would be skipped whenever the left side
  // is false, and React needs the same hooks in the same order at each render.
  const hasChatLink = useIsOnScreen() && pendingChatThreadId !== undefined;
  // Depends on the boolean, so it acts when a link appears and not at each render. Someone who
  // goes back to the hub while the link is still pending is not thrown into the inbox again.
  useEffect(() => {
    if (hasChatLink) setSegment('inbox');
  }, [hasChatLink]);

  // Keeps one identity between renders, so the back handler in Inbox is not given a new function
  // each time.
  const showHub = useCallback(() => setSegment('hub'), []);
  // Comes before the test for a club, so conversations open even for an account without one. The
  // returns stand below all the hooks, which therefore run in each case.
  if (segment === 'inbox') return <Inbox onBack={showHub} />;
  // Waits for isRead: until then a missing clubId may only mean that the workspace is still
  // loading, and the invitation to link a club would flash up.
  if (!workspace.clubId && workspace.isRead) return <WithoutClub />;
  return (
    <ScreenStack
      onBack={close}
      pushed={
        showsAnnouncements && profile ? (
          <ClubAnnouncementsScreen canManage profile={profile} onBack={close} />
        ) : undefined
      }
    >
      <Hub workspace={workspace} onSegment={setSegment} onAnnounce={() => setShowsAnnouncements(true)} />
    </ScreenStack>
  );
}

function Inbox({ onBack }: { onBack: () => void }) {
  // The device's back action does the same as the row in the header: it returns to the hub rather
  // than leaving the screen.
  useBackPress(onBack);
  return (
    <MessagesScreen
      header={
        <View style={styles.back}>
          <ClubActionRow
            icon="arrow-back"
            label="Retour Communication"
            hint="Canaux · alertes · annonces"
            onPress={onBack}
            trailing={<View />}
          />
        </View>
      }
    />
  );
}

function WithoutClub() {
  const nav = useClubShellNav();
  return (
    <ClubChapterScroll>
      <ClubBrandHeader isPaneTitle title="Communication" subtitle="Club non lié" />
      <ClubEmptyState
        icon="chat"
        title="Liez un club"
        body="La messagerie et les alertes club s’activent dès qu’un club est rattaché à votre compte."
        actionLabel="Ouvrir le club"
        onAction={() => nav?.requestNav('club')}
      />
    </ClubChapterScroll>
  );
}

interface HubProps {
  workspace: ClubWorkspace;
  onSegment: (segment: Segment) => void;
  onAnnounce: () => void;
}

/**
 * Mounted only while the hub segment is chosen, which is why the segmented control below has the
 * fixed value 'hub'.
 */
function Hub({ workspace, onSegment, onAnnounce }: HubProps) {
  const nav = useClubShellNav();
  const { pendingMemberships, teamsWithoutCoach, refreshing } = workspace;
  const notices = useStaffNotices();
  const messages = useUnreadMessageCount();
  // One object feeds the header, the hero and the tiles, so their figures agree within a render.
  const counts = {
    pendingMemberships,
    unreadNotifications: notices.unread.length,
    unreadMessages: messages.count,
  };
  // Starts the three reads together and doesn't wait for them. The refreshing sign follows the
  // workspace alone, so it can end before the notices or messages are in.
  const refresh = () => void Promise.all([workspace.refresh(), notices.refresh(), messages.refresh()]);
  const showInbox = () => onSegment('inbox');

  // Two ids are handled in this screen; the others double as names of shell destinations, so a new
  // tile id must be one the shell knows or get its own branch here.
  function open(id: ClubCommHubTile['id']): void {
    if (id === 'inbox') showInbox();
    else if (id === 'announce') onAnnounce();
    else nav?.requestNav(id);
  }
  // Mapped before the split into two grids, so the index runs on: the first tile of the second
  // grid has index 3, not 0, and its entrance follows those above.
  const tiles = buildClubCommHubTiles(counts).map((tile, index) => (
    <ClubCommTileRow key={tile.id} tile={tile} index={index} onPress={() => open(tile.id)} />
  ));
  return (
    <ClubChapterScroll button="corner" refreshing={refreshing} onRefresh={refresh}>
      <ClubBrandHeader isPaneTitle title="Communication" subtitle={resolveClubCommSubtitle(counts)} />
      <ReadFailedBanner error={notices.error ?? workspace.error} onRetry={refresh} />
      <ClubSegmentedControl options={SEGMENTS} value="hub" onChange={onSegment} />
      <ClubUrgentAnnouncementsCard
        announcements={urgentAnnouncementsOf(teamsWithoutCoach)}
        onCreate={onAnnounce}
        onPressAnnouncement={() => nav?.requestNav('coaches')}
      />
      <ClubCommInboxHero
        subtitle={inboxSubtitleOf(counts)}
        unreadNotifications={counts.unreadNotifications}
        onOpenInbox={showInbox}
        onOpenNotifications={() => nav?.requestNav('notifications')}
      />
      <ClubText variant="h3" accessibilityRole="header">
        Accès rapides
      </ClubText>
      <ClubCardGrid>{tiles.slice(0, 3)}</ClubCardGrid>
      <ClubText variant="h3" accessibilityRole="header">
        Canaux club
      </ClubText>
      <ClubCardGrid>{tiles.slice(3)}</ClubCardGrid>
      <ClubText variant="caption" muted>
        Vous retrouvez ici vos conversations de la messagerie Korvel.
      </ClubText>
    </ClubChapterScroll>
  );
}

const styles = StyleSheet.create({ back: { paddingHorizontal: clubSpace.md } });
