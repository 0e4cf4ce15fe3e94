import { type ComponentType, useState } from 'react';
import type { TeamEvent } from '@/core/records/teamEvent';
import { useAuth } from '@/core/session/useAuth';
import { loadError } from '@/core/useLatest';
import { TeamEventDetailScreen } from '@/features/events/TeamEventDetailScreen';
import { useLiveEvent } from '@/features/events/useLiveEvent';
import { isCalledOff } from '@/services/events/comingEvents';
import { type CoachEventHubKind, coachEventHubKind, isCoachEventHubReady } from '@/services/events/eventRules';
import { CoachDetectionEventHub } from './CoachDetectionEventHub';
import { FIRST_HUB_CHAPTER } from './eventHubNavigation';
import { HubLoading, HubUnread } from './HubFrame';
import type { EventHubProps } from './hubProps';
import { CoachMatchEventHub } from './match/CoachMatchEventHub';
import { CoachTrainingEventHub } from './training/CoachTrainingEventHub';

interface Props {
  eventId: string;
  /** One of the match hub's, or whatever a link has named. */
  initialChapter?: string;
  onBack: () => void;
  onOpenCarpool?: () => void;
}

type Hub = ComponentType<EventHubProps & { initialChapter?: string }>;

/** A meeting has no hub of its own. */
const HUBS: Partial<Record<CoachEventHubKind, Hub>> = {
  match: CoachMatchEventHub,
  training: CoachTrainingEventHub,
  detection: CoachDetectionEventHub,
};

/** Undefined also for an event that lacks what its hub shows. */
const hubOf = (event: TeamEvent): Hub | undefined =>
  isCoachEventHubReady(event) ? HUBS[coachEventHubKind(event)] : undefined;

/** The one way into an event from the coach's shell. It follows the event for whichever hub shows it. */
export function CoachEventHubRouter({ eventId, initialChapter = FIRST_HUB_CHAPTER, onBack, onOpenCarpool }: Props) {
  const { profile } = useAuth();
  const live = useLiveEvent(eventId);
  const event = live.status === 'ready' ? live.value : undefined;
  // Settled once for each event: a hub that is open says by itself what has become of its event.
  const [opened, setOpened] = useState<{ eventId: string; Hub: Hub | undefined }>();
  const settled = opened?.eventId === eventId ? opened : event && { eventId, Hub: hubOf(event) };
  if (settled && settled !== opened) setOpened(settled);

  const exit = { backLabel: 'Retour', onBack };
  if (live.status === 'loading') return <HubLoading {...exit} />;
  if (!event || !profile || !settled) return <HubUnread {...exit} error={loadError(live)} onRetry={live.reload} />;
  if (!settled.Hub || isCalledOff(event)) return <TeamEventDetailScreen eventId={eventId} onBack={onBack} />;
  const hub: EventHubProps = { event, profile, error: loadError(live), onRetry: live.reload, onBack, onOpenCarpool };
  return <settled.Hub {...hub} initialChapter={initialChapter} />;
}
