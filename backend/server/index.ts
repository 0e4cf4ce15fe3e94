/** One process, one port: documents, accounts, files and functions for the official SDK. */
import { once } from 'node:events';
import { createServer, type Server } from 'node:http';
import { join } from 'node:path';
import { Accounts } from './accounts/index.ts';
import { Callables, type Functions } from './callables.ts';
import { Records } from './documents/records.ts';
import { Documents } from './documents/store.ts';
import { Files } from './files/index.ts';
import { createFront } from './front.ts';
import { Journal } from './journal.ts';
import { Origins } from './origins.ts';
import { Outbox } from './outbox.ts';
import type { Pages } from './pages.ts';
import { DocumentRules } from './rules/index.ts';
import { StorageRules } from './rules/storage.ts';
import type { Faults } from './wire/access.ts';
import { FirestoreServer } from './wire/firestore.ts';
import { Meter } from './wire/meter.ts';

export { type FunctionContext, FunctionError, type Functions, type ServerFunction } from './callables.ts';
export type { Faults };

const THIS_MACHINE = '127.0.0.1';

export interface Options {
  project: string;
  /** Any free one unless given. */
  port?: number;
  /** This machine only unless given. */
  host?: string;
  /** Pages of other addresses that may talk to this server. */
  origins?: string[];
  /** Where everything is kept. Without it, everything is gone at the end. */
  dir?: string;
  /** A folder with the exported web build. */
  site?: string;
  /** The deployed files; without one, everything is allowed. */
  documentRules?: string;
  storageRules?: string;
  indexes?: string;
  functions?: Functions;
  /** Pages of our own, beside the application. */
  pages?: Pages;
  /** The clock of documents, files and rules; tests set it. */
  now?: () => number;
  /** How slow a password is to check; tests need it fast. */
  passwordCost?: number;
  /** Like the hosted service's setting: strangers can't find out which addresses have an account. On unless given. */
  emailEnumerationProtection?: boolean;
}

export interface Backend {
  project: string;
  port: number;
  docs: Documents;
  records: Records;
  accounts: Accounts;
  files: Pick<Files, 'deleteOf'>;
  outbox: Outbox;
  faults: Faults;
  /** What clients read; server functions aren't counted. */
  meter: Meter;
  /** The time by the server's clock, for what functions store. */
  now(): Date;
  clear(): void;
  close(): Promise<void>;
}

export async function start(options: Options): Promise<Backend> {
  const { port = 0, host = THIS_MACHINE } = options;
  const server = createServer();
  server.listen(port, host);
  await once(server, 'listening');
  let journal: Journal | undefined;
  try {
    journal = new Journal(options.dir && join(options.dir, 'records.jsonl'));
    return open(server, journal, options);
  } catch (error) {
    journal?.close();
    server.close();
    throw error;
  }
}

function portOf(server: Server): number {
  const address = server.address();
  if (typeof address !== 'object' || !address) throw new Error('The server has no port');
  return address.port;
}

function open(server: Server, journal: Journal, options: Options): Backend {
  const { project, dir, documentRules, storageRules, now = Date.now } = options;
  const docs = new Documents(journal, now);
  const outbox = new Outbox(journal);
  const accounts = new Accounts({ ...options, journal, outbox });
  const read = (path: string) => docs.get(`projects/${project}/databases/(default)/documents/${path}`);
  const files = new Files({
    journal,
    folder: dir && join(dir, 'files'),
    rules: storageRules === undefined ? undefined : new StorageRules(storageRules, read, now),
    authenticate: accounts.authenticate,
    now,
  });
  const faults: Faults = {};
  const meter = new Meter();
  const documents = new FirestoreServer(
    docs,
    header => accounts.session(header),
    documentRules === undefined ? undefined : new DocumentRules(documentRules, read, now),
    { indexes: options.indexes, faults, meter },
  );

  const backend: Backend = {
    project,
    port: portOf(server),
    docs,
    records: new Records(docs, project),
    accounts,
    files,
    outbox,
    faults,
    meter,
    now: () => new Date(now()),
    clear() {
      for (const part of [docs, accounts, files, outbox]) part.clear();
    },
    async close() {
      documents.close();
      const closed = once(server, 'close');
      server.close();
      server.closeAllConnections();
      await closed;
      files.close();
      journal.close();
    },
  };

  server.keepAliveTimeout = 60_000;
  server.on(
    'request',
    createFront({
      backend,
      documents,
      accounts,
      files,
      origins: new Origins(options.host ?? THIS_MACHINE, options.origins ?? []),
      callables: new Callables(options.functions ?? {}, accounts.authenticate, backend),
      pages: new Map(Object.entries(options.pages ?? {})),
      site: options.site,
    }),
  );
  return backend;
}
