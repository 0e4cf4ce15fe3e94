/*
 * Gathers the tables of both halves, documents and access rules, into the one list that a run can
 * take. It has the type that `runTables` asks for, which declares a group of tests for each table.
 * Both halves export a `lists`, so the one about rules is renamed on import.
 */
import { aggregates, precision } from './documents/aggregates.ts';
import { batches } from './documents/batches.ts';
import { merges, updates } from './documents/changes.ts';
import { cursors } from './documents/cursors.ts';
import { alternatives, filters, limitsOfQueries } from './documents/filters.ts';
import { groups } from './documents/groups.ts';
import { malformed, names, sizes } from './documents/limits.ts';
import { listeners } from './documents/listeners.ts';
import { offline, queues } from './documents/offline.ts';
import { order, orderOfIds } from './documents/order.ts';
import { transactions } from './documents/transactions.ts';
import { counters, lists, times } from './documents/transforms.ts';
import { conditions, versions } from './documents/versions.ts';
import { reading, writing } from './rules/documents.ts';
import { expressions } from './rules/expressions.ts';
import { ruleFiles } from './rules/files.ts';
import { costs, readsTogether } from './rules/limits.ts';
import { listenersUnderRules } from './rules/listeners.ts';
import { lists as listsUnderRules, promises } from './rules/queries.ts';
import { batchesUnderRules, lookups } from './rules/together.ts';
import type { Table } from './table.ts';

/**
 * A new table has to be imported and added here, or this list won't bring it to a run.
 * `expressions` is spread because it is itself a list of tables. The order is that of the groups,
 * not of execution, as `runTables` lets cases run side by side.
 */
export const tables: Table[] = [
  order,
  orderOfIds,
  filters,
  alternatives,
  limitsOfQueries,
  cursors,
  groups,
  aggregates,
  precision,
  merges,
  updates,
  counters,
  lists,
  times,
  batches,
  conditions,
  versions,
  names,
  sizes,
  malformed,
  transactions,
  listeners,
  offline,
  queues,
  ...expressions,
  ruleFiles,
  reading,
  writing,
  promises,
  listsUnderRules,
  lookups,
  costs,
  readsTogether,
  batchesUnderRules,
  listenersUnderRules,
];
