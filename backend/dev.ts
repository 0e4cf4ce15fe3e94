/**
 * `npm start`: runs the backend with its demonstration community and the application's development server, and stops
 * both when either ends. With `--phone`, a development build on the same network can open the application; with
 * `--expo-go`, Expo Go can.
 */
import { type ChildProcess, spawn } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { demoAccounts, demoPassword } from './demo/accounts.ts';
import { clubOf } from './demo/clubs.ts';
import { fillCommunity } from './demo/community.ts';
import { person } from './demo/people.ts';
import { clientOptions, howToOpen, networkAddress, type PhoneClient } from './phone.ts';
import { type Backend, start } from './server/index.ts';
import { ownPlace, settings } from './start.ts';

const say = (line: string) => process.stdout.write(`${line}\n`);
const fail = (reason: unknown): never => {
  console.error(reason);
  process.exit(1);
};

/** The usual port when it is free, since a browser keeps sessions by address; else the next free one. */
const freePort = (port: number): Promise<number> =>
  new Promise(found => {
    const probe = createServer()
      .once('error', () => found(freePort(port + 1)))
      .listen(port, () => probe.close(() => found(port)));
  });

async function startBackend(host: string): Promise<Backend> {
  const { port } = ownPlace;
  try {
    return await start(settings({ ...ownPlace, host }));
  } catch (error) {
    const isTaken = error instanceof Error && 'code' in error && error.code === 'EADDRINUSE';
    return fail(isTaken ? `Port ${port} is taken. Is the application already running? PORT sets another one.` : error);
  }
}

function startDevelopmentServer(port: number, host: string, backend: Backend, phone?: PhoneClient): ChildProcess {
  const command = join(__dirname, '../node_modules/expo/bin/cli');
  const { flags, env } = clientOptions(phone);
  return spawn(
    process.execPath,
    ['-r', join(__dirname, 'endWithParent.cjs'), command, 'start', ...flags, '--port', String(port)],
    {
      cwd: join(__dirname, '..'),
      stdio: ['ignore', 'pipe', 'inherit', 'ipc'],
      env: {
        ...process.env,
        ...env,
        EXPO_PUBLIC_LOCAL_BACKEND: `${host}:${backend.port}`,
        REACT_NATIVE_PACKAGER_HOSTNAME: host,
        EXPO_NO_TELEMETRY: '1',
        EXPO_UNSTABLE_HEADLESS: '1', // else it downloads a desktop debugger in the background
      },
    },
  );
}

/** Forwards the development server's output, except for its start-up banner. */
function whenReady(web: ChildProcess, then: () => void): void {
  let introduction = '';
  let isReady = false;
  web.stdout?.setEncoding('utf8').on('data', (text: string) => {
    if (isReady) return process.stdout.write(text);
    introduction += text;
    isReady = /^Logs for your project .*\n/m.test(introduction);
    if (isReady) then();
  });
  web.once('exit', () => isReady || process.stdout.write(introduction));
}

/** The ids of the parent and grandparent processes; only the parent's where there is no /proc. */
function starters(): string {
  try {
    return readFileSync(`/proc/${process.ppid}/stat`, 'utf8').replace(/^(\d+) .*\) \S+ (\d+) .*/s, '$1 $2');
  } catch {
    return String(process.ppid);
  }
}

/** Stops both processes when either one ends, for whatever reason. */
function endTogether(backend: Backend, web: ChildProcess): void {
  const ended = new Promise(done => web.once('exit', done));
  let ending = false;
  const end = async (code: number, reason?: unknown) => {
    if (ending) return;
    ending = true;
    if (reason) console.error(reason);
    web.kill('SIGTERM');
    const late = setTimeout(() => web.kill('SIGKILL'), 3000);
    await ended;
    clearTimeout(late);
    await backend.close();
    process.exit(code);
  };
  for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => void end(0));
  for (const failure of ['uncaughtException', 'unhandledRejection']) process.on(failure, reason => void end(1, reason));
  void ended.then(() => end(1, 'The development server has ended.'));

  // npm runs scripts through a shell that doesn't forward signals, so watch for npm or that shell to disappear.
  if (!process.env.npm_lifecycle_event) return;
  const before = starters();
  setInterval(() => starters() === before || void end(0), 1000).unref();
}

function sayWhoCanSignIn(backend: Backend): void {
  const rows = demoAccounts.map(({ role, email, name }) => {
    const { club } = person(name);
    return { role, email, who: club ? `${name}, ${clubOf(club).name}` : name };
  });
  const width = (column: 'role' | 'email') => Math.max(...rows.map(row => row[column].length)) + 3;
  const [roles, emails] = [width('role'), width('email')];
  say('');
  for (const { role, email, who } of rows) say(`${role.padEnd(roles)}${email.padEnd(emails)}${who}`);
  say(`\nPassword for all: ${demoPassword}`);
  say(`E-mails and push notices: http://localhost:${backend.port}/outbox\n`);
}

async function run(): Promise<void> {
  const { values } = parseArgs({ options: { phone: { type: 'boolean' }, 'expo-go': { type: 'boolean' } } });
  const phone = values['expo-go'] ? 'expo-go' : values.phone ? 'development-build' : undefined;
  const address = phone ? await networkAddress() : 'localhost';
  if (!address) return fail('This machine is on no network that a phone could share.');

  const backend = await startBackend(phone ? '0.0.0.0' : '127.0.0.1');
  fillCommunity(backend);
  sayWhoCanSignIn(backend);

  const port = await freePort(8081);
  const web = startDevelopmentServer(port, address, backend, phone);
  endTogether(backend, web);
  whenReady(web, () => say(phone ? howToOpen(phone, address, port) : `Open http://localhost:${port}`));
}

void run();
