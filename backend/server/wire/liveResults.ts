/** The results of a query that somebody watches, kept up to date from what changes instead of by running it again. */
import { type Selection, selectionOf } from '../documents/selection.ts';
import type { Change, Doc, Documents } from '../documents/store.ts';
import type { StructuredQuery } from '../documents/structuredQuery.ts';

export interface Difference {
  /** New among the results, or different from before. */
  changed: Doc[];
  /** Names of those that are results no longer. */
  removed: string[];
}

export class LiveResults {
  /** In the order of the query, where it has a limit. */
  private shown = new Map<string, Doc>();
  private readonly selection: Selection;

  constructor(
    private readonly documents: Documents,
    private readonly parent: string,
    private readonly query: StructuredQuery,
  ) {
    this.selection = selectionOf(query);
  }

  run(): Difference {
    return this.show(this.documents.find(this.parent, this.query));
  }

  update(changes: Change[]): Difference {
    const { limit, offset } = this.query;
    if (offset) return this.run();
    return limit === undefined ? this.updateEach(changes) : this.updateFirst(changes, limit);
  }

  private show(results: Doc[]): Difference {
    const before = this.shown;
    this.shown = new Map(results.map(document => [document.name, document]));
    return {
      changed: results.filter(document => before.get(document.name) !== document),
      removed: [...before.keys()].filter(name => !this.shown.has(name)),
    };
  }

  private updateEach(changes: Change[]): Difference {
    const difference: Difference = { changed: [], removed: [] };
    for (const { name, after } of changes) {
      if (after && this.selection.includes(after)) {
        this.shown.set(name, after);
        difference.changed.push(after);
      } else if (this.shown.delete(name)) difference.removed.push(name);
    }
    return difference;
  }

  private updateFirst(changes: Change[], limit: number): Difference {
    const { includes, compare } = this.selection;
    const shown = [...this.shown.values()];
    const touched = new Set(changes.map(({ name }) => name));
    const next = [
      ...shown.filter(({ name }) => !touched.has(name)),
      ...changes.flatMap(({ after }) => (after && includes(after) ? after : [])),
    ]
      .sort(compare)
      .slice(0, limit);
    // More documents may lie beyond a full list's limit. They move up when a place is freed, or
    // when the last result falls behind them.
    const [lastBefore, last] = [shown.at(-1), next.at(-1)];
    const othersMayWait = shown.length >= limit;
    const nobodyMovesUp = next.length >= limit && lastBefore && last && compare(last, lastBefore) <= 0;
    return othersMayWait && !nobodyMovesUp ? this.run() : this.show(next);
  }
}
