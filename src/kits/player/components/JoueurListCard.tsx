/*
 * Draws a list entry as a card with a title and optional lines around it, followed by the caller's
 * children. The outer frame comes from `KitPressable`, so the card is a button only when `onPress`
 * is given. Colours and corner radius come from the player's theme.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { accentInk } from '@/design/colour';
import { useJoueurTheme } from '@/design/joueurSession';
import { DOWNWARD, KorvelGradient } from '@/design/KorvelGradient';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { JOUEUR_SURFACES } from '../look/joueurTokens';
import { type KitFrame, KitPressable } from './KitPressable';

export interface JoueurListCardProps extends KitFrame {
  kicker?: string;
  title: string;
  subtitle?: string;
  /** At the right end of the top line. */
  meta?: string;
  /**
   * The stripe down the left edge, shown unless this is false.
   */
  accentBar?: boolean;
  children?: ReactNode;
}

/**
 * Fades from faint white to the same white at zero alpha, so the sheen ends without a visible
 * edge.
 */
const SHINE = ['rgba(255,255,255,0.04)', 'rgba(255,255,255,0)'];

export function JoueurListCard(props: JoueurListCardProps) {
  const { kicker, title, subtitle, meta, accentBar = true, onPress, style, children } = props;
  const { accent, border, cardRadius, ink, inkMuted } = useJoueurTheme();
  // Order matters twice here. The sheen and the bar come first, so the texts are drawn over them,
  // and the caller's `style` comes last, so it can override the card's own look. With only a
  // `meta`, the empty kicker text still takes its place, and `space-between` keeps the `meta` at
  // the right.
  return (
    <KitPressable
      onPress={onPress}
      style={[styles.card, { borderColor: border, borderRadius: cardRadius }, accentBar && styles.barred, style]}
    >
      <KorvelGradient colors={SHINE} {...DOWNWARD} style={styles.shine} />
      {accentBar && <View style={[styles.bar, { backgroundColor: accent }]} />}
      {(kicker || meta) && (
        <View style={styles.top}>
          <KorvelText variant="caption" style={[styles.kicker, { color: accentInk(accent) }]}>
            {kicker}
          </KorvelText>
          {meta ? (
            <KorvelText variant="caption" style={{ color: inkMuted }}>
              {meta}
            </KorvelText>
          ) : null}
        </View>
      )}
      <KorvelText variant="section" numberOfLines={2} style={{ color: ink }}>
        {title}
      </KorvelText>
      {subtitle ? (
        <KorvelText variant="caption" numberOfLines={2} style={{ color: inkMuted }}>
          {subtitle}
        </KorvelText>
      ) : null}
      {children}
    </KitPressable>
  );
}

/**
 * The bar is 3 wide and `barred` adds the same 3 to the left padding, so the gap between bar and
 * text equals the padding without a bar. Change both together.
 */
const styles = StyleSheet.create({
  card: {
    gap: 2,
    padding: spacing.lg,
    overflow: 'hidden',
    backgroundColor: JOUEUR_SURFACES.card,
    borderWidth: StyleSheet.hairlineWidth,
  },
  barred: { paddingLeft: spacing.lg + 3 },
  bar: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 3 },
  shine: { position: 'absolute', top: 0, right: 0, left: 0, height: 24, pointerEvents: 'none' },
  top: { flexDirection: 'row', justifyContent: 'space-between', gap: spacing.sm },
  kicker: { fontWeight: '900', letterSpacing: 1.4, textTransform: 'uppercase' },
});
