import { type ReactNode, useEffect, useState } from 'react';
import { usePlatformFeatureFlags } from '@/core/config/usePlatformConfig';
import { JoueurUnavailableScreen } from '@/kits/player/JoueurUnavailableScreen';
import { useIsOnScreen } from '@/motion/useIsOnScreen';
import { lazyScreens } from '@/navigation/lazyScreens';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import { usePendingLinks } from '@/navigation/tabNavigation';

const { MercatoScreen } = lazyScreens(() => import('./MercatoScreen'));

interface Props {
  /** Which posts the mercato lists. */
  postScope?: 'pro';
  children: ReactNode;
}

/** A tab of a pole, which a link to a mercato view covers with the mercato until the user goes back. */
export function MercatoOver({ postScope, children }: Props) {
  const { pendingMercatoView, clearPendingMercato } = usePendingLinks();
  const { loading, isEnabled, disabledCopy } = usePlatformFeatureFlags();
  const isOnScreen = useIsOnScreen();
  const [isOpen, setOpen] = useState(false);
  const isOff = !loading && !isEnabled('mercato');
  const isAsked = isOnScreen && pendingMercatoView !== undefined;
  const isForPane = pendingMercatoView === 'club';
  if (isAsked && isOpen === isForPane) setOpen(!isForPane);
  // The mercato itself takes the link; while it is off, nobody else would.
  useEffect(() => {
    if (isAsked && (isOff || isForPane)) clearPendingMercato();
  }, [isAsked, isOff, isForPane, clearPendingMercato]);

  const close = () => setOpen(false);
  const mercato = <MercatoScreen key="mercato" postScope={postScope} onBack={close} />;
  const closed = <JoueurUnavailableScreen key="closed" {...disabledCopy('mercato')} icon="people" onBack={close} />;
  return (
    <ScreenStack pushed={isOpen ? (isOff ? closed : mercato) : undefined} onBack={close}>
      {children}
    </ScreenStack>
  );
}
