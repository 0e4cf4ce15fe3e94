/*
 * Draws one calendar entry as a card of texts that opens as a whole, with an optional export
 * button laid over its top right corner. Card and button are siblings in a plain view, so a press
 * on the button does not also open the entry. The texts come ready from the caller; only the city
 * is joined on here, and no state is kept.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { FOCUS_RING_INSIDE } from '@/design/focusRing';
import { Icon } from '@/design/Icon';
import { spacing, TOUCH_TARGET } from '@/design/tokens';
import { EdgedCard } from '@/kits/match/EdgedCard';
import { MatchText } from '@/kits/match/MatchText';
import { useMatchSkinTokens } from '@/kits/match/matchSkin';
import { withCity } from './calendarItems';

interface Props {
  kindLabel: string;
  dateLabel: string;
  title: string;
  subtitle: string;
  /**
   * May be empty: the subtitle then stands alone, without the separating dot.
   */
  city: string;
  /**
   * Plain text inside the card, not a target of its own.
   */
  linkLabel: string;
  onPress: () => void;
  /**
   * Left out, both the button and the room kept for it in the top row disappear.
   */
  onExportCalendar?: () => void;
}

export function MatchCalendarCard(props: Props) {
  const { kindLabel, dateLabel, title, subtitle, city, linkLabel, onPress, onExportCalendar } = props;
  const { foreground } = useMatchSkinTokens();
  return (
    <View>
      <EdgedCard onPress={onPress}>
        <View style={[styles.topRow, onExportCalendar && styles.besideButton]}>
          <MatchText variant="eyebrow" accent numberOfLines={1} style={styles.kind}>
            {kindLabel}
          </MatchText>
          <MatchText variant="caption">{dateLabel}</MatchText>
        </View>
        <MatchText variant="section" numberOfLines={2}>
          {title}
        </MatchText>
        <MatchText variant="caption" muted numberOfLines={2}>
          {withCity(subtitle, city)}
        </MatchText>
        <MatchText variant="caption" accent style={styles.link}>
          {linkLabel}
        </MatchText>
      </EdgedCard>
      {/* A sibling on top of the card: nested inside it, a screen reader would miss the button and the card would take its key presses. */}
      {onExportCalendar && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Ajouter au calendrier"
          accessibilityHint={title}
          onPress={() => onExportCalendar()}
          style={({ pressed }) => [styles.button, pressed && styles.pressed]}
        >
          <Icon name="calendar" size={18} color={foreground} />
        </Pressable>
      )}
    </View>
  );
}

/**
 * The button reaches TOUCH_TARGET in from the right edge. `besideButton` pads the top row by that
 * width less `spacing.lg`, which counts on the card having that much side padding already; change
 * one and the date may slide under the icon. `kind` grows to push the date to the right and
 * shrinks when room is short.
 */
const styles = StyleSheet.create({
  // The date wraps to its own line rather than truncate the kind.
  topRow: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: spacing.sm },
  besideButton: { paddingRight: TOUCH_TARGET - spacing.lg },
  kind: { flexGrow: 1, flexShrink: 1 },
  link: { fontWeight: '800' },
  button: {
    ...FOCUS_RING_INSIDE,
    position: 'absolute',
    top: 0,
    right: 0,
    alignItems: 'center',
    justifyContent: 'center',
    width: TOUCH_TARGET,
    height: TOUCH_TARGET,
  },
  pressed: { opacity: 0.6 },
});
