/*
 * Draws placeholders for content that is still loading. Each block clips a band that drifts and
 * fades in a loop, or stands still with reduced motion, and the pane arranges such blocks as a
 * heading above rows. The poses are built once for the module and shared by the blocks.
 */
import { type DimensionValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { thereAndBack } from '@/motion/thereAndBack';
import { useReducedMotion } from '@/motion/useReducedMotion';
import { Looping } from '@/platform/looping';
import { ADMIN_TOKENS, adminRadius, adminSpace } from './adminTokens';

/**
 * A shimmer of 0 gives an opacity of 0.28 and an x of -20, 0.5 gives 0.49 and 0, and 1 gives 0.70
 * and 20.
 */
const SWEEP = thereAndBack(shimmer => ({ opacity: 0.28 + 0.42 * shimmer, x: -20 + 40 * shimmer }));
const ROUND_MS = 2200;

interface BlockProps {
  height?: number;
  width?: DimensionValue;
  style?: StyleProp<ViewStyle>;
}

/**
 * The caller's style comes after height and width and can override them.
 */
export function AdminSkeletonBlock({ height = 14, width = '100%', style }: BlockProps) {
  const reduced = useReducedMotion();
  return (
    <View style={[styles.block, { height, width }, style]}>
      {reduced ? (
        <View style={[styles.band, styles.still]} />
      ) : (
        <Looping poses={SWEEP} duration={ROUND_MS} style={styles.band} />
      )}
    </View>
  );
}

/**
 * Array(rows) has only holes, but keys() still counts them: 3 rows give 0, 1 and 2. The index will
 * do as a key because rows are never reordered. A screen reader gets the pane as one element.
 */
export const AdminPaneSkeleton = ({ rows = 5 }: { rows?: number }) => (
  <View accessible aria-label="Chargement" style={styles.pane}>
    <AdminSkeletonBlock height={28} width="42%" />
    <AdminSkeletonBlock height={12} width="68%" style={styles.subtitle} />
    {[...Array(rows).keys()].map(row => (
      <View key={row} style={styles.row}>
        <AdminSkeletonBlock height={48} width={48} />
        <View style={styles.lines}>
          <AdminSkeletonBlock height={14} width="74%" />
          <AdminSkeletonBlock height={11} width="48%" />
        </View>
      </View>
    ))}
  </View>
);

/**
 * The still band's 0.45 lies within the range of opacities that the moving one passes through.
 */
const styles = StyleSheet.create({
  block: {
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: ADMIN_TOKENS.hairline,
    borderRadius: adminRadius.md,
    backgroundColor: ADMIN_TOKENS.surfaceRaised,
    overflow: 'hidden',
  },
  band: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    width: '42%',
    borderRadius: adminRadius.md,
    backgroundColor: ADMIN_TOKENS.surface,
  },
  still: { opacity: 0.45 },
  pane: { gap: 12 },
  subtitle: { marginBottom: adminSpace.sm },
  row: { flexDirection: 'row', alignItems: 'center', gap: adminSpace.md },
  lines: { flex: 1, gap: adminSpace.sm },
});
