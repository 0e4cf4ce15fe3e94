/*
 * Picks from the club's theme tokens the colours that the shared shell draws with, and passes bg
 * on as background.
 */
import { perTheme } from '@/design/perTheme';
import type { ClubThemeTokens } from '@/kits/club/look/clubTokens';
import type { ShellSkin } from '@/kits/shell/shellSkin';

export const clubShellSkin = perTheme((tokens: ClubThemeTokens): ShellSkin => {
  const { bg: background, border, foreground, muted, accent, accentInk, accentSoft } = tokens;
  return { background, border, foreground, muted, accent, accentInk, accentSoft };
});
