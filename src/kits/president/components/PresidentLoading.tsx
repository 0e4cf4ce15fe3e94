/*
 * Fills a page with a pulsing gold ring around a disc, the brand mark and a line of text while
 * something loads. The outer view is one accessible element, so a screen reader meets a single
 * progress bar named by the label.
 */
import { StyleSheet, View } from 'react-native';
import { CalmLooping } from '@/motion/CalmLooping';
import { thereAndBack } from '@/motion/thereAndBack';
import { PRESIDENT_TOKENS, presidentRadius, presidentSpace } from '../look/presidentTokens';
import { PresidentBrandMark } from './PresidentBrandMark';
import { PresidentText } from './PresidentText';

const ROUND_MS = 2200;
/**
 * At way 0 the ring has opacity 0.44 and scale 0.948; at way 1 it reaches 0.8 and exactly its
 * laid-out size, so it never grows past its 72 points.
 */
const PULSE = thereAndBack(way => {
  const scale = 0.948 + 0.052 * way;
  return { opacity: 0.44 + 0.36 * way, scaleX: scale, scaleY: scale };
});

/** A whole page that waits. */
export const PresidentLoading = ({ label = 'Préparation du cockpit…' }: { label?: string }) => (
  <View accessible accessibilityRole="progressbar" accessibilityLabel={label} style={styles.page}>
    <CalmLooping poses={PULSE} duration={ROUND_MS} style={styles.ring}>
      <View style={styles.disc} />
    </CalmLooping>
    <PresidentBrandMark />
    <PresidentText muted style={styles.label}>
      {label}
    </PresidentText>
  </View>
);

/**
 * The pill radius exceeds half of both sizes used here, 72 and 28, so each square becomes a
 * circle.
 */
const round = (size: number) => ({ width: size, height: size, borderRadius: presidentRadius.pill });

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: presidentSpace.lg,
    padding: presidentSpace.xl,
    backgroundColor: PRESIDENT_TOKENS.bg,
  },
  ring: {
    ...round(72),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: PRESIDENT_TOKENS.borderLuxury,
    backgroundColor: PRESIDENT_TOKENS.accentSoft,
  },
  disc: { ...round(28), backgroundColor: PRESIDENT_TOKENS.accent },
  label: { textAlign: 'center' },
});
