/** Reads a player's request for colours, such as "mix bleu et or" or "style PSG", without asking a server. */
import type { PlayerThemePrefs } from '@/core/records/playerThemePrefs';
import { blendHex, deriveSurface, deriveThemedBackground } from '@/design/colour';
import {
  type ColourRequest,
  type ColourSubject,
  describeColors,
  presetClubName,
  readColourRequest,
} from '@/design/colourRequests';
import { getTeamColorPresetById } from '@/design/teamColourPresets';

/**
 * The ok field decides whether there are preferences to apply or only a message to show.
 */
export type PlayerThemeAiResult = { ok: true; prefs: PlayerThemePrefs; label: string } | { ok: false; message: string };

/**
 * Takes the name from the preset, so the examples spell a club as the answers do.
 */
const clubOf = (id: string) => presetClubName(getTeamColorPresetById(id));

/**
 * Each of these has to be understood by parsePlayerThemeAiIntent; the test goes through them all.
 */
export const THEME_AI_EXAMPLE_CHIPS = [
  `Style ${clubOf('psg')}`,
  `Style ${clubOf('barca')}`,
  'Mix bleu et or',
  'Tout en violet',
] as const;

/** Before anything was asked. */
export const THEME_AI_HINT = `Essaie : style ${clubOf('psg')}, mix bleu et or, tout en rouge, couleurs comme le ${clubOf('barca')}.`;
export const THEME_AI_FALLBACK_MESSAGE = `Je n’ai pas compris. ${THEME_AI_HINT}`;

/**
 * Each pattern captures the word that should name the colour, and the one for "je veux" may
 * capture nothing. The \w of these patterns takes no accented letter, so "doré" is captured whole
 * only once it reads "dore".
 */
const OWN_SPACE: ColourSubject = {
  solids: [
    /tout en\s+(\w+)/,
    /espace\s+(\w+)/,
    /couleur\s+(\w+)/,
    /(?:je veux|i want)(?:\s+cette (?:couleur|teinte))?(?:\s+(?:pour mon espace|for my space))?[\s:,-]*(\w+)?/,
    /(?:mon espace en|my space in)\s+(\w+)/,
  ],
  cue: /couleur|color|espace/,
};

function custom(accent: string, accentSecondary: string, background: string, surface: string): PlayerThemePrefs {
  return { mode: 'custom', custom: { accent, accentSecondary, background, surface } };
}

/**
 * One colour gives the whole theme. The second accent is the first moved 35% towards white:
 * #BF5AF2 becomes #D594F7, its red going from 191 to 191 + 0.35 × 64 ≈ 213.
 */
function solid(accent: string): PlayerThemePrefs {
  const ground = deriveThemedBackground(accent);
  return custom(accent, blendHex(accent, '#FFFFFF', 0.35), ground, deriveSurface(ground, accent));
}

/**
 * The background comes from the even blend of both colours, but the surface is tinted with the
 * first, which is also the accent. Swapping the two therefore changes the look.
 */
function mixed(a: string, b: string): PlayerThemePrefs {
  const ground = deriveThemedBackground(blendHex(a, b, 0.5));
  return custom(a, b, ground, deriveSurface(ground, a));
}

/**
 * Every label begins with "J’ai", a participle and a space. usePlayerCoach removes exactly that,
 * curly apostrophe included, to turn the sentence into a proposal, so a new label has to keep this
 * form.
 */
function answer(request: ColourRequest): { prefs: PlayerThemePrefs; label: string } {
  switch (request.kind) {
    case 'team': {
      const { accent, accentSecondary, background, surface } = request.preset;
      const club = presetClubName(request.preset);
      return {
        prefs: custom(accent, accentSecondary, background, surface),
        label: `J’ai appliqué un style inspiré du ${club} : ${describeColors(accent, accentSecondary)}.`,
      };
    }
    // Both kinds carry two colours and get the same theme; only the sentence differs.
    case 'mixed':
    case 'listed': {
      const names = describeColors(...request.colours);
      return {
        prefs: mixed(...request.colours),
        label: request.kind === 'mixed' ? `J’ai mélangé ${names} pour ton espace.` : `J’ai combiné ${names}.`,
      };
    }
    // The label repeats the word as the reader returned it, so "Tout en doré" is answered with
    // "dore".
    case 'named': {
      const { colour, word } = request;
      return { prefs: solid(colour), label: `J’ai appliqué un espace ${word} : accent ${word}.` };
    }
    // What remains holds a colour without a word to repeat: "asked" is called a couleur, and a
    // bare #00C896 a teinte.
    default: {
      const what = request.kind === 'asked' ? 'couleur' : 'teinte';
      return { prefs: solid(request.colour), label: `J’ai appliqué cette ${what} à ton espace.` };
    }
  }
}

/**
 * Text without a readable colour is a normal result with a message to show, not an exception.
 */
export function parsePlayerThemeAiIntent(text: string): PlayerThemeAiResult {
  const request = readColourRequest(text, OWN_SPACE);
  return request ? { ok: true, ...answer(request) } : { ok: false, message: THEME_AI_FALLBACK_MESSAGE };
}
