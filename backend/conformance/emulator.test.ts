/*
 * Runs the shared tables against the document emulator, or skips them with the reason.
 */
import { findEmulator, startEmulator } from './emulator.ts';
import { runTables } from './table.ts';
import { tables } from './tables.ts';

const found = findEmulator();
if ('missing' in found) test.skip(`the document emulator: ${found.missing}`, () => {});
else runTables(tables, () => startEmulator(found), true);
