import { StyleSheet, View } from 'react-native';
import type { SmartPlayerCardData } from '@/core/records/tactics';
import { spacing } from '@/design/tokens';
import { SmartPlayerCard } from '@/kits/tactics/card/SmartPlayerCard';

/** A few compact cards, two to a row. */
export const CardGrid = ({ cards }: { cards: readonly SmartPlayerCardData[] }) => (
  <View style={styles.grid}>
    {cards.map(card => (
      <View key={card.uid} style={styles.cell}>
        <SmartPlayerCard card={card} compact />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  cell: { flexGrow: 1, flexBasis: '45%', minWidth: 0, maxWidth: '50%' },
});
