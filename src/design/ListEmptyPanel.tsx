/*
 * Fills the place of an empty list with a centred icon, a title, a subtitle and up to two buttons.
 * Texts and handlers come from the caller and colours from the theme and `useCtaFill`, so the
 * panel keeps no state. Both buttons go through `Action`, which owns the press feedback and the
 * touch height. The capsule inside it decides the look: a gradient for the primary action, a
 * bordered muted fill for the secondary one.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PressableSpring } from '@/motion/PressableSpring';
import { useCtaFill } from './ctaFill';
import { Icon } from './Icon';
import type { IconName } from './iconNames';
import { KorvelGradient } from './KorvelGradient';
import { KorvelText } from './KorvelText';
import { radius, spacing, TOUCH_TARGET } from './tokens';
import { useThemeColors } from './useThemedScreen';

export interface EmptyPanelAction {
  label: string;
  /**
   * `Action` calls it without arguments, so the press event doesn't reach it.
   */
  onPress: () => void;
}

interface Props {
  icon: IconName;
  title: string;
  subtitle: string;
  /**
   * Either action can be given without the other. With neither, the row isn't rendered, so its top
   * margin leaves no gap under the subtitle.
   */
  primaryCta?: EmptyPanelAction;
  secondaryCta?: EmptyPanelAction;
}

/** A full-height touch target around the smaller capsule. */
const Action = ({ onPress, children }: { onPress: () => void; children: ReactNode }) => (
  <PressableSpring accessibilityRole="button" haptic scaleTo={0.96} onPress={() => onPress()} style={styles.action}>
    {children}
  </PressableSpring>
);

/** What a list shows when it has nothing to show. */
export function ListEmptyPanel({ icon, title, subtitle, primaryCta, secondaryCta }: Props) {
  const { textMuted, surfaceMuted, borderStrong } = useThemeColors();
  // The gradient takes `stops` and the label on it takes `ink`: they belong together, so replace
  // both or neither.
  const cta = useCtaFill();
  return (
    <View style={styles.panel}>
      <Icon name={icon} size={32} color={textMuted} />
      <KorvelText variant="section" style={styles.text}>
        {title}
      </KorvelText>
      <KorvelText muted style={[styles.text, styles.subtitle]}>
        {subtitle}
      </KorvelText>
      {(primaryCta || secondaryCta) && (
        <View style={styles.actions}>
          {primaryCta && (
            <Action onPress={primaryCta.onPress}>
              <KorvelGradient colors={cta.stops} style={styles.capsule}>
                <KorvelText variant="caption" style={[styles.label, { color: cta.ink }]}>
                  {primaryCta.label}
                </KorvelText>
              </KorvelGradient>
            </Action>
          )}
          {secondaryCta && (
            <Action onPress={secondaryCta.onPress}>
              <View
                style={[styles.capsule, styles.quiet, { backgroundColor: surfaceMuted, borderColor: borderStrong }]}
              >
                <KorvelText variant="caption" accent style={styles.label}>
                  {secondaryCta.label}
                </KorvelText>
              </View>
            </Action>
          )}
        </View>
      )}
    </View>
  );
}

/**
 * The minimum height sits on `action`, not on `capsule`, so the capsule's padding can change
 * without making the touch area smaller. On a narrow screen the buttons wrap onto two lines. The
 * label's weight of 800 makes `KorvelText` pick the extrabold face instead of the caption's
 * semibold.
 */
const styles = StyleSheet.create({
  panel: { alignItems: 'center', gap: spacing.sm, padding: spacing.xl },
  text: { width: '100%', maxWidth: 420, textAlign: 'center' },
  subtitle: { lineHeight: 22 },
  actions: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: spacing.sm,
    marginTop: spacing.md,
  },
  action: { justifyContent: 'center', maxWidth: '100%', minHeight: TOUCH_TARGET, borderRadius: radius.pill },
  capsule: { paddingHorizontal: spacing.lg, paddingVertical: spacing.sm, borderRadius: radius.pill },
  quiet: { borderWidth: StyleSheet.hairlineWidth },
  label: { fontWeight: '800', textAlign: 'center' },
});
