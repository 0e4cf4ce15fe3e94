/*
 * Chooses what to show from one workspace value: an opening skeleton, a shared placeholder, an
 * invitation to found a club, or the club's day. Day joins the workspace with the logo upload and
 * with the model of useClubHome, then passes values and handlers down to the cards. The id of an
 * opened event lives in Day's state, and while it is set the match hub lies over the scroll.
 * Closing the hub clears the id and reads the workspace again. The window's width decides whether
 * the cards stand in one column or two.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { now } from '@/core/time';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { MatchEventHubScreen } from '@/features/matches/lateViews';
import { ClubChapterScroll } from '@/kits/club/components/ClubChapterScroll';
import { ClubEmptyState } from '@/kits/club/components/ClubEmptyState';
import { ClubSkeleton } from '@/kits/club/components/ClubSkeleton';
import { ClubHomeCommPeek } from '@/kits/club/home/ClubHomeCommPeek';
import { ClubHomeTodayPeek, ClubHomeWeekPeek } from '@/kits/club/home/ClubHomeEventPeeks';
import { ClubHomeIdentityHeader } from '@/kits/club/home/ClubHomeIdentityHeader';
import { ClubHomeMiniStats } from '@/kits/club/home/ClubHomeMiniStats';
import { ClubHomeNextEventRow } from '@/kits/club/home/ClubHomeNextEventRow';
import { ClubHomeTeamsRail } from '@/kits/club/home/ClubHomeTeamsRail';
import { ClubHomeTodoSection } from '@/kits/club/home/ClubHomeTodoSection';
import { clubChrome, clubSpace } from '@/kits/club/look/clubDesignSystem';
import { useClubTheme } from '@/kits/club/look/useClubTheme';
import { type ClubWorkspace, useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { lazyScreens } from '@/navigation/lazyScreens';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import { useClubLogoUpload } from '../brand/useClubLogoUpload';
import { clubPlaceholder } from '../components/clubPlaceholder';
import { ClubAccountSection } from '../menu/ClubAccountSection';
import { formatClubHomeMetaLine, greetingForHour } from './clubHomeRules';
import { useClubHome } from './useClubHome';

/**
 * The dynamic import keeps the creation form out of the static imports above; lazyScreens receives
 * the function that starts the loading.
 */
const { CreateClubScreen } = lazyScreens(() => import('@/features/clubs/CreateClubScreen'));

/**
 * A function and not a constant, so the hour is read again at each render: a render at 11:59 says
 * "Bonjour", one at 12:00 "Bon après-midi".
 */
const greeting = () => greetingForHour(now().getHours());

/** The club's day at a glance. */
export function ClubHomeScreen() {
  // This one value is passed down to Day or NoClub, so both work with the same data and the same
  // refresh.
  const workspace = useClubWorkspace();
  // Holds for the first read only. Once it has failed, the code below runs, where the placeholder
  // or an error banner can offer another try.
  if (!workspace.isRead && !workspace.failed) return <Opening />;
  // A placeholder that is neither null nor undefined replaces both screens, so the test for a club
  // comes last.
  return (
    clubPlaceholder(workspace) ?? (workspace.club ? <Day workspace={workspace} /> : <NoClub workspace={workspace} />)
  );
}

/** Greets at once, while the club is read. */
const Opening = () => (
  <ClubChapterScroll>
    <ClubHomeIdentityHeader
      greeting={greeting()}
      clubName={useClubTheme().club?.name || 'Votre club'}
      statusLabel="Lecture du club…"
      statusTone="neutral"
    />
    <ClubSkeleton height={180} />
    <ClubSkeleton />
    <ClubSkeleton />
  </ClubChapterScroll>
);

/** For an account without a club, which can found one here. */
function NoClub({ workspace: { refresh, refreshing, error } }: { workspace: ClubWorkspace }) {
  // May be undefined. The form needs a profile, so both the pushed screen and the button that
  // opens it depend on it.
  const profile = useSessionProfile();
  // Creating a club sets no flag back here: onCreated refreshes, and when the workspace then has a
  // club, the parent renders Day in place of this component and its state goes with it.
  const [isCreating, setCreating] = useState(false);
  const close = () => setCreating(false);
  // Without a profile, onAction is undefined and not a handler that would push nothing. Leaving
  // the form without creating goes through close, whether from the stack or from the form.
  return (
    <ScreenStack
      onBack={close}
      pushed={
        isCreating && profile ? <CreateClubScreen profile={profile} onBack={close} onCreated={refresh} /> : undefined
      }
    >
      <ClubChapterScroll button="corner" refreshing={refreshing} onRefresh={refresh}>
        <ClubHomeIdentityHeader
          greeting={greeting()}
          clubName={profile?.display_name || 'Votre club'}
          statusLabel="Hors club"
          statusTone="warn"
          metaLine="Rattachez ou créez la structure pour piloter le club"
        />
        <ReadFailedBanner error={error} onRetry={refresh} />
        <ClubEmptyState
          icon="football"
          title="Aucun club rattaché"
          body="Le Pôle Club a besoin d’une structure liée. Créez votre club ou rattachez-en un pour voir Accueil, équipes et matchs."
          actionLabel="Créer mon club"
          onAction={profile && (() => setCreating(true))}
        />
        <ClubAccountSection />
      </ClubChapterScroll>
    </ScreenStack>
  );
}

/**
 * Rendered when the workspace has a club, though the prop's type still allows none. That is why
 * the name below falls back, first to the account's name and then to "Club"; an empty club name
 * takes the same path.
 */
function Day({ workspace }: { workspace: ClubWorkspace }) {
  const { club, counts, coaches, teamRows, statusLabel, statusTone, refresh, refreshing, error } = workspace;
  const accountName = useSessionProfile()?.display_name;
  // A width equal to the breakpoint already counts as wide. The hook renders again when the window
  // is resized or turned, so the layout follows.
  const isWide = useWindowDimensions().width >= clubChrome.wideBreakpoint;
  const logo = useClubLogoUpload(refresh);
  // Undefined means that no event is open. The setter itself goes to useClubHome, whose cards call
  // it with an id to push the hub.
  const [eventId, openEvent] = useState<string>();
  const home = useClubHome(workspace, logo, openEvent);
  // The id is cleared before the refresh, so the hub leaves at once and doesn't wait for the read.
  // The refresh lets the cards behind it show what changed meanwhile.
  function closeEvent() {
    openEvent(undefined);
    // Nothing here waits for the promise; void marks that as intended.
    void refresh();
  }
  // Calling go('teams') during render navigates nowhere; it returns the handler that will.
  const { go } = home;

  // The line of counts is left out in a wide window, because ClubHomeMiniStats shows the same
  // three numbers in the side column.
  const identity = (
    <>
      <ClubHomeIdentityHeader
        greeting={greeting()}
        clubName={club?.name || accountName || 'Club'}
        statusLabel={statusLabel}
        statusTone={statusTone}
        metaLine={isWide ? undefined : formatClubHomeMetaLine(counts.players, coaches.length, teamRows.length)}
        onPressCrest={logo.canEdit ? logo.pickAndUpload : undefined}
        crestUploading={logo.uploading}
      />
      <ReadFailedBanner error={error} onRetry={refresh} />
    </>
  );
  // Built ahead of the layout because the wide and narrow branches both place it. One branch is
  // rendered at a time, so it is mounted once. The plan and convocation handlers can be undefined,
  // depending on the priority.
  const priority = (
    <ClubHomeNextEventRow
      priority={home.priority}
      teamLabel={home.teamLabel}
      locationLabel={home.locationLabel}
      onOpen={home.openPriority}
      onConvocations={home.openConvocations}
      onPlan={home.plan}
    />
  );
  // Creating a team has no route of its own here: both handlers open the teams pane.
  const teams = <ClubHomeTeamsRail teams={home.teamCards} onSeeAll={go('teams')} onCreateTeam={go('teams')} />;
  const todos = <ClubHomeTodoSection items={home.todos} />;
  // The key ties the hub to its event, so another id mounts a fresh hub and no state carries over
  // from the previous one. The stack's back and the hub's own back share closeEvent, so both
  // refresh.
  return (
    <ScreenStack
      onBack={closeEvent}
      pushed={eventId ? <MatchEventHubScreen key={eventId} eventId={eventId} onBack={closeEvent} /> : undefined}
    >
      <ClubChapterScroll button="corner" refreshing={refreshing} onRefresh={refresh}>
        {identity}
        {isWide ? (
          <View style={styles.columns}>
            <View style={styles.main}>
              {priority}
              {todos}
              {teams}
            </View>
            <View style={styles.side}>
              <ClubHomeMiniStats
                players={counts.players}
                coaches={coaches.length}
                teams={teamRows.length}
                onPlayers={go('players')}
                onCoaches={go('coaches')}
                onTeams={go('teams')}
              />
              <ClubHomeTodayPeek chips={home.today} onSeeAll={go('calendar')} />
              <ClubHomeWeekPeek items={home.week} onSeeAll={go('calendar')} />
              <ClubHomeCommPeek
                pendingMemberships={workspace.pendingMemberships}
                onNotifications={go('notifications')}
                onCommunication={go('communication')}
                onPlayers={go('players')}
              />
            </View>
          </View>
        ) : (
          <>
            {priority}
            {todos}
            {teams}
          </>
        )}
      </ClubChapterScroll>
    </ScreenStack>
  );
}

/**
 * The columns share the width three to two after the gap: 1000 points left give 600 and 400. A
 * minWidth of 0 lets a column shrink below its content, so a long name can't push the other aside.
 */
const styles = StyleSheet.create({
  columns: { flexDirection: 'row', gap: clubSpace.xl },
  main: { flex: 3, gap: clubSpace.lg, minWidth: 0 },
  side: { flex: 2, gap: clubSpace.lg, minWidth: 0 },
});
