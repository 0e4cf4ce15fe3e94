import type { PropsWithChildren } from 'react';
import { isSponsorRole, type UserRole } from '@/core/roles';
import { getSponsorAppColors } from '@/design/sponsorTheme';
import { ShellColorsContext } from '@/design/useThemedScreen';
import { JoueurScreenChrome } from '@/kits/player/JoueurScreenChrome';
import { usePageColors } from '@/kits/player/look/usePageColors';

/** Dresses a person's own page: a player's in their dark colours, a sponsor's in purple, the others' like the shell. */
export function OwnLook({ role, children }: PropsWithChildren<{ role: UserRole }>) {
  const { colors, isJoueur } = usePageColors();
  if (isSponsorRole(role)) return <ShellColorsContext value={getSponsorAppColors()}>{children}</ShellColorsContext>;
  if (!isJoueur) return children;
  return (
    <ShellColorsContext value={colors}>
      <JoueurScreenChrome hideHero>{children}</JoueurScreenChrome>
    </ShellColorsContext>
  );
}
