/*
 * Lays out a player's home in groups: modules and activity, map and matches, health, career, and
 * last the journal with the parent's children. The home reading, the actions, the journal and the
 * career come from the parent, and the groups take what they need from them. Nested
 * AfterFirstFrame wrappers make the order on the page the order of mounting too. Little is worked
 * out here: the activity feed, the recovery suggestions and the weekly focus.
 */
import { type ReactNode, useMemo } from 'react';
import { isMinorUser } from '@/core/accounts/minors';
import { loadedValue, useLatest } from '@/core/useLatest';
import { CareerTimelineCard } from '@/features/activity/CareerTimelineCard';
import { OwnJournal } from '@/features/activity/OwnJournal';
import type { PlayerActivities } from '@/features/activity/usePlayerActivities';
import { CareerPathwayPanel } from '@/features/career/CareerPathwayPanel';
import { CareerScoreCard } from '@/features/career/CareerScoreCard';
import type { OwnCareer } from '@/features/career/useCareerProgression';
import { WeeklyGoalSettings } from '@/features/career/WeeklyGoalSettings';
import { PlayerMaFormeCard } from '@/features/health/form/PlayerMaFormeCard';
import { HealthSummaryCard } from '@/features/health/HealthSummaryCard';
import { MentalProgramCard } from '@/features/health/programs/MentalProgramCard';
import { buildRecoverySuggestions } from '@/features/health/recoverySuggestions';
import { OpponentScoutingCard } from '@/features/pulse/OpponentScoutingCard';
import { PulseLeaderboardCard } from '@/features/pulse/PulseLeaderboardCard';
import { AfterFirstFrame } from '@/motion/AfterFirstFrame';
import { careerPreferencesService } from '@/services/career/careerPreferencesService';
import { KorvelModuleGrid } from '../components/KorvelModuleGrid';
import { MatchCarousel } from '../components/MatchCarousel';
import { ActivityFeedStrip } from './ActivityFeedStrip';
import { buildActivityFeed } from './activityFeed';
import { type HomeCardsProps, HomeMap } from './HomeMap';
import { useHealthReport } from './useHealthReport';

interface Props extends HomeCardsProps {
  journal: PlayerActivities;
  /** Undefined while the journal can't be read. */
  career: OwnCareer | undefined;
  /** Explains the health scores. */
  onExplain: () => void;
  /** Below all the others. */
  children: ReactNode;
}

/**
 * One health snapshot feeds both cards, the suggestions and the exported report, so they speak of
 * the same scores. Both cards open the same explanation.
 */
function Health({ home, actions, onExplain }: Pick<Props, 'home' | 'actions' | 'onExplain'>) {
  const { profile, wearable } = home;
  const { health } = home.brain.ai;
  const { metrics } = wearable;
  // useMemo compares by identity: the suggestions are built again when the metrics or the snapshot
  // are new objects, even with equal contents.
  const suggestions = useMemo(() => buildRecoverySuggestions(metrics, health), [metrics, health]);
  const exportReport = useHealthReport(profile.display_name, health, wearable);
  return (
    <>
      <PlayerMaFormeCard
        uid={profile.uid}
        displayName={profile.display_name}
        health={health}
        onExplainPress={onExplain}
        onOpenTraining={actions.openTactics}
      />
      <HealthSummaryCard
        health={health}
        onExplainPress={onExplain}
        wearableConnected={wearable.connected}
        wearableMetrics={metrics}
        wearablePlatformLabel={wearable.platformLabel}
        wearableSyncing={wearable.syncing}
        wearableError={wearable.error}
        wearableHistory={wearable.history}
        onWearableConnect={() => void wearable.connect()}
        onWearableRefresh={() => void wearable.refresh()}
        recoverySuggestions={suggestions}
        onExportHealthReport={exportReport}
      />
    </>
  );
}

/**
 * Without a career, the score, the timeline and the weekly goal are all left out, because a
 * journal that can't be read would make them look like a player without sessions. The mental
 * programme doesn't depend on it and stays, as does the pathway panel for those who aren't minors.
 */
function Career({ home, journal, career }: Pick<Props, 'home' | 'journal' | 'career'>) {
  const { profile, dashboard } = home;
  // The service function is passed as it is and not wrapped in an arrow function, so it is the
  // same reference on every render.
  const focus = useLatest(careerPreferencesService.getWeeklyFocus, profile.uid);
  return (
    <>
      <MentalProgramCard uid={profile.uid} />
      {career && <CareerScoreCard career={career} />}
      {/* Its steps lead to recruiters and agents. */}
      {!isMinorUser(profile) && (
        <CareerPathwayPanel
          player={profile}
          pulseScore={dashboard.pulse.score}
          pendingApplications={dashboard.myApplications.length}
        />
      )}
      {career && (
        <>
          <CareerTimelineCard activities={journal.activities} loading={journal.loading} />
          <WeeklyGoalSettings
            target={career.weeklySessionTarget}
            sessionCount={career.weeklySessionCount}
            focus={loadedValue(focus)}
            onChangeTarget={career.setWeeklySessionTarget}
          />
        </>
      )}
    </>
  );
}

function Journal({ home, journal }: Pick<Props, 'home' | 'journal'>) {
  // Two levels with the same name: home.profile is the user, who has the city, and the profile
  // inside it has the level and the club. OwnJournal below needs the whole user, so it gets
  // home.profile and not the inner one.
  const { city, profile } = home.profile;
  const { level, club_id } = profile;
  return (
    <>
      <OwnJournal profile={home.profile} journal={journal} />
      <PulseLeaderboardCard city={city} level={level} />
      <OpponentScoutingCard clubId={club_id} />
    </>
  );
}

/** Each group is mounted once the one above it is drawn, so that no frame has to draw the whole page. */
export function PlayerCards({ home, actions, journal, career, onExplain, children }: Props) {
  const { profile, brain, dashboard } = home;
  const { uid } = profile;
  const { teamEvents, openMatches, myApplications } = dashboard;
  // Depends on the three lists and not on the dashboard object, so a new dashboard that holds the
  // same lists keeps the feed. The current time is read inside as well: what counts as ahead is
  // settled when an input changes, not on each render.
  const activity = useMemo(
    () => buildActivityFeed({ uid, teamEvents, openMatches, applications: myApplications }),
    [uid, teamEvents, openMatches, myApplications],
  );
  // The depth of nesting sets the moment of mounting. A group moved one wrapper outwards is drawn
  // together with the group before it, and a new group between two others needs a wrapper of its
  // own to keep the steps apart. The children sit in the innermost wrapper and so come last.
  return (
    <>
      <KorvelModuleGrid role={profile.role} onModulePress={actions.openModule} />
      <ActivityFeedStrip items={activity} onPressItem={actions.openActivity} />
      <AfterFirstFrame>
        <HomeMap home={home} actions={actions} />
        <MatchCarousel
          matches={brain.ai.matchRecommendations}
          onJoin={match => actions.joinMatch(match, brain.ai.health)}
          onDetails={actions.openMatchs}
          warnsOfLoad={brain.ai.health.state !== 'RECOVERY'}
        />
        <AfterFirstFrame>
          <Health home={home} actions={actions} onExplain={onExplain} />
          <AfterFirstFrame>
            <Career home={home} journal={journal} career={career} />
            <AfterFirstFrame>
              <Journal home={home} journal={journal} />
              {children}
            </AfterFirstFrame>
          </AfterFirstFrame>
        </AfterFirstFrame>
      </AfterFirstFrame>
    </>
  );
}
