import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getVisibleMainTabs } from '@/core/lines/visibleTabs';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { spacing } from '@/design/tokens';
import { useThemedScreen } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import type { MainTabKey, MainTabs } from './mainTabs';
import { fitRailLayout, getMobileRailLayout } from './railLayout';
import { TabButton } from './TabButton';
import { TabOverflowSheet } from './TabOverflowSheet';
import { useTabFaces } from './useTabFaces';

/** A touch target and its share of the longer labels: eight tabs fit into 390 points. */
const NARROWEST_PLACE = 48;
/** A place this wide holds every label, so that all can be alike. */
const ROOMY_PLACE = 72;
/** Keeps the tabs together in a wide window. */
const WIDEST_PLACE = 104;

export interface BottomTabBarProps {
  activeTab: MainTabKey;
  /** Also hears a press on the active tab; the shell decides what follows. */
  onTabPress: (tab: MainTabKey) => void;
  unreadCount?: number;
  /** Those of the line and role when not given. */
  visibleTabs?: MainTabs;
}

/** Stands in the shell's column, below the content, and pads itself for the bottom inset. */
export function BottomTabBar({ activeTab, onTabPress, unreadCount, visibleTabs }: BottomTabBarProps) {
  const { colors, productLine } = useThemedScreen();
  const role = useSessionProfile()?.role;
  const { t } = useTranslation();
  const { width } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const facts = { activeTab, productLine, role, unreadCount };
  const faceOf = useTabFaces(facts);

  // The sheet belongs to the tab over which it was opened, and closes when a link or a notification leads elsewhere.
  const [openOver, setOpenOver] = useState<MainTabKey>();
  if (openOver && openOver !== activeTab) setOpenOver(undefined);

  const tabs = visibleTabs ?? getVisibleMainTabs(productLine, role);
  const layout = getMobileRailLayout(productLine, role, tabs);
  const { row, menu } = fitRailLayout(layout, tabs, Math.floor(width / NARROWEST_PLACE));
  const places = row.length + Math.min(menu.length, 1);
  const place = width / places >= ROOMY_PLACE ? styles.even : styles.crowded;
  // Players have a tab of the same name beside the button.
  const menuLabel = row.some(tab => faceOf(tab).label === t('nav.menu')) ? 'Menu' : t('nav.menu');

  return (
    <View
      style={[
        styles.strip,
        {
          backgroundColor: colors.backgroundAlt,
          borderColor: colors.border,
          paddingBottom: Math.max(bottom, spacing.xs),
        },
      ]}
    >
      <View style={[styles.bar, { maxWidth: places * WIDEST_PLACE }]}>
        <View accessibilityRole="tablist" style={[styles.tabs, place, { flexGrow: row.length }]}>
          {row.map(tab => (
            <TabButton
              key={tab}
              {...faceOf(tab)}
              accessibilityRole="tab"
              testID={`main-tab-${tab}`}
              style={place}
              onPress={() => onTabPress(tab)}
            />
          ))}
        </View>
        {menu.length > 0 ? (
          <TabButton
            label={menuLabel}
            icon="menu"
            selected={menu.includes(activeTab)}
            accessibilityRole="button"
            accessibilityLabel={t('nav.menuA11y')}
            style={place}
            onPress={() => setOpenOver(activeTab)}
          />
        ) : null}
      </View>
      <TabOverflowSheet
        {...facts}
        visible={openOver === activeTab && menu.length > 0}
        tabs={menu}
        onSelect={onTabPress}
        onClose={() => setOpenOver(undefined)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    alignItems: 'center',
    paddingTop: spacing.xs,
    paddingHorizontal: spacing.xs,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  bar: { flexDirection: 'row', width: '100%' },
  tabs: { flexDirection: 'row' },
  even: { flexGrow: 1, flexShrink: 1, flexBasis: 0 },
  // A long label takes the room that the short ones leave.
  crowded: { flexGrow: 1, flexShrink: 1, flexBasis: 'auto' },
});
