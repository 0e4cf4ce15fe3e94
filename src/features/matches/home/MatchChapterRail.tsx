/*
 * Draws the row of chapter names above the match pages, as ruled tabs or, in game mode, as pills.
 * The rail keeps no selection itself: the active chapter comes in as a prop, a press goes out
 * through onSelect, and the highlight moves once the parent passes the new chapter back. The
 * catalog decides which tabs exist, and badges are matched to them by chapter id. A hook supplies
 * the scrolling props and takes each tab's layout to keep the active one centred.
 */
import { ScrollView, StyleSheet, View, type ViewProps } from 'react-native';
import { getJoueurMatchChapters, getMatchChapters, type MatchChapterId } from '@/design/chapters/chapters';
import { useCentredTab } from '@/design/chapters/useCentredTab';
import { choiceTraits } from '@/design/choiceTraits';
import { flatten, readableInk, readableOn } from '@/design/colour';
import { FOCUS_RING_INSIDE } from '@/design/focusRing';
import { KorvelText } from '@/design/KorvelText';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { useTranslation } from '@/i18n/LocaleProvider';
import { useMatchSkinTokens } from '@/kits/match/matchSkin';
import { korvelHaptics } from '@/motion/haptics';
import { PressableSpring } from '@/motion/PressableSpring';

const PILL_BORDER = '#2A2A38';

export interface MatchRailLook {
  amicauxBadge?: number;
  convocationsBadge?: number;
  centreBadge?: string;
  /** The players' four chapters, as pills. */
  gameMode?: boolean;
}

interface TabProps extends Pick<ViewProps, 'onLayout'> {
  label: string;
  /**
   * Zero shows no badge, just like undefined. A number is drawn up to 9 and as "9+" from 10 on,
   * while a string such as "Direct" is drawn whole.
   */
  badge: number | string | undefined;
  isActive: boolean;
  isPill: boolean;
  onPress: () => void;
}

function Tab({ label, badge, isActive, isPill, onPress, onLayout }: TabProps) {
  const { accent, soft, surface, elevated, muted } = useMatchSkinTokens();
  const { background } = useThemeColors();
  // The skin's fills are flattened over the surface and the screen's background first, so that the
  // ink is chosen against one solid colour.
  const ground = flatten(isActive ? soft : surface, flatten(surface, background));
  const ink = isActive ? readableOn(accent, ground) : muted;
  const restingBadge = isPill ? surface : elevated;
  const badgeFill = isActive ? accent : restingBadge;
  // The border has the same width in both states and only its colour changes, so choosing a pill
  // doesn't shift its neighbours.
  const pill = { backgroundColor: isActive ? soft : surface, borderColor: isActive ? accent : PILL_BORDER };
  return (
    <PressableSpring
      {...choiceTraits('tab', isActive, onPress)}
      // Screen readers hear the whole count, where the badge stops at "9+".
      accessibilityLabel={badge ? `${label}, ${badge}` : label}
      scaleTo={0.97}
      onLayout={onLayout}
      style={styles.target}
    >
      <View style={[styles.face, isPill ? [styles.pill, pill] : [styles.tab, isActive && { backgroundColor: soft }]]}>
        <KorvelText
          variant="caption"
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.8}
          style={[styles.label, isPill && styles.pillLabel, { color: ink }]}
        >
          {label}
        </KorvelText>
        {badge ? (
          <View style={[styles.badge, { backgroundColor: badgeFill }]}>
            <KorvelText variant="caption" style={[styles.count, { color: readableInk(flatten(badgeFill, ground)) }]}>
              {typeof badge === 'number' && badge > 9 ? '9+' : badge}
            </KorvelText>
          </View>
        ) : null}
        {isActive && <View style={[styles.underline, { backgroundColor: ink }]} />}
      </View>
    </PressableSpring>
  );
}

interface Props extends MatchRailLook {
  active: MatchChapterId;
  onSelect: (chapter: MatchChapterId) => void;
}

/** The names of the chapters, in the catalog's order, which isn't that of the pages. */
export function MatchChapterRail(props: Props) {
  const { active, onSelect, amicauxBadge, convocationsBadge, centreBadge, gameMode = false } = props;
  const { t } = useTranslation();
  const { border } = useMatchSkinTokens();
  // The catalog for players is a different list, not a restyled one, so a chapter can exist in one
  // mode and be absent from the other.
  const chapters = gameMode ? getJoueurMatchChapters(t) : getMatchChapters(t);
  // The index is -1 when the active chapter isn't in this mode's catalog. No tab is highlighted
  // then.
  const { row, onLayoutOf } = useCentredTab(chapters.findIndex(({ id }) => id === active));
  // A chapter without an entry here has no badge, and an entry for a chapter outside the catalog
  // is simply not drawn.
  const badges: Partial<Record<MatchChapterId, number | string>> = {
    amicaux: amicauxBadge,
    convocations: convocationsBadge,
    centre: centreBadge,
  };

  function select(chapter: MatchChapterId): void {
    // A press on the active tab gives neither a vibration nor a call to onSelect.
    if (chapter === active) return;
    korvelHaptics.tabSwitch();
    onSelect(chapter);
  }

  // The index given to onLayoutOf counts in the same array as the active index above, and the two
  // must stay in step for the right tab to be centred. Pills carry the full label. Plain tabs
  // prefer the short one and fall back to the full label where the catalog has none.
  return (
    <View style={!gameMode && [styles.ruled, { borderColor: border }]}>
      <ScrollView {...row} bounces={false} contentContainerStyle={[styles.row, gameMode && styles.pills]}>
        {chapters.map(({ id, label, shortLabel = label }, index) => (
          <Tab
            key={id}
            label={gameMode ? label : shortLabel}
            badge={badges[id]}
            isActive={id === active}
            isPill={gameMode}
            onPress={() => select(id)}
            onLayout={onLayoutOf(index)}
          />
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * The pressable keeps the height of a touch target even where the pill inside is only 36 high; its
 * radius of 18 is half of that, which rounds the ends. The row grows to the rail's width to centre
 * a few tabs, and scrolls when they need more. The underline is positioned absolutely, so it takes
 * no room, and its side insets equal the face's padding.
 */
const styles = StyleSheet.create({
  ruled: { borderBottomWidth: StyleSheet.hairlineWidth },
  row: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: spacing.sm },
  pills: { gap: spacing.xs, paddingHorizontal: spacing.md },
  target: { ...FOCUS_RING_INSIDE, justifyContent: 'center', minHeight: TOUCH_TARGET },
  face: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs, paddingHorizontal: spacing.md },
  tab: { minHeight: TOUCH_TARGET },
  pill: { minHeight: 36, borderWidth: 1, borderRadius: 18 },
  label: { fontSize: 12, fontWeight: '800' },
  pillLabel: { fontSize: 11 },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 18,
    minHeight: 16,
    paddingHorizontal: 3,
    borderRadius: 2,
  },
  count: { fontSize: 9, lineHeight: 12, fontWeight: '800' },
  underline: { position: 'absolute', right: spacing.md, bottom: 0, left: spacing.md, height: 2 },
});
