/*
 * Draws a card for one match: its title, its date and place, and a pill that tells the player
 * whether they are selected. Everything comes in through the props, and only the accent colour is
 * taken from the theme. The caller works out the wording and the flag, so both must describe the
 * same line-up.
 */
import { StyleSheet, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import { withAlpha } from '@/design/colour';
import { useJoueurTheme } from '@/design/joueurSession';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { JoueurSectionCard } from '@/kits/player/components/JoueurSectionCard';
import { formatCalendarDate } from '@/services/seasonCalendar';

interface Props {
  match: TeamEvent;
  /** Whether the player is in the eleven, in a word. */
  selection: string;
  /** The player has a place in it. */
  isSelected: boolean;
  /**
   * When missing or empty, nothing is drawn beside the pill.
   */
  position?: string;
}

/** The player's next match. */
export function MatchBriefing({ match, selection, isSelected, position }: Props) {
  const { accent } = useJoueurTheme();
  // An empty label falls through to the city too. With neither, the filter below drops the gap, so
  // no dot trails the date.
  const place = match.location_label || match.city;
  return (
    <JoueurSectionCard
      quest
      kicker="PROCHAIN MATCH"
      title={match.title}
      body={[formatCalendarDate(match.starts_at), place].filter(Boolean).join(' · ')}
    >
      <View style={styles.line}>
        <View style={[styles.pill, isSelected && { backgroundColor: withAlpha(accent, 0.14) }]}>
          <KorvelText variant="caption" accent={isSelected}>
            {selection}
          </KorvelText>
        </View>
        {position ? <KorvelText variant="caption">{position}</KorvelText> : null}
      </View>
    </JoueurSectionCard>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  pill: {
    paddingVertical: spacing.xs,
    paddingHorizontal: spacing.md,
    backgroundColor: 'rgba(255,255,255,0.08)',
    borderRadius: radius.pill,
  },
});
