/*
 * Puts together the teenage player's screen: level card, path, radar, daily quests, ranked
 * objectives and the week's mission. The words come from teenWorldOf and the figures from
 * useUniverseGame, whose record decides what is done, locked or next. Quests and objectives are
 * claimed through that hook, while the weekly mission writes to the progress store directly and
 * then has to refresh the record itself. The screen keeps no state of its own, and hands its props
 * on whole to the frame, the week card and the quest roads.
 */
import { StyleSheet, View } from 'react-native';
import { bestEffort } from '@/core/bestEffort';
import { accentInk } from '@/design/colour';
import { useJoueurTheme } from '@/design/joueurSession';
import { KorvelText } from '@/design/KorvelText';
import { radius, spacing } from '@/design/tokens';
import { JoueurActionRow } from '@/kits/player/components/JoueurActionRow';
import { JoueurLevelBadge } from '@/kits/player/components/JoueurLevelBadge';
import { JoueurXpBar } from '@/kits/player/components/JoueurXpBar';
import { playJoueurSfx } from '@/kits/player/progress/joueurSounds';
import { advanceJoueurWeekBeat } from '@/kits/player/progress/progressStore';
import {
  getJoueurDailyQuests,
  isObjectiveOpen,
  JOUEUR_RANKED_OBJECTIVES,
  type JoueurQuest,
} from '@/kits/player/progress/quests';
import { JoueurAttributeRadar } from '@/kits/player/scene/JoueurAttributeRadar';
import { joueurGamePress, joueurGameReward } from '@/motion/joueurGameHaptics';
import { ObjectiveRow } from '../ObjectiveRow';
import { UniverseFrame } from '../UniverseFrame';
import { UniverseHeading } from '../UniverseHeading';
import type { UniverseProps } from '../universeProps';
import { openQuestTab } from '../universeRoads';
import { useUniverseGame } from '../useUniverseGame';
import { TeenPath } from './TeenPath';
import { TeenWeekCard } from './TeenWeekCard';
import { divisionOf, reachedStep, teenAttributes, teenWorldOf } from './teenWorld';

/**
 * Both stored and announced by nextMission. The button's words in teenWorld spell out the same 25,
 * so the two have to change together.
 */
const MISSION_XP = 25;

/** The universe of players from 13 to 17: the headquarters of a career. */
export function TeenUniverseScreen(props: UniverseProps) {
  const { profile, theme, identity, onOpenTrain, onOpenPass } = props;
  const { accent } = useJoueurTheme();
  // Any gender other than 'female' gets the boys' words.
  const world = teenWorldOf(theme.gender === 'female');
  // Only the text that pops up for the daily login. The award itself, 15 XP and a star, is fixed
  // in the hook, so changing one calls for changing the other.
  const game = useUniverseGame('+15 XP');
  const { progress, level, ovr } = game;
  const { weekBeats } = theme;
  // The remainder makes the index start over at the end of the list: with 4 beats, an index of 5
  // shows beat 1. An empty list gives no beat at all, and the card at the bottom is then left out.
  const beat = weekBeats[progress.weekBeatIndex % weekBeats.length] ?? weekBeats[0];
  const frame = { backgroundColor: identity.surface, borderColor: accent };

  // The tap itself claims the quest. The tab opens first and the claim isn't awaited, so storing
  // it doesn't hold up the navigation. A quest without a tabHint opens nothing but is still
  // claimed.
  const startQuest = (quest: JoueurQuest) => {
    joueurGamePress();
    openQuestTab(props, quest.tabHint);
    void game.claimDaily(quest);
  };

  // The order matters: the new beat is stored, then the record is read again so that the card can
  // move on, and only then come the haptic, the sound and the pop. If storing or refreshing
  // throws, nothing is celebrated. The hook's refresh is undefined as long as it has no game,
  // hence the optional call.
  const nextMission = () =>
    void bestEffort('[universe] mission', async () => {
      await advanceJoueurWeekBeat(profile.uid, weekBeats.length, MISSION_XP);
      await game.refresh?.();
      joueurGameReward('xp');
      playJoueurSfx('mission');
      game.showPop(`+${MISSION_XP} XP`);
    });

  return (
    <UniverseFrame {...props} liveLabel={world.live} popText={game.popText}>
      <KorvelText variant="caption" style={[styles.eyebrow, { color: accentInk(accent) }]}>
        {`${identity.worldTag} · DIV ${divisionOf(level.level)}`}
      </KorvelText>
      <View style={[styles.card, frame]}>
        <View style={styles.head}>
          <JoueurLevelBadge level={level.level} label="DIV" />
          <View style={styles.texts}>
            <KorvelText variant="title" accessibilityRole="header" style={{ color: identity.ink }}>
              {identity.title}
            </KorvelText>
            <KorvelText variant="caption" style={{ color: identity.inkMuted }}>
              {identity.support}
            </KorvelText>
          </View>
        </View>
        <JoueurXpBar label={world.levelBar} value={level.xpIntoLevel} max={level.xpForNext} />
        <KorvelText variant="caption" style={[styles.figures, { color: identity.ink }]}>
          {`${progress.xp} XP · ★ ${progress.stars} · série ${progress.streakDays}j`}
        </KorvelText>
      </View>

      <UniverseHeading>{world.pathTitle}</UniverseHeading>
      <TeenPath steps={world.path} reached={reachedStep(level.level)} identity={identity} />

      <View style={[styles.card, frame]}>
        <UniverseHeading>RADAR DE PROGRESSION</UniverseHeading>
        <JoueurAttributeRadar attributes={teenAttributes(level.level)} size={200} accent={accent} />
        <JoueurXpBar label={world.firstStat} value={Math.min(20, level.level)} max={20} />
        {world.stats.map(stat => (
          <JoueurXpBar key={stat.label} {...stat} />
        ))}
        <JoueurActionRow primary={world.train} onPrimary={onOpenTrain} secondary="Coach IA" onSecondary={onOpenPass} />
      </View>

      <UniverseHeading>{world.questsTitle}</UniverseHeading>
      {getJoueurDailyQuests('teen').map(quest => {
        // Being done changes the title, and puts 'OK' where the XP stood.
        const isDone = progress.dailyCompletedIds.includes(quest.id);
        return (
          <ObjectiveRow
            key={quest.id}
            title={isDone ? `✓ ${quest.title}` : quest.title}
            body={quest.body}
            reward={isDone ? 'OK' : `+${quest.xp}`}
            isDone={isDone}
            onPress={() => startQuest(quest)}
          />
        );
      })}

      <UniverseHeading>{world.rankedTitle}</UniverseHeading>
      {JOUEUR_RANKED_OBJECTIVES.map(objective => {
        // A finished objective is not shown as locked, even if the streak that opened it has since
        // been lost. The others are tested with the same streakDays and ovr that claimObjective
        // checks again before it awards anything.
        const isDone = progress.completedChallengeIds.includes(objective.id);
        return (
          <ObjectiveRow
            key={objective.id}
            title={objective.title}
            body={objective.body}
            reward={isDone ? 'OK' : `+${objective.xp}`}
            isDone={isDone}
            isLocked={!isDone && !isObjectiveOpen(objective.id, { streakDays: progress.streakDays, ovr })}
            onPress={() => void game.claimObjective(objective)}
          />
        );
      })}

      {beat && <TeenWeekCard {...props} {...world} beat={beat} onMission={nextMission} />}
    </UniverseFrame>
  );
}

const styles = StyleSheet.create({
  eyebrow: { fontWeight: '900', letterSpacing: 1.6 },
  card: { gap: spacing.md, padding: spacing.lg, borderWidth: 1.5, borderRadius: radius.lg },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1 },
  figures: { fontWeight: '800' },
});
