/** What the tabs of every bar are made of. */

import { type StyleProp, StyleSheet, type TextProps, View, type ViewStyle } from 'react-native';
import { currentTraits } from '@/design/choiceTraits';
import { readableInk, readableOn } from '@/design/colour';
import { FilledIcon } from '@/design/FilledIcon';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { KORVEL_MASTER } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { PressableSpring, type PressableSpringProps } from '@/motion/PressableSpring';
import type { MainTabKey } from './mainTabs';
import type { TabBarChrome } from './tabBarChrome';
import { formatTabBadge } from './tabIcons';
import type { TabFace } from './useTabFaces';

interface ButtonProps extends PressableSpringProps {
  /** Without one it is a plain button, such as the menu or a tile of its sheet. */
  tab?: MainTabKey;
  face: TabFace;
}

export function TabButton({ tab, face: { label, selected, unread }, style, ...pressable }: ButtonProps) {
  const { t } = useTranslation();
  return (
    <PressableSpring
      accessibilityRole={tab ? 'tab' : 'button'}
      // The label replaces the children for screen readers, so it must include the badge.
      accessibilityLabel={unread > 0 ? `${label}, ${t('messages.filter.unread')} : ${unread}` : label}
      {...(tab ? { 'aria-selected': selected } : currentTraits(selected))}
      testID={tab && `main-tab-${tab}`}
      {...pressable}
      style={[styles.button, style]}
    />
  );
}

export function TabIcon({ face: { icon, selected }, size, color }: { face: TabFace; size: number; color: string }) {
  const Drawing = selected ? FilledIcon : Icon;
  return <Drawing name={icon} size={size} color={color} />;
}

interface LabelProps extends TextProps {
  face: TabFace;
  color: string;
}

/**
 * A colour that suits an icon may be too faint for small text, which gets the nearest readable
 * shade.
 */
export const TabLabel = ({ face, color, style, ...text }: LabelProps) => (
  <KorvelText
    numberOfLines={1}
    maxFontSizeMultiplier={1.2}
    {...text}
    style={[
      styles.label,
      face.selected && styles.selectedLabel,
      { color: readableOn(color, KORVEL_MASTER.black) },
      style,
    ]}
  >
    {face.label}
  </KorvelText>
);

interface BadgeProps {
  count: number;
  fill: string;
  /** Its height and minimum width. */
  size: number;
  /** Shows a dot instead of the count. */
  dot?: boolean;
  /** Its place in the icon's box, and its border. */
  style?: StyleProp<ViewStyle>;
}

export function TabBadge({ count, fill, size, dot = false, style }: BadgeProps) {
  if (count <= 0) return null;
  const isLarge = size > 15;
  const shape = { minWidth: size, height: size, borderRadius: size / 2, backgroundColor: fill };
  return (
    <View testID="tab-badge" style={[styles.badge, shape, !dot && { paddingHorizontal: isLarge ? 4 : 3 }, style]}>
      {!dot && (
        <KorvelText
          allowFontScaling={false}
          style={[styles.count, { fontSize: isLarge ? 9 : 8, color: readableInk(fill) }]}
        >
          {formatTabBadge(count)}
        </KorvelText>
      )}
    </View>
  );
}

/** The strip along the top edge of the bars that have one. */
export const TopAccentLine = ({ chrome }: { chrome: TabBarChrome }) =>
  chrome.topAccentHeight > 0 && (
    <View style={[styles.topAccent, { height: chrome.topAccentHeight, backgroundColor: chrome.topAccentColor }]} />
  );

const styles = StyleSheet.create({
  // A bar clips its children, and would cut a focus ring that stood outside.
  button: { alignItems: 'center', justifyContent: 'center', borderRadius: 12, outlineOffset: -2 },
  label: { fontSize: 9, lineHeight: 12, fontWeight: '600', textAlign: 'center' },
  selectedLabel: { fontWeight: '800' },
  badge: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
  count: { lineHeight: 11, fontWeight: '800' },
  topAccent: { position: 'absolute', top: 0, left: 0, right: 0 },
});
