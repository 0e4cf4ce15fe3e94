/*
 * Renders a bordered block of pressable rows, each with an icon, a title, an optional subtitle and
 * a chevron. The rows keep the order of `items`, and their position also sets the index of the
 * reveal and decides which of them get a divider. Where a row leads is up to its own `onPress`.
 */
import { StyleSheet, View } from 'react-native';
import { accentInk } from '@/design/colour';
import { FOCUS_RING_INSIDE } from '@/design/focusRing';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelText } from '@/design/KorvelText';
import { type AppColors, radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';
import { StaggerReveal } from '@/motion/StaggerReveal';

export interface ProfileMenuItem {
  /** Unique within its section. */
  title: string;
  /**
   * Missing or empty, it takes no line, and the title stands alone beside the icon.
   */
  subtitle?: string;
  icon: IconName;
  /** Highlights the icon. */
  accent?: boolean;
  onPress: () => void;
}

interface Props {
  /**
   * Heads the block; without it the first row starts at the top edge.
   */
  title?: string;
  items: readonly ProfileMenuItem[];
  /** A pole's colours, in place of the theme's. */
  colors?: AppColors;
}

/** A rounded list of rows that lead elsewhere. */
export function ProfileMenuSection({ title, items, colors: ownColors }: Props) {
  const theme = useThemeColors();
  const colors = ownColors ?? theme;
  // The title doubles as the React key, which is why it has to be unique. Each row but the last
  // draws a line below itself: with three items, places 0 and 1 do and place 2 does not, so the
  // block's own border closes the list.
  return (
    <View style={[styles.block, { backgroundColor: colors.surface, borderColor: colors.border }]}>
      {title ? (
        <KorvelText variant="eyebrow" style={styles.title}>
          {title}
        </KorvelText>
      ) : null}
      {items.map((item, place) => (
        <StaggerReveal key={item.title} index={place}>
          <PressableSpring
            accessibilityRole="button"
            haptic
            scaleTo={0.96}
            onPress={item.onPress}
            style={[
              styles.row,
              place < items.length - 1 && { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: colors.border },
            ]}
          >
            <View style={[styles.well, { backgroundColor: item.accent ? colors.accentSoft : colors.surfaceMuted }]}>
              <Icon name={item.icon} size={20} color={item.accent ? accentInk(colors.accent, colors) : colors.text} />
            </View>
            <View style={styles.texts}>
              <KorvelText variant="section" style={styles.name}>
                {item.title}
              </KorvelText>
              {item.subtitle ? <KorvelText variant="caption">{item.subtitle}</KorvelText> : null}
            </View>
            <Icon name="chevron-forward" size={18} color={colors.textMuted} />
          </PressableSpring>
        </StaggerReveal>
      ))}
    </View>
  );
}

/**
 * `overflow: 'hidden'` clips the rows to the rounded corners, and with them anything a row would
 * draw outside the block, such as a focus outline. `FOCUS_RING_INSIDE` is spread first, so the
 * row's own keys win where they overlap.
 */
const styles = StyleSheet.create({
  block: { overflow: 'hidden', borderWidth: 1, borderRadius: radius.xl },
  title: { paddingTop: spacing.md, textAlign: 'center' },
  row: {
    ...FOCUS_RING_INSIDE,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm + 2,
  },
  well: { alignItems: 'center', justifyContent: 'center', width: 40, height: 40, borderRadius: radius.md },
  texts: { flex: 1 },
  name: { fontSize: 15, lineHeight: 20, fontWeight: '800' },
});
