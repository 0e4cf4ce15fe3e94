/*
 * Provides the small pieces laid over a map or beside its figures: a pill with an icon and a
 * label, and a bar with the choice of radius and a locate button. They hold no state. The selected
 * radius and the busy flag come from the caller, and presses go back through callbacks.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Chip } from '@/design/Chip';
import { accentInk, readableInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';

/**
 * The radii on offer. A current radius outside this list, such as 7, leaves no chip selected.
 */
const RADII_KM = [1, 5, 10];

interface PillProps {
  icon: IconName;
  label: string;
  accent: string;
  fill: string;
}

/**
 * The accent colours the icon and the label, not the background. It passes through `accentInk`
 * with the theme, since the raw accent is meant as a fill.
 */
export function StatPill({ icon, label, accent, fill }: PillProps) {
  const color = accentInk(accent, useThemeColors());
  return (
    <View style={[styles.pill, { backgroundColor: fill }]}>
      <Icon name={icon} size={12} color={color} />
      <KorvelText variant="caption" style={[styles.strong, { color }]}>
        {label}
      </KorvelText>
    </View>
  );
}

interface Props {
  radiusKm: number;
  onRadiusChange: (km: number) => void;
  /**
   * Swaps the button's content for a spinner and marks it busy. The button isn't disabled, so
   * `onLocate` can be called again meanwhile.
   */
  locating: boolean;
  onLocate: () => void;
  accent: string;
}

/** Along the bottom of a map. Pins can be pressed between the controls. */
export function MapControls({ radiusKm, onRadiusChange, locating, onLocate, accent }: Props) {
  const { surface, border, text } = useThemeColors();
  // Shared by the selected chip and the locate button, which both have the accent as background.
  const onAccent = readableInk(accent);
  return (
    <View style={styles.controls}>
      <View role="radiogroup" aria-label="Rayon" style={styles.rail}>
        {RADII_KM.map(km => (
          <Chip
            key={km}
            role="radio"
            selected={km === radiusKm}
            onPress={() => onRadiusChange(km)}
            pillStyle={{ backgroundColor: km === radiusKm ? accent : surface, borderColor: border }}
          >
            <KorvelText
              variant="caption"
              style={km === radiusKm ? [styles.strong, { color: onAccent }] : { color: text }}
            >
              {`${km} km`}
            </KorvelText>
          </Chip>
        ))}
      </View>
      <PressableSpring
        accessibilityRole="button"
        accessibilityLabel="Vous"
        aria-busy={locating}
        haptic
        scaleTo={0.97}
        onPress={() => onLocate()}
        style={[styles.pill, styles.locate, { backgroundColor: accent }]}
      >
        {locating ? (
          <ActivityIndicator size="small" color={onAccent} />
        ) : (
          <>
            <Icon name="location" size={14} color={onAccent} />
            <KorvelText variant="caption" style={[styles.strong, { color: onAccent }]}>
              Vous
            </KorvelText>
          </>
        )}
      </PressableSpring>
    </View>
  );
}

/**
 * `alignSelf` keeps a pill as wide as its content, where a column would stretch it. The minimum
 * width of `locate` stops the button from shrinking to the spinner's size. `box-none` leaves the
 * gap between the rail and the button open to touches on the map.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: spacing.xs,
    paddingHorizontal: 10,
    paddingVertical: spacing.xs,
    borderRadius: radius.pill,
  },
  strong: { fontWeight: '700' },
  controls: { flexDirection: 'row', justifyContent: 'space-between', pointerEvents: 'box-none' },
  rail: { flexDirection: 'row', gap: spacing.xs },
  locate: { justifyContent: 'center', minWidth: 72, minHeight: TOUCH_TARGET },
});
