/**
 * The hosted service answers a query only from indexes, and keeps by itself no more than those of single fields. Here,
 * the deployed indexes file serves to refuse the queries that the service would refuse for want of an index.
 */
import { RequestError } from '../http.ts';
import { joinPath, NAME_FIELD, splitPath } from './fieldPath.ts';
import {
  type Index,
  type IndexField,
  type IndexFile,
  readIndexFile,
  type Scope,
  type SingleIndex,
} from './indexFile.ts';
import { fullOrder } from './order.ts';
import { type Condition, disjuncts, type Order, type StructuredQuery } from './structuredQuery.ts';

/** What the indexes must offer to one "and" query: the fields whose value it knows, and the order of its results. */
interface Need {
  filters: IndexField[];
  order: IndexField[];
}

const EQUALITIES: ReadonlySet<Condition['op']> = new Set<Condition['op']>(['EQUAL', 'IS_NULL', 'IS_NAN']);

function needOf(conditions: Condition[], sorting: Order[]): Need {
  const fieldsOf = (wanted: (condition: Condition) => boolean) => [
    ...new Set(conditions.filter(wanted).map(({ field }) => field.fieldPath)),
  ];
  const equal = fieldsOf(({ op }) => EQUALITIES.has(op));
  const containing = fieldsOf(({ op }) => op === 'ARRAY_CONTAINS');
  const open = sorting.filter(({ field }) => !equal.includes(field.fieldPath));
  const end = open.findIndex(({ field }) => field.fieldPath === NAME_FIELD); // nothing after a unique name matters
  return {
    filters: [
      ...equal.map((fieldPath): IndexField => ({ fieldPath, mode: 'ASCENDING' })),
      ...containing.map((fieldPath): IndexField => ({ fieldPath, mode: 'CONTAINS' })),
    ],
    order: open.slice(0, end + 1).map(({ field, direction }) => ({ fieldPath: field.fieldPath, mode: direction })),
  };
}

/** Every index ends with the name, in the direction of its last field unless it says otherwise. */
function withName(fields: IndexField[]): IndexField[] {
  const last = fields.at(-1);
  if (last?.fieldPath === NAME_FIELD) return fields;
  return [...fields, { fieldPath: NAME_FIELD, mode: last?.mode === 'DESCENDING' ? 'DESCENDING' : 'ASCENDING' }];
}

const textOf = (fields: IndexField[]) => fields.map(({ fieldPath, mode }) => `${fieldPath} ${mode}`).join();

/** The filters on the first fields of an index; undefined when the others don't give the order that is needed. */
function servedBy(index: Index, { filters, order }: Need): IndexField[] | undefined {
  const fields = withName(index.fields);
  const first = fields.slice(0, Math.max(0, fields.length - order.length));
  if (textOf(fields.slice(first.length)) !== textOf(order)) return undefined;
  // Among equal values, the direction makes no difference.
  const served = first.flatMap(({ fieldPath, mode }) =>
    filters.filter(each => each.fieldPath === fieldPath && (each.mode === 'CONTAINS') === (mode === 'CONTAINS')),
  );
  return served.length === first.length ? served : undefined;
}

/** What the service keeps of every field by itself. It reaches no further than one collection. */
const AUTOMATIC: SingleIndex[] = [
  { scope: 'COLLECTION', mode: 'ASCENDING' },
  { scope: 'COLLECTION', mode: 'DESCENDING' },
  { scope: 'COLLECTION', mode: 'CONTAINS' },
];

const inFile = ({ mode }: Pick<IndexField, 'mode'>) => (mode === 'CONTAINS' ? { arrayConfig: mode } : { order: mode });

export class Indexes {
  private readonly file: IndexFile;

  constructor(text: string) {
    this.file = readIndexFile(text);
  }

  /** What is set for a map holds for all that lies in it, unless something else is set there. */
  private singlesOf(collection: string, path: string[]): SingleIndex[] {
    if (!path.length) return AUTOMATIC;
    const fieldPath = joinPath(path);
    const override = this.file.overrides.find(each => each.collection === collection && each.fieldPath === fieldPath);
    return override?.indexes ?? this.singlesOf(collection, path.slice(0, -1));
  }

  /** Fails like the hosted service when an index is missing, and shows which one. */
  check(query: StructuredQuery): void {
    const { collectionId: collection, allDescendants } = query.from;
    if (collection === undefined) return;
    const scope = allDescendants ? 'COLLECTION_GROUP' : 'COLLECTION';
    const sorting = fullOrder(query);
    for (const conditions of disjuncts(query.where)) {
      const need = needOf(conditions, sorting);
      if (!this.serve(need, collection, scope)) throw this.missing(need, collection, scope);
    }
  }

  /** Several indexes can serve together, each for some of the filters, when all give the same order. */
  private serve(need: Need, collection: string, scope: Scope): boolean {
    const { filters, order } = need;
    if (!filters.length && textOf(order) === textOf(withName([]))) return true; // the documents themselves
    if (filters.some(({ fieldPath }) => fieldPath === NAME_FIELD)) return true; // one document
    const fields = new Set([...filters, ...order].map(({ fieldPath }) => fieldPath));
    fields.delete(NAME_FIELD);
    const singles = [...fields].flatMap(fieldPath =>
      this.singlesOf(collection, splitPath(fieldPath)).map(
        ({ scope, mode }): Index => ({ collection, scope, fields: [{ fieldPath, mode }] }),
      ),
    );
    const served = [...this.file.composite, ...singles]
      .filter(index => index.collection === collection && index.scope === scope)
      .flatMap(index => [servedBy(index, need)].filter(each => each !== undefined));
    return served.length > 0 && filters.every(filter => served.some(each => each.includes(filter)));
  }

  private missing({ filters, order }: Need, collection: string, queryScope: Scope): RequestError {
    const whole = [...filters, ...order];
    const others = whole.slice(0, -1);
    const fields = textOf(withName(others)) === textOf(whole) ? others : whole;
    const [field] = fields;
    const single = fields.length === 1 && field && field.fieldPath !== NAME_FIELD ? field : undefined;
    const [list, entry] = single
      ? ['fieldOverrides', this.override(collection, queryScope, single)]
      : [
          'indexes',
          {
            collectionGroup: collection,
            queryScope,
            fields: fields.map(each => ({ fieldPath: each.fieldPath, ...inFile(each) })),
          },
        ];
    return new RequestError(
      'FAILED_PRECONDITION',
      `The query requires an index. Add to "${list}" in firestore.indexes.json: ${JSON.stringify(entry)}`,
    );
  }

  /** It takes the place of the present indexes, so it names them too. */
  private override(collectionGroup: string, scope: Scope, { fieldPath, mode }: IndexField): object {
    const all = [...this.singlesOf(collectionGroup, splitPath(fieldPath)), { scope, mode }];
    const indexes = all.map(each => ({ ...inFile(each), queryScope: each.scope }));
    return { collectionGroup, fieldPath, indexes };
  }
}
