/*
 * Lays the tokens of a line-up over the drawn markings, with optional controls around them. The
 * cells and the formation are turned into slots, each slot becomes one token, and presses go
 * straight back to the caller's handlers. The chosen directive is shared by the header's badge,
 * the markings and the selector, so the three agree. The only state kept here is a fallback
 * directive for callers that don't supply one. The card variant adds the formation picker and the
 * bench.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { directiveOf, type TacticalDirective } from '@/core/tactics/directives';
import { fillPitchSlots, type PitchSlot } from '@/core/tactics/pitchGeometry';
import type { BenchPlayer, StadiumCell } from '@/core/tactics/stadiumCells';
import { Chip, ChipStrip } from '@/design/Chip';
import { radius, spacing } from '@/design/tokens';
import { CoachText } from '@/kits/coach/components/CoachText';
import { coachChipContainerStyle, coachChipTextProps } from '@/kits/coach/components/coachChips';
import { useCoachTokens } from '@/kits/coach/look/useCoachTheme';
import { CoachPitchBench } from './CoachPitchBench';
import { CoachPitchToken } from './CoachPitchToken';
import { DirectiveSelector } from './DirectiveSelector';
import { PlenvistaPitchMarkings } from './PlenvistaPitchMarkings';

/**
 * Taken off the window's width before the cap: a window of 390 gives a pitch of 342, and one of
 * 430 would give 382 but stops at 360.
 */
const MARGINS = 48;
const MAX_WIDTH = 360;

export interface CoachPitchSurfaceProps {
  formation: string;
  /** By place, from the goal to the attack. */
  cells: readonly (StadiumCell | null)[];
  /** Taps are still reported, so that a player can be looked at. */
  readOnly?: boolean;
  /**
   * Lights this place whether it is filled or empty, also when the surface is read-only.
   */
  selectedSlotIndex?: number | null;
  /**
   * Lights the place of the player with this uid, wherever the formation puts him.
   */
  selectedUid?: string | null;
  /** A substitute who is about to come on. */
  pendingUid?: string | null;
  /**
   * Handed to the bench together with `pendingUid`, so it has no effect where the bench isn't
   * shown.
   */
  pendingBenchUid?: string | null;
  /** The line whose empty places stand out. */
  highlightLineIndex?: number | null;
  /**
   * Without it and without a long press handler, the tokens are plain views and empty places lose
   * their plus sign.
   */
  onSlotPress?: (slotIndex: number) => void;
  /** Only for a place with a player. */
  onSlotLongPress?: (slotIndex: number) => void;
  bench?: readonly BenchPlayer[];
  onBenchPress?: (uid: string) => void;
  /** Shows the picker, together with `onFormationChange`. */
  formations?: readonly string[];
  onFormationChange?: (formation: string) => void;
  /** Without it, the surface keeps the directive by itself. */
  directive?: TacticalDirective;
  /**
   * Replaces the surface's own setter. A caller that passes it must also feed the new value back
   * through `directive`, or the drawing stays as it was.
   */
  onDirectiveChange?: (directive: TacticalDirective) => void;
  showDirectivesSelector?: boolean;
  /** "embedded" has no card, bench or formations around the pitch. */
  variant?: 'card' | 'embedded';
  showHeader?: boolean;
  showBench?: boolean;
  /**
   * Wins over the width worked out from the window and isn't held to `MAX_WIDTH`, though the style
   * still stops it at the width of its parent.
   */
  pitchWidth?: number;
  headerTitle?: string;
}

/** A line-up on a pitch drawn to scale, in the coach's look. It reports taps, and its caller owns the line-up. */
export function CoachPlenvistaPitchSurface(props: CoachPitchSurfaceProps) {
  const { formation, cells, readOnly = false, bench = [], variant = 'card' } = props;
  const { showDirectivesSelector = true, showHeader = true, showBench = true } = props;
  const { surface, elevated, border } = useCoachTokens();
  const windowWidth = useWindowDimensions().width;
  const width = props.pitchWidth ?? Math.min(windowWidth - MARGINS, MAX_WIDTH);
  const [ownDirective, setOwnDirective] = useState<TacticalDirective>('none');
  // The caller's directive wins, and 'none' counts as a value: only an undefined or null one falls
  // back to the state.
  const directive = props.directive ?? ownDirective;
  const badge = directiveOf(directive)?.badge;
  const title = props.headerTitle ?? (readOnly ? 'Composition publiée' : 'Composition');
  // Both inputs are compared by identity, so a caller that builds a new `cells` array on each
  // render makes this run each time.
  const slots = useMemo(() => fillPitchSlots(cells, formation), [cells, formation]);
  const isCard = variant === 'card';

  const isHighlighted = ({ slotIndex, lineIndex, player }: PitchSlot & { player: StadiumCell | null }) =>
    slotIndex === props.selectedSlotIndex ||
    (player?.uid ? player.uid === props.selectedUid : !readOnly && lineIndex === props.highlightLineIndex);

  // Spreading `slot.player` hands its fields to the token one by one, which is what lets the
  // token's memo compare them; a null player spreads to nothing and leaves an empty place. The
  // handlers go through unwrapped for the same reason, so callers should keep them stable. The
  // markings come before the tokens, which are therefore painted on top.
  return (
    <View style={isCard ? [styles.card, { backgroundColor: surface, borderColor: border }] : styles.embedded}>
      {isCard && <FormationPicker {...props} />}
      <View style={[styles.frame, isCard && [styles.framed, { backgroundColor: elevated }]]}>
        {showHeader && (
          <CoachText variant="eyebrow" muted style={styles.header}>
            {[title, formation, badge].filter(Boolean).join(' · ')}
          </CoachText>
        )}
        <View style={[styles.pitch, { width }]}>
          <View style={StyleSheet.absoluteFill}>
            <PlenvistaPitchMarkings directive={directive} />
          </View>
          {slots.map(slot => (
            <CoachPitchToken
              key={slot.slotIndex}
              slotIndex={slot.slotIndex}
              x={slot.x}
              y={slot.y}
              {...slot.player}
              highlighted={isHighlighted(slot)}
              haptic={!readOnly}
              onPress={props.onSlotPress}
              onLongPress={readOnly ? undefined : props.onSlotLongPress}
            />
          ))}
        </View>
      </View>
      {showDirectivesSelector && (
        <DirectiveSelector directive={directive} onChange={props.onDirectiveChange ?? setOwnDirective} />
      )}
      {isCard && showBench && (
        <CoachPitchBench
          players={bench}
          pendingUids={[props.pendingUid ?? null, props.pendingBenchUid ?? null]}
          haptic={!readOnly}
          onPress={props.onBenchPress}
        />
      )}
    </View>
  );
}

type PickerProps = Pick<CoachPitchSurfaceProps, 'formation' | 'formations' | 'onFormationChange'>;

function FormationPicker({ formation: current, formations, onFormationChange }: PickerProps) {
  const tokens = useCoachTokens();
  // The picker needs both the list and the handler; with one missing, nothing is drawn.
  if (!formations || !onFormationChange) return null;
  return (
    <ChipStrip role="radiogroup" aria-label="Formation">
      {formations.map(formation => (
        <Chip
          key={formation}
          role="radio"
          selected={formation === current}
          onPress={() => onFormationChange(formation)}
          pillStyle={coachChipContainerStyle(formation === current, tokens)}
        >
          <CoachText variant="caption" {...coachChipTextProps(formation === current)}>
            {formation}
          </CoachText>
        </Chip>
      ))}
    </ChipStrip>
  );
}

/**
 * The tokens' percentages are taken from the `pitch` box, so its ratio has to stay that of a 68 by
 * 105 pitch. At a width of 342 it is about 528 high.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.sm, padding: spacing.md, borderWidth: StyleSheet.hairlineWidth, borderRadius: radius.lg },
  embedded: { alignItems: 'center', gap: spacing.sm },
  frame: { alignItems: 'center', gap: spacing.sm },
  framed: { paddingVertical: spacing.md, borderRadius: radius.md },
  header: { paddingHorizontal: spacing.sm, textAlign: 'center' },
  pitch: { maxWidth: '100%', aspectRatio: 68 / 105, overflow: 'hidden', borderRadius: 10 },
});
