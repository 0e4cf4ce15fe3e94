import { StyleSheet, View } from 'react-native';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';

/** What the chat proposes to begin with. */
export const PLAYER_COACH_STARTERS = [
  'Mon tir',
  'Pied faible',
  'Ma forme',
  'Prochain match',
  'Créer séance',
  'Coach humain',
  'Mes couleurs',
] as const;

interface Props {
  starters?: readonly string[];
  compact?: boolean;
}

/** A player's AI coach. It doesn't answer yet. */
export const PlayerCoachAiChat = (_props: Props) => (
  <View style={styles.page}>
    <KorvelText>
      Ton Coach IA ne répond pas encore. Tu pourras lui parler ici de ton tir, de ta forme ou de ton prochain match.
    </KorvelText>
  </View>
);

const styles = StyleSheet.create({ page: { padding: spacing.lg } });
