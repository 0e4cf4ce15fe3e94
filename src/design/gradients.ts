/** The gradients of each product line and pole. Their stops are spread evenly, from start to end. */
import type { PoleOrAlias } from '@/core/lines/carouselPoles';
import type { ProductLine } from '@/core/lines/productLines';
import { withAlpha } from './colour';
import { type BrandVariant, gradients, poleAccentSoft } from './tokens';

export type GradientStops = readonly [string, string, ...string[]];
/** `cta` fills buttons and accent bars; `ambient` is the halo at the top of a screen. */
export type GradientKind = 'hero' | 'heroDark' | 'card' | 'cta' | 'ambient';
export type GradientSet = Readonly<Record<GradientKind, GradientStops>>;
type LineGradients = Omit<GradientSet, 'ambient'>;

const BLACK = '#000000';

const onBlack = (heroEnd: string, heroDarkEnd: string, cta: GradientStops): LineGradients => ({
  hero: [BLACK, heroEnd],
  heroDark: [BLACK, heroDarkEnd],
  card: gradients.card,
  cta,
});
const halo = (glow: string, middle = '#0A0A0A', end = BLACK): GradientStops => [glow, middle, end];

export const amateurGradients = onBlack('#0A0A0A', '#050505', ['#E5E5E5', '#FFFFFF']);
export const proGradients = onBlack('#1A1408', '#0A0A0A', ['#9A7B2F', '#C5A059']);
export const supporterGradients = onBlack('#083344', '#0A0A0A', ['#0E7490', '#06B6D4']);
export const santeGradients = onBlack('#134E4A', '#042F2E', ['#0F766E', '#2DD4BF']);
export const parentGradients = onBlack('#141A06', '#0A0C04', ['#6B9A2E', '#8CC63F']);
export const womanGradients = onBlack('#831843', '#4a0d28', ['#BE185D', '#DB2777']);

export const hommeGradients: GradientSet = {
  ...onBlack('#14532D', '#052e16', ['#15803D', '#4ADE80']),
  ambient: halo(withAlpha('#4ADE80', 0.12)),
};
export const flashAmbient = halo(withAlpha('#22D3EE', 0.14));

const amateur: GradientSet = { ...amateurGradients, ambient: halo(poleAccentSoft('player', 0.12)) };
const proFamily: GradientSet = { ...proGradients, ambient: halo(poleAccentSoft('coach', 0.18)) };
const supporter: GradientSet = { ...supporterGradients, ambient: halo(poleAccentSoft('supporter', 0.22)) };
const sante: GradientSet = { ...santeGradients, ambient: halo(withAlpha('#2DD4BF', 0.14)) };
const woman: GradientSet = { ...womanGradients, ambient: halo(withAlpha('#F472B6', 0.14)) };
const club: GradientSet = {
  ...onBlack(BLACK, '#0A0A0A', ['#047857', '#10B981']),
  card: ['#0A0A0A', BLACK],
  ambient: [BLACK, BLACK, BLACK], // clubs bring colours of their own, so their screens have no halo
};
const player: GradientSet = {
  ...amateurGradients,
  card: ['#0c0c0c', BLACK],
  ambient: halo(poleAccentSoft('player', 0.12), '#050505'),
};
const sponsor: GradientSet = {
  hero: ['#070605', '#1a0818'],
  heroDark: ['#030303', '#070605'],
  card: ['#14110a', '#0c0a06'],
  cta: ['#6B1F68', '#92278F'],
  ambient: halo(poleAccentSoft('sponsor', 0.2), '#070605', '#030303'),
};
const parent: GradientSet = {
  hero: ['#0c0704', '#1A2408'],
  heroDark: ['#030303', '#141A06'],
  card: ['#1c120c', '#0c0704'],
  cta: parentGradients.cta,
  ambient: halo(poleAccentSoft('parent', 0.2), '#0c0704'),
};
const events: GradientSet = {
  hero: ['#0c0704', '#2A1808'],
  heroDark: ['#030303', '#1A1006'],
  card: parent.card,
  cta: ['#D97B12', '#F7941D'],
  ambient: halo(poleAccentSoft('events', 0.2), '#0c0704'),
};
const president: GradientSet = {
  hero: ['#03050A', '#1A1408'],
  heroDark: ['#03050A', '#05070E'],
  card: ['#0E1524', '#05070E'],
  cta: proGradients.cta,
  ambient: halo(poleAccentSoft('president', 0.22), '#05070E', '#03050A'),
};
const supporterCarousel: GradientSet = {
  ...onBlack('#083344', '#042f2e', ['#0891B2', '#06B6D4']),
  card: player.card,
  ambient: halo(poleAccentSoft('supporter', 0.22), '#042f2e'),
};

const LINE_SETS = new Map<ProductLine | undefined, GradientSet>([
  ['woman', woman],
  ['pro_club', club],
  ['pro_player', player],
  ['pro', proFamily],
  ['pro_staff', proFamily],
  ['amateur', amateur],
  ['supporter', supporter],
  ['sante', sante],
  ['sponsor', sponsor],
  ['parent', parent],
]);

/** By the line alone: a player's segment changes the colours, not the gradients. */
export const gradientsForLine = (line?: ProductLine): GradientSet => LINE_SETS.get(line) ?? hommeGradients;
export const ctaGradient = (line?: ProductLine): GradientStops => gradientsForLine(line).cta;

const POLE_SETS = new Map<PoleOrAlias | BrandVariant, GradientSet>([
  ['pro_club', club],
  ['evenements', events],
  ['president', president],
  ['admin', president],
  ['sponsor', sponsor],
  ['parent', parent],
  ['joueur', player],
  ['amateur', player],
  ['pro_player', player],
  ['supporter', supporterCarousel],
  ['sante', sante],
]);

/** Coaches, and every pole without a set of its own, have the golden one. */
export const gradientsForCarouselPole = (pole: PoleOrAlias | BrandVariant): GradientSet =>
  POLE_SETS.get(pole) ?? proFamily;
