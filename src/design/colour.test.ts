/*
 * Pins the colour arithmetic by worked values: reading and mixing hex codes, contrast, the choice
 * of a readable ink, and the hash behind the default colours.
 */
import {
  blendHex,
  contrastRatio,
  hashKey,
  luminance,
  normalizeCoachHexColor,
  readableInkOnGradient,
  readableOn,
  resolveCoachOnAccent,
  withAlpha,
} from './colour';

test.each([
  [' c5a059 ', '#C5A059'],
  ['#C5A059', '#C5A059'],
  ['##C5A059', undefined],
  ['#fff', undefined],
  ['#C5A059FF', undefined],
  ['rouge', undefined],
])('“%s” as a colour', (text, colour) => {
  expect(normalizeCoachHexColor(text)).toBe(colour);
});

test('an opacity is laid on plain colours only', () => {
  expect(withAlpha('#C5A059', 0.14)).toBe('rgba(197, 160, 89, 0.14)');
  expect(withAlpha('#fff', 0.2)).toBe('rgba(255, 255, 255, 0.2)');
  expect(withAlpha('rgba(0,0,0,0.5)', 0.2)).toBe('rgba(0,0,0,0.5)');
});

test.each([
  ['#000000', '#FFFFFF', undefined, '#808080'],
  ['#0A0A0F', '#10B981', 0.18, '#0B2A24'],
  ['#000000', '#10B981', 0.62, '#0A7350'],
  ['#000000', '#00e676', 2, '#00E676'],
  ['none', '#00e676', 0.5, '#00E676'],
  ['none', 'none', 0.5, '#FFFFFF'],
])('%s blended with %s by %s', (from, to, amount, result) => {
  // Halves round up: green in the second row is 10 × 0.82 + 185 × 0.18 = 41.5, so 2A. An amount of
  // 2 counts as 1, and an unreadable colour gives way to the other.
  expect(blendHex(from, to, amount)).toBe(result);
});

test('text on an accent can be read', () => {
  // #6366F1 lies in the narrow band: white reaches only about 4.47 on it and the soft black less,
  // so pure black is left.
  expect(['#0054F0', '#6366F1', '#C5A059', '#FFFFFF', 'none'].map(resolveCoachOnAccent)).toEqual([
    '#FFFFFF',
    '#000000',
    '#1C1C1E',
    '#1C1C1E',
    '#FFFFFF',
  ]);
  expect(luminance('#FBBF24')).toBeCloseTo(0.579, 3);
});

test.each([
  ['#FFFFFF', '#000000', 21],
  ['#767676', '#FFFFFF', 4.54],
  ['rgba(255,255,255,0.5)', '#000000', 5.32],
])('%s on %s stands out by %s', (ink, ground, ratio) => {
  expect(contrastRatio(ink, ground)).toBeCloseTo(ratio, 2);
});

test('a colour that does not read is moved just far enough', () => {
  expect(readableOn('#C5A059', '#141414')).toBe('#C5A059');
  for (const [colour, ground] of [
    ['#92278F', '#141414'],
    ['#000000', '#000000'],
    ['#FBBF24', '#FAFAFA'],
  ] as const) {
    const ratio = contrastRatio(readableOn(colour, ground), ground);
    expect(ratio).toBeGreaterThanOrEqual(4.5);
    // The upper bound shows that the search stops at the first step that is enough, and doesn't
    // run on to black or white.
    expect(ratio).toBeLessThan(5);
  }
});

test.each([
  [['#047857', '#10B981'], '#000000'],
  [['#BE185D', '#DB2777'], '#FFFFFF'],
  [['#FFFFFF', 'rgba(255, 255, 255, 0.1)', '#FFFFFF'], '#FFFFFF'],
])('words across the gradient %j are %s', (stops, ink) => {
  // Three stops have their middle on the second, so the white ends don't count: a tenth of white
  // over black is dark, and the ink is white.
  expect(readableInkOnGradient(stops)).toBe(ink);
});

// Changing the hash would recolour every club that has no colours of its own.
test.each([
  ['', 5381],
  ['abc', 193_409_669],
  ['Évian ⚽🏆 Football Club', 1_541_673_074],
])('the hash of “%s”', (text, hash) => {
  expect(hashKey(text)).toBe(hash);
});
