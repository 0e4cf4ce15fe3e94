/** Which form and which pole's look a logo takes. */
import type { ProductLineBrand } from '@/core/lines/brands';
import type { ProductLine } from '@/core/lines/productLines';
import {
  type BrandVariant,
  brandVariantForProductLine,
  KORVEL_LOGO_MASTER_ASPECT,
  KORVEL_SYMBOL_ASPECT,
} from '../tokens';

export type LogoBackground = 'light' | 'dark' | 'photo';
export type LogoVariant = 'official' | 'mark';

/**
 * A named productLine outranks woman, which in turn outranks the fallback line.
 */
export interface LogoOptions {
  variant?: LogoVariant;
  watermark?: boolean;
  productLine?: ProductLine;
  woman?: boolean;
  sponsor?: boolean;
}

export const WATERMARK_OPACITY = 0.14;

/**
 * Whatever is not 'light' counts as dark, photos included.
 */
export const isDarkBackground = (background: LogoBackground): boolean => background !== 'light';

export const logoVariantForBackground = (_background: LogoBackground, watermark = false): LogoVariant =>
  watermark ? 'mark' : 'official';

/**
 * With woman set and productLine 'pro_staff' the result is 'pro_staff'. The amateur fallback
 * applies when the caller passes undefined.
 */
export const lineOfLogo = ({ productLine, woman }: LogoOptions, otherwise: ProductLine = 'amateur'): ProductLine =>
  productLine ?? (woman ? 'woman' : otherwise);

/**
 * Width divided by height. Every part of a logo scales with its width, so the width has no effect.
 */
export function logoDisplayAspect(_width: number, options: LogoOptions = {}): number {
  if (options.variant === 'mark' || options.watermark) return KORVEL_SYMBOL_ASPECT;
  const look = brandVariantForProductLine(lineOfLogo(options), { sponsor: options.sponsor });
  // Heights add up as shares of the width: the symbol's is 1 / aspect, 0.28 comes on top, and the
  // outer division turns the sum back into width over height.
  return look === 'master' ? KORVEL_LOGO_MASTER_ASPECT : 1 / (1 / KORVEL_SYMBOL_ASPECT + 0.28);
}

// The first that matches wins.
const LOOKS_BY_WORD: [RegExp, BrandVariant][] = [
  [/sponsor/, 'sponsor'],
  [/parent/, 'parent'],
  [/supporter/, 'supporter'],
  [/club/, 'club'],
  [/pr[ée]sident/, 'president'],
  [/coach|staff/, 'coach'],
  [/joueur|women|man/, 'player'],
  [/admin/, 'admin'],
];

/**
 * Words are lowered first because the patterns are in lower case. "Club manager" also contains
 * "man", but /club/ stands earlier and wins. An absent or unmatched second line gives 'master'.
 */
export function variantFromBrand({ logoLine2Accent = '' }: Partial<ProductLineBrand>): BrandVariant {
  const words = logoLine2Accent.toLowerCase();
  return LOOKS_BY_WORD.find(([word]) => word.test(words))?.[1] ?? 'master';
}
