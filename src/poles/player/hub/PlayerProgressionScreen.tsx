/*
 * Shows a player's level, season XP, daily quests and season objectives, along with a count of the
 * recorded activities. It runs either as a page with its own header and stack of views, or
 * embedded in a screen that supplies the function to open a view; both ways share the same
 * content. Level and quest progress come from the player's progress record, the activity count
 * from the journal, and each has its own answer for data that has not arrived. The rules in
 * questRules turn a quest and that record into the figures on a card.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { User } from '@/core/records/user';
import { useSessionProfile } from '@/core/session/useSessionProfile';
import { useOnce } from '@/core/useOnce';
import { KorvelText } from '@/design/KorvelText';
import { RefreshableScroll } from '@/design/list/RefreshableScroll';
import { usePlayerThemeColors } from '@/design/playerTheme';
import { ReadFailedBanner } from '@/design/ReadFailedBanner';
import { ScreenBackButton } from '@/design/ScreenBackButton';
import { spacing } from '@/design/tokens';
import { usePlayerActivities } from '@/features/activity/usePlayerActivities';
import { JoueurCard } from '@/kits/player/card/JoueurCard';
import { JoueurSectionHeader } from '@/kits/player/components/JoueurSectionHeader';
import { PlayerChallengeCard } from '@/kits/player/components/PlayerChallengeCard';
import { PlayerProgressBar } from '@/kits/player/components/PlayerProgressBar';
import { PlayerStatCard } from '@/kits/player/components/PlayerStatCard';
import { usePlayerAgeGroup } from '@/kits/player/identity/usePlayerAgeGroup';
import { JoueurScreenChrome } from '@/kits/player/JoueurScreenChrome';
import { useJoueurProgress } from '@/kits/player/progress/joueurProgress';
import { joueurLevelFromXp } from '@/kits/player/progress/progressRecord';
import { getJoueurDailyQuests, JOUEUR_SEASON_OBJECTIVES, type JoueurQuest } from '@/kits/player/progress/quests';
import { useJoueurSecondaryTabBack } from '@/navigation/useJoueurSecondaryTabBack';
import { openQuestTab } from '../universe/universeRoads';
import { useUniverseRoads } from '../universe/useUniverseRoads';
import { ProgressStack, type ProgressView } from './ProgressStack';
import { dailyQuestState, objectiveState, type QuestState } from './questRules';

/** As many entries of the journal as are read. */
const READ_ENTRIES = 50;

/**
 * The literal true lets the compiler tell the two uses apart: an embedding screen must pass
 * onOpen, and a standalone one has none to pass.
 */
interface Embedded {
  /** Without a page of its own, for a screen that has one and opens the views over it. */
  embedded: true;
  onOpen: (view: ProgressView) => void;
}

/** Where the season stands: the level, the day's quests and the season's objectives. */
export function PlayerProgressionScreen(props: Embedded | { embedded?: false }) {
  return props.embedded ? <Content onOpen={props.onOpen} /> : <ProgressionPage />;
}

/**
 * ProgressStack hands its child the function that opens a view, which takes the place of the
 * onOpen an embedding screen would give. The back button appears only if the navigation hook asks
 * for it.
 */
function ProgressionPage() {
  const { showBack, onBack } = useJoueurSecondaryTabBack();
  return (
    <ProgressStack>
      {open => (
        <JoueurScreenChrome
          variant="page"
          kicker="Parcours"
          title="Progression"
          back={showBack && <ScreenBackButton onPress={onBack} />}
        >
          <Content onOpen={open} />
        </JoueurScreenChrome>
      )}
    </ProgressStack>
  );
}

function Content({ onOpen }: Pick<Embedded, 'onOpen'>) {
  const profile = useSessionProfile();
  const { accent, bg } = usePlayerThemeColors();
  // Progression reads the journal by uid, so it is mounted only once there is a profile.
  if (profile) return <Progression profile={profile} onOpen={onOpen} />;
  return (
    <View style={[styles.waiting, { backgroundColor: bg }]}>
      <ActivityIndicator color={accent} />
    </View>
  );
}

function Progression({ profile, onOpen }: { profile: User } & Pick<Embedded, 'onOpen'>) {
  const { accent, textMuted } = usePlayerThemeColors();
  const journal = usePlayerActivities(profile.uid);
  const [refresh, refreshing] = useOnce(journal.refresh);
  const game = useJoueurProgress();
  // Without a progress record the level is worked out from 0 XP, so the card and the bar have
  // valid figures from the first render. The objectives likewise start from an OVR of 0.
  const { level, xpIntoLevel: xp, xpForNext: max } = game?.level ?? joueurLevelFromXp(0);
  // A count of 49 is shown as it is, while 50 becomes "50+", because the journal may go on beyond
  // the entries that were read.
  const count = journal.activities.length;
  // An empty list proves nothing while loading or after a failed read, so the "Aucune activité"
  // hint and the closing text wait for a read that succeeded. If a refresh fails with 12 entries
  // still held, the card keeps showing 12 and the banner reports the error.
  const isUnknown = journal.loading || (count === 0 && Boolean(journal.error));
  const hasNone = count === 0 && !isUnknown;
  return (
    <RefreshableScroll refreshing={refreshing} onRefresh={refresh} tint={accent} contentContainerStyle={styles.page}>
      <View style={styles.pair}>
        <PlayerStatCard label="Niveau" value={level} onPress={() => onOpen('universe')} style={styles.half} />
        <PlayerStatCard
          label="Activités"
          value={count < READ_ENTRIES ? count : `${count}+`}
          empty={count === 0}
          hint={isUnknown ? undefined : hasNone ? 'Aucune activité' : 'Enregistrées'}
          onPress={() => onOpen('journal')}
          style={styles.half}
        />
      </View>
      <ReadFailedBanner error={journal.error} onRetry={journal.refresh} style={styles.banner} />
      <JoueurSectionHeader title="XP saison" />
      <PlayerProgressBar value={xp} max={max} label={`${xp} / ${max} XP`} />
      <DailyQuests profile={profile} />
      <Objectives ovr={game?.ovr ?? 0} />
      <JoueurCard
        variant="list"
        title="Tableau de bord"
        subtitle="Forme, carrière et recommandations"
        onPress={() => onOpen('dashboard')}
      />
      {hasNone && (
        <KorvelText style={{ color: textMuted }}>
          Tes matchs et entraînements apparaîtront ici une fois enregistrés par ton club ou toi.
        </KorvelText>
      )}
    </RefreshableScroll>
  );
}

function DailyQuests({ profile }: { profile: User }) {
  const roads = useUniverseRoads();
  // Undefined until there is a progress record; dailyQuestState gets it as it is and must cope
  // with that.
  const held = useJoueurProgress()?.progress;
  return (
    <>
      <JoueurSectionHeader title="Quêtes du jour" />
      {getJoueurDailyQuests(usePlayerAgeGroup(profile)).map(quest => {
        // Taken into a constant so that its check still holds inside the press handler, which runs
        // later. A quest without a hint gets no handler.
        const { tabHint } = quest;
        const state = dailyQuestState(quest, held);
        return (
          <QuestCard
            key={quest.id}
            quest={quest}
            state={state}
            doneLabel="Fait"
            onPress={tabHint && (() => openQuestTab(roads, tabHint))}
          />
        );
      })}
    </>
  );
}

/**
 * Objectives get neither a press handler nor a done label, so a finished one keeps showing its
 * figures. Their state depends on the OVR as well as on the stored progress.
 */
function Objectives({ ovr }: { ovr: number }) {
  const held = useJoueurProgress()?.progress;
  return (
    <>
      <JoueurSectionHeader title="Objectifs saison" />
      {JOUEUR_SEASON_OBJECTIVES.map(objective => (
        <QuestCard key={objective.id} quest={objective} state={objectiveState(objective, ovr, held)} />
      ))}
    </>
  );
}

interface QuestProps {
  quest: JoueurQuest;
  state: QuestState;
  /** In place of the figures, once it is done. */
  doneLabel?: string;
  onPress?: () => void;
}

/**
 * The label falls back to the figures unless the quest is done and has a done label. At 1 of 1 a
 * daily quest reads "Fait", while an objective in the same state reads "1/1".
 */
const QuestCard = ({ quest, state: { progress, max, isDone }, doneLabel, onPress }: QuestProps) => (
  <PlayerChallengeCard
    title={quest.title}
    description={quest.body}
    progress={progress}
    progressMax={max}
    progressLabel={(isDone && doneLabel) || `${progress}/${max}`}
    done={isDone}
    onPress={onPress}
  />
);

const styles = StyleSheet.create({
  waiting: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  page: { gap: spacing.md },
  pair: { flexDirection: 'row', gap: spacing.md },
  half: { flex: 1 },
  banner: { marginBottom: 0 },
});
