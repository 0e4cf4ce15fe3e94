/** The colours that coaches and clubs choose from. The grid is computed on import: keep this off the first screen. */
import { foldText } from '@/core/text';
import { hexOf, normalizeCoachHexColor } from './colour';
import { MASTER_GOLD } from './tokens';

/** The hue in degrees, from 0 to below 360; saturation and lightness in percent. */
export function hslToHex(hue: number, saturation: number, lightness: number): string {
  const light = lightness / 100;
  // The gap between the strongest and the weakest channel. It is 0 at lightness 0 and 100, where
  // every hue gives black or white.
  const chroma = (1 - Math.abs(2 * light - 1)) * (saturation / 100);
  // The middle channel rises and falls from sector to sector: at hue 30 it is half the chroma, at
  // 60 all of it, at 120 nothing.
  const between = chroma * (1 - Math.abs(((hue / 60) % 2) - 1));
  // Added to all three channels, so that the lightness lies midway between the strongest and the
  // weakest. For (0, 30, 25) chroma is 0.15 and the floor 0.175, which gives 0.325 and 0.175, or
  // #532D2D.
  const floor = light - chroma / 2;
  const mixed = (red: number, green: number, blue: number) =>
    hexOf([(red + floor) * 255, (green + floor) * 255, (blue + floor) * 255]);
  if (hue < 60) return mixed(chroma, between, 0);
  if (hue < 120) return mixed(between, chroma, 0);
  if (hue < 180) return mixed(0, chroma, between);
  if (hue < 240) return mixed(0, between, chroma);
  // The last sector takes all that is left. A hue isn't wrapped, so 390 would end here and not
  // beside 30.
  return hue < 300 ? mixed(between, 0, chroma) : mixed(chroma, 0, between);
}

/** Keeps the first of equal colours. Invalid colours are kept too, in upper case. */
export const dedupeCoachFamilyColors = (list: readonly string[]): string[] => [
  ...new Set(list.map(text => normalizeCoachHexColor(text) ?? text.toUpperCase())),
];

/**
 * Counts values, not intervals: steps(10, 25, 5) runs from 25 to 70.
 */
const steps = (count: number, first: number, step: number) =>
  Array.from({ length: count }, (_, place) => first + place * step);
/**
 * Stops at 345, since 360 would repeat the colours of 0.
 */
const HUES = steps(24, 0, 15);
/**
 * Starts above 0, where all hues would give the same grey and the grid would lose places.
 */
const SATURATIONS = steps(8, 30, 10);
const LIGHTNESSES = steps(10, 25, 5);

/**
 * Lightness changes fastest, then saturation, then hue: 10 colours to a saturation, 80 to a hue.
 * Two equal colours would become one and shift all later places.
 */
export const buildCoachColorGrid = (): string[] =>
  dedupeCoachFamilyColors(
    HUES.flatMap(hue =>
      SATURATIONS.flatMap(saturation => LIGHTNESSES.map(lightness => hslToHex(hue, saturation, lightness))),
    ),
  );

/**
 * Runs on import, so the constants and arrow functions that it uses must be declared above it.
 */
export const COACH_COLOR_GRID: readonly string[] = buildCoachColorGrid();
export const COACH_COLOR_GRID_SIZE = COACH_COLOR_GRID.length;

export interface CoachColorFamily {
  /** Its label's key is "coach.portal.theme.colorFamily." followed by this id. */
  id: 'warm' | 'cool' | 'vivid' | 'pastel' | 'dark' | 'korvel';
  colors: readonly string[];
}

/**
 * Puts the list into one spelling and drops repeats within it. Repeats across families stay:
 * #FF6B35 is both warm and vivid.
 */
const family = (id: CoachColorFamily['id'], list: string[]): CoachColorFamily => ({
  id,
  colors: dedupeCoachFamilyColors(list),
});

// biome-ignore format: rows of eight are easier to survey than one colour a line
export const COACH_COLOR_FAMILIES: readonly CoachColorFamily[] = [
  family('warm', [
    '#E53935', '#FF5722', '#FF6B35', '#FB8C00', '#FF9800', '#F57C00', '#E65100', '#D84315',
    '#C62828', '#B71C1C', '#FF7043', '#FF8A65', '#FFAB40', '#FFC107', '#FFB300', '#FF6F00',
    '#BF360C', '#880E4F', '#AD1457', '#E91E63', '#FF5252', '#FF1744', '#FF4081', '#F50057',
  ]),
  family('cool', [
    '#0054F0', '#1E88E5', '#2196F3', '#42A5F5', '#64B5F6', '#0D47A1', '#1565C0', '#1976D2',
    '#0288D1', '#0097A7', '#00838F', '#00695C', '#26A69A', '#4DD0E1', '#00BCD4', '#00ACC1',
    '#0091EA', '#2962FF', '#304FFE', '#3F51B5', '#5C6BC0', '#7E57C2', '#32ADE6', '#64D2FF',
  ]),
  family('vivid', [
    '#FF375F', '#FF6B35', '#FFD60A', '#00C896', '#BF5AF2', '#FF9F0A', '#30D158', '#FF1744',
    '#00E676', '#651FFF', '#FF9100', '#76FF03', '#D500F9', '#00B0FF', '#FF3D00', '#C6FF00',
    '#AA00FF', '#00BFA5', '#FF4081', '#536DFE', '#FFEA00', '#1DE9B6', '#F50057', '#2979FF',
  ]),
  family('pastel', [
    '#FFCDD2', '#F8BBD0', '#E1BEE7', '#D1C4E9', '#C5CAE9', '#BBDEFB', '#B3E5FC', '#B2EBF2',
    '#B2DFDB', '#C8E6C9', '#DCEDC8', '#F0F4C3', '#FFF9C4', '#FFECB3', '#FFE0B2', '#FFCCBC',
    '#D7CCC8', '#CFD8DC', '#F5F5F5', '#ECEFF1', '#FFAB91', '#CE93D8', '#90CAF9', '#A5D6A7',
  ]),
  family('dark', [
    '#212121', '#263238', '#37474F', '#455A64', '#546E7A', '#1A237E', '#311B92', '#4A148C',
    '#880E4F', '#B71C1C', '#1B5E20', '#004D40', '#01579B', '#0D47A1', '#3E2723', '#424242',
    '#616161', '#1C1C1E', '#2C2C2E', '#3A3A3C', '#48484A', '#5D4037', '#33691E', '#00332A',
  ]),
  family('korvel', [
    '#C5A059', '#9A7B2F', '#E8D5A3', '#D4AF37', '#B8860B', '#F5E6C8', '#A67C00', '#C9A227',
    '#DAA520', '#E6BE8A', '#CFB53B', '#8B7355', '#6B5638', '#F0E68C', '#FFD700', '#BDB76B',
    '#D2B48C', '#BC9A6A', '#C2B280', '#E5C07B', '#F4E4BC', '#9E8759', '#7A6535', '#5C4A1F',
  ]),
];

export interface NamedColor {
  readonly hex: string;
  readonly label: string;
}

const NAVY = { hex: '#0D47A1', label: 'Bleu marine' };
const KORVEL_GOLD = { hex: MASTER_GOLD, label: 'Or Korvel' };

/**
 * Keys must be written as `foldText` gives them, in small letters without accents, or no text will
 * find them. A Map has no inherited keys, so "constructor" finds nothing.
 */
const COLOR_WORDS = new Map<string, NamedColor>([
  ['rouge', { hex: '#E53935', label: 'Rouge' }],
  ['bleu', { hex: '#1E88E5', label: 'Bleu' }],
  ['bleu marine', NAVY],
  ['marine', NAVY],
  ['vert', { hex: '#43A047', label: 'Vert' }],
  ['orange', { hex: '#FB8C00', label: 'Orange' }],
  ['violet', { hex: '#8E24AA', label: 'Violet' }],
  ['rose', { hex: '#EC407A', label: 'Rose' }],
  ['jaune', { hex: '#FDD835', label: 'Jaune' }],
  ['noir', { hex: '#212121', label: 'Noir' }],
  ['blanc', { hex: '#FAFAFA', label: 'Blanc' }],
  ['gris', { hex: '#757575', label: 'Gris' }],
  ['bordeaux', { hex: '#880E4F', label: 'Bordeaux' }],
  ['turquoise', { hex: '#26A69A', label: 'Turquoise' }],
  ['korvel', KORVEL_GOLD],
  ['or korvel', KORVEL_GOLD],
  ['bleu korvel', KORVEL_GOLD],
]);

/** A typed code or colour word. A sentence that only contains one gives undefined. */
export function parseCoachColorPhrase(text: string): NamedColor | undefined {
  // A code goes first and is its own label; anything else has to match a key as a whole.
  const hex = normalizeCoachHexColor(text);
  return hex ? { hex, label: hex } : COLOR_WORDS.get(foldText(text));
}
