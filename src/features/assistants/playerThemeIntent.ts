/** Reads a player's request for colours, such as "mix bleu et or" or "style PSG", without asking a server. */
import type { PlayerThemePrefs } from '@/core/records/playerThemePrefs';
import { foldText } from '@/core/text';
import { blendHex, deriveSurface, deriveThemedBackground, normalizeCoachHexColor } from '@/design/colour';
import { findTeamColorPreset, getTeamColorPresetById, type TeamColorPreset } from '@/design/teamColourPresets';

export type PlayerThemeAiResult = { ok: true; prefs: PlayerThemePrefs; label: string } | { ok: false; message: string };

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

const clubName = (preset: TeamColorPreset | undefined) => preset?.labelFr.replace(/^Style /, '') ?? '';
const clubOf = (id: string) => clubName(getTeamColorPresetById(id));

export const THEME_AI_EXAMPLE_CHIPS = [
  `Style ${clubOf('psg')}`,
  `Style ${clubOf('barca')}`,
  'Mix bleu et or',
  'Tout en violet',
] as const;

/** Before anything was asked. */
export const THEME_AI_HINT = `Essaie : style ${clubOf('psg')}, mix bleu et or, tout en rouge, couleurs comme le ${clubOf('barca')}.`;
export const THEME_AI_FALLBACK_MESSAGE = `Je n’ai pas compris. ${THEME_AI_HINT}`;

/** Every colour that the text holds, also inside a longer word: longer names first, and a hex code last. */
function colourTokens(text: string): string[] {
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

function colourNamed(text: string): string | undefined {
  const folded = foldText(text);
  return WORDS.find(({ word }) => word === folded)?.colour ?? normalizeCoachHexColor(folded);
}

const nameOf = (colour: string) => WORDS.find(known => known.colour === colour.toUpperCase())?.word ?? colour;
const describe = (a: string, b: string) => `${nameOf(a)} + ${nameOf(b)}`;

function custom(accent: string, accentSecondary: string, background: string, surface: string): PlayerThemePrefs {
  return { mode: 'custom', custom: { accent, accentSecondary, background, surface } };
}

function solid(accent: string, label: string): PlayerThemeAiResult {
  const ground = deriveThemedBackground(accent);
  return {
    ok: true,
    prefs: custom(accent, blendHex(accent, '#FFFFFF', 0.35), ground, deriveSurface(ground, accent)),
    label,
  };
}

function mixed(a: string, b: string, label: string): PlayerThemeAiResult {
  const ground = deriveThemedBackground(blendHex(a, b, 0.5));
  return { ok: true, prefs: custom(a, b, ground, deriveSurface(ground, a)), label };
}

function inStyleOf(preset: TeamColorPreset): PlayerThemeAiResult {
  const { accent, accentSecondary, background, surface } = preset;
  return {
    ok: true,
    prefs: custom(accent, accentSecondary, background, surface),
    label: `J’ai appliqué un style inspiré du ${clubName(preset)} : ${describe(accent, accentSecondary)}.`,
  };
}

const STYLE_CUE = /(style|inspire|inspiré|inspiree|comme|like|couleurs?\s+(du|de|of|comme))\s/i;
/** A text this short that names a club means its colours. */
const SHORT_TEXT = 24;

function teamRequest(folded: string, typed: string): PlayerThemeAiResult | undefined {
  const preset = findTeamColorPreset(typed);
  const isMeant =
    STYLE_CUE.test(typed) ||
    STYLE_CUE.test(folded) ||
    folded.includes('style') ||
    folded.startsWith('inspire') ||
    folded.length <= SHORT_TEXT;
  return preset && isMeant ? inStyleOf(preset) : undefined;
}

const MIXES = [
  /mix(?:er?| de)?\s+(.+?)\s+(?:et|and|\+|avec)\s+(.+)/i,
  /melanger?\s+(.+?)\s+(?:et|and|\+|avec)\s+(.+)/i,
  /combiner?\s+(.+?)\s+(?:et|and|\+|avec)\s+(.+)/i,
  /(.+?)\s+(?:et|and)\s+(.+?)\s+(?:melange|mix|combine)/i,
  /un mix de\s+(.+?)\s+(?:et|and)\s+(.+)/i,
];

function mixRequest(folded: string, typed: string): PlayerThemeAiResult | undefined {
  for (const pattern of MIXES) {
    const parts = (pattern.exec(typed) ?? pattern.exec(folded) ?? []).slice(1);
    const [a, b] = parts.map(part => colourTokens(part)[0] ?? colourNamed(part));
    if (a && b) return mixed(a, b, `J’ai mélangé ${describe(a, b)} pour ton espace.`);
  }
  return undefined;
}

const SOLIDS = [
  /tout en\s+(\w+)/,
  /espace\s+(\w+)/,
  /couleur\s+(\w+)/,
  /(?:je veux|i want)(?:\s+cette (?:couleur|teinte))?(?:\s+(?:pour mon espace|for my space))?[\s:,-]*(\w+)?/,
  /(?:mon espace en|my space in)\s+(\w+)/,
];

function solidRequest(folded: string, typed: string): PlayerThemeAiResult | undefined {
  for (const pattern of SOLIDS) {
    const [, word] = pattern.exec(folded) ?? [];
    const colour = word && (colourNamed(word) ?? colourTokens(word)[0]);
    if (colour) return solid(colour, `J’ai appliqué un espace ${word} : accent ${word}.`);
  }
  const [token, ...others] = colourTokens(typed);
  const isAboutColours = /couleur|color|espace/.test(folded);
  return token && others.length === 0 && isAboutColours
    ? solid(token, 'J’ai appliqué cette couleur à ton espace.')
    : undefined;
}

function anyColours(typed: string): PlayerThemeAiResult | undefined {
  const preset = findTeamColorPreset(typed);
  if (preset) return inStyleOf(preset);
  const [first, second] = colourTokens(typed);
  if (first && second) return mixed(first, second, `J’ai combiné ${describe(first, second)}.`);
  return first ? solid(first, 'J’ai appliqué cette teinte à ton espace.') : undefined;
}

export function parsePlayerThemeAiIntent(text: string): PlayerThemeAiResult {
  const typed = text.trim();
  const folded = foldText(typed);
  const result =
    folded.length < 3
      ? undefined
      : (teamRequest(folded, typed) ?? mixRequest(folded, typed) ?? solidRequest(folded, typed) ?? anyColours(typed));
  return result ?? { ok: false, message: THEME_AI_FALLBACK_MESSAGE };
}
