import { useThemedScreen } from '@/design/useThemedScreen';
import { type ShellAccountLink, ShellAccountSection } from './ShellAccountSection';
import { useSignOut } from './useSignOut';

/** The account block in the colours of the active line, with its way out. */
export function AccountMenu({ links }: { links?: readonly ShellAccountLink[] }) {
  const { text, textMuted, surface, border, error } = useThemedScreen().colors;
  const signOut = useSignOut();
  const tone = { foreground: text, muted: textMuted, surface, border, destructive: error };
  return <ShellAccountSection links={links} onSignOut={signOut} safeBottom={false} tone={tone} />;
}
