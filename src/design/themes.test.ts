/*
 * Pins down which colours, brand and gradients each combination of line, segment and sign-up role
 * ends up with. The expected values are written out, so a changed table or a reordered branch
 * shows up as a different colour. The two ways of asking for colours are tested apart, because
 * they treat an absent segment and the gendered lines differently.
 */
import type { PlayerSegment } from '@/core/lines/playerSegment';
import type { ProductLine } from '@/core/lines/productLines';
import { gradientsForCarouselPole, gradientsForLine } from './gradients';
import { brandForAuthContext, colorsForAuthContext, getThemedColorsForLine, getThemedColorsForSegment } from './themes';
import { type AppColors, brandVariantForProductLine, colors } from './tokens';

/**
 * The segment counts on the gendered lines, where "homme" with "minor" is amber, but not on
 * "pro_club", which stays gold for "female". Some fields come from the master palette, such as
 * `tone1` for a minor on "pro_player".
 */
const SETS: [ProductLine | undefined, PlayerSegment | undefined, Partial<AppColors>][] = [
  [undefined, undefined, { accent: '#FFFFFF', tone1: '#1529CC', brandInverse: '#000000' }],
  ['amateur', 'female', { accent: '#5B73FF', tone2: '#1E3AFF', bluePrimary: '#FFFFFF' }],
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

it.each(SETS)('line %s, segment %s has its colours', (line, segment, expected) => {
  expect(getThemedColorsForLine(line, segment)).toMatchObject(expected);
});

// The same inputs can differ from the table above: "pro_player" without a segment is white here
// and gold there, and "woman" with "male" is blue here and white there.
it.each([
  ['pro_player', undefined, '#FFFFFF'],
  ['homme', 'female', '#FFFFFF'],
  ['woman', 'male', '#5B73FF'],
  ['supporter', 'minor', colors.accent],
] as const)('asked by segment, line %s with %s is %s', (line, segment, accent) => {
  expect(getThemedColorsForSegment(line, segment).accent).toBe(accent);
});

// Just the sponsor and parent roles replace the line. A coach signing up on "amateur" keeps that
// line's brand, and the sponsor line holds even against the parent role.
it.each([
  ['amateur', 'sponsor', '#92278F', 'Korvel Sponsor'],
  ['sponsor', 'parent', '#92278F', 'Korvel Sponsor'],
  ['amateur', 'parent', '#8CC63F', 'Korvel Parent'],
  ['amateur', 'coach', '#5B73FF', 'Korvel Joueur'],
] as const)('a woman who signs up on %s as %s sees %s and %s', (line, preset, accent, name) => {
  expect(colorsForAuthContext(line, preset, 'female').accent).toBe(accent);
  expect(brandForAuthContext(line, preset).name).toBe(name);
});

// A role doesn't win everywhere: "parent" takes over "pro_player", while "supporter" keeps its own
// brand for a coach.
it.each([
  ['homme', { sponsor: true }, 'sponsor'],
  ['pro_player', { role: 'parent' }, 'parent'],
  ['supporter', { role: 'coach' }, 'supporter'],
  ['amateur', { role: 'club' }, 'club'],
  ['pro', undefined, 'coach'],
  ['woman', { role: 'admin' }, 'player'],
  ['sante', { role: 'president' }, 'president'],
  [undefined, undefined, 'master'],
] as const)('line %s with %j carries the brand of %s', (line, options, pole) => {
  expect(brandVariantForProductLine(line, options)).toBe(pole);
});

test('a line and its pole in the carousel need not share their gradients', () => {
  expect(gradientsForLine(undefined).cta).toEqual(['#15803D', '#4ADE80']);
  expect(gradientsForLine('amateur').card).toEqual(['#1A1A1A', '#0A0A0A']);
  expect(gradientsForCarouselPole('amateur').card).toEqual(['#0c0c0c', '#000000']);
  expect(gradientsForLine('supporter').cta).toEqual(['#0E7490', '#06B6D4']);
  expect(gradientsForCarouselPole('supporter').cta).toEqual(['#0891B2', '#06B6D4']);
  // `toBe` asks for the very same object, so these poles must reuse the line's gradients and not a
  // copy with equal values.
  expect(gradientsForCarouselPole('pro_club')).toBe(gradientsForLine('pro_club'));
  expect(gradientsForCarouselPole('club')).toBe(gradientsForLine('pro'));
});
