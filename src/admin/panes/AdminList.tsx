/*
 * Wraps the shared List in the console's column, tint and spacing; these props follow the spread,
 * so a caller cannot replace them.
 */
import { StyleSheet } from 'react-native';
import { List, type ListProps } from '@/design/list/List';
import { ADMIN_COLUMN } from '../kit/AdminPaneScroll';
import { ADMIN_TOKENS, adminSpace } from '../kit/adminTokens';

/** The rows of a pane. */
export const AdminList = <Row,>(props: ListProps<Row>) => (
  <List {...props} refreshInCorner tint={ADMIN_TOKENS.accent} gap={adminSpace.sm} contentStyle={styles.content} />
);

const styles = StyleSheet.create({ content: { ...ADMIN_COLUMN, paddingBottom: adminSpace.xxl } });
