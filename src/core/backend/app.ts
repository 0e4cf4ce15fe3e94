import { deleteApp, type FirebaseApp, getApps, initializeApp } from 'firebase/app';
import type { Auth } from 'firebase/auth';
import { type LocalBackend, localBackend } from '@/platform/localBackend';
import { type FirebaseConfig, firebaseConfig } from '../settings';

const isComplete = ({ apiKey, projectId }: FirebaseConfig) => apiKey !== '' && projectId !== '';

/** The local backend takes any key; only the project's name matters to it. */
const localConfig = (projectId: string): FirebaseConfig => ({
  ...firebaseConfig,
  apiKey: 'local',
  appId: 'local',
  projectId,
  storageBucket: `${projectId}.files`,
});

type Make<T> = (app: FirebaseApp, local: LocalBackend | undefined, config: FirebaseConfig) => T | undefined;

/**
 * One device's connection to its backend: the Firebase app and the clients created from it so far.
 */
export class Connection {
  /** The auth client, once `getFirebaseAuth` has made it: here for the first screens, which come without its code. */
  auth: Auth | undefined;
  private app: FirebaseApp | undefined;
  private readonly clients = new Map<Make<unknown>, unknown>();
  private readonly endings: (() => Promise<void>)[] = [];

  constructor(
    readonly config: FirebaseConfig,
    readonly local?: LocalBackend,
    private readonly name?: string,
  ) {}

  static toLocal(local: LocalBackend, projectId = 'korvel-local', name?: string): Connection {
    return new Connection(localConfig(projectId), local, name);
  }

  getApp(): FirebaseApp | undefined {
    if (!isComplete(this.config)) return undefined;
    this.app ??= this.name ? initializeApp(this.config, this.name) : (getApps()[0] ?? initializeApp(this.config));
    return this.app;
  }

  client<T>(make: Make<T>, end?: (client: T) => Promise<void>): T | undefined {
    const app = this.getApp();
    if (!app) return undefined;
    if (!this.clients.has(make)) {
      const client = make(app, this.local, this.config);
      this.clients.set(make, client);
      if (client && end) this.endings.push(() => end(client));
    }
    return this.clients.get(make) as T | undefined; // stored under the function that made it
  }

  async close(): Promise<void> {
    for (const end of this.endings.splice(0)) await end();
    if (this.app) await deleteApp(this.app);
    this.app = undefined;
    this.auth = undefined;
    this.clients.clear();
  }
}

const openOwn = (): Connection => {
  const local = isComplete(firebaseConfig) ? undefined : localBackend();
  return local ? Connection.toLocal(local) : new Connection(firebaseConfig);
};

let own: Connection | undefined;
let pick = (): Connection => {
  own ??= openOwn();
  return own;
};

export const connection = (): Connection => pick();

/** Tests simulate several devices in one process, and use this to select the current one. */
export const chooseConnection = (choose: () => Connection): void => {
  pick = choose;
};

/**
 * An accessor for one kind of client, made on first use. Each kind has a file of its own, so that a screen loads only
 * the parts of the backend's client that it needs.
 */
export const backendClient =
  <T>(make: Make<T>, end?: (client: T) => Promise<void>) =>
  (): T | undefined =>
    connection().client(make, end);

export const getFirebaseApp = (): FirebaseApp | undefined => connection().getApp();
export const isFirebaseConfigured = (): boolean => isComplete(connection().config);
export const isFirebaseStorageConfigured = (): boolean =>
  isFirebaseConfigured() && connection().config.storageBucket.trim() !== '';

/** All hosted functions live here, near the people they serve. */
export const DEFAULT_REGION = 'europe-west1';

/** The URL of a server function for plain HTTP requests; undefined without a backend. */
export function httpFunctionAddress(name: string): string | undefined {
  const { local, config } = connection();
  if (local) return `http://${local.host}:${local.port}/${name}`;
  return isFirebaseConfigured()
    ? `https://${DEFAULT_REGION}-${config.projectId}.cloudfunctions.net/${name}`
    : undefined;
}
