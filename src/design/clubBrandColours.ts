import type { Club } from '@/core/records/club';
import { normalizeCoachHexColor, paletteColourOf } from './colour';

export interface ClubBrandColors {
  primary: string;
  secondary: string;
  /** "hash" when the club has chosen none, and both follow from its id or name. */
  source: 'stored' | 'hash';
}

/** A second colour that is the same on every device, and never the first one again. */
export function deriveClubSecondaryColor(primary: string, salt = ''): string {
  const key = `${primary}:${salt}`;
  const colour = paletteColourOf(key);
  return colour === primary ? paletteColourOf(key, 1) : colour;
}

export function resolveClubBrandColors(
  club?: Partial<Pick<Club, 'id' | 'name' | 'primary_color' | 'secondary_color'>>,
): ClubBrandColors | undefined {
  const { id = '', name = '', primary_color = '', secondary_color = '' } = club ?? {};
  const key = id.trim() || name.trim();
  if (!key) return undefined;
  const primary = normalizeCoachHexColor(primary_color);
  if (!primary) return { primary: paletteColourOf(key), secondary: paletteColourOf(key, 3), source: 'hash' };
  const secondary = normalizeCoachHexColor(secondary_color) ?? deriveClubSecondaryColor(primary, id);
  return { primary, secondary, source: 'stored' };
}
