/*
 * Picks the form that belongs to a create action: an invitation to another club, a team event, or
 * a search for people. All three leave through `onClose` when abandoned and through `finish` when
 * done. `finish` tells the caller, reloads the workspace and closes; the event and invitation
 * paths then move on to another place in the app.
 */
import { now } from '@/core/time';
import { CreateTeamEventScreen } from '@/features/events/create/CreateTeamEventScreen';
import { formatFrenchDate } from '@/features/events/eventDates';
import { ProposeMatchScreen } from '@/features/matches/friendlies/ProposeMatchScreen';
import type { ClubCreateActionId } from '@/kits/club/clubNav';
import { useClubWorkspace } from '@/kits/club/workspace/useClubWorkspace';
import { useTabCommands } from '@/navigation/tabNavigation';
import { useFriendlyMatches } from '@/services/dashboard/useFriendlyMatches';
import { CLUB_CREATE_TITLES } from './clubCreateTitles';
import { PeopleForm } from './PeopleForm';

/**
 * Translates a create action into the type of the event: 'match' creates a 'friendly' and 'event'
 * an 'other'.
 */
const EVENT_TYPES = { match: 'friendly', training: 'training', event: 'other' } as const;

function ClubInvitation({ onClose, onSent }: { onClose: () => void; onSent: () => void }) {
  const { refresh } = useFriendlyMatches();
  const { openMatchs } = useTabCommands();
  // The form is closed through `onSent` before the matches tab opens, so it doesn't stay over the
  // tab.
  function showFriendlies() {
    void refresh();
    onSent();
    openMatchs({ homeTab: 'matches' });
  }
  return <ProposeMatchScreen onBack={onClose} onCreated={showFriendlies} />;
}

interface Props {
  action: ClubCreateActionId;
  onClose: () => void;
  onCreated?: () => void;
}

/** The form of one action. An event is opened once it has been created. */
export function ClubCreateForm({ action, onClose, onCreated }: Props) {
  const { refresh } = useClubWorkspace();
  const { openTeamEvent } = useTabCommands();
  const title = CLUB_CREATE_TITLES[action];

  // The reload isn't awaited, so the form closes without waiting for the network.
  function finish() {
    onCreated?.();
    void refresh();
    onClose();
  }
  function showEvent(eventId: string) {
    finish();
    openTeamEvent(eventId);
  }

  if (action === 'invite_club') return <ClubInvitation onClose={onClose} onSent={finish} />;
  if (action === 'match' || action === 'training' || action === 'event')
    return (
      <CreateTeamEventScreen
        chosen={{
          type: EVENT_TYPES[action],
          title,
          texts: action === 'match' ? { date: formatFrenchDate(now()) } : {},
        }}
        onBack={onClose}
        onCreated={showEvent}
      />
    );
  // The returns above leave just 'player', 'coach' and 'invite_member', which is what
  // `PeopleAction` accepts; a new action would fail to compile here.
  return <PeopleForm action={action} onClose={onClose} onDone={finish} />;
}
