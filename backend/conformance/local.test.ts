/*
 * Runs the same tables against our own server.
 */
import { startLocal } from './local.ts';
import { runTables } from './table.ts';
import { tables } from './tables.ts';

runTables(tables, startLocal);
