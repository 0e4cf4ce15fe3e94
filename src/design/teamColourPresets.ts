/** Colours in the style of well-known clubs, found from what somebody types to a colour assistant. */
import { foldText } from '@/core/text';

export interface TeamColorPreset {
  id: string;
  /** Always begins with "Style ", which the assistants cut off to name the club. */
  labelFr: string;
  /**
   * All four colours are kept in the normalised form, capitals included, so that they can be
   * stored unchanged.
   */
  accent: string;
  accentSecondary: string;
  background: string;
  surface: string;
  /** An alias with a space is found anywhere in a text; a single word only as a whole word. */
  aliases: readonly string[];
}

/**
 * All four are strings, so the compiler won't notice two that are swapped; the order has to be
 * kept by hand.
 */
type Colours = [accent: string, accentSecondary: string, background: string, surface: string];

function preset(id: string, club: string, colours: Colours, aliases: string[]): TeamColorPreset {
  const [accent, accentSecondary, background, surface] = colours;
  return { id, labelFr: `Style ${club}`, accent, accentSecondary, background, surface, aliases };
}

/** Between equally long matches the earlier club wins. */
export const FOOTBALL_TEAM_COLOR_PRESETS: readonly TeamColorPreset[] = [
  preset(
    'psg',
    'PSG',
    ['#1F5FBF', '#DA291C', '#05080F', '#0E1624'],
    ['psg', 'paris saint-germain', 'paris saint germain', 'paris', 'ici c est paris'],
  ),
  preset(
    'om',
    'OM',
    ['#2FAEE0', '#FFFFFF', '#050C10', '#0C1C24'],
    ['om', 'olympique de marseille', 'marseille', 'phocéens', 'droit au but'],
  ),
  preset('ol', 'OL', ['#2B5FD9', '#DA0812', '#050710', '#0D1324'], ['ol', 'olympique lyonnais', 'lyon', 'gones']),
  preset(
    'monaco',
    'Monaco',
    ['#E51B22', '#FFFFFF', '#100506', '#240D0F'],
    ['monaco', 'as monaco', 'asm', 'monégasques'],
  ),
  preset(
    'lille',
    'Lille',
    ['#E01E13', '#24216A', '#100605', '#240E0C'],
    ['lille', 'losc', 'dogues', 'lille olympique'],
  ),
  preset(
    'lens',
    'RC Lens',
    ['#FFD500', '#EC1C24', '#100E05', '#24200C'],
    ['lens', 'rc lens', 'racing club de lens', 'sang et or'],
  ),
  preset(
    'asse',
    'Saint-Étienne',
    ['#00A651', '#FFFFFF', '#051009', '#0C2014'],
    ['asse', 'saint-étienne', 'saint étienne', 'stéphanois'],
  ),
  preset('nantes', 'Nantes', ['#FCD405', '#00A65B', '#100F05', '#24210C'], ['nantes', 'fc nantes', 'fcn', 'canaris']),
  preset(
    'real',
    'Real Madrid',
    ['#FFFFFF', '#FEBE10', '#0A0A0A', '#1A1A1A'],
    ['real', 'real madrid', 'madrid', 'merengues', 'hala madrid'],
  ),
  preset(
    'barca',
    'Barça',
    ['#A50044', '#004D98', '#10050A', '#240C16'],
    ['barca', 'barcelone', 'barcelona', 'fc barcelone', 'blaugrana'],
  ),
  preset(
    'bayern',
    'Bayern',
    ['#DC052D', '#FFFFFF', '#100507', '#240C11'],
    ['bayern', 'bayern munich', 'munich', 'mia san mia'],
  ),
  preset(
    'dortmund',
    'Dortmund',
    ['#FDE100', '#000000', '#100F05', '#24210C'],
    ['dortmund', 'borussia dortmund', 'bvb', 'borussia'],
  ),
  preset(
    'liverpool',
    'Liverpool',
    ['#C8102E', '#F6EB61', '#100507', '#240C10'],
    ['liverpool', 'lfc', 'anfield', 'you ll never walk alone'],
  ),
  preset(
    'man_city',
    'Manchester City',
    ['#6CABDD', '#FFFFFF', '#050B10', '#0E1A24'],
    ['man city', 'manchester city', 'citizens', 'mcfc'],
  ),
  preset(
    'juventus',
    'Juventus',
    ['#FFFFFF', '#000000', '#080808', '#181818'],
    ['juventus', 'juve', 'turin', 'bianconeri', 'vieille dame'],
  ),
  preset(
    'milan',
    'AC Milan',
    ['#FB090B', '#000000', '#100505', '#240C0C'],
    ['milan', 'ac milan', 'milan ac', 'rossoneri'],
  ),
];

/**
 * The id must match exactly, and an unknown one gives undefined. The object returned is the
 * table's own, shared by all callers.
 */
export const getTeamColorPresetById = (id: string): TeamColorPreset | undefined =>
  FOOTBALL_TEAM_COLOR_PRESETS.find(row => row.id === id);

/**
 * Typed text and aliases must go through the same folding, or "phoceens" wouldn't find "phocéens".
 */
export const normalizeAlias = foldText;

/**
 * Without the `u` and `i` flags, `\w` covers unaccented letters, digits and the underscore. That
 * is why "om13" and "om_" don't count as "om", and why accents have to be folded beforehand.
 */
const isWordCharacter = (character: string) => /\w/.test(character);

/** The text has been through `normalizeAlias` already. */
export function aliasMatches(text: string, alias: string): boolean {
  const wanted = normalizeAlias(alias);
  // An empty alias has to stop here: `indexOf` finds an empty string at the end of the text again
  // and again, so the loop below might not finish.
  if (!wanted) return false;
  // Spaces must agree exactly: "man  city" with two of them doesn't contain "man city".
  if (wanted.includes(' ')) return text.includes(wanted);
  // A rejected hit moves the search on by one character. In "comme om" the hit at 1 follows a "c"
  // and is refused, then the one at 6 is accepted. Before the start and past the end `charAt`
  // gives an empty string, which counts as a word boundary.
  for (let at = text.indexOf(wanted); at >= 0; at = text.indexOf(wanted, at + 1))
    if (!isWordCharacter(text.charAt(at - 1)) && !isWordCharacter(text.charAt(at + wanted.length))) return true;
  return false;
}

/** The longest alias in the text wins, so that a club's full name beats another one's city. */
export function findTeamColorPreset(typed: string): TeamColorPreset | undefined {
  const text = normalizeAlias(typed);
  // Starting at length 0 without a row means that text with no match, blank text included, returns
  // undefined.
  let best: { row?: TeamColorPreset; length: number } = { length: 0 };
  for (const row of FOOTBALL_TEAM_COLOR_PRESETS)
    for (const alias of row.aliases) {
      // The folded length is compared, since that is the form being searched for.
      const { length } = normalizeAlias(alias);
      // Strictly longer, so a tie keeps the earlier club. In "paris contre le bayern munich",
      // "paris" leads with 5, then "bayern" takes over with 6 and "bayern munich" with 13. Testing
      // the length first also spares a search that couldn't win.
      if (length > best.length && aliasMatches(text, alias)) best = { row, length };
    }
  return best.row;
}
