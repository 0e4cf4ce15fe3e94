/**
 * Jest gives a worker half a second to exit, and Node takes longer than that to free a large heap, which
 * `process.exit` skips. "beforeExit" fires only when nothing is left to run, so a real leak is still reported.
 */
import { runInThisContext } from 'node:vm';

// A test's own `process` is a copy. The listener is made outside the test too, or it would keep all its modules alive.
if (process.env.JEST_WORKER_ID)
  runInThisContext(`if (process.send && !process.listenerCount('beforeExit')) process.on('beforeExit', process.exit)`);
