/** Colours as texts: "#RRGGBB", with capitals, so that equal colours are equal texts. */
import { clamp, round } from '@/core/numbers';

type Channels = [red: number, green: number, blue: number];

/** The colour as "#RRGGBB", or undefined unless the text is six hexadecimal digits. */
export function normalizeCoachHexColor(text: string): string | undefined {
  const [, digits] = /^#?([0-9a-f]{6})$/i.exec(text.trim()) ?? [];
  return digits && `#${digits.toUpperCase()}`;
}

/** Red, green and blue, from 0 to 255. */
function channelsOf(colour: string): Channels | undefined {
  const hex = normalizeCoachHexColor(colour);
  if (!hex) return undefined;
  const value = Number.parseInt(hex.slice(1), 16);
  return [value >> 16, (value >> 8) & 255, value & 255];
}

/** The colour at this opacity, from 0 to 1. Anything but a hex colour is returned unchanged. */
export function withAlpha(colour: string, alpha: number): string {
  const channels = channelsOf(colour.replace(/^#(.)(.)(.)$/, '$1$1$2$2$3$3')); // #fff is short for #ffffff
  return channels ? `rgba(${channels.join(', ')}, ${alpha})` : colour;
}

/** Red, green and blue, from 0 to 255, as one text. */
export const hexOf = (channels: Channels): string =>
  `#${channels.map(channel => round(channel).toString(16).padStart(2, '0')).join('')}`.toUpperCase();

/**
 * Mixes two colours, with `amount` from 0 (`from`) to 1 (`to`). For a darker shade, blend with
 * black.
 */
export function blendHex(from: string, to: string, amount = 0.5): string {
  const start = channelsOf(from);
  const end = channelsOf(to);
  if (!start || !end) return normalizeCoachHexColor(from) ?? normalizeCoachHexColor(to) ?? '#FFFFFF';
  const share = clamp(amount, 0, 1);
  const mix = (channel: 0 | 1 | 2) => start[channel] * (1 - share) + end[channel] * share;
  return hexOf([mix(0), mix(1), mix(2)]);
}

export const deriveSurface = (base: string, tint: string, amount = 0.12): string => blendHex(base, tint, amount);
export const deriveThemedBackground = (accent: string, base = '#0A0A0F'): string => blendHex(base, accent, 0.18);

/** The opaque result of a colour, which may be "rgba(…)", over this solid background. */
export function flatten(colour: string, ground: string): string {
  const [, values] = /^rgba\((.+)\)$/.exec(colour) ?? [];
  if (!values) return colour;
  const [red = 0, green = 0, blue = 0, alpha = 1] = values.split(',').map(Number);
  return blendHex(ground, hexOf([red, green, blue]), alpha);
}

/** The WCAG relative luminance, from 0 (black) to 1 (white). */
export function luminance(colour: string): number {
  const channels = channelsOf(colour);
  if (!channels) return 1;
  const linear = (channel: number) => {
    const value = channel / 255;
    return value <= 0.03928 ? value / 12.92 : ((value + 0.055) / 1.055) ** 2.4;
  };
  const [red, green, blue] = channels;
  return 0.2126 * linear(red) + 0.7152 * linear(green) + 0.0722 * linear(blue);
}

/**
 * The colour of text on this one. Between white and the soft black lies a narrow band where only
 * pure black has enough contrast.
 */
export function resolveCoachOnAccent(colour: string): string {
  if (!channelsOf(colour)) return '#FFFFFF';
  return ['#FFFFFF', '#1C1C1E'].find(ink => contrastRatio(ink, colour) >= READABLE_CONTRAST) ?? '#000000';
}

/** Black or white, whichever stands out more on this fill: never less than 4.5 to 1. */
export const readableInk = (fill: string): string => (luminance(fill) > 0.179 ? '#000000' : '#FFFFFF');

/** The least contrast at which text can be read by people with poor sight, or in the sun beside a pitch. */
export const READABLE_CONTRAST = 4.5;

/** The least contrast at which a fill or a border still tells what is chosen from what isn't. */
export const VISIBLE_CONTRAST = 3;

/** From 1 (the same colour) to 21 (black on white). The ink may be translucent. */
export function contrastRatio(ink: string, ground: string): number {
  const lights = [luminance(flatten(ink, ground)) + 0.05, luminance(ground) + 0.05];
  return Math.max(...lights) / Math.min(...lights);
}

/**
 * The colour itself if it is readable on this solid background; else the nearest lighter or darker
 * shade that is, on the way to `limit`.
 */
export function readableOn(
  colour: string,
  ground: string,
  contrast = READABLE_CONTRAST,
  limit = readableInk(ground),
): string {
  let shade = colour;
  for (let step = 1; step <= 50 && contrastRatio(shade, ground) < contrast; step += 1)
    shade = blendHex(flatten(colour, ground), limit, step / 50);
  return shade;
}

/** The same hue at its brightest: a navy gives a clear blue. */
function brightest(colour: string): string {
  const channels = channelsOf(colour) ?? [0, 0, 0];
  const scale = 255 / Math.max(...channels, 1);
  const [red, green, blue] = channels;
  return hexOf([red * scale, green * scale, blue * scale]);
}

/**
 * An accent that somebody has chosen, as a fill among resting controls of this colour. A club's navy would look
 * disabled on black, and so would the grey that it gives when it is only mixed with white.
 */
export function visibleOn(accent: string, resting: string): string {
  const isDark = readableInk(resting) === '#FFFFFF';
  const clear = isDark ? readableOn(accent, resting, VISIBLE_CONTRAST, brightest(accent)) : accent;
  return readableOn(clear, resting, VISIBLE_CONTRAST);
}

/** The lightest card background, club tints included. */
const LIGHTEST_CARD = '#202020';
const accentInks = new Map<string, string>();

/**
 * An accent as a text colour: readable on every card, and inside a pill of its own tint. Pass the
 * current `colors` in anything that may render in a pole's light look.
 */
export function accentInk(accent: string, colors?: { surfaceMuted: string }): string {
  const muted = colors?.surfaceMuted ?? LIGHTEST_CARD;
  const known = accentInks.get(accent + muted); // cached: every text on the screen calls this
  if (known) return known;
  const card = luminance(flatten(muted, '#000000')) > luminance(LIGHTEST_CARD) ? muted : LIGHTEST_CARD;
  const ink = readableOn(readableOn(accent, card), blendHex(card, accent, 0.14));
  accentInks.set(accent + muted, ink);
  return ink;
}

/** For text across the middle of a gradient on a dark screen. */
export function readableInkOnGradient(stops: readonly string[]): string {
  const stopAt = (place: number) => flatten(stops[place] ?? '#000000', '#000000');
  const middle = (stops.length - 1) / 2;
  return readableInk(blendHex(stopAt(Math.floor(middle)), stopAt(Math.ceil(middle))));
}

/** Teams and clubs without a colour of their own get one of these. Another order would recolour them all. */
export const COACH_TEAM_ACCENT_PALETTE = [
  '#22C55E',
  '#1E3AFF',
  '#7C3AED',
  '#FBBF24',
  '#F97316',
  '#06B6D4',
  '#EF4444',
  '#0054F0',
  '#A3A3A3',
  '#6366F1',
] as const;

/** The same number for the same text on every device (djb2 with XOR, over UTF-16 code units). */
export function hashKey(text: string): number {
  let hash = 5381;
  for (let place = 0; place < text.length; place += 1) hash = Math.imul(hash, 33) ^ text.charCodeAt(place);
  return Math.abs(hash);
}

/** The palette's colour for this text, or the one `further` places after it. */
export const paletteColourOf = (key: string, further = 0): string =>
  COACH_TEAM_ACCENT_PALETTE[(hashKey(key) + further) % COACH_TEAM_ACCENT_PALETTE.length] ??
  COACH_TEAM_ACCENT_PALETTE[0];
