/** What the chapters of a player's profile are made of. */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { accentInk, withAlpha } from '@/design/colour';
import type { GradientStops } from '@/design/gradients';
import { Icon } from '@/design/Icon';
import type { IconName } from '@/design/iconNames';
import { DOWNWARD, KorvelGradient } from '@/design/KorvelGradient';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { JOUEUR_SITE } from '@/kits/player/look/joueurTokens';
import { PressableSpring } from '@/motion/PressableSpring';

/**
 * The colours that a panel takes from outside. The accent is required, while the wash may be left
 * out.
 */
export interface PanelLook {
  /** The player's own accent. */
  accent: string;
  /** From the page's identity. */
  wash?: GradientStops;
}

/**
 * Used when a panel is given no wash. The stops go from the lightest to the darkest.
 */
const NIGHT: GradientStops = ['#0B1220', '#07101C', '#05080F'];

interface PanelProps extends PanelLook {
  kicker: string;
  title: string;
  children: ReactNode;
}

/**
 * The gradient comes first so that the pill, title and children paint over it, and being
 * absolutely positioned it takes no room in the column. The accent appears in three strengths: at
 * 0.33 for the pill's border, in full for the dot, and through accentInk for the kicker, where it
 * has to be legible as text. The children are direct items of the panel, so its gap also spaces
 * them.
 */
export const PanelShell = ({ accent, wash = NIGHT, kicker, title, children }: PanelProps) => (
  <View style={styles.panel}>
    <KorvelGradient {...DOWNWARD} colors={wash} style={styles.wash} />
    <View style={[styles.pill, { borderColor: withAlpha(accent, 0.33) }]}>
      <View style={[styles.dot, { backgroundColor: accent }]} />
      <KorvelText variant="caption" style={[styles.kicker, { color: accentInk(accent) }]}>
        {kicker}
      </KorvelText>
    </View>
    <KorvelText variant="title" accessibilityRole="header" style={styles.title}>
      {title}
    </KorvelText>
    {children}
  </View>
);

/**
 * A framed section with its own small heading. It does not learn the accent from a surrounding
 * PanelShell, so the caller has to pass the same one to both for them to match.
 */
export const Block = ({ accent, label, children }: { accent: string; label: string; children: ReactNode }) => (
  <View style={[styles.block, { borderColor: withAlpha(accent, 0.2) }]}>
    <KorvelText variant="caption" style={[styles.label, { color: accentInk(accent) }]}>
      {label}
    </KorvelText>
    {children}
  </View>
);

interface TileProps {
  accent: string;
  icon: IconName;
  title: string;
  sub: string;
  onPress: () => void;
}

/**
 * The label joins title and sub with a comma, so the tile is announced as one button rather than
 * as separate texts. The arrow around onPress keeps the press event from reaching a callback that
 * is declared without parameters.
 */
export const ActionTile = ({ accent, icon, title, sub, onPress }: TileProps) => (
  <PressableSpring
    accessibilityRole="button"
    accessibilityLabel={`${title}, ${sub}`}
    scaleTo={0.97}
    haptic
    onPress={() => onPress()}
    style={[styles.tile, { borderColor: withAlpha(accent, 0.27) }]}
  >
    <View style={[styles.icon, { backgroundColor: withAlpha(accent, 0.13) }]}>
      <Icon name={icon} size={18} color={accentInk(accent)} />
    </View>
    <View style={styles.texts}>
      <KorvelText style={styles.tileTitle}>{title}</KorvelText>
      <KorvelText variant="caption" style={styles.muted}>
        {sub}
      </KorvelText>
    </View>
    <Icon name="chevron-forward" size={18} color={JOUEUR_SITE.muted} />
  </PressableSpring>
);

/**
 * The pill, block and tile have a border width here but no border colour, since that is mixed from
 * the accent at render. The wash ignores pointer events because it covers the whole panel, and the
 * panel's hidden overflow trims it to the rounded corners. In a tile, texts takes the remaining
 * width and so pushes the chevron to the far edge.
 */
const styles = StyleSheet.create({
  panel: {
    gap: spacing.md,
    padding: spacing.lg,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: 'rgba(148,163,184,0.18)',
    borderRadius: 20,
  },
  wash: { position: 'absolute', inset: 0, pointerEvents: 'none' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: spacing.sm,
    paddingVertical: 5,
    paddingHorizontal: spacing.md,
    backgroundColor: 'rgba(8,14,24,0.8)',
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  dot: { width: 7, height: 7, borderRadius: 4 },
  kicker: { fontSize: 10, lineHeight: 14, fontWeight: '900', letterSpacing: 2 },
  title: { fontSize: 28, lineHeight: 34, fontWeight: '800', letterSpacing: -0.7, color: JOUEUR_SITE.foreground },
  block: {
    gap: spacing.sm,
    padding: spacing.md,
    backgroundColor: 'rgba(10,16,28,0.92)',
    borderWidth: 1,
    borderRadius: 16,
  },
  label: { fontSize: 10, lineHeight: 14, fontWeight: '900', letterSpacing: 1.6 },
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 58,
    padding: spacing.md,
    backgroundColor: 'rgba(8,14,24,0.72)',
    borderWidth: 1,
    borderRadius: radius.md,
  },
  icon: { alignItems: 'center', justifyContent: 'center', width: 36, height: 36, borderRadius: radius.sm },
  texts: { flex: 1 },
  tileTitle: { fontSize: 14, lineHeight: 19, fontWeight: '800', color: JOUEUR_SITE.foreground },
  muted: { color: JOUEUR_SITE.muted },
});
