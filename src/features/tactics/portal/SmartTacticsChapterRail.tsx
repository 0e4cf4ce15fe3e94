/*
 * Draws the tabs by which a coach or a player moves between the chapters of the tactics workspace.
 * With the coach's skin they are one scrolling row of pills. Otherwise a gradient shell holds the
 * main steps of the mode as segments, and a coach also gets a toggle that opens a second row with
 * the remaining chapters. The open chapter belongs to the parent: a tap reports an id through
 * `onChange`, and the highlight moves when `active` comes back changed. The rail itself remembers
 * just whether the second row is open.
 */
import { useEffect, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { Chip, ChipStrip } from '@/design/Chip';
import { choiceTraits } from '@/design/choiceTraits';
import { Icon } from '@/design/Icon';
import { KorvelGradient } from '@/design/KorvelGradient';
import { KorvelText } from '@/design/KorvelText';
import { PAGE_COLUMN } from '@/design/page/pageLayout';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { CoachText } from '@/kits/coach/components/CoachText';
import { coachChipContainerStyle, coachChipTextProps } from '@/kits/coach/components/coachChips';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { SMART_PITCH } from '@/kits/tactics/skin/smartTacticsTheme';
import { PressableSpring } from '@/motion/PressableSpring';
import {
  isSmartTacticsPrimaryChapter,
  SMART_TACTICS_CHAPTERS,
  SMART_TACTICS_MORE_CHAPTERS,
  SMART_TACTICS_PLAYER_PRIMARY_CHAPTERS,
  SMART_TACTICS_PRIMARY_CHAPTERS,
  type SmartTacticsChapter,
} from './chapterCatalog';

const DARK_INK = '#0B1A12';
/**
 * Keyed by `mode`, so that the shell can look up its gradient directly. A further mode needs its
 * own entry here.
 */
const SHELLS = { coach: ['#0B1A12', '#123524', '#0B1A12'], player: ['#0A1628', '#12304A', '#0A1628'] };
/**
 * `alpha` runs from 0 to 1: `white(0.72)` gives `rgba(255,255,255,0.72)`.
 */
const white = (alpha: number) => `rgba(255,255,255,${alpha})`;

interface Props {
  active: SmartTacticsChapter;
  onChange: (id: SmartTacticsChapter) => void;
  mode?: 'coach' | 'player';
  /** All chapters in one row of pills, for the coach's shell. */
  coachSkin?: boolean;
}

/**
 * A player gets the segments even with `coachSkin` set, because the pills list the coach's
 * chapters, among which 'inbox' and 'me' don't occur. Without a `mode` the rail is the coach's.
 */
export const SmartTacticsChapterRail = ({ mode = 'coach', coachSkin = false, ...rail }: Props) =>
  coachSkin && mode === 'coach' ? <PillRail {...rail} /> : <GameRail {...rail} mode={mode} />;

type RailProps = Pick<Props, 'active' | 'onChange'>;

function PillRail({ active, onChange }: RailProps) {
  const tokens = useCoachTokens();
  const strip = useRef<ScrollView>(null);
  // A saved plan, at the far end, opens the board.
  useEffect(() => {
    // The primary chapters lead the row, so offset 0 brings their pills back into view. After a
    // move from 'history', the eighth of nine pills, to 'board', the selected pill could otherwise
    // stay out of sight. For the other chapters the row stays where the coach has scrolled it.
    if (isSmartTacticsPrimaryChapter(active)) strip.current?.scrollTo({ x: 0 });
  }, [active]);
  return (
    <ChipStrip ref={strip} role="tablist" bounces={false} style={styles.strip} contentContainerStyle={PAGE_COLUMN}>
      {SMART_TACTICS_CHAPTERS.map(({ id, label }) => (
        <Chip
          key={id}
          role="tab"
          selected={id === active}
          onPress={() => onChange(id)}
          pillStyle={coachChipContainerStyle(id === active, tokens)}
        >
          <CoachText
            variant="caption"
            numberOfLines={1}
            {...coachChipTextProps(id === active)}
            style={styles.pillLabel}
          >
            {label}
          </CoachText>
        </Chip>
      ))}
    </ChipStrip>
  );
}

/**
 * The steps sit inside the dark shell and the coach's other chapters in a row below it. Both
 * report through the same `onChange`, but only a step also closes that row.
 */
function GameRail({ active, onChange, mode }: RailProps & { mode: 'coach' | 'player' }) {
  const isCoach = mode === 'coach';
  // Read at the first render only. A coach who arrives on 'video' finds the second row open, with
  // that chapter selected in it. If the parent moves to 'video' later, the row stays as it is, and
  // the brand line and the lit toggle tell where the coach is.
  const [isOpen, setOpen] = useState(isCoach && !isSmartTacticsPrimaryChapter(active));
  // Undefined for a player and for the coach's three steps. On 'live' it is that entry, and the
  // brand line ends with "· Direct".
  const tool = isCoach ? SMART_TACTICS_MORE_CHAPTERS.find(({ id }) => id === active) : undefined;
  const steps = isCoach ? SMART_TACTICS_PRIMARY_CHAPTERS : SMART_TACTICS_PLAYER_PRIMARY_CHAPTERS;
  // For the steps alone. `Tools` receives the plain `onChange`, so its row stays open while the
  // coach goes from one tool to the next.
  const open = (id: SmartTacticsChapter) => {
    setOpen(false);
    onChange(id);
  };
  return (
    <View style={[PAGE_COLUMN, styles.rail]}>
      <KorvelGradient colors={SHELLS[mode]} style={styles.shell}>
        <View style={styles.brand}>
          <View style={styles.dot} />
          <KorvelText style={[styles.small, styles.brandName]}>
            {isCoach ? 'Tactique IA' : 'Tactique IA · Joueur'}
          </KorvelText>
          {tool && <KorvelText style={[styles.small, styles.warm]}>{`· ${tool.label}`}</KorvelText>}
        </View>
        <View role="tablist" style={styles.track}>
          {steps.map(({ id, label, icon }) => {
            // While a tool is open no step matches, so no segment is lit and the toggle carries
            // the highlight instead.
            const isActive = id === active;
            return (
              <PressableSpring
                key={id}
                {...choiceTraits('tab', isActive, () => open(id))}
                scaleTo={0.97}
                haptic
                style={[styles.segment, isActive && styles.activeSegment]}
              >
                <Icon name={icon} size={15} color={isActive ? DARK_INK : white(0.72)} />
                <KorvelText
                  numberOfLines={1}
                  style={[styles.segmentLabel, { color: isActive ? DARK_INK : white(0.78) }]}
                >
                  {label}
                </KorvelText>
              </PressableSpring>
            );
          })}
        </View>
        {isCoach ? (
          <ToolsToggle isOpen={isOpen} isLit={isOpen || Boolean(tool)} onPress={() => setOpen(!isOpen)} />
        ) : (
          <KorvelText style={[styles.small, styles.readOnly]}>Lecture · pas de composition</KorvelText>
        )}
      </KorvelGradient>
      {isCoach && isOpen && <Tools active={active} onChange={onChange} />}
    </View>
  );
}

/**
 * `isLit` is wider than `isOpen`: with the row closed on 'prep', the pill stays warm to show that
 * the open chapter is behind it, while the icon and `aria-expanded` say that the row is closed.
 */
function ToolsToggle({ isOpen, isLit, onPress }: { isOpen: boolean; isLit: boolean; onPress: () => void }) {
  const { t } = useTranslation();
  const ink = isLit ? SMART_PITCH.warm : white(0.78);
  return (
    <PressableSpring
      accessibilityRole="button"
      aria-expanded={isOpen}
      scaleTo={0.97}
      haptic
      onPress={onPress}
      style={styles.toggle}
    >
      <View style={[styles.togglePill, isLit && styles.litToggle]}>
        <Icon name={isOpen ? 'chevron-up' : 'menu'} size={13} color={ink} />
        <KorvelText style={[styles.small, { color: ink }]}>{t('smartTactics.chapter.moreShort')}</KorvelText>
      </View>
    </PressableSpring>
  );
}

/**
 * This row lies outside the dark shell, so its idle chips take their colours from the theme
 * instead of the white tints that the segments use.
 */
function Tools({ active, onChange }: RailProps) {
  const { border, surface, textMuted } = useThemeColors();
  return (
    <ChipStrip role="tablist" bounces={false}>
      {SMART_TACTICS_MORE_CHAPTERS.map(({ id, label, icon }) => {
        const isActive = id === active;
        const ink = isActive ? SMART_PITCH.warm : textMuted;
        return (
          <Chip
            key={id}
            role="tab"
            selected={isActive}
            scaleTo={0.96}
            onPress={() => onChange(id)}
            pillStyle={[
              styles.tool,
              isActive
                ? { borderColor: SMART_PITCH.warm, backgroundColor: SMART_PITCH.warmSoft }
                : { borderColor: border, backgroundColor: surface },
            ]}
          >
            <Icon name={icon} size={13} color={ink} />
            <KorvelText variant="caption" style={[styles.toolLabel, { color: ink }]}>
              {label}
            </KorvelText>
          </Chip>
        );
      })}
    </ChipStrip>
  );
}

/**
 * Each segment has `flex: 1`, so the steps share the track equally: thirds for a coach, quarters
 * for a player. `flexShrink` on the label lets a long one give way beside its icon, where
 * `numberOfLines` cuts it to one line.
 */
const styles = StyleSheet.create({
  strip: { alignSelf: 'stretch' },
  pillLabel: { fontSize: 12, fontWeight: '800' },
  rail: { gap: spacing.xs },
  shell: {
    gap: spacing.sm,
    padding: spacing.sm,
    borderWidth: 1,
    borderColor: 'rgba(245,165,36,0.28)',
    borderRadius: radius.lg,
  },
  brand: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: spacing.xs },
  dot: { width: 7, height: 7, borderRadius: radius.pill, backgroundColor: SMART_PITCH.warm },
  small: { fontSize: 10, lineHeight: 14, fontWeight: '800' },
  brandName: { color: white(0.78), letterSpacing: 1, textTransform: 'uppercase' },
  warm: { color: SMART_PITCH.warm },
  readOnly: { color: white(0.7), textAlign: 'center' },
  // The target is taller than its pill, and overlaps the space around it.
  toggle: { alignSelf: 'center', justifyContent: 'center', minHeight: TOUCH_TARGET, marginVertical: -spacing.sm },
  togglePill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: spacing.sm,
    paddingVertical: 5,
    borderWidth: 1,
    borderColor: white(0.16),
    borderRadius: radius.pill,
    backgroundColor: white(0.06),
  },
  litToggle: { borderColor: SMART_PITCH.warm, backgroundColor: SMART_PITCH.warmSoft },
  track: { flexDirection: 'row', gap: 2, padding: 3, borderRadius: radius.md, backgroundColor: 'rgba(0,0,0,0.35)' },
  segment: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    minHeight: TOUCH_TARGET,
    borderRadius: radius.sm,
  },
  activeSegment: { backgroundColor: SMART_PITCH.warm },
  segmentLabel: { flexShrink: 1, fontSize: 12, lineHeight: 16, fontWeight: '800' },
  tool: { flexDirection: 'row', gap: 5 },
  toolLabel: { fontSize: 11, fontWeight: '700' },
});
