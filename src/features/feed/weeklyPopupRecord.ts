/** How often somebody was invited to answer this week, on this device. */
import { numericOnly, toMap } from '@/core/records/read';
import { createStore } from '@/core/store';
import { DAY_MS, now } from '@/core/time';
import { turns } from '@/core/turns';
import { getStoredJson, setStored } from '@/platform/deviceStore';

export interface WeeklyQuestionPopupMeta {
  showCount: number;
  /** In milliseconds. */
  lastShownAt: number;
}

export const WEEKLY_POPUP_MAX_SHOWS = 2;
export const WEEKLY_POPUP_MIN_GAP_MS = 3 * DAY_MS;

const keyOf = (uid: string, weekKey: string) => `korvel_weekly_q_popup_meta_v2:${uid}:${weekKey}`;

/** An unreadable record counts as never shown. */
export async function getWeeklyQuestionPopupMeta(uid: string, weekKey: string): Promise<WeeklyQuestionPopupMeta> {
  const { showCount, lastShownAt } = toMap(await getStoredJson(keyOf(uid, weekKey)).catch(() => undefined));
  return { showCount: numericOnly(showCount) ?? 0, lastShownAt: numericOnly(lastShownAt) ?? 0 };
}

export async function recordWeeklyQuestionPopupShown(uid: string, weekKey: string): Promise<WeeklyQuestionPopupMeta> {
  const { showCount } = await getWeeklyQuestionPopupMeta(uid, weekKey);
  const meta = { showCount: showCount + 1, lastShownAt: now().getTime() };
  await setStored({ [keyOf(uid, weekKey)]: JSON.stringify(meta) });
  return meta;
}

export function shouldShowWeeklyQuestionPopup(
  { showCount, lastShownAt }: WeeklyQuestionPopupMeta,
  alreadyAnswered: boolean,
  time = now().getTime(),
): boolean {
  if (alreadyAnswered || showCount >= WEEKLY_POPUP_MAX_SHOWS) return false;
  return showCount === 0 || time - lastShownAt >= WEEKLY_POPUP_MIN_GAP_MS;
}

/** Names the invitation that is open. Outside React, because a home that is mounted anew shows the same one. */
export const openInvitation = createStore<string | undefined>(undefined);

const inTurn = turns();

/** Opens the invitation if one is due, and counts it. In turn, so that two homes in quick succession use one show. */
export const inviteIfDue = (invitation: string, uid: string, weekKey: string): Promise<void> =>
  inTurn(async () => {
    const isOpen = openInvitation.get() === invitation;
    if (isOpen || !shouldShowWeeklyQuestionPopup(await getWeeklyQuestionPopupMeta(uid, weekKey), false)) return;
    await recordWeeklyQuestionPopupShown(uid, weekKey);
    openInvitation.set(invitation);
  });
