import {
  FIRST_WISH,
  isHighIntensity,
  localSession,
  notesOf,
  notesWith,
  requestOf,
  sessionFrom,
} from './sessionRequest';

const wish = (prompt: string, over = {}) => ({ ...FIRST_WISH, prompt, ...over });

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
  const notes = `${notesWith(first, 'Prévoir les chasubles')}\nFinir à l’heure`;
  expect(notesWith(second, notes)).toBe(`Prévoir les chasubles\n\nFinir à l’heure\n\n${notesOf(second)}`);
});

test.each([
  ['Dorer  Urid', true],
  ['bain de SANG', true],
  ['haute intensité', true],
  ['faible intensité', false],
])('« %s » is of high intensity: %s', (prompt, isHigh) => {
  expect(isHighIntensity(prompt)).toBe(isHigh);
});
