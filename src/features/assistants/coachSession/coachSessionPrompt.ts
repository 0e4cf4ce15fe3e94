/** Reads a coach's own words: "séance pressing 75 min" asks for a theme and a length. */
import { clamp } from '@/core/numbers';
import { foldText } from '@/core/text';
import type { CollectiveObjective } from '@/services/training/trainingTables';
import { GENERIC_THEME, SESSION_THEMES } from './sessionThemes';

export type CoachSessionTheme = keyof typeof SESSION_THEMES | 'generic';

export interface CoachSessionPrompt {
  theme: CoachSessionTheme;
  objective: CollectiveObjective;
  focus: string;
  title: string;
  duration_min: number;
  /** The request itself. */
  coachNotes: string;
}

const USUAL_MINUTES = 90;
const COMMANDS = new Set(
  'cree crée créer creer genere génère générer generer fabrique prepare prépare propose compose une un la le des de du d'.split(
    ' ',
  ),
);

const isTheme = (theme: string): theme is keyof typeof SESSION_THEMES => Object.hasOwn(SESSION_THEMES, theme);

function detectTheme(folded: string): CoachSessionTheme {
  const found = Object.entries(SESSION_THEMES).find(([, { words }]) => words.test(folded))?.[0];
  return found && isTheme(found) ? found : 'generic';
}

export const themeMeta = (theme: CoachSessionTheme) => (isTheme(theme) ? SESSION_THEMES[theme] : GENERIC_THEME);

function parseDuration(folded: string): number | undefined {
  const minutes = /(\d{2,3})\s*min/.exec(folded)?.[1];
  return minutes ? clamp(Number(minutes), 45, 120) : undefined;
}

/** The request without its command: "Crée une séance sous la pluie" is "Séance — Séance sous pluie". */
function freeformTitle(text: string, fallback: string): string {
  const words = text.split(/\s+/).filter(word => !COMMANDS.has(word.toLowerCase()));
  const rest = words.join(' ').slice(0, 48);
  return rest.length >= 8 ? `Séance — ${rest.charAt(0).toUpperCase()}${rest.slice(1)}` : fallback;
}

/** With an ellipsis where it is cut. */
export const startOf = (text: string, length: number): string =>
  text.length > length ? `${text.slice(0, length)}…` : text;

/** `usualMinutes` holds unless the text names a length. */
export function parseCoachSessionPrompt(text: string, usualMinutes = USUAL_MINUTES): CoachSessionPrompt {
  const request = text.trim();
  const folded = foldText(request);
  const theme = detectTheme(folded);
  const { objective, focus, title } = themeMeta(theme);
  const isFree = theme === 'generic';
  return {
    theme,
    objective,
    title: isFree ? freeformTitle(request, title) : title,
    focus: isFree && request.length >= 8 ? `Demande libre — ${startOf(request, 120)}` : focus,
    duration_min: parseDuration(folded) ?? usualMinutes,
    coachNotes: request.slice(0, 400),
  };
}
