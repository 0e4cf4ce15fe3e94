import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { clubSpace } from '@/kits/club/look/clubDesignSystem';
import { useCardColumns } from './useCardColumns';

/** A few cards inside a pane that scrolls already; side by side in a wide window. */
export function ClubCardGrid({ children }: { children: ReactNode }) {
  const place = { width: `${100 / useCardColumns()}%` } as const;
  return (
    <View style={styles.grid}>
      {Children.map(children, card => (
        <View style={[styles.place, place]}>{card}</View>
      ))}
    </View>
  );
}

const HALF_GAP = clubSpace.md / 2;

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -HALF_GAP },
  place: { padding: HALF_GAP },
});
