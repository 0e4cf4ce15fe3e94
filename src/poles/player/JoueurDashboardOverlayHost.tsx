/*
 * Lays a message with a close button over the tabs while a pending dashboard view asks for one. It
 * keeps no state: the pending view alone opens it, and clearing that view closes it.
 */
import { StyleSheet, View } from 'react-native';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { KorvelButton } from '@/design/KorvelButton';
import { MessageScreen } from '@/design/MessageScreen';
import { usePendingLinks } from '@/navigation/tabNavigation';
import { isJoueurDashboardOverlayView } from '@/navigation/tabState';

const TACTICS = { title: 'Coach tactique', message: 'Vous travaillerez ici votre placement et votre lecture du jeu.' };
const TRAINING = { title: 'Entraînement', message: 'Vous trouverez ici vos séances et vos exercices.' };

/** Covers the tabs while a player's training or tactics view is asked for. */
export function JoueurDashboardOverlayHost() {
  const { pendingDashboardView: view, clearPendingDashboard } = usePendingLinks();
  const isPlayer = useSessionProfile()?.role === 'player';
  // A pending view of another kind, or another role's, is left pending and draws nothing.
  if (!isPlayer || !view || !isJoueurDashboardOverlayView(view)) return null;
  // Every overlay view but `tactics_coach` gets the training text.
  return (
    <View accessibilityViewIsModal style={StyleSheet.absoluteFill}>
      <MessageScreen icon="football" {...(view === 'tactics_coach' ? TACTICS : TRAINING)}>
        <KorvelButton variant="secondary" label="Fermer" onPress={clearPendingDashboard} />
      </MessageScreen>
    </View>
  );
}
