import { StyleSheet, View } from 'react-native';
import { readableInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring, type PressableSpringProps } from '@/motion/PressableSpring';
import { formatTabBadge } from './tabIcons';

export interface TabFace {
  label: string;
  icon: IconName;
  selected: boolean;
  /** Unread conversations. */
  unread?: number;
}

interface Props extends TabFace, PressableSpringProps {
  /** For the overflow sheet, where there is room. */
  large?: boolean;
}

/** An icon above its label, on the bar or in its sheet. */
export function TabButton({ label, icon, selected, unread = 0, large = false, style, ...pressable }: Props) {
  const colors = useThemeColors();
  const news = `${unread} ${unread > 1 ? 'conversations non lues' : 'conversation non lue'}`;
  return (
    <PressableSpring
      accessibilityLabel={unread > 0 ? `${label}, ${news}` : label}
      aria-selected={selected}
      scaleTo={0.97}
      {...pressable}
      style={[styles.button, style]}
    >
      <View style={[styles.iconBox, selected && { backgroundColor: colors.accentSoft }]}>
        <Icon
          name={icon}
          size={large ? 24 : 22}
          variant={selected ? 'filled' : 'outline'}
          color={selected ? colors.accent : colors.textMuted}
        />
        {unread > 0 ? (
          <View style={[styles.badge, { backgroundColor: colors.accent, borderColor: colors.backgroundAlt }]}>
            <KorvelText allowFontScaling={false} style={[styles.count, { color: readableInk(colors.accent) }]}>
              {formatTabBadge(unread)}
            </KorvelText>
          </View>
        ) : null}
      </View>
      <KorvelText
        variant="caption"
        numberOfLines={large ? 2 : 1}
        maxFontSizeMultiplier={large ? undefined : 1.2}
        style={[large ? styles.largeLabel : styles.label, (selected || large) && { color: colors.text }]}
      >
        {label}
      </KorvelText>
    </PressableSpring>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', gap: 3, minWidth: TOUCH_TARGET, minHeight: 52 },
  iconBox: {
    width: TOUCH_TARGET,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
  },
  badge: {
    position: 'absolute',
    top: -4,
    right: -2,
    minWidth: 19,
    alignItems: 'center',
    paddingHorizontal: spacing.xs,
    borderWidth: 2,
    borderRadius: radius.pill,
  },
  count: { fontSize: 9, lineHeight: 15, fontWeight: '800' },
  label: { maxWidth: '100%', fontSize: 10, lineHeight: 14 },
  largeLabel: { fontSize: 13, fontWeight: '700', textAlign: 'center' },
});
