/** The official document emulator, where this machine has one. It needs Java. */
import { spawn, spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, readdirSync, realpathSync } from 'node:fs';
import { createServer } from 'node:net';
import { homedir } from 'node:os';
import { delimiter, dirname, join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import type { Person, Project, Server } from './server.ts';

const MAIN_CLASS = 'com.google.cloud.datastore.emulator.firestore.CloudFirestore';
const HERE = '127.0.0.1';
const { env } = process;

/**
 * Gives the full path in the first folder of PATH that has such a file, or undefined.
 */
const onPath = (name: string): string | undefined =>
  (env.PATH ?? '')
    .split(delimiter)
    .map((folder: string) => join(folder, name))
    .find(existsSync);

/** The newest one that the firebase tools have fetched, else the one of a Cloud SDK. */
function findJar(): string | undefined {
  const cache = env.FIREBASE_EMULATORS_PATH ?? join(homedir(), '.cache', 'firebase', 'emulators');
  // The numeric comparison puts v1.9.0 before v1.10.0, where plain text order would take 1.9.0 for
  // the newest. A missing folder counts as an empty one.
  const newest = (existsSync(cache) ? readdirSync(cache) : [])
    .filter(file => /^cloud-firestore-emulator-v.*\.jar$/.test(file))
    .sort((a, b) => a.localeCompare(b, 'en', { numeric: true }))
    .at(-1);
  if (newest) return join(cache, newest);
  const gcloud = onPath(process.platform === 'win32' ? 'gcloud.cmd' : 'gcloud');
  // The command lies in the SDK's bin folder, so two steps up lead to its root. Links are resolved
  // first, because PATH may hold only a link from elsewhere.
  const roots = [gcloud && dirname(dirname(realpathSync(gcloud))), env.CLOUDSDK_ROOT_DIR];
  return roots
    .flatMap(root => (root ? [join(root, 'platform', 'cloud-firestore-emulator', 'cloud-firestore-emulator.jar')] : []))
    .find(existsSync);
}

interface Address {
  host: string;
  port: number;
}
interface Running extends Address {
  stop: () => Promise<void>;
}
/**
 * The three are told apart by their keys: `missing` gives the reason, `jar` means one to be
 * started, and neither means one that already runs.
 */
type Found = Address | { java: string; jar: string } | { missing: string };

export function findEmulator(): Found {
  // A running emulator wins over any jar. The variable holds only host and port, so a scheme is
  // put before it for URL to parse.
  if (env.FIRESTORE_EMULATOR_HOST) {
    const { hostname, port } = new URL(`http://${env.FIRESTORE_EMULATOR_HOST}`);
    return { host: hostname, port: Number(port) };
  }
  const jar = findJar();
  if (!jar) return { missing: 'this machine has none' };
  const java = env.JAVA_HOME ? join(env.JAVA_HOME, 'bin', 'java') : 'java';
  // The status is null when the command cannot be started at all, so that counts as missing too.
  return spawnSync(java, ['-version']).status === 0 ? { java, jar } : { missing: 'it needs Java' };
}

async function freePort(): Promise<number> {
  const probe = createServer().listen(0, HERE);
  await once(probe, 'listening');
  // Must be read before closing, since a closed server has no address. Port 0 let the system
  // choose a free one.
  const address = probe.address();
  await new Promise(closed => probe.close(closed));
  return typeof address === 'object' && address ? address.port : 0;
}

async function run(java: string, jar: string): Promise<Running> {
  const port = await freePort();
  const emulator = [
    '-Xmx1g',
    '-Duser.language=en',
    '-cp',
    jar,
    MAIN_CLASS,
    'start',
    `--host=${HERE}`,
    `--port=${port}`,
  ];
  // Java runs under a small helper that is tied to this process by the ipc channel. When the
  // channel closes, even because this process was killed, the helper ends Java.
  const child = spawn(process.execPath, [join(__dirname, 'endWithStarter.cjs'), java, ...emulator], {
    stdio: ['ignore', 'ignore', 'ignore', 'ipc'],
  });
  // Listens from the start, so that stop() also returns when the child has ended long before.
  const ended = new Promise<void>(done => child.once('exit', () => done()));
  const stop = async () => {
    // Closing the channel is the signal to end; a channel that is already closed must not be
    // closed again.
    if (child.connected) child.disconnect();
    await ended;
  };
  const deadline = Date.now() + 25_000;
  while (Date.now() < deadline && child.exitCode === null) {
    // Any HTTP answer counts, even an error status, since fetch rejects only when no answer comes.
    // The loop ends early if the child has exited.
    const answers = await fetch(`http://${HERE}:${port}/`).then(
      () => true,
      () => false,
    );
    if (answers) return { host: HERE, port, stop };
    await wait(50);
  }
  // A child that is merely slow is still running here and must be ended before the error is
  // thrown.
  await stop();
  throw new Error('The document emulator did not start');
}

/** The emulator closes connections that the next request would still use. */
const withoutReuse =
  (send: typeof fetch): typeof fetch =>
  (input, init) => {
    const request = new Request(input, init);
    request.headers.set('Connection', 'close');
    return send(request, { signal: request.signal });
  };

/** The emulator accepts unsigned tokens. */
function unsignedToken(project: string, { uid, claims }: Person): string {
  // `claims` come last, so they can replace any field above them.
  const content = {
    iss: `https://securetoken.google.com/${project}`,
    aud: project,
    iat: 0,
    exp: 4_000_000_000,
    auth_time: 0,
    sub: uid,
    user_id: uid,
    email: `${uid}@example.org`,
    email_verified: true,
    firebase: { sign_in_provider: 'password', identities: {} },
    ...claims,
  };
  const [head, body] = [{ alg: 'none', type: 'JWT' }, content].map(part =>
    Buffer.from(JSON.stringify(part)).toString('base64url'),
  );
  // The final dot leaves the third part, the signature, empty.
  return `${head}.${body}.`;
}

export async function startEmulator(found: Exclude<Found, { missing: string }>): Promise<Server> {
  // An emulator that was already running is not ours to end, so its stop does nothing.
  const { host, port, stop } = 'jar' in found ? await run(found.java, found.jar) : { ...found, stop: async () => {} };
  // Holds for the whole process from here on, so the requests of PlainCalls go through it as well.
  globalThis.fetch = withoutReuse(globalThis.fetch);
  // An emulator that was already running may hold the data of an earlier run.
  const started = Date.now().toString(36);
  let projects = 0;
  return {
    async open(rules): Promise<Project> {
      // The start time keeps runs apart and the counter the projects within a run, so each open()
      // begins without data.
      const id = `demo-${started}-${++projects}`;
      if (rules !== undefined) {
        const answer = await fetch(`http://${host}:${port}/emulator/v1/projects/${id}:securityRules`, {
          method: 'PUT',
          body: JSON.stringify({ rules: { files: [{ name: 'firestore.rules', content: rules }] } }),
        });
        if (!answer.ok) throw new Error(`The emulator refuses these rules: ${await answer.text()}`);
      }
      return { id, host, port, token: async person => unsignedToken(id, person) };
    },
    close: stop,
  };
}
