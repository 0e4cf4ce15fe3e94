/*
 * Holds which section is open and draws the frame around its pane. The sidebar, dock, palette,
 * back press and panes all change section through onNavigate, which works out the direction of the
 * movement and stores the new place in one step. Before a preview replaces the console, the place
 * is put away with keepPlace, and the next mount starts from it.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAuth } from '@/core/session/useAuth';
import { PassingNotices } from '@/design/PassingNotices';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import type { NavDirection } from '@/motion/KorvelMotionProvider';
import { useBackPress } from '@/motion/useBackPress';
import { useShortcuts } from '@/motion/useShortcuts';
import {
  ADMIN_MENU_DEST_IDS,
  ADMIN_PRIMARY_NAV_IDS,
  type AdminNavigate,
  type AdminShownSection,
  findAdminNavItem,
} from './data/adminNav';
import { useAdminData } from './data/useAdminData';
import type { AdminFocus } from './data/useFocusedRecord';
import { AdminDockTab } from './kit/AdminDockTab';
import { useAdminMotion } from './kit/AdminMotionProvider';
import { AdminPaneTransition } from './kit/adminMotion';
import { ADMIN_TOKENS, adminChrome, adminLayout, adminSpace } from './kit/adminTokens';
import { AdminCommandPalette } from './navigation/AdminCommandPalette';
import { AdminSidebar } from './navigation/AdminSidebar';
import { AdminTopBar } from './navigation/AdminTopBar';
import { keepPlace, keptPlaceOf } from './navigation/keptPlace';
import { renderAdminPane } from './renderAdminPane';

/** Browsers have no status bar, so the content starts at once. */
const STATUS_BAR = Platform.OS === 'web' ? 0 : adminLayout.statusBarMin;

interface Props {
  onPreviewUserApp: () => void;
  onPreviewPresidentPole: () => void;
}

/**
 * Replaced as a whole by one setPlace, so a pane is never drawn with a new section and the focus
 * or direction of the previous one.
 */
interface Place {
  section: AdminShownSection;
  focus: AdminFocus;
  direction: NavDirection;
}

function Dock({ section, onNavigate }: { section: AdminShownSection; onNavigate: AdminNavigate }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View role="navigation" style={[styles.dock, { paddingBottom: Math.max(bottom, 10) }]}>
      {ADMIN_PRIMARY_NAV_IDS.map(id => {
        // "menu" is not among the navigation items, so it gets its label and icon from the
        // fallbacks below.
        const item = findAdminNavItem(id);
        // The menu's tab also lights up for the sections reached through it: on "finances", which
        // has no tab of its own, "menu" is the active one.
        const isMenu = id === 'menu';
        return (
          <AdminDockTab
            key={id}
            testID={`admin-nav-${id}`}
            label={item?.shortLabel ?? 'Menu'}
            icon={item?.icon ?? 'hamburger'}
            active={section === id || (isMenu && ADMIN_MENU_DEST_IDS.includes(section))}
            onPress={() => onNavigate(id)}
          />
        );
      })}
    </View>
  );
}

/** The console's frame: one pane at a time, with a sidebar in a wide window and a dock in a narrow one. */
export function AdminShellInner({ onPreviewUserApp, onPreviewPresidentPole }: Props) {
  const isWide = useWindowDimensions().width >= adminChrome.wideBreakpoint;
  const { top } = useSafeAreaInsets();
  const { workCount, health, error, lastRefreshedAt, refresh } = useAdminData();
  const { recordNav } = useAdminMotion();
  const operatorUid = useAuth().firebaseUser?.uid;
  // The function runs for the first render only, so the kept place is read once. With nothing
  // kept, the console opens on "accueil" without a focused record.
  const [place, setPlace] = useState<Place>(() => {
    const { section = 'accueil', focusId: id } = keptPlaceOf(operatorUid) ?? {};
    return { section, focus: { id, visit: 0 }, direction: 1 };
  });
  // Kept here rather than in the sidebar, which is unmounted in a narrow window, so the choice is
  // still there when the window widens again.
  const [isCollapsed, setCollapsed] = useState(false);
  const [isPaletteOpen, setPaletteOpen] = useState(false);

  // The next visit starts at the beginning again.
  useEffect(() => keepPlace(), []);

  // Lets onNavigate know the section being left without depending on it, so the callback stays the
  // same from one section to the next and is right even if called twice before a render.
  const section = useRef(place.section);
  // Numbers each navigation, so asking twice for the same record gives two different focuses: the
  // same id with visit 1, then with visit 2.
  const visits = useRef(0);
  const onNavigate: AdminNavigate = useCallback(
    (asked, id) => {
      // A wide window shows the sidebar in place of the menu, so a request for the menu leads to
      // "accueil".
      const next = asked === 'menu' && isWide ? 'accueil' : asked;
      // Must come before the ref is overwritten, or the section being left would already be the
      // new one and the direction would be lost.
      const direction = recordNav(section.current, next);
      section.current = next;
      visits.current++;
      setPlace({ section: next, focus: { id, visit: visits.current }, direction });
    },
    [isWide, recordNav],
  );
  const openPalette = useCallback(() => setPaletteOpen(true), []);

  // From any other section, going back leads to "accueil", not to the section visited before. On
  // "accueil" no handler is given, so the shell does nothing there.
  useBackPress(place.section === 'accueil' ? undefined : () => onNavigate('accueil'));
  // The result tells whether the key was taken: false leaves every other key alone. The palette
  // toggles from its latest state, so the same shortcut opens and closes it.
  useShortcuts(({ key, command }) => {
    if (!command || key !== 'k') return false;
    setPaletteOpen(isOpen => !isOpen);
    return true;
  });

  // The place is kept before the parent is called, because the parent may then unmount the
  // console. For the president's preview the uid is kept as the focus, so the console comes back
  // to that record; the parent's callback doesn't receive it.
  const previews = {
    onPreviewUserApp() {
      keepPlace({ operatorUid, section: place.section });
      onPreviewUserApp();
    },
    onPreviewPresidentPole(uid: string) {
      keepPlace({ operatorUid, section: place.section, focusId: uid });
      onPreviewPresidentPole();
    },
  };

  // In a narrow window nothing stands above the pane, so it leaves room for the status bar itself;
  // in a wide one the top bar receives the inset. The banner needs an earlier successful read: it
  // warns that what is still shown may be out of date.
  const pane = (
    <View style={[styles.pane, !isWide && { paddingTop: Math.max(top, STATUS_BAR) + adminLayout.contentTop }]}>
      <PassingNotices />
      {lastRefreshedAt && error ? (
        <View style={styles.banner}>
          <ReadFailedBanner error={error} onRetry={refresh} />
        </View>
      ) : null}
      <AdminPaneTransition sectionKey={place.section} direction={place.direction} context="tab">
        {renderAdminPane({ ...place, ...previews, onNavigate, onOpenCommand: openPalette })}
      </AdminPaneTransition>
    </View>
  );

  return (
    <View style={styles.frame}>
      {isWide && (
        <AdminSidebar
          activeId={place.section}
          actionCount={workCount}
          collapsed={isCollapsed}
          onSelect={onNavigate}
          onOpenCommand={openPalette}
          onToggleCollapse={() => setCollapsed(!isCollapsed)}
        />
      )}
      <View style={styles.column}>
        {isWide && (
          <AdminTopBar
            section={place.section}
            healthScore={health.score}
            actionCount={workCount}
            topInset={top}
            onOpenCommand={openPalette}
            onOpenHealth={() => onNavigate('plateforme')}
          />
        )}
        {pane}
        {!isWide && <Dock section={place.section} onNavigate={onNavigate} />}
      </View>
      <AdminCommandPalette open={isPaletteOpen} onClose={() => setPaletteOpen(false)} onNavigate={onNavigate} />
    </View>
  );
}

/**
 * minWidth 0 lets the column become narrower than its content beside the sidebar instead of
 * pushing past the window's edge.
 */
const styles = StyleSheet.create({
  frame: { flex: 1, flexDirection: 'row', backgroundColor: ADMIN_TOKENS.bg },
  column: { flex: 1, minWidth: 0 },
  pane: { flex: 1, alignSelf: 'center', width: '100%', maxWidth: adminChrome.contentMax, paddingTop: adminSpace.lg },
  banner: { paddingHorizontal: adminLayout.pageGutter, paddingBottom: adminSpace.sm },
  dock: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: adminChrome.dockRailHeight,
    paddingTop: 6,
    paddingHorizontal: adminSpace.sm,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: ADMIN_TOKENS.hairline,
    backgroundColor: ADMIN_TOKENS.dockBg,
  },
});
