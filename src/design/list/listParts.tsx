/** What `List` and `InlineList` have in common: their properties, their states and their lines. */
import { type ReactElement, type ReactNode, useMemo } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { type Latest, loadError } from '@/core/useLatest';
import type { MorePages } from '@/core/usePages';
import { useTranslation } from '@/i18n/LocaleProvider';
import { KorvelButton } from '../KorvelButton';
import { ReadFailedBanner } from '../ReadFailedBanner';
import { spacing } from '../tokens';
import { useThemeColors } from '../useThemedScreen';
import { type Line, type ListSection, linesOf } from './listLines';

interface Flags {
  loading: boolean;
  error?: unknown;
  /** Called by a pull and by the banner. The spinner shows until its promise settles, or while `refreshing`. */
  refresh: () => unknown;
  refreshing?: boolean;
}

/** The result of `useLatest`, `useLive`, `usePages` or `useReading`, as it is. */
export type ListSource = (Latest<unknown> | Flags) & { more?: MorePages };

export type ListContent<Row> = {
  source: ListSource;
  keyOf: (row: Row) => string;
  /** Keep its identity (`useCallback`) in a long list, and unchanged rows aren't rendered again. */
  renderRow: (row: Row, index: number) => ReactNode;
  header?: ReactNode;
  footer?: ReactNode;
  /** Shown while there are no rows yet; a spinner by default. */
  loading?: ReactElement;
  /** Rows side by side. */
  columns?: number;
  /** Between rows; 12 points by default. */
  gap?: number;
} & (
  | {
      /** Undefined before they are loaded. */
      rows: readonly Row[] | undefined;
      /** Shown only when the load has succeeded with no rows. */
      empty: ReactElement;
      sections?: never;
    }
  | { sections: readonly ListSection<Row>[]; rows?: never; empty?: never }
);

const flagsOf = (source: ListSource): Flags =>
  'status' in source
    ? { loading: source.status === 'loading', error: loadError(source), refresh: source.reload }
    : source;

export function ListSpinner({ color }: { color?: string }) {
  const { t } = useTranslation();
  const { textMuted } = useThemeColors();
  return <ActivityIndicator aria-label={t('common.loading')} color={color ?? textMuted} style={styles.spinner} />;
}

export function layOut<Row>(content: ListContent<Row>) {
  const { source, keyOf, renderRow, columns = 1, gap = spacing.md, loading = <ListSpinner /> } = content;
  const flags = flagsOf(source);
  const sections = content.sections ?? [{ key: '', rows: content.rows ?? [], empty: content.empty }];
  const placeholder = (empty: ReactElement) => (flags.loading ? loading : !flags.error && !source.more && empty);
  const lines = linesOf(sections, { keyOf, renderRow, columns, placeholder });
  const hasRows = lines.some(line => 'rows' in line);
  /** For `TapShield`. Without rows there is nothing that could slide away. */
  const keys = hasRows ? lines.map(({ key }) => key) : [];
  return { flags, lines, keys, columns, gap };
}

/** The same element for the same inputs, so React skips the row each time the list renders. */
function RowContent<Row>({ row, index, renderRow }: { row: Row; index: number } & Pick<ListContent<Row>, 'renderRow'>) {
  return useMemo(() => renderRow(row, index), [row, index, renderRow]);
}

export function LineContent<Row>({ line, columns, gap }: { line: Line<Row>; columns: number; gap: number }) {
  if ('content' in line) return line.content;
  const rowAt = (column: number) => {
    const row = line.rows[column];
    return row !== undefined && <RowContent row={row} index={line.index + column} renderRow={line.renderRow} />;
  };
  if (columns === 1) return rowAt(0);
  return (
    <View style={[styles.columns, { gap }]}>
      {[...Array(columns).keys()].map(column => (
        <View key={column} style={styles.column}>
          {rowAt(column)}
        </View>
      ))}
    </View>
  );
}

/** The end of a paged list. Its button also serves when a page leaves the list too short to scroll. */
export function NextPage({ more }: { more: MorePages | undefined }) {
  const { t } = useTranslation();
  if (!more) return null;
  if (more.isLoading) return <ListSpinner />;
  if (more.error) return <ReadFailedBanner error={more.error} onRetry={more.load} />;
  return <KorvelButton variant="ghost" label={t('common.loadMore')} onPress={more.load} />;
}

const styles = StyleSheet.create({
  spinner: { paddingVertical: spacing.xl },
  columns: { flexDirection: 'row' },
  column: { flex: 1, minWidth: 0 },
});
