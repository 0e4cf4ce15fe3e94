/** One client of the server under test, as a phone or a browser page has it. */
import { deleteApp, initializeApp } from 'firebase/app';
import {
  type CollectionReference,
  collection,
  connectFirestoreEmulator,
  type DocumentReference,
  doc,
  type Firestore,
  initializeFirestore,
  setLogLevel,
  terminate,
} from 'firebase/firestore';
import type { Person, Project } from './server.ts';

setLogLevel('silent'); // refusals are what many cases are about

let count = 0;
const connected = new Set<Device>();

export class Device {
  private constructor(
    readonly db: Firestore,
    private readonly room: string,
    private readonly end: () => Promise<void>,
  ) {}

  /** With a `room`, all paths are inside the collection of that name. */
  static async connect(project: Project, { person, room = '' }: { person?: Person; room?: string }): Promise<Device> {
    const mockUserToken = person && (await project.token(person));
    const app = initializeApp({ apiKey: 'local', appId: 'local', projectId: project.id }, `device-${++count}`);
    // By default, a client that waits a moment for its first answer asks again in another way. The emulator then leaves
    // out what it had sent already, and the client waits for that forever.
    const db = initializeFirestore(app, { experimentalAutoDetectLongPolling: false });
    connectFirestoreEmulator(db, project.host, project.port, { mockUserToken });
    const device = new Device(db, room, async () => {
      await terminate(db);
      await deleteApp(app);
    });
    connected.add(device);
    return device;
  }

  private path(path: string): string {
    return [this.room, path].filter(part => part !== '').join('/');
  }

  doc(path: string): DocumentReference {
    return doc(this.db, this.path(path));
  }

  list(path = ''): CollectionReference {
    return collection(this.db, this.path(path));
  }

  close(): Promise<void> {
    connected.delete(this);
    return this.end();
  }

  static async closeAll(): Promise<void> {
    await Promise.all([...connected].map(device => device.close()));
  }
}
