import { StyleSheet } from 'react-native';
import { SmartTacticsPanel } from '../skin/SmartTacticsPanel';
import { SmartText } from '../skin/SmartText';
import type { BoardPlayers } from './boardRules';

interface Props {
  players: BoardPlayers;
  uid?: string;
}

/** Where a player finds themselves, or a teammate, in the published eleven. */
export function ReadOnlyPanel({ players, uid }: Props) {
  if (!uid) return null;
  const starter = players.places.find(player => player?.uid === uid);
  return (
    <SmartTacticsPanel style={styles.panel}>
      <SmartText variant="eyebrow" muted>
        Ton poste
      </SmartText>
      <SmartText variant="section">{starter?.display_name ?? 'Hors XI publié'}</SmartText>
      <SmartText variant="caption" muted>
        Terrain en lecture seule — seul le coach compose.
      </SmartText>
    </SmartTacticsPanel>
  );
}

// Beside the pitch it takes what is left of the page.
const styles = StyleSheet.create({ panel: { flexShrink: 1 } });
