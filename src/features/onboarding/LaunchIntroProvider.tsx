import { createContext, type PropsWithChildren, useState } from 'react';
import { isPlatformAdminEmail } from '@/core/accounts/listedAccounts';
import type { CarouselPole } from '@/core/lines/carouselPoles';
import { useAuthOptional } from '@/core/session/useAuth';
import { useRequiredContext } from '@/core/useRequiredContext';
import { useTabNavigationOptional } from '@/navigation/tabNavigation';
import { UniversePicker } from './UniversePicker';
import { useUniverse } from './useUniverse';

interface LaunchIntroValue {
  openSpacePicker: () => void;
}

const LaunchIntroContext = createContext<LaunchIntroValue | undefined>(undefined);

export const useLaunchIntro = (): LaunchIntroValue =>
  useRequiredContext(LaunchIntroContext, 'useLaunchIntro doit être utilisé dans LaunchIntroProvider');

function OpenPicker({ onClose }: { onClose: () => void }) {
  const { profile, isAdmin } = useAuthOptional() ?? {};
  const navigation = useTabNavigationOptional();
  const { current, enter } = useUniverse();

  async function choose(pole: CarouselPole) {
    onClose();
    if (profile && pole === current) return;
    await enter(pole);
    const mustSignIn = pole === 'admin' ? !isAdmin && !isPlatformAdminEmail(profile?.email) : !profile;
    if (mustSignIn) navigation?.openAuth('login', { pole });
  }

  return <UniversePicker current={current} onChoose={pole => choose(pole).catch(console.warn)} onDismiss={onClose} />;
}

interface Props {
  /** While true, the choice of universes closes and can't be opened. */
  isSuspended?: boolean;
}

/** Shows the choice of universes above its children when one of them asks for it. */
export function LaunchIntroProvider({ isSuspended = false, children }: PropsWithChildren<Props>) {
  const [isOpen, setOpen] = useState(false);
  if (isOpen && isSuspended) setOpen(false);
  const [value] = useState(() => ({ openSpacePicker: () => setOpen(true) }));
  return (
    <LaunchIntroContext.Provider value={value}>
      {children}
      {isOpen && <OpenPicker onClose={() => setOpen(false)} />}
    </LaunchIntroContext.Provider>
  );
}
