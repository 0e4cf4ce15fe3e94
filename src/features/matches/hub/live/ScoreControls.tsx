/*
 * Gives staff the buttons to change the score, set the status, and save the minute and the
 * opponent's name. It keeps no state of its own: everything comes from `useLiveScoring`, and each
 * tap calls one of its commands. Score and status are sent at once, while the two text fields wait
 * for the save button. While a command runs the chips and the button are disabled, but typing
 * stays possible.
 */
import { StyleSheet, View } from 'react-native';
import type { MatchLiveStatus } from '@/core/records/eventMatch';
import { Field } from '@/design/field/Field';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { EventChip } from '@/features/events/components/EventChip';
import { EventSection } from '@/kits/event/EventPage';
import type { useLiveScoring } from './useLiveScoring';

/**
 * Short labels, because four chips share one row. The Record type makes a new status fail to
 * compile until it has a label here.
 */
const STATUS_CHIPS: Record<MatchLiveStatus, string> = {
  scheduled: 'À venir',
  live: 'Direct',
  halftime: 'MT',
  finished: 'Fin',
};
/**
 * Sets the order of the chips. Unlike the labels above, this list isn't checked for completeness,
 * so a new status has to be added here too.
 */
const STATUSES: MatchLiveStatus[] = ['scheduled', 'live', 'halftime', 'finished'];

/**
 * Picked from the hook's return type, so the props follow any change in the hook and the caller
 * can spread its whole result.
 */
type Props = Pick<
  ReturnType<typeof useLiveScoring>,
  'state' | 'stats' | 'opponent' | 'setOpponent' | 'bumpScore' | 'setStatus' | 'saveMeta' | 'isBusy'
>;

/** Large enough for a thumb, at the touchline. */
export function ScoreControls(props: Props) {
  const { state, stats, opponent, setOpponent, bumpScore, setStatus, saveMeta, isBusy } = props;
  // A plain function called for its elements, not a component: a component defined inside the
  // render would be a new type each time and would remount its buttons. The sign alone says little
  // to a screen reader, so the accessibility label names the team.
  const side = (name: 'home' | 'away', team = '') => (
    <View style={styles.side}>
      <KorvelText variant="caption" numberOfLines={2} style={styles.team}>
        {team}
      </KorvelText>
      <View style={styles.row}>
        <EventChip
          large
          label="−"
          accessibilityLabel={`Retirer un but : ${team}`}
          disabled={isBusy}
          onPress={() => bumpScore(name, -1)}
          style={styles.half}
        />
        <EventChip
          large
          label="+"
          accessibilityLabel={`Ajouter un but : ${team}`}
          disabled={isBusy}
          onPress={() => bumpScore(name, 1)}
          style={styles.half}
        />
      </View>
    </View>
  );
  // The chosen chip follows the status in `state`, not the last tap, so it moves only once the
  // event carries the new status.
  return (
    <EventSection title="Contrôle staff">
      <View style={styles.row}>
        {side('home', state.home_label)}
        {side('away', state.opponent_name)}
      </View>
      <View style={styles.row}>
        {STATUSES.map(status => (
          <EventChip
            key={status}
            label={STATUS_CHIPS[status]}
            chosen={status === state.status}
            disabled={isBusy}
            onPress={() => setStatus(status)}
            style={styles.status}
          />
        ))}
      </View>
      <View style={styles.row}>
        <View style={styles.opponent}>
          <Field label="Adversaire" value={opponent} onChangeText={setOpponent} />
        </View>
        <View style={styles.minute}>
          <Field
            label="Minute"
            kind="count"
            value={stats.minute}
            onChangeText={stats.setMinute}
            {...stats.errors.at('minute')}
          />
        </View>
      </View>
      <KorvelButton label="Enregistrer minute / adversaire" disabled={isBusy} onPress={saveMeta} />
    </EventSection>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing.sm },
  side: { flex: 1, justifyContent: 'flex-end', gap: spacing.xs },
  team: { textAlign: 'center', fontWeight: '700' },
  half: { flex: 1 },
  status: { flex: 1, paddingHorizontal: 0 },
  opponent: { flex: 2 },
  minute: { flex: 1 },
});
