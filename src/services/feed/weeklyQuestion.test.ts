/*
 * Covers the weekly question from the calendar rule to the stored answers and their reactions. The
 * pure rules are called directly, while the services run against the kit's backend with several
 * accounts. The last case signs in one account after another and stays with the child at the end,
 * so its final reads are made with the child's rights.
 */
import { startKit } from '@tests/kit';
import { weeklyQuestionReactionsService as reactions } from './weeklyQuestionReactionsService';
import { getIsoWeekKey, validateWeeklyResponseBody } from './weeklyQuestionRules';
import { weeklyQuestionService as service } from './weeklyQuestionService';

const kit = startKit();
const ADULT = { profile: { age: 30 } };
const CHILD = { profile: { age: 12 } };
/**
 * Months count from zero, so this is 9 March 2026 at noon, the first day of week 11.
 */
const MONDAY = new Date(2026, 2, 9, 12);
const WEEK = '2026-W11';

/**
 * The week's number becomes the seconds of `created_at`: W09 gives 00:00:09, W10 gives 00:00:10.
 * Later weeks are therefore newer, whatever the order of the calls. Asking again for the same week
 * replaces its question.
 */
const ask = (week: string, over: Record<string, unknown> = {}) =>
  kit.backend.records.set(`weekly_questions/${week}`, {
    week_key: week,
    question: `Question ${week}`,
    active: true,
    created_at: new Date(`2026-01-01T00:00:${week.slice(-2)}Z`),
    ...over,
  });

const answerAs = ({ uid }: { uid: string }, role: 'player' | 'coach', name: string, body: string, for_minors = false) =>
  service.submitResponse({
    question_id: WEEK,
    author_uid: uid,
    display_name: name,
    author_role: role,
    body,
    for_minors,
  });

// The year can differ from the day's own. For 2025-12-29 the Thursday is 1 January 2026, day 1,
// hence 2026-W01. For 2027-01-01 it is 31 December 2026, day 365, and 365 / 7 rounds up to 53. The
// last two days are Mondays just after the clocks change in Europe.
test.each([
  ['2025-12-28', '2025-W52'],
  ['2025-12-29', '2026-W01'],
  ['2027-01-01', '2026-W53'],
  ['2027-01-04', '2027-W01'],
  ['2026-03-30', '2026-W14'],
  ['2026-10-26', '2026-W44'],
])('%s belongs to the week %s', (day, week) => {
  // Without an offset the text is read as local time, so both ends of the local day are tried.
  for (const hour of ['00:00', '23:59']) expect(getIsoWeekKey(new Date(`${day}T${hour}`))).toBe(week);
});

test('an answer has between 1 and 500 characters', () => {
  // Blanks around the text don't count, so the second is exactly 500. The emoji takes two UTF-16
  // code units, so 250 of them also just fit.
  expect(['   ', ` ${'a'.repeat(500)} `, '🔥'.repeat(250), 'a'.repeat(501)].map(validateWeeklyResponseBody)).toEqual([
    'Réponse requise.',
    null,
    null,
    'Réponse trop longue (max 500 caractères).',
  ]);
});

test('the question on show is this week’s, or else the last that is still active', async () => {
  kit.setTime(MONDAY);
  await kit.signIn('player', ADULT);
  expect(await service.getActiveQuestion()).toBeUndefined();
  ask('2026-W09');
  ask('2026-W10');
  expect((await service.getActiveQuestion())?.id).toBe('2026-W10');
  // A question that is there but inactive counts as none, so last week's stays on show.
  ask(WEEK, { active: false });
  expect((await service.getActiveQuestion())?.id).toBe('2026-W10');
  ask(WEEK);
  expect((await service.getActiveQuestion())?.question).toBe('Question 2026-W11');
});

test('everybody has one answer, and one reaction to each answer', async () => {
  ask(WEEK);
  // The account's name ends in a blank and the answer's doesn't, yet the answer must be accepted.
  const author = await kit.signIn('player', { ...ADULT, display_name: 'Ana ' });
  await answerAs(author, 'player', 'Ana', '  Une première  ');
  const fan = await kit.phone('coach');
  await fan.run(() => reactions.toggle(WEEK, author.uid, fan.uid, 'like'));
  await reactions.toggle(WEEK, author.uid, author.uid, 'clap');
  await fan.run(() => reactions.toggle(WEEK, author.uid, fan.uid, 'fire'));
  // The fan's 'fire' took the place of their 'like', so two people give two reactions, not three.
  expect(await reactions.getCounts(WEEK, author.uid)).toEqual({ like: 0, fire: 1, clap: 1 });
  await fan.run(() => reactions.toggle(WEEK, author.uid, fan.uid, 'fire'));
  const [answer] = await service.listResponses(WEEK, false);
  expect(answer).toMatchObject({ body: 'Une première', reactions: { [author.uid]: 'clap' } });
  // The match above would let a leftover entry of the fan pass. This comparison is exact, so it
  // proves that choosing 'fire' again removed the entry.
  expect(answer?.reactions).toEqual({ [author.uid]: 'clap' });

  await answerAs(author, 'player', 'Ana', 'Une seconde');
  expect(await service.listResponses(WEEK, false)).toMatchObject([{ body: 'Une seconde', reactions: {} }]);
  await expect(reactions.toggle(WEEK, 'nobody', author.uid, 'like')).rejects.toThrow('Réponse introuvable');
});

test('a child reads what children and checked staff write, and no stranger', async () => {
  ask(WEEK);
  const stranger = await kit.signIn('player', { ...ADULT, display_name: 'Inconnu' });
  await answerAs(stranger, 'player', 'Inconnu', 'Écris-moi');
  // The adult may answer, but not mark the answer for minors. The same goes below for an account
  // that gives a child's age and isn't verified.
  await expect(answerAs(stranger, 'player', 'Inconnu', 'Écris-moi', true)).rejects.toThrow();
  const pretender = await kit.signIn('player', { ...CHILD, is_verified: false, display_name: 'Faux Tom' });
  await expect(answerAs(pretender, 'player', 'Faux Tom', 'Écris-moi', true)).rejects.toThrow();
  await answerAs(pretender, 'player', 'Faux Tom', 'Écris-moi');
  const coach = await kit.signIn('coach', { ...ADULT, display_name: 'Coach' });
  await answerAs(coach, 'coach', 'Coach', 'Bravo à tous', true);
  const child = await kit.signIn('player', { ...CHILD, display_name: 'Tom' });
  await answerAs(child, 'player', 'Tom', 'Mon premier but', true);

  // Four answers are stored by now, and only the coach's and Tom's carry the mark.
  const read = await service.listResponses(WEEK, true);
  expect(read.map(({ display_name }) => display_name).sort()).toEqual(['Coach', 'Tom']);
  // The service itself doesn't compare `forMinors` with the reader's age. The refusal comes from
  // the backend, which knows that a child is signed in.
  await expect(service.listResponses(WEEK, false)).rejects.toThrow();
  await expect(service.getMyResponse(WEEK, stranger.uid)).rejects.toThrow();
});
