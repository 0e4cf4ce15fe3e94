/*
 * Draws one match of the centre as a compact card: status, names, score, and how many are coming
 * or still to answer. The event is judged at a single moment, which gives both its state and
 * whether it is on. From these `standing` picks what the frame shows as status, and a match that
 * is on also gets the aura and the dot.
 */
import { StyleSheet, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import { now } from '@/core/time';
import { spacing } from '@/design/tokens';
import { formatCount } from '@/i18n/format';
import { MatchText } from '@/kits/match/MatchText';
import { useMatchAccent, useMatchSkinTokens } from '@/kits/match/matchSkin';
import { eventTypeLabel, MATCH_LIVE_STATUS_LABELS } from '@/services/events/eventLabels';
import { countRsvpYes, getPendingInviteeUids, isInMatchWindow, resolveLiveState } from '@/services/events/eventRules';
import { liveStatusLine } from './centreRules';
import { EventCardFrame } from './EventCardFrame';
import { LiveAura, LiveDot } from './LivePulse';

interface Props {
  event: TeamEvent;
  onPress: () => void;
}

export function MatchLiveEventCard({ event, onPress }: Props) {
  const skin = useMatchSkinTokens();
  const accent = useMatchAccent();
  // Read once and passed to both rules: with two readings, a match at the edge of its window could
  // be on for one and not for the other.
  const at = now();
  const state = resolveLiveState(event, at);
  const isLive = isInMatchWindow(event, at);
  // An event without recorded actions counts as 0, and the frame then gets no action count at all.
  const actions = event.live_actions?.length ?? 0;

  // The window is asked first, so the finished label is reached only outside it. What remains,
  // such as a match still to come, shows its event type in the accent colour.
  function standing() {
    if (isLive) return { status: liveStatusLine(state), statusColour: skin.live, dot: <LiveDot size={6} /> };
    return state.status === 'finished'
      ? { status: MATCH_LIVE_STATUS_LABELS.finished, statusColour: skin.muted }
      : { status: eventTypeLabel(event.event_type), statusColour: accent };
  }

  // The aura comes before the frame because later siblings are painted on top; the other way round
  // it would lie over the card.
  return (
    <View>
      {isLive && <LiveAura />}
      <EventCardFrame
        {...standing()}
        event={event}
        withoutLineup="Sans compo"
        counts={[
          `${formatCount(countRsvpYes(event), 'confirmé')} · ${getPendingInviteeUids(event).length} attente`,
          ...(actions > 0 ? [formatCount(actions, 'action')] : []),
        ]}
        link="Ouvrir le hub →"
        onPress={onPress}
      >
        <View style={styles.scoreRow}>
          <MatchText variant="caption" numberOfLines={2} style={styles.home}>
            {state.home_label}
          </MatchText>
          <MatchText variant="title" style={styles.score}>
            {`${state.home_score} — ${state.away_score}`}
          </MatchText>
          <MatchText variant="caption" numberOfLines={2} style={styles.away}>
            {state.opponent_name}
          </MatchText>
        </View>
      </EventCardFrame>
    </View>
  );
}

/**
 * Both names take an equal share of the width, which keeps the score in the middle however long
 * they are.
 */
const styles = StyleSheet.create({
  scoreRow: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  home: { flex: 1 },
  score: { fontVariant: ['tabular-nums'] },
  away: { flex: 1, textAlign: 'right' },
});
