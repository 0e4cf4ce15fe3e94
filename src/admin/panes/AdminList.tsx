import { StyleSheet } from 'react-native';
import { List, type ListProps } from '@/design/list/List';
import { useAdminData } from '../data/useAdminData';
import { ADMIN_COLUMN } from '../kit/AdminPaneScroll';
import { ADMIN_TOKENS, adminSpace } from '../kit/adminTokens';

/** The rows of a pane. The frame shows why a reload failed, so the list doesn't. */
export function AdminList<Row>(props: Omit<ListProps<Row>, 'source' | 'rows' | 'sections'> & { rows: readonly Row[] }) {
  const { refreshing, refresh } = useAdminData();
  const { empty = <></>, ...list } = props;
  return (
    <List
      {...list}
      empty={empty}
      source={{ loading: false, refreshing, refresh }}
      refreshInCorner
      tint={ADMIN_TOKENS.accent}
      gap={adminSpace.sm}
      contentStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({ content: { ...ADMIN_COLUMN, paddingBottom: adminSpace.xxl } });
