/*
 * Follows a wish through to the session plan: what is asked of the server, how the answer is
 * labelled, how its notes replace earlier ones, and which training a recommendation belongs to.
 * Sessions are made with the real parser and composer, so these tests also depend on the theme
 * table.
 */
import { teamEventFromFirestore } from '@/core/records/teamEvent';
import { addDays, now } from '@/core/time';
import { buildRecommendedSession } from '@/kits/coach/insights/coachComposedPlan';
import {
  FIRST_WISH,
  isHighIntensity,
  localSession,
  minutesOf,
  notesOf,
  notesWith,
  recommendedSession,
  requestOf,
  sessionFrom,
} from './sessionRequest';

/**
 * `over` comes last, so a case can replace any default, even the prompt.
 */
const wish = (prompt: string, over = {}) => ({ ...FIRST_WISH, prompt, ...over });

// A length in the text beats the chosen one: 60 over 90. "travail du jeu long" names no theme, so
// the chosen objective stays and its label serves as focus. An empty prompt is not parsed at all,
// and "0" players become 18.
test.each([
  [
    wish('séance pressing 60 min'),
    { objective: 'tactique', duration_min: 60 },
    'Pressing collectif et triggers',
    'Tactique',
  ],
  [
    wish('travail du jeu long', { duration: 60 }),
    { objective: 'technique', duration_min: 60 },
    'Technique',
    'Technique',
  ],
  [wish('', { duration: 75, players: '0' }), { duration_min: 75, player_count: 18 }, 'Technique', 'Technique'],
])('the notes name the objective that was asked for %#', (asked, request, focus, objectiveLabel) => {
  expect(requestOf(asked)).toMatchObject(request);
  expect(sessionFrom([], requestOf(asked))).toMatchObject({ focus, objectiveLabel });
});

test('a new session takes the place of the last one, and the coach’s own notes stay', () => {
  const [first, second] = [localSession(wish('pressing')), localSession(wish('possession'))];
  // The coach's second line directly follows the session's last one, which shows that removal goes
  // line by line and not from the first heading to the end.
  const notes = `${notesWith(first, 'Prévoir les chasubles')}\nFinir à l’heure`;
  expect(notesWith(second, notes)).toBe(`Prévoir les chasubles\n\nFinir à l’heure\n\n${notesOf(second)}`);
});

// The first case has capitals and two spaces, which the folding and the pattern's `\s*` absorb.
test.each([
  ['Dorer  Urid', true],
  ['bain de SANG', true],
  ['haute intensité', true],
  ['faible intensité', false],
])('« %s » is of high intensity: %s', (prompt, isHigh) => {
  expect(isHighIntensity(prompt)).toBe(isHigh);
});

test('a recommended session is for the training that is planned; a match’s preparation gets an event of its own', () => {
  const recommend = (event_type: string) => {
    const next = teamEventFromFirestore('next', { event_type, starts_at: addDays(now(), 2), title: 'Derby' });
    return recommendedSession(buildRecommendedSession({ events: [next], members: [], hasClub: true }));
  };
  // The id of the event comes back as `trainingId`, which is what later sends the exercises into
  // that training.
  const training = recommend('training');
  expect(training).toMatchObject({
    focus: 'Remise en route collective',
    objectiveLabel: 'Collectif',
    trainingId: 'next',
  });
  expect([minutesOf(training), training.phases.length]).toEqual([75, 5]);
  expect(notesOf(training)).toContain('• Conservation (15 min)');
  // A plan whose context is not a training loses its target id, even though an event was found.
  expect(recommend('friendly')).toMatchObject({ objectiveLabel: 'Causerie tactique', trainingId: undefined });
});
