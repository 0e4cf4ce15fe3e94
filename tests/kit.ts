/**
 * One import for every test that meets the backend: a fresh project for each test, people signed in by role, other
 * people's phones, a clock, faults and an offline switch.
 *
 *   const kit = startKit();
 *   test('…', async () => {
 *     const coach = await kit.signIn('coach');
 *     const player = await kit.phone('player');
 *     await player.run(() => teamEventsService.updateRsvp(…));
 *   });
 */
import { AsyncLocalStorage } from 'node:async_hooks';
import { setLogLevel } from 'firebase/app';
import { signInWithEmailAndPassword, signOut } from 'firebase/auth';
import type { Firestore } from 'firebase/firestore';
import { getFirebaseAuth } from '@/core/backend/accounts';
import { Connection, chooseConnection } from '@/core/backend/app';
import { passingNotice } from '@/core/passingNotice';
import { setClock } from '@/core/time';
import {
  INTRO_SPACE_CHOSEN_KEY,
  LAUNCH_VIDEO_SEEN_KEY,
  ONBOARDING_PRIORITY_SEEN_KEY,
} from '@/features/onboarding/launchDevice';
import { fakeDeviceStore } from '@/platform/deviceStore.fake';
import { fakeDialogs } from '@/platform/dialog.fake';
import { resetDevice } from '@/platform/fakes';
import { fakeHaptics } from '@/platform/haptics.fake';
import { fakeNotifications } from '@/platform/notifications.fake';
import { forgetSessions } from '@/platform/sessionStore.fake';
import { storeCard } from '../backend/demo/cards.ts';
import type { PlainRecord } from '../backend/server/documents/records.ts';
import { type Backend, type Options, start } from '../backend/server/index.ts';
import { settings } from '../backend/start.ts';
import { setConnected } from './network';
import { personOf, type Role } from './people';

export interface Person {
  uid: string;
  email: string;
}

const PASSWORD = 'secret-de-test';

// What people are told in passing stands among the dialogs, without a button to press.
passingNotice.subscribe(notice => notice && fakeDialogs.shown.push({ ...notice, buttons: [] }));

export class Kit {
  /** The device under test: what it was asked to do, and what it answers. */
  readonly store = fakeDeviceStore;
  readonly dialogs = fakeDialogs;
  readonly notifications = fakeNotifications;
  readonly haptics = fakeHaptics;

  private server: Backend | undefined;
  private readonly turn = new AsyncLocalStorage<Connection>();
  private phones: Connection[] = [];
  private own: Connection | undefined;
  private people = 0;
  private time: Date | undefined;

  constructor(private readonly over: Partial<Options>) {}

  get backend(): Backend {
    if (!this.server) throw new Error('The kit starts its backend before the first test, not while tests are declared');
    return this.server;
  }

  private passFirstLaunch(): void {
    for (const key of [LAUNCH_VIDEO_SEEN_KEY, INTRO_SPACE_CHOSEN_KEY, ONBOARDING_PRIORITY_SEEN_KEY])
      this.store.texts.set(key, '1');
  }

  async open(): Promise<void> {
    this.passFirstLaunch();
    this.server = await start({ ...settings(this.over), passwordCost: 16, now: () => this.now().getTime() });
    this.own = this.connect();
    chooseConnection(() => {
      const connection = this.turn.getStore() ?? this.own;
      if (!connection) throw new Error('The kit is closed');
      return connection;
    });
  }

  // Always named: otherwise the device under test would reuse the Firebase app of an earlier phone.
  private connect(name = 'own'): Connection {
    return Connection.toLocal({ host: '127.0.0.1', port: this.backend.port }, this.backend.project, name);
  }

  /** What the backend holds in this collection now. */
  storedIn(collection: string) {
    return this.backend.records.list(collection).map(({ data }) => data);
  }

  /**
   * Stores an account's document bypassing the access rules, with its card, contacts and approvals.
   */
  storeAccount(uid: string, account: PlainRecord, options?: { isOperator: boolean }): void {
    this.backend.records.set(`users/${uid}`, account);
    storeCard(this.backend.records, uid, options);
  }

  /**
   * The same for single fields, by their paths. A plain `records.update` leaves the card stale, as
   * a server function does.
   */
  changeAccount(uid: string, changes: PlainRecord): void {
    this.backend.records.update(`users/${uid}`, changes);
    storeCard(this.backend.records, uid);
  }

  deleteAccount(uid: string): void {
    this.backend.records.delete(`users/${uid}`);
    storeCard(this.backend.records, uid);
  }

  /** An account with its document, not signed in anywhere. */
  async person(role: Role, over: PlainRecord = {}): Promise<Person> {
    const number = ++this.people;
    const email = `${role}${number}@korvel.test`;
    const uid = this.backend.accounts.create({ email, password: PASSWORD, emailVerified: true });
    if (role === 'admin') this.backend.accounts.setClaims(uid, { admin: true });
    this.storeAccount(uid, personOf(role, number, email, this.now(), over), {
      isOperator: role === 'admin',
    });
    return { uid, email };
  }

  /** The application under test, signed in as a new person of this role, or as one made before. */
  async signIn(who: Role | Person, over?: PlainRecord): Promise<Person> {
    const person = typeof who === 'string' ? await this.person(who, over) : who;
    const auth = getFirebaseAuth();
    if (!auth) throw new Error('No connection to the test backend');
    await signInWithEmailAndPassword(auth, person.email, PASSWORD);
    return person;
  }

  async signOut(): Promise<void> {
    const auth = getFirebaseAuth();
    if (auth) await signOut(auth);
  }

  /** Somebody else's phone: what runs on it uses its own session and its own copy of the data. */
  async phone(who: Role | Person, over?: PlainRecord): Promise<Person & { run: <T>(action: () => T) => T }> {
    const connection = this.connect(`phone-${this.phones.length}`);
    this.phones.push(connection);
    const run = <T>(action: () => T) => this.turn.run(connection, action);
    return { ...(await run(() => this.signIn(who, over))), run };
  }

  /** Closes the application and opens it again; what the device keeps is still there. */
  async restart(): Promise<void> {
    await this.own?.close();
    this.own = this.connect();
  }

  private now(): Date {
    return this.time ?? new Date();
  }

  /** Sets the time of the application and of the server; without one, the real time runs again. */
  setTime(time?: string | Date): void {
    this.time = time === undefined ? undefined : new Date(time);
    setClock(this.time && (() => this.now()));
  }

  passTime(milliseconds: number): void {
    this.setTime(new Date(this.now().getTime() + milliseconds));
  }

  /** The server refuses queries on this collection, as it does when an index is missing. */
  refuseQuery(collection: string, status = 'FAILED_PRECONDITION'): void {
    this.addFault('query', collection, status);
  }

  /**
   * The server refuses writes to this document, or to every document below the path. The client
   * retries transient errors (INTERNAL, UNAVAILABLE, RESOURCE_EXHAUSTED), so a test of failure
   * needs a final refusal.
   */
  failWrite(path: string, status = 'PERMISSION_DENIED'): void {
    this.addFault('write', path, status);
  }

  private addFault(kind: 'query' | 'write', path: string, status: string): void {
    const { faults } = this.backend;
    const earlier = faults[kind];
    faults[kind] = asked => (asked === path || asked.startsWith(`${path}/`) ? status : earlier?.(asked));
  }

  repair(): void {
    this.backend.faults.query = undefined;
    this.backend.faults.write = undefined;
  }

  /** The client is told, since it would take half a minute to notice by itself. */
  async goOffline(): Promise<void> {
    setLogLevel('silent'); // it reports every connection that it loses
    setConnected(false);
    const { disableNetwork } = await import('firebase/firestore');
    await this.forEachDatabase(disableNetwork);
  }

  async goOnline(): Promise<void> {
    setConnected(true);
    const { enableNetwork } = await import('firebase/firestore');
    await this.forEachDatabase(enableNetwork);
  }

  private async forEachDatabase(act: (db: Firestore) => Promise<void>): Promise<void> {
    const { getDb } = await import('@/core/backend/documents');
    for (const connection of [this.own, ...this.phones]) {
      const db = connection && this.turn.run(connection, getDb);
      if (db) await act(db);
    }
  }

  /** Between two tests: nobody is signed in, nothing is stored, no fault is left. */
  async reset(): Promise<void> {
    setConnected(true);
    this.repair();
    this.setTime();
    for (const phone of this.phones.splice(0)) await phone.close();
    await this.own?.close();
    forgetSessions();
    resetDevice();
    this.passFirstLaunch();
    this.backend.clear();
    this.own = this.connect();
  }

  async close(): Promise<void> {
    await this.own?.close();
    await this.server?.close();
  }
}

/**
 * `over` overrides the server's options, for example to run without rules: `startKit({
 * documentRules: undefined })`.
 */
export function startKit(over: Partial<Options> = {}): Kit {
  const kit = new Kit(over);
  beforeAll(() => kit.open());
  afterEach(() => kit.reset());
  afterAll(() => kit.close());
  return kit;
}
