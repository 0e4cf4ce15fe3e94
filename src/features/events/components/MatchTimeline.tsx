import { StyleSheet } from 'react-native';
import type { LiveAction } from '@/core/records/eventMatch';
import { KorvelText } from '@/design/KorvelText';
import { LIVE_ACTION_LABELS } from '@/services/events/eventLabels';
import { EventRow, EventRows } from './EventRows';

/** What happened in a match, minute by minute. */
export function MatchTimeline({ actions, empty }: { actions: readonly LiveAction[]; empty: string }) {
  if (actions.length === 0) return <KorvelText muted>{empty}</KorvelText>;
  return (
    <EventRows>
      {actions.map(({ id, minute, type, player_uid, player_name }, index) => (
        // Two phones can stamp an action in the same millisecond.
        <EventRow key={`${id}/${type}/${player_uid}`} isFirst={index === 0}>
          <KorvelText accent style={styles.minute}>{`${minute}'`}</KorvelText>
          <KorvelText style={styles.kind}>{LIVE_ACTION_LABELS[type]}</KorvelText>
          <KorvelText muted style={styles.player}>
            {player_name}
          </KorvelText>
        </EventRow>
      ))}
    </EventRows>
  );
}

const styles = StyleSheet.create({
  minute: { minWidth: 36, fontWeight: '800' },
  kind: { fontWeight: '700' },
  player: { flex: 1, textAlign: 'right' },
});
