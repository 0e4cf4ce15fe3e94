/*
 * Maps a public user to a card, shows it 200 wide and centred with a fade-up entrance, and
 * forwards one of its actions: 'message' calls onMessage if there is one, while any other action
 * does nothing here.
 */
import { StyleSheet, View } from 'react-native';
import type { PublicUser } from '@/core/accounts/publicUser';
import { userToKorvelCard } from '@/kits/player/card/cardMappers';
import { KorvelRatingCard } from '@/kits/player/card/KorvelRatingCard';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';

/** The collectible card, in the middle of the player's page. */
export const PlayerRatingCard = ({ player, onMessage }: { player: PublicUser; onMessage?: () => void }) => (
  <AnimatedEntrance kind="fadeUp">
    <View style={styles.centred}>
      <KorvelRatingCard
        width={200}
        card={userToKorvelCard(player)}
        onAction={action => action === 'message' && onMessage?.()}
      />
    </View>
  </AnimatedEntrance>
);

const styles = StyleSheet.create({ centred: { alignItems: 'center' } });
