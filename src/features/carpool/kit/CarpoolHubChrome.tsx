/*
 * Draws the top of the carpool hub: an introduction, the switch between modes and a reminder that
 * can be pressed. The current mode belongs to the caller; a press on a card reports the new one,
 * and the highlight moves when `mode` comes back changed. `CarpoolHubChrome` passes the bar's
 * props through to `CarpoolModeSwitcher`, which makes a card from each entry of `HUB_MODES`. The
 * three parts fade in one after the other by their index.
 */
import { Animated, StyleSheet, View } from 'react-native';
import { Icon } from '@/design/Icon';
import { useIsLowWindow } from '@/design/page/pageLayout';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useTranslation } from '@/i18n/LocaleProvider';
import { AnimatedEntrance } from '@/motion/AnimatedEntrance';
import { between } from '@/motion/between';
import { korvelHaptics } from '@/motion/haptics';
import { LivePulseDot } from '@/motion/LivePulseDot';
import { PressableSpring } from '@/motion/PressableSpring';
import { korvelMotion } from '@/motion/tokens';
import { useActiveProgress } from '@/motion/useActiveProgress';
import { useReducedMotion } from '@/motion/useReducedMotion';
import { useCarpoolThemedStyles, useCarpoolUi } from '../look/CarpoolUiProvider';
import { type CarpoolPalette, carpoolInks } from '../look/carpoolPalette';
import { CarpoolText } from './CarpoolText';
import { badgeText, HUB_MODES, type ModeBarProps } from './hubModes';

/**
 * Takes over the props of the mode bar, with `onChange` renamed because the head has a second
 * action, the reminder.
 */
interface Props extends Omit<ModeBarProps, 'onChange'> {
  subtitle: string;
  onModeChange: ModeBarProps['onChange'];
  /** How many of tomorrow's events the user has no ride to. */
  reminderCount?: number;
  /**
   * Without it the reminder stays hidden, whatever the count, since a press would lead nowhere.
   */
  onReminderPress?: () => void;
  /**
   * Hides the introduction alone; the modes and the reminder stay.
   */
  hideHero?: boolean;
}

/** The head of the hub: what it is for, its three modes, and tomorrow's events without a ride. */
export function CarpoolHubChrome(props: Props) {
  // What is left in `bar` are the props of the mode bar, handed on as they are. The count falls
  // back to 0, which shows no reminder.
  const { subtitle, onModeChange, reminderCount = 0, onReminderPress, hideHero = false, ...bar } = props;
  const { t } = useTranslation();
  const palette = useCarpoolUi();
  const styles = useCarpoolThemedStyles(stylesFor);
  // In a low window the introduction gives way, leaving the height to the modes and the lists
  // below.
  const isLow = useIsLowWindow();
  return (
    <View style={styles.chrome}>
      {!hideHero && !isLow && (
        <AnimatedEntrance kind="fadeUp" index={0} style={styles.hero}>
          <View style={styles.badge}>
            <Icon name="car" size={24} variant="filled" color={palette.onSignal} />
          </View>
          <View style={styles.heroTexts}>
            <CarpoolText variant="eyebrow" ink="signalDeep">
              {t('carpool.caption')}
            </CarpoolText>
            <CarpoolText variant="title" accessibilityRole="header">
              {t('carpool.title')}
            </CarpoolText>
            <CarpoolText variant="caption" ink="inkMuted">
              {subtitle}
            </CarpoolText>
          </View>
        </AnimatedEntrance>
      )}
      <AnimatedEntrance kind="fadeUp" index={1}>
        <CarpoolModeSwitcher {...bar} onChange={onModeChange} />
      </AnimatedEntrance>
      {reminderCount > 0 && onReminderPress && (
        <AnimatedEntrance kind="fadeUp" index={2}>
          <PressableSpring accessibilityRole="button" haptic onPress={() => onReminderPress()} style={styles.reminder}>
            <Icon name="warning" size={18} color={carpoolInks(palette).signalDeep} />
            <CarpoolText variant="caption" style={styles.reminderText}>
              {t('carpool.reminder.compact', { n: reminderCount })}
            </CarpoolText>
            <CarpoolText variant="caption" ink="signalDeep" style={styles.strong}>
              {t('carpool.reminder.compactCta')}
            </CarpoolText>
          </PressableSpring>
        </AnimatedEntrance>
      )}
    </View>
  );
}

/**
 * `mode` is taken out of the shared props because each card gets its own from `entry`. Comparing
 * the two here means that a card knows whether it is active but not which other one is.
 */
export const CarpoolModeSwitcher = ({ mode, ...bar }: ModeBarProps) => (
  <View style={layout.cards} accessibilityRole="tablist">
    {HUB_MODES.map(entry => (
      <ModeCard key={entry.mode} {...bar} {...entry} isActive={entry.mode === mode} />
    ))}
  </View>
);

/**
 * Derived from `HUB_MODES`, so a field added to its entries reaches the cards without a change
 * here.
 */
type ModeCardProps = Omit<ModeBarProps, 'mode'> & (typeof HUB_MODES)[number] & { isActive: boolean };

/**
 * The live dot belongs to the `trips` card alone. On the others an empty view takes its place: the
 * row spreads its children apart, and without a first child the badge would slip to the left.
 */
function ModeCard({ mode, icon, label, isActive, onChange, liveActive, badges }: ModeCardProps) {
  const { t } = useTranslation();
  const palette = useCarpoolUi();
  // Text takes its ink by name, but the icon needs the colour itself.
  const inks = carpoolInks(palette);
  const styles = useCarpoolThemedStyles(stylesFor);
  // Moves the active card up by 3 points and enlarges it by 1.5 percent. The transform sits on the
  // outer view, apart from the pressable and its own press effect.
  const lift = useActiveProgress(isActive, korvelMotion.spring.bouncy, useReducedMotion());
  // A mode without a badge text gets no pill. `badges` itself may be missing as well.
  const badge = badgeText(badges?.[mode]);
  return (
    <Animated.View
      style={[layout.slot, { transform: [{ translateY: between(lift, 0, -3) }, { scale: between(lift, 1, 1.015) }] }]}
    >
      <PressableSpring
        accessibilityRole="tab"
        aria-selected={isActive}
        accessibilityLabel={t(label)}
        onPress={() => {
          // Felt at once, before the caller switches the content. Pressing the active card also
          // gets here and reports its mode again.
          korvelHaptics.tabSwitch();
          onChange(mode);
        }}
        style={[styles.card, isActive && styles.active]}
      >
        <View style={layout.marks}>
          {mode === 'trips' && liveActive ? <LivePulseDot active color={palette.signal} /> : <View />}
          {badge && (
            <View style={styles.count}>
              <CarpoolText ink="onSignal" style={styles.countText}>
                {badge}
              </CarpoolText>
            </View>
          )}
        </View>
        <Icon name={icon} variant="filled" color={isActive ? inks.signalDeep : inks.inkMuted} />
        <CarpoolText
          variant="caption"
          ink={isActive ? 'ink' : 'inkMuted'}
          numberOfLines={2}
          adjustsFontSizeToFit
          minimumFontScale={0.8}
          style={styles.label}
        >
          {t(label)}
        </CarpoolText>
        {isActive && <View style={styles.bar} />}
      </PressableSpring>
    </Animated.View>
  );
}

/**
 * These styles use no colour, so they are created once instead of for each palette. The marks lie
 * over the card's upper edge, so a dot or badge coming or going doesn't move the icon and label.
 */
const layout = StyleSheet.create({
  cards: { flexDirection: 'row', gap: spacing.sm },
  slot: { flex: 1 },
  marks: {
    position: 'absolute',
    top: 6,
    right: 6,
    left: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
});

/**
 * `overflow: 'hidden'` on the card clips the bar at its lower edge to the rounded corners. The
 * minimum height of 72 keeps the cards even when a label takes one line instead of two.
 */
const stylesFor = (palette: CarpoolPalette) =>
  StyleSheet.create({
    chrome: { gap: spacing.md },
    hero: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    heroTexts: { flex: 1, gap: 2 },
    badge: {
      alignItems: 'center',
      justifyContent: 'center',
      width: 48,
      height: 48,
      borderRadius: 24,
      backgroundColor: palette.signal,
    },
    reminder: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      minHeight: TOUCH_TARGET,
      paddingHorizontal: spacing.md,
      borderWidth: 1,
      borderRadius: radius.md,
      borderColor: palette.fog,
      backgroundColor: palette.surface,
    },
    reminderText: { flex: 1 },
    strong: { fontWeight: '800' },
    card: {
      alignItems: 'center',
      justifyContent: 'center',
      gap: 4,
      minHeight: 72,
      padding: spacing.sm,
      overflow: 'hidden',
      borderWidth: 1,
      borderRadius: radius.md,
      borderColor: palette.fog,
      backgroundColor: palette.surface,
    },
    active: { borderColor: palette.signal },
    label: { fontWeight: '700', textAlign: 'center' },
    bar: { position: 'absolute', right: 0, bottom: 0, left: 0, height: 3, backgroundColor: palette.signal },
    count: { minWidth: 18, paddingHorizontal: 5, borderRadius: 9, backgroundColor: palette.signal },
    countText: { fontSize: 11, lineHeight: 18, fontWeight: '800', textAlign: 'center' },
  });
