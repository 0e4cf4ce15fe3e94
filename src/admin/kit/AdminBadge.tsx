/*
 * Draws a small pill whose tone picks a soft fill and an ink fitted to it. The pairs are computed
 * once, as the module loads, so rendering is just a lookup.
 */
import { StyleSheet, View } from 'react-native';
import { flatten, readableOn, withAlpha } from '@/design/colour';
import { AdminText } from './AdminText';
import { ADMIN_TOKENS, adminRadius } from './adminTokens';

export type AdminTone = 'info' | 'success' | 'warn' | 'danger' | 'accent';

/**
 * The ink is fitted to the fill as it looks when flattened onto the raised surface, so a badge on
 * another background may contrast differently.
 */
const inkOn = (fill: string, ink: string): [fill: string, ink: string] => [
  fill,
  readableOn(ink, flatten(fill, ADMIN_TOKENS.surfaceRaised)),
];

const TONES: Record<AdminTone, [fill: string, ink: string]> = {
  info: inkOn(ADMIN_TOKENS.infoSoft, ADMIN_TOKENS.info),
  success: inkOn(ADMIN_TOKENS.successSoft, ADMIN_TOKENS.success),
  warn: inkOn(ADMIN_TOKENS.warnSoft, ADMIN_TOKENS.warn),
  danger: inkOn(ADMIN_TOKENS.dangerSoft, ADMIN_TOKENS.danger),
  accent: inkOn(ADMIN_TOKENS.accentSoft, ADMIN_TOKENS.champagneBright),
};

export function AdminBadge({ label, tone = 'info' }: { label: string; tone?: AdminTone }) {
  // The border is the same ink at an alpha of 0.2, so a new tone needs no third colour.
  const [backgroundColor, ink] = TONES[tone];
  return (
    <View style={[styles.pill, { backgroundColor, borderColor: withAlpha(ink, 0.2) }]}>
      <AdminText variant="label" color={ink} style={styles.text}>
        {label}
      </AdminText>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    paddingHorizontal: 9,
    paddingVertical: 4,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: adminRadius.pill,
  },
  text: { fontSize: 9, letterSpacing: 0.9, fontWeight: '700' },
});
