/*
 * Reads the chosen teams and players when the button is pressed, drops whoever is invited already,
 * and hands the rest to onConvoke with a team resolved from the chosen ones. useConvocation holds
 * the selection that ConvocationBlock displays, and useCommand runs the whole step and gives the
 * button its busy state. A selection that is empty or holds only invited people ends in a message,
 * before onConvoke is reached.
 */
import { StyleSheet, View } from 'react-native';
import { useAuth } from '@/core/session/useAuth';
import { useCommand } from '@/core/useCommand';
import { KorvelButton } from '@/design/KorvelButton';
import { Page } from '@/design/page/Page';
import { spacing } from '@/design/tokens';
import { useCoachTheme } from '@/kits/coach/look/useCoachTheme';
import { showMessage } from '@/platform/dialog';
import { resolveEventTeamId } from '../inviteeRules';
import { ConvocationBlock } from './ConvocationBlock';
import { PLAIN_LOOK } from './plainLook';
import { useConvocation } from './useConvocation';

/**
 * Kept outside the component so that each render passes useConvocation the same array; a literal
 * in the call would be a new one every time.
 */
const NO_CATEGORIES: readonly string[] = [];

interface Props {
  /** Chosen at first, in place of the coach's active team. */
  teamId?: string;
  /** Who is convoked already. */
  invited?: readonly string[];
  onConvoke: (uids: string[], teamId?: string) => Promise<void>;
  onClose: () => void;
}

/** Whole teams or single players for an event whose other facts are settled. */
export function ConvokeForm({ teamId, invited = [], onConvoke, onClose }: Props) {
  const { profile } = useAuth();
  const activeTeam = useCoachTheme().teamId;
  const convocation = useConvocation(profile, teamId ?? activeTeam, NO_CATEGORIES);
  const { run, isBusy } = useCommand();
  const convoke = () =>
    run('Convocation impossible.', async () => {
      const { inviteeUids, teamIds } = await convocation.read();
      const newcomers = inviteeUids.filter(uid => !invited.includes(uid));
      // Tests the unfiltered list, so that choosing nobody and choosing only ana, who is invited
      // already, get different messages.
      if (inviteeUids.length === 0) return void showMessage('Convocation', 'Choisissez une équipe ou des joueurs.');
      if (newcomers.length === 0) return void showMessage('Convocation', 'Tous sont déjà convoqués.');
      await onConvoke(newcomers, resolveEventTeamId(teamIds));
    });
  return (
    <Page title="Convoquer" onBack={onClose}>
      <View style={styles.column}>
        <ConvocationBlock convocation={convocation} look={PLAIN_LOOK} />
      </View>
      <KorvelButton label="Convoquer" loading={isBusy} onPress={convoke} />
    </Page>
  );
}

const styles = StyleSheet.create({ column: { gap: spacing.sm } });
