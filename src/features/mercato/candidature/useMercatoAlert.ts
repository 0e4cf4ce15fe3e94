import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import { bestEffort } from '@/core/bestEffort';
import type { RecruitmentPost } from '@/core/records/recruitment';
import { loadedValue, useLatest } from '@/core/useLatest';
import { loadMercatoAlert, notifyNewMercatoMatches, saveMercatoAlert } from '@/services/recruitment/mercatoAlert';
import { type MercatoAlert, type PostFilters, postsMatchingAlert } from '@/services/recruitment/postFilters';

/** Also repeats the server's copy of an alert that is on, in case it was saved without a network. */
async function openAlert(uid: string): Promise<MercatoAlert> {
  const alert = await loadMercatoAlert(uid);
  if (alert.enabled) await bestEffort('[mercato] alert', () => saveMercatoAlert(uid, alert));
  return alert;
}

/** The player's saved search. New posts that match it are announced on this device. */
export function useMercatoAlert(uid: string, posts: readonly RecruitmentPost[]) {
  const loaded = loadedValue(useLatest(openAlert, uid));
  const [chosen, setChosen] = useState<{ uid: string; alert: MercatoAlert }>();
  const alert = chosen?.uid === uid ? chosen.alert : loaded;
  const matches = useMemo(() => (alert ? postsMatchingAlert(posts, alert) : []), [posts, alert]);

  const announce = useEffectEvent(() => {
    const describe = (postId: string) => {
      const post = matches.find(({ id }) => id === postId);
      return post ? `${post.club_name}. ${post.position}` : 'Nouvelle annonce';
    };
    const ids = matches.map(({ id }) => id);
    void bestEffort('[mercato] announcing', () => notifyNewMercatoMatches(uid, ids, describe));
  });
  const news = matches.length > 0 && [uid, ...matches.map(({ id }) => id)].join();
  useEffect(() => {
    if (news) announce();
  }, [news]);

  /** Turns the alert on or off, with what the screen searches and filters now. */
  async function toggle(search: string, filters: PostFilters): Promise<void> {
    if (!alert) return;
    const changed = { ...filters, search, enabled: !alert.enabled };
    setChosen({ uid, alert: changed });
    await saveMercatoAlert(uid, changed);
  }
  return { alert, matches, toggle };
}
