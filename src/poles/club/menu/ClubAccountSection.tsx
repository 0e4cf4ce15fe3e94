/*
 * Adapts the shared account block to the club by translating the theme's tokens into the tone it
 * takes, and hands the caller's links through.
 */
import { type ShellAccountLink, ShellAccountSection } from '@/features/account/ShellAccountSection';
import { useClubShellNav } from '@/kits/club/ClubShellNavProvider';
import { useClubTokens } from '@/kits/club/look/useClubTheme';

/** The account block in the club's colours, with the shell's sign-out. */
export function ClubAccountSection({ links }: { links?: readonly ShellAccountLink[] }) {
  const { foreground, muted, faint, surface, elevated, border, danger } = useClubTokens();
  const nav = useClubShellNav();
  // Two tokens change name on the way: elevated becomes iconBg and danger becomes destructive.
  const tone = { foreground, muted, faint, surface, border, iconBg: elevated, destructive: danger };
  return <ShellAccountSection links={links} onSignOut={() => nav?.signOut()} tone={tone} />;
}
