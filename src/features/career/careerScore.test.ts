/*
 * Pins the career scores, the weekly goal and the stored career preferences to worked figures. The
 * score table sets the clock to NOW first, because the scoring reads the current time itself,
 * while the weekly goal takes NOW as an argument. The last test signs a player in and follows one
 * document through both setters.
 */
import { startKit } from '@tests/kit';
import { until } from '@tests/until';
import { addDays } from '@/core/time';
import { careerPreferencesService as preferences } from '@/services/career/careerPreferencesService';
import { type CareerInput, computeCareerProgressionScore, computeWeeklyGoalPercent } from './careerScore';

const kit = startKit();

const NOW = new Date(2026, 2, 8, 23, 0); // a Sunday
/**
 * A session 30 days old lies exactly on the edge of the activity window and still counts; one 31
 * days old doesn't. That row scores 1 / 12 * 70, rounded to 6.
 */
const sessions = (count: number, daysAgo = 1) =>
  Array.from({ length: count }, () => ({ date: addDays(NOW, -daysAgo) }));
const EMPTY: CareerInput = { activities: [], profileCompletionPercent: 0 };

test.each<[Partial<CareerInput>, scores: number[], total: number]>([
  [{}, [0, 0, 0, 0], 0],
  [{ seasonStats: { matches: 0, goals: 9, assists: 9 } }, [0, 0, 0, 0], 0],
  [{ seasonStats: { matches: 11, goals: 0, assists: 0 } }, [55, 0, 0, 0], 17],
  [{ seasonStats: { matches: 20, goals: 6, assists: 0 } }, [100, 0, 0, 0], 30],
  [{ activities: sessions(13), streakDays: 20 }, [0, 100, 0, 0], 30],
  [{ activities: [...sessions(1, 30), ...sessions(1, 31)] }, [0, 6, 0, 0], 2],
  [
    {
      seasonStats: { matches: 4, goals: 2, assists: 1 },
      activities: sessions(6),
      streakDays: 7,
      mercatoApplicationsCount: 1,
      profileCompletionPercent: 60,
    },
    [41, 50, 25, 60],
    46,
  ],
])('%j scores %j, and %d in all', (input, scores, total) => {
  kit.setTime(NOW);
  const career = computeCareerProgressionScore({ ...EMPTY, ...input });
  expect([career.facets.map(({ score }) => score), career.total]).toEqual([scores, total]);
});

test.each([
  [2, 3, 67],
  [5, 3, 100],
  [1, 0, 100],
])('%d sessions since Monday against %d are %d %%', (count, target, percent) => {
  // Six days before this Sunday is the week's Monday, and seven days before is the previous
  // Sunday, whose two sessions must stay out of the count.
  const activities = [...sessions(count, 6), ...sessions(2, 7)];
  expect(computeWeeklyGoalPercent(activities, NOW, target)).toEqual({ percent, sessionCount: count });
});

test('the weekly goal and the focus share a document, and neither takes the other away', async () => {
  const { uid } = await kit.signIn('player');
  const path = `users/${uid}/v3_prefs/career`;
  expect(await preferences.getWeeklySessionsTarget(uid)).toBe(3);
  await preferences.setWeeklySessionsTarget(uid, 4.6);
  await preferences.setWeeklyFocus(uid, `  ${'a'.repeat(250)}`);
  // A blank focus must leave the earlier one in place, trimmed and cut to 200 characters.
  await preferences.setWeeklyFocus(uid, '   ');
  await until(() =>
    expect(kit.backend.records.get(path)).toMatchObject({ weekly_sessions_target: 5, weekly_focus: 'a'.repeat(200) }),
  );
  kit.store.texts.clear();
  expect(await preferences.getWeeklySessionsTarget(uid)).toBe(5);
  expect(await preferences.getWeeklyFocus(uid)).toHaveLength(200);
});
