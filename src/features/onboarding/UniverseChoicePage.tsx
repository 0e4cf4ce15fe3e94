/*
 * Lays out one universe as a centred column: the brand symbol, a kicker beside a dot in the
 * universe's fill colour, the name and the description. It keeps no state and handles no press;
 * texts and colours are looked up by `line`, and whoever renders it decides whether it can be
 * pressed. `cinematic` changes nothing but the symbol's size, 190 instead of 148.
 */
import { StyleSheet, View } from 'react-native';
import { KorvelSymbol } from '@/design/brand/KorvelSymbol';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import {
  brandVariantForCarouselPole,
  type ShowcasePole,
  UNIVERSE_DESCRIPTION,
  UNIVERSE_KICKER,
  universeFill,
  universePoleDisplayName,
} from './universes';

/** What a universe says of itself. */
export const UniverseChoicePage = ({ line, cinematic = false }: { line: ShowcasePole; cinematic?: boolean }) => (
  <View style={styles.page}>
    <KorvelSymbol size={cinematic ? 190 : 148} variant={brandVariantForCarouselPole(line)} tone="white" />
    <View style={styles.kicker}>
      <View style={[styles.dot, { backgroundColor: universeFill(line) }]} />
      <KorvelText variant="eyebrow" style={styles.muted}>
        {UNIVERSE_KICKER[line]}
      </KorvelText>
    </View>
    <KorvelText variant="hero" numberOfLines={2} style={styles.name}>
      {universePoleDisplayName(line)}
    </KorvelText>
    <KorvelText style={styles.description}>{UNIVERSE_DESCRIPTION[line]}</KorvelText>
  </View>
);

/**
 * The name may take two lines of 40, so it grows to at most 80 high before it is cut.
 */
const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: spacing.md, padding: spacing.lg },
  kicker: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, marginTop: spacing.lg },
  dot: { width: 7, height: 7, borderRadius: 4 },
  muted: { color: '#B5BAC2' },
  name: { color: '#FFFFFF', fontSize: 34, lineHeight: 40, textAlign: 'center' },
  description: { maxWidth: 340, color: '#D4D7DC', textAlign: 'center' },
});
