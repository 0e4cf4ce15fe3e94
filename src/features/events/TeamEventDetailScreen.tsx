/*
 * Turns the state of one live event into a page: loading, failed, not found, or the convocation
 * itself. Once there is an event, Convocation shows its facts and commands and leaves the rest to
 * Preparation, which picks its blocks by what the viewer may see and do. The organizer's block
 * opens a tool by passing its name back up; Convocation holds that name as state and pushes the
 * matching screen over the page. An event that is called off keeps only its facts and commands.
 */
import { type ComponentType, useState } from 'react';
import { isRefusal } from '@/core/backend/failures';
import type { TeamEventLineup } from '@/core/records/eventMatch';
import type { TeamEvent } from '@/core/records/teamEvent';
import type { User } from '@/core/records/user';
import { useAuth } from '@/core/session/useAuth';
import { KorvelButton } from '@/design/KorvelButton';
import { KorvelText } from '@/design/KorvelText';
import { Page } from '@/design/page/Page';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { EventCarpoolPanel } from '@/features/carpool/EventCarpoolPanel';
import { formatCount } from '@/i18n/format';
import { EventBox } from '@/kits/event/EventBox';
import { EventPageFailed, EventPageLoading, EventSection } from '@/kits/event/EventPage';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import { isCalledOff } from '@/services/events/comingEvents';
import { NOT_INVITED } from '@/services/events/eventAccess';
import { AnswerBlock } from './components/AnswerBlock';
import { EventFacts } from './components/EventFacts';
import { type EventTool, OrganizerBlock } from './components/OrganizerBlock';
import { EventAttendancePanel } from './EventAttendancePanel';
import { EventLineupScreen } from './EventLineupScreen';
import { EventLiveStatsScreen } from './EventLiveStatsScreen';
import { viewerOf } from './eventViewer';
import { splitLineup } from './lineupRules';
import { EventCommands } from './manage/EventCommands';
import { useConvocationCommands } from './useConvocationCommands';
import { useLiveEvent } from './useLiveEvent';

/**
 * Keyed by the names that OrganizerBlock passes to onOpen. Each screen gets just an event id and a
 * way back, so a tool added here has to work from those two props.
 */
const TOOLS = { lineup: EventLineupScreen, live: EventLiveStatsScreen };

interface Props {
  eventId: string;
  onBack: () => void;
  /** For a viewer who answers for others, such as a parent. */
  Answers?: ComponentType<{ event: TeamEvent }>;
}

/** One convocation, kept current: invitees answer it, and its organizer follows the answers up to the roll call. */
export function TeamEventDetailScreen({ eventId, onBack, Answers }: Props) {
  const live = useLiveEvent(eventId);
  const heading = { title: 'Événement', onBack };
  if (live.status === 'loading') return <EventPageLoading title="Convocation" onBack={onBack} />;
  // Handled before the missing value, so that a failed read is never shown as an event that
  // doesn't exist.
  if (live.status === 'failed') {
    // A refusal is reworded as NOT_INVITED; other failures keep their own error. Both can be
    // retried.
    const error = isRefusal(live.error) ? new Error(NOT_INVITED) : live.error;
    return <EventPageFailed {...heading} error={error} onRetry={live.reload} />;
  }
  if (!live.value)
    return (
      <Page {...heading}>
        <KorvelText muted>Événement introuvable.</KorvelText>
      </Page>
    );
  // An error can come along with a value. It then goes to the banner, with the same retry, while
  // the event stays on the page.
  return <Convocation event={live.value} error={live.error} onRetry={live.reload} onBack={onBack} Answers={Answers} />;
}

interface ConvocationProps extends Pick<Props, 'onBack' | 'Answers'> {
  event: TeamEvent;
  error: unknown;
  onRetry: () => void;
}

function Convocation({ event, error, onRetry, onBack, Answers }: ConvocationProps) {
  const { profile } = useAuth();
  // Undefined while no tool is open, which also leaves nothing pushed on the stack.
  const [tool, setTool] = useState<EventTool>();
  // Needs its capital: JSX would take a lower-case tag for a built-in element instead of this
  // variable.
  const Tool = tool && TOOLS[tool];
  const closeTool = () => setTool(undefined);

  return (
    <ScreenStack pushed={Tool && <Tool eventId={event.id} onBack={closeTool} />} onBack={closeTool}>
      <Page title="Convocation" onBack={onBack} notice={<ReadFailedBanner error={error} onRetry={onRetry} />}>
        <EventFacts event={event} />
        <EventCommands event={event} />
        {Answers && !isCalledOff(event) && <Answers event={event} />}
        {profile && !isCalledOff(event) && <Preparation event={event} profile={profile} onOpen={setTool} />}
      </Page>
    </ScreenStack>
  );
}

/** Who comes and how, and what is prepared. */
function Preparation(props: { event: TeamEvent; profile: User; onOpen: (tool: EventTool) => void }) {
  const { event, profile, onOpen } = props;
  // Worked out again at each render, so the blocks follow a change in the event or the profile.
  const viewer = viewerOf(event, profile, useAuth().isAdmin);
  // One instance serves the organizer's block, the answer block and the register button, so all
  // three share the same isBusy. Registering for a detection is simply an answer of 'yes' through
  // it.
  const commands = useConvocationCommands(event);
  return (
    <>
      {viewer.seesCarpool && <EventCarpoolPanel event={event} profile={profile} isStaff={viewer.isStaff} />}
      {event.lineup && <LineupSummary lineup={event.lineup} />}
      {viewer.isOrganizer && <OrganizerBlock {...{ event, viewer, commands, onOpen }} />}
      {viewer.seesRollCall && event.invitee_uids.length > 0 && (
        <EventSection title="Présences & pointage">
          <EventAttendancePanel event={event} profile={profile} isStaff={viewer.isStaff} />
        </EventSection>
      )}
      {viewer.mayAnswer && <AnswerBlock event={event} profile={profile} commands={commands} />}
      {viewer.mayRegister && (
        <KorvelButton
          label="S'inscrire à la détection"
          disabled={commands.isBusy}
          onPress={() => commands.handleRsvp('yes')}
        />
      )}
    </>
  );
}

function LineupSummary({ lineup }: { lineup: TeamEventLineup }) {
  // Both counts come from one split of the slots, not from the formation, which only appears in
  // the title.
  const { starters, substitutes } = splitLineup(lineup.slots);
  return (
    <EventBox icon="shirt" title={`Composition · ${lineup.formation}`}>
      <KorvelText variant="caption">{`${formatCount(starters.length, 'titulaire')} · ${formatCount(substitutes.length, 'remplaçant')}`}</KorvelText>
    </EventBox>
  );
}
