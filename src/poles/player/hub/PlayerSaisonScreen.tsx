/*
 * Shows a player's season as one page with a two-way switch between performance and progression.
 * The chosen segment lives in the screen's state and goes down to the switch, which reports a
 * press back through `onChoose`. The body renders the matching page and unmounts the other one.
 * All of this sits inside ProgressStack, which hands down `open`; the progression page receives it
 * and can push a further screen over this one.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { choiceTraits } from '@/design/choiceTraits';
import { KorvelText } from '@/design/KorvelText';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { JoueurScreenChrome } from '@/kits/player/JoueurScreenChrome';
import { PlayerPerformanceScreen } from './PlayerPerformanceScreen';
import { PlayerProgressionScreen } from './PlayerProgressionScreen';
import { ProgressStack } from './ProgressStack';

type Segment = 'performance' | 'progression';

/**
 * The order of the pairs is the order of the tabs. The first half is the value kept in state, the
 * second the label on screen.
 */
const SEGMENTS: readonly [Segment, string][] = [
  ['performance', 'Performance'],
  ['progression', 'Progression'],
];

/** The season tab of a player. */
export function PlayerSaisonScreen() {
  // Held above ProgressStack, so the choice outlasts a screen that is pushed and closed again.
  const [segment, setSegment] = useState<Segment>('performance');
  return (
    <ProgressStack>
      {open => (
        <JoueurScreenChrome variant="page" kicker="Saison" title="Stats & progression">
          <SegmentSwitch chosen={segment} onChoose={setSegment} />
          <View style={styles.body}>
            {segment === 'performance' ? (
              <PlayerPerformanceScreen />
            ) : (
              <PlayerProgressionScreen embedded onOpen={open} />
            )}
          </View>
        </JoueurScreenChrome>
      )}
    </ProgressStack>
  );
}

/**
 * Keeps no state of its own: the highlight follows `chosen`, and a press shows only once the
 * parent has stored it.
 */
function SegmentSwitch({ chosen, onChoose }: { chosen: Segment; onChoose: (segment: Segment) => void }) {
  const { accent, accentSoft, border, surface, textMuted } = usePlayerThemeColors();
  return (
    <View role="tablist" aria-label="Saison" style={styles.segments}>
      {SEGMENTS.map(([segment, label]) => {
        const isChosen = segment === chosen;
        const look = isChosen
          ? { borderColor: accent, backgroundColor: accentSoft }
          : { borderColor: border, backgroundColor: surface };
        return (
          <Pressable
            key={segment}
            {...choiceTraits('tab', isChosen, () => onChoose(segment))}
            style={[styles.segment, look]}
          >
            <KorvelText variant="caption" accent={isChosen} style={[styles.label, !isChosen && { color: textMuted }]}>
              {label}
            </KorvelText>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1, minHeight: 0 },
  segments: { ...PAGE_COLUMN, flexDirection: 'row', gap: spacing.sm, paddingBottom: spacing.sm },
  segment: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    borderWidth: 1,
    borderRadius: radius.md,
  },
  label: { fontSize: 14, fontWeight: '800' },
});
