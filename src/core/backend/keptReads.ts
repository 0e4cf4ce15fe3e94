/**
 * Lists that were read lately are still followed for a while. The client answers a query that somebody follows without
 * asking the server, which charges each document, so a page that is opened again costs only what has changed.
 */
import { onSnapshot, type Query, queryEqual } from 'firebase/firestore';
import { onForegroundChange } from '@/platform/foreground';
import { now } from '../time';
import { getFirebaseAuth } from './accounts';
import { backendClient } from './app';
import { onStale } from './staleReads';

/** The hosted service advises fewer than a hundred listeners on a device, and screens have some of their own. */
const MOST = 80;
/** Following costs a read for each change, so it ends when nobody has opened the list for so long. */
const KEPT_MS = 15 * 60_000;
const LOOK_MS = 60_000;

interface Kept {
  query: Query;
  askedAt: number;
  /** The collections of its records. Unknown while there are none. */
  paths: Set<string>;
  stop: () => void;
}

class KeptReads {
  private lists: Kept[] = [];
  private isOn = false;

  begin(): void {
    this.isOn = true;
  }

  end(): void {
    this.isOn = false;
    this.forget();
  }

  keep(query: Query): void {
    if (!this.isOn) return;
    const known = this.lists.find(list => queryEqual(list.query, query));
    const list = known ?? this.follow(query);
    list.askedAt = now().getTime();
    this.lists = [...this.lists.filter(other => other !== list), list];
    this.drop(this.lists.slice(0, -MOST));
  }

  private follow(query: Query): Kept {
    const list: Kept = { query, askedAt: 0, paths: new Set(), stop: () => {} };
    list.stop = onSnapshot(
      query,
      ({ docs }) => {
        list.paths = new Set(docs.map(({ ref }) => ref.parent.path));
      },
      () => this.drop([list]), // whoever reads the list hears of the failure as well
    );
    return list;
  }

  private drop(lists: readonly Kept[]): void {
    if (lists.length === 0) return;
    this.lists = this.lists.filter(list => !lists.includes(list));
    for (const { stop } of lists) stop();
  }

  dropUnused(): void {
    const oldest = now().getTime() - KEPT_MS;
    this.drop(this.lists.filter(({ askedAt }) => askedAt < oldest));
  }

  /** Those that may hold a record of these collections, or all. */
  forget(paths?: ReadonlySet<string>): void {
    const mayHold = ({ paths: own }: Kept) => !paths || own.size === 0 || [...own].some(path => paths.has(path));
    this.drop(this.lists.filter(mayHold));
  }
}

const getKept = backendClient(() => new KeptReads());

/** Call it with each query that is about to be read. */
export const keepRead = (query: Query): void => getKept()?.keep(query);

/** Keeps what this account reads until the returned function is called or another account follows. */
export function startKeepingReads(uid: string): () => void {
  const kept = getKept();
  if (!kept) return () => {};
  const timer = setInterval(() => kept.dropUnused(), LOOK_MS);
  const endings = [
    () => clearInterval(timer),
    // A list that is followed is a moment behind the server.
    onStale(paths => kept.forget(paths)),
    // A device that slept may still take its old connection for a live one.
    onForegroundChange(inForeground => inForeground && kept.forget()),
    // In time, because the next account may have no right to these lists.
    getFirebaseAuth()?.beforeAuthStateChanged(next => (next?.uid === uid ? undefined : stop())),
  ];
  function stop(): void {
    for (const end of endings.splice(0)) end?.();
    kept?.end();
  }
  kept.begin();
  return stop;
}
