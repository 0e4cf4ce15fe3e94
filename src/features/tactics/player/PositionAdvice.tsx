/*
 * Shows fixed advice for play with and without the ball, and lets the player switch between the
 * two. The chosen phase lives in local state and decides both the tips and the colour of their
 * bullets. Nothing is loaded or stored, so the choice starts again at attack on each mount.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useJoueurTheme } from '@/design/joueurSession';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { ChoicePills } from '@/kits/player/components/ChoicePills';
import { JoueurSectionCard } from '@/kits/player/components/JoueurSectionCard';
import { JOUEUR_SITE } from '@/kits/player/look/joueurTokens';

/**
 * The keys form the type of the chosen phase, but the pills list their options by hand, so a new
 * phase needs an entry in both places. A tip is also its own React key and must be unique within
 * its phase.
 */
const PHASES = {
  attack: {
    label: '⚽ Avec ballon',
    tips: [
      "Propose des solutions de passes vers l'avant et attaque les espaces libres entre les lignes.",
      "Prends l'information avant de recevoir le ballon pour jouer en 1 ou 2 touches.",
    ],
  },
  defense: {
    label: '🛡️ Sans ballon',
    tips: [
      "Recadre immédiatement à la perte et resserre le bloc équipe pour fermer l'axe.",
      'Garde la communication active avec tes partenaires et surveille le joueur dans ton dos.',
    ],
  },
};

export function PositionAdvice() {
  const { accent } = useJoueurTheme();
  const [phase, setPhase] = useState<keyof typeof PHASES>('attack');
  const bullet = { backgroundColor: phase === 'attack' ? accent : '#EF4444' };
  return (
    <JoueurSectionCard kicker="CONSIGNES TACTIQUES DU POSTE" title="Ce que ton équipe attend de toi">
      <ChoicePills
        label="Phase de jeu"
        options={['attack', 'defense'] as const}
        labelOf={option => PHASES[option].label}
        chosen={phase}
        onChoose={setPhase}
      />
      {PHASES[phase].tips.map(tip => (
        <View key={tip} style={styles.tip}>
          <View style={[styles.bullet, bullet]} />
          <KorvelText style={styles.text}>{tip}</KorvelText>
        </View>
      ))}
    </JoueurSectionCard>
  );
}

const styles = StyleSheet.create({
  tip: { flexDirection: 'row', gap: spacing.md },
  bullet: { width: 8, height: 8, marginTop: 8, borderRadius: 4 },
  text: { flex: 1, color: JOUEUR_SITE.foreground },
});
