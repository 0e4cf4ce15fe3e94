/*
 * Shows a football pitch with one radio zone for each known position and reports a tap through
 * onChange. The caller owns the choice: value is compared with each position on render and nothing
 * is stored here, so the mark moves only once a new value comes in. While saving is set, the zones
 * are disabled and a spinner appears beside the label. The turf is a backdrop, drawn before the
 * zones so that they lie on top.
 */
import { useId } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { PLAYER_POSITIONS } from '@/core/spaces/footballCategories';
import { accentInk, readableInk } from '@/design/colour';
import { Icon } from '@/design/Icon';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { useAccent } from '@/design/useAccent';
import { PressableSpring } from '@/motion/PressableSpring';
import { Circle, Defs, Line, LinearGradient, Rect, Stop, Svg } from '@/platform/vector';

/**
 * The keys have to match the names in PLAYER_POSITIONS exactly, accents included. The type accepts
 * any string, so the compiler does not notice a missing one, and that zone would show its name
 * without a code.
 */
const CODES: Record<string, string> = { Attaquant: 'ATT', Milieu: 'MIL', Défenseur: 'DEF', Gardien: 'GB' };
/**
 * Indexes of the lighter bands. At 87 units apart they start at 0, 87 and 174, each 43 high, and
 * the last one ends at 217, leaving a darker band below it.
 */
const STRIPES = [0, 1, 2];

/**
 * Drawn in fixed units of 300 by 260, which SVG by default scales evenly and centres instead of
 * stretching. The turf, bands and halfway line therefore run from -400 to 700, far beyond the view
 * box, so that they still reach both sides of a wide pitch.
 */
function Turf() {
  // SVG finds a gradient by its id, on the web across the whole page, so each turf needs its own
  // to avoid clashing with another one.
  const id = useId();
  return (
    <View aria-hidden style={StyleSheet.absoluteFill}>
      <Svg width="100%" height="100%" viewBox="0 0 300 260">
        <Defs>
          <LinearGradient id={id} x1={0} y1={0} x2={0} y2={1}>
            <Stop offset={0} stopColor="#15803D" />
            <Stop offset={1} stopColor="#14532D" />
          </LinearGradient>
        </Defs>
        <Rect x={-400} y={0} width={1100} height={260} fill={`url(#${id})`} />
        {STRIPES.map(index => (
          <Rect key={index} x={-400} y={index * 87} width={1100} height={43} fill="#FFFFFF" fillOpacity={0.05} />
        ))}
        <Line x1={-400} y1={130} x2={700} y2={130} stroke="#FFFFFF" strokeOpacity={0.5} strokeWidth={1.5} />
        <Circle cx={150} cy={130} r={36} fill="none" stroke="#FFFFFF" strokeOpacity={0.5} strokeWidth={1.5} />
        <Rect
          x={80}
          y={206}
          width={140}
          height={54}
          fill="none"
          stroke="#FFFFFF"
          strokeOpacity={0.5}
          strokeWidth={1.5}
        />
        <Rect
          x={120}
          y={238}
          width={60}
          height={22}
          fill="none"
          stroke="#FFFFFF"
          strokeOpacity={0.5}
          strokeWidth={1.5}
        />
      </Svg>
    </View>
  );
}

interface Props {
  /** Empty without a position. */
  value: string;
  /**
   * Receives the full name from PLAYER_POSITIONS, not the short code, and is also called when the
   * current position is tapped again.
   */
  onChange: (position: string) => void;
  label?: string;
  /** Under the pitch while there is no position. */
  hint?: string;
  saving?: boolean;
  /**
   * Lowers the pitch from 260 to 220.
   */
  compact?: boolean;
}

/** A pitch on which a player taps their position. */
export function PlayerPositionPitchPicker(props: Props) {
  const { value, onChange, label = 'Votre poste', saving = false, compact = false } = props;
  const { hint = 'Appuyez sur votre zone pour définir votre poste.' } = props;
  const accent = useAccent();
  // For text and icon on a zone filled with the accent. The line below the pitch has no such fill
  // and uses accentInk instead.
  const ink = readableInk(accent);
  return (
    <View style={styles.picker}>
      <View style={styles.header}>
        <KorvelText variant="eyebrow">{label}</KorvelText>
        {saving && <ActivityIndicator aria-label="Enregistrement" size="small" color={accent} />}
      </View>
      <View role="radiogroup" aria-label={label} style={[styles.pitch, { height: compact ? 220 : 260 }]}>
        <Turf />
        {PLAYER_POSITIONS.map(position => {
          // An empty or unknown value equals no position, so no zone is filled.
          const isChosen = position === value;
          return (
            <PressableSpring
              key={position}
              role="radio"
              aria-checked={isChosen}
              accessibilityLabel={position}
              disabled={saving}
              scaleTo={0.97}
              haptic
              onPress={() => onChange(position)}
              style={[styles.zone, isChosen && { backgroundColor: accent, borderColor: '#FFFFFF' }]}
            >
              <KorvelText style={[styles.code, isChosen && { color: ink }]}>{CODES[position]}</KorvelText>
              <KorvelText variant="caption" numberOfLines={1} style={[styles.name, isChosen && { color: ink }]}>
                {position}
              </KorvelText>
              {isChosen && (
                <View style={styles.chosen}>
                  <KorvelText variant="caption" style={{ color: ink }}>
                    Vous
                  </KorvelText>
                  <Icon name="checkmark-circle" size={16} variant="filled" color={ink} />
                </View>
              )}
            </PressableSpring>
          );
        })}
      </View>
      <KorvelText variant="caption" style={value ? { color: accentInk(accent) } : undefined}>
        {value ? `Poste actuel : ${value}` : hint}
      </KorvelText>
    </View>
  );
}

/**
 * The pitch has a fixed height and spreads its zones evenly over it. Four zones at the minimum
 * height of 46 take 184, which still fits the compact pitch of 220; more or taller zones would
 * have to be checked against that, as the overflow is hidden.
 */
const styles = StyleSheet.create({
  picker: { gap: spacing.sm },
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  pitch: {
    alignItems: 'center',
    justifyContent: 'space-evenly',
    overflow: 'hidden',
    borderWidth: 2,
    borderColor: 'rgba(255,255,255,0.7)',
    borderRadius: radius.md,
  },
  zone: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    minWidth: 190,
    minHeight: 46,
    paddingHorizontal: spacing.lg,
    backgroundColor: 'rgba(4,18,10,0.78)',
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.25)',
    borderRadius: radius.pill,
  },
  code: { fontSize: 14, lineHeight: 18, fontWeight: '900', color: '#FFFFFF' },
  name: { flex: 1, color: '#FFFFFF' },
  chosen: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
