import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { spacing } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import { MatchLightPanel } from './MatchSectionCard';
import { MatchText } from './MatchText';
import { useMatchAccent, useMatchSkinTokens } from './matchSkin';

interface Props {
  status: string;
  /** Of the status and of the bar at the left edge. */
  colour: string;
  /** Before the status. */
  dot?: ReactNode;
  /** At the right of the status. */
  detail?: string;
  title: string;
  /** Lines without a text are left out. */
  captions: readonly (string | undefined)[];
  link: string;
  onPress: () => void;
}

/** A tournament, a season or a fixture in a list of the match area. */
export function EncounterCard({ status, colour, dot, detail, title, captions, link, onPress }: Props) {
  const { cardRadius } = useMatchSkinTokens();
  return (
    <PressableSpring
      accessibilityRole="button"
      haptic
      scaleTo={0.98}
      onPress={() => onPress()}
      style={{ borderRadius: cardRadius }}
    >
      <MatchLightPanel style={[styles.panel, { borderLeftColor: colour }]}>
        <View style={styles.topRow}>
          {dot}
          <MatchText variant="eyebrow" tone={colour} style={styles.status}>
            {status}
          </MatchText>
          <MatchText variant="caption" muted>
            {detail}
          </MatchText>
        </View>
        <MatchText variant="section" numberOfLines={2}>
          {title}
        </MatchText>
        {captions.map(
          caption =>
            caption && (
              <MatchText key={caption} variant="caption" muted>
                {caption}
              </MatchText>
            ),
        )}
        <MatchText variant="caption" tone={useMatchAccent()} style={styles.link}>
          {link}
        </MatchText>
      </MatchLightPanel>
    </PressableSpring>
  );
}

const styles = StyleSheet.create({
  panel: { borderLeftWidth: 3, paddingHorizontal: spacing.lg },
  topRow: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  status: { flex: 1, textTransform: 'uppercase' },
  link: { fontWeight: '800' },
});
