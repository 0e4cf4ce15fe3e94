/*
 * Draws one tab of a dock, an icon above a label. The parent owns the selection: `active` drives
 * the accessibility traits, the indicator and the colours, and a press only calls back, so the tab
 * looks the same until the parent passes a new value.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { currentTraits } from '@/design/choiceTraits';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { DockPillIndicator } from '@/motion/DockPillIndicator';
import { AdminText } from './AdminText';
import { AdminPressable } from './adminMotion';
import { ADMIN_TOKENS, adminChrome, adminLayout } from './adminTokens';

interface Props {
  label: string;
  icon: IconName;
  active: boolean;
  onPress: () => void;
  testID?: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * The indicator is the first child so that the icon and the label are painted over it.
 */
export const AdminDockTab = ({ label, icon, active, onPress, testID, style }: Props) => (
  <AdminPressable
    accessibilityRole="button"
    {...currentTraits(active)}
    scaleTo={0.94}
    testID={testID}
    onPress={() => onPress()}
    style={[styles.tab, style]}
  >
    <DockPillIndicator active={active} color={ADMIN_TOKENS.accentSoft} />
    <Icon name={icon} size={adminChrome.tabBarIcon} color={active ? ADMIN_TOKENS.accent : ADMIN_TOKENS.muted} />
    <AdminText
      variant="caption"
      numberOfLines={1}
      color={active ? ADMIN_TOKENS.champagneBright : ADMIN_TOKENS.muted}
      style={active ? styles.activeLabel : styles.label}
    >
      {label}
    </AdminText>
  </AdminPressable>
);

/**
 * Tabs in one row share its width equally. Both label styles have a font size of 10, so a
 * selection changes weight and spacing but not the text's size.
 */
const styles = StyleSheet.create({
  tab: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    minHeight: adminLayout.hitTarget,
    borderRadius: 12,
  },
  label: { fontSize: 10, letterSpacing: 0, fontWeight: '500' },
  activeLabel: { fontSize: 10, letterSpacing: 0.4, fontWeight: '800' },
});
