/** The controls above and below the universes. */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { readableInk, withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { PressableSpring } from '@/motion/PressableSpring';
import { fetchOrTell } from '@/navigation/fetchOrTell';
import { lateComponent } from '@/navigation/lateComponent';
import {
  BUTTON_YELLOW,
  type ShowcasePole,
  universeEnterCtaLabel,
  universeFill,
  universePoleDisplayName,
} from './universes';

// The choice itself needs none of its texts.
const guide = lateComponent(async () => (await import('./UniverseGuideModal')).UniverseGuideModal);

interface TopBarProps {
  title: string;
  /** In a wide window, the universe that is shown. */
  subtitle?: string;
  /**
   * Decides which pill the bar shows: the one that skips the tour or the one that closes.
   */
  touring: boolean;
  interactionLocked: boolean;
  onSkip: () => void;
  onDismiss?: () => void;
}

/**
 * The pressable is at least `TOUCH_TARGET` high while the visible pill inside stays slimmer, so
 * the finger gets more room than the eye sees.
 */
const Pill = ({ label, disabled, onPress }: { label: string; disabled?: boolean; onPress: () => void }) => (
  <PressableSpring accessibilityRole="button" disabled={disabled} onPress={onPress} style={styles.pillTarget}>
    <View style={styles.pill}>
      <KorvelText variant="caption" style={styles.white}>
        {label}
      </KorvelText>
    </View>
  </PressableSpring>
);

/**
 * Shows one pill at most. During the tour it is "Passer", even if the page could be closed, and
 * `interactionLocked` doesn't disable it. Afterwards "Fermer" takes its place, provided there is
 * an `onDismiss`, and it does obey the lock.
 */
export const UniverseTopBar = ({ title, subtitle, touring, interactionLocked, onSkip, onDismiss }: TopBarProps) => (
  <View style={styles.top}>
    <View style={styles.titles}>
      <KorvelText variant="section" role="heading" style={styles.white}>
        {title}
      </KorvelText>
      {subtitle && (
        <KorvelText variant="caption" style={styles.muted}>
          {subtitle}
        </KorvelText>
      )}
    </View>
    {touring && <Pill label="Passer" onPress={onSkip} />}
    {!touring && onDismiss && <Pill label="Fermer" disabled={interactionLocked} onPress={onDismiss} />}
  </View>
);

interface ControlsProps {
  lines: readonly ShowcasePole[];
  /**
   * Position in `lines` of the universe that the enter button is for.
   */
  activeIndex: number;
  interactionLocked: boolean;
  /**
   * The host is entering a universe: the enter button dims, reports itself busy and takes no
   * press.
   */
  confirming: boolean;
  hidePagerDots: boolean;
  /** A finger is on the button that chooses. */
  onTouch: () => void;
  onChoose: (pole: ShowcasePole) => void;
  onJumpToIndex: (index: number) => void;
}

/**
 * Works for whichever universe is active: the dots and the guide only ask for another page through
 * `onJumpToIndex`, and the enter button alone calls `onChoose`. The one state kept here is whether
 * the guide is open. Both hooks stand before the early return, since React needs them to run in
 * the same order on each render.
 */
export function UniversePageControls(props: ControlsProps) {
  const { lines, activeIndex, interactionLocked, confirming, hidePagerDots, onTouch, onChoose, onJumpToIndex } = props;
  const [isGuideOpen, setGuideOpen] = useState(false);
  // `Component` can be undefined until the guide's module has arrived, so the modal at the end is
  // rendered conditionally.
  const { Component: UniverseGuideModal } = guide.useArrival(true);
  // An index outside the list falls back to the first universe; an empty list leaves nothing to
  // control, and nothing is drawn.
  const active = lines[activeIndex] ?? lines[0];
  if (!active) return null;
  const fill = universeFill(active);
  const ink = readableInk(fill);
  // Applies to the enter button. The dots look at `interactionLocked` alone, so `confirming` by
  // itself doesn't disable them.
  const isBusy = interactionLocked || confirming;
  return (
    <View style={styles.controls}>
      {!hidePagerDots && lines.length > 1 && (
        <View role="tablist" aria-label="Univers" style={styles.dots}>
          {lines.map((pole, index) => {
            // The active dot stretches into a bar: `bar` comes later in the style array, so its
            // width of 24 replaces the 7 of `dot`.
            const isActive = index === activeIndex;
            return (
              <PressableSpring
                key={pole}
                accessibilityRole="tab"
                accessibilityLabel={universePoleDisplayName(pole)}
                aria-selected={isActive}
                disabled={interactionLocked}
                onPress={() => onJumpToIndex(index)}
                style={styles.dotTarget}
              >
                <View style={[styles.dot, isActive && [styles.bar, { backgroundColor: fill }]]} />
              </PressableSpring>
            );
          })}
        </View>
      )}
      <PressableSpring
        accessibilityRole="button"
        accessibilityLabel={universeEnterCtaLabel(active)}
        aria-busy={confirming}
        disabled={isBusy}
        haptic
        scaleTo={0.97}
        onPressIn={onTouch}
        onPress={() => onChoose(active)}
        style={[styles.enter, { backgroundColor: fill }, confirming && styles.confirming]}
      >
        <KorvelText variant="section" numberOfLines={1} style={{ color: ink }}>
          {universeEnterCtaLabel(active)}
        </KorvelText>
        <Icon name="chevron-forward" size={20} color={ink} />
      </PressableSpring>
      <PressableSpring
        accessibilityRole="button"
        accessibilityLabel="Trouver mon pôle avec le Quiz Express"
        haptic
        scaleTo={0.97}
        onPress={async () => {
          // Waits for the guide's module before opening. If the answer is falsy the flag stays
          // false, and a later press can try again.
          if (await fetchOrTell(guide)) setGuideOpen(true);
        }}
        style={styles.guide}
      >
        <View style={styles.badge}>
          <KorvelText variant="eyebrow" style={styles.onYellow}>
            QUIZ EXPRESS
          </KorvelText>
        </View>
        <KorvelText variant="caption" style={styles.guideText}>
          Quel pôle choisir ? Guide 10s
        </KorvelText>
        <Icon name="chevron-forward" size={14} color={BUTTON_YELLOW} />
      </PressableSpring>
      {UniverseGuideModal && (
        <UniverseGuideModal
          poles={lines}
          visible={isGuideOpen}
          onClose={() => setGuideOpen(false)}
          onSelectPole={pole => {
            // The guide answers with a universe, while the pager turns by position. The selection
            // only brings that page to the front; the person still has to press the enter button.
            // The check keeps -1, for a universe not in `lines`, from being taken as a page.
            const index = lines.indexOf(pole);
            if (index >= 0) onJumpToIndex(index);
          }}
        />
      )}
    </View>
  );
}

/**
 * `controls` sets its `maxWidth` after the spread, so that 480 wins over any width limit in
 * `PAGE_COLUMN`. Dot targets ask for 36 each but may shrink: ten of them want 360, and in a row of
 * 300 they narrow to 30, keeping their full height for the finger.
 */
const styles = StyleSheet.create({
  top: { ...PAGE_COLUMN, flexDirection: 'row', alignItems: 'center', minHeight: 56, gap: spacing.md },
  titles: { flex: 1, minWidth: 0 },
  white: { color: '#FFFFFF' },
  muted: { color: '#B5BAC2' },
  pillTarget: { justifyContent: 'center', minHeight: TOUCH_TARGET },
  pill: {
    paddingHorizontal: spacing.md,
    paddingVertical: 6,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.2)',
    borderRadius: radius.pill,
    backgroundColor: 'rgba(255,255,255,0.08)',
  },
  controls: { ...PAGE_COLUMN, maxWidth: 480, gap: spacing.sm, paddingBottom: spacing.md },
  dots: { flexDirection: 'row', justifyContent: 'center' },
  dotTarget: { flexShrink: 1, alignItems: 'center', justifyContent: 'center', width: 36, height: TOUCH_TARGET },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: 'rgba(255,255,255,0.3)' },
  bar: { width: 24 },
  enter: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.sm,
    minHeight: 54,
    paddingHorizontal: spacing.lg,
    borderRadius: radius.pill,
  },
  confirming: { opacity: 0.88 },
  guide: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: spacing.sm,
    maxWidth: '100%',
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderColor: withAlpha(BUTTON_YELLOW, 0.35),
    borderRadius: radius.pill,
    backgroundColor: withAlpha(BUTTON_YELLOW, 0.08),
  },
  badge: { paddingHorizontal: 6, paddingVertical: 1, borderRadius: radius.pill, backgroundColor: BUTTON_YELLOW },
  onYellow: { color: '#07100C' },
  guideText: { flexShrink: 1, color: '#FFFFFF' },
});
