/** No screen uses this yet. */
import { blendHex, contrastRatio, READABLE_CONTRAST, withAlpha } from '@/design/colour';
import { perTheme } from '@/design/perTheme';
import type { ClubThemeTokens } from '../look/clubTokens';

/** With spaces on both sides, so that Saint-Malo stays one club. */
const SEPARATOR = /\s(?:vs\.?|[-–—])\s/i;

export function sidesOf(title: string): { home: string; away: string } {
  const [home, away] = title.split(SEPARATOR);
  return { home: home?.trim() || title, away: away?.trim() || 'Adversaire' };
}

/** "Seniors : FC Nord" */
const TEAM_PREFIX = /^.*\s:\s+/;

/** The side that isn't the club itself. Undefined for a title that doesn't name two. */
export function opponentInTitle(title: string, clubName = ''): string | undefined {
  const [home = '', away = ''] = title.split(SEPARATOR).map(side => side.trim());
  const isAway = away !== '' && away === clubName.trim();
  return (isAway ? home.replace(TEAM_PREFIX, '') : away) || undefined;
}

const STEPS = 20;

/**
 * Dark text lacks contrast on the deep shade of some accents, so the gradient and the dimming stop
 * where it is still readable.
 */
export const matchCardColours = perTheme(({ accent, accentDeep, onAccent }: ClubThemeTokens) => {
  const depths = Array.from({ length: STEPS }, (_, step) => blendHex(accentDeep, accent, step / STEPS));
  const reads = (ink: string, ground: string) => contrastRatio(ink, ground) >= READABLE_CONTRAST;
  const stops = [depths.find(shade => reads(onAccent, shade)) ?? accent, accent];
  const dimmed = (ink: string) => (stops.every(stop => reads(ink, stop)) ? ink : onAccent);
  return { stops, versus: dimmed(withAlpha(onAccent, 0.75)), when: dimmed(withAlpha(onAccent, 0.8)) };
});
