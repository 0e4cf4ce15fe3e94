/*
 * Shows the brand's dot and word on one line, in a normal and a compact size.
 */
import { StyleSheet, View } from 'react-native';
import { PRESIDENT_TOKENS, presidentChrome, presidentRadius, presidentShadow } from '../look/presidentTokens';
import { PresidentText } from './PresidentText';

/**
 * Hidden from screen readers, as it is decoration, so nothing a user needs to hear may go in here.
 */
export const PresidentBrandMark = ({ compact = false }: { compact?: boolean }) => (
  <View aria-hidden style={styles.row}>
    <View style={[styles.dot, compact && styles.smallDot]} />
    <PresidentText variant="brand" champagne numberOfLines={1} style={compact ? styles.small : styles.word}>
      {presidentChrome.brandMark}
    </PresidentText>
  </View>
);

/**
 * `smallDot` overrides only the size of `dot`, whereas `small` replaces `word` completely and so
 * repeats the weight.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  dot: {
    width: 8,
    height: 8,
    borderRadius: presidentRadius.pill,
    backgroundColor: PRESIDENT_TOKENS.accent,
    ...presidentShadow.champagne,
  },
  smallDot: { width: 6, height: 6 },
  word: { fontSize: 10, fontWeight: '700' },
  small: { fontSize: 9, letterSpacing: 1.6, fontWeight: '700' },
});
