/*
 * Draws a list of daily quests, each as a row that can be pressed until it is done. The board
 * keeps no state: the parent says which quests are done through `completedIds`, and a press goes
 * back to it through `onClaim`. A row therefore changes to "OK" only when the parent renders the
 * board again with the new id. The card variant wraps the same board and passes the other props
 * through.
 */
import { StyleSheet, View } from 'react-native';
import { accentInk, withAlpha } from '@/design/colour';
import { KorvelText } from '@/design/KorvelText';
import { spacing } from '@/design/tokens';
import { joueurGamePress } from '@/motion/joueurGameHaptics';
import { PressableSpring } from '@/motion/PressableSpring';
import { JoueurHudCorners } from '../components/JoueurHudCorners';
import { JoueurSectionCard } from '../components/JoueurSectionCard';
import { JOUEUR_SITE } from '../look/joueurTokens';
import { JOUEUR_DAILY_QUESTS, type JoueurQuest, type JoueurQuestTab } from './quests';

/** These are claimed where they are pressed. */
const IN_PLACE = ['daily-login', 'daily-train'];

interface Props {
  accent: string;
  /** The quests done today. */
  completedIds: readonly string[];
  /**
   * Called on each press of a row that isn't done. The row stays pressable until the quest's id is
   * in `completedIds`, so two quick presses can call this twice.
   */
  onClaim: (quest: JoueurQuest) => void;
  /** Opens the place that a quest is about, before the claim. */
  onHintTab?: (tab: JoueurQuestTab) => void;
  title?: string;
  /**
   * The ids must be unique, as they serve as the rows' keys and decide which rows are done.
   */
  quests?: readonly JoueurQuest[];
}

function QuestRow({
  quest,
  accent,
  isDone,
  onPress,
}: {
  quest: JoueurQuest;
  accent: string;
  /**
   * Disables the row, dims it and hides its stars, so a finished quest can't be claimed again from
   * here.
   */
  isDone: boolean;
  onPress: () => void;
}) {
  const { title, body, xp, stars } = quest;
  // The stars are tested with `> 0` because a bare 0 would be rendered, and React Native fails on
  // a number outside a text element.
  return (
    <PressableSpring
      accessibilityRole="button"
      accessibilityLabel={`${title}. ${body}. ${isDone ? 'Fait' : `${xp} XP`}`}
      disabled={isDone}
      onPress={onPress}
      style={[styles.row, isDone && [styles.done, { borderColor: withAlpha(accent, 0.2) }]]}
    >
      <JoueurHudCorners color={isDone ? JOUEUR_SITE.dim : accent} size={8} thickness={1.5} />
      <View style={styles.texts}>
        <KorvelText variant="section" style={styles.title}>
          {title}
        </KorvelText>
        <KorvelText variant="caption" style={styles.body}>
          {body}
        </KorvelText>
      </View>
      <View style={styles.reward}>
        <KorvelText variant="caption" style={[styles.xp, { color: accentInk(accent) }]}>
          {isDone ? 'OK' : `+${xp} XP`}
        </KorvelText>
        {!isDone && stars > 0 && (
          <KorvelText variant="caption" style={styles.stars}>
            {`+${stars}★`}
          </KorvelText>
        )}
      </View>
    </PressableSpring>
  );
}

/** Today's quests and their rewards. */
export function JoueurDailyQuestBoard(props: Props) {
  const { accent, completedIds, onClaim, onHintTab, title = 'QUÊTES DU JOUR', quests = JOUEUR_DAILY_QUESTS } = props;
  // The hint comes before the claim, so the parent can switch tabs first. The claim isn't awaited,
  // and it is made whether or not there was a hint.
  const press = (quest: JoueurQuest) => {
    joueurGamePress();
    // A quest listed in IN_PLACE is claimed without leaving the board, even if it has a tabHint.
    if (quest.tabHint && !IN_PLACE.includes(quest.id)) onHintTab?.(quest.tabHint);
    onClaim(quest);
  };
  // The counter looks only at the quests on show: with three quests, and `completedIds` holding
  // one of them and one unknown id, it reads 1/3.
  return (
    <View style={styles.board}>
      <View style={styles.header}>
        <KorvelText variant="caption" accessibilityRole="header" style={[styles.heading, { color: accentInk(accent) }]}>
          {title}
        </KorvelText>
        <KorvelText variant="caption" style={styles.body}>
          {`${quests.filter(({ id }) => completedIds.includes(id)).length}/${quests.length}`}
        </KorvelText>
      </View>
      {quests.map(quest => (
        <QuestRow
          key={quest.id}
          quest={quest}
          accent={accent}
          isDone={completedIds.includes(quest.id)}
          onPress={() => press(quest)}
        />
      ))}
    </View>
  );
}

/** The board in a card of its own, with the quests of adults. */
export const JoueurDailyQuestCard = (props: Omit<Props, 'title' | 'quests'>) => (
  <JoueurSectionCard quest title="Quêtes du jour">
    <JoueurDailyQuestBoard {...props} title="OBJECTIFS" />
  </JoueurSectionCard>
);

/**
 * `done` comes after `row` in the style array, so its background replaces the row's. The border of
 * a finished row is set inline because it depends on the accent.
 */
const styles = StyleSheet.create({
  board: { gap: spacing.sm },
  header: { flexDirection: 'row', justifyContent: 'space-between' },
  heading: { fontSize: 11, fontWeight: '900', letterSpacing: 2 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    minHeight: 60,
    paddingVertical: spacing.md,
    paddingHorizontal: spacing.lg,
    backgroundColor: JOUEUR_SITE.surface,
    borderWidth: 1,
    borderColor: JOUEUR_SITE.border,
  },
  done: { backgroundColor: 'rgba(255,255,255,0.03)', opacity: 0.55 },
  texts: { flex: 1 },
  title: { fontSize: 14, lineHeight: 19, color: JOUEUR_SITE.foreground },
  body: { color: JOUEUR_SITE.muted },
  reward: { alignItems: 'flex-end' },
  xp: { fontWeight: '900' },
  stars: { fontWeight: '800', color: JOUEUR_SITE.xp },
});
