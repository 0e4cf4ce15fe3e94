import { type ReactNode, useState } from 'react';
import { FullScreenLayer } from '@/design/FullScreenLayer';
import type { ShellAccountLink } from '@/features/account/ShellAccountSection';
import { lazyScreens } from '@/navigation/lazyScreens';
import { useIsGuardian } from './useIsGuardian';

const { GuardianPortalScreen } = lazyScreens(() => import('./guardian/GuardianPortalScreen'));

/** For the account section of a shell without a family tab: a row for guardians, and the portal that it opens. */
export function useGuardianEntry(): { links: readonly ShellAccountLink[]; portal: ReactNode } {
  const isGuardian = useIsGuardian();
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  const link: ShellAccountLink = {
    key: 'famille',
    icon: 'shield',
    label: 'Espace tuteur',
    hint: 'Temps d’écran et contacts de vos enfants',
    onPress: () => setOpen(true),
  };
  return {
    links: isGuardian ? [link] : [],
    portal: isOpen && (
      <FullScreenLayer label="Espace tuteur" onRequestClose={close}>
        <GuardianPortalScreen onBack={close} />
      </FullScreenLayer>
    ),
  };
}
