/*
 * Draws the parent area's navigation in its two forms, a tab bar and a sidebar, plus the header
 * that names the current child. Both forms take their entries from the same navigation lists,
 * translate them on render and share one skin derived from the theme's colours. None of these
 * components holds the current page: the active id comes in as a prop and a choice goes out
 * through a callback, so the owner decides what a selection does.
 */
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { accentInk } from '@/design/colour';
import { KorvelText } from '@/design/KorvelText';
import { perTheme } from '@/design/perTheme';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { ChildFace } from '@/kits/parent/ChildSwitch';
import {
  PARENT_MENU_TOOLS,
  PARENT_PRIMARY_TABS,
  type ParentNavId,
  parentNavIn,
  primaryTabForParentNav,
} from '@/kits/parent/parentNav';
import { parentChrome } from '@/kits/parent/parentSite';
import { ShellSidebar } from '@/kits/shell/ShellSidebar';
import { ShellTabBar, type TabBarShape } from '@/kits/shell/ShellTabBar';
import type { ShellSkin } from '@/kits/shell/shellSkin';
import { PressableSpring } from '@/motion/PressableSpring';
import type { LinkedChild } from '@/services/guardians/linkedChildren';

/**
 * One builder for both bars, so a colour changed here changes in each. The accent ink is computed
 * from the brand colour and the theme's palette instead of being fixed.
 */
const skinFor = perTheme(
  (colors): ShellSkin => ({
    background: colors.surface,
    border: colors.border,
    foreground: colors.text,
    muted: colors.textMuted,
    accent: colors.brand,
    accentInk: accentInk(colors.brand, colors),
    accentSoft: colors.brandSoft,
  }),
);

/**
 * The hit slop widens the touch area without changing the drawing: 10 above and 6 below add 16 in
 * height, 6 on each side add 12 in width.
 */
const SHAPE: TabBarShape = {
  role: 'button',
  railHeight: 56,
  iconSize: 20,
  litWeight: '700',
  leastBottom: 6,
  hitSlop: { top: 10, bottom: 6, left: 6, right: 6 },
};

interface BarProps {
  activeId: ParentNavId;
  onSelect: (id: string) => void;
}

export function ParentTabBar({ activeId, onSelect }: BarProps) {
  const { t } = useTranslation();
  // The hooks called inside these props run on each render in the same order. Putting this element
  // behind a condition would break that rule. The active page may have no tab of its own, so the
  // lit tab is looked up from it instead of being compared directly.
  return (
    <ShellTabBar
      skin={skinFor(useThemeColors())}
      shape={SHAPE}
      items={useMemo(() => parentNavIn(t, PARENT_PRIMARY_TABS), [t])}
      litId={primaryTabForParentNav(activeId)}
      onSelect={onSelect}
    />
  );
}

/**
 * `as const` keeps the labels as literal translation keys instead of plain strings. The first
 * folder reuses the tab bar's own entries, and the second holds the tools that a narrow window
 * reaches through its menu page.
 */
const FOLDERS = [
  { id: 'family', label: 'tabs.famille', items: PARENT_PRIMARY_TABS },
  { id: 'tools', label: 'parentNav.tools', items: PARENT_MENU_TOOLS },
] as const;

export function ParentSidebar(props: BarProps & { parentName?: string; onSignOut: () => void }) {
  const { t } = useTranslation();
  // The default applies only when the name is undefined; an empty string would be shown as it is.
  // With the default, the kicker and the name read the same.
  const { activeId, parentName = t('universe.parent'), onSelect, onSignOut } = props;
  const colors = useThemeColors();
  return (
    <ShellSidebar
      skin={skinFor(colors)}
      width={parentChrome.sidebarWidth}
      collapsed={false}
      brand={{ mark: null, kicker: t('universe.parent'), name: parentName }}
      folders={FOLDERS.map(({ id, label, items }) => ({ id, label: t(label), items: parentNavIn(t, items) }))}
      activeId={activeId}
      onSelect={onSelect}
      footer={[
        { label: t('profile.logout'), icon: 'log-out', colour: accentInk(colors.error, colors), onPress: onSignOut },
      ]}
    />
  );
}

/** Above the pages of a narrow window: which child they are about. */
export function ParentHeader({ child, onOpenChild }: { child?: LinkedChild; onOpenChild: () => void }) {
  const { t } = useTranslation();
  const colors = useThemeColors();
  // Without a child the pill is left out, and the brand stays at the start of the row, where
  // `space-between` places a lone item.
  return (
    <View style={[styles.header, { borderColor: colors.border }]}>
      <View style={styles.brand}>
        <KorvelText variant="caption" muted style={styles.pole}>
          {t('universe.parent')}
        </KorvelText>
        <KorvelText variant="brand">Korvel</KorvelText>
      </View>
      {child && (
        <PressableSpring
          accessibilityRole="button"
          accessibilityLabel={`Profil de ${child.display_name}`}
          haptic
          onPress={onOpenChild}
          style={[styles.child, { backgroundColor: colors.brandSoft }]}
        >
          <ChildFace child={child} />
          <KorvelText variant="caption" accent numberOfLines={2} style={styles.childName}>
            {child.display_name}
          </KorvelText>
        </PressableSpring>
      )}
    </View>
  );
}

/**
 * The brand never shrinks while the child's pill and name may, so a long name wraps, up to its two
 * lines, instead of squeezing the brand.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.lg,
    minHeight: 56,
    paddingHorizontal: spacing.lg,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  brand: { flexShrink: 0 },
  pole: { fontSize: 11, lineHeight: 14 },
  child: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    gap: spacing.sm,
    minHeight: 44,
    paddingLeft: spacing.sm,
    paddingRight: spacing.md,
    borderRadius: radius.pill,
  },
  childName: { flexShrink: 1, fontWeight: '700' },
});
