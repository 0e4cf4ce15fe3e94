/*
 * Maps the coach theme's tokens to the names that the shared shell uses; only bg and soft change
 * their names.
 */
import type { CoachThemeTokens } from '@/kits/coach/look/coachTokens';
import type { ShellSkin } from '@/kits/shell/shellSkin';

export function coachShellSkin(tokens: CoachThemeTokens): ShellSkin {
  const { bg, border, foreground, muted, accent, accentInk, soft } = tokens;
  return { background: bg, border, foreground, muted, accent, accentInk, accentSoft: soft };
}
