/** The fixture of an access-rules case: signed-in users, a guest, and records stored beforehand. */
import { type DocumentData, writeBatch } from 'firebase/firestore';
import { Device } from '../device.ts';
import type { Server } from '../server.ts';
import { type Case, once, outcome, type Table } from '../table.ts';

export interface People {
  ann: Device;
  bo: Device;
  /** Has the claim `admin`. */
  admin: Device;
  guest: Device;
  /** May write everything, whatever the rules of the table say. */
  keeper: Device;
}
export type RuleCase = Omit<Case, 'run'> & { run: (people: People) => Promise<unknown> };

export const KEEPER = { uid: 'keeper', claims: { keeper: true } };

/** A whole rules file around these matches. */
export const rulesFile = (matches: string): string => `rules_version = '2';
service cloud.firestore {
  match /databases/{database}/documents {
    match /{any=**} { allow write: if request.auth.token.keeper; }
    ${matches}
  }
}`;

const open = async (server: Server, rules: string, records: Record<string, DocumentData>): Promise<People> => {
  const project = await server.open(rulesFile(rules));
  const connect = (uid: string, claims?: Record<string, unknown>) =>
    Device.connect(project, { person: { uid, claims } });
  const people = {
    ann: await connect('ann'),
    bo: await connect('bo'),
    admin: await connect('admin', { admin: true }),
    guest: await Device.connect(project, {}),
    keeper: await connect(KEEPER.uid, KEEPER.claims),
  };
  const batch = writeBatch(people.keeper.db);
  for (const [path, data] of Object.entries(records)) batch.set(people.keeper.doc(path), data);
  await batch.commit();
  return people;
};

export const allows = (name: string, run: (people: People) => Promise<unknown>): RuleCase => ({
  name: `${name}: allowed`,
  run: people => outcome(run(people)),
  expected: 'ok',
});

export const refuses = (name: string, run: (people: People) => Promise<unknown>): RuleCase => ({
  name: `${name}: refused`,
  run: people => outcome(run(people)),
  expected: 'permission-denied',
});

/**
 * The cases run one after another, each on documents of its own: after a refused write, a device repeats what it had sent
 * behind it, and the emulator has carried that out already.
 */
export function rulesTable(
  subject: string,
  { rules, records = {} }: { rules: string; records?: Record<string, DocumentData> },
  cases: RuleCase[],
): Table {
  const people = once(server => open(server, rules, records));
  let last: Promise<unknown> = Promise.resolve();
  const inTurn = (run: () => Promise<unknown>) => {
    last = last.then(run, run);
    return last;
  };
  return {
    subject,
    cases: cases.map(({ run, ...rest }) => ({
      ...rest,
      run: server => inTurn(async () => run(await people(server))),
    })),
  };
}
