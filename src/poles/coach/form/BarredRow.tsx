import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { readableOn } from '@/design/colour';
import { spacing } from '@/design/tokens';
import { CoachText } from '@/kits/coach/components/CoachText';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';

type Props = PropsWithChildren<{ colour: string; name: string /** At the right of the name. */; figure?: string }>;

/** A player's name beside a thin bar, whose colour says how they are. */
export const BarredRow = ({ colour, name, figure, children }: Props) => (
  <View style={styles.row}>
    <View style={[styles.bar, { backgroundColor: colour }]} />
    <View style={styles.texts}>
      <View style={styles.heading}>
        <CoachText numberOfLines={2} style={styles.name}>
          {name}
        </CoachText>
        {figure && <CoachText style={styles.figure}>{figure}</CoachText>}
      </View>
      {children}
    </View>
  </View>
);

/** A word in the bar's colour, readable on a highlighted row too. */
export function TonedText({ colour, children }: { colour: string; children: string }) {
  const { elevated } = useCoachTokens();
  return (
    <CoachText variant="caption" style={[styles.toned, { color: readableOn(colour, elevated) }]}>
      {children}
    </CoachText>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.md, paddingVertical: spacing.sm },
  bar: { width: 4, borderRadius: 2 },
  texts: { flex: 1, gap: 2 },
  heading: { flexDirection: 'row', gap: spacing.sm },
  name: { flex: 1, fontWeight: '700' },
  figure: { fontWeight: '800', fontVariant: ['tabular-nums'] },
  toned: { fontWeight: '700' },
});
