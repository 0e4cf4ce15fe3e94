/*
 * Pins the colours on offer: the size and order of the grid, the rounding of the HSL conversion,
 * the size of each family, and which typed texts count as a colour.
 */
import {
  COACH_COLOR_FAMILIES,
  COACH_COLOR_GRID,
  dedupeCoachFamilyColors,
  hslToHex,
  parseCoachColorPhrase,
} from './coachColours';

test('the grid runs through hues, then saturations, then lightnesses', () => {
  expect(COACH_COLOR_GRID).toHaveLength(1920);
  // A place is hue × 80 + saturation × 10 + lightness, each counted from 0: 673 is 8 × 80 + 3 × 10
  // + 3, so hue 120, saturation 60, lightness 40.
  expect([0, 9, 75, 673, 1919].map(place => COACH_COLOR_GRID[place])).toEqual([
    '#532D2D',
    '#C99C9C',
    '#FF0000',
    '#29A329',
    '#FF668C',
  ]);
});

test('each sector of the colour wheel mixes its own channels, with halves upward', () => {
  expect([30, 90, 150, 210, 270, 330].map(hue => hslToHex(hue, 100, 50))).toEqual([
    '#FF8000',
    '#80FF00',
    '#00FF80',
    '#0080FF',
    '#8000FF',
    '#FF0080',
  ]);
});

test('a family holds each colour once, and fills its rows', () => {
  expect(dedupeCoachFamilyColors(['c5a059', 'rouge', '#C5A059', 'ROUGE'])).toEqual(['#C5A059', 'ROUGE']);
  // A colour repeated within a family would be dropped and leave fewer than 24.
  expect(COACH_COLOR_FAMILIES.filter(({ colors }) => colors.length !== 24)).toEqual([]);
});

test.each([
  ['  BLEU MARINE ', { hex: '#0D47A1', label: 'Bleu marine' }],
  ['bleu', { hex: '#1E88E5', label: 'Bleu' }],
  ['Rosé', { hex: '#EC407A', label: 'Rose' }],
  ['bleu korvel', { hex: '#C5A059', label: 'Or Korvel' }],
  ['ff6b35', { hex: '#FF6B35', label: '#FF6B35' }],
  ['#f63', undefined],
  ['bleu-marine', undefined],
  ['rouge vif', undefined],
  ['constructor', undefined],
  [' ', undefined],
])('“%s” as a typed colour', (text, colour) => {
  expect(parseCoachColorPhrase(text)).toEqual(colour);
});
