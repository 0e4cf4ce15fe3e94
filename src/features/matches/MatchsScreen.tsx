import { type ReactElement, useDeferredValue, useEffect, useState } from 'react';
import { View } from 'react-native';
import { canManageConvocations } from '@/core/roles';
import { useAuth } from '@/core/session/useAuth';
import { useIsPlayer } from '@/design/useAccent';
import { useThemedScreen } from '@/design/useThemedScreen';
import {
  MatchConvocationsChapter,
  MatchConvocationsTitle,
} from '@/features/events/convocations/MatchConvocationsChapter';
import { useConvocations } from '@/features/events/convocations/useConvocations';
import { CreateTeamEventScreen, TeamEventDetailScreen } from '@/features/events/eventScreens';
import { ScreenStack } from '@/motion/ScreenStack';
import { lazyScreens, prefetchScreens } from '@/navigation/lazyScreens';
import { useTabNavigation } from '@/navigation/tabNavigation';
import { useCoachTokens, useIsCoachShell } from '@/poles/coach/look/useCoachTheme';
import { teamEventsService } from '@/services/events/teamEventsService';
import { MatchActionRow, MatchButton } from './kit/MatchActionRow';
import { CoachMatchSkinProvider, JoueurMatchSkinProvider } from './kit/matchSkin';
import { OtherEvents } from './OtherEvents';

const DetectionEventsScreen = lazyScreens(() => import('@/features/events/DetectionEventsScreen'))(
  'DetectionEventsScreen',
);

const DETECTIONS = 'Journées détection';

type MatchsView = { name: 'home' | 'create_event' | 'detections' } | { name: 'event_detail'; eventId: string };

interface HomeProps {
  onView: (view: MatchsView) => void;
  onOpenEvent: (eventId: string) => void;
}

function MatchHome({ onView, onOpenEvent }: HomeProps) {
  const { profile } = useAuth();
  const { openAuth } = useTabNavigation();
  const canManageEvents = canManageConvocations(profile);
  const { loading, error, otherEvents, ...convocations } = useConvocations(
    profile?.uid,
    canManageEvents ? profile?.profile.club_id : undefined,
    async (eventId, answer) => profile && teamEventsService.updateRsvp(eventId, profile.uid, answer),
  );
  // Not sooner: their scripts would hold up the first frames of the tab.
  const isListed = profile !== undefined && !loading;
  useEffect(() => {
    if (isListed) void prefetchScreens([TeamEventDetailScreen, ...(canManageEvents ? [CreateTeamEventScreen] : [])]);
  }, [isListed, canManageEvents]);
  const openDetections = () => onView({ name: 'detections' });
  const actions = canManageEvents ? (
    <MatchActionRow
      primary="Créer une convocation"
      onPrimary={() => onView({ name: 'create_event' })}
      secondary={DETECTIONS}
      onSecondary={openDetections}
    />
  ) : undefined;
  return (
    <MatchConvocationsChapter
      {...convocations}
      profile={profile}
      loadingCalendar={loading}
      loadError={error}
      onOpenEvent={onOpenEvent}
      onLogin={() => openAuth('login')}
      actions={actions}
    >
      {profile && <OtherEvents events={otherEvents} uid={profile.uid} onOpen={onOpenEvent} />}
      {profile && !canManageEvents && <MatchButton label={DETECTIONS} onPress={openDetections} />}
    </MatchConvocationsChapter>
  );
}

/** The matchs tab: a person's convocations, and the screens that open above them. */
export function MatchsScreen() {
  const { profile } = useAuth();
  const { pendingMatchsLink, clearPendingMatchs } = useTabNavigation();
  const { rootStyle } = useThemedScreen();
  const isCoach = useIsCoachShell();
  const coachGround = { backgroundColor: useCoachTokens().bg };
  const isPlayer = useIsPlayer();
  const canManageEvents = canManageConvocations(profile);

  // The tap is answered with the title; the lists and their listeners follow a frame later.
  const isOpening = useDeferredValue(false, true);
  const [view, setView] = useState<MatchsView>({ name: 'home' });
  const goHome = () => setView({ name: 'home' });
  const openEvent = (eventId: string) => setView({ name: 'event_detail', eventId });

  useEffect(() => {
    if (!pendingMatchsLink) return;
    const { eventId } = pendingMatchsLink;
    if (eventId) setView({ name: 'event_detail', eventId });
    clearPendingMatchs();
  }, [pendingMatchsLink, clearPendingMatchs]);

  function pushed(): ReactElement | undefined {
    if (view.name === 'event_detail')
      return <TeamEventDetailScreen key={view.eventId} eventId={view.eventId} onBack={goHome} />;
    if (view.name === 'detections') return <DetectionEventsScreen onBack={goHome} />;
    if (view.name === 'create_event' && canManageEvents)
      return <CreateTeamEventScreen onBack={goHome} onCreated={openEvent} />;
  }

  return (
    <ScreenStack pushed={pushed()} onBack={goHome}>
      <CoachMatchSkinProvider enabled={isCoach}>
        <JoueurMatchSkinProvider enabled={isPlayer}>
          <View style={[rootStyle, isCoach && coachGround]}>
            {isOpening ? <MatchConvocationsTitle /> : <MatchHome onView={setView} onOpenEvent={openEvent} />}
          </View>
        </JoueurMatchSkinProvider>
      </CoachMatchSkinProvider>
    </ScreenStack>
  );
}
