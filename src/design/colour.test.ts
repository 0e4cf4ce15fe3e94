import { blendHex, luminance, normalizeCoachHexColor, resolveCoachOnAccent, withAlpha } from './colour';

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
  expect(blendHex(from, to, amount)).toBe(result);
});

test('text on an accent can be read', () => {
  expect(['#FBBF24', '#C5A059', '#FFEA00', '#FFFFFF', 'none'].map(resolveCoachOnAccent)).toEqual([
    '#FFFFFF',
    '#FFFFFF',
    '#1C1C1E',
    '#1C1C1E',
    '#FFFFFF',
  ]);
  expect(luminance('#FBBF24')).toBeCloseTo(0.579, 3);
});
