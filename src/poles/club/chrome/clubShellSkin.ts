import type { ShellSkin } from '@/features/shell/shellSkin';
import type { ClubThemeTokens } from '../look/clubTokens';

export function clubShellSkin(tokens: ClubThemeTokens): ShellSkin {
  const { bg: background, border, foreground, muted, accent, accentInk, accentSoft } = tokens;
  return { background, border, foreground, muted, accent, accentInk, accentSoft };
}
