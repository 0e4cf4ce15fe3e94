import type { PlayerSegment } from '@/core/lines/playerSegment';
import type { ProductLine } from '@/core/lines/productLines';
import { luminance, readableInk } from './colour';
import { colorsForAuthContext, getThemedColorsForLine } from './themes';
import { type AppColors, colors } from './tokens';

const SETS: [ProductLine | undefined, PlayerSegment | undefined, Partial<AppColors>][] = [
  [undefined, undefined, { accent: '#FFFFFF', tone1: '#1529CC', brandInverse: '#000000' }],
  ['amateur', 'female', { accent: '#5B73FF', tone2: '#1E3AFF', bluePrimary: '#FFFFFF', brandInverse: '#FFFFFF' }],
  ['homme', 'minor', { accent: '#FBBF24', gradientEnd: '#D97706', accentMuted: 'rgba(251, 191, 36, 0.32)' }],
  ['woman', undefined, { accent: '#5B73FF', borderMedium: 'rgba(91, 115, 255, 0.28)' }],
  ['woman', 'male', { accent: '#FFFFFF', accentLight: '#5B73FF' }],
  ['pro_player', undefined, { accent: '#C5A059', tone4: '#F5E6C8', success: '#059669' }],
  ['pro_player', 'minor', { accent: '#FFFFFF', tone1: '#C5A059', brandInverse: '#000000', gradientEnd: '#E5E5E5' }],
  ['pro_player', 'female', { accent: '#5B73FF', borderMedium: colors.borderMedium, success: '#16A34A' }],
  ['pro_club', 'female', { accent: '#C5A059', accentSoft: 'rgba(197, 160, 89, 0.14)' }],
  ['supporter', 'minor', { accent: '#06B6D4', success: '#16A34A' }],
  ['sante', undefined, { accent: '#2DD4BF', bluePrimary: '#14B8A6' }],
  ['parent', undefined, { accent: '#8CC63F', brandSoft: 'rgba(140, 198, 63, 0.12)' }],
  ['sponsor', 'male', { accent: '#92278F', brand: '#6B1A68', accentLight: '#E8D5A3', surface: '#0A0A0A' }],
];

it.each(SETS)('line %s, segment %s has its colours, and an ink that reads on its brand', (line, segment, expected) => {
  const set = getThemedColorsForLine(line, segment);
  expect(set).toMatchObject(expected);
  const lights = [luminance(set.brand) + 0.05, luminance(readableInk(set.brand)) + 0.05];
  expect(Math.max(...lights) / Math.min(...lights)).toBeGreaterThanOrEqual(4.5);
});

it.each([
  ['amateur', 'sponsor', '#92278F'],
  ['sponsor', 'parent', '#92278F'],
  ['amateur', 'parent', '#8CC63F'],
  ['amateur', 'coach', '#5B73FF'],
] as const)('a woman who signs up on %s as %s sees %s', (line, preset, accent) => {
  expect(colorsForAuthContext(line, preset, 'female').accent).toBe(accent);
});
