/*
 * Draws the floating entry to a pole's help, in one of two forms chosen by `expanded`. The card
 * shows the title and a teaser, opens the help when tapped and has a separate button in its corner
 * to fold it; the small round button only opens the help. It keeps no state, so the parent must
 * change `expanded` when onCollapse is called. The exported sizes feed the styles at the end,
 * where touch targets are made larger than the marks they surround.
 */
import { StyleSheet, View } from 'react-native';
import { accentInk, withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { PressableSpring } from '@/motion/PressableSpring';
import { PoleHelpIcon } from './PoleHelpIcon';

/**
 * Padding of 10 and a border of 1 on each side come off this width, which leaves 198 for the title
 * and the teaser.
 */
export const WIDGET_CARD_WIDTH = 220;
/**
 * A minimum only: the card grows when larger text needs more height.
 */
export const WIDGET_CARD_MIN_HEIGHT = 60;
export const WIDGET_CARD_RADIUS = 16;
/**
 * Diameter of the visible round button, whose radius is half of this. The area that reacts to
 * touch is TOUCH_TARGET wide.
 */
export const WIDGET_MINI_SIZE = 36;
/**
 * Sets the round mark in the card and also the teaser's left margin. That margin adds the header's
 * gap to it, so the teaser starts right under the title.
 */
export const WIDGET_BRAND_PILL_SIZE = 24;
/**
 * Printed on the card, and read out as the label of both forms; on the card the teaser follows it.
 */
export const WIDGET_TITLE = 'Assistant Korvel';

interface Props {
  expanded: boolean;
  /**
   * Cut to one line on the card, but the accessibility label carries it whole.
   */
  teaser: string;
  usesBriefcaseIcon: boolean;
  onOpen: () => void;
  /**
   * Called from a button that is the card's sibling, not its child, so folding doesn't also open
   * the help. It comes after the card in the tree and so lies above it where they overlap.
   */
  onCollapse: () => void;
  /** From the bottom of the window. */
  bottom: number;
}

/** The help that floats over a pole's tabs: a card with its teaser, or a small button once somebody has folded it. */
export function PoleHelpWidget({ expanded, teaser, usesBriefcaseIcon, onOpen, onCollapse, bottom }: Props) {
  const colors = useThemeColors();
  // The icon's colour in both forms, derived from the brand colour and the current theme.
  const ink = accentInk(colors.brand, colors);
  return (
    <View style={[styles.place, { bottom }]}>
      <AnimatedEntrance kind="fadeUp">
        {expanded ? (
          <>
            <PressableSpring
              accessibilityRole="button"
              accessibilityLabel={`${WIDGET_TITLE}. ${teaser}`}
              haptic
              onPress={onOpen}
              style={[styles.card, { backgroundColor: colors.surface, borderColor: colors.borderMedium }]}
            >
              <View style={styles.head}>
                <View style={[styles.pill, { backgroundColor: colors.brandSoft }]}>
                  <PoleHelpIcon usesBriefcaseIcon={usesBriefcaseIcon} size={14} color={ink} />
                </View>
                <KorvelText variant="caption" style={[styles.title, { color: colors.text }]}>
                  {WIDGET_TITLE}
                </KorvelText>
              </View>
              <KorvelText variant="caption" muted numberOfLines={1} style={styles.teaser}>
                {teaser}
              </KorvelText>
            </PressableSpring>
            <PressableSpring
              accessibilityRole="button"
              accessibilityLabel="Réduire l’assistant"
              haptic
              onPress={onCollapse}
              style={styles.collapse}
            >
              <View style={[styles.collapseMark, { backgroundColor: colors.surfaceMuted }]}>
                <Icon name="chevron-down" size={12} color={colors.textMuted} />
              </View>
            </PressableSpring>
          </>
        ) : (
          <PressableSpring
            accessibilityRole="button"
            accessibilityLabel={WIDGET_TITLE}
            haptic
            onPress={onOpen}
            style={styles.miniTarget}
          >
            <View
              style={[styles.mini, { backgroundColor: colors.surface, borderColor: withAlpha(colors.brand, 0.35) }]}
            >
              <PoleHelpIcon usesBriefcaseIcon={usesBriefcaseIcon} size={18} color={ink} />
            </View>
          </PressableSpring>
        )}
      </AnimatedEntrance>
    </View>
  );
}

/**
 * How far the touch target reaches beyond the small button on each side. A target of 44, for
 * example, would give (44 - 36) / 2 = 4. Used as a negative margin, it makes the target take up
 * only 36 in the layout, so the visible circle, not its unseen rim, lines up with the right edge.
 */
const SPARE = (TOUCH_TARGET - WIDGET_MINI_SIZE) / 2;

/**
 * `box-none` on the outer view lets touches through wherever no button lies, so the tabs beneath
 * stay usable. The collapse target overhangs the card's corner by 4 and centres a mark of 22
 * within it; making that target larger would take more of the card away from onOpen.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', right: spacing.lg, zIndex: 40, pointerEvents: 'box-none' },
  card: {
    gap: 2,
    width: WIDGET_CARD_WIDTH,
    minHeight: WIDGET_CARD_MIN_HEIGHT,
    padding: 10,
    borderWidth: 1,
    borderRadius: WIDGET_CARD_RADIUS,
    boxShadow: '0 6px 18px rgba(0,0,0,0.35)',
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  pill: {
    alignItems: 'center',
    justifyContent: 'center',
    width: WIDGET_BRAND_PILL_SIZE,
    height: WIDGET_BRAND_PILL_SIZE,
    borderRadius: WIDGET_BRAND_PILL_SIZE / 2,
  },
  title: { fontWeight: '800' },
  teaser: { marginLeft: WIDGET_BRAND_PILL_SIZE + spacing.sm, fontSize: 12, lineHeight: 16 },
  // The mark is small, its target isn't.
  collapse: {
    position: 'absolute',
    top: -4,
    right: -4,
    alignItems: 'center',
    justifyContent: 'center',
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
  },
  collapseMark: { alignItems: 'center', justifyContent: 'center', width: 22, height: 22, borderRadius: 11 },
  miniTarget: {
    alignItems: 'center',
    justifyContent: 'center',
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
    margin: -SPARE,
    borderRadius: TOUCH_TARGET / 2,
  },
  mini: {
    alignItems: 'center',
    justifyContent: 'center',
    width: WIDGET_MINI_SIZE,
    height: WIDGET_MINI_SIZE,
    borderWidth: 1,
    borderRadius: WIDGET_MINI_SIZE / 2,
    boxShadow: '0 4px 12px rgba(0,0,0,0.35)',
  },
});
