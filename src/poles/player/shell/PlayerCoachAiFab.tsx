/*
 * Draws a round floating button and the sheet that it opens, which holds the AI coach's chat. One
 * boolean drives the sheet: the button sets it, and the modal shell, the "Fermer" button and the
 * chat itself clear it through the same `close`. The button's height above the bottom edge is
 * worked out from the tab layout and the safe area, unless the caller gives an offset.
 */
import { useState } from 'react';
import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { readableInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { isDesktopWideLayout, TAB_BAR_CONTENT_INSET } from '@/design/page/layoutInsets';
import { PAGE_COLUMN, useIsLowWindow } from '@/design/page/pageLayout';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { AnimatedModalShell } from '@/design/windows/AnimatedModalShell';
import { PlayerCoachAiChat } from '@/features/assistants/PlayerCoachAiChat';
import { PressableSpring } from '@/motion/PressableSpring';

const TITLE = 'Coach IA';

/** The button of the AI coach, over whichever tab is shown, and its sheet. */
export function PlayerCoachAiFab({ bottomOffset }: { bottomOffset?: number }) {
  // This state lives and dies with the component. When `JoueurShellExtras` stops rendering it, for
  // instance because a form is shown, an open sheet goes too, and it is closed when the button
  // returns.
  const [isOpen, setOpen] = useState(false);
  const { accent, accentGlow, bg } = usePlayerThemeColors();
  const { bottom } = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const isLow = useIsLowWindow();
  // A wide browser window has its tabs at the side.
  const hasRail = Platform.OS === 'web' && isDesktopWideLayout(width);
  // With a bottom inset of 34, a window with a rail gets 34 plus `spacing.md`; any other adds the
  // tab bar's inset. A given `bottomOffset` replaces this whole sum, safe area included, and 0
  // counts as given.
  const aboveBar = (hasRail ? 0 : TAB_BAR_CONTENT_INSET) + bottom + spacing.md;
  const close = () => setOpen(false);
  return (
    <>
      <View style={[styles.place, { bottom: bottomOffset ?? aboveBar }]}>
        <PressableSpring
          testID="player-coach-ai-fab"
          accessibilityRole="button"
          accessibilityLabel="Demander à mon Coach IA"
          scaleTo={0.97}
          haptic
          onPress={() => setOpen(true)}
          style={[styles.button, { backgroundColor: accent, boxShadow: `0 6px 18px ${accentGlow}` }]}
        >
          <Icon name="star-four-points" size={22} color={readableInk(accent)} />
        </PressableSpring>
      </View>
      <AnimatedModalShell
        visible={isOpen}
        onClose={close}
        variant={isLow ? 'tall' : 'compact'}
        handleOnly
        sheetBackgroundColor={bg}
        accessibilityLabel={TITLE}
      >
        <View style={styles.head}>
          <KorvelText variant="title" accessibilityRole="header">
            {TITLE}
          </KorvelText>
          <PressableSpring accessibilityRole="button" onPress={close} style={[styles.close, { borderColor: accent }]}>
            <KorvelText variant="caption" accent style={styles.closeLabel}>
              Fermer
            </KorvelText>
          </PressableSpring>
        </View>
        <PlayerCoachAiChat onLeave={close} />
      </AnimatedModalShell>
    </>
  );
}

/**
 * `box-none` lets touches beside the button reach the tab below. The radius of 28 is half of the
 * 56 wide button, which makes it a circle.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', right: spacing.lg, zIndex: 40, pointerEvents: 'box-none' },
  button: { alignItems: 'center', justifyContent: 'center', width: 56, height: 56, borderRadius: 28 },
  head: { ...PAGE_COLUMN, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  close: {
    justifyContent: 'center',
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.lg,
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  closeLabel: { fontWeight: '800' },
});
