/*
 * Puts a pane's content into the shared refreshable scroll, with the admin tint and a centred
 * column of limited width. Taps are "handled", so a button works at the first tap while the
 * keyboard is open.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { RefreshableScroll } from '@/design/list/RefreshableScroll';
import { ADMIN_TOKENS, adminChrome, adminLayout, adminSpace } from './adminTokens';

interface Props {
  refreshing?: boolean;
  /** Without it, the pane can't be pulled. */
  onRefresh?: () => void;
  children: ReactNode;
}

/** A pane that is one scrolling column. */
export const AdminPaneScroll = ({ refreshing, onRefresh, children }: Props) => (
  <RefreshableScroll
    refreshing={refreshing}
    onRefresh={onRefresh}
    tint={ADMIN_TOKENS.accent}
    button="none"
    keyboardShouldPersistTaps="handled"
    contentContainerStyle={styles.content}
  >
    {children}
  </RefreshableScroll>
);

/** The column of every pane. */
export const ADMIN_COLUMN = {
  alignSelf: 'center',
  width: '100%',
  maxWidth: adminChrome.contentMax,
  paddingHorizontal: adminLayout.pageGutter,
} as const;

/**
 * The column is spread as the module loads, so ADMIN_COLUMN has to be declared above this.
 */
const styles = StyleSheet.create({
  content: { ...ADMIN_COLUMN, gap: adminLayout.stackGap, paddingBottom: adminSpace.xxl },
});
