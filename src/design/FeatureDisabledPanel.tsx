/*
 * Shows a notice with a lock in place of a switched-off feature, as a slim row or as a centred
 * card. The texts come from the feature's metadata, looked up by its flag, unless the caller
 * overrides them. Both forms share the title, but only the card has a message.
 */
import { StyleSheet, View } from 'react-native';
import { getPlatformFeatureMeta, type PlatformFeatureFlag } from '@/core/config/platformConfig';
import { Icon } from './Icon';
import { IconPlate } from './IconPlate';
import { KorvelSurface } from './KorvelSurface';
import { KorvelText } from './KorvelText';
import { radius, spacing } from './tokens';
import { useThemeColors } from './useThemedScreen';

interface Props {
  flag: PlatformFeatureFlag;
  /** One row with the title alone. */
  compact?: boolean;
  titleOverride?: string;
  /**
   * Has no effect with `compact`, which returns before any message is drawn.
   */
  messageOverride?: string;
}

/** Replaces a feature that the operators have disabled. */
export function FeatureDisabledPanel({ flag, compact = false, titleOverride, messageOverride }: Props) {
  const colors = useThemeColors();
  const { disabledTitle, disabledMessage } = getPlatformFeatureMeta(flag);
  // With `??`, only a null or undefined override falls back to the metadata's title.
  const title = titleOverride ?? disabledTitle;

  // `accessible` joins the icon and the title into a single element for screen readers. The title
  // has `flex: 1`, so a long one wraps beside the lock instead of pushing past the edge.
  if (compact) {
    return (
      <View
        accessible
        accessibilityRole="text"
        style={[styles.row, { backgroundColor: colors.surfaceMuted, borderColor: colors.border }]}
      >
        <Icon name="lock" size={16} color={colors.textMuted} />
        <KorvelText variant="caption" muted style={styles.rowTitle}>
          {title}
        </KorvelText>
      </View>
    );
  }
  // The outer area only places the card, so it is the card that is marked `accessible` and read as
  // one notice.
  return (
    <View style={styles.area}>
      <KorvelSurface variant="module" accessible accessibilityRole="summary" style={styles.card}>
        <IconPlate name="lock" />
        <KorvelText variant="section" style={styles.title}>
          {title}
        </KorvelText>
        <KorvelText muted style={styles.message}>
          {messageOverride ?? disabledMessage}
        </KorvelText>
      </KorvelSurface>
    </View>
  );
}

/**
 * The card fills a narrow screen but stops at 420, and its message stops at 320 to keep the lines
 * short.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    padding: spacing.md,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.md,
  },
  rowTitle: { flex: 1, fontWeight: '700' },
  // Grows to the middle of a whole tab, and keeps its own height inside a list.
  area: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: spacing.lg },
  card: { width: '100%', maxWidth: 420, alignItems: 'center', gap: spacing.sm, padding: spacing.xl },
  title: { marginTop: spacing.sm, textAlign: 'center' },
  message: { maxWidth: 320, lineHeight: 20, textAlign: 'center' },
});
