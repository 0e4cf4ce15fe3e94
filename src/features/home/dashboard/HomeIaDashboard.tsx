/*
 * Builds the home page of recommendations: a header, a hero with two actions, a weekly question,
 * then cards that differ between players and everybody else. One home reading feeds most of it,
 * while a player's journal and career are read beside it and passed down. The hero and the cards
 * wait until that reading is known, and the cards of the role wait behind AfterFirstFrame as well.
 * The sheet that explains the health scores is opened from the player cards through state kept
 * here.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ProductLine } from '@/core/lines/productLines';
import type { User } from '@/core/records/user';
import { RefreshableScroll } from '@/design/list/RefreshableScroll';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { SkeletonList } from '@/design/SkeletonList';
import { spacing } from '@/design/tokens';
import { usePlayerActivities } from '@/features/activity/usePlayerActivities';
import { gameProgression } from '@/features/career/gameProgression';
import { ProgressionBlock } from '@/features/career/ProgressionBlock';
import { useCareerProgression } from '@/features/career/useCareerProgression';
import { LateWeeklyQuestionCard } from '@/features/feed/LateWeeklyQuestion';
import { HealthScoreExplainSheet } from '@/features/health/HealthScoreExplainSheet';
import { useJoueurProgress } from '@/kits/player/progress/joueurProgress';
import { AfterFirstFrame } from '@/motion/AfterFirstFrame';
import { HeroIaBlock } from '../components/HeroIaBlock';
import { HomeIaHeader } from '../components/HomeIaHeader';
import { ReelsPreviewStrip } from '../components/ReelsPreviewStrip';
import { PlayerCards } from './PlayerCards';
import { StaffCards } from './StaffCards';
import { type OpenView, useHomeActions } from './useHomeActions';
import { useHomeIa } from './useHomeIa';

export interface HomeIaDashboardProps {
  profile: User;
  productLine: ProductLine;
  /** Pulls down to this. */
  onRefresh?: () => void;
  /**
   * The header gets this only together with onRefresh, as one pull value; without onRefresh it
   * gets none.
   */
  refreshing?: boolean;
  /** Opens team management, tactics or sponsors in place of the home tab, which may belong to another screen. */
  onOpenView?: OpenView;
}

/** What the application recommends to a person today, and below it the cards of a player or of everybody else. */
export function HomeIaDashboard(props: HomeIaDashboardProps) {
  const { profile, productLine, onRefresh, refreshing = false, onOpenView } = props;
  const home = useHomeIa(profile, productLine);
  const actions = useHomeActions(onOpenView);
  // Kept at this level because the sheet is drawn outside the scroll, while the buttons that open
  // it are deep inside the player cards.
  const [isExplaining, setExplaining] = useState(false);
  const { ai, loading, notifications, progression, reelPreviews, healthInput } = home.brain;
  const { primaryCta, secondaryCta } = ai;

  const isPlayer = profile.role === 'player';
  // Called for every role, since a hook can't stand behind a condition. The next line uses the
  // result for players only.
  const game = useJoueurProgress();
  // A player's own game progress wins over the progression of the home reading. Until there is
  // any, and for all other roles, the home reading's is shown.
  const shown = isPlayer && game ? gameProgression(game) : progression;
  // For other roles the uid is undefined rather than the call being skipped, which keeps the order
  // of hooks the same.
  const journal = usePlayerActivities(isPlayer ? profile.uid : undefined);
  // A journal that can't be read would score like one without sessions. The feed shows the failure.
  const isJournalUnknown = journal.activities.length === 0 && Boolean(journal.error);
  // Gets a profile only for a player whose journal is known. With an error but 4 activities at
  // hand, the journal counts as known and those 4 are passed on; with an error and none, the
  // profile is undefined.
  const career = useCareerProgression(isPlayer && !isJournalUnknown ? profile : undefined, {
    activities: journal.activities,
    mercatoApplicationsCount: home.dashboard.myApplications.length,
  });

  // Both roles end with these two blocks. Players get them as children of PlayerCards, so that
  // they are mounted with its last group and not ahead of it; for the others they simply follow
  // the staff cards.
  const lastCards = (
    <>
      <ProgressionBlock progression={shown} weeklyGoalPercent={career?.weeklyGoalPercent} />
      <ReelsPreviewStrip items={reelPreviews} onPress={actions.openReels} />
    </>
  );
  // Banner, skeleton and cards each have their own condition, so cards that are already known can
  // stay on the page during a reload or under a failed read.
  return (
    <>
      <RefreshableScroll
        showsVerticalScrollIndicator={false}
        refreshing={refreshing}
        onRefresh={onRefresh}
        button="none"
        contentContainerStyle={styles.cards}
      >
        <HomeIaHeader
          profile={profile}
          globalScore={ai.dynamicScore}
          notificationCount={notifications.push.length + notifications.inbox.length}
          onAvatarPress={actions.openProfile}
          onLocationPress={actions.openMatchs}
          onNotificationsPress={actions.openMessages}
          pull={onRefresh && { refreshing, onRefresh }}
        />
        <ReadFailedBanner error={home.error} onRetry={home.refresh} />
        {loading && <SkeletonList count={3} variant="card" />}
        {home.isKnown && (
          <>
            <HeroIaBlock
              state={ai.heroState}
              title={ai.heroTitle}
              description={ai.heroDescription}
              primaryLabel={primaryCta.label}
              onPrimaryPress={() => actions.openTab(primaryCta.tab)}
              secondaryLabel={secondaryCta.label}
              onSecondaryPress={() => actions.openTab(secondaryCta.tab)}
            />
            <LateWeeklyQuestionCard profile={profile} onOpenFeed={actions.openFeed} />
            <AfterFirstFrame>
              {isPlayer ? (
                <PlayerCards
                  home={home}
                  actions={actions}
                  journal={journal}
                  career={career}
                  onExplain={() => setExplaining(true)}
                >
                  {lastCards}
                </PlayerCards>
              ) : (
                <>
                  <StaffCards home={home} actions={actions} />
                  {lastCards}
                </>
              )}
            </AfterFirstFrame>
          </>
        )}
      </RefreshableScroll>
      <HealthScoreExplainSheet
        visible={isExplaining}
        onClose={() => setExplaining(false)}
        health={ai.health}
        input={healthInput}
      />
    </>
  );
}

const styles = StyleSheet.create({ cards: { gap: spacing.lg } });
