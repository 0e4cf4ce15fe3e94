/*
 * Lists what the sponsor space holds, one row for each entry of SPONSOR_SPACE_LINES, with nothing
 * to press. The rows come from a constant, so there is no loading or empty state.
 */
import { StyleSheet, View } from 'react-native';
import { readableInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { poleAccent, radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { SPONSOR_SPACE_LINES } from './discoverContent';

/**
 * Worked out once when the module loads, as it needs neither props nor the theme. It fills the
 * badges, and the ink of their icons is derived from it.
 */
const ACCENT = poleAccent('sponsor');

/** What sponsors find once they have signed in. */
export function DiscoverSponsorSpace() {
  const { border } = useThemeColors();
  // The block has index 1 and its three rows 2, 3 and 4, so the numbers run on from top to bottom.
  return (
    <AnimatedEntrance kind="fadeUp" index={1}>
      <KorvelText variant="eyebrow">Dans l’espace</KorvelText>
      {SPONSOR_SPACE_LINES.map(({ id, title, subtitle, icon }, index) => (
        <AnimatedEntrance key={id} kind="fadeUp" index={index + 2} style={[styles.row, { borderColor: border }]}>
          <View style={styles.badge}>
            <Icon name={icon} size={18} color={readableInk(ACCENT)} />
          </View>
          <View>
            <KorvelText variant="section">{title}</KorvelText>
            <KorvelText variant="caption" muted>
              {subtitle}
            </KorvelText>
          </View>
        </AnimatedEntrance>
      ))}
    </AnimatedEntrance>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    marginTop: spacing.sm,
    paddingTop: spacing.md,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 40,
    height: 40,
    borderRadius: radius.pill,
    backgroundColor: ACCENT,
  },
});
