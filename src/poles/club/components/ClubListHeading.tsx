import { StyleSheet, View } from 'react-native';
import { ClubText } from '@/kits/club/components/ClubText';
import { clubSpace } from '@/kits/club/look/clubDesignSystem';

/** The heading of a list, with the number of its rows once that is known. */
export const ClubListHeading = ({ title, count }: { title: string; count?: number }) => (
  <View style={styles.row}>
    <ClubText variant="h3" accessibilityRole="header" style={styles.title}>
      {title}
    </ClubText>
    <ClubText muted style={styles.count}>
      {count}
    </ClubText>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'baseline', gap: clubSpace.sm, marginTop: clubSpace.sm },
  title: { flex: 1 },
  count: { fontWeight: '700' },
});
