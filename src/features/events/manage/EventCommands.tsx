/*
 * Shows three buttons to those who may manage the event and opens one window for each: a form to
 * convoke more players, a form to revise the event, and the dialog that calls it off. A single
 * state value says which window is open, and all three share the same way of closing.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TeamEvent } from '@/core/records/teamEvent';
import { useAuth } from '@/core/session/useAuth';
import { KorvelButton } from '@/design/KorvelButton';
import { spacing } from '@/design/tokens';
import { AnimatedModalShell } from '@/design/windows/AnimatedModalShell';
import { lazyScreens } from '@/navigation/lazyScreens';
import { isStillOn } from '@/services/events/comingEvents';
import { canManageTeamEvent } from '@/services/events/eventAccess';
import { teamEventsService } from '@/services/events/teamEventsService';
import { CallOffDialog } from './CallOffDialog';

/**
 * The dynamic imports keep both forms out of this module's own static imports.
 */
const { ReviseEventForm } = lazyScreens(() => import('../create/ReviseEventForm'));
const { ConvokeForm } = lazyScreens(() => import('../create/ConvokeForm'));

/** For whoever manages an event that is still to come or under way: more players, another plan, or none. */
export function EventCommands({ event }: { event: TeamEvent }) {
  const { profile, isAdmin } = useAuth();
  // One value rather than three booleans, so two windows can't be open at once; undefined means
  // none. 'question' stands for the dialog that calls the event off.
  const [opened, open] = useState<'form' | 'question' | 'convocation'>();
  const close = () => open(undefined);
  // This hides the buttons only. The windows are rendered outside the condition, so a form that is
  // already open doesn't vanish when the event ends meanwhile.
  const isOffered = canManageTeamEvent(event, profile, { isAdmin }) && isStillOn(event);
  async function convoke(uids: string[]): Promise<void> {
    // A rejection isn't caught here: it skips close and passes to ConvokeForm, so the window stays
    // open.
    if (profile) await teamEventsService.addInvitees(event.id, uids, { user: profile, isAdmin });
    close();
  }
  return (
    <>
      {isOffered && (
        <View style={styles.row}>
          <KorvelButton variant="ghost" icon="people" label="Convoquer" onPress={() => open('convocation')} />
          <KorvelButton variant="ghost" icon="calendar" label="Modifier" onPress={() => open('form')} />
          <KorvelButton variant="ghost" icon="close" label="Annuler" onPress={() => open('question')} />
        </View>
      )}
      <AnimatedModalShell
        visible={opened === 'form'}
        onClose={close}
        variant="tall"
        handleOnly
        accessibilityLabel="Modifier l’événement"
      >
        <ReviseEventForm event={event} onClose={close} />
      </AnimatedModalShell>
      <AnimatedModalShell
        visible={opened === 'convocation'}
        onClose={close}
        variant="tall"
        handleOnly
        accessibilityLabel="Convoquer des joueurs"
      >
        <ConvokeForm teamId={event.team_id} invited={event.invitee_uids} onConvoke={convoke} onClose={close} />
      </AnimatedModalShell>
      <CallOffDialog event={event} visible={opened === 'question'} onClose={close} />
    </>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm } });
