/** Tells a request for colours from talk about football, where a card is red and "forme" holds "or". */
import { foldText } from '@/core/text';
import { extractColorTokens, resolveColorName } from '@/design/colourRequests';
import { findTeamColorPreset } from '@/design/teamColourPresets';
import { parsePlayerThemeAiIntent } from '../playerThemeIntent';

const CUE = /\b(couleurs?|espace|tout en|mix(er?)?|melanger?|combiner?|style)\b/;
const BETWEEN_COLOURS = ['et', 'and', 'avec', '+'];

const wordsOf = (text: string) => text.split(/[\s,;.:!?]+/).filter(Boolean);
const isColour = (word: string) => resolveColorName(word) !== undefined;

/** Also undefined for a message that only mentions a colour. */
export function askedColours(text: string) {
  const folded = foldText(text);
  const team = findTeamColorPreset(text);
  const isTeamAlone = team?.aliases.some(alias => foldText(alias) === folded);
  const words = wordsOf(text);
  const areColoursAlone =
    words.some(isColour) && words.every(word => isColour(word) || BETWEEN_COLOURS.includes(foldText(word)));
  const isMeant = isTeamAlone || areColoursAlone || (CUE.test(folded) && (team !== undefined || words.some(isColour)));
  if (!isMeant) return undefined;
  // The reader of colours also finds them inside other words, so those are left out.
  const request = team ? text : words.filter(word => isColour(word) || extractColorTokens(word).length === 0).join(' ');
  const result = parsePlayerThemeAiIntent(request);
  return result.ok ? result : undefined;
}

export function isPlayerThemeSettingsIntent(text: string): boolean {
  const folded = foldText(text);
  return (
    folded === 'mes couleurs' ||
    folded === 'my colors' ||
    /couleurs de mon espace|personnaliser mes couleurs|reglages couleurs|changer mes couleurs|color settings/.test(
      folded,
    )
  );
}
