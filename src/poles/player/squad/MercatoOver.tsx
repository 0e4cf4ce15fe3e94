/*
 * Lays the mercato over a squad tab as the pushed page of a ScreenStack, with the tab's own
 * content as its base. A pending link opens it once the tab is on screen, and local state then
 * keeps it open after the link is gone, until a way back calls close. The feature flag picks what
 * is pushed: the mercato under a bar with a back button, or the unavailable screen.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePlatformFeatureFlags } from '@/core/config/usePlatformConfig';
import { KorvelText } from '@/design/KorvelText';
import { PLAYER_DARK } from '@/design/playerThemeColors';
import { ScreenBackButton } from '@/design/ScreenBackButton';
import { spacing } from '@/design/tokens';
import { JoueurUnavailableScreen } from '@/kits/player/JoueurUnavailableScreen';
import { ScreenStack } from '@/motion/ScreenStack';
import { useIsOnScreen } from '@/motion/useIsOnScreen';
import { lazyScreens } from '@/navigation/lazyScreens';
import { usePendingLinks } from '@/navigation/tabNavigation';

const { MercatoScreen } = lazyScreens(() => import('@/features/mercato/MercatoScreen'));

interface Props {
  /** Which posts the mercato lists. */
  postScope?: 'pro';
  /** Where "Retour" leads, as a heading. */
  backTo: string;
  children: ReactNode;
}

/** A squad's tab, which a link to a mercato view covers with the mercato until the player goes back. */
export function MercatoOver({ postScope, backTo, children }: Props) {
  const { pendingMercatoView, clearPendingMercato } = usePendingLinks();
  const { loading, isEnabled, disabledCopy } = usePlatformFeatureFlags();
  const isOnScreen = useIsOnScreen();
  const [isOpen, setOpen] = useState(false);
  // False while the flags still load, so a link that comes early isn't dropped before the answer
  // is known.
  const isOff = !loading && !isEnabled('mercato');
  // A link that arrives while the tab is off screen stays pending until isOnScreen turns true.
  const isAsked = isOnScreen && pendingMercatoView !== undefined;
  // Set during render, so React renders again before it shows the tab uncovered. The !isOpen test
  // stops this from looping.
  if (isAsked && !isOpen) setOpen(true);
  // The mercato itself takes the link; while it is off, nobody else would.
  useEffect(() => {
    if (isAsked && isOff) clearPendingMercato();
  }, [isAsked, isOff, clearPendingMercato]);

  const close = () => setOpen(false);
  const mercato = (
    <View key="mercato" style={styles.page}>
      <View style={styles.bar}>
        <ScreenBackButton onPress={close} />
        <KorvelText variant="section">{backTo}</KorvelText>
      </View>
      <MercatoScreen postScope={postScope} />
    </View>
  );
  const closed = <JoueurUnavailableScreen key="closed" {...disabledCopy('mercato')} icon="people" onBack={close} />;
  return (
    <ScreenStack pushed={isOpen ? (isOff ? closed : mercato) : undefined} onBack={close}>
      {children}
    </ScreenStack>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: PLAYER_DARK.bg },
  bar: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, paddingHorizontal: spacing.md },
});
