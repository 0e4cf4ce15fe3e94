/** Reads a club's request for its two colours, and the assistant's answer when this isn't enough. */
import { deriveClubSecondaryColor } from '@/design/clubBrandColours';
import { normalizeCoachHexColor } from '@/design/colour';
import {
  type ColourRequest,
  type ColourSubject,
  describeColors,
  presetClubName,
  readColourRequest,
} from '@/design/colourRequests';
import { findTeamColorPreset, getTeamColorPresetById } from '@/design/teamColourPresets';

export interface ClubColourProposal {
  ok: true;
  colors: { primary: string; secondary: string };
  /** Shown to the user. */
  label: string;
  /** For the colours of a well-known club. */
  presetId?: string;
}

/**
 * `ok` tells the two shapes apart: colours can be read only after it has been checked.
 */
export type ClubThemeAiResult = ClubColourProposal | { ok: false; message: string };

export const CLUB_THEME_AI_FALLBACK_MESSAGE =
  'Décrivez un style, un club ou un mélange : le copilote propose une palette, et l’applique avec votre accord.';

const clubOf = (id: string) => presetClubName(getTeamColorPresetById(id));

/**
 * The club names are taken from the presets, so a chip follows its preset's name. The tests read
 * the first and third entries by position and require every entry to be understood without the
 * assistant.
 */
export const CLUB_THEME_AI_EXAMPLE_CHIPS: readonly string[] = [
  `Style ${clubOf('psg')}`,
  `Style ${clubOf('barca')}`,
  `Couleurs ${clubOf('om')}`,
  'Mix bleu et or',
];

/**
 * Each pattern captures a single word: 'tout en violet' yields 'violet'. They carry no i flag and
 * so match lower-case text only. In the last one the word is optional, so it can match with
 * nothing captured.
 */
const CLUB: ColourSubject = {
  solids: [
    /tout en\s+(\w+)/,
    /club\s+(\w+)/,
    /couleur\s+(\w+)/,
    /(?:je veux|i want)(?:\s+cette (?:couleur|teinte))?(?:\s+(?:pour mon club|for my club))?[\s:,-]*(\w+)?/,
  ],
  cue: /couleur|color|club/,
};

function propose(primary: string, secondary: string, label: string): ClubColourProposal {
  return { ok: true, colors: { primary, secondary }, label };
}

/**
 * One colour is enough for a proposal, because the second is derived from it: in the tests #E53935
 * gets #6366F1 as its secondary.
 */
const solid = (colour: string, label: string) =>
  propose(colour, deriveClubSecondaryColor(colour, 'club-ai-solid'), label);

/**
 * Team, mixed and listed requests bring both colours and keep their order. The remaining kinds
 * bring one and go through `solid`.
 */
function proposalOf(request: ColourRequest): ClubColourProposal {
  switch (request.kind) {
    case 'team': {
      const { id, accent, accentSecondary } = request.preset;
      const label = `Proposition inspirée du ${presetClubName(request.preset)} : ${describeColors(accent, accentSecondary)}.`;
      // `propose` sets no presetId, so the team case adds it here; the other cases leave it
      // absent.
      return { ...propose(accent, accentSecondary, label), presetId: id };
    }
    case 'mixed':
      return propose(...request.colours, `Proposition : mélange ${describeColors(...request.colours)}.`);
    case 'listed':
      return propose(...request.colours, `Proposition : ${describeColors(...request.colours)}.`);
    case 'named':
      return solid(request.colour, `Proposition : club en ${request.word}.`);
    default:
      return solid(request.colour, 'Proposition : cette teinte pour le club.');
  }
}

/**
 * A result with ok false is not final: useColourCopilot answers it by asking the assistant with
 * the same text.
 */
export function parseClubThemeAiIntent(text: string): ClubThemeAiResult {
  const request = readColourRequest(text, CLUB);
  return request ? proposalOf(request) : { ok: false, message: CLUB_THEME_AI_FALLBACK_MESSAGE };
}

/** The colours of the well-known club whose name this one resembles. */
export function suggestClubColorsFromName(name = ''): ClubColourProposal | undefined {
  // A name of fewer than two characters after trimming is not looked up at all, so '' and ' O '
  // both give undefined.
  const preset = name.trim().length < 2 ? undefined : findTeamColorPreset(name);
  return preset && proposalOf({ kind: 'team', preset });
}

/**
 * The words PRINCIPALE and SECONDAIRE must stay in step with parseClubColorsFromAssistantReply,
 * which strips them from the reply to find the justification.
 */
export const CLUB_THEME_AI_REMOTE_PROMPT = (request: string): string =>
  [
    `Propose une palette couleurs club (principale + secondaire) pour : « ${request.trim()} ».`,
    'Réponds en français avec exactement deux codes hex (#RRGGBB).',
    'Format obligatoire : PRINCIPALE #xxxxxx · SECONDAIRE #xxxxxx — courte justification.',
    'Ne propose aucune autre action que la palette.',
  ].join(' ');

const MOST_SHOWN = 160;

/** Undefined unless the reply holds two different colour codes. */
export function parseClubColorsFromAssistantReply(reply: string): ClubColourProposal | undefined {
  // The '#' is optional, so any run of six hex digits counts, even the start of a longer one.
  // Codes that normalise to null or undefined are dropped by flatMap.
  const codes = (reply.match(/#?[0-9a-f]{6}/gi) ?? []).flatMap(code => normalizeCoachHexColor(code) ?? []);
  // A Set keeps the order of first appearance, so the first two distinct codes become primary and
  // secondary, and later ones are ignored.
  const [primary, secondary] = new Set(codes);
  if (!primary || !secondary) return undefined;
  // Whatever is left without the labelled codes is the justification. 'PRINCIPALE #0a3d91 ·
  // SECONDAIRE #f2c14e — la nuit et\nle soleil' becomes 'la nuit et le soleil': separators turn
  // into spaces first, then runs of white space, line breaks included, shrink to one.
  const reason = reply
    .replace(/(?:PRINCIPALE|SECONDAIRE)\s*#?[0-9a-f]{6}/gi, '')
    .replace(/[·•|—–-]+/g, ' ')
    .replace(/\s+/g, ' ')
    .trim()
    .slice(0, MOST_SHOWN);
  // A remainder of 8 characters or fewer is not used as a reason; the label then names the two
  // codes.
  return propose(
    primary,
    secondary,
    reason.length > 8 ? `Copilote : ${reason}` : `Copilote : ${describeColors(primary, secondary)}.`,
  );
}
