/*
 * Pins down how a request in French becomes a theme, a length and a title, and how a composed plan
 * becomes phases and then note lines. Expected texts are written out in full, so a changed label,
 * weight or note format shows up here.
 */
import { parseCoachSessionPrompt } from './coachSessionPrompt';
import {
  composedPlanFromPrompt,
  formatTrainingPhasesAsSessionNotes,
  phasesFromComposedBlocks,
} from './composedSession';

// Lengths are held between 45 and 120 minutes, but a free title keeps the number as typed: "30
// min" gives 45 and "200 min" gives 120. "séance" alone is under eight characters and gets the
// fallback title.
test.each([
  ['Séance bloc bas 75 min', 'bloc_bas', 75, 'Séance bloc bas'],
  ['DORER  URID 60min', 'bloodbath', 60, 'Séance haute intensité'],
  ['pressing haute intensité', 'bloodbath', 90, 'Séance haute intensité'],
  ['on doit partir vite', 'finition', 90, 'Séance finition'],
  ['Crée une séance de 30 min', 'generic', 45, 'Séance — Séance 30 min'],
  ['Revoir le rôle des ailiers', 'generic', 90, 'Séance — Revoir rôle ailiers'],
  ['séance 200 min', 'generic', 120, 'Séance — Séance 200 min'],
  ['séance', 'generic', 90, 'Séance d’entraînement'],
])('« %s » asks for %s, %d minutes', (text, theme, duration_min, title) => {
  expect(parseCoachSessionPrompt(text)).toMatchObject({ theme, duration_min, title });
});

// The weights 10, 15, 20, 15 and 10 add up to 70, so the first part gets 10 / 70 × 75 = 10.7,
// rounded to 11.
test('the time is shared out between five phases, which read as the notes of a session', () => {
  const plan = composedPlanFromPrompt('Récupération 75 min', { playerCount: 14 });
  expect(plan).toMatchObject({ archetype: 'recovery', difficulty: 'facile', totalMinutes: 75, playerCount: 14 });
  const phases = phasesFromComposedBlocks(plan);
  expect(phases.map(({ name, duration_min }) => [name, duration_min])).toEqual([
    ['warmup', 11],
    ['exercises', 16],
    ['exercises', 21],
    ['game', 16],
    ['cooldown', 11],
  ]);
  const notes = formatTrainingPhasesAsSessionNotes(phases, { source: 'local', focus: plan.focus });
  expect(notes.split('\n').slice(0, 8)).toEqual([
    'Brouillon sans IA',
    'Focus : Récupération active',
    '• Échauffement (11 min)',
    '  – Échauffement : Marche et mobilité',
    '    → Focus : Récupération active',
    '• Technique douce (16 min)',
    '  – Technique douce : Touches de balle à faible intensité',
    '    Matériel : Ballons',
  ]);
});
