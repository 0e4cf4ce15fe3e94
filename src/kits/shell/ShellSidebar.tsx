/*
 * Draws a vertical navigation column: a brand block, an optional lead action, a scrolling list of
 * folders and a footer of actions. It keeps no state of its own: the fold and the active
 * destination arrive as props, and presses leave through callbacks, so nothing changes on screen
 * until the parent passes new props. The skin and the fold travel together as `look` to the brand
 * block and to each row. The lead, the folder items and the footer actions are all drawn by the
 * same row component, but only folder items are told whether they are selected.
 */
import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { currentTraits } from '@/design/choiceTraits';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import { findItem, itemsOf, type NavFolder } from './navCatalog';
import type { ShellSkin } from './shellSkin';

export interface SidebarAction {
  /**
   * In the footer this is also the React key, so two footer actions must not share a label.
   */
  label: string;
  /** The accessible name, when it should say more than the label. */
  name?: string;
  /**
   * The one part of the action still visible when the sidebar is collapsed.
   */
  icon: IconName;
  /** The colour of the icon and label, for a destructive action. */
  colour?: string;
  onPress: () => void;
}

interface Props {
  skin: ShellSkin;
  /**
   * Applied as it is in both states: collapsing changes the contents, not the width, so the caller
   * must pass a narrower value along with `collapsed`. Icon-only rows need at least 44.
   */
  width: number;
  /** Collapsed, it shows icons only. */
  collapsed: boolean;
  /**
   * Collapsed, only the mark remains.
   */
  brand: { mark: ReactNode; kicker: string; name: string };
  /** Without it the sidebar can't be folded. */
  toggle?: { label: string; onPress: () => void };
  /** Above the folders. */
  lead?: SidebarAction;
  /**
   * Item ids should be unique across all folders, because every row whose id equals the selected
   * one is highlighted.
   */
  folders: readonly NavFolder[];
  /** The destination on screen, whose row is highlighted; `litId` stands for one without a row. */
  activeId: string;
  litId?: string;
  /**
   * Receives the item's id. The highlight moves only once the parent passes a new `activeId`.
   */
  onSelect: (id: string) => void;
  footer: readonly SidebarAction[];
  /**
   * Comes last in the style array, so it can override the width, background and border colour set
   * here.
   */
  style?: StyleProp<ViewStyle>;
}

type Look = Pick<Props, 'skin' | 'collapsed'>;

/**
 * One pressable line. Collapsed, the label isn't rendered at all, so the accessible name is what
 * still tells a screen reader what the icon does.
 */
function Row({
  skin,
  collapsed,
  iconSize,
  testID,
  ...action
}: Look & SidebarAction & { iconSize: number; selected?: boolean; testID?: string }) {
  // `label` must be destructured before `name`, whose default reads it.
  const { label, name = label, icon, selected, colour, onPress } = action;
  // An explicit `colour` wins over the selection for icon and label, while the soft background and
  // accent border still show it. The border exists unselected too, as a transparent one, so
  // selecting a row recolours it without shifting its contents.
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={name}
      {...currentTraits(selected)}
      testID={testID}
      haptic
      onPress={onPress}
      style={[
        styles.row,
        collapsed && styles.iconOnly,
        selected && { backgroundColor: skin.accentSoft, borderColor: skin.accent },
      ]}
    >
      <Icon name={icon} size={iconSize} color={colour ?? (selected ? skin.accentInk : skin.muted)} />
      {!collapsed && (
        <KorvelText
          numberOfLines={1}
          style={[
            styles.label,
            selected && styles.bold,
            { color: colour ?? (selected ? skin.foreground : skin.muted) },
          ]}
        >
          {label}
        </KorvelText>
      )}
    </PressableSpring>
  );
}

/**
 * The toggle is last in the tree. Unfolded, it is positioned in the top right corner, over the end
 * of the name; collapsed, the reversed column puts it above the mark.
 */
function Brand({ skin, collapsed, brand, toggle }: Look & Pick<Props, 'brand' | 'toggle'>) {
  return (
    <View style={[styles.brand, collapsed && styles.stacked]}>
      {brand.mark}
      {!collapsed && (
        <View style={styles.names}>
          <KorvelText style={[styles.caption, { color: skin.muted }]}>{brand.kicker}</KorvelText>
          <KorvelText numberOfLines={1} style={[styles.name, { color: skin.foreground }]}>
            {brand.name}
          </KorvelText>
        </View>
      )}
      {toggle && (
        <PressableSpring
          accessibilityRole="button"
          accessibilityLabel={toggle.label}
          scaleTo={0.94}
          haptic
          onPress={toggle.onPress}
          style={[styles.toggle, !collapsed && styles.corner]}
        >
          <View style={[styles.toggleFace, { borderColor: skin.border }]}>
            <Icon name={collapsed ? 'chevron-forward' : 'menu'} size={16} color={skin.muted} />
          </View>
        </PressableSpring>
      )}
    </View>
  );
}

/** The column of a wide window that lists a pole's destinations by folder. */
export function ShellSidebar(props: Props) {
  // What is left in `look` must be just `skin` and `collapsed`, since it is spread into the brand
  // block and every row. A prop added to `Props` has to be taken out here, or it reaches them too.
  const { width, brand, toggle, lead, folders, activeId, litId, onSelect, footer, style, ...look } = props;
  const { skin, collapsed } = look;
  // With rows 'teams' and 'video', an `activeId` of 'teams' selects itself. An `activeId` of
  // 'profile' has no row, so a `litId` of 'video' lights that row instead; without a `litId`
  // nothing is highlighted.
  const selectedId = findItem(itemsOf(folders), activeId) ? activeId : litId;
  // The lead and the footer sit outside the ScrollView, so they stay in place while a long list of
  // folders scrolls. A folder with an empty label gets no heading when unfolded, but still its
  // divider when collapsed.
  return (
    <View
      role="navigation"
      testID="shell-sidebar"
      style={[styles.sidebar, { width, backgroundColor: skin.background, borderColor: skin.border }, style]}
    >
      <Brand {...look} brand={brand} toggle={toggle} />
      {lead && (
        <View style={[styles.rows, collapsed && styles.tight]}>
          <Row {...look} {...lead} iconSize={16} />
        </View>
      )}
      <ScrollView
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[styles.rows, collapsed && styles.tight]}
      >
        {folders.map(folder => (
          <View key={folder.id} style={styles.folder}>
            {collapsed ? (
              <View testID="shell-divider" style={[styles.divider, { backgroundColor: skin.border }]} />
            ) : (
              folder.label !== '' && (
                <KorvelText style={[styles.caption, styles.heading, { color: skin.muted }]}>{folder.label}</KorvelText>
              )
            )}
            {folder.items.map(item => (
              <Row
                key={item.id}
                {...look}
                label={item.label}
                icon={item.icon}
                iconSize={18}
                selected={item.id === selectedId}
                testID={`shell-row-${item.id}`}
                onPress={() => onSelect(item.id)}
              />
            ))}
          </View>
        ))}
      </ScrollView>
      <View style={[styles.rows, styles.footer, collapsed && styles.tight, { borderColor: skin.border }]}>
        {footer.map(action => (
          <Row key={action.label} {...look} {...action} iconSize={16} />
        ))}
      </View>
    </View>
  );
}

/**
 * The minimum height of a row, the width of a collapsed one and both sides of the toggle. The
 * toggle's visible face is 28, which leaves (44 - 28) / 2 = 8 of pressable margin on each side.
 */
const TOUCH = 44;

/**
 * The collapsed variants work by overriding: `tight` resets the padding of `rows`, and `iconOnly`
 * that of `row`, so they must come after them in the style arrays.
 */
const styles = StyleSheet.create({
  sidebar: { flexShrink: 0, borderRightWidth: StyleSheet.hairlineWidth },
  // The name extends under the toggle; otherwise it would get only half of a narrow sidebar.
  brand: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingTop: 22,
    paddingBottom: 8,
    paddingHorizontal: 14,
  },
  // Too narrow for both side by side.
  stacked: { flexDirection: 'column-reverse', gap: 2, paddingTop: spacing.xs, paddingHorizontal: 0 },
  names: { flex: 1 },
  name: { fontSize: 15, lineHeight: 20, fontWeight: '700' },
  caption: { fontSize: 11, lineHeight: 14, fontWeight: '800', letterSpacing: 1.1, textTransform: 'uppercase' },
  toggle: { width: TOUCH, height: TOUCH, alignItems: 'center', justifyContent: 'center', outlineOffset: -4 },
  corner: { position: 'absolute', top: 0, right: 0 },
  toggleFace: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    borderWidth: 1,
  },
  rows: { paddingHorizontal: 8, paddingBottom: 8 },
  tight: { alignItems: 'center', paddingHorizontal: 0 },
  folder: { gap: 2 },
  heading: { paddingHorizontal: 10, paddingTop: 14, paddingBottom: 4 },
  divider: { height: StyleSheet.hairlineWidth, marginHorizontal: 8, marginVertical: 8 },
  footer: { paddingTop: 8, borderTopWidth: StyleSheet.hairlineWidth },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: TOUCH,
    paddingHorizontal: 10,
    borderRadius: 12,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: 'transparent',
    outlineOffset: -2,
  },
  iconOnly: { width: TOUCH, justifyContent: 'center', paddingHorizontal: 0 },
  label: { flex: 1, fontSize: 14, lineHeight: 18, fontWeight: '500' },
  bold: { fontWeight: '700' },
});
