/** A training session put together on the device from a coach's request, and its text for the session plan. */
import { sum } from '@/core/numbers';
import type { CoachPlanBlock } from '@/kits/coach/insights/coachArchetypes';
import type { CoachComposedPlan } from '@/kits/coach/insights/coachComposedPlan';
import { type CollectiveObjective, phaseLabel, type TrainingPhase } from '@/services/training/trainingTables';
import { type CoachSessionTheme, parseCoachSessionPrompt, startOf, themeMeta } from './coachSessionPrompt';

/**
 * In characters, and for the session's text alone: `notesWith` puts the coach's own lines on top
 * of it.
 */
const LONGEST_NOTES = 8000;
/**
 * In minutes. It matters for short sessions: a part of weight 10 out of 90 would get 3 minutes of
 * 30, and gets 5, so the total can exceed what was asked.
 */
const SHORTEST_BLOCK = 5;

/**
 * Typed as a full `Record`, so a new objective does not compile until it has an archetype.
 */
const ARCHETYPES: Record<CollectiveObjective, CoachComposedPlan['archetype']> = {
  physique: 'physical',
  recuperation: 'recovery',
  tactique: 'tactical',
  technique: 'technical',
};

/** The parts share the time by their weights. Rounding may add or drop a minute or two. */
function themeBlocks(theme: CoachSessionTheme, durationMin: number): CoachPlanBlock[] {
  const { parts } = themeMeta(theme);
  // Weights count only relative to this sum and need not add up to 100 or to the minutes.
  const total = sum(parts.map(([weight]) => weight));
  return parts.map(([weight, label, objective, material = '']) => ({
    label,
    minutes: Math.max(SHORTEST_BLOCK, Math.round((weight / total) * durationMin)),
    objective,
    material,
  }));
}

/**
 * `options` is spread last, so what the caller gives wins. `totalMinutes` adds up the rounded
 * blocks and may differ from the request: 90 minutes without a theme become 11 + 23 + 23 + 23 + 11
 * = 91.
 */
export function composedPlanFromPrompt(
  text: string,
  options: Pick<CoachComposedPlan, 'playerCount' | 'targetEventId'> = {},
  usualMinutes?: number,
): CoachComposedPlan {
  const { theme, objective, title, focus, duration_min, coachNotes } = parseCoachSessionPrompt(text, usualMinutes);
  const blocks = themeBlocks(theme, duration_min);
  return {
    context: 'training',
    archetype: ARCHETYPES[objective],
    title,
    focus,
    reason: `Brouillon sans IA, d’après votre demande (« ${startOf(coachNotes, 80)} »). Vous pouvez l’appliquer au planning.`,
    totalMinutes: sum(blocks.map(({ minutes }) => minutes)),
    blocks,
    difficulty: theme === 'recuperation' ? 'facile' : 'moyen',
    dataConfidence: 'none',
    ...options,
  };
}

/**
 * The order of the checks settles short plans: one block is a warm-up, two are warm-up and
 * cool-down, and a game appears from three on. `count` is taken after blocks without time are
 * filtered out, so the last one left is the cool-down.
 */
function phaseNameAt(place: number, count: number): string {
  if (place === 0) return 'warmup';
  if (place === count - 1) return 'cooldown';
  return place === count - 2 ? 'game' : 'exercises';
}

/** One phase for each block that takes time. */
export const phasesFromComposedBlocks = ({ blocks, focus }: CoachComposedPlan): TrainingPhase[] =>
  blocks
    .filter(({ minutes }) => minutes > 0)
    .map(({ label, minutes, objective, material }, place, { length }) => ({
      name: phaseNameAt(place, length),
      label,
      duration_min: minutes,
      exercises: [
        {
          name: label,
          description: objective || focus,
          duration_min: minutes,
          equipment: material && material !== '—' ? [material] : undefined,
          tips: [`Focus : ${focus}`],
        },
      ],
    }));

interface NotesOptions {
  /** "mistral" for phases that the server wrote. */
  source: 'mistral' | 'local';
  focus: string;
  objectiveLabel?: string;
}

/**
 * `notesWith` finds an older session again by the shape of these lines. Any change to a heading,
 * bullet or indent here needs the same change in `OF_A_SESSION`, or old sessions would stay in the
 * notes as if the coach had written them.
 */
export function formatTrainingPhasesAsSessionNotes(
  phases: readonly TrainingPhase[],
  { source, focus, objectiveLabel }: NotesOptions,
): string {
  const lines = [
    source === 'mistral' ? 'Séance IA' : 'Brouillon sans IA',
    `Focus : ${focus}`,
    ...(objectiveLabel ? [`Objectif : ${objectiveLabel}`] : []),
    ...phases.flatMap(({ label, name, duration_min, exercises }) => [
      `• ${label || phaseLabel(name) || name} (${duration_min} min)`,
      ...exercises.flatMap(({ name: exercise, description, equipment = [], tips = [] }) => [
        `  – ${exercise}${description ? ` : ${description}` : ''}`,
        ...(equipment.length > 0 ? [`    Matériel : ${equipment.join(', ')}`] : []),
        ...tips.map(tip => `    → ${tip}`),
      ]),
    ]),
  ];
  return lines.join('\n').slice(0, LONGEST_NOTES);
}
