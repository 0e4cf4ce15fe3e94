/*
 * Gives event cards a common frame: a status line with the date, the title, a slot for the score,
 * a row of facts and a link text. The caller supplies the wording and the status colour, while the
 * date, title and formation are read from the event itself. The whole card is one button, and it
 * keeps no state.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import { spacing } from '@/design/tokens';
import { MatchLightPanel } from '@/kits/match/MatchSectionCard';
import { MatchText } from '@/kits/match/MatchText';
import { useMatchAccent, useMatchSkinTokens } from '@/kits/match/matchSkin';
import { PressableSpring } from '@/motion/PressableSpring';
import { formatCalendarDate } from '@/services/seasonCalendar';
import { groundOf } from './centreLook';

interface Props {
  event: TeamEvent;
  status: string;
  /**
   * Colours both the status text and the card's left edge, so the two cannot drift apart.
   */
  statusColour: string;
  /** Before the status. */
  dot?: ReactNode;
  /** Shown in place of the formation until there is a line-up. */
  withoutLineup: string;
  /** After the formation. */
  counts: readonly string[];
  /**
   * Text only; a press on it is a press on the card.
   */
  link: string;
  onPress: () => void;
  /** The score. */
  children: ReactNode;
}

/** What the featured card and the cards of the lists have in common. */
export function EventCardFrame(props: Props) {
  // `counts` entries serve as their own React keys, so the strings must differ within one card.
  const { event, status, statusColour, dot, withoutLineup, counts, link, onPress, children } = props;
  const skin = useMatchSkinTokens();
  const accent = useMatchAccent();
  // Undefined without a line-up. An empty formation is handled the same way: `withoutLineup` is
  // shown, muted and in normal weight, while a real formation such as "4-3-3" is bold and in the
  // accent colour.
  const formation = event.lineup?.formation;
  // The radius is set on the pressable as well as the panel's own look, so that the pressed
  // surface follows the skin's corners.
  return (
    <PressableSpring
      accessibilityRole="button"
      haptic
      onPress={() => onPress()}
      style={{ borderRadius: skin.cardRadius }}
    >
      <MatchLightPanel style={[styles.panel, { backgroundColor: groundOf(skin), borderLeftColor: statusColour }]}>
        <View style={styles.topRow}>
          {dot}
          <MatchText variant="eyebrow" tone={statusColour} style={styles.status}>
            {status}
          </MatchText>
          <MatchText variant="caption" muted>
            {formatCalendarDate(event.starts_at)}
          </MatchText>
        </View>
        <MatchText variant="section" numberOfLines={3}>
          {event.title}
        </MatchText>
        {children}
        <View style={styles.facts}>
          <MatchText variant="caption" muted tone={formation ? accent : undefined} style={!!formation && styles.strong}>
            {formation || withoutLineup}
          </MatchText>
          {counts.map(count => (
            <MatchText key={count} variant="caption" muted>
              {count}
            </MatchText>
          ))}
        </View>
        <MatchText variant="caption" tone={accent} style={styles.strong}>
          {link}
        </MatchText>
      </MatchLightPanel>
    </PressableSpring>
  );
}

/**
 * `status` takes the width left over, which pushes the date to the right edge. `facts` wraps, so
 * many counts run onto a second line instead of being squeezed. The panel sets only the width of
 * its left edge, as the colour changes with the status.
 */
const styles = StyleSheet.create({
  panel: { gap: spacing.sm, paddingHorizontal: spacing.lg, borderLeftWidth: 3 },
  topRow: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  status: { flex: 1 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.md },
  strong: { fontWeight: '800' },
});
