/*
 * Draws the fixed bar at the top of the sponsor shell: a menu button, the texts of the current
 * page and the brand symbol. The page's title and subtitle arrive as props together with the menu
 * callback, so the bar knows nothing about routes or whether the menu is open.
 */
import { StyleSheet, View } from 'react-native';
import { KorvelSymbol } from '@/design/brand/KorvelSymbol';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { SPONSOR_THEME } from '@/design/sponsorTheme';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import type { SponsorPageMeta } from '../shell/sponsorRoutes';
import { sponsorChrome } from './sponsorLook';

/**
 * Extending the route metadata lets a caller spread a page's entry into the bar and add only
 * `onMenu`.
 */
interface Props extends SponsorPageMeta {
  onMenu: () => void;
}

/**
 * The pressable and the visible circle are two nested views, so the touch area can keep the size
 * of `TOUCH_TARGET` while the circle stays at 40. The button shows only an icon, hence its spoken
 * label. Title and subtitle are cut to one line each, which keeps the bar's height steady from
 * page to page.
 */
export const SponsorTopBar = ({ title, subtitle, onMenu }: Props) => (
  <View style={styles.bar}>
    <View style={styles.column}>
      <PressableSpring
        testID="shell-tab-menu"
        accessibilityRole="button"
        accessibilityLabel="Ouvrir le menu"
        scaleTo={0.95}
        haptic
        onPress={onMenu}
        style={styles.target}
      >
        <View style={styles.menu}>
          <Icon name="menu" size={20} color={sponsorChrome.text} />
        </View>
      </PressableSpring>
      <View style={styles.texts}>
        <KorvelText variant="eyebrow" style={styles.pole}>
          Sponsor
        </KorvelText>
        <KorvelText accessibilityRole="header" numberOfLines={1} style={styles.title}>
          {title}
        </KorvelText>
        <KorvelText numberOfLines={1} style={styles.subtitle}>
          {subtitle}
        </KorvelText>
      </View>
      <KorvelSymbol size={34} variant="sponsor" tone="white" />
    </View>
  </View>
);

/**
 * `texts` takes the width left between the button and the symbol; without its `flex: 1`, a long
 * title could push the symbol out of the row.
 */
const styles = StyleSheet.create({
  bar: {
    paddingVertical: spacing.sm,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: SPONSOR_THEME.borderSubtle,
    backgroundColor: SPONSOR_THEME.background,
  },
  column: { ...PAGE_COLUMN, flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  target: {
    alignItems: 'center',
    justifyContent: 'center',
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    marginLeft: -2,
    borderRadius: radius.pill,
  },
  menu: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 40,
    height: 40,
    borderWidth: 1,
    borderColor: SPONSOR_THEME.borderSubtle,
    borderRadius: radius.pill,
    backgroundColor: SPONSOR_THEME.surface,
  },
  texts: { flex: 1 },
  pole: { fontWeight: '800', letterSpacing: 1.6, color: SPONSOR_THEME.goldLight },
  title: { fontSize: 17, lineHeight: 22, fontWeight: '800', color: SPONSOR_THEME.text },
  subtitle: { fontSize: 11, lineHeight: 15, color: SPONSOR_THEME.textMuted },
});
