/** How staff record what a player did: they choose the player, then the action. */
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import type { LiveActionKind } from '@/core/records/eventMatch';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { useThemeColors } from '@/design/useThemedScreen';
import { LIVE_ACTION_LABELS } from '@/services/events/eventLabels';
import type { useLiveStats } from '../useLiveStats';
import { EventChip } from './EventChip';

/**
 * The buttons appear in this order, and each kind needs its label in LIVE_ACTION_LABELS.
 */
const ACTION_KINDS: LiveActionKind[] = ['goal', 'assist', 'yellow_card', 'red_card', 'sub_in', 'sub_out'];

/**
 * The type is taken from the hook's result, so a change to `choice` there is checked here too.
 */
interface PlayerChoiceProps {
  choice: ReturnType<typeof useLiveStats>['choice'];
  /** A shorter form of a player's name. */
  labelOf?: (name: string) => string;
}

/**
 * Without labelOf, the chip shows the full name. The accessibility label is the full name in
 * either case, so two names with the same short form can still be told apart by ear. With nobody
 * chosen, no chip is filled. The spinner follows the players, so those already listed can be
 * chosen while loading goes on.
 */
export function PlayerChoice({ choice, labelOf = name => name }: PlayerChoiceProps) {
  const { accent } = useThemeColors();
  return (
    <>
      <ReadFailedBanner error={choice.error} onRetry={choice.retry} />
      <ScrollView horizontal keyboardShouldPersistTaps="handled" contentContainerStyle={styles.players}>
        {choice.players.map(({ uid, name }) => (
          <EventChip
            key={uid}
            label={labelOf(name)}
            accessibilityLabel={name}
            chosen={uid === choice.chosen?.uid}
            onPress={() => choice.choose(uid)}
          />
        ))}
        {choice.isLoading && <ActivityIndicator accessibilityLabel="Chargement" color={accent} />}
      </ScrollView>
    </>
  );
}

/**
 * Reports only the kind of action. It knows nothing of the chosen player, so the caller has to
 * combine the two, and disable the buttons when no action may be recorded.
 */
export const ActionButtons = (props: { disabled: boolean; onPick: (kind: LiveActionKind) => void }) => (
  <View style={styles.actions}>
    {ACTION_KINDS.map(kind => (
      <EventChip
        key={kind}
        large
        label={LIVE_ACTION_LABELS[kind]}
        disabled={props.disabled}
        onPress={() => props.onPick(kind)}
        style={styles.action}
      />
    ))}
  </View>
);

/**
 * Two action buttons fit on a line: 40% + 40% leaves room for the gap, a third would need 120% and
 * wraps, and flexGrow fills what is left.
 */
const styles = StyleSheet.create({
  // The padding leaves room for the focus ring, which the row would cut.
  players: { gap: spacing.sm, padding: 2 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  action: { flexGrow: 1, flexBasis: '40%' },
});
