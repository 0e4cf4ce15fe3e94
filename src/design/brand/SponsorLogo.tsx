/** No screen uses this yet. */
import { KORVEL_SPONSOR_BRAND } from '@/core/lines/brands';
import { KORVEL_POLE_ACCENTS } from '../tokens';
import { BrandWordmarkLogo, type BrandWordmarkLogoProps, type WordmarkColors } from './BrandWordmarkLogo';

/**
 * The accent is the one that the sponsor pole has elsewhere.
 */
const COLORS: WordmarkColors = {
  brand: '#FFFFFF',
  accent: KORVEL_POLE_ACCENTS.sponsor,
  taglineLight: '#C45FBF',
  taglineDark: 'rgba(250, 250, 249, 0.72)',
};

/**
 * Brand, variant and colours come after the spread, so they win over the passed props; size,
 * background, opacity and watermark go through.
 */
export const SponsorLogo = (props: Omit<BrandWordmarkLogoProps, 'brand' | 'variant' | 'colors'>) => (
  <BrandWordmarkLogo {...props} brand={KORVEL_SPONSOR_BRAND} variant="sponsor" colors={COLORS} />
);
