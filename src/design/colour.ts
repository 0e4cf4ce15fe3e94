/** Colours as texts: "#RRGGBB", with capitals, so that equal colours are equal texts. */
import { clamp, round } from '@/core/numbers';

type Channels = [red: number, green: number, blue: number];

/** The colour in its one form, or nothing when these aren't six hexadecimal digits. */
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

/** The colour at this opacity, from 0 to 1. What is no plain colour stays as it is. */
export function withAlpha(colour: string, alpha: number): string {
  const channels = channelsOf(colour.replace(/^#(.)(.)(.)$/, '$1$1$2$2$3$3')); // #fff is short for #ffffff
  return channels ? `rgba(${channels.join(', ')}, ${alpha})` : colour;
}

/** The colour so much of the way from one to the other; a darker shade is a blend with black. */
export function blendHex(from: string, to: string, amount = 0.5): string {
  const start = channelsOf(from);
  const end = channelsOf(to);
  if (!start || !end) return normalizeCoachHexColor(from) ?? normalizeCoachHexColor(to) ?? '#FFFFFF';
  const share = clamp(amount, 0, 1);
  const mix = (a: number, b: number) =>
    round(a * (1 - share) + b * share)
      .toString(16)
      .padStart(2, '0');
  return `#${mix(start[0], end[0])}${mix(start[1], end[1])}${mix(start[2], end[2])}`.toUpperCase();
}

/** How bright a colour looks, from 0 (black) to 1 (white), as the rules for readable text measure it. */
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

/** The colour of text on this one. */
export const resolveCoachOnAccent = (colour: string): string =>
  channelsOf(colour) && luminance(colour) > 0.62 ? '#1C1C1E' : '#FFFFFF';

/** Black or white, whichever stands out more on this fill: never less than 4.5 to 1. */
export const readableInk = (fill: string): string => (luminance(fill) > 0.179 ? '#000000' : '#FFFFFF');
