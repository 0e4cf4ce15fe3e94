import type { ReactElement, ReactNode } from 'react';

export interface ListSection<Row> {
  key: string;
  heading?: ReactElement;
  rows: readonly Row[];
  /** Overrides the list's `renderRow`. */
  renderRow?: (row: Row, index: number) => ReactNode;
  /** Shown under the heading when the section has no rows. Without it, such a section is left out. */
  empty?: ReactElement;
}

/** What the virtualised list counts as one item. */
export type Line<Row> =
  | { key: string; content: ReactNode }
  | {
      key: string;
      /** One row, or one for each column. */
      rows: readonly Row[];
      /** The index of the first row within its section. */
      index: number;
      renderRow(row: Row, index: number): ReactNode;
    };

interface Layout<Row> {
  keyOf: (row: Row) => string;
  renderRow: (row: Row, index: number) => ReactNode;
  columns: number;
  /** What a section without rows shows, given its `empty`. */
  placeholder: (empty: ReactElement) => ReactNode;
}

export function linesOf<Row>(sections: readonly ListSection<Row>[], layout: Layout<Row>): Line<Row>[] {
  const lines: Line<Row>[] = [];
  for (const { key, heading, rows, empty, renderRow = layout.renderRow } of sections) {
    if (rows.length === 0 && !empty) continue;
    if (heading) lines.push({ key: `heading ${key}`, content: heading });
    const content = rows.length === 0 && empty && layout.placeholder(empty);
    if (content) lines.push({ key: `placeholder ${key}`, content });
    for (let index = 0; index < rows.length; index += layout.columns) {
      const sideBySide = rows.slice(index, index + layout.columns);
      lines.push({ key: `row ${key} ${sideBySide.map(layout.keyOf).join(' ')}`, rows: sideBySide, index, renderRow });
    }
  }
  return lines;
}
