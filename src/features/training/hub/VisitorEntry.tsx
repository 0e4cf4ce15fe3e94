/*
 * Presents training to people without the player's look: a hero with two ways in, a strip of steps
 * and a card for booking a coach. It keeps no state; the buttons report 'home', 'coach' or 'book'
 * through onOpen. The hourly price is written into the texts, in the strip as well as in the
 * card's title, so a new price has to be entered in both places, apart from the token that the
 * player's entry uses.
 */
import { StyleSheet } from 'react-native';
import { ImmersivePoleHero } from '@/design/ImmersivePoleHero';
import { ImmersiveStepStrip } from '@/design/ImmersiveStepStrip';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelSurface } from '@/design/KorvelSurface';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import type { TrainHubView } from '../trainHubCards';

/** What everybody else finds first, in the colours of their line. */
export const VisitorEntry = ({ onOpen }: { onOpen: (view: TrainHubView) => void }) => (
  <>
    <ImmersivePoleHero
      kicker="Entraînement"
      title="Chez toi ou avec un vrai coach."
      support="Korvel ne remplace pas le coach : il l’accompagne partout, même hors du stade."
      primaryLabel="Exercices à la maison"
      onPrimaryPress={() => onOpen('home')}
      secondaryLabel="Coach humain"
      onSecondaryPress={() => onOpen('coach')}
      mood="dynamic_competitive"
    />
    <ImmersiveStepStrip steps={['Maison / famille', 'Coach ~30 €/h', 'Match']} />
    <KorvelSurface variant="module" style={styles.card}>
      <KorvelText variant="section">Coach humain · ~30 €/h</KorvelText>
      <KorvelText muted>Séance à l’heure, tarif du coach. Demande → acceptation → paiement carte.</KorvelText>
      <KorvelButton label="Réserver une séance" onPress={() => onOpen('book')} />
    </KorvelSurface>
  </>
);

/**
 * Spaces the booking card alone; the hero and the strip get no style from here.
 */
const styles = StyleSheet.create({ card: { gap: spacing.md, padding: spacing.lg } });
