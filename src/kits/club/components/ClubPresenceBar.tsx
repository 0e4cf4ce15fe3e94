/*
 * Shows attendance as figures and as a bar below them, both from the same rounded percentage. The
 * component holds no state, and missing counts are taken as 0.
 */
import { View } from 'react-native';
import { clamp, round } from '@/core/numbers';
import { clubStyles } from '../look/clubStyles';
import { useClubTokens } from '../look/useClubTheme';
import { ClubText } from './ClubText';

export function ClubPresenceBar({ present = 0, total = 0 }: { present?: number; total?: number }) {
  const styles = stylesOf(useClubTokens());
  // A total of 0 gives 0% and not a division by zero. 18 of 24 gives 75%. 30 of 24 reads 125% in
  // the text, while the clamp below stops the bar at its full width.
  const percent = total > 0 ? round((present / total) * 100) : 0;
  return (
    <View style={styles.column}>
      <View style={styles.row}>
        <ClubText variant="caption" muted>
          Présence
        </ClubText>
        <ClubText variant="caption" style={styles.figures}>{`${present}/${total} · ${percent}%`}</ClubText>
      </View>
      <View style={styles.track}>
        <View style={[styles.fill, { width: `${clamp(percent, 0, 100)}%` }]} />
      </View>
    </View>
  );
}

const stylesOf = clubStyles(tokens => ({
  column: { gap: 6 },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  figures: { color: tokens.success, fontWeight: '700' },
  track: { height: 6, borderRadius: 3, backgroundColor: tokens.elevated },
  fill: { height: 6, borderRadius: 3, backgroundColor: tokens.success },
}));
