import { StyleSheet, View } from 'react-native';
import { type Latest, loadError } from '@/core/useLatest';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { AdminButton } from '../kit/AdminButton';
import { AdminLoading } from '../kit/AdminLoading';
import { AdminText } from '../kit/AdminText';
import { adminLayout } from '../kit/adminTokens';

interface Props {
  source: Latest<unknown>;
  /** Shown when the record was read and isn't there. */
  missing: string;
  onClose: () => void;
}

/** In place of a record that its list doesn't hold, until it has been read. */
export const RecordPending = ({ source, missing, onClose }: Props) => (
  <View style={styles.pane}>
    <AdminButton variant="ghost" label="Fermer" onPress={onClose} />
    <ReadFailedBanner error={loadError(source)} onRetry={source.reload} />
    {source.status === 'loading' && <AdminLoading />}
    {source.status === 'ready' && <AdminText muted>{missing}</AdminText>}
  </View>
);

const styles = StyleSheet.create({ pane: { gap: adminLayout.stackGap, padding: adminLayout.pageGutter } });
