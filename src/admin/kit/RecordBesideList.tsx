import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { AdminEmptyState } from './AdminCard';
import { AdminModalSheet } from './AdminModalSheet';
import { ADMIN_TOKENS, adminSpace } from './adminTokens';

/** Leaves a readable record beside the sidebar and the list. */
const BESIDE_FROM = 1100;

export const useIsRecordBeside = (): boolean => useWindowDimensions().width >= BESIDE_FROM;

interface Props {
  /** The open record. */
  record: ReactNode;
  isOpen: boolean;
  /** What screen readers call the record's sheet. */
  label: string;
  onClose: () => void;
  hint: string;
  /** The list. */
  children: ReactNode;
}

/** A record fills a sheet on a phone. In a wide window it stands beside its list, which stays in reach. */
export function RecordBesideList({ record, isOpen, label, onClose, hint, children }: Props) {
  const isBeside = useIsRecordBeside();
  return (
    <View style={styles.row}>
      <View style={isBeside ? styles.list : styles.fill}>{children}</View>
      {isBeside ? (
        <View style={[styles.fill, styles.record]}>
          {isOpen ? (
            record
          ) : (
            <View style={styles.empty}>
              <AdminEmptyState title="Aucun dossier ouvert" body={hint} />
            </View>
          )}
        </View>
      ) : (
        <AdminModalSheet visible={isOpen} onClose={onClose} accessibilityLabel={label}>
          {record}
        </AdminModalSheet>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row' },
  list: { width: 420 },
  fill: { flex: 1, minWidth: 0 },
  record: { borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: ADMIN_TOKENS.hairline },
  empty: { flex: 1, justifyContent: 'center', padding: adminSpace.xl },
});
