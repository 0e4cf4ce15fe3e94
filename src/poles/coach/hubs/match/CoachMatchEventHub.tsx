/*
 * Shows a match as chapters under one heading, once the viewer has passed the access check. The
 * viewer's rights, the live state and the figures are worked out from the event on each render, so
 * they follow it without effects or copies. Only two things are kept in state: the open chapter,
 * shared by the pager and the summary's shortcuts, and whether the lineup editor is pushed on top.
 */
import { type ReactNode, useState } from 'react';
import { useAuth } from '@/core/session/useAuth';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { EventLineupScreen } from '@/features/events/EventLineupScreen';
import { viewerOf } from '@/features/events/eventViewer';
import { HubPager } from '@/features/matches/hub/HubPager';
import type { MatchHubChapterId } from '@/features/matches/hub/hubChapters';
import { MatchHubLiveTab } from '@/features/matches/hub/live/MatchHubLiveTab';
import { MatchLiveScoreboard } from '@/features/matches/hub/live/MatchLiveScoreboard';
import { MatchHubLineupTab } from '@/features/matches/hub/MatchHubLineupTab';
import { MatchHubStatsTab } from '@/features/matches/hub/stats/MatchHubStatsTab';
import { useHubChapter } from '@/features/matches/hub/useHubChapter';
import { CoachMatchSkinProvider } from '@/kits/match/matchSkin';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import { canViewTeamEvent } from '@/services/events/eventAccess';
import { countRsvpYes, getPendingInviteeUids, resolveLiveState } from '@/services/events/eventRules';
import { HubFrame, HubHeading, HubRestricted } from '../HubFrame';
import type { EventHubProps } from '../hubProps';
import { CoachEventAttendanceList } from './CoachEventAttendanceList';
import { CoachMatchSummaryTab } from './CoachMatchSummaryTab';
import { COACH_MATCH_HUB_CHAPTERS } from './matchHubChapters';

/** A match as its coach works on it: what to say and to whom, who is there, who plays, the score and the figures. */
export function CoachMatchEventHub({ initialChapter, ...hub }: EventHubProps & { initialChapter?: string }) {
  const { event, profile, error, onRetry, onBack, onOpenCarpool } = hub;
  const { isAdmin } = useAuth();
  // The whole object goes to HubPager and its `setChapter` to the summary, so a row tapped there
  // moves the same pager.
  const opened = useHubChapter(initialChapter);
  const { setChapter } = opened;
  const [isEditing, setEditing] = useState(false);
  const exit = { backLabel: 'Matchs', onBack };
  // Runs on each render, so a change to the event that takes away access closes an open hub. It
  // stands below the hooks, which must not be skipped.
  if (!canViewTeamEvent(event, profile, { isAdmin })) return <HubRestricted {...exit} />;

  const viewer = viewerOf(event, profile, isAdmin);
  const canManage = viewer.isStaff || viewer.isOrganizer;
  // Once finalized, the report is locked for a viewer who is neither staff nor organizer; for
  // those two this stays false. The test is against undefined, so another empty value such as null
  // would count as finalized.
  const reportLocked = event.match_report_finalized_at !== undefined && !canManage;
  const state = resolveLiveState(event);
  // Half-time counts as playing, so the badge keeps the score during the break, such as `En direct
  // · 2-1`.
  const isPlaying = state.status === 'live' || state.status === 'halftime';
  // Gives an empty string when both parts are missing, which the heading leaves out.
  const place = [event.city, event.location_label].filter(Boolean).join(' · ');
  // The last figure counts the stored marks whatever they say: one `late` and one `absent` make 2.
  const figures = [
    { label: 'Confirmés', value: countRsvpYes(event) },
    { label: 'En attente', value: getPendingInviteeUids(event).length },
    { label: 'Pointés', value: Object.keys(event.attendance_marks).length },
  ];

  // Functions instead of elements, so building this record creates no chapter and HubPager decides
  // which to call. The Record type makes a chapter id without an entry a type error.
  const chapters: Record<MatchHubChapterId, () => ReactNode> = {
    apercu: () => (
      <CoachMatchSummaryTab event={event} profile={profile} onOpenChapter={setChapter} onOpenCarpool={onOpenCarpool} />
    ),
    effectif: () => <CoachEventAttendanceList event={event} profile={profile} />,
    composition: () => (
      <MatchHubLineupTab event={event} canEdit={canManage && !reportLocked} onEditLineup={() => setEditing(true)} />
    ),
    live: () => (
      <>
        <MatchLiveScoreboard state={state} />
        <MatchHubLiveTab event={event} canManage={canManage} reportLocked={reportLocked} />
      </>
    ),
    stats: () => <MatchHubStatsTab event={event} profile={profile} />,
  };
  // Used both by the editor's own way back and by the stack's, so either one clears the flag.
  const closeEditor = () => setEditing(false);
  return (
    <ScreenStack
      pushed={isEditing ? <EventLineupScreen eventId={event.id} onBack={closeEditor} /> : undefined}
      onBack={closeEditor}
    >
      <HubFrame
        {...exit}
        heading={
          <HubHeading
            isShort
            event={event}
            place={place}
            badge={isPlaying ? `En direct · ${state.home_score}-${state.away_score}` : undefined}
            figures={figures}
          />
        }
        notice={<ReadFailedBanner error={error} onRetry={onRetry} />}
      >
        <CoachMatchSkinProvider enabled>
          <HubPager {...opened} chapters={COACH_MATCH_HUB_CHAPTERS} contents={chapters} />
        </CoachMatchSkinProvider>
      </HubFrame>
    </ScreenStack>
  );
}
