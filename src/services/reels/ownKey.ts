import { getFirebaseAuth } from '@/core/backend/accounts';
import { turns } from '@/core/turns';
import { readStored, removeStored, setStored } from '@/platform/deviceStore';

const inTurn = turns();

/**
 * Where the device keeps this text for whoever is signed in. Older versions kept one for everybody: the first account
 * takes it over, and until then guests go on from a copy. Ask once for each change, so that it is written where it was
 * read. Rejects when the device can't be read.
 */
export const ownKey = (key: string): Promise<string> =>
  inTurn(async () => {
    const uid = getFirebaseAuth()?.currentUser?.uid;
    const own = `${key}:${uid ?? 'guest'}`;
    const shared = await readStored(key);
    if (shared === undefined) return own;
    if ((await readStored(own)) === undefined) await setStored({ [own]: shared });
    if (uid) await removeStored(key);
    return own;
  });
