/*
 * Prints a specimen of the text styles: each variant labelled with its own name, then the
 * modifiers and the font weights. Nothing is stateful; the brand colour comes from the current
 * theme.
 */
import { StyleSheet, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing, typography } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';

export function TypeSection() {
  const { brand } = useThemeColors();
  // The body line passes no variant and so shows KorvelText's default. Weights are read from the
  // typography tokens, so an added weight appears by itself, drawn in its own weight.
  return (
    <View style={styles.section}>
      <KorvelText variant="hero">hero · Jour de match</KorvelText>
      <KorvelText variant="title">title · Équipe première</KorvelText>
      <KorvelText variant="section">section · Prochaines échéances</KorvelText>
      <KorvelText variant="eyebrow">eyebrow · Convocation</KorvelText>
      <KorvelText>body · Rendez-vous au stade à 14 h 30, avec les protège-tibias et une gourde d’eau.</KorvelText>
      <KorvelText variant="caption">caption · Mis à jour hier</KorvelText>
      <KorvelText variant="brand">brand · KORVEL</KorvelText>
      <View style={styles.row}>
        <KorvelText accent>accent</KorvelText>
        <KorvelText muted>muted</KorvelText>
        <KorvelText inverse style={[styles.inverse, { backgroundColor: brand }]}>
          inverse
        </KorvelText>
        <KorvelText emoji>⚽ 🏆</KorvelText>
      </View>
      <View style={styles.row}>
        {Object.entries(typography.weights).map(([name, fontWeight]) => (
          <KorvelText key={name} style={{ fontWeight }}>
            {name}
          </KorvelText>
        ))}
      </View>
    </View>
  );
}

/**
 * Hiding the overflow on the inverse label makes its background follow the rounded corners, which
 * iOS does not do for text from borderRadius alone.
 */
const styles = StyleSheet.create({
  section: { gap: spacing.sm },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.md },
  inverse: { paddingHorizontal: spacing.sm, borderRadius: radius.sm, overflow: 'hidden' },
});
