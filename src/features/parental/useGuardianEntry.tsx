import { type ReactNode, useEffect, useState } from 'react';
import { isMinorUser } from '@/core/accounts/minors';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { FullScreenLayer } from '@/design/FullScreenLayer';
import type { ShellAccountLink } from '@/features/account/ShellAccountSection';
import { lazyScreens } from '@/navigation/lazyScreens';
import { usePendingLinks } from '@/navigation/tabNavigation';

const { GuardianPortalScreen } = lazyScreens(() => import('./guardian/GuardianPortalScreen'));

const TITLE = 'Espace tuteur';

interface Options {
  /** For a profile page that has none of the profile's views: a notice about a child leads here. */
  followsLinks?: boolean;
}

/**
 * For the account section of a shell: the way to their children for an adult of any role, and the portal that it opens.
 * Parents have a shell for it.
 */
export function useGuardianEntry({ followsLinks = false }: Options = {}): {
  links: readonly ShellAccountLink[];
  portal: ReactNode;
} {
  const profile = useSessionProfile();
  const mayGuard = profile !== undefined && profile.role !== 'parent' && !isMinorUser(profile);
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);

  const { pendingProfileView } = usePendingLinks();
  const isAskedFor = followsLinks && pendingProfileView === 'guardian';
  useEffect(() => {
    if (isAskedFor) setOpen(true);
  }, [isAskedFor]);

  const link: ShellAccountLink = {
    key: 'famille',
    icon: 'shield',
    label: TITLE,
    hint: 'Temps d’écran et contacts de vos enfants',
    onPress: () => setOpen(true),
  };
  return {
    links: mayGuard ? [link] : [],
    portal: mayGuard && isOpen && (
      <FullScreenLayer label={TITLE} onRequestClose={close}>
        <GuardianPortalScreen onBack={close} />
      </FullScreenLayer>
    ),
  };
}
