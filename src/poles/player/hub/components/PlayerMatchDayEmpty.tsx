/*
 * Fills the place of the day's card when nothing is planned. It tells the player that a
 * convocation can be answered here once it arrives, and offers a way to the matches and, where the
 * caller allows it, to training. The frame, the badge and the buttons come from dayCard, so it
 * looks like the card of a planned event.
 */
import { StyleSheet, View } from 'react-native';
import { accentInk, withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { PLAYER_DARK } from '@/design/playerThemeColors';
import { spacing } from '@/design/tokens';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { dayCard, HubPill } from './dayCard';

interface Props {
  accent: string;
  onOpenMatchs: () => void;
  /**
   * Without it the second button is left out, and the first grows over the whole line.
   */
  onOpenTrain?: () => void;
}

export const PlayerMatchDayEmpty = ({ accent, onOpenMatchs, onOpenTrain }: Props) => (
  <AnimatedEntrance kind="fadeUp">
    <View style={dayCard.card}>
      <View style={styles.head}>
        <View style={[dayCard.badge, { backgroundColor: withAlpha(accent, 0.16) }]}>
          <Icon name="calendar" size={22} color={accentInk(accent)} />
        </View>
        <View style={styles.texts}>
          <KorvelText variant="section" style={styles.title}>
            Rien de prévu pour l’instant
          </KorvelText>
          <KorvelText variant="caption" style={styles.text}>
            Dès qu’une convocation arrive, tu pourras répondre « Oui » ou « Non » ici.
          </KorvelText>
        </View>
      </View>
      <View style={styles.buttons}>
        <HubPill filled accent={accent} label="Voir Matchs" onPress={onOpenMatchs} />
        {onOpenTrain && <HubPill accent={accent} label="S’entraîner" onPress={onOpenTrain} />}
      </View>
    </View>
  </AnimatedEntrance>
);

/**
 * The `flex: 1` on the texts gives them the width left beside the badge, so that the long
 * sentences wrap instead of running out of the card.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', gap: spacing.md },
  texts: { flex: 1, gap: 2 },
  title: { fontWeight: '900', color: PLAYER_DARK.text },
  text: { color: PLAYER_DARK.textMuted },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
