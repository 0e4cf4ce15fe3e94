/** Tables of cases, and how they are run against a server. */
import { Device } from './device.ts';
import type { Server } from './server.ts';

export interface Case {
  name: string;
  run: (server: Server) => Promise<unknown>;
  /** Data, or the code of the error that the case ends with. */
  expected: unknown;
  /** Where the emulator answers otherwise than the hosted service, or than our server on purpose. */
  emulator?: { expected: unknown; because: string };
}

export interface Table {
  subject: string;
  cases: Case[];
}

const codeOf = (error: unknown): string | undefined =>
  error instanceof Error && 'code' in error && typeof error.code === 'string' ? error.code : undefined;

/** 'ok', or the code of the error. */
export async function outcome(action: Promise<unknown> | (() => Promise<unknown>)): Promise<string> {
  try {
    await (typeof action === 'function' ? action() : action);
    return 'ok';
  } catch (error) {
    const code = codeOf(error);
    if (code === undefined) throw error;
    return code;
  }
}

/** Makes what several cases share when the first of them needs it. */
export function once<T>(make: (server: Server) => Promise<T>): (server: Server) => Promise<T> {
  const made = new WeakMap<Server, Promise<T>>();
  return server => {
    const ready = made.get(server) ?? make(server);
    made.set(server, ready);
    return ready;
  };
}

/** Declares every case as a test of its own; they run side by side. */
export function runTables(tables: Table[], start: () => Promise<Server>, isEmulator = false): void {
  let server: Server;
  beforeAll(async () => {
    server = await start();
  });
  afterAll(async () => {
    await Device.closeAll();
    await server.close();
  });

  for (const { subject, cases } of tables) {
    describe(subject, () => {
      for (const { name, run, expected, emulator } of cases) {
        const other = isEmulator ? emulator : undefined;
        test.concurrent(other ? `${name} (${other.because})` : name, async () => {
          const answer = await run(server).catch(error => {
            const code = codeOf(error);
            if (code === undefined) throw error;
            return code;
          });
          expect(answer).toEqual(other ? other.expected : expected);
        });
      }
    });
  }
}
