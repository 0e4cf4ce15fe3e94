/*
 * Draws the featured match as a scoreboard, a name above each score, inside the shared
 * EventCardFrame. The caller decides with `live` how the card presents itself: the status line,
 * its colour and the pulsing dot follow that flag. Names and scores come from resolveLiveState in
 * both cases, and the frame gets the press handler as it is.
 */
import { StyleSheet, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import { spacing } from '@/design/tokens';
import { MatchText } from '@/kits/match/MatchText';
import { useMatchAccent, useMatchSkinTokens } from '@/kits/match/matchSkin';
import { eventTypeLabel } from '@/services/events/eventLabels';
import { countRsvpYes, getPendingInviteeUids, resolveLiveState } from '@/services/events/eventRules';
import { liveStatusLine } from './centreRules';
import { EventCardFrame } from './EventCardFrame';
import { LiveDot } from './LivePulse';

interface Props {
  event: TeamEvent;
  live: boolean;
  onPress: () => void;
}

/**
 * Without a name the caption is still rendered, just empty, so the score keeps its place in the
 * column.
 */
const Side = ({ name, score }: { name?: string; score: number }) => (
  <View style={styles.side}>
    <MatchText variant="caption" muted numberOfLines={2} style={styles.name}>
      {name}
    </MatchText>
    <MatchText variant="hero" style={styles.score}>
      {score}
    </MatchText>
  </View>
);

export function FeaturedMatchCard({ event, live, onPress }: Props) {
  const skin = useMatchSkinTokens();
  const accent = useMatchAccent();
  // Worked out on each render and not kept, so the card shows a new score as soon as its parent
  // passes a changed event.
  const state = resolveLiveState(event);
  return (
    <EventCardFrame
      event={event}
      status={live ? liveStatusLine(state) : eventTypeLabel(event.event_type)}
      statusColour={live ? skin.live : accent}
      dot={live && <LiveDot size={7} />}
      withoutLineup="Compo à poser"
      counts={[`${countRsvpYes(event)} oui · ${getPendingInviteeUids(event).length} en attente`]}
      link="Ouvrir le hub match →"
      onPress={onPress}
    >
      <View style={styles.board}>
        <Side name={state.home_label} score={state.home_score} />
        <MatchText variant="title" muted style={styles.dash}>
          —
        </MatchText>
        <Side name={state.opponent_name} score={state.away_score} />
      </View>
    </EventCardFrame>
  );
}

/**
 * Shared by the scores and the dash: the board aligns its children at the bottom, so the dash sits
 * level with the figures only while both line heights are equal.
 */
const SCORE_HEIGHT = 48;

const styles = StyleSheet.create({
  // The scores stay level when only one of the names takes two lines.
  board: { flexDirection: 'row', alignItems: 'flex-end', gap: spacing.sm, paddingVertical: spacing.xs },
  side: { flex: 1 },
  name: { textAlign: 'center' },
  score: { fontSize: 40, lineHeight: SCORE_HEIGHT, textAlign: 'center', fontVariant: ['tabular-nums'] },
  dash: { lineHeight: SCORE_HEIGHT },
});
