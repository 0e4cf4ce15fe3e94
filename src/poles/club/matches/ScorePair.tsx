/*
 * Sets the home and away figures side by side above the label VS, in a larger type for the hero.
 */
import { StyleSheet, View } from 'react-native';
import { ClubText } from '@/kits/club/components/ClubText';

interface Props {
  /** Undefined before the kick-off. */
  score: { home: number; away: number } | undefined;
  large?: boolean;
}

/**
 * The fallback uses ?? so that a 0 is kept as a figure: a goalless match shows 0 – 0, and only a
 * missing score shows dashes.
 */
export function ScorePair({ score, large = false }: Props) {
  const figures = large ? 'score' : 'h2';
  return (
    <View style={styles.column}>
      <View style={styles.row}>
        <ClubText variant={figures}>{score?.home ?? '—'}</ClubText>
        <ClubText variant={figures} muted>
          –
        </ClubText>
        <ClubText variant={figures}>{score?.away ?? '—'}</ClubText>
      </View>
      <ClubText variant="label" muted>
        VS
      </ClubText>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
