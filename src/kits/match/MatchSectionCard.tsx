/*
 * Draws the match area's cards: a bordered panel, and a card with a heading built on top of it.
 * The panel reads the current skin for its colours, corner radius and decoration, so callers pass
 * content and at most a style. The card reads the same skin once more, only to pick the size of
 * its kicker.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { boxShadow } from '@/design/boxShadow';
import { shadows, spacing } from '@/design/tokens';
import { MatchText } from './MatchText';
import { useMatchSkinTokens } from './matchSkin';

interface PanelProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/**
 * Later styles win, so the caller's `style` can override anything the skin sets. The player's skin
 * adds a shadow, the default skin widens the left border from a hairline to 2 in the accent, and
 * the coach's skin gets neither.
 */
export function MatchLightPanel({ children, style }: PanelProps) {
  const { accent, border, surface, cardRadius, joueurSkin, coachSkin } = useMatchSkinTokens();
  return (
    <View
      style={[
        styles.panel,
        { borderColor: border, backgroundColor: surface, borderRadius: cardRadius },
        joueurSkin && styles.raised,
        !joueurSkin && !coachSkin && { borderLeftWidth: 2, borderLeftColor: accent },
        style,
      ]}
    >
      {children}
    </View>
  );
}

interface CardProps extends PanelProps {
  kicker?: string;
  title: string;
  body?: string;
}

/**
 * An empty `kicker` or `body` is left out just like a missing one. The ternaries end in null
 * because `&&` would hand the empty string itself to a View, and React Native accepts strings only
 * inside a Text.
 */
export function MatchSectionCard({ kicker, title, body, children, style }: CardProps) {
  const { joueurSkin } = useMatchSkinTokens();
  return (
    <MatchLightPanel style={style}>
      {kicker ? (
        <MatchText variant="eyebrow" accent style={joueurSkin ? styles.joueurKicker : styles.kicker}>
          {kicker}
        </MatchText>
      ) : null}
      <MatchText variant="section" accessibilityRole="header" style={styles.title}>
        {title}
      </MatchText>
      {body ? (
        <MatchText variant="caption" muted>
          {body}
        </MatchText>
      ) : null}
      {children}
    </MatchLightPanel>
  );
}

const styles = StyleSheet.create({
  panel: { gap: spacing.xs, padding: spacing.md, borderWidth: StyleSheet.hairlineWidth },
  raised: boxShadow({ ...shadows.card, shadowOpacity: 0.2, shadowRadius: 8 }),
  kicker: { fontWeight: '800', letterSpacing: 2.4 },
  joueurKicker: { fontSize: 9, fontWeight: '800', letterSpacing: 2 },
  title: { fontWeight: '800', letterSpacing: -0.4 },
});
