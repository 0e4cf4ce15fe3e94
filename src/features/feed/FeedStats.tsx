/*
 * Shows the number of answers and the reader's own status as a row of tiles. The tiles are first
 * listed as plain data and then drawn in one pass, where stands decides whether a value takes the
 * accent colour. The tribune adds a tile and changes the look.
 */
import { StyleSheet, View } from 'react-native';
import { accentInk } from '@/design/colour';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { useFeedLook } from './feedLook';

interface Props {
  count: number;
  hasAnswered: boolean;
  tribune: boolean;
}

/** How many have answered, and whether the reader has. */
export function FeedStats({ count, hasAnswered, tribune }: Props) {
  const { t } = useTranslation();
  const colors = useThemeColors();
  const look = useFeedLook(tribune);
  // With 12 answers, the reader's among them, the tribune gets three tiles: "12" in the usual ink
  // and the other two in the accent. Elsewhere the last one is left out. Labels also serve as
  // keys, so no two may be the same.
  const stats = [
    { label: t('feed.stats.responses'), value: String(count), stands: false },
    {
      label: t('feed.stats.status'),
      value: t(hasAnswered ? 'feed.stats.answered' : 'feed.stats.pending'),
      stands: hasAnswered,
    },
    ...(tribune ? [{ label: 'Accès', value: 'Gratuit', stands: true }] : []),
  ];
  // Each tile is one accessible element, so its label and value are read together. look.corner
  // comes last to win over the radius in styles.stat.
  return (
    <View style={styles.row}>
      {stats.map(({ label, value, stands }) => (
        <View
          key={label}
          accessible
          style={[styles.stat, { backgroundColor: colors.surfaceMuted, borderColor: colors.border }, look.corner]}
        >
          <KorvelText variant="caption" muted>
            {label}
          </KorvelText>
          <KorvelText variant="section" style={stands && { color: accentInk(look.accent, colors) }}>
            {value}
          </KorvelText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm },
  stat: {
    flex: 1,
    paddingVertical: spacing.sm,
    paddingHorizontal: spacing.md,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: radius.md,
  },
});
