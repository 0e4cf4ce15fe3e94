import type { ShellSkin } from '@/features/shell/shellSkin';
import type { CoachThemeTokens } from '../look/coachTokens';

export function coachShellSkin(tokens: CoachThemeTokens): ShellSkin {
  const { bg, border, foreground, muted, accent, accentInk, soft } = tokens;
  return { background: bg, border, foreground, muted, accent, accentInk, accentSoft: soft };
}
