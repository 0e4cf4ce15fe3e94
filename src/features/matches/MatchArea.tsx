import { type ReactNode, useDeferredValue, useEffect } from 'react';
import { canManageConvocations, canManageTournaments } from '@/core/roles';
import { useAuth } from '@/core/session/useAuth';
import { CreateTeamEventScreen } from '@/features/events/eventScreens';
import { useIsCoachShell } from '@/kits/coach/look/useCoachTheme';
import { CoachMatchSkinProvider } from '@/kits/match/matchSkin';
import { Deferred } from '@/motion/Deferred';
import { prefetchScreens } from '@/navigation/lazyScreens';
import { ListBesideDetail } from '@/navigation/screens/ListBesideDetail';
import { afterTap } from '@/platform/afterTap';
import { mayPropose } from '@/services/friendlies/friendlyRules';
import { MatchHomeFrame } from './home/MatchHomeFrame';
import { MatchHomeScreen } from './home/MatchHomeScreen';
import { MatchEventHubScreen, MatchMonth } from './lateViews';
import { type RouteChange, wayBack } from './matchRoute';
import { renderMatchView } from './matchViews';
import { useMatchCommands } from './useMatchCommands';
import { useMatchLists } from './useMatchLists';
import { useMatchOpeners } from './useMatchOpeners';
import { type MatchRouteSources, PendingLinks, useMatchRoute } from './useMatchRoute';

export interface MatchAreaProps extends MatchRouteSources {
  /** Inside a shell whose own header names the area: no header and no hero card. */
  embedded?: boolean;
  /** The shell's header, above the home. Views that open over the home cover it. */
  header?: ReactNode;
}

function MatchRouter({ embedded, header, links, ...sources }: MatchAreaProps) {
  const { profile } = useAuth();
  const canManageEvents = canManageConvocations(profile);
  const { route, go, follow, showChapter } = useMatchRoute(sources);
  const openers = useMatchOpeners(go);
  const state = useMatchLists(profile);
  const commands = useMatchCommands(profile, state);
  const { lists, refreshAll } = state;

  // Prefetch only after the lists have loaded, or the scripts would delay the tab's first frames.
  const isListed = profile !== undefined && !lists.loadingCalendar;
  useEffect(() => {
    const next = [MatchEventHubScreen, ...(canManageEvents ? [CreateTeamEventScreen] : [])];
    if (isListed) afterTap(() => void prefetchScreens(next));
  }, [isListed, canManageEvents]);

  function finish(change: RouteChange): void {
    refreshAll();
    go(change);
  }
  function onBack(): void {
    const { view, reloads } = wayBack(route);
    (reloads ? finish : go)({ view });
  }

  const pushed = renderMatchView({ ...route, profile, go, finish, onBack, openCarpool: openers.onOpenCarpoolForEvent });
  return (
    <>
      <PendingLinks links={links} onLink={follow} onChapter={showChapter} />
      <ListBesideDetail
        detail={pushed}
        onBack={onBack}
        empty={
          profile && <MatchMonth appointments={lists.appointments} onOpenCalendarItem={openers.onOpenCalendarItem} />
        }
      >
        {header}
        <Deferred>
          <MatchHomeScreen
            {...lists}
            {...commands}
            {...openers}
            onPropose={!profile || mayPropose(profile) ? openers.onPropose : undefined}
            {...{ profile, canManageEvents, embedded }}
            canManageTournaments={canManageTournaments(profile?.role)}
            initialChapter={route.chapter}
            chapterCalls={route.chapterCalls}
            onRefresh={refreshAll}
          />
        </Deferred>
      </ListBesideDetail>
    </>
  );
}

/** The match home with the views that open over it, in the skin of the shell around it. */
export function MatchArea(props: MatchAreaProps) {
  // Render the header first; the lists and their listeners follow a frame later.
  const isOpening = useDeferredValue(false, true);
  return (
    <CoachMatchSkinProvider enabled={useIsCoachShell()}>
      {isOpening && props.header}
      {isOpening ? <MatchHomeFrame embedded={props.embedded} /> : <MatchRouter {...props} />}
    </CoachMatchSkinProvider>
  );
}
