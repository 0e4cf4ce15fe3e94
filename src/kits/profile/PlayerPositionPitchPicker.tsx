/*
 * Draws a football pitch and lays one selectable zone per player position over it. The positions
 * come from PLAYER_POSITIONS, and a zone is selected when its text equals the value passed in. A
 * tap sends that position to onChange; the selection moves once the parent passes the new value
 * back. While saving, a spinner shows beside the label and the zones are disabled.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { PLAYER_POSITIONS } from '@/core/spaces/footballCategories';
import { choiceTraits } from '@/design/choiceTraits';
import { accentInk, readableInk, withAlpha } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing, TOUCH_TARGET } from '@/design/tokens';
import { useAccent } from '@/design/useAccent';
import { useThemeColors } from '@/design/useThemedScreen';
import { PressableSpring } from '@/motion/PressableSpring';

/** In the order of `PLAYER_POSITIONS`, from the attack down to the goal. */
const SHORT_CODES = ['ATT', 'MIL', 'DEF', 'GB'];

/**
 * Even stripes are light and odd ones dark. They share the height equally: 260 less the two
 * borders leaves 258, or 43 points each.
 */
const STRIPES = [0, 1, 2, 3, 4, 5];

/** Made of boxes, so that it stretches to any width. */
const Markings = () => (
  <View aria-hidden style={StyleSheet.absoluteFill}>
    {STRIPES.map(stripe => (
      <View key={stripe} style={stripe % 2 ? styles.darkGrass : styles.lightGrass} />
    ))}
    <View style={[styles.chalk, styles.outline]}>
      <View style={[styles.chalk, styles.halfway]} />
      <View style={[styles.chalk, styles.circle]} />
      <View style={[styles.chalk, styles.penaltyArea]} />
      <View style={[styles.chalk, styles.goal]} />
    </View>
  </View>
);

/**
 * Position is both the visible name and the accessible one; code is the short form above it.
 */
interface ZoneProps {
  position: string;
  code: string;
  selected: boolean;
  disabled: boolean;
  onPress: () => void;
}

function Zone({ position, code, selected, disabled, onPress }: ZoneProps) {
  const accent = useAccent();
  // On the accent the ink is computed to stay readable, as the accent can vary. Unselected zones
  // have a fixed dark fill, so a fixed light ink will do.
  const ink = selected ? readableInk(accent) : '#E5E7EB';
  const look = selected
    ? { backgroundColor: accent, borderColor: accent }
    : { backgroundColor: 'rgba(3,20,12,0.72)', borderColor: 'rgba(255,255,255,0.22)' };
  // Disabled follows the spread traits, so it holds whatever they contain. Those traits carry the
  // radio role, the selected state and the press.
  return (
    <PressableSpring
      accessibilityLabel={position}
      {...choiceTraits('radio', selected, onPress)}
      disabled={disabled}
      haptic
      scaleTo={0.97}
      style={[styles.zone, look]}
    >
      <View style={styles.names}>
        <KorvelText style={[styles.code, { color: ink }]}>{code}</KorvelText>
        <KorvelText variant="caption" numberOfLines={1} style={{ color: ink }}>
          {position}
        </KorvelText>
      </View>
      {selected && (
        <>
          <View style={[styles.badge, { borderColor: accent }]}>
            <KorvelText style={styles.badgeText}>Vous</KorvelText>
          </View>
          <Icon name="checkmark-circle" variant="filled" size={18} color={ink} />
        </>
      )}
    </PressableSpring>
  );
}

/**
 * The value is compared exactly. A stored text that matches no position selects no zone but is
 * still shown under the pitch, so it isn't hidden from the player. An empty one shows the hint
 * instead.
 */
interface Props {
  /** The stored text, which may be none of the four. */
  value: string;
  /**
   * Also called for a tap on the zone already selected, unless the shared radio traits hold it
   * back; the picker itself doesn't compare.
   */
  onChange: (position: string) => void;
  label?: string;
  /** While nothing is chosen. */
  hint?: string;
  /**
   * Blocks the whole pitch, not just the zone tapped, so a second choice can't overtake the one
   * being saved.
   */
  saving?: boolean;
  /**
   * Lowers the pitch from 260 to 220 points; the zones keep their size and move closer together.
   */
  compact?: boolean;
}

/** The position on a drawn pitch. It keeps no state: the caller decides what a tap changes. */
export function PlayerPositionPitchPicker({
  value,
  onChange,
  label = 'Votre poste',
  hint = 'Appuyez sur votre zone pour définir votre poste.',
  saving = false,
  compact = false,
}: Props) {
  const colors = useThemeColors();
  // The accent adjusted to the theme's colours, for the spinner and the line below the pitch. The
  // zones use the plain accent as their fill.
  const accent = accentInk(useAccent(), colors);
  // The markings come before the zones, so the zones are painted over them. Short codes are
  // matched by place, so reordering the positions means reordering the codes; a position beyond
  // the codes gets an empty one.
  return (
    <View style={styles.block}>
      <View style={styles.head}>
        <KorvelText variant="eyebrow">{label}</KorvelText>
        {saving && <ActivityIndicator aria-label="Enregistrement" size="small" color={accent} />}
      </View>
      <View
        role="radiogroup"
        aria-label={label}
        style={[styles.pitch, { height: compact ? 220 : 260, borderColor: withAlpha('#FFFFFF', 0.35) }]}
      >
        <Markings />
        {PLAYER_POSITIONS.map((position, place) => (
          <Zone
            key={position}
            position={position}
            code={SHORT_CODES[place] ?? ''}
            selected={position === value}
            disabled={saving}
            onPress={() => onChange(position)}
          />
        ))}
      </View>
      {value ? (
        <KorvelText variant="caption" style={{ color: accent }}>{`Poste actuel : ${value}`}</KorvelText>
      ) : (
        <KorvelText variant="caption">{hint}</KorvelText>
      )}
    </View>
  );
}

/**
 * The pitch clips its stripes to the rounded corners. The centre circle starts at the middle and
 * is pulled back by 38, half of its 76, to be centred at any size. Percentages on both sides keep
 * the rest in proportion: 20% left and right leaves a penalty area 60% wide, 38% leaves a goal of
 * 24%. The badge is lifted by 9 to straddle the zone's upper edge, so the zone must not clip its
 * content.
 */
const styles = StyleSheet.create({
  block: { gap: spacing.sm },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, minHeight: 20 },
  pitch: {
    alignItems: 'center',
    justifyContent: 'space-evenly',
    overflow: 'hidden',
    backgroundColor: '#14532D',
    borderWidth: 1,
    borderRadius: radius.lg,
  },
  lightGrass: { flex: 1, backgroundColor: '#166534' },
  darkGrass: { flex: 1, backgroundColor: '#14532D' },
  chalk: { position: 'absolute', borderColor: 'rgba(255,255,255,0.45)', borderWidth: 1.5 },
  outline: { top: 8, right: 8, bottom: 8, left: 8, borderRadius: 4 },
  halfway: { top: '50%', right: 0, left: 0, borderWidth: 0, borderTopWidth: 1.5 },
  circle: { top: '50%', left: '50%', width: 76, height: 76, marginTop: -38, marginLeft: -38, borderRadius: 38 },
  penaltyArea: { right: '20%', bottom: -1, left: '20%', height: '26%' },
  goal: { right: '38%', bottom: -1, left: '38%', height: 5, backgroundColor: 'rgba(255,255,255,0.45)' },
  zone: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minWidth: 150,
    minHeight: TOUCH_TARGET,
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderRadius: radius.md,
  },
  names: { flex: 1, alignItems: 'center' },
  code: { fontSize: 13, lineHeight: 16, fontWeight: '900', letterSpacing: 0.6 },
  badge: {
    position: 'absolute',
    top: -9,
    left: spacing.sm,
    paddingHorizontal: 6,
    backgroundColor: '#0A0A0A',
    borderWidth: 1,
    borderRadius: radius.pill,
  },
  badgeText: { fontSize: 10, lineHeight: 14, fontWeight: '800', color: '#FFFFFF' },
});
