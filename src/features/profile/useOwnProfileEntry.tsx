import { type ReactElement, useEffect, useState } from 'react';
import { staffProofStatus } from '@/core/accounts/verification';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import type { ShellAccountLink } from '@/features/account/ShellAccountSection';
import { lazyScreens } from '@/navigation/lazyScreens';
import { usePendingLinks } from '@/navigation/tabNavigation';

const { ProfilTabScreen } = lazyScreens(() => import('./ProfilTabScreen'));

const TITLE = 'Mon profil';

const HINTS: Record<ReturnType<typeof staffProofStatus>, string> = {
  not_submitted: 'Justificatif à envoyer',
  pending: 'Justificatif en cours d’analyse',
  rejected: 'Justificatif refusé, à renvoyer',
  verified: 'Profil vérifié',
};

interface Entry {
  links: readonly ShellAccountLink[];
  /** To push over the screen that shows the links. */
  screen: ReactElement | undefined;
  close: () => void;
}

/**
 * For the account section of a shell without a profile tab: a row that tells where the proof stands, and the profile.
 * A link to one of the profile's views opens it too.
 */
export function useOwnProfileEntry(): Entry {
  const profile = useSessionProfile();
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  const isLinked = usePendingLinks().pendingProfileView !== undefined;
  useEffect(() => {
    if (isLinked) setOpen(true);
  }, [isLinked]);
  return {
    links: profile
      ? [
          {
            key: 'profil',
            icon: 'person',
            label: TITLE,
            hint: HINTS[staffProofStatus(profile)],
            onPress: () => setOpen(true),
          },
        ]
      : [],
    screen: isOpen ? <ProfilTabScreen header={{ title: TITLE, onBack: close }} /> : undefined,
    close,
  };
}
