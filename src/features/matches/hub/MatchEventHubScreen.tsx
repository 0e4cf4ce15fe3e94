/*
 * Decides what a person who opens an event gets to see, then runs the hub of a match. Control
 * passes down a chain of components: a guest stops at a sign-in panel, an event that isn't a match
 * goes to its detail screen, and `EventHub` deals with loading, failure, absence, access and
 * cancellation before it mounts `Hub`. One live subscription, opened in `AnyEvent`, feeds the
 * whole chain, so a change to the event can move the user from one outcome to another. `Hub` holds
 * just the open chapter and whether the line-up editor is up.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isRefusal } from '@/core/backend/failures';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { isSupporterRole } from '@/core/roles';
import { useAuth } from '@/core/session/useAuth';
import { loadError, loadedValue } from '@/core/useLatest';
import { KorvelText } from '@/design/KorvelText';
import { ListEmptyPanel } from '@/design/ListEmptyPanel';
import { LoadingScreen } from '@/design/LoadingScreen';
import { PageScroll } from '@/design/page/PageScroll';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { EventFacts } from '@/features/events/components/EventFacts';
import { EventLineupScreen } from '@/features/events/EventLineupScreen';
import { TeamEventDetailScreen } from '@/features/events/eventScreens';
import { viewerOf } from '@/features/events/eventViewer';
import { useLiveEvent } from '@/features/events/useLiveEvent';
import { MatchPage } from '@/kits/match/MatchPage';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import { useTabCommands } from '@/navigation/tabNavigation';
import { isCalledOff } from '@/services/events/comingEvents';
import { canViewTeamEvent } from '@/services/events/eventAccess';
import { isCoachMatchEvent, isInMatchWindow, resolveLiveState } from '@/services/events/eventRules';
import { HubPager } from './HubPager';
import { MATCH_HUB_CHAPTERS, type MatchHubChapterId } from './hubChapters';
import { MatchHubLiveTab } from './live/MatchHubLiveTab';
import { MatchLiveScoreboard } from './live/MatchLiveScoreboard';
import { MatchHubLineupTab } from './MatchHubLineupTab';
import { MatchHubSquadTab } from './MatchHubSquadTab';
import { MatchHubOverviewTab } from './overview/MatchHubOverviewTab';
import { MatchHubStatsTab } from './stats/MatchHubStatsTab';
import { useHubChapter } from './useHubChapter';

interface Props {
  eventId: string;
  /** A `MatchHubChapterId`, or whatever a link has named. */
  initialChapter?: string;
  onBack: () => void;
  onOpenCarpool?: () => void;
}

/**
 * One team event, kept current while several people work on it: a match has its hub, everything else the page of a
 * convocation. Whoever opens an event outside the coach's shell comes through here.
 */
export function MatchEventHubScreen(props: Props) {
  const { profile } = useAuth();
  // The signed-in part is a component of its own because hooks can't be called conditionally: this
  // way a guest doesn't start the live read.
  if (profile) return <AnyEvent {...props} profile={profile} />;
  return (
    <MatchPage title="Matchs" onBack={props.onBack}>
      <GuestPanel />
    </MatchPage>
  );
}

function GuestPanel() {
  const { openAuth } = useTabCommands();
  return (
    <ListEmptyPanel
      icon="shield"
      title="Hub match"
      subtitle="Connectez-vous pour accéder à la composition, au live et aux stats de cet événement."
      primaryCta={{ label: 'Se connecter', onPress: () => openAuth('login') }}
      secondaryCta={{ label: 'Créer un compte', onPress: () => openAuth('signup') }}
    />
  );
}

/**
 * Shown in two cases: when the backend refuses the read, and when the event was read but the
 * access check turns the viewer away.
 */
const RestrictedPanel = () => (
  <ListEmptyPanel
    icon="lock"
    title="Accès restreint"
    subtitle="Cet événement est réservé aux personnes convoquées ou au staff du club organisateur."
  />
);

function AnyEvent(props: Props & { profile: User }) {
  const { eventId, onBack } = props;
  const live = useLiveEvent(eventId);
  // Without an event, whether it is loading, failed or missing, control falls through to
  // `EventHub`, which tells these cases apart.
  const event = loadedValue(live);
  if (event && !isCoachMatchEvent(event)) return <TeamEventDetailScreen eventId={eventId} onBack={onBack} />;
  return (
    <MatchPage title="Matchs" onBack={onBack}>
      <EventHub {...props} live={live} />
    </MatchPage>
  );
}

function EventHub(props: Props & { profile: User; live: ReturnType<typeof useLiveEvent> }) {
  const { live, profile } = props;
  const { isAdmin } = useAuth();
  // The order of these checks matters: loading and failure must be ruled out before an empty value
  // can mean that the event doesn't exist.
  if (live.status === 'loading') return <LoadingScreen />;
  // A refusal won't change by asking again, so it gets the panel without a retry; other failures
  // get a banner with one.
  if (live.status === 'failed')
    return isRefusal(live.error) ? (
      <RestrictedPanel />
    ) : (
      <View style={styles.notice}>
        <ReadFailedBanner error={live.error} onRetry={live.reload} />
      </View>
    );
  if (!live.value)
    return (
      <KorvelText muted style={styles.notice}>
        Événement introuvable.
      </KorvelText>
    );
  // The access rules let a supporter read only what they may see: tournaments, and the clubs that they follow.
  if (!isSupporterRole(profile.role) && !canViewTeamEvent(live.value, profile, { isAdmin })) return <RestrictedPanel />;
  // A called-off event shows its facts alone, without scoreboard, chapters or editor. This comes
  // after the access check, so those who may not see the event don't learn of it here either.
  if (isCalledOff(live.value))
    return (
      <PageScroll>
        <EventFacts event={live.value} />
      </PageScroll>
    );
  // An error can come with a value: the hub then stays up with what it last had, under a banner
  // that offers a retry.
  return <Hub {...props} event={live.value} error={loadError(live)} onRetry={live.reload} />;
}

interface HubProps extends Props {
  profile: User;
  event: TeamEvent;
  /** Why the event is no longer current, if so. */
  error: unknown;
  onRetry: () => void;
}

function Hub({ event, profile, error, onRetry, initialChapter, onOpenCarpool }: HubProps) {
  const { isAdmin } = useAuth();
  // Holds the chapter, its setter and the visited chapters; it is spread into `HubPager` as a
  // whole below.
  const opened = useHubChapter(initialChapter);
  const { setChapter } = opened;
  // Opens the line-up editor as a screen pushed over the hub, which is why it isn't a chapter.
  const [isEditing, setEditing] = useState(false);
  const viewer = viewerOf(event, profile, isAdmin);
  // Staff and organisers can both manage the match, but the squad tab is given `isStaff` alone, so
  // an organiser who isn't staff doesn't count as staff there.
  const canManage = viewer.isStaff || viewer.isOrganizer;
  const reportLocked = event.match_report_finalized_at !== undefined && !canManage;
  const state = resolveLiveState(event);
  // Drives the badge on the live tab: 1 during the match window, otherwise 0. The badge of the
  // line-up tab counts its slots, and is 0 when there is no line-up.
  const isPlaying = isCoachMatchEvent(event) && isInMatchWindow(event);

  // The closures take the current event at each render, so visited chapters follow live changes.
  // `HubPager` calls the one for a chapter after its first visit. The record type requires an
  // entry for each chapter id.
  const chapters: Record<MatchHubChapterId, () => ReactNode> = {
    // The overview links to two other chapters through `setChapter`, the same setter that the tabs
    // use.
    apercu: () => (
      <MatchHubOverviewTab
        {...{ event, profile, viewer, onOpenCarpool }}
        onOpenLineup={() => setChapter('composition')}
        onOpenLive={() => setChapter('live')}
      />
    ),
    live: () => <MatchHubLiveTab {...{ event, canManage, reportLocked }} />,
    composition: () => (
      <MatchHubLineupTab event={event} canEdit={canManage && !reportLocked} onEditLineup={() => setEditing(true)} />
    ),
    stats: () => <MatchHubStatsTab event={event} profile={profile} />,
    effectif: () => <MatchHubSquadTab event={event} profile={profile} isStaff={viewer.isStaff} />,
  };
  // Serves both ways out, the editor's own back button and the stack's.
  const closeEditor = () => setEditing(false);
  return (
    <ScreenStack
      pushed={isEditing ? <EventLineupScreen eventId={event.id} onBack={closeEditor} /> : undefined}
      onBack={closeEditor}
    >
      <View style={styles.board}>
        <ReadFailedBanner error={error} onRetry={onRetry} />
        {isCoachMatchEvent(event) && <MatchLiveScoreboard state={state} />}
      </View>
      <HubPager
        {...opened}
        chapters={MATCH_HUB_CHAPTERS}
        contents={chapters}
        badges={{ live: isPlaying ? 1 : 0, composition: event.lineup?.slots.length ?? 0 }}
      />
    </ScreenStack>
  );
}

const styles = StyleSheet.create({
  board: { ...PAGE_COLUMN, gap: spacing.sm, paddingBottom: spacing.sm },
  notice: { ...PAGE_COLUMN, paddingVertical: spacing.xl, textAlign: 'center' },
});
