/*
 * Checks the limits of the weekly invitation with a fake device store and a clock set by hand, and
 * the wording of an answer's age at the edges of its units.
 */
import { HOUR_MS, MINUTE_MS, setClock } from '@/core/time';
import { fakeDeviceStore } from '@/platform/deviceStore.fake';
import { resetDevice } from '@/platform/fakes';
import { getWeeklyQuestionPopupMeta, inviteIfDue, openInvitation } from './weeklyPopupRecord';
import { formatRelativeTime } from './weeklyTexts';

/**
 * Months count from 0, so this is 11 March at noon, local time.
 */
const WEDNESDAY = new Date(2026, 2, 11, 12).getTime();
/**
 * Must match the key that weeklyPopupRecord builds.
 */
const KEY = 'korvel_weekly_q_popup_meta_v2:ana:2026-W11';

afterEach(() => {
  resetDevice();
  setClock();
  openInvitation.set(undefined);
});

test('somebody is invited twice a week at most, three days apart', async () => {
  const shown: number[] = [];
  // 71 hours fall one short of the three days and 72 meet them. At 144 the gap is long enough
  // again, but two shows are used up.
  for (const hours of [0, 71, 72, 144, 160]) {
    setClock(() => new Date(WEDNESDAY + hours * HOUR_MS));
    await inviteIfDue('ana:question', 'ana', '2026-W11');
    if (openInvitation.get()) shown.push(hours);
    // An invitation left open would be read as shown in the next round.
    openInvitation.set(undefined);
  }
  expect(shown).toEqual([0, 72]);
  await inviteIfDue('ana:question', 'ana', '2026-W12');
  expect(openInvitation.get()).toBe('ana:question');
});

test('two homes that open in quick succession use one show, and an unreadable record counts as none', async () => {
  fakeDeviceStore.texts.set(KEY, '{"showCount":"two"');
  // The second call waits its turn, finds the invitation open and counts nothing.
  await Promise.all([1, 2].map(() => inviteIfDue('ana:question', 'ana', '2026-W11')));
  expect(openInvitation.get()).toBe('ana:question');
  expect(await getWeeklyQuestionPopupMeta('ana', '2026-W11')).toMatchObject({ showCount: 1 });
});

test.each([
  [-1, 'justNow'],
  [59, 'minutes 59'],
  [60, 'hours 1'],
  [24 * 60 - 1, 'hours 23'],
  [24 * 60, 'days 1'],
  [7 * 24 * 60 - 60, 'days 6'],
  [7 * 24 * 60, '4 mars'],
])('an answer of %i minutes ago reads %s', (minutes, text) => {
  const t = (key: string, params?: object) => [key.split('.').pop(), ...Object.values(params ?? {})].join(' ');
  const written = new Date(WEDNESDAY - minutes * MINUTE_MS);
  expect(formatRelativeTime(written, t, new Date(WEDNESDAY))).toBe(text);
});
