/*
 * Shows a modal sheet with a grid of tiles, one for each tab it is given. The outer component
 * hands visibility and closing to the modal shell, and the inner one draws the title, the hint and
 * the tiles. A tile takes its label, icon, unread count and selected state from `useTabFaces`, and
 * its accent and badge colour from the bar's chrome. A press reports the tab to the parent and
 * then asks it to close the sheet; the parent owns `visible`, so nothing closes unless it reacts.
 */
import { useDeferredValue } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ProductLine } from '@/core/lines/productLines';
import type { UserRole } from '@/core/roles';
import { accentInk } from '@/design/colour';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { AnimatedModalShell } from '@/design/windows/AnimatedModalShell';
import { useTranslation } from '@/i18n/LocaleProvider';
import type { MainTabKey, MainTabs } from './mainTabs';
import { TabBadge, TabButton, TabIcon } from './TabButton';
import { getPoleTabBarChrome } from './tabBarChrome';
import { useTabFaces } from './useTabFaces';

export interface TabOverflowSheetProps {
  visible: boolean;
  onClose: () => void;
  tabs: MainTabs;
  activeTab: MainTabKey;
  productLine: ProductLine;
  role?: UserRole;
  onSelect: (tab: MainTabKey) => void;
  unreadCount?: number;
}

/** The tabs that have no place on the bar. */
export function TabOverflowSheet({ visible, ...menu }: TabOverflowSheetProps) {
  const { t } = useTranslation();
  return (
    <AnimatedModalShell
      visible={visible}
      onClose={menu.onClose}
      variant="compact"
      handleOnly
      accessibilityLabel={t('nav.menuA11y')}
    >
      <SheetContent {...menu} />
    </AnimatedModalShell>
  );
}

/**
 * `facts` is whatever the three named props leave over: `activeTab`, `productLine`, `role` and
 * `unreadCount`. It goes whole to `useTabFaces`, so a prop added to the interface ends up there
 * too.
 */
function SheetContent({ onClose, tabs, onSelect, ...facts }: Omit<TabOverflowSheetProps, 'visible'>) {
  const colors = useThemeColors();
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const faceOf = useTabFaces(facts);
  const { accent, badgeColor, cleanStyle } = getPoleTabBarChrome(facts.productLine, facts.role);
  // Rendering all tiles at once drops a frame on a slow phone. Render the first, which takes the
  // focus, and defer the rest; the sheet isn't visible yet.
  const shown = useDeferredValue(tabs, tabs.slice(0, 1));

  // For tabs [a, b, c] the first render maps only [a] and the deferred one all three. An empty
  // list gives an empty grid.
  function renderTile(tab: MainTabKey) {
    const face = faceOf(tab);
    const ink = face.selected ? accentInk(accent) : colors.text;
    // Only colours differ between the two states; the border width comes from `styles.tile`, so
    // selecting a tile doesn't move its neighbours.
    const ground = face.selected
      ? { backgroundColor: colors.surfaceMuted, borderColor: accent }
      : { backgroundColor: colors.surface, borderColor: colors.border };
    // Choosing the tab that is already active still reports it and closes the sheet.
    const choose = () => {
      onSelect(tab);
      onClose();
    };
    // The key keeps the first tile mounted when the deferred tiles join it, so it doesn't lose the
    // focus.
    return (
      <TabButton
        key={tab}
        testID={`menu-row-${tab}`}
        face={face}
        haptic
        scaleTo={0.96}
        style={[styles.tile, ground]}
        onPress={choose}
      >
        <View style={[styles.disc, { backgroundColor: face.selected ? colors.accentSoft : colors.background }]}>
          <TabIcon face={face} size={24} color={ink} />
          <TabBadge
            count={face.unread}
            fill={badgeColor}
            size={18}
            style={[styles.badge, { borderColor: colors.surface }]}
          />
        </View>
        <KorvelText numberOfLines={2} style={[styles.label, { color: ink }]}>
          {face.label}
        </KorvelText>
      </TabButton>
    );
  }

  // The bottom inset is added to the padding, so that the last row can scroll clear of the
  // system's own area at the screen edge.
  return (
    <ScrollView
      bounces={false}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ paddingHorizontal: spacing.lg, paddingBottom: spacing.xl + bottom }}
    >
      <KorvelText
        variant="title"
        accessibilityRole="header"
        style={[styles.title, { fontSize: cleanStyle ? 20 : 22, color: colors.ink }]}
      >
        {t('nav.overflow')}
      </KorvelText>
      <KorvelText muted style={styles.hint}>
        {t('nav.overflowHint')}
      </KorvelText>
      <View style={styles.grid}>{shown.map(renderTile)}</View>
    </ScrollView>
  );
}

/**
 * Three tiles at 31% take 93% of a row and leave 7% for the two gaps; a fourth would need 124%, so
 * it wraps. `flexGrow` spreads what is left, and `maxWidth` keeps a lone tile in the last row
 * under half the width.
 */
const styles = StyleSheet.create({
  title: { letterSpacing: -0.4 },
  hint: { marginTop: spacing.xs, marginBottom: spacing.lg, fontSize: 14, lineHeight: 20, fontWeight: '500' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  tile: {
    flexGrow: 1,
    width: '31%',
    minWidth: '30%',
    maxWidth: '48%',
    gap: spacing.sm,
    paddingVertical: spacing.md,
    paddingHorizontal: spacing.sm,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.lg,
  },
  disc: { alignItems: 'center', justifyContent: 'center', width: 48, height: 48, borderRadius: 24 },
  badge: { top: -2, right: -2, borderWidth: 2 },
  label: { fontSize: 13, lineHeight: 17, fontWeight: '700', textAlign: 'center' },
});
