/*
 * Offers two actions on one funding goal, editing and closing. Editing is left to the parent
 * through `onEdit`, while closing asks for confirmation, calls the service and then reports
 * through `onClosed`. Both buttons are disabled while the command is busy, and a goal that has a
 * `closed_at` gets a sentence in their place.
 */
import { StyleSheet, View } from 'react-native';
import type { FundingGoal } from '@/core/records/sponsoring';
import { useCommand } from '@/core/useCommand';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { confirm } from '@/platform/dialog';
import { sponsorsService } from '@/services/sponsors/sponsorsService';

interface Props {
  goal: FundingGoal;
  onEdit: () => void;
  onClosed: () => void;
}

/** For the staff of the club that raises the money. */
export function GoalCommands({ goal, onEdit, onClosed }: Props) {
  const { run, isBusy } = useCommand();
  const close = () =>
    run('Clôture impossible.', async () => {
      const isSure = await confirm({
        title: 'Clôturer la campagne ?',
        message:
          'Elle quitte les listes et ne reçoit plus de promesses. Celles déjà reçues restent visibles, et leurs auteurs sont prévenus.',
        confirm: 'Clôturer',
      });
      if (!isSure) return;
      await sponsorsService.closeFundingGoal(goal.id);
      // Reached once the service call has resolved. A declined question returns earlier and a
      // rejection skips this line, so the parent isn't told of a closing that didn't happen.
      onClosed();
    });
  if (goal.closed_at) return <KorvelText muted>Campagne clôturée : elle ne reçoit plus de promesses.</KorvelText>;
  return (
    <View style={styles.row}>
      <KorvelButton
        size="sm"
        variant="secondary"
        label="Modifier"
        accessibilityLabel={`Modifier ${goal.title}`}
        disabled={isBusy}
        onPress={onEdit}
      />
      <KorvelButton
        size="sm"
        variant="ghost"
        label="Clôturer"
        accessibilityLabel={`Clôturer ${goal.title}`}
        disabled={isBusy}
        onPress={close}
      />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm } });
