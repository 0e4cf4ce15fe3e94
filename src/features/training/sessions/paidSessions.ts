/**
 * The server may record a payment a while after its page has reported it. Until then it must not be asked for again, also
 * when the hub was closed meanwhile, or the application.
 */
import { textList } from '@/core/records/read';
import { createStore } from '@/core/store';
import { getStoredJson, setStored } from '@/platform/deviceStore';

const keyOf = (uid: string) => `korvel_paid_sessions_v1:${uid}`;
const MOST_KEPT = 20;

export const paidNow = createStore<readonly string[]>([]);

/** The bookings' ids. */
export const readPaid = async (uid: string): Promise<string[]> => textList(await getStoredJson(keyOf(uid)));

export async function rememberPaid(uid: string, bookingId: string): Promise<void> {
  paidNow.set([...paidNow.get(), bookingId]);
  const ids = [...(await readPaid(uid)), bookingId].slice(-MOST_KEPT);
  await setStored({ [keyOf(uid)]: JSON.stringify(ids) });
}
