/**
 * Finds the colours that somebody asks for, such as "mix bleu et or" or "style PSG", without asking
 * a server. The assistants turn them into a theme and a sentence.
 */
import { foldText } from '@/core/text';
import { normalizeCoachHexColor } from './colour';
import { findTeamColorPreset, type TeamColorPreset } from './teamColourPresets';

/** A colour is named by the first of its words. */
const COLOUR_WORDS: readonly (readonly [colour: string, ...words: string[]])[] = [
  ['#1E88E5', 'bleu', 'blue'],
  ['#E53935', 'rouge', 'red'],
  ['#FFD60A', 'or', 'gold', 'dore', 'jaune', 'yellow'],
  ['#00E676', 'vert', 'green', 'mint'],
  ['#8B8B9A', 'noir', 'black'],
  ['#F5F5F5', 'blanc', 'white'],
  ['#BF5AF2', 'violet', 'purple'],
  ['#FF6B35', 'orange'],
  ['#FF375F', 'rose', 'pink'],
  ['#A50044', 'grenat', 'bordeaux', 'burgundy', 'maroon'],
  ['#2DD4BF', 'cyan', 'turquoise'],
  ['#8B8B9A', 'gris', 'gray', 'grey'],
];

const WORDS = COLOUR_WORDS.flatMap(([colour, ...words]) => words.map(word => ({ word, colour })));
const LONGEST_FIRST = [...WORDS].sort((a, b) => b.word.length - a.word.length);

/** Every colour that the text holds, also inside a longer word: longer names first, and a hex code last. */
export function extractColorTokens(text: string): string[] {
  const tokens: string[] = [];
  let rest = foldText(text);
  for (;;) {
    const found = LONGEST_FIRST.find(({ word }) => rest.includes(word));
    if (!found) break;
    tokens.push(found.colour);
    rest = rest.replace(found.word, '');
  }
  const [, digits] = /#?([0-9a-f]{6})/i.exec(text) ?? [];
  return digits ? [...tokens, `#${digits.toUpperCase()}`] : tokens;
}

/** The colour of a text that is nothing but its name or code. */
export function resolveColorName(text: string): string | undefined {
  const folded = foldText(text);
  return WORDS.find(({ word }) => word === folded)?.colour ?? normalizeCoachHexColor(folded);
}

const nameOf = (colour: string) => WORDS.find(known => known.colour === colour.toUpperCase())?.word ?? colour;

/** bleu + or */
export const describeColors = (a: string, b: string): string => `${nameOf(a)} + ${nameOf(b)}`;

/** "Style PSG" is the style of PSG. */
export const presetClubName = (preset: TeamColorPreset | undefined): string =>
  preset?.labelFr.replace(/^Style /, '') ?? '';

export type ColourRequest =
  | { kind: 'team'; preset: TeamColorPreset }
  /** "mixed" if the text asks for a mix, "listed" if it only names both. */
  | { kind: 'mixed' | 'listed'; colours: readonly [string, string] }
  /** The word as it was typed, without accents. */
  | { kind: 'named'; colour: string; word: string }
  /** "asked" if the text is about colours, "mentioned" if it only holds this one. */
  | { kind: 'asked' | 'mentioned'; colour: string };

/** What differs between the assistants: "mon espace en rouge" or "tout le club en rouge". */
export interface ColourSubject {
  /** Each captures the word of a colour, in a text without accents or capitals. */
  solids: readonly RegExp[];
  /** With one of these words, a single colour anywhere in the text is meant. */
  cue: RegExp;
}

const STYLE_CUE = /(style|inspire|inspiré|inspiree|comme|like|couleurs?\s+(du|de|of|comme))\s/i;
/** A text this short that names a club means its colours. */
const SHORT_TEXT = 24;

function teamRequest(folded: string, typed: string): ColourRequest | undefined {
  const preset = findTeamColorPreset(typed);
  const isMeant =
    STYLE_CUE.test(typed) ||
    STYLE_CUE.test(folded) ||
    folded.includes('style') ||
    folded.startsWith('inspire') ||
    folded.length <= SHORT_TEXT;
  return preset && isMeant ? { kind: 'team', preset } : undefined;
}

const MIXES = [
  /mix(?:er?| de)?\s+(.+?)\s+(?:et|and|\+|avec)\s+(.+)/i,
  /melanger?\s+(.+?)\s+(?:et|and|\+|avec)\s+(.+)/i,
  /combiner?\s+(.+?)\s+(?:et|and|\+|avec)\s+(.+)/i,
  /(.+?)\s+(?:et|and)\s+(.+?)\s+(?:melange|mix|combine)/i,
  /un mix de\s+(.+?)\s+(?:et|and)\s+(.+)/i,
];

function mixRequest(folded: string, typed: string): ColourRequest | undefined {
  for (const pattern of MIXES) {
    const parts = (pattern.exec(typed) ?? pattern.exec(folded) ?? []).slice(1);
    const [a, b] = parts.map(part => extractColorTokens(part)[0] ?? resolveColorName(part));
    if (a && b) return { kind: 'mixed', colours: [a, b] };
  }
  return undefined;
}

function solidRequest(folded: string, typed: string, { solids, cue }: ColourSubject): ColourRequest | undefined {
  for (const pattern of solids) {
    const [, word] = pattern.exec(folded) ?? [];
    const colour = word && (resolveColorName(word) ?? extractColorTokens(word)[0]);
    if (colour) return { kind: 'named', colour, word };
  }
  const [colour, ...others] = extractColorTokens(typed);
  return colour && others.length === 0 && cue.test(folded) ? { kind: 'asked', colour } : undefined;
}

function anyColours(typed: string): ColourRequest | undefined {
  const preset = findTeamColorPreset(typed);
  if (preset) return { kind: 'team', preset };
  const [first, second] = extractColorTokens(typed);
  if (first && second) return { kind: 'listed', colours: [first, second] };
  return first ? { kind: 'mentioned', colour: first } : undefined;
}

/** Undefined for a text without colours. */
export function readColourRequest(text: string, subject: ColourSubject): ColourRequest | undefined {
  const typed = text.trim();
  const folded = foldText(typed);
  if (folded.length < 3) return undefined;
  return (
    teamRequest(folded, typed) ?? mixRequest(folded, typed) ?? solidRequest(folded, typed, subject) ?? anyColours(typed)
  );
}
