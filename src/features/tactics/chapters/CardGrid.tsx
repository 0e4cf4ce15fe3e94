import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { SmartPlayerCardData } from '@/core/records/tactics';
import { isDesktopWideLayout } from '@/design/page/layoutInsets';
import { spacing } from '@/design/tokens';
import { SmartPlayerCard } from '@/kits/tactics/card/SmartPlayerCard';

/** A few compact cards: two to a row, and four in a wide window. */
export function CardGrid({ cards }: { cards: readonly SmartPlayerCardData[] }) {
  const share = isDesktopWideLayout(useWindowDimensions().width) ? styles.quarter : styles.half;
  return (
    <View style={styles.grid}>
      {cards.map(card => (
        <View key={card.uid} style={[styles.cell, share]}>
          <SmartPlayerCard card={card} compact />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // The cells' own padding makes the gaps, so that their shares add up.
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -spacing.xs },
  cell: { padding: spacing.xs },
  half: { width: '50%' },
  quarter: { width: '25%' },
});
