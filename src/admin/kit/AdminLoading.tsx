/*
 * Stands in for content that is loading, either as a whole pane with brand and label or as a
 * single block.
 */
import { StyleSheet, View } from 'react-native';
import { AdminBrandMark } from './AdminBrandMark';
import { AdminPaneSkeleton, AdminSkeletonBlock } from './AdminSkeletons';
import { AdminText } from './AdminText';
import { ADMIN_TOKENS, adminSpace } from './adminTokens';

/**
 * `accessible` makes the pane one element, so a screen reader gets the label and not the
 * placeholders one by one.
 */
export const AdminLoading = ({ label = 'Chargement…' }: { label?: string }) => (
  <View accessible aria-label={label} style={styles.pane}>
    <View style={styles.head}>
      <AdminBrandMark />
      <AdminText variant="caption" muted>
        {label}
      </AdminText>
    </View>
    <AdminPaneSkeleton rows={5} />
  </View>
);

/**
 * Differs from the block it wraps in its default height, 72 and not 14.
 */
export const AdminSkeleton = ({ height = 72 }: { height?: number }) => <AdminSkeletonBlock height={height} />;

const styles = StyleSheet.create({
  pane: { flex: 1, gap: adminSpace.xl, padding: adminSpace.lg, backgroundColor: ADMIN_TOKENS.bg },
  head: { gap: adminSpace.sm },
});
