/*
 * Lists a match's actions as rows of minute, kind and player. The rows keep the order of the
 * array, so any sorting is up to the caller. With onRemove, each row also gets a button that hands
 * its action back; nothing is removed here.
 */
import { StyleSheet } from 'react-native';
import type { LiveAction } from '@/core/records/eventMatch';
import { KorvelText } from '@/design/KorvelText';
import { LIVE_ACTION_LABELS } from '@/services/events/eventLabels';
import { EventChip } from './EventChip';
import { EventRow, EventRows } from './EventRows';

interface Props {
  actions: readonly LiveAction[];
  empty: string;
  /** For whoever may take an action back. */
  onRemove?: (action: LiveAction) => void;
}

/** What happened in a match, minute by minute. */
export function MatchTimeline({ actions, empty, onRemove }: Props) {
  // Returned before EventRows, which would otherwise draw an empty card.
  if (actions.length === 0) return <KorvelText muted>{empty}</KorvelText>;
  return (
    <EventRows>
      {actions.map((action, index) => {
        // onRemove gets the whole action and not just `id`, which two actions may share. The
        // button's spoken label names kind, player and minute, since "Retirer" is the same on
        // every row.
        const { id, minute, type, player_uid, player_name } = action;
        return (
          // Two phones can stamp an action in the same millisecond.
          <EventRow key={`${id}/${type}/${player_uid}`} isFirst={index === 0}>
            <KorvelText accent style={styles.minute}>{`${minute}'`}</KorvelText>
            <KorvelText style={styles.kind}>{LIVE_ACTION_LABELS[type]}</KorvelText>
            <KorvelText muted style={styles.player}>
              {player_name}
            </KorvelText>
            {onRemove && (
              <EventChip
                label="Retirer"
                accessibilityLabel={`Retirer : ${LIVE_ACTION_LABELS[type]}, ${player_name}, ${minute}'`}
                onPress={() => onRemove(action)}
              />
            )}
          </EventRow>
        );
      })}
    </EventRows>
  );
}

const styles = StyleSheet.create({
  minute: { minWidth: 36, fontWeight: '800' },
  kind: { fontWeight: '700' },
  player: { flex: 1, textAlign: 'right' },
});
