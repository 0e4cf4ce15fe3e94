/** A saved search for posts, one for each user. The device's copy counts; `mercato_alerts` repeats it for the server. */
import { writeMirror } from '@/core/backend/mirror';
import { bestEffort } from '@/core/bestEffort';
import { oneOf, strictFlag, textList, toMap, toText } from '@/core/records/read';
import { turns } from '@/core/turns';
import { getStoredJson, setStored } from '@/platform/deviceStore';
import { scheduleKorvelLocalNotification } from '../notices/deviceNotice';
import { DEFAULT_POST_FILTERS, type MercatoAlert, POSITION_FILTER_IDS } from './postFilters';

export const DEFAULT_MERCATO_ALERT: MercatoAlert = { ...DEFAULT_POST_FILTERS, search: '', enabled: false };

const MAX_NOTIFIED = 200;
const alertKey = (uid: string) => `korvel_mercato_alert_v1:${uid}`;
const notifiedKey = (uid: string) => `korvel_mercato_alert_notified_v1:${uid}`;

/** The default, which is off, when nothing readable is stored. */
export async function loadMercatoAlert(uid: string): Promise<MercatoAlert> {
  const stored = toMap(await getStoredJson(alertKey(uid)));
  return {
    search: toText(stored.search),
    position: oneOf(stored.position, POSITION_FILTER_IDS) ?? 'all',
    level: toText(stored.level, 'all'),
    category: toText(stored.category, 'all'),
    city: toText(stored.city),
    enabled: strictFlag(stored.enabled),
  };
}

/** Resolves once the device has the alert. The server's copy is written when the network allows. */
export async function saveMercatoAlert(uid: string, alert: MercatoAlert): Promise<void> {
  await setStored({ [alertKey(uid)]: JSON.stringify(alert) });
  void bestEffort('[mercatoAlert] mirror', () => writeMirror(`mercato_alerts/${uid}`, { uid, ...alert }));
}

/** In the order in which they were announced. */
export const loadNotifiedPostIds = async (uid: string): Promise<Set<string>> =>
  new Set(textList(await getStoredJson(notifiedKey(uid))));

export const saveNotifiedPostIds = (uid: string, ids: ReadonlySet<string>): Promise<void> =>
  setStored({ [notifiedKey(uid)]: JSON.stringify([...ids].slice(-MAX_NOTIFIED)) });

/** Two announcements at once would both find the same posts new. */
const inTurn = turns();

/**
 * Shows one notice for the posts that this device hasn't announced yet. `describe` gives its text when there is only
 * one.
 */
export const notifyNewMercatoMatches = (
  uid: string,
  postIds: readonly string[],
  describe: (postId: string) => string,
): Promise<void> =>
  inTurn(async () => {
    if (postIds.length === 0) return;
    const notified = await loadNotifiedPostIds(uid);
    const fresh = postIds.filter(id => !notified.has(id));
    const [first] = fresh;
    if (first === undefined) return;
    const body =
      fresh.length === 1 ? describe(first) : `${fresh.length} nouvelles annonces correspondent à votre alerte.`;
    await scheduleKorvelLocalNotification({
      title: 'Nouvelle annonce Mercato',
      body,
      data: { type: 'mercato_alert', postId: first },
    });
    await saveNotifiedPostIds(uid, new Set([...notified, ...fresh]));
  });
