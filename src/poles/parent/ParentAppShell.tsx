/*
 * Builds the parent's whole space: the header, tab bar and sidebar, the current page, and an event
 * that can open over it. A live source supplies the linked children and one selected child, which
 * the shell context shares with the pages together with the navigation functions. Navigation goes
 * through a single callback that closes any open event and then selects the destination. Nothing
 * is mounted inside the frame until the session has a profile.
 */
import { useCallback, useEffect, useMemo, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import type { Edge } from 'react-native-safe-area-context';
import type { User } from '@/core/records/user';
import { useGuardianEmail } from '@/core/session/useGuardianEmail';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { loadError, loadedValue } from '@/core/useLatest';
import { useLive } from '@/core/useLive';
import { PageScroll } from '@/design/page/PageScroll';
import { SkeletonList } from '@/design/SkeletonList';
import { useThemeColors } from '@/design/useThemedScreen';
import { useSignOut } from '@/features/account/useSignOut';
import { TeamEventDetailScreen } from '@/features/events/eventScreens';
import { useSharedNumber } from '@/features/parental/useSharedNumber';
import { ParentShellContext, ParentShellNavProvider, type ParentShellValue } from '@/kits/parent/ParentShell';
import { canonicalizeParentNav, PARENT_NAV_ORDER } from '@/kits/parent/parentNav';
import { parentChrome } from '@/kits/parent/parentSite';
import { PoleShellLayout } from '@/kits/shell/PoleShellLayout';
import { ShellFrame } from '@/kits/shell/ShellFrame';
import { useDestination } from '@/kits/shell/useDestination';
import { lateComponent } from '@/navigation/lateComponent';
import { followLinkedChildren } from '@/services/guardians/linkedChildren';
import { ChildAnswers } from './events/ChildAnswers';
import { ParentHeader, ParentSidebar, ParentTabBar } from './shell/ParentBars';
import { prefetchParentPanes, renderParentPane } from './shell/parentPanes';

/**
 * Loaded through a dynamic import, so its code stays out of the shell's first load. Created once
 * at module level, not on each render.
 */
const noticeTaps = lateComponent<object>(async () => (await import('./shell/ParentNoticeTaps')).ParentNoticeTaps);

/** The parent's children, live, and the one whom the pages are about. */
function useChildren(profile: User) {
  const guardianEmail = useGuardianEmail();
  const source = useLive(followLinkedChildren, guardianEmail, ...(profile.parent_of ?? []));
  const [chosenUid, setSelectedUid] = useState<string>();
  // Before the first value arrives this gives an empty list and no failure, so callers must read
  // `loading` to tell "not yet known" from "no children".
  const { children = [], failure } = loadedValue(source) ?? {};
  useSharedNumber(children, guardianEmail);
  // Falls back to the first child when nothing is chosen or the chosen one has left the list. The
  // uid found is then stored during render; the inequality check stops this after one extra pass,
  // and an empty list stores nothing.
  const selected = children.find(({ uid }) => uid === chosenUid) ?? children[0];
  // The first child stays selected when another one is linked and listed before them.
  if (selected && selected.uid !== chosenUid) setSelectedUid(selected.uid);
  const loading = source.status === 'loading';
  const { reload } = source;
  // A failure delivered along with the value takes precedence over an error of the source itself.
  return { guardianEmail, children, selected, setSelectedUid, loading, reload, failure: failure ?? loadError(source) };
}

const LoadingPage = () => (
  <PageScroll>
    <SkeletonList count={3} variant="card" />
  </PageScroll>
);

function ParentAppShellInner({ profile }: { profile: User }) {
  const family = useChildren(profile);
  const { activeId, direction, select } = useDestination(PARENT_NAV_ORDER, 'home');
  // Undefined means that no event is open. The id also keys the detail screen, so going from one
  // event to another starts it afresh.
  const [eventId, openEvent] = useState<string>();
  // Kept stable because `requestNav` depends on it, and the memoised pane depends on `requestNav`
  // in turn.
  const closeEvent = useCallback(() => openEvent(undefined), []);
  const requestNav = useCallback(
    (id: string) => {
      // Without this, the event would go on covering the page just asked for. It also runs when
      // the destination is already the current one.
      closeEvent();
      select(canonicalizeParentNav(id));
    },
    [select, closeEvent],
  );
  const signOut = useSignOut();
  // Runs once after mounting. `void` discards the result, since an effect may return nothing but a
  // cleanup function.
  useEffect(() => void prefetchParentPanes(), []);

  // The component is missing until its module has arrived, hence the test before it is rendered.
  const { Component: ParentNoticeTaps } = noticeTaps.useArrival(true);

  // At exactly the breakpoint the window counts as wide, and the header disappears.
  const isNarrow = useWindowDimensions().width < parentChrome.wideBreakpoint;
  const { background } = useThemeColors();
  // A destination outside the ordered tabs highlights "home" in the bars, while the pane and the
  // layout still receive the real `activeId`.
  const activeTab = PARENT_NAV_ORDER.find(id => id === activeId) ?? 'home';
  // Pages that set the tab get `requestNav` itself, so they close an open event too.
  const shell: ParentShellValue = { ...family, activeTab, setActiveTab: requestNav, openEvent };
  // Opening or closing an event renders the shell again but reuses this same element, which lets
  // React skip the page beneath unless something it subscribes to has changed.
  const pane = useMemo(() => renderParentPane(activeId, requestNav), [activeId, requestNav]);
  const bar = { activeId: activeTab, onSelect: requestNav };
  return (
    <ParentShellContext value={shell}>
      <ParentShellNavProvider requestNav={requestNav}>
        {/* A tap that has started the application waits for the children: it may concern the second one. */}
        {ParentNoticeTaps && !family.loading && <ParentNoticeTaps />}
        {isNarrow && <ParentHeader child={family.selected} onOpenChild={() => requestNav('enfant')} />}
        <PoleShellLayout
          activeId={activeId}
          direction={direction}
          wideBreakpoint={parentChrome.wideBreakpoint}
          contentMaxWidth={parentChrome.contentMaxWidth}
          background={background}
          overlay={{
            screen: eventId ? (
              <TeamEventDetailScreen key={eventId} eventId={eventId} onBack={closeEvent} Answers={ChildAnswers} />
            ) : undefined,
            onClose: closeEvent,
          }}
          tabBar={<ParentTabBar {...bar} />}
          sidebar={() => <ParentSidebar {...bar} parentName={profile.display_name || undefined} onSignOut={signOut} />}
        >
          {family.loading ? <LoadingPage /> : pane}
        </PoleShellLayout>
      </ParentShellNavProvider>
    </ParentShellContext>
  );
}

/** The tab bar handles the bottom inset itself. */
const EDGES: readonly Edge[] = ['top', 'left', 'right'];

/** Where a parent answers for their children. */
export function ParentAppShell() {
  // The inner component takes a profile that is certain to exist, so its hooks need no case for a
  // signed-out session; until then the frame stays empty.
  const profile = useSessionProfile();
  return <ShellFrame edges={EDGES}>{profile && <ParentAppShellInner profile={profile} />}</ShellFrame>;
}
