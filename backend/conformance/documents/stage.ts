/** The fixture of a documents case: no access rules, two devices, and a collection of its own. */
import {
  type DocumentData,
  type DocumentReference,
  getDocFromServer,
  getDocsFromServer,
  type Query,
  writeBatch,
} from 'firebase/firestore';
import { Device } from '../device.ts';
import { PlainCalls } from '../plainCalls.ts';
import type { Server } from '../server.ts';
import { type Case, once, type Table } from '../table.ts';

/**
 * Both devices and `plain` work on the same collection, so a case can write through one and check
 * through another. A stage from documentTable belongs to one case, while the cases of a queryTable
 * share theirs.
 */
export interface Stage {
  own: Device;
  other: Device;
  plain: PlainCalls;
  /** The name of the collection in which both devices' paths lie. */
  room: string;
}
export type StageCase = Omit<Case, 'run'> & { run: (stage: Stage) => Promise<unknown> };
export type Records = Record<string, DocumentData>;

const openProject = once(server => server.open());
let rooms = 0;

async function openStage(server: Server): Promise<Stage> {
  const project = await openProject(server);
  // The counter belongs to the module, so stages get room1, room2 and so on whichever table opens
  // them, and no two share a collection.
  const room = `room${++rooms}`;
  return {
    own: await Device.connect(project, { room }),
    other: await Device.connect(project, { room }),
    plain: new PlainCalls(project, room),
    room,
  };
}

/**
 * Writes all records in one batch, so either all are stored or none. A document that is already
 * there is replaced, not merged.
 */
export async function put(device: Device, records: Records): Promise<void> {
  const batch = writeBatch(device.db);
  for (const [id, data] of Object.entries(records)) batch.set(device.doc(id), data);
  await batch.commit();
}

/**
 * Asks the server and not the device's cache; a missing document gives undefined.
 */
export const read = async (document: DocumentReference): Promise<DocumentData | undefined> =>
  (await getDocFromServer(document)).data();

export const find = async (query: Query): Promise<string[]> => (await getDocsFromServer(query)).docs.map(doc => doc.id);

/** Every case starts with an empty collection. */
export const documentTable = (subject: string, cases: StageCase[]): Table => ({
  subject,
  cases: cases.map(({ run, ...rest }) => ({
    ...rest,
    run: async server => {
      const stage = await openStage(server);
      const answer = await run(stage);
      await Promise.all([stage.own.close(), stage.other.close()]);
      return answer;
    },
  })),
});

/** All cases read the same records. */
export function queryTable(
  subject: string,
  records: Records | ((device: Device) => Records),
  cases: StageCase[],
): Table {
  // The records are written before any case runs its query. Cases must not write, because the
  // others would then find something else.
  const open = once(async server => {
    const stage = await openStage(server);
    await put(stage.own, typeof records === 'function' ? records(stage.own) : records);
    return stage;
  });
  return {
    subject,
    cases: cases.map(({ run, ...rest }) => ({ ...rest, run: async server => run(await open(server)) })),
  };
}
