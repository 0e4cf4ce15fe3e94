/** The cards and buttons of the parent's pages. */
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { perTheme } from '@/design/perTheme';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useAccentInk } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';
import { PARENT_SITE } from './parentSite';

interface SectionProps {
  title: string;
  subtitle?: string;
  children?: ReactNode;
}

/**
 * Title and subtitle share an inner View, so the section's gap falls between the heading and the
 * children but not between the two lines of the heading. An empty subtitle is left out.
 */
export const ParentSectionCard = ({ title, subtitle, children }: SectionProps) => (
  <KorvelSurface variant="module" style={styles.section}>
    <View>
      <KorvelText variant="section" accessibilityRole="header">
        {title}
      </KorvelText>
      {subtitle ? (
        <KorvelText variant="caption" muted>
          {subtitle}
        </KorvelText>
      ) : null}
    </View>
    {children}
  </KorvelSurface>
);

/**
 * The label takes the width left beside the icon, so a long alert wraps within the chip instead of
 * running past its edge.
 */
export function ParentAlertChip({ label }: { label: string }) {
  const { accentSoft } = useThemeColors();
  const ink = useAccentInk();
  return (
    <View style={[styles.alert, { backgroundColor: accentSoft }]}>
      <Icon name="alert-circle" size={14} color={ink} />
      <KorvelText variant="caption" accent style={styles.alertText}>
        {label}
      </KorvelText>
    </View>
  );
}

export interface ParentActionButtonProps {
  label: string;
  onPress: () => void;
  tone?: 'primary' | 'ghost' | 'danger';
  icon?: IconName;
  /**
   * Blocks presses and fades the button to half opacity.
   */
  disabled?: boolean;
  /**
   * Blocks presses too, which prevents a second one while the first is being handled, but doesn't
   * fade the button. A spinner replaces both icon and label.
   */
  loading?: boolean;
  /** When the label alone doesn't say what it acts on. */
  accessibilityLabel?: string;
}

/**
 * The tone picks a fill and an ink together, and the spinner, icon and label all use that ink. The
 * accessibility label sits on the button itself, so it is still announced while the spinner hides
 * the visible text. `onPress` is wrapped to drop the press event: a callback with an optional
 * parameter would otherwise receive it as its argument.
 */
export function ParentActionButton(props: ParentActionButtonProps) {
  const { label, onPress, tone = 'primary', icon, disabled, loading, accessibilityLabel = label } = props;
  const { fill, ink } = tonesFor(useThemeColors())[tone];
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      aria-busy={loading}
      disabled={disabled || loading}
      scaleTo={0.97}
      haptic
      onPress={() => onPress()}
      style={[styles.button, fill, disabled && styles.disabled]}
    >
      {loading ? (
        <ActivityIndicator aria-hidden size="small" color={ink} />
      ) : (
        <>
          {icon && <Icon name={icon} size={14} color={ink} />}
          <KorvelText variant="caption" style={[styles.buttonLabel, { color: ink }]}>
            {label}
          </KorvelText>
        </>
      )}
    </PressableSpring>
  );
}

/** Buttons beside each other, wrapped where the window is narrow. */
export const ParentButtonRow = ({ children }: { children: ReactNode }) => <View style={styles.row}>{children}</View>;

export interface ParentQuickGridItem {
  /**
   * Serves as the React key, so it must be unique within one grid.
   */
  id: string;
  label: string;
  icon: IconName;
  onPress: () => void;
}

/**
 * Two tiles fit in a row: each starts at 45 % of the width, and a third would bring the sum to 135
 * %, so it wraps. Tiles also grow, which means the last of an odd number stretches across its
 * whole row. As with the action button, `onPress` is called without the press event.
 */
export function ParentQuickGrid({ items }: { items: readonly ParentQuickGridItem[] }) {
  const { surface, border } = useThemeColors();
  return (
    <View style={styles.row}>
      {items.map(({ id, label, icon, onPress }) => (
        <PressableSpring
          key={id}
          accessibilityRole="button"
          accessibilityLabel={label}
          scaleTo={0.96}
          haptic
          onPress={() => onPress()}
          style={[styles.tile, { backgroundColor: surface, borderColor: border }]}
        >
          <Icon name={icon} size={18} color={PARENT_SITE.accent} />
          <KorvelText variant="caption" style={styles.tileLabel}>
            {label}
          </KorvelText>
        </PressableSpring>
      ))}
    </View>
  );
}

/**
 * Primary and danger have fixed colours, and only ghost follows the theme. Each tone sets a border
 * colour, even where the border isn't meant to show, because the button's border is 1 wide in all
 * of them: leaving it out would reveal a default colour, and removing the border would change the
 * button's size.
 */
const tonesFor = perTheme(({ surfaceMuted, border, text }) => ({
  primary: {
    fill: { backgroundColor: PARENT_SITE.accent, borderColor: PARENT_SITE.accent },
    ink: PARENT_SITE.onAccent,
  },
  danger: { fill: { backgroundColor: 'rgba(239, 68, 68, 0.18)', borderColor: 'transparent' }, ink: '#FCA5A5' },
  ghost: { fill: { backgroundColor: surfaceMuted, borderColor: border }, ink: text },
}));

/**
 * The button's minimum width matters while loading, when a small spinner is all it holds. `row`
 * serves both the button row and the grid, so a change to its gap or wrapping affects both.
 */
const styles = StyleSheet.create({
  section: { gap: spacing.md, padding: spacing.lg },
  alert: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.sm,
    borderRadius: radius.md,
  },
  alertText: { flex: 1 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xs,
    minWidth: TOUCH_TARGET,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  disabled: { opacity: 0.5 },
  buttonLabel: { flexShrink: 1, fontWeight: '800' },
  tile: {
    flexGrow: 1,
    flexBasis: '45%',
    minWidth: 130,
    minHeight: 72,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    padding: spacing.md,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.lg,
  },
  tileLabel: { textAlign: 'center', fontWeight: '700' },
});
