/** The backend by itself, with the exported web build when there is one: npm run backend */
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { functions } from './functions/index.ts';
import { functionPages } from './functions/pages.ts';
import { accountPage } from './pages/account.ts';
import { clipPage } from './pages/clips.ts';
import { googlePage } from './pages/google.ts';
import { outboxPage } from './pages/outbox.ts';
import { paperPage } from './pages/papers.ts';
import { picturePage } from './pages/pictures.ts';
import { documentRules } from './rules/join.ts';
import { type Options, start } from './server/index.ts';

const deployed = (name: string) => readFileSync(join(__dirname, name), 'utf8');

/** The server as the application expects it, with the rules and indexes that are deployed to the hosted service. */
export const settings = (over: Partial<Options> = {}): Options => ({
  project: 'korvel-local',
  functions,
  pages: {
    ...functionPages,
    auth: accountPage,
    clips: clipPage,
    google: googlePage,
    outbox: outboxPage,
    papers: paperPage,
    pictures: picturePage,
  },
  documentRules: documentRules(),
  storageRules: deployed('storage.rules'),
  indexes: deployed('firestore.indexes.json'),
  ...over,
});

/** Where a developer's backend listens and keeps its data. */
export const ownPlace = {
  port: Number(process.env.PORT ?? 8790),
  dir: process.env.DATA_DIR ?? join(__dirname, '../.data'),
};

async function run(): Promise<void> {
  const site = join(__dirname, '../dist/web');
  const backend = await start(settings({ ...ownPlace, site: existsSync(site) ? site : undefined }));
  process.stdout.write(`Ready: http://localhost:${backend.port}\n`);
  for (const signal of ['SIGINT', 'SIGTERM'] as const) process.once(signal, () => void backend.close());
}

if (require.main === module)
  run().catch(error => {
    console.error(error instanceof Error ? error.message : error);
    process.exitCode = 1;
  });
