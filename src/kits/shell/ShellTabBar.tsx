import { memo } from 'react';
import { type Insets, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { choiceTraits, currentTraits } from '@/design/choiceTraits';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { DockPillIndicator } from '@/motion/DockPillIndicator';
import { PressableSpring } from '@/motion/PressableSpring';
import { TabUnderline } from '@/motion/TabUnderline';
import type { NavItem } from './navCatalog';
import type { ShellSkin } from './shellSkin';

/** What sets one pole's bar apart from another's, besides its colours. */
export interface TabBarShape {
  /** The accessibility role of its items. */
  role: 'tab' | 'button';
  railHeight: number;
  /** Two points larger when highlighted. */
  iconSize: number;
  /** The font weight of the highlighted item's label. */
  litWeight: '600' | '700';
  /** The minimum bottom padding, used when the safe-area inset is smaller. */
  leastBottom: number;
  hitSlop: Insets;
}

interface Props {
  skin: ShellSkin;
  shape: TabBarShape;
  items: readonly NavItem[];
  /** The item to highlight for the active destination. */
  litId: string;
  onSelect: (id: string) => void;
}

const Tab = memo(function Tab({
  skin,
  shape,
  item,
  lit,
  onSelect,
}: Omit<Props, 'items' | 'litId'> & { item: NavItem; lit: boolean }) {
  const color = lit ? skin.accentInk : skin.muted;
  const select = () => onSelect(item.id);
  return (
    <PressableSpring
      accessibilityRole="button"
      onPress={select}
      {...(shape.role === 'tab' ? choiceTraits('tab', lit, select) : currentTraits(lit))}
      accessibilityLabel={item.label}
      accessibilityHint={item.hint}
      testID={`shell-tab-${item.id}`}
      scaleTo={0.92}
      haptic
      hitSlop={shape.hitSlop}
      style={styles.tab}
    >
      {/* Not by colour alone: a club may play in grey or white. */}
      <TabUnderline active={lit} color={skin.accent} widthPercent="55%" />
      <View style={styles.slot}>
        <DockPillIndicator active={lit} color={skin.accentSoft} />
        <Icon name={item.icon} size={shape.iconSize + (lit ? 2 : 0)} color={color} />
        {item.aiBadge && <View testID="ai-dot" style={[styles.dot, { backgroundColor: skin.accent }]} />}
      </View>
      <KorvelText
        numberOfLines={1}
        maxFontSizeMultiplier={1.2}
        style={[styles.label, lit && { fontWeight: shape.litWeight }, { color }]}
      >
        {item.shortLabel ?? item.label}
      </KorvelText>
    </PressableSpring>
  );
});

/** The bar of a narrow window with a pole's main destinations. */
export function ShellTabBar({ items, litId, ...tab }: Props) {
  const { skin, shape } = tab;
  const paddingBottom = Math.max(useSafeAreaInsets().bottom, shape.leastBottom);
  return (
    <View style={[styles.bar, { paddingBottom, backgroundColor: skin.background, borderColor: skin.border }]}>
      <View
        role={shape.role === 'tab' ? 'tablist' : 'navigation'}
        style={[styles.rail, { minHeight: shape.railHeight }]}
      >
        {items.map(item => (
          <Tab key={item.id} {...tab} item={item} lit={item.id === litId} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { zIndex: 1, borderTopWidth: StyleSheet.hairlineWidth },
  rail: { flexDirection: 'row' },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 3, borderRadius: 12, outlineOffset: -2 },
  slot: { width: 48, height: 32, alignItems: 'center', justifyContent: 'center' },
  dot: { position: 'absolute', top: 2, right: 8, width: 6, height: 6, borderRadius: 3 },
  label: { maxWidth: 72, fontSize: 11, lineHeight: 14, fontWeight: '500' },
});
