/*
 * Builds the home tab of a player from one set of hub data, read once and passed down to the
 * blocks that need it. The screen waits for a profile, then lays out the blocks in one column, or
 * in two on a wide window. Blocks either navigate to a tab or dashboard through the navigation
 * actions, or ask the hub to push one of two screens over itself. Pulling to refresh, retrying
 * after a failed read and answering an invitation all work with the same refresh of that data.
 */
import { useMemo, useState } from 'react';
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { User } from '@/core/records/user';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { useOnce } from '@/core/useOnce';
import { KorvelButton } from '@/design/KorvelButton';
import { RefreshableScroll } from '@/design/list/RefreshableScroll';
import { isDesktopWideLayout } from '@/design/page/layoutInsets';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { spacing } from '@/design/tokens';
import { LateWeeklyQuestionCard, LateWeeklyQuestionPopup } from '@/features/feed/LateWeeklyQuestion';
import { JoueurCard } from '@/kits/player/card/JoueurCard';
import { JoueurSectionHeader } from '@/kits/player/components/JoueurSectionHeader';
import { PlayerChallengeCard } from '@/kits/player/components/PlayerChallengeCard';
import { PlayerMatchCard } from '@/kits/player/components/PlayerMatchCard';
import { PlayerStatCard } from '@/kits/player/components/PlayerStatCard';
import { playerCanShowRsvp } from '@/kits/player/day/playerDay';
import { usePlayerAgeGroup } from '@/kits/player/identity/usePlayerAgeGroup';
import { JoueurScreenChrome } from '@/kits/player/JoueurScreenChrome';
import { useJoueurProgress } from '@/kits/player/progress/joueurProgress';
import { getJoueurDailyQuests } from '@/kits/player/progress/quests';
import { lazyScreens } from '@/navigation/lazyScreens';
import { ScreenStack } from '@/navigation/screens/ScreenStack';
import { useTabNavigationActions } from '@/navigation/useTabNavigationActions';
import { HubShield } from './components/HubShield';
import { NoClubCard } from './components/NoClubCard';
import { PlayerHubShortcutRow } from './components/PlayerHubShortcutRow';
import { PlayerMatchDayEmpty } from './components/PlayerMatchDayEmpty';
import { PlayerMatchDayHero } from './components/PlayerMatchDayHero';
import { nextChallengeOf } from './questRules';
import { useHubAnswer } from './useHubAnswer';
import { type PlayerHubData, usePlayerHubData } from './usePlayerHubData';

/**
 * The import sits inside a function, so this module does not pull in the pushed screen when it is
 * itself loaded.
 */
const { PlayerUniverseScreen } = lazyScreens(() => import('../universe/PlayerUniverseScreen'));
const { JoinClubScreen } = lazyScreens(() => import('@/features/clubs/JoinClubScreen'));

/** The home tab of a player: what their day is about, who they are, and how they are doing. */
export function PlayerFootballHubScreen() {
  const profile = useSessionProfile();
  const { accent, bg } = usePlayerThemeColors();
  // The hub is a separate component because its hooks take a profile; without one a spinner is
  // shown and none of the hub data is asked for.
  if (profile) return <Hub profile={profile} />;
  return (
    <View style={[styles.waiting, { backgroundColor: bg }]}>
      <ActivityIndicator color={accent} />
    </View>
  );
}

function Hub({ profile }: { profile: User }) {
  const { accent } = usePlayerThemeColors();
  const { openDashboard } = useTabNavigationActions();
  const hub = usePlayerHubData(profile);
  const [refresh, refreshing] = useOnce(hub.refresh);
  // Names the screen pushed over the hub; undefined means the hub itself is in front. Holding one
  // name rather than two booleans makes it impossible to have both open.
  const [opened, open] = useState<'universe' | 'join'>();
  const isWide = isDesktopWideLayout(useWindowDimensions().width);
  const close = () => open(undefined);
  // Building these elements does not mount them: ScreenStack is given the one that is opened, or
  // undefined. A club that has just been joined closes its screen the same way the back button
  // does. A new pushed screen needs an entry here and its name in the state's type.
  const pushed = {
    universe: <PlayerUniverseScreen key="universe" onBack={close} />,
    join: <JoinClubScreen key="join" profile={profile} onBack={close} onJoined={close} />,
  };
  // The same element has two possible places: a side column on a wide window, or below the match
  // day on a narrow one. The two conditions are opposites, so it is shown exactly once, and
  // crossing the width limit mounts it anew in the other place.
  const card = (
    <>
      <HubShield profile={profile} hub={hub} />
      <Shortcuts />
    </>
  );
  return (
    <ScreenStack pushed={opened && pushed[opened]} onBack={close}>
      <JoueurScreenChrome variant="page" kicker="Parcours" title={`Bonjour ${hub.firstName}`}>
        <RefreshableScroll
          showsVerticalScrollIndicator={false}
          refreshing={refreshing}
          onRefresh={refresh}
          tint={accent}
          button="none"
          contentContainerStyle={[styles.page, isWide && styles.widePage]}
        >
          {isWide && <View style={[styles.column, styles.side]}>{card}</View>}
          <View style={[styles.column, isWide && styles.main]}>
            {!profile.profile.club_id && <NoClubCard profile={profile} onJoin={() => open('join')} />}
            <MatchDay profile={profile} hub={hub} />
            {!isWide && card}
            <LateWeeklyQuestionCard profile={profile} onOpenFeed={() => openDashboard('community')} />
            <Challenge profile={profile} onPress={() => open('universe')} />
            <Form hub={hub} />
            <More />
          </View>
        </RefreshableScroll>
      </JoueurScreenChrome>
      <LateWeeklyQuestionPopup profile={profile} />
    </ScreenStack>
  );
}

function Shortcuts() {
  const { accent } = usePlayerThemeColors();
  const { setActiveTab, openDashboard } = useTabNavigationActions();
  // Kept stable while the two navigation actions are, so the row is not handed a new list on each
  // render. The ids and labels are not tab names: "Équipe" opens the tab called 'recrutement', and
  // "Train" opens a dashboard instead of a tab.
  const items = useMemo(
    () => [
      { id: 'matchs', label: 'Matchs', icon: 'trophy' as const, onPress: () => setActiveTab('matchs') },
      { id: 'train', label: 'Train', icon: 'football' as const, onPress: () => openDashboard('train') },
      { id: 'messages', label: 'Messages', icon: 'chat' as const, onPress: () => setActiveTab('messages') },
      { id: 'equipe', label: 'Équipe', icon: 'people' as const, onPress: () => setActiveTab('recrutement') },
    ],
    [setActiveTab, openDashboard],
  );
  return <PlayerHubShortcutRow items={items} accent={accent} />;
}

interface BlockProps {
  profile: User;
  hub: PlayerHubData;
}

/**
 * A calm day has three faces: a spinner while loading, the empty card once loaded, and just the
 * banner when the read failed, so that a failure is not mistaken for a free day. A day with an
 * event shows the hero in all three cases, which keeps it on screen during a refresh. The hero is
 * keyed by event id, so a different event starts with fresh state.
 */
function MatchDay({ profile, hub }: BlockProps) {
  const { accent, accentAlt } = usePlayerThemeColors();
  const { setActiveTab, openDashboard, openMatchs, openTeamEvent } = useTabNavigationActions();
  const { uid } = profile;
  // The next training gets its own section unless it already is the day's event, which would show
  // it twice. On a day without an event the comparison is with undefined, so the training is
  // shown.
  const { dayPriority: day, nextTraining, pendingConvocations, loading, error } = hub;
  const { answer, isBusy } = useHubAnswer(uid, hub.refresh);
  // The header button compares with 0 instead of using the count itself, because a bare 0 would be
  // handed on as something to render. With 2 pending it reads "2 à confirmer".
  const toConfirm = pendingConvocations.length;
  // Also narrows the type of day for the compiler: where this is false, day.event can be read
  // without a check. That works because both are constants.
  const isCalm = day.kind === 'calm';
  return (
    <>
      <JoueurSectionHeader
        title="Match day"
        trailing={
          toConfirm > 0 && (
            <KorvelButton
              variant="ghost"
              size="sm"
              label={`${toConfirm} à confirmer`}
              onPress={() => openMatchs({ homeTab: 'convocations' })}
            />
          )
        }
      />
      <ReadFailedBanner error={error} onRetry={hub.refresh} style={styles.banner} />
      {loading && isCalm && <ActivityIndicator color={accent} style={styles.loading} />}
      {!loading && !error && isCalm && (
        <PlayerMatchDayEmpty
          accent={accent}
          onOpenMatchs={() => setActiveTab('matchs')}
          onOpenTrain={() => openDashboard('train')}
        />
      )}
      {!isCalm && (
        <PlayerMatchDayHero
          key={day.event.id}
          priority={day}
          playerUid={uid}
          accent={accent}
          busy={isBusy}
          showRsvp={playerCanShowRsvp(day.event, uid)}
          onOpen={() => openTeamEvent(day.event.id)}
          onChooseRsvp={chosen => answer(day.event.id, chosen)}
        />
      )}
      {nextTraining && nextTraining.id !== day.event?.id && (
        <>
          <JoueurSectionHeader title="Prochain entraînement" />
          <PlayerMatchCard event={nextTraining} accent={accentAlt} onPress={() => openTeamEvent(nextTraining.id)} />
        </>
      )}
    </>
  );
}

/**
 * The quests depend on the age group, and the stored progress may still be undefined on the first
 * renders, which nextChallengeOf has to accept. The maximum is fixed at 1, so a progress of 0
 * reads "0/1" and 1 reads "1/1".
 */
function Challenge({ profile, onPress }: { profile: User; onPress: () => void }) {
  const game = useJoueurProgress();
  const challenge = nextChallengeOf(getJoueurDailyQuests(usePlayerAgeGroup(profile)), game?.progress);
  return (
    <>
      <JoueurSectionHeader title="Ton prochain défi" />
      <PlayerChallengeCard
        title={challenge.title}
        description={challenge.body}
        progress={challenge.progress}
        progressMax={1}
        progressLabel={`${challenge.progress}/1`}
        done={challenge.isClaimed}
        onPress={onPress}
      />
    </>
  );
}

/**
 * Shows well-being next to the level. The well-being text is built even without a figure and would
 * then read "undefined%", so the card must be told that it is empty.
 */
function Form({ hub: { formPercent, isFormKnown, level, rating } }: Pick<BlockProps, 'hub'>) {
  const { setActiveTab } = useTabNavigationActions();
  const openSeason = () => setActiveTab('feed');
  // Compared with undefined because 0 is a real result: it shows "0%" with the hint about the last
  // check-in.
  const hasForm = formPercent !== undefined;
  // Saying that there is no check-in yet is allowed only once that is known. Before that the card
  // is empty and carries no hint.
  const withoutForm = isFormKnown ? 'Pas encore de bilan de forme' : undefined;
  return (
    <>
      <JoueurSectionHeader title="Ma forme" />
      <View style={styles.pair}>
        <PlayerStatCard
          label="Bien-être"
          value={`${formPercent}%`}
          empty={!hasForm}
          hint={hasForm ? 'D’après ton dernier bilan de forme' : withoutForm}
          onPress={openSeason}
          style={styles.half}
        />
        <PlayerStatCard
          label="Niveau"
          value={level}
          hint={rating === undefined ? undefined : `OVR ${rating}`}
          onPress={openSeason}
          style={styles.half}
        />
      </View>
    </>
  );
}

/**
 * These rows lead to the same places as three of the shortcuts, so a changed destination has to be
 * changed in both lists.
 */
function More() {
  const { setActiveTab, openDashboard } = useTabNavigationActions();
  return (
    <>
      <JoueurSectionHeader title="Plus" />
      <JoueurCard
        variant="list"
        title="Calendrier matchs"
        subtitle="Convocations & résultats"
        onPress={() => setActiveTab('matchs')}
      />
      <JoueurCard
        variant="list"
        title="S’entraîner"
        subtitle="Hub entraînement"
        onPress={() => openDashboard('train')}
      />
      <JoueurCard variant="list" title="Messages" subtitle="Chat équipe" onPress={() => setActiveTab('messages')} />
    </>
  );
}

/**
 * On a wide window the page turns into a row: the side column keeps 320 and the main one takes
 * what is left. On a narrow window neither of those two styles is applied and the column follows
 * the page's own width.
 */
const styles = StyleSheet.create({
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  page: { gap: spacing.lg },
  widePage: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.xxl },
  column: { gap: spacing.md },
  side: { width: 320 },
  main: { flex: 1 },
  banner: { marginBottom: 0 },
  loading: { paddingVertical: spacing.xxl },
  pair: { flexDirection: 'row', gap: spacing.md },
  half: { flex: 1 },
});
