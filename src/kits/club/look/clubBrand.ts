/** A club's two colours: those it has chosen, else those of its logo, else those of its name. */
import type { Club } from '@/core/records/club';
import { oneOf, toMap, toText } from '@/core/records/read';
import { deriveClubSecondaryColor, resolveClubBrandColors } from '@/design/clubBrandColours';
import { blendHex, normalizeCoachHexColor, paletteColourOf, resolveCoachOnAccent } from '@/design/colour';
import { getStoredJson, setStored } from '@/platform/deviceStore';
import { CLUB_TOKENS } from './clubTokens';

const SOURCES = ['stored', 'logo', 'hash'] as const;

interface Pair {
  primary: string;
  secondary: string;
  source: (typeof SOURCES)[number];
}

export interface ClubBrand extends Pair {
  onAccent: string;
  /** The storage key of this logo's cached colours. */
  cacheKey: string;
}

const DEFAULT_PAIR: Pair = { primary: CLUB_TOKENS.accent, secondary: CLUB_TOKENS.accentDeep, source: 'hash' };
const TEAM_TINT = 0.35;

export const logoUrlOf = (club: Club | undefined): string | undefined => club?.logo_url?.trim() || undefined;

/** Derived from the URI's text alone: the image is never fetched. */
export const accentFromLogoUri = (uri: string): string => paletteColourOf(uri.trim());

export async function extractColorsFromLogoUri(uri: string): Promise<Omit<Pair, 'source'> | undefined> {
  const address = uri.trim();
  if (!address) return undefined;
  const primary = accentFromLogoUri(address);
  return { primary, secondary: deriveClubSecondaryColor(primary, address) };
}

async function readCached(key: string): Promise<Pair | undefined> {
  const entry = toMap(await getStoredJson(key));
  const primary = normalizeCoachHexColor(toText(entry.primary));
  const secondary = normalizeCoachHexColor(toText(entry.secondary));
  return primary && secondary ? { primary, secondary, source: oneOf(entry.source, SOURCES) ?? 'logo' } : undefined;
}

async function takeFromLogo(key: string, logo = ''): Promise<Pair | undefined> {
  const colours = await extractColorsFromLogoUri(logo);
  if (!colours) return undefined;
  const pair: Pair = { ...colours, source: 'logo' };
  await setStored({ [key]: JSON.stringify(pair) }).catch(() => undefined); // the pair can be derived from the URI again
  return pair;
}

/** Never fails. A selected team only tints the second colour. */
export async function resolveClubDynamicBrand({ club, teamId }: { club?: Club; teamId?: string }): Promise<ClubBrand> {
  const logo = logoUrlOf(club);
  const team = teamId?.trim();
  const cacheKey = `@korvel/club_logo_accent:${team || club?.id.trim() || 'club'}:${logo ?? 'nologo'}`;
  const own = resolveClubBrandColors(club);
  const { primary, secondary, source } =
    own?.source === 'stored'
      ? own
      : ((await readCached(cacheKey)) ?? (await takeFromLogo(cacheKey, logo)) ?? own ?? DEFAULT_PAIR);
  return {
    primary,
    secondary: team ? blendHex(secondary, accentFromLogoUri(`team:${team}`), TEAM_TINT) : secondary,
    source,
    onAccent: resolveCoachOnAccent(primary),
    cacheKey,
  };
}
