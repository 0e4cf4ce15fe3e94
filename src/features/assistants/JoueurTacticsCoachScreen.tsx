/*
 * Frames the player's coach chat with the arcade shell and a heading. The chat gets no props here,
 * so it begins with its default starters and has no surrounding sheet to close when the player
 * leaves.
 */
import { StyleSheet, View } from 'react-native';
import { useJoueurTheme } from '@/design/joueurSession';
import { KorvelText } from '@/design/KorvelText';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { resolveJoueurPageIdentity } from '@/kits/player/identity/pageIdentity';
import { JoueurArcadeShell } from '@/kits/player/scene/JoueurArcadeShell';
import { PlayerCoachAiChat } from './PlayerCoachAiChat';

/** A player's AI coach on a page of its own. */
export function JoueurTacticsCoachScreen({ onBack }: { onBack: () => void }) {
  const { identity } = useJoueurTheme();
  // The theme may hold no identity. The adult, neutral one then stands in, so the shell has an
  // identity to draw with.
  const own = identity ?? resolveJoueurPageIdentity({ ageGroup: 'adult', gender: 'neutral' });
  return (
    <JoueurArcadeShell identity={own} liveLabel="COACH IA" onBack={onBack}>
      <View style={styles.head}>
        <KorvelText variant="title" accessibilityRole="header">
          Coach IA
        </KorvelText>
        <KorvelText variant="caption">Principes de jeu et exercices pour progresser.</KorvelText>
      </View>
      <PlayerCoachAiChat />
    </JoueurArcadeShell>
  );
}

const styles = StyleSheet.create({ head: PAGE_COLUMN });
