/*
 * Puts one of two lazily loaded screens in a full-screen layer over the tabs, on the player's
 * background colour. The view chooses the screen and the layer's label, and both the layer's close
 * request and the screen's back button end in `onClose`.
 */
import { StyleSheet, View } from 'react-native';
import { FullScreenLayer } from '@/design/FullScreenLayer';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { trainHubViewForDashboard } from '@/features/home/homeViews';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { lazyScreens } from '@/navigation/lazyScreens';
import type { DashboardView } from '@/navigation/tabNavigation';

const { JoueurTacticsCoachScreen } = lazyScreens(() => import('@/features/assistants/JoueurTacticsCoachScreen'));
const { TrainHubScreen } = lazyScreens(() => import('@/features/training/TrainHubScreen'));

interface Props {
  view: DashboardView;
  onClose: () => void;
}

/** A player's training hub or AI tactics coach, above the tabs. */
export function PlayerOverlay({ view, onClose }: Props) {
  const { bg } = usePlayerThemeColors();
  // Every view but `tactics_coach` falls to the training hub, so the caller must filter the views
  // first. The hub is keyed by the view: going from one training view to another mounts it anew
  // with the matching `initialView`.
  const isTactics = view === 'tactics_coach';
  return (
    <FullScreenLayer label={isTactics ? 'Coach tactique' : 'Entraînement'} onRequestClose={onClose}>
      <View testID="joueur-dashboard-overlay-host" style={[styles.fill, { backgroundColor: bg }]}>
        <AnimatedEntrance kind="fade" style={styles.fill}>
          {isTactics ? (
            <JoueurTacticsCoachScreen onBack={onClose} />
          ) : (
            <TrainHubScreen key={view} onBack={onClose} initialView={trainHubViewForDashboard(view)} />
          )}
        </AnimatedEntrance>
      </View>
    </FullScreenLayer>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
